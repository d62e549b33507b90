import { useNavigation } from '@react-navigation/native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { useBackInterceptor } from '../../../app/navigation/useBackInterceptor';
import { useAppProvider } from '../../../app/providers/AppProvider';
import { settingsSelectors } from '../../../app/settings';
import { useAppStore } from '../../../app/storeHooks';

/** Leaves the gateway's access point also on the back key and the back gesture, which bypass the header's arrow. */
export const useLeaveOnBack = (isWanted = true) => {
  const { getState } = useAppStore();
  const { disconnect } = useAppProvider();

  useBackInterceptor(useNavigation<MainStackNavigation>(), () => {
    // The header's arrow has already disconnected the phone, which may be on its own network again.
    if (isWanted && settingsSelectors.isGatewayLocalConnection(getState())) disconnect();
  });
};
