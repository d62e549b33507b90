import type { UserProfileStackScreen } from '../../app/navigation/featureRoutes';
import type { LaterScreenParams } from '../../app/navigation/LaterScreen';
import type { FeatureStackProps } from '../../app/navigation/routeParams';

export type UserProfileStackParams = {
  [UserProfileStackScreen.USER_PROFILE_HOME]: LaterScreenParams;
  [UserProfileStackScreen.ADDRESS_BOOK]: LaterScreenParams;
  [UserProfileStackScreen.CONTACT_DETAIL]: LaterScreenParams;
  [UserProfileStackScreen.USER_PROFILE_DETAILS]: LaterScreenParams;
  [UserProfileStackScreen.EDIT_USER_PROFILE]: LaterScreenParams;
  [UserProfileStackScreen.CHANGE_PASSWORD]: LaterScreenParams;
  [UserProfileStackScreen.VERSIONS]: LaterScreenParams;
  [UserProfileStackScreen.PERMISSIONS_AND_NOTIFICATIONS]: LaterScreenParams;
  [UserProfileStackScreen.USER_PROFILE_WEB_VIEW]: LaterScreenParams;
  [UserProfileStackScreen.LOCAL_DATA_SYNC_STATUS]: LaterScreenParams;
};

export type UserProfileStackProps<Screen extends UserProfileStackScreen> = FeatureStackProps<
  UserProfileStackParams,
  Screen
>;
