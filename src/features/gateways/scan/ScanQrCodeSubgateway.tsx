/*
 * Opens the scan screen for a sub-gateway, where going back is plain navigation with nothing to
 * undo.
 */
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { ScanQrCode } from './ScanQrCode';

export const ScanQrCodeSubgateway = ({
  navigation: { goBack },
  route,
}: MainStackProps<MainStackScreen.SCAN_QR_CODE_SUBGATEWAY>) => (
  <ScanQrCode {...route.params} type={DeviceEnum.SUB_GATEWAY} onPressBack={goBack} />
);
// React's tools show this text instead of the function's name.
ScanQrCodeSubgateway.displayName = 'DiscoverAndPairDevices';
