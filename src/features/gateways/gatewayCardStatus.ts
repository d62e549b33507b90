import {
  cloudFwUpgradeStateInError,
  cloudFwUpgradeStateInProgress,
  configurationDone,
} from '../../domain/devices/deviceStates';
import { type DeviceConfigurationStates, isDeviceOnline } from '../../domain/devices/deviceStatus';
import type { DeviceStatus } from '../../domain/records/devices';
import type { ICONS } from '../../ui/icons/icons';
import { COLORS, type Color } from '../../ui/theme';
import { getGwStatusLabel } from './gatewayStatus';

/** A badge on a device's icon. Its `text` replaces the name of the device's model. */
type StatusMark = { text?: string; color: Color; icon: ICONS };

/** The badge for a device that the cloud reports as offline, not configured or in a firmware update. */
export const getCloudMark = (
  status: DeviceStatus,
  modelId = 0,
  configurationStates?: DeviceConfigurationStates,
): StatusMark | undefined => {
  const { configured, fwUpdate } = status;
  const isOnline = isDeviceOnline(status);
  const hasUpdateNews = cloudFwUpgradeStateInProgress(fwUpdate) || cloudFwUpgradeStateInError(fwUpdate);
  if (isOnline && configurationDone(configured) && !hasUpdateNews) return undefined;

  // An empty list for a model without texts: its card then shows the model's name, not "unknown".
  const texts = { [modelId]: configurationStates?.[modelId] ?? [] };
  const { title, iconBadge } = getGwStatusLabel(texts, modelId, isOnline, status);
  return { text: title, color: iconBadge.backgroundColor, icon: iconBadge.name };
};

export const AUTOMATION_ERROR_MARK = { color: COLORS.YELLOW_NORMAL, icon: 'warning-icon' } as const;
