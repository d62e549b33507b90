/*
 * Registers the screens of the firmware feature in one native stack. Two ways lead through them:
 * the catalogue goes from the category list over devices and versions to the detail of a release,
 * and the other screens deal with downloading, choosing and installing files on gateways,
 * automations and Vyka devices. The screens hand data on through route params, whose types are in
 * `FirmwaresStackParams`, so a new screen needs an entry there as well as a `Screen` here.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { FirmwaresStackScreen } from '../../app/navigation/featureRoutes';
import { StackNavigator } from '../../app/navigation/StackNavigator';
import { FirmwareLocalAutomationUpdate } from './automation/FirmwareLocalAutomationUpdate';
import { FirmwareRemoteAutomationUpdate } from './automation/FirmwareRemoteAutomationUpdate';
import { FirmwareAutomationsCategoryList } from './catalogue/FirmwareAutomationsCategoryList';
import { FirmwareDevicesList } from './catalogue/FirmwareDevicesList';
import { FirmwareVersionDetail } from './catalogue/FirmwareVersionDetail';
import { FirmwareVersionsList } from './catalogue/FirmwareVersionsList';
import { FirmwareUpgrade } from './download/FirmwareUpgrade';
import { FirmwareChooseUpdateType } from './gateway/FirmwareChooseUpdateType';
import { FirmwareGatewayReset } from './gateway/FirmwareGatewayReset';
import { FirmwareLocalQiroKeyAndGwUpdate } from './gateway/FirmwareLocalQiroKeyAndGwUpdate';
import { FirmwareRemoteGatewayUpdate } from './remote/FirmwareRemoteGatewayUpdate';
import type { FirmwaresStackParams } from './routes';
import { FirmwareLocal } from './vyka/FirmwareLocal';
import { FirmwareLocalVykaRecovery } from './vyka/FirmwareLocalVykaRecovery';
import { FirmwareLocalVykaUpdate } from './vyka/FirmwareLocalVykaUpdate';

/**
 * Just `Screen` is taken, since `StackNavigator` supplies the navigator around it. The type
 * parameter makes the compiler reject a `name` that `FirmwaresStackParams` does not list.
 */
const { Screen } = createNativeStackNavigator<FirmwaresStackParams>();

/**
 * React Navigation calls `getComponent` when a screen is rendered, not when the stack is set up.
 * It accepts screens, groups and fragments as children of a navigator, so other elements can't be
 * put between them. The first screen listed is the initial route unless the navigator is told
 * otherwise, which gives the order a meaning.
 */
export const FirmwaresStack = () => (
  <StackNavigator>
    <Screen name={FirmwaresStackScreen.FIRMWARE_UPGRADE} getComponent={() => FirmwareUpgrade} />
    <Screen
      name={FirmwaresStackScreen.FIRMWARE_AUTOMATIONS_CATEGORY_LIST}
      getComponent={() => FirmwareAutomationsCategoryList}
    />
    <Screen name={FirmwaresStackScreen.FIRMWARE_DEVICES_LIST} getComponent={() => FirmwareDevicesList} />
    <Screen name={FirmwaresStackScreen.FIRMWARE_VERSIONS_LIST} getComponent={() => FirmwareVersionsList} />
    <Screen name={FirmwaresStackScreen.FIRMWARE_VERSION_DETAIL} getComponent={() => FirmwareVersionDetail} />
    <Screen name={FirmwaresStackScreen.FIRMWARE_CHOOSE_UPDATE_TYPE} getComponent={() => FirmwareChooseUpdateType} />
    <Screen name={FirmwaresStackScreen.FIRMWARE_GATEWAY_RESET} getComponent={() => FirmwareGatewayReset} />
    <Screen
      name={FirmwaresStackScreen.FIRMWARE_LOCAL_QIRO_KEY_AND_GW_UPDATE}
      getComponent={() => FirmwareLocalQiroKeyAndGwUpdate}
    />
    <Screen
      name={FirmwaresStackScreen.FIRMWARE_REMOTE_GATEWAY_UPDATE}
      getComponent={() => FirmwareRemoteGatewayUpdate}
    />
    <Screen
      name={FirmwaresStackScreen.FIRMWARE_LOCAL_AUTOMATION_UPDATE}
      getComponent={() => FirmwareLocalAutomationUpdate}
    />
    <Screen
      name={FirmwaresStackScreen.FIRMWARE_REMOTE_AUTOMATION_UPDATE}
      getComponent={() => FirmwareRemoteAutomationUpdate}
    />
    <Screen name={FirmwaresStackScreen.FIRMWARE_LOCAL} getComponent={() => FirmwareLocal} />
    <Screen name={FirmwaresStackScreen.FIRMWARE_LOCAL_VYKA_UPDATE} getComponent={() => FirmwareLocalVykaUpdate} />
    <Screen name={FirmwaresStackScreen.FIRMWARE_LOCAL_VYKA_RECOVERY} getComponent={() => FirmwareLocalVykaRecovery} />
  </StackNavigator>
);
