/*
 * Gives the local firmware screen its two ways out: on to the update screen, or back. Going on
 * needs a local connection, so without one the KEY functions are asked to connect first, with the
 * update as their follow-up action. Leaving drops an existing connection before it goes back.
 */
import { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useSupportTab } from '../../../app/navigation/mainStackRoutes';
import { useNetwork } from '../../../app/network';
import { useAppProvider } from '../../../app/providers/AppProvider';
import { useLocalQiroKeyFunctions } from '../../../local/joining/useLocalQiroKeyFunctions';
import { useLoader } from '../../../ui';
import type { FirmwaresStackProps } from '../routes';
import { nextStep } from './onboardingStep';

export const useFirmwareLocal = ({ route, navigation }: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_LOCAL>) => {
  // Title and description are taken out so that the parameters spread into the next screen do not
  // carry them.
  const { title: _title, description: _description, downloadFileDataList = [], step, ...flow } = route.params ?? {};
  const { isLocalConnection, currentWifi } = useAppProvider();
  const { disconnectFromSSID } = useNetwork();
  const { setLoader } = useLoader();
  const openSupportTab = useSupportTab();

  const openUpdate = async () =>
    navigation.navigate(FirmwaresStackScreen.FIRMWARE_LOCAL_VYKA_UPDATE, {
      ...flow,
      downloadFileDataList,
      step: nextStep(step),
    });

  const { connectToExistentQiroKeysOrOpenDrawer } = useLocalQiroKeyFunctions({
    onAssistancePress: openSupportTab,
    onStartActionAfterConnection: openUpdate,
  });

  const leave = async () => {
    if (isLocalConnection) {
      setLoader(true);
      await disconnectFromSSID(currentWifi);
      setLoader(false);
    }
    navigation.goBack();
  };

  return {
    leave,
    // The empty action is enough here, because openUpdate was already given to the hook above.
    goOn: () => (isLocalConnection ? openUpdate() : connectToExistentQiroKeysOrOpenDrawer(async () => {})),
  };
};
