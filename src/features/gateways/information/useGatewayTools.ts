/*
 * Decides from the model which tools a gateway offers, and where a press on one leads. A Wi-Fi
 * gateway has three, which open the reset screen with the chosen section; an access-control
 * gateway has one, which starts the onboarding with its key code and site. A tool opens only once
 * the gateway's information is there and no update is running.
 */
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useHelperToast } from '../../../app/toasts';
import { isVYKACGateway, isWifiGateway } from '../../../domain/gateways/gatewayModels';
import { SectionTools } from '../gatewayCardTypes';
import type { InformedGateway } from './useInformedGateway';

/**
 * Models of neither kind get an empty list, which makes the screen leave out the tools section.
 */
const toolsOf = (modelId?: number): SectionTools[] => {
  if (isWifiGateway(modelId)) return [SectionTools.WIFI, SectionTools.MAINTENANCE, SectionTools.LOG];
  return isVYKACGateway(modelId) ? [SectionTools.WIFI] : [];
};

/** Opens a gateway's tools: a Wi-Fi gateway's on its access point, an access-control gateway's with the SMS setup. */
export const useGatewayTools = (gateway: InformedGateway) => {
  const { navigation, type, node, info: gatewayInfo, wifi, isUpdating, impersonificationUser } = gateway;
  const { open, genericErrorToast } = useHelperToast();
  const handedOn = { impersonificationUser, isNewInstallation: false };

  const openTool = (section: SectionTools) => {
    // Tested before the update state, so without information the error toast appears even during
    // an update.
    if (!gatewayInfo) return genericErrorToast();
    if (isUpdating) return open({ type: 'warning', title: 'GLOBAL.WARNING', subtitle: 'GLOBAL.STATES.RUNNING' });

    const { id: gatewayId, keycode, siteId } = gatewayInfo;
    // The presence of wifi picks the route. Without it both the key code and the site are needed,
    // or the press ends in the error toast.
    if (wifi)
      navigation.navigate(MainStackScreen.GATEWAY_RESET_INFO, {
        ...handedOn,
        gatewayId,
        gatewayInfo,
        wifi,
        section,
        type,
        isFromGatewayInformation: true,
      });
    else if (keycode && siteId)
      navigation.navigate(MainStackScreen.VYKA_STACK, {
        screen: VykaStackScreen.ONBOARDING_FIRST_STEP,
        params: { ...handedOn, keycode, siteId, gatewayInfo, needToResetToDefault: false },
      });
    else genericErrorToast();
  };

  return { tools: toolsOf(node?.ModelId), openTool };
};
