/*
 * Opens the scan screen for a gateway and decides what going back means. While a new installation
 * is being set up, going back first runs `leaveNewInstallation`, which receives the navigation
 * step as its callback; otherwise it is plain navigation.
 */
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useWayBack } from '../../../app/navigation/useBackInterceptor';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { useLeaveNewInstallation } from '../../installations/useGiveUpInstallation';
import { ScanQrCode } from './ScanQrCode';

export const ScanQrCodeGateway = ({ navigation, route }: MainStackProps<MainStackScreen.SCAN_QR_CODE_GATEWAY>) => {
  const { isNewInstallation, siteId } = route.params;
  const leaveNewInstallation = useLeaveNewInstallation(route.params);

  // The form below creates a deleted installation again when the user confirms it again.
  const undoAndGoBack = isNewInstallation ? () => leaveNewInstallation(siteId, navigation.goBack) : undefined;
  // Gets the same handler as the header, so that both ways back undo the installation. It is
  // undefined if there is none to undo.
  useWayBack(undoAndGoBack);

  return <ScanQrCode {...route.params} type={DeviceEnum.GATEWAY} onPressBack={undoAndGoBack ?? navigation.goBack} />;
};
