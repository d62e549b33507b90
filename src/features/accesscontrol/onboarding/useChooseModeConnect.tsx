/*
 * Supplies the two actions of the screen where a gateway's connection is chosen: going on by SMS,
 * and asking whether to cancel the setup. Both start from the `deviceId` of the route, with which
 * the device and its site are looked up in the store. A confirmed cancellation deletes the new
 * installation or only the device, and then leaves the screen.
 */
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useWayBack } from '../../../app/navigation/useBackInterceptor';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, GenericDrawer, useBottomSheet, useLoader } from '../../../ui';
import { useDeviceDelete } from '../../installations/useDeviceDelete';
import type { VykaStackProps } from '../routes';

/**
 * Stands for a missing site in the parameters of the next screen.
 */
const NO_SITE = -1;

export const useChooseModeConnect = ({ navigation, route }: VykaStackProps<VykaStackScreen.CHOOSE_MODE_CONNECT>) => {
  const { deviceId, isNewInstallation, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const { setLoader } = useLoader();
  const { open, close } = useBottomSheet();
  const device = useAppSelector((state) => installationsSelectors.getDeviceById(state, deviceId));
  const gatewayInfo = useAppSelector((state) => installationsSelectors.getAdditionalGatewayInfo(state, deviceId));
  // Use the `siteId`: the gateway's identifier may be that of another installation.
  const { deleteInstallation } = useDeviceDelete(gatewayInfo?.siteId ?? device?.siteId ?? undefined);
  const { deleteDevice } = useDeviceDelete(deviceId);

  // A new installation goes as a whole; otherwise only the gateway does. The deletion has to
  // settle without throwing when its request fails, or the loader would stay on and the screen
  // open.
  const abandon = async () => {
    setLoader(true);
    await (isNewInstallation ? deleteInstallation() : deleteDevice());
    setLoader(false);
    navigation.goBack();
    close();
  };

  // The main button only closes the sheet; the link is what deletes.
  const askToCancel = () =>
    open({
      id: BOTTOM_SHEET_ID.GENERIC_CONFIRM,
      content: (
        <GenericDrawer
          title={t('VYKA_CHOOSE_MODE_CONNECT.CANCEL_DRAWER.TITLE')}
          description={t('VYKA_CHOOSE_MODE_CONNECT.CANCEL_DRAWER.DESCRIPTION')}
          buttonText={t('VYKA_CHOOSE_MODE_CONNECT.CANCEL_DRAWER.BUTTON')}
          linkText={t('VYKA_CHOOSE_MODE_CONNECT.CANCEL_DRAWER.LINK')}
          onButtonPress={close}
          onLinkPress={abandon}
        />
      ),
    });
  useWayBack(askToCancel);

  return {
    connectBySms: () =>
      navigation.navigate(VykaStackScreen.ONBOARDING_FIRST_STEP, {
        gatewayInfo,
        keycode: device?.keyCode ?? '',
        siteId: device?.siteId ?? NO_SITE,
        needToResetToDefault: false,
        isNewInstallation,
        impersonificationUser,
      }),
    askToCancel,
  };
};
