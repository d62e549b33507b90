/*
 * Holds the catalogue with a mark per file, the flag for missing files, the stage and the state of
 * the last fetch. The thunk's actions drive loader, error and catalogue, while the downloader sets
 * marks and flag after it has looked at the files. Reducers may change the state in place, because
 * Redux Toolkit hands them a draft.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { FwStage } from '../../domain/enumerations/firmware';
import { STORE_KEY } from '../../domain/storeKey';
import { initialState, releaseFilesOf } from './firmwares.state';
import { fetchFirmwaresList } from './firmwares.thunks';

export const firmwaresSlice = createSlice({
  name: STORE_KEY.STATE_FIRMWARES,
  initialState,
  reducers: {
    /** Empties the catalogue after all files were deleted from the phone. */
    clearFetchFirmwaresList: (state) => {
      state.error = undefined;
      state.fwCategories = [];
      state.loader = false;
      // With no files on the phone there is something to download again, although the empty
      // catalogue lists nothing.
      state.upgradeAvailable = true;
    },
    setFWUpgradeAvailable: (state, { payload }: PayloadAction<boolean>) => {
      state.upgradeAvailable = payload;
    },
    setFwAutomationInPrograss: (state, { payload }: PayloadAction<boolean>) => {
      state.isFwAutomationInPrograss = payload;
    },
    setFwStage: (state, { payload }: PayloadAction<FwStage>) => {
      // The catalogue of the earlier stage stays until another one is fetched.
      state.stage = payload;
    },
    setFirmwaresDownloaded: ({ fwCategories }) => {
      for (const file of releaseFilesOf(fwCategories)) file.downloaded = true;
    },
    setFirmwareDownloadedByUrls: (
      { fwCategories },
      { payload }: PayloadAction<{ url: string; downloaded: boolean }[]>,
    ) => {
      // Reversed, so that the first entry counts when an address occurs twice.
      const checked = new Map(payload.map(({ url, downloaded }) => [url, downloaded] as const).reverse());
      for (const file of releaseFilesOf(fwCategories)) {
        // Files without an entry keep their mark. When several releases share an address, all of
        // them get the same mark.
        if (checked.has(file.url)) file.downloaded = checked.get(file.url);
      }
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchFirmwaresList.pending, (state) => {
        state.loader = true;
        // Stays false until a check or a download has found out what is missing from the new
        // catalogue.
        state.upgradeAvailable = false;
      })
      .addCase(fetchFirmwaresList.fulfilled, (state, { payload }) => {
        state.loader = false;
        // The marks of the earlier catalogue go with it, so a check has to follow to set them
        // again.
        state.fwCategories = payload;
        state.error = undefined;
        state.lastDateCheck = new Date().toISOString();
      })
      .addCase(fetchFirmwaresList.rejected, (state, { payload }) => {
        state.loader = false;
        // The earlier catalogue is kept, so files already downloaded remain listed after a failed
        // fetch.
        state.error = payload;
      });
  },
});
