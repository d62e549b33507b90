import { installationsActions } from '../../domain/installations';
import { deviceIdsOf } from '../../domain/installations/offlineMarks';
import type { Installation } from '../../domain/records/installations';
import { technicianQiroKeyActions } from '../../local/qiroKey/qiroKey.slice';
import { backupFilesOf } from '../files/backupFiles';
import type { OperationContext, StoreAccess } from '../operation';

/** Removes the data that the store keeps of a local installation's device outside the installation itself. */
export const forgetLocalDevice = (deviceId: number, { dispatch }: Pick<StoreAccess, 'dispatch'>) => {
  dispatch(installationsActions.deleteAllTransmitterAct(deviceId));
  dispatch(installationsActions.deleteAutomationSafetyInputActPerDevice(deviceId));
  dispatch(installationsActions.deleteAutomationFeaturesActPerDevice(deviceId));
  dispatch(technicianQiroKeyActions.deleteAutomationParamsPerId(deviceId));
  dispatch(technicianQiroKeyActions.deleteSettingsDataForSyncActPerId(deviceId));
};

/**
 * Like `forgetLocalDevice`, but also deletes the device's backup files. They go last: if the app is killed before the
 * store is saved, the device still exists and needs them.
 */
export const deleteLocalDeviceFn = async (deviceId: number, context: OperationContext) => {
  const backups = backupFilesOf(context.getState());
  forgetLocalDevice(deviceId, context);
  if (await context.extra.save()) await backups.deleteAllBackups(deviceId);
};

/** Removes an installation and the data of its devices from the store. The backup files stay. */
const forgetLocalSite = (site: Installation, context: Pick<StoreAccess, 'dispatch'>) => {
  for (const deviceId of deviceIdsOf(site)) forgetLocalDevice(deviceId, context);
  context.dispatch(installationsActions.deleteInstallationAct(site.id));
};

/** The backup files go last: if the app is killed in between, the installation must still have them. */
export const removeLocalSites = async (sites: Installation[], context: OperationContext) => {
  const backups = backupFilesOf(context.getState());
  for (const site of sites) forgetLocalSite(site, context);
  if (!(await context.extra.save())) return;
  for (const deviceId of sites.flatMap(deviceIdsOf)) await backups.deleteAllBackups(deviceId);
};
