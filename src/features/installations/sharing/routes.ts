import type { ShareDeviceScreen } from '../../../app/navigation/featureRoutes';
import type { LaterScreenParams } from '../../../app/navigation/LaterScreen';
import type { FeatureStackProps } from '../../../app/navigation/routeParams';

export type ShareDeviceStackParams = {
  [ShareDeviceScreen.SHARE_DEVICE_TO_USER]: LaterScreenParams;
  [ShareDeviceScreen.ENABLED_FINAL_USER]: LaterScreenParams;
  [ShareDeviceScreen.FINAL_USER_DETAIL]: LaterScreenParams;
  [ShareDeviceScreen.SHARED_DEVICE_LIST_TO_FINAL_USER]: LaterScreenParams;
  [ShareDeviceScreen.MANAGE_LICENSES]: LaterScreenParams;
};

export type ShareDeviceStackProps<Screen extends ShareDeviceScreen> = FeatureStackProps<ShareDeviceStackParams, Screen>;
