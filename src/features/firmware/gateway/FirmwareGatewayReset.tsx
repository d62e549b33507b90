import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, DEFAULT_BUTTON_STICKY_VIEW_STYLE, ScreenContainer, useLoader } from '../../../ui';
import { AccessPointGuide } from '../../gateways/connection/AccessPointGuide';
import { useJoinAccessPoint } from '../../gateways/connection/useJoinAccessPoint';
import type { FirmwaresStackProps } from '../routes';
import { UpdateHeader } from '../update/UpdateScreen';

/** Connects the phone to the gateway's access point, for a local update. */
export const FirmwareGatewayReset = ({
  route,
  navigation,
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_GATEWAY_RESET>) => {
  const { t } = useTranslation();
  const { device, wifiInfo, downloadFileDataList, hasAvailableUpdate } = route.params;
  const { setLoader } = useLoader();
  const joinAccessPoint = useJoinAccessPoint(wifiInfo.ssid, device.ModelId);

  const join = async () => {
    setLoader(true);
    if (await joinAccessPoint(wifiInfo.password)) {
      navigation.navigate(FirmwaresStackScreen.FIRMWARE_LOCAL_QIRO_KEY_AND_GW_UPDATE, {
        downloadFileDataList,
        hasAvailableUpdate,
      });
    }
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
