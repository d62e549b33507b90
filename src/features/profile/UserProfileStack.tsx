/*
 * Binds the names of the profile area's screens to their components. The components are imported
 * at the top, so `getComponent` only hands over what is already there and does not put off any
 * loading. Two of the screens lean on the installations feature: the sync status is taken from
 * there as it is, and the web view wraps that feature's web page and needs a `link` in its route
 * parameters.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { UserProfileStackScreen } from '../../app/navigation/featureRoutes';
import { StackNavigator } from '../../app/navigation/StackNavigator';
import { LocalDataSyncStatus } from '../installations/syncStatus/LocalDataSyncStatus';
import { UserProfileWebView } from './about/UserProfileWebView';
import { Versions } from './about/Versions';
import { ChangePassword } from './account/ChangePassword';
import { EditUserProfile } from './account/EditUserProfile';
import { PermissionAndNotifications } from './account/PermissionAndNotifications';
import { UserProfileDetails } from './account/UserProfileDetails';
import { AddressBook } from './contacts/AddressBook';
import { ContactDetail } from './contacts/ContactDetail';
import { UserProfileHome } from './home/UserProfileHome';
import type { UserProfileStackParams } from './routes';

/**
 * Only `Screen` is taken from this navigator, while the app's own `StackNavigator` surrounds the
 * screens. A `Screen` draws nothing itself and merely carries settings for the navigator around
 * it. The type argument ties the names to `UserProfileStackParams`, so a screen missing there does
 * not compile.
 */
const { Screen } = createNativeStackNavigator<UserProfileStackParams>();

/** The screens for the signed-in user's profile and contacts, and for the app's settings. */
export const UserProfileStack = () => (
  <StackNavigator>
    <Screen name={UserProfileStackScreen.USER_PROFILE_HOME} getComponent={() => UserProfileHome} />
    <Screen name={UserProfileStackScreen.ADDRESS_BOOK} getComponent={() => AddressBook} />
    <Screen name={UserProfileStackScreen.CONTACT_DETAIL} getComponent={() => ContactDetail} />
    <Screen name={UserProfileStackScreen.USER_PROFILE_DETAILS} getComponent={() => UserProfileDetails} />
    <Screen name={UserProfileStackScreen.EDIT_USER_PROFILE} getComponent={() => EditUserProfile} />
    <Screen name={UserProfileStackScreen.CHANGE_PASSWORD} getComponent={() => ChangePassword} />
    <Screen name={UserProfileStackScreen.VERSIONS} getComponent={() => Versions} />
    <Screen
      name={UserProfileStackScreen.PERMISSIONS_AND_NOTIFICATIONS}
      getComponent={() => PermissionAndNotifications}
    />
    <Screen name={UserProfileStackScreen.USER_PROFILE_WEB_VIEW} getComponent={() => UserProfileWebView} />
    <Screen name={UserProfileStackScreen.LOCAL_DATA_SYNC_STATUS} getComponent={() => LocalDataSyncStatus} />
  </StackNavigator>
);
