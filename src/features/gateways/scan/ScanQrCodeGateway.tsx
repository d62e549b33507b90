import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useWayBack } from '../../../app/navigation/useBackInterceptor';
import { useThunkDispatch } from '../../../app/storeHooks';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { installationsAsync } from '../../../operations/installations';
import { useLoader } from '../../../ui';
import { ScanQrCode } from './ScanQrCode';

export const ScanQrCodeGateway = ({ navigation, route }: MainStackProps<MainStackScreen.SCAN_QR_CODE_GATEWAY>) => {
  const { isNewInstallation, siteId } = route.params;
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();

  // The form below creates the installation again when the user confirms it again.
  const undoAndGoBack = async () => {
    if (isNewInstallation && siteId) {
      setLoader(true);
      await dispatch(installationsAsync.deleteInstallation(siteId));
      setLoader(false);
    }
    navigation.goBack();
  };
  useWayBack(isNewInstallation ? undoAndGoBack : undefined);

  return <ScanQrCode {...route.params} type={DeviceEnum.GATEWAY} onPressBack={undoAndGoBack} />;
};
