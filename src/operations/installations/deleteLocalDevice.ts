import { installationsActions } from '../../domain/installations';
import { technicianQiroKeyActions } from '../../local/qiroKey/qiroKey.slice';
import { deleteAllBackups } from '../backupFiles';
import type { OperationContext } from '../operation';

/** Removes all that the phone keeps of a local installation's device beside the installation. */
export const deleteLocalDeviceFn = async (deviceId: number, { dispatch }: Pick<OperationContext, 'dispatch'>) => {
  await deleteAllBackups(deviceId);
  dispatch(installationsActions.deleteAllTransmitterAct(deviceId));
  dispatch(installationsActions.deleteAutomationSafetyInputActPerDevice(deviceId));
  dispatch(installationsActions.deleteAutomationFeaturesActPerDevice(deviceId));
  dispatch(technicianQiroKeyActions.deleteAutomationParamsPerId(deviceId));
  dispatch(technicianQiroKeyActions.deleteSettingsDataForSyncActPerId(deviceId));
};
