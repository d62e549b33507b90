/*
 * Keeps the list of backups, the state of the requests that change it and two flags for
 * explanations. The thunks for fetching, deleting and renaming drive it: a case for each success
 * updates the list, and shared matchers set the loader and the error for all three. On success
 * both run, the case first. Exporting and restoring leave this state untouched.
 */
import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';
import type { OperationState } from '../../domain/installations/installations.state';
import type { CloudBackup } from '../../domain/records/backups';
import { STORE_KEY } from '../../domain/storeKey';
import { deleteBackup, fetchBackups, renameBackup } from './backupConfiguration.thunks';

type BackupConfigurationState = {
  /** Whether a drawer explains backups before they open. The user can switch it off. The next flag is for templates. */
  showBackupInfo: boolean;
  showConfigurationInfo: boolean;
  /** The cloud's backups of the automation for which they were last fetched */
  backup: OperationState & { data: CloudBackup[] };
};

const initialState: BackupConfigurationState = {
  showBackupInfo: true,
  showConfigurationInfo: true,
  backup: { loader: false, data: [] },
};

const fetchBackupsListSuccess = ({ backup }: BackupConfigurationState, { payload }: PayloadAction<CloudBackup[]>) => {
  // Replaces the list instead of adding to it, so backups of an automation fetched earlier do not
  // stay.
  backup.data = payload;
};

export const backupConfigurationSlice = createSlice({
  name: STORE_KEY.STATE_BACKUP_CONFIGURATION,
  initialState,
  reducers: {
    setShowBackUpInfo: (state, { payload }: PayloadAction<boolean>) => {
      state.showBackupInfo = payload;
    },
    setShowConfigurationInfo: (state, { payload }: PayloadAction<boolean>) => {
      state.showConfigurationInfo = payload;
    },
  },
  // Redux Toolkit requires the cases to stand before the matchers and throws if addCase is called
  // after addMatcher.
  extraReducers: (builder) =>
    builder
      .addCase(fetchBackups.fulfilled, fetchBackupsListSuccess)
      .addCase(deleteBackup.fulfilled, ({ backup }, { payload }) => {
        // The payload is the id that the thunk returns. Deleting 7 from 5, 7, 9 leaves 5 and 9; an
        // id that is not in the list changes nothing.
        backup.data = backup.data.filter(({ id }) => id !== payload);
      })
      .addCase(renameBackup.fulfilled, ({ backup }, { payload }) => {
        // Writes to the Immer draft, so the entry keeps its place and its other fields.
        for (const held of backup.data) if (held.id === payload.id) held.name = payload.name;
      })
      .addMatcher(isAnyOf(fetchBackups.pending, deleteBackup.pending, renameBackup.pending), ({ backup }) => {
        // A new request clears the error of the one before, while the list stays as it is during
        // loading.
        backup.loader = true;
        backup.error = undefined;
      })
      .addMatcher(isAnyOf(fetchBackups.fulfilled, deleteBackup.fulfilled, renameBackup.fulfilled), ({ backup }) => {
        backup.loader = false;
        backup.error = undefined;
      })
      .addMatcher(
        isAnyOf(fetchBackups.rejected, deleteBackup.rejected, renameBackup.rejected),
        ({ backup }, { payload }) => {
          // The list is not touched, so after a failure the last fetched backups are still there.
          backup.loader = false;
          backup.error = payload;
        },
      ),
});
