/*
 * Binds the route names of the sharing feature to their screens. The usual path goes from the list
 * of users to one person, on to that person's remote devices and then to the quota, whose save
 * rebuilds the stack with the list on top.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ShareDeviceScreen } from '../../../app/navigation/featureRoutes';
import { StackNavigator } from '../../../app/navigation/StackNavigator';
import { EnabledFinalUsers } from './EnabledFinalUsers';
import { FinalUserDetail } from './FinalUserDetail';
import { ManageLicenses } from './ManageLicenses';
import type { ShareDeviceStackParams } from './routes';
import { ShareDeviceToUser } from './ShareDeviceToUser';
import { SharedDeviceListToFinalUser } from './SharedDeviceListToFinalUser';

/**
 * Only `Screen` is taken, since the app's own StackNavigator is the navigator around it. The type
 * argument ties each name to its params, so a screen needs an entry in `ShareDeviceStackParams`
 * before it can be added here.
 */
const { Screen } = createNativeStackNavigator<ShareDeviceStackParams>();

/** The screens that share a gateway with final users. */
export const ShareDeviceStack = () => (
  <StackNavigator>
    <Screen name={ShareDeviceScreen.SHARE_DEVICE_TO_USER} getComponent={() => ShareDeviceToUser} />
    <Screen name={ShareDeviceScreen.ENABLED_FINAL_USER} getComponent={() => EnabledFinalUsers} />
    <Screen name={ShareDeviceScreen.FINAL_USER_DETAIL} getComponent={() => FinalUserDetail} />
    <Screen
      name={ShareDeviceScreen.SHARED_DEVICE_LIST_TO_FINAL_USER}
      getComponent={() => SharedDeviceListToFinalUser}
    />
    <Screen name={ShareDeviceScreen.MANAGE_LICENSES} getComponent={() => ManageLicenses} />
  </StackNavigator>
);
