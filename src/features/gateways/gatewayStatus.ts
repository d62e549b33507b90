/*
 * Turns a gateway's status into a title and an icon with a badge, and decides whether it counts as
 * online or can be configured. The label comes from a chain of early returns in which the first
 * match wins: running update, failed update, offline, not configured, connected. Callers work out
 * the online state first and pass it in. The status may be undefined, so the checks have to cope
 * with a missing one.
 */
import {
  cloudFwUpgradeStateInError,
  cloudFwUpgradeStateInProgress,
  configurationDone,
  configurationInProgress,
} from '../../domain/devices/deviceStates';
import {
  type DeviceConfigurationStates,
  getGenericDeviceInformation,
  isDeviceOnline,
} from '../../domain/devices/deviceStatus';
import { DeviceEnum } from '../../domain/enumerations/devices';
import type { DeviceStatus } from '../../domain/records/devices';
import { i18n } from '../../i18n/i18n';
import type { ICONS } from '../../ui/icons/icons';
import { COLORS, type Color } from '../../ui/theme';

export type GatewayStatusLabel = {
  title: string;
  iconColor: Color;
  iconBadge: { name: ICONS; backgroundColor: Color; color: Color };
};

/**
 * Device kinds other than these two give false, whatever their status says.
 */
export const isGatewayOnline = (kind: DeviceEnum, status?: DeviceStatus) =>
  (kind === DeviceEnum.GATEWAY || kind === DeviceEnum.SUB_GATEWAY) && isDeviceOnline(status);

const label = (title: string, badge: ICONS, backgroundColor: Color): GatewayStatusLabel => ({
  title,
  iconColor: 'black',
  iconBadge: { name: badge, backgroundColor, color: 'white' },
});

export const getGwStatusLabel = (
  configurationStates: DeviceConfigurationStates | undefined,
  modelId: number | undefined,
  isOnline: boolean,
  status?: DeviceStatus,
) => {
  // A gateway may well be offline while it is being updated.
  if (cloudFwUpgradeStateInProgress(status?.fwUpdate))
    return label(i18n.t('GLOBAL.STATES.FW_RUNNING'), 'download', COLORS.YELLOW_NORMAL);
  // Also tested before the online state, so an offline gateway whose update failed shows the
  // update error and not the offline label.
  if (cloudFwUpgradeStateInError(status?.fwUpdate))
    return label(i18n.t('GLOBAL.STATES.FW_ERROR'), 'download', COLORS.RED_NORMAL);
  if (!isOnline) return label(i18n.t('STATUS_SYSTEM.OFFLINE'), 'wifi-off', COLORS.RED_NORMAL);
  // Without a status this step is skipped, so an online gateway with no status gets the connected
  // label.
  if (status && !configurationDone(status.configured))
    return label(
      getGenericDeviceInformation(configurationStates, modelId, status.configured),
      configurationInProgress(status.configured) ? 'wifi-protected-setup' : 'warning-icon',
      COLORS.YELLOW_NORMAL,
    );
  return label(i18n.t('GATEWAY_INFO.CONNECTED'), 'success-icon', COLORS.GREEN_NORMAL);
};

/** Whether an access-control gateway can take its configuration now. */
export const getCanVYKACBeProgrammed = (isOnline: boolean, status?: DeviceStatus) =>
  isOnline &&
  !cloudFwUpgradeStateInProgress(status?.fwUpdate) &&
  !cloudFwUpgradeStateInError(status?.fwUpdate) &&
  (!status || configurationDone(status.configured));
