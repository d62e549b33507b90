/*
 * Reads the firmware part of the store: single fields, entries of the catalogue by name, and lists
 * of files that match a filter. The file selectors build on each other:
 * `getDownloadFileDataLocalList` filters and sorts, and `getDownloadFileData` narrows that list to
 * its first release. They are memoised, so a list keeps its identity until the catalogue or a
 * filter value changes.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../../app/store';
import type { DownloadFileData } from '../../domain/records/firmware';
import { compareVersions, releaseNumberOf } from './compareVersions';
import { releaseFilesOf } from './firmwares.state';
import { getDownloadFileDataList } from './firmwares.utils';

export const getCurrentState = ({ firmware }: RootState) => firmware;
export const getFetchFirmwaresListError = (state: RootState) => getCurrentState(state).error;
export const getFetchFirmwaresListLoader = (state: RootState) => getCurrentState(state).loader;
export const getFwUpgradeAvailable = (state: RootState) => getCurrentState(state).upgradeAvailable;
export const getLastDateCheck = (state: RootState) => getCurrentState(state).lastDateCheck;
export const getIsFwAutomationInPrograss = (state: RootState) => getCurrentState(state).isFwAutomationInPrograss;
export const getFwStage = (state: RootState) => getCurrentState(state).stage;

export const getFirmwaresCategories = (state: RootState) => getCurrentState(state).fwCategories;
/**
 * Undefined when no category has exactly this name, for instance while the catalogue is empty.
 */
export const getFirmwaresCategory = (state: RootState, categoryName: string) =>
  getFirmwaresCategories(state).find(({ name }) => name === categoryName);
/**
 * Undefined when either the category or the device is not in the catalogue.
 */
export const getFirmwaresDevice = (state: RootState, categoryName: string, deviceName: string) =>
  getFirmwaresCategory(state, categoryName)?.devices.find(({ name }) => name === deviceName);

/** Whether at least one file is marked as downloaded. */
export const firmwaresAreDownloaded = createSelector([getFirmwaresCategories], (categories) =>
  releaseFilesOf(categories).some(({ downloaded }) => downloaded),
);

/**
 * An omitted field matches every file, except for the hardware version with its default.
 */
type FileFilter = {
  device?: string;
  /** "0" by default */
  hwVersion?: string;
  /**
   * A file name ending in `.2` belongs to partition 2. One ending in `.bin` gives NaN, which
   * equals no number, so such a file drops out once a partition is asked for.
   */
  partition?: number;
  /**
   * Compared as text including the test build, so 2.1.0 does not match 2.1.0b3.
   */
  fwRelease?: string;
};

/**
 * Makes an input selector for one field. `createSelector` then compares the field values, so a
 * filter object built anew with the same values causes no new run.
 */
const given =
  <Name extends keyof FileFilter>(name: Name) =>
  (_: RootState, filter: FileFilter) =>
    filter[name];

/** The file names of partitioned firmware end in a dot and the partition's number. */
const partitionOf = ({ filename }: DownloadFileData) => Number(filename.slice(filename.lastIndexOf('.') + 1));

/** The matching files, those of the newest release first. */
export const getDownloadFileDataLocalList = createSelector(
  [getFirmwaresCategories, given('device'), given('hwVersion'), given('partition'), given('fwRelease')],
  (categories, device, hwVersion = '0', partition, fwRelease) => {
    // `compareVersions` throws for a release that is not a version. A list with a single file is
    // not compared at all and passes with any release.
    try {
      // `filter` gives a new array, so sorting leaves the catalogue as it is. Parts are compared
      // as numbers, which puts 2.10.0 ahead of 2.9.0. Build numbers are removed first, so 2.1.0b3
      // and 2.1.0 rank equal.
      return getDownloadFileDataList(categories)
        .filter(
          (file) =>
            file.hwVersion === hwVersion &&
            (device === undefined || file.device === device) &&
            (partition === undefined || partitionOf(file) === partition) &&
            (fwRelease === undefined || file.fwRelease === fwRelease),
        )
        .sort((one, other) => compareVersions(releaseNumberOf(one.fwRelease), releaseNumberOf(other.fwRelease)))
        .reverse();
    } catch {
      // The releases cannot be compared, so the newest one is unknown.
      return [];
    }
  },
);

/** The matching files of the newest release. */
export const getDownloadFileData = createSelector([getDownloadFileDataLocalList], (files) =>
  files.filter(({ fwRelease }) => fwRelease === files[0].fwRelease),
);
