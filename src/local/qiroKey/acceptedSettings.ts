import { installationsActions } from '../../domain/installations';
import type { StoreAccess } from '../../operations/operation';
import { BVQDefines, type SettingValue, type WrittenSettings } from '../../platform/boardServices';
import { technicianQiroKeyActions } from './qiroKey.slice';

/**
 * Stores the settings that a board has accepted, for the next upload: reading them back may fail. `results` is the
 * board's answer to `sent`.
 */
export const holdAcceptedSettings = (
  deviceId: number,
  sent: SettingValue[],
  results: NonNullable<WrittenSettings['Settings']>,
  { dispatch }: Pick<StoreAccess, 'dispatch'>,
) => {
  const accepted = results.filter(({ ResponseCode }) => ResponseCode === BVQDefines.CommandResult.OK);
  const settings = sent
    .filter(({ id }) => accepted.some(({ Id }) => Id === id))
    .map(({ id: regId, value }) => ({ regId, value, edited: true }));
  if (!settings.length) return;
  dispatch(technicianQiroKeyActions.updateSettingsDataForSyncAct({ deviceId, settings }));
  dispatch(installationsActions.setEditedOfflineInLocalInstallation({ deviceId }));
};
