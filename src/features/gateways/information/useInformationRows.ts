/*
 * Builds the rows of the information section from the gateway's data. Most rows just copy their
 * value, while the name and the two firmware versions can lead to another screen. For the name
 * this depends on the phone's connection and the user's role, for the firmware on what its hook
 * allows.
 */
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { useTranslation } from '../../../i18n/i18n';
import { type ItemCardListItem, rowToCopy } from '../../../ui';
import { useGatewayFirmware } from './useGatewayFirmware';
import type { InformedGateway } from './useInformedGateway';

/**
 * Without an action this gives undefined, and spreading undefined adds nothing, so the row keeps
 * what it had.
 */
const leadingTo = (open?: () => void) => open && { rightIcon: 'forward', onPress: open };

/** A press on a row copies its value or opens the screen that changes it. Rows without a value are not shown. */
export const useInformationRows = (gateway: InformedGateway): ItemCardListItem[] => {
  const { navigation, deviceId, device, node, model, info, wifi, isOffline } = gateway;
  const { t } = useTranslation();
  const { canMyRole } = useRoleProvider();
  const { getInstallation } = useInstallation();
  const { main, lte } = useGatewayFirmware(gateway);

  const ownerId = getInstallation(device?.siteId)?.userId;
  // The permission is checked against the owner of the installation that the gateway belongs to,
  // not by role alone.
  const canRename = !isOffline && canMyRole(ACTIONS_PERMISSIONS.GATEWAY_DETAILS_EDIT_DEVICE_INFO, ownerId);
  const rename = () => navigation.navigate(MainStackScreen.MODIFY_NAME_GATEWAY, { deviceId });

  // The order of the spreads matters in the firmware rows: leadingTo comes last, so its icon and
  // press win over those of the copy row. When open is undefined, as during an update, a press
  // copies the version.
  return [
    {
      title: t('GATEWAY_INFO.NAME_AND_DESCRIPTION'),
      value: node?.Name,
      description: node?.Description,
      ...leadingTo(canRename ? rename : undefined),
    },
    rowToCopy(t('GATEWAY_INFO.CODE'), info?.keycode),
    {
      ...rowToCopy(t('GATEWAY_INFO.FIRMWARE_VERSION'), info?.fwVersion),
      badgeColor: main.badgeColor,
      ...leadingTo(main.open),
    },
    {
      ...rowToCopy(t('GATEWAY_INFO.FIRMWARE_VERSION_LTE'), info?.lteFwVersion),
      badgeColor: lte.badgeColor,
      ...leadingTo(lte.open),
    },
    rowToCopy(t('GATEWAY_INFO.HARDWARE_VERSION'), info?.hwVersion),
    rowToCopy(t('GATEWAY_INFO.SERIAL_NUMBER'), info?.serial),
    rowToCopy(t('AUTOMATION_DETAILS.PRODUCT_NAME'), model?.productName),
    rowToCopy('SSID', wifi?.ssid),
  ];
};
