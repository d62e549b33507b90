/*
 * Registers the screens that can be opened after login under their route names, in one stack. Two
 * things change at runtime: the store decides whether the onboarding carousel is part of the
 * stack, and a prefetch hook runs while the stack is mounted. Some entries are stacks or tabs
 * themselves, so a single route here can hold a whole flow, and a screen inside it is addressed
 * through the `screen` parameter of that route.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { authSelectors } from '../../account';
import { OnboardingCarousel } from '../../account/onboarding/OnboardingCarousel';
import { VykaStack } from '../../features/accesscontrol/VykaStack';
import { AutomationCommands } from '../../features/automations/commands/AutomationCommands';
import { AutomationCommandsKdo } from '../../features/automations/commands/AutomationCommandsKdo';
import { VirtualAutomationCommands } from '../../features/automations/commands/VirtualAutomationCommands';
import { AutomationDetails } from '../../features/automations/details/AutomationDetails';
import { AutomationErrorsList } from '../../features/automations/information/AutomationErrorsList';
import { AutomationInformation } from '../../features/automations/information/AutomationInformation';
import { AutomationParamsDetails } from '../../features/automations/parameters/AutomationParamsDetails';
import { AutomationParamsPreview } from '../../features/automations/parameters/AutomationParamsPreview';
import { ConfigAutomationParams } from '../../features/automations/parameters/ConfigAutomationParams';
import { EditAutomationPassword } from '../../features/automations/password/EditAutomationPassword';
import { ManagePasswordAutomation } from '../../features/automations/password/ManagePasswordAutomation';
import { QuickSetup } from '../../features/automations/quickSetup/QuickSetup';
import { AutomationSafetyInputs } from '../../features/automations/safetyInputs/AutomationSafetyInputs';
import { ModifyAutomationSafetyInput } from '../../features/automations/safetyInputs/ModifyAutomationSafetyInput';
import { ConfigVirtualAutomationEditParams } from '../../features/automations/virtual/ConfigVirtualAutomationEditParams';
import { ConfigVirtualAutomationParams } from '../../features/automations/virtual/ConfigVirtualAutomationParams';
import { BackupConfigurationStack } from '../../features/backups/configurations/BackupConfigurationStack';
import { ExportImportBUListStack } from '../../features/backups/lists/ExportImportBUListStack';
import { FirmwaresStack } from '../../features/firmware/FirmwaresStack';
import { EthernetConnection } from '../../features/gateways/connection/EthernetConnection';
import { Gateway4gConnection } from '../../features/gateways/connection/Gateway4gConnection';
import { GatewayConnectionConfirmed } from '../../features/gateways/connection/GatewayConnectionConfirmed';
import { GatewayErrorInitOrConnection } from '../../features/gateways/connection/GatewayErrorInitOrConnection';
import { GatewayInsertWifiPassword } from '../../features/gateways/connection/GatewayInsertWifiPassword';
import { GatewayResetInfo } from '../../features/gateways/connection/GatewayResetInfo';
import { GatewayWifiConnection } from '../../features/gateways/connection/GatewayWifiConnection';
import { GatewayWifiList } from '../../features/gateways/connection/GatewayWifiList';
import { GatewayDetails } from '../../features/gateways/details/GatewayDetails';
import { GatewayDevices } from '../../features/gateways/details/GatewayDevices';
import { ModifyNameGateway } from '../../features/gateways/details/ModifyNameGateway';
import { GatewayEventLog } from '../../features/gateways/information/GatewayEventLog';
import { GatewayInformation } from '../../features/gateways/information/GatewayInformation';
import { ManualConfiguration } from '../../features/gateways/manualConfiguration/ManualConfiguration';
import { ScanQrCodeGateway } from '../../features/gateways/scan/ScanQrCodeGateway';
import { ScanQrCodeSubgateway } from '../../features/gateways/scan/ScanQrCodeSubgateway';
import { InstallationDetails } from '../../features/installations/details/InstallationDetails';
import { InstallationErrorsList } from '../../features/installations/details/InstallationErrorsList';
import { ModifyInstallation } from '../../features/installations/editing/ModifyInstallation';
import { NotificationDetail } from '../../features/installations/notifications/NotificationDetail';
import { Notifications } from '../../features/installations/notifications/Notifications';
import { ShareDeviceStack } from '../../features/installations/sharing/ShareDeviceStack';
import { CloudStateOperation } from '../../features/installations/tasks/CloudStateOperation';
import { TransferRequestsHistory } from '../../features/installations/transfers/TransferRequestsHistory';
import { BusConsumptionCalculation } from '../../features/installations/webPages/BusConsumptionCalculation';
import { ContactsStack } from '../../features/profile/contacts/ContactsStack';
import { UserProfileStack } from '../../features/profile/UserProfileStack';
import { TicketsStack } from '../../features/support/TicketsStack';
import { ScenariosStack } from '../../features/timers/scenarios/ScenariosStack';
import { TimersStack } from '../../features/timers/TimersStack';
import { AddLocalTransmitterInfo } from '../../features/transmitters/acquisition/AddLocalTransmitterInfo';
import { ChooseTransmitter } from '../../features/transmitters/acquisition/ChooseTransmitter';
import { LocalTransmitterAssociation } from '../../features/transmitters/acquisition/LocalTransmitterAssociation';
import { TransmitterAcquisition } from '../../features/transmitters/acquisition/TransmitterAcquisition';
import { TransmitterDetails } from '../../features/transmitters/details/TransmitterDetails';
import { EditGroupTransmitter } from '../../features/transmitters/editing/EditGroupTransmitter';
import { EditLocalTransmitter } from '../../features/transmitters/editing/EditLocalTransmitter';
import { TransmitterFunction } from '../../features/transmitters/editing/TransmitterFunction';
import { TransmitterList } from '../../features/transmitters/list/TransmitterList';
import { ChooseQiroKeyType } from '../../local/screens/ChooseQiroKeyType';
import { QiroKeyInformation } from '../../local/screens/QiroKeyInformation';
import { QiroKeyList } from '../../local/screens/QiroKeyList';
import { QiroKeyMaintenance } from '../../local/screens/QiroKeyMaintenance';
import { QiroKeyMaintenanceChangePassword } from '../../local/screens/QiroKeyMaintenanceChangePassword';
import { WebViewScreen } from '../../ui/screen/WebViewScreen';
import { useLatePrefetch } from '../signedIn/usePrefetch';
import { useAppSelector } from '../storeHooks';
import { BottomTabStack } from './BottomTabStack';
import { ResultsStack } from './ResultsStack';
import type { MainStackParams } from './routeParams';
import { MainStackScreen } from './routes';
import { StackNavigator } from './StackNavigator';

/**
 * Created once, outside the component. The type parameter ties each `name` to the known routes, so
 * a new screen needs an entry in both `MainStackScreen` and `MainStackParams` before it compiles
 * here. Only `Screen` is taken, because `StackNavigator` supplies the navigator around it. A
 * `Screen` draws nothing by itself: the navigator reads its props, so the entries must remain
 * direct children or sit in a fragment or group, not in a component of their own.
 */
