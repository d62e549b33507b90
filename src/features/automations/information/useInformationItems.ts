/*
 * Builds the rows of the information list from the store and decides which can be pressed. Name
 * and description lead to the edit form, and the firmware row leads to the local update. Both
 * depend on conditions that are worked out first: read-only mode, the right to edit, whether a
 * local automation is connected and whether an update is running. The other rows just show values,
 * some of which can be copied.
 */
import { useNavigation } from '@react-navigation/native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { isConnectedOnSite } from '../../../operations/roadTo';
import { COLORS, type ItemCardListItem, rowToCopy } from '../../../ui';
import { isNewerRelease } from '../../firmware/compareVersions';
import { getNewestFirmware } from '../details/automationFirmware.selectors';
import { useCanEditAutomation } from '../details/useAutomationDetailsConfig';
import { useAutomationInfo } from '../details/useAutomationInfo';
import { useModifyAutomation } from '../details/useModifyAutomation';
import { useOpenFirmwareUpdate } from '../details/useOpenFirmwareUpdate';
import { getInstallationOfAutomation } from '../status/automationStatus.selectors';

/**
 * Gives false when the row leads nowhere. Spreading false adds no properties, so the row gets
 * neither the press handler nor the arrow.
 */
const leadingOn = (isEnabled: boolean, onPress: () => void) => isEnabled && { onPress, rightIcon: 'forward' };

/** The rows of an automation's information. `ownerId` is the owner of its installation. */
export const useInformationItems = (deviceId: number, ownerId: number): ItemCardListItem[] => {
  const { t } = useTranslation();
  const openUpdate = useOpenFirmwareUpdate(deviceId, useNavigation<MainStackNavigation>());
  const automation = useAppSelector((state) => installationsSelectors.getDeviceById(state, deviceId));
  const installation = useAppSelector((state) => getInstallationOfAutomation(state, deviceId));
  const isReadOnly = useAppSelector(installationsSelectors.isReadOnlyMode);
  // A local automation that was opened without connecting shows stored data and cannot be updated.
  const isOutOfReach = useAppSelector((state) => !!installation?.isLocal && !isConnectedOnSite(state, deviceId));
  // An update in progress turns the badge yellow and blocks a second start from this row.
  const isUpdating = useAppSelector((state) =>
    installationsSelectors.getInstallationDeviceFWStatusIsInProgress(state, deviceId),
  );
  // Covers the right to edit only. Read-only mode is a separate condition, which the name row adds
  // itself.
  const canEdit = useCanEditAutomation(ownerId);
  const modify = useModifyAutomation(installation);
  const { automationAdditionalInfo, automationDetails: details } = useAutomationInfo(deviceId);
  const { fwVersion, bvqAddress } = automationAdditionalInfo;
  // The list can be empty, so the comparison below may get an undefined release.
  const newest = useAppSelector((state) => getNewestFirmware(state, deviceId));

  // The badge does not require a local installation, but the press does. An automation in the
  // cloud can therefore show that a newer release exists while its row leads nowhere.
  const hasUpdate = !isReadOnly && !isOutOfReach && isNewerRelease(newest[0]?.fwRelease, fwVersion);
  // Used when no update is running. With a newer release and an update under way, the badge is
  // yellow, not red.
  const updateBadge = hasUpdate ? COLORS.RED_DARK : undefined;

  // The rows appear in this order. Details that have not loaded leave their values undefined, but
  // the rows stay in place.
  return [
    {
      title: t('GATEWAY_INFO.NAME_AND_DESCRIPTION'),
      value: automation?.name,
      description: automation?.description,
      ...leadingOn(canEdit && !isReadOnly, () => automation && modify(automation)),
    },
    {
      title: t('GATEWAY_INFO.FIRMWARE_VERSION'),
      value: fwVersion,
      badgeColor: isUpdating ? COLORS.YELLOW_NORMAL : updateBadge,
      ...leadingOn(!!installation?.isLocal && !isOutOfReach && !isUpdating && !isReadOnly, openUpdate),
    },
    rowToCopy(t('CONFIGURATION_DEVICE.ADD_AUTOMATION.BVQ_ADDRESS'), bvqAddress?.toString()),
    rowToCopy(t('AUTOMATION_DETAILS.PRODUCT_NAME'), details?.productName),
    rowToCopy(t('CONFIGURATION_DEVICE.ADD_AUTOMATION.BOARD'), details?.boardProductName),
    { title: t('AUTOMATION_DETAILS.PRODUCT_TYPE'), value: details?.type },
  ];
};
