import { useNavigation } from '@react-navigation/native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { useBackInterceptor } from '../../../app/navigation/useBackInterceptor';
import { useAppProvider } from '../../../app/providers/AppProvider';
import { settingsSelectors } from '../../../app/settings';
import { useAppStore } from '../../../app/storeHooks';

/** The back key and the back gesture bypass the header's arrow, and would leave the phone on the gateway's access point. */
export const useLeaveOnBack = (isWanted = true) => {
  const { getState } = useAppStore();
  const { disconnect } = useAppProvider();

  useBackInterceptor(useNavigation<MainStackNavigation>(), () => {
    // After the arrow the phone has left already, and may be on its own network again.
    if (isWanted && settingsSelectors.isGatewayLocalConnection(getState())) disconnect();
  });
};