const { Screen } = createNativeStackNavigator<MainStackParams>();

/**
 * All screens of a logged-in user. The first one below is the initial screen. A screen's code loads when it first
 * opens.
 */
export const MainStack = () => {
  // Decides which screen comes first. When true, the carousel precedes the tabs and becomes the
  // initial screen. When false, the expression below yields no child and the tabs are first. If
  // the value turns false while the carousel is open, React Navigation drops the route, as its
  // screen is no longer defined, and the tabs remain. For the same reason, nothing can navigate to
  // the carousel in this stack once the first login is over.
  const isFirstLogin = useAppSelector(authSelectors.getIsFirstLogin);
  // Called for its effects, as its result is not used. Like every hook it must stay above the
  // return and outside any condition, so it runs for a first login too.
  useLatePrefetch();

  // Only the place of the first entries matters. The others can stand in any order, but each name
  // may occur only once. `getComponent` takes a function, so the imported screen is looked up when
  // the navigator asks for it and not on each render of this list. The results stack needs
  // `params` at every navigation, because its `getId` reads `params.screen`: two different result
  // pages count as two routes, while the same page name gives the same id.
  return (
    <StackNavigator>
      {isFirstLogin && <Screen name={MainStackScreen.ONBOARDING_CAROUSEL} getComponent={() => OnboardingCarousel} />}
      <Screen name={MainStackScreen.BOTTOM_TAB_STACK} getComponent={() => BottomTabStack} />
      <Screen name={MainStackScreen.NOTIFICATIONS} getComponent={() => Notifications} />
      <Screen name={MainStackScreen.NOTIFICATION_DETAIL} getComponent={() => NotificationDetail} />
      <Screen name={MainStackScreen.GATEWAY_RESET_INFO} getComponent={() => GatewayResetInfo} />
      <Screen name={MainStackScreen.GATEWAY_WIFI_LIST} getComponent={() => GatewayWifiList} />
      <Screen name={MainStackScreen.MANUAL_CONFIGURATION} getComponent={() => ManualConfiguration} />
      <Screen name={MainStackScreen.GATEWAY_INFORMATION} getComponent={() => GatewayInformation} />
      <Screen name={MainStackScreen.INSTALLATION_DETAILS} getComponent={() => InstallationDetails} />
      <Screen name={MainStackScreen.AUTOMATION_INFORMATION} getComponent={() => AutomationInformation} />
      <Screen name={MainStackScreen.GATEWAY_DETAILS} getComponent={() => GatewayDetails} />
      <Screen name={MainStackScreen.GATEWAY_DEVICES} getComponent={() => GatewayDevices} />
      <Screen name={MainStackScreen.AUTOMATION_DETAILS} getComponent={() => AutomationDetails} />
      <Screen name={MainStackScreen.TRANSMITTER_DETAILS} getComponent={() => TransmitterDetails} />
      <Screen name={MainStackScreen.QIRO_KEY_LIST} getComponent={() => QiroKeyList} />
      <Screen name={MainStackScreen.QIRO_KEY_INFORMATION} getComponent={() => QiroKeyInformation} />
      <Screen name={MainStackScreen.QIRO_KEY_MAINTENANCE} getComponent={() => QiroKeyMaintenance} />
      <Screen
        name={MainStackScreen.QIRO_KEY_MAINTENANCE_CHANGE_PASSWORD}
        getComponent={() => QiroKeyMaintenanceChangePassword}
      />
      <Screen name={MainStackScreen.GATEWAY_EVENT_LOG} getComponent={() => GatewayEventLog} />
      <Screen name={MainStackScreen.MODIFY_NAME_GATEWAY} getComponent={() => ModifyNameGateway} />
      <Screen name={MainStackScreen.MODIFY_INSTALLATION} getComponent={() => ModifyInstallation} />
      <Screen name={MainStackScreen.TRANSMITTER_LIST} getComponent={() => TransmitterList} />
      <Screen name={MainStackScreen.AUTOMATION_COMMANDS} getComponent={() => AutomationCommands} />
      <Screen name={MainStackScreen.AUTOMATION_COMMANDS_KDO} getComponent={() => AutomationCommandsKdo} />
      <Screen name={MainStackScreen.VIRTUAL_AUTOMATION_COMMANDS} getComponent={() => VirtualAutomationCommands} />
      <Screen name={MainStackScreen.CONFIG_AUTOMATION_PARAMS} getComponent={() => ConfigAutomationParams} />
      <Screen
        name={MainStackScreen.CONFIG_VIRTUAL_AUTOMATION_PARAMS}
        getComponent={() => ConfigVirtualAutomationParams}
      />
      <Screen
        name={MainStackScreen.CONFIG_VIRTUAL_AUTOMATION_EDIT_PARAMS}
        getComponent={() => ConfigVirtualAutomationEditParams}
      />
      <Screen name={MainStackScreen.AUTOMATION_PARAMS_DETAILS} getComponent={() => AutomationParamsDetails} />
      <Screen name={MainStackScreen.AUTOMATION_SAFETY_INPUTS} getComponent={() => AutomationSafetyInputs} />
      <Screen name={MainStackScreen.MODIFY_AUTOMATION_SAFETY_INPUT} getComponent={() => ModifyAutomationSafetyInput} />
      <Screen name={MainStackScreen.STATE_CLOUD_OPERATION} getComponent={() => CloudStateOperation} />
      <Screen name={MainStackScreen.AUTOMATION_PARAMS_PREVIEW} getComponent={() => AutomationParamsPreview} />
      <Screen name={MainStackScreen.ERRORS_LIST_INSTALLATION} getComponent={() => InstallationErrorsList} />
      <Screen name={MainStackScreen.ERRORS_LIST_AUTOMATION} getComponent={() => AutomationErrorsList} />
      <Screen name={MainStackScreen.ETHERNET_CONNECTION} getComponent={() => EthernetConnection} />
      <Screen name={MainStackScreen.GATEWAY_WIFI_CONNECTION} getComponent={() => GatewayWifiConnection} />
      <Screen name={MainStackScreen.GATEWAY_INSERT_WIFI_PASSWORD} getComponent={() => GatewayInsertWifiPassword} />
      <Screen
        name={MainStackScreen.GATEWAY_ERROR_INIT_OR_CONNECTION}
        getComponent={() => GatewayErrorInitOrConnection}
      />
      <Screen name={MainStackScreen.GATEWAY_CONNECTION_CONFIRMED} getComponent={() => GatewayConnectionConfirmed} />
      <Screen name={MainStackScreen.GATEWAY_4G_CONNECTION} getComponent={() => Gateway4gConnection} />
      <Screen name={MainStackScreen.QUICK_SETUP} getComponent={() => QuickSetup} />
      <Screen name={MainStackScreen.CHOOSE_TRANSMITTER} getComponent={() => ChooseTransmitter} />
      <Screen name={MainStackScreen.TRANSMITTER_ACQUISITION} getComponent={() => TransmitterAcquisition} />
      <Screen name={MainStackScreen.TRANSMITTER_FUNCTION} getComponent={() => TransmitterFunction} />
      <Screen name={MainStackScreen.ADD_LOCAL_TRANSMITTER_INFO} getComponent={() => AddLocalTransmitterInfo} />
      <Screen name={MainStackScreen.LOCAL_TRANSMITTER_ASSOCIATION} getComponent={() => LocalTransmitterAssociation} />
      <Screen name={MainStackScreen.EDIT_LOCAL_TRANSMITTER} getComponent={() => EditLocalTransmitter} />
      <Screen name={MainStackScreen.EDIT_GROUP_TRANSMITTER} getComponent={() => EditGroupTransmitter} />
      <Screen name={MainStackScreen.CHOOSE_QIRO_KEY_TYPE} getComponent={() => ChooseQiroKeyType} />
      <Screen name={MainStackScreen.SCAN_QR_CODE_GATEWAY} getComponent={() => ScanQrCodeGateway} />
      <Screen name={MainStackScreen.SCAN_QR_CODE_SUBGATEWAY} getComponent={() => ScanQrCodeSubgateway} />
      <Screen name={MainStackScreen.TRANSFER_REQUESTS_HISTORY} getComponent={() => TransferRequestsHistory} />
      <Screen name={MainStackScreen.MANAGE_PASSWORD_AUTOMATION} getComponent={() => ManagePasswordAutomation} />
      <Screen name={MainStackScreen.EDIT_PASSWORD_AUTOMATION} getComponent={() => EditAutomationPassword} />
      <Screen name={MainStackScreen.VYKA_STACK} getComponent={() => VykaStack} />
      <Screen
        name={MainStackScreen.RESULTS_STACK}
        getComponent={() => ResultsStack}
        // Each result page gets a stack of its own. In a stack that is already open further down, the way back would
        // lead to the old result.
        getId={({ params }) => params.screen}
      />
      <Screen name={MainStackScreen.TICKETS_STACK} getComponent={() => TicketsStack} />
      <Screen name={MainStackScreen.FIRMWARE_STACK} getComponent={() => FirmwaresStack} />
      <Screen name={MainStackScreen.CONTACTS_STACK} getComponent={() => ContactsStack} />
      <Screen name={MainStackScreen.USER_PROFILE_STACK} getComponent={() => UserProfileStack} />
      <Screen name={MainStackScreen.SHARE_DEVICE_STACK} getComponent={() => ShareDeviceStack} />
      <Screen name={MainStackScreen.BACKUP_CONFIGURATION_STACK} getComponent={() => BackupConfigurationStack} />
      <Screen name={MainStackScreen.EXPORT_IMPORT_BU_LIST_STACK} getComponent={() => ExportImportBUListStack} />
      <Screen name={MainStackScreen.BUS_CONSUMPTION_CALCULATION} getComponent={() => BusConsumptionCalculation} />
      <Screen name={MainStackScreen.SCENARIOS_STACK} getComponent={() => ScenariosStack} />
      <Screen name={MainStackScreen.WEBVIEW} getComponent={() => WebViewScreen} />
      <Screen name={MainStackScreen.TIMERS_STACK} getComponent={() => TimersStack} />
    </StackNavigator>
  );
};
