/*
 * Reads the backup state from the store. The narrower selectors build on getCurrentState, so the
 * slice's key is named only once.
 */
import type { RootState } from '../../app/store';

export const getCurrentState = ({ backupConfiguration }: RootState) => backupConfiguration;
export const getShowBackupInfo = (state: RootState) => getCurrentState(state).showBackupInfo;
export const getShowConfigurationInfo = (state: RootState) => getCurrentState(state).showConfigurationInfo;
export const getBackupsList = (state: RootState) => getCurrentState(state).backup.data;
