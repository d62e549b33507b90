/*
 * Guides the user to the gateway's access point and, on the button press, joins it and opens the
 * local update. The order matters: `findLocalUpdate` asks the device itself for its version and
 * partition, so it can run only after the join has succeeded. The files it finds travel to the
 * next screen as route parameters.
 */
import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, DEFAULT_BUTTON_STICKY_VIEW_STYLE, ScreenContainer, useLoader } from '../../../ui';
import { AccessPointGuide } from '../../gateways/connection/AccessPointGuide';
import { useJoinAccessPoint } from '../../gateways/connection/useJoinAccessPoint';
import { isNewerRelease } from '../compareVersions';
import type { FirmwaresStackProps } from '../routes';
import { UpdateHeader } from '../update/UpdateScreen';
import { findLocalUpdate } from './findLocalUpdate';

/** Connects the phone to the access point of a gateway of the KEY's family, for a local update. */
export const FirmwareGatewayReset = ({
  route,
  navigation,
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_GATEWAY_RESET>) => {
  const { t } = useTranslation();
  const { device, wifiInfo } = route.params;
  const store = useAppStore();
  const { setLoader } = useLoader();
  const toasts = useHelperToast();
  const joinAccessPoint = useJoinAccessPoint(wifiInfo.ssid, device.ModelId);

  const openUpdate = async () => {
    try {
      // `device.ModelId` serves the guide and the join, while the version request and the
      // catalogue lookup are made as QIROKEY_GATEWAY.
      const { fwVersion, fwRelease, downloadFileDataList } = await findLocalUpdate(
        GatewayModelID.QIROKEY_GATEWAY,
        store,
      );
      // The release compared is the catalogue's newest, even if its files are not on the phone.
      // The next screen can thus get true with an empty list, and then shows an obstacle instead
      // of an update.
      navigation.navigate(FirmwaresStackScreen.FIRMWARE_LOCAL_QIRO_KEY_AND_GW_UPDATE, {
        downloadFileDataList,
        hasAvailableUpdate: isNewerRelease(fwRelease, fwVersion),
      });
    } catch {
      const subtitle = 'FIRMWARE_UPDATE_TEMPLATE.VERSION_NOT_READ';
      toasts.open({ type: 'error', title: 'GENERIC_MESSAGE_TOAST.TITLE.ERROR', subtitle });
    }
  };

  const join = async () => {
    setLoader(true);
    // `openUpdate` catches its own failures, so the loader also ends when the version cannot be
    // read.
    if (await joinAccessPoint(wifiInfo.password)) await openUpdate();
    setLoader(false);
  };

  return (
    <ScreenContainer
      header={<UpdateHeader />}
      stickyFooter={<ButtonText onPress={join}>{t('GLOBAL.DONE')}</ButtonText>}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
    >
      <AccessPointGuide modelId={device.ModelId} />
    </ScreenContainer>
  );
};
