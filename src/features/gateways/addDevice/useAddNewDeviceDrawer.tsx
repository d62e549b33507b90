import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import type { Customer } from '../../../domain/records/people';

// STAND-IN
export const useAddNewDeviceDrawer = ({
  navigation,
  deviceId,
  impersonificationUser,
}: {
  navigation: Pick<MainStackNavigation, 'navigate'>;
  deviceId: number;
  isInstallation?: boolean;
  impersonificationUser?: Customer;
}) => ({
  openAddDeviceDrawer: () =>
    navigation.navigate(MainStackScreen.SCAN_QR_CODE_GATEWAY, {
      isNewInstallation: false,
      siteId: deviceId,
      impersonificationUser,
    }),
});
