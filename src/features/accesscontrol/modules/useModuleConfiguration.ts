import { useState } from 'react';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { VykModuleType } from '../../../domain/enumerations/accessControl';
import { useLoader } from '../../../ui';
import { vykaAsync } from '../data';
import type { VykaStackProps } from '../routes';
import { useShownList } from '../shared/useCurrentList';
import { useGatewayDetailsStatus } from '../status/useGatewayDetailsStatus';
import { useSlotDrawers } from './slots/useSlotDrawers';
import { useModule } from './useModule';
import { useModuleMenu } from './useModuleMenu';

const { KEYPAD_MANAGEMENT, TAG_MANAGEMENT } = VykaStackScreen;

export const useModuleConfiguration = (screen: VykaStackProps<VykaStackScreen.MODULE_CONFIGURATION>) => {
  const { device, moduleId, impersonificationUser } = screen.route.params;
  const gatewayId = device.id;
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const [disabled, setDisabled] = useState(false);
  useGatewayDetailsStatus(device);
  useShownList('module');
  const { module, moduleList, getModuleName } = useModule({ deviceId: gatewayId, moduleId });

  /** Opens the screen of a list once its fetch has ended, even when the fetch failed. */
  const openList = async (name: typeof KEYPAD_MANAGEMENT | typeof TAG_MANAGEMENT, fetching: Promise<unknown>) => {
    setLoader(true);
    await fetching;
    setLoader(false);
    screen.navigation.navigate(name, { device, impersonificationUser });
  };

  return {
    ...useSlotDrawers(screen, disabled),
    openMenu: useModuleMenu(screen, disabled),
    module,
    title: getModuleName(),
    /** Whether the gateway is being programmed */
    disabled,
    setDisabled,
    position: moduleList
      .filter(({ type }) => type === VykModuleType.VYK_MODULE_TYPE_VYK8C)
      .findIndex(({ id }) => id === moduleId),
    openKeypads: () => openList(KEYPAD_MANAGEMENT, dispatch(vykaAsync.fetchKeypads({ gatewayId }))),
    openTags: () => openList(TAG_MANAGEMENT, dispatch(vykaAsync.fetchTags({ gatewayId }))),
  };
};
