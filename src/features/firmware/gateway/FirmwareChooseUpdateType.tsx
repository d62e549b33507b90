/*
 * Offers two ways to update a gateway, each as a card. The store decides live whether a card can
 * be pressed, while the badges come from the route parameters. The remote way passes the device's
 * id and version on to the cloud update screen. The local way first looks for the newest files on
 * the phone, and then opens the screen that connects to the access point.
 */
import { StyleSheet, View } from 'react-native';
import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useSupportTab } from '../../../app/navigation/mainStackRoutes';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { installationsSelectors } from '../../../domain/installations';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { useTranslation } from '../../../i18n/i18n';
import { choiceStyles } from '../../../local/connectionType/choiceStyles';
import { NeedAssistance } from '../../../local/connectionType/NeedAssistance';
import { COLORS, Icon, type IconProps, PADDING, ScreenContainer, Text, Touchable } from '../../../ui';
import { isGatewayOnline } from '../../gateways/gatewayStatus';
import { getDownloadFileData } from '../firmwares.selectors';
import { modelIdToGwLocalStr } from '../firmwares.utils';
import type { FirmwaresStackProps } from '../routes';
import { UpdateHeader } from '../update/UpdateScreen';
import { useFilesOnPhone } from '../update/useFilesOnPhone';

interface WayCardProps {
  /**
   * Also part of the translation keys: REMOTE reads `FIRMWARE_CHOOSE_UPDATE_TYPE.REMOTE` and the
   * same key with `_DESCRIPTION`. A new way needs both texts.
   */
  way: 'REMOTE' | 'LOCAL';
  icon: IconProps;
  disabled: boolean;
  onPress: () => void;
}

/**
 * `icon` is spread after the default size and colour, so a caller can override either.
 */
const WayCard = ({ way, icon, disabled, onPress }: WayCardProps) => {
  const { t } = useTranslation();

  return (
    <Touchable disabled={disabled} onPress={onPress} style={[styles.card, disabled && styles.disabled]}>
      <Icon size="statusBig" color="black" {...icon} />
      <View style={styles.texts}>
        <Text type="TEXT_L5">{t(`FIRMWARE_CHOOSE_UPDATE_TYPE.${way}`)}</Text>
        <Text type="TEXT_L11">{t(`FIRMWARE_CHOOSE_UPDATE_TYPE.${way}_DESCRIPTION`)}</Text>
      </View>
    </Touchable>
  );
};

/** Lets the user choose whether the cloud or the phone updates a gateway. */
export const FirmwareChooseUpdateType = ({
  route,
  navigation,
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_CHOOSE_UPDATE_TYPE>) => {
  const { t } = useTranslation();
  const { device, wifiInfo, fwVersion, hasAvailableUpdate, component } = route.params;
  // The catalogue is read from the store at the press, so it is current then and its changes do
  // not render this screen again.
  const { getState } = useAppStore();
  const findFilesOnPhone = useFilesOnPhone();
  const openSupportTab = useSupportTab();
  const { isGateway } = useInstallation(device.Id);
  const status = useAppSelector((state) => installationsSelectors.getInstallationDeviceStatus(state, device.Id));
  const isUpdating = useAppSelector((state) =>
    installationsSelectors.getInstallationDeviceFWStatusIsInProgress(state, device.Id),
  );
  // The status is judged by the kind of device, and without a truthy `isGateway` the device counts
  // as a sub-gateway.
  const isOnline = isGatewayOnline(isGateway ? DeviceEnum.GATEWAY : DeviceEnum.SUB_GATEWAY, status);

  const updateRemotely = () => {
    // The remote update screen is given the current version, so it does not open while that is
    // unknown.
    if (!fwVersion) return;
    const params = { deviceId: device.Id, fwVersion, hasAvailableUpdate: hasAvailableUpdate.remote, component };
    navigation.navigate(FirmwaresStackScreen.FIRMWARE_REMOTE_GATEWAY_UPDATE, params);
  };

  const updateLocally = async () => {
    // No partition is given, because the phone has not yet asked the device which one is in use.
    // `findLocalUpdate` narrows the files once the phone is connected.
    const newest = getDownloadFileData(getState(), { device: modelIdToGwLocalStr(device.ModelId) });
    const present = await findFilesOnPhone(newest);
    // One file on the phone is enough to go on.
    if (present.length) navigation.navigate(FirmwaresStackScreen.FIRMWARE_GATEWAY_RESET, { device, wifiInfo });
  };

  // A running update disables both cards. Being offline disables only the remote one, since the
  // local way reaches the gateway through its own access point: an offline, idle gateway shows
  // REMOTE disabled and LOCAL enabled.
  return (
    <ScreenContainer header={<UpdateHeader />} stickyFooter={<NeedAssistance onPress={openSupportTab} />}>
      <Text type="TEXT_H4" role="heading" customStyle={choiceStyles.title}>
        {t('FIRMWARE_CHOOSE_UPDATE_TYPE.TITLE')}
      </Text>
      <View style={choiceStyles.cards}>
        <WayCard
          way="REMOTE"
          icon={{
            name: 'connessa',
            hasBadge: hasAvailableUpdate.remote,
            badgeColor: isUpdating ? COLORS.YELLOW_NORMAL : undefined,
          }}
          disabled={!isOnline || isUpdating}
          onPress={updateRemotely}
        />
        <WayCard
          way="LOCAL"
          icon={{ name: 'locale', hasBadge: hasAvailableUpdate.local }}
          disabled={isUpdating}
          onPress={updateLocally}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: PADDING.DEFAULT,
    padding: 24,
    borderRadius: 8,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  disabled: { opacity: 0.3 },
  texts: { flex: 1, gap: 4 },
});
