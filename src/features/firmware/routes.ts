import type { FirmwaresStackScreen } from '../../app/navigation/featureRoutes';
import type { LaterScreenParams } from '../../app/navigation/LaterScreen';
import type { FeatureStackProps } from '../../app/navigation/routeParams';

export type FirmwaresStackParams = {
  [FirmwaresStackScreen.FIRMWARE_UPGRADE]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_AUTOMATIONS_CATEGORY_LIST]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_DEVICES_LIST]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_VERSIONS_LIST]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_VERSION_DETAIL]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_CHOOSE_UPDATE_TYPE]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_GATEWAY_RESET]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_LOCAL_QIRO_KEY_AND_GW_UPDATE]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_REMOTE_GATEWAY_UPDATE]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_LOCAL_AUTOMATION_UPDATE]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_REMOTE_AUTOMATION_UPDATE]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_LOCAL]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_LOCAL_VYKA_UPDATE]: LaterScreenParams;
  [FirmwaresStackScreen.FIRMWARE_LOCAL_VYKA_RECOVERY]: LaterScreenParams;
};

export type FirmwaresStackProps<Screen extends FirmwaresStackScreen> = FeatureStackProps<FirmwaresStackParams, Screen>;
