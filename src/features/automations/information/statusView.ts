/*
 * Turns the connection and configuration state of an automation into the badge and the text key of
 * its status card. Both functions depend on their arguments alone.
 */
import { configurationDone, configurationInError, configurationInProgress } from '../../../domain/devices/deviceStates';
import { ConfiguredStates } from '../../../domain/enumerations/devices';
import type { TranslationKey } from '../../../i18n/resources';
import { COLORS, type IconProps } from '../../../ui';

const FAILED: IconProps = { name: 'error-icon', color: 'white', backgroundColor: COLORS.RED_NORMAL };
const UNDER_WAY: IconProps = { name: 'wifi-protected-setup', color: 'white', backgroundColor: COLORS.YELLOW_STRONG };
const DONE: IconProps = { name: 'success-icon', color: 'white', backgroundColor: COLORS.GREEN_NORMAL };

/** The badge for the progress of the automation's configuration by the cloud. */
export const badgeOf = (isOnline: boolean, configured: number = ConfiguredStates.CONFIGURED_STATE_ADD_DONE) => {
  // Offline, progress or success would be old news, so just an error keeps its badge.
  if (!isOnline) return configurationInError(configured) ? FAILED : undefined;
  if (configurationInProgress(configured)) return UNDER_WAY;
  // Any online state that is neither in progress nor done counts as failed, so a state unknown to
  // these checks shows an error.
  return configurationDone(configured) ? DONE : FAILED;
};

export const connectionTextOf = (isOnline: boolean, isLocal = false): TranslationKey => {
  // An installation that has not loaded yet counts as not local: online gives
  // 'GATEWAY_INFO.CONNECTED'.
  if (!isLocal) return isOnline ? 'GATEWAY_INFO.CONNECTED' : 'GATEWAY_INFO.NOT_CONNECTED';
  return isOnline
    ? 'GATEWAY_INFO.QIRO_KEY_CONNECTION.STATUS.CONNECTED'
    : 'GATEWAY_INFO.QIRO_KEY_CONNECTION.STATUS.NOT_CONNECTED';
};
