/*
 * Fixes which parameters each screen of the profile stack takes, so that navigation calls and
 * screen props are checked against one table. It holds types only and adds nothing at run time.
 */
import type { UserProfileStackScreen } from '../../app/navigation/featureRoutes';
import type { FeatureStackProps } from '../../app/navigation/routeParams';

export type UserProfileStackParams = {
  [UserProfileStackScreen.USER_PROFILE_HOME]: undefined;
  [UserProfileStackScreen.ADDRESS_BOOK]: undefined;
  /**
   * Callers must pass the id; the compiler rejects a call without it.
   */
  [UserProfileStackScreen.CONTACT_DETAIL]: { contactId: number };
  [UserProfileStackScreen.USER_PROFILE_DETAILS]: undefined;
  [UserProfileStackScreen.EDIT_USER_PROFILE]: undefined;
  [UserProfileStackScreen.CHANGE_PASSWORD]: undefined;
  [UserProfileStackScreen.VERSIONS]: undefined;
  [UserProfileStackScreen.PERMISSIONS_AND_NOTIFICATIONS]: undefined;
  [UserProfileStackScreen.USER_PROFILE_WEB_VIEW]: { link: string };
  [UserProfileStackScreen.LOCAL_DATA_SYNC_STATUS]: undefined;
};

/**
 * Naming one screen narrows both its navigation object and its route parameters.
 */
export type UserProfileStackProps<Screen extends UserProfileStackScreen> = FeatureStackProps<
  UserProfileStackParams,
  Screen
>;
