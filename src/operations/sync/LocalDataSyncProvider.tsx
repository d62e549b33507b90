import type { Installation } from '../../domain/records/installations';

// STAND-IN
export const useLocalDataSyncProvider = () => ({
  localDataSyncInProgress: false,
  localDataSyncMessage: '',
  startHide: false,
  startTemplateUploadSync: () => false,
  onRestartLocalDataSyncProcess: (_skipDataMigration: boolean, _startDelay?: number) => false,
  checkOnRestartLocalDataSyncProcess: (_installation?: Installation) => false,
});
