import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { OperationState } from '../../domain/installations/installations.state';
import type { CloudBackup } from '../../domain/records/backups';
import { STORE_KEY } from '../../domain/storeKey';

export type BackupConfigurationState = {
  /** A drawer explains backups each time before they open, until the user has had enough; the same for templates. */
  showBackupInfo: boolean;
  showConfigurationInfo: boolean;
  /** The cloud's backups of the automation last asked for */
  backup: OperationState & { data: CloudBackup[] };
};

const initialState: BackupConfigurationState = {
  showBackupInfo: true,
  showConfigurationInfo: true,
  backup: { loader: false, data: [] },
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
});
