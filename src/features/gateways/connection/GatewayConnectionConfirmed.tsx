/*
 * Announces that a gateway or sub-gateway is online and offers the most useful next step. If the
 * new device can take further devices, the main button opens the add drawer with that device as
 * the parent, and a link skips to the device. Otherwise a single button leads to the device or to
 * its installation. Both destinations rebuild the navigation stack.
 */
import {
  routesToGateway,
  routesToInstallation,
  useFinishedSteps,
  useRebuiltStack,
} from '../../../app/navigation/mainStackRoutes';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import type { DeviceModels } from '../../../domain/devices/modelCatalogue';
import { CategoryDevice, DeviceEnum } from '../../../domain/enumerations/devices';
import { isGatewayWithAutodetect, isVYKACGateway } from '../../../domain/gateways/gatewayModels';
import type { DeviceTreeNode } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { ResultSuccess } from '../../../ui';
import { useAddNewDeviceDrawer } from '../addDevice/useAddNewDeviceDrawer';
import { useAddTarget } from '../addDevice/useAddTarget';
import { canAddToDeviceTree } from '../deviceTreeRules';

/**
 * Room for either an automation or a sub-gateway is enough. The two model checks come first and
 * rule a gateway out whatever its limits say.
 */
const takesDevices = (node: DeviceTreeNode, models: DeviceModels) =>
  !isGatewayWithAutodetect(node.ModelId) &&
  !isVYKACGateway(node.ModelId) &&
  [CategoryDevice.Automation, CategoryDevice.SubGateway].some((category) => canAddToDeviceTree(node, models, category));

/** The result page after a gateway or sub-gateway has come online. */
export const GatewayConnectionConfirmed = ({
  navigation,
  route,
}: MainStackProps<MainStackScreen.GATEWAY_CONNECTION_CONFIRMED>) => {
  // Without a subGatewayId the gateway's own id is used, so deviceId has a value for both types.
  const { type, gatewayId, subGatewayId = gatewayId, gatewayInfo, impersonificationUser } = route.params;
  const deviceId = type === DeviceEnum.GATEWAY ? gatewayId : subGatewayId;
  const { t } = useTranslation();
  const rebuildStack = useRebuiltStack();
  useFinishedSteps();
  const { device, node, deviceModels } = useAddTarget({ deviceId });
  const { openAddDeviceDrawer } = useAddNewDeviceDrawer({
    navigation,
    deviceId,
    impersonificationUser,
    fromGatewayCreation: true,
  });

  const goToDevice = () => rebuildStack(routesToGateway({ device, impersonificationUser }));
  // The site in the device tree wins; the one from the route serves while the node cannot be
  // found.
  const goToInstallation = () =>
    rebuildStack(routesToInstallation({ siteId: node?.SiteId ?? gatewayInfo.siteId, impersonificationUser }));

  // The result is spread into the result page, so leaving out textLink means that no skip link is
  // passed.
  const nextStep = () => {
    // Until both the node and the models are available nothing can be said about room, so the page
    // uses the single button below.
    if (node && deviceModels && takesDevices(node, deviceModels))
      return {
        textButton: t('GATEWAY_CONNECTION_CONFIRMED.ADD_DEVICE'),
        iconLeftBtn: 'add',
        onPress: openAddDeviceDrawer,
        textLink: t('GLOBAL.SKIP'),
        onPressLink: goToDevice,
      };
    return isVYKACGateway(device?.modelId)
      ? { textButton: t('GLOBAL.GO_TO_DEVICE'), onPress: goToDevice }
      : { textButton: t('GATEWAY_ERROR_INIT_OR_CONNECTION.BUTTON'), onPress: goToInstallation };
  };

  return (
    <ResultSuccess
      title={t('GATEWAY_CONNECTION_CONFIRMED.TITLE')}
      subtitle={t('GATEWAY_CONNECTION_CONFIRMED.DESCRIPTION', { gateway: gatewayInfo.name })}
      {...nextStep()}
    />
  );
};
