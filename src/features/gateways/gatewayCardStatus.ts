import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import {
  cloudFwUpgradeStateInError,
  cloudFwUpgradeStateInProgress,
  configurationDone,
} from '../../domain/devices/deviceStates';
import { type DeviceConfigurationStates, isDeviceOffline, isDeviceOnline } from '../../domain/devices/deviceStatus';
import { getGwStatusLabel } from '../../domain/gateways/gatewayStatus';
import { installationsSelectors } from '../../domain/installations';
import type { DeviceStatus } from '../../domain/records/devices';
import { i18n } from '../../i18n/i18n';
import type { ICONS } from '../../ui/icons/icons';
import { COLORS, type Color } from '../../ui/theme';

/** Stands on a device's icon; a text takes the place of its model. */
export type StatusMark = { text?: string; color: Color; icon: ICONS };

/** What the cloud reports of a device that is not in order. */
export const getCloudMark = (
  status: DeviceStatus,
  modelId = 0,
  configurationStates?: DeviceConfigurationStates,
): StatusMark | undefined => {
  const { configured, fwUpdate } = status;
  const isOnline = isDeviceOnline(status);
  const hasUpdateNews = cloudFwUpgradeStateInProgress(fwUpdate) || cloudFwUpgradeStateInError(fwUpdate);
  if (isOnline && configurationDone(configured) && !hasUpdateNews) return undefined;

  // A model without texts shows its own name, not that its state is unknown.
  const texts = { [modelId]: configurationStates?.[modelId] ?? [] };
  const { title, iconBadge } = getGwStatusLabel(texts, modelId, isOnline, status);
  return { text: title, color: iconBadge.backgroundColor, icon: iconBadge.name };
};

export const AUTOMATION_ERROR_MARK = { color: COLORS.YELLOW_NORMAL, icon: 'warning-icon' } as const;

/** What an automation in error says of itself. One with terminals tells its state only on its own screen. */
export const getAutomationErrorText = (state: RootState, status: DeviceStatus, modelId?: number, isLocal = false) => {
  if (installationsSelectors.isReadOnlyMode(state)) return i18n.t('AUTOMATION_DETAILS.STATUS.READ_ONLY_MODE');
  const { boardInputs, boardOutputs } = installationsSelectors.getSingleDeviceModel(state, modelId) ?? {};
  if (boardInputs || boardOutputs) return undefined;
  if (isDeviceOffline(status) || (isLocal && !settingsSelectors.isLocalConnection(state)))
    return i18n.t('AUTOMATION_DETAILS.STATUS.OFFLINE');
  return installationsSelectors.getAutomationsErrors(state).find(({ id }) => id === status.error.code)?.description;
};
