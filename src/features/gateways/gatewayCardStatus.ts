import {
  cloudFwUpgradeStateInError,
  cloudFwUpgradeStateInProgress,
  configurationDone,
} from '../../domain/devices/deviceStates';
import { type DeviceConfigurationStates, isDeviceOnline } from '../../domain/devices/deviceStatus';
import { getGwStatusLabel } from '../../domain/gateways/gatewayStatus';
import type { DeviceStatus } from '../../domain/records/devices';
import type { ICONS } from '../../ui/icons/icons';
import { COLORS, type Color } from '../../ui/theme';

/** Stands on a device's icon; a text takes the place of its model. */
type StatusMark = { text?: string; color: Color; icon: ICONS };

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
