/*
 * Tells the compiler which parameters each screen takes, and has no effect at run time. The root
 * stack contains the main stack, which in turn contains the tabs, the results and the features'
 * stacks, so a nested screen is typed through each level above it. The props types at the end
 * derive a screen's route and navigation from these tables. Parameter names matter beyond the
 * types: newIdReducer lists some of them as plain strings, and isAutomationOpen looks for deviceId
 * and automationId. After a rename here the strings in the reducer still compile but no longer
 * match.
 */
import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import type { CompositeScreenProps, NavigatorScreenParams, ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp, NativeStackScreenProps } from '@react-navigation/native-stack';
import type { OnboardingStackParams } from '../../account/onboarding/routes';
import type { VirtualAutomationActionType } from '../../domain/enumerations/automations';
import type { TransmitterTypeEnum } from '../../domain/enumerations/boardUsers';
import type { DeviceEnum, ErrorCreateGateway, GatewayModelID } from '../../domain/enumerations/devices';
import type { TransmitterGroup } from '../../domain/records/boardUsers';
import type {
  DeviceModelEntry,
  GatewayInfo,
  SettingsCategory,
  VirtualAutomationTerminal,
} from '../../domain/records/devices';
import type { SiteDevice } from '../../domain/records/installations';
import type { Notification } from '../../domain/records/notices';
import type { Customer, Invitee } from '../../domain/records/people';
import type { VykaStackParams } from '../../features/accesscontrol/routes';
import type { TerminalSettingsFilter } from '../../features/automations/status/terminalSettings';
import type { BackupConfigurationStackParams } from '../../features/backups/configurations/routes';
import type { ExportImportBUListStackParams } from '../../features/backups/lists/routes';
import type { FirmwaresStackParams } from '../../features/firmware/routes';
import type { GatewayWifiInfo } from '../../features/gateways/connection/wifiInfo';
import type { SectionTools } from '../../features/gateways/gatewayCardTypes';
import type { ShareDeviceStackParams } from '../../features/installations/sharing/routes';
import type { ContactsStackParams } from '../../features/profile/contacts/routes';
import type { UserProfileStackParams } from '../../features/profile/routes';
import type { TicketsStackParams } from '../../features/support/routes';
import type { TimersStackParams } from '../../features/timers/routes';
import type { ScenariosStackParams } from '../../features/timers/scenarios/routes';
import type { WebPageParams } from '../../ui/screen/WebViewScreen';
import type { BottomTabStackScreen, MainStackScreen, ResultsStackScreen, RootStackScreen } from './routes';

/** The customer for whom a technician works. Every screen passes it on to the next one unchanged. */
export type OnBehalf = { impersonificationUser?: Customer };

/**
 * The identifier can be a gateway's or an automation's, depending on the screen.
 */
type DeviceParams = OnBehalf & { deviceId: number };
/**
 * Contains no identifier because the flows start from different ones: SCAN_QR_CODE_GATEWAY adds
 * siteId, SCAN_QR_CODE_SUBGATEWAY adds deviceId and QUICK_SETUP adds automationId.
 */
type NewDeviceParams = OnBehalf & { isNewInstallation?: boolean };
type NewTransmitterParams = NewDeviceParams & { deviceId: number };

/**
 * Both gatewayInfo and type are required, so a screen that may open without them cannot build on
 * this type. An intersection can add properties but cannot make a required one optional.
 */
type GatewayConnectionParams = NewDeviceParams & { gatewayInfo: GatewayInfo; type: DeviceEnum };
type GatewayResetParams = GatewayConnectionParams & {
  gatewayId: number;
  /** The gateway's own access point */
  wifi: GatewayWifiInfo;
  /** The tool to open when the phone is connected to the access point */
  section?: SectionTools;
  isFromGatewayInformation?: boolean;
};

/** A screen in a feature's own stack. Without it the stack opens its first screen. */
type FeatureRoute<Params extends ParamListBase> = NavigatorScreenParams<Params> | undefined;

/**
 * A value of undefined means that the screen is opened by its name alone. MainRoute in
 * mainStackRoutes is derived from this table and pairs each name with its own parameters, so a
 * rebuilt stack is checked against it too.
 */
export type MainStackParams = {
  [MainStackScreen.ONBOARDING_CAROUSEL]: undefined;
  /**
   * The parameters can select a tab, as useSupportTab does with { screen:
   * BottomTabStackScreen.SUPPORT }.
   */
  [MainStackScreen.BOTTOM_TAB_STACK]: NavigatorScreenParams<BottomTabStackParams> | undefined;
  /**
   * Does not admit undefined, unlike the tabs and the features' stacks, so opening the results
   * without any parameters does not compile.
   */
  [MainStackScreen.RESULTS_STACK]: NavigatorScreenParams<ResultsStackParams>;
  [MainStackScreen.WEBVIEW]: WebPageParams;

  [MainStackScreen.NOTIFICATIONS]: undefined;
  /**
   * Holds the record itself and not an identifier. The route keeps what it was given and does not
   * follow later changes in the store by itself.
   */
  [MainStackScreen.NOTIFICATION_DETAIL]: { notification: Notification };
  /**
   * routesToInstallation leaves this route out when siteId is null, undefined or 0, and the stack
   * then ends at the list of installations.
   */
  [MainStackScreen.INSTALLATION_DETAILS]: OnBehalf & { siteId: number };
  /**
   * Every property is optional, so the compiler also accepts an empty object. The caller has to
   * see to it that the record to modify can be found.
   */
  [MainStackScreen.MODIFY_INSTALLATION]: {
    deviceId?: number;
    siteId?: number;
    isVirtualAutomation?: boolean;
    /**
     * A function cannot be serialized, so a navigation state that contains this route cannot be
     * stored and restored in full.
     */
    onSaveResult?: (isSaved: boolean) => void;
    isNewInstallation?: boolean;
    isLocal?: boolean;
  };
  [MainStackScreen.ERRORS_LIST_INSTALLATION]: OnBehalf & { siteId: number };
  [MainStackScreen.TRANSFER_REQUESTS_HISTORY]: undefined;
  [MainStackScreen.BUS_CONSUMPTION_CALCULATION]: undefined;
  [MainStackScreen.STATE_CLOUD_OPERATION]: OnBehalf & { deviceId?: number; siteId: number; taskRunningOnly: boolean };

  [MainStackScreen.QIRO_KEY_LIST]: undefined;
  /**
   * This screen and the two maintenance screens below are keyed by the network's name. A change of
   * a numeric identifier does not touch their parameters.
   */
  [MainStackScreen.QIRO_KEY_INFORMATION]: { ssid: string };
  [MainStackScreen.QIRO_KEY_MAINTENANCE]: {
    ssid: string;
    modelId: GatewayModelID;
    serialNumber?: string;
    keycode?: string;
  };
  [MainStackScreen.QIRO_KEY_MAINTENANCE_CHANGE_PASSWORD]: { ssid: string };
  [MainStackScreen.CHOOSE_QIRO_KEY_TYPE]: undefined;

  [MainStackScreen.SCAN_QR_CODE_GATEWAY]: NewDeviceParams & { siteId: number };
  [MainStackScreen.SCAN_QR_CODE_SUBGATEWAY]: NewDeviceParams & { deviceId: number };
  /**
   * newPassword is optional, so the parameters of GATEWAY_INSERT_WIFI_PASSWORD can be handed on to
   * this screen as they are.
   */
  [MainStackScreen.GATEWAY_RESET_INFO]: GatewayResetParams & { newPassword?: string };
  [MainStackScreen.GATEWAY_INSERT_WIFI_PASSWORD]: GatewayResetParams;
  /** `accessPoint` is the name of the gateway's own Wi-Fi network. */
  [MainStackScreen.GATEWAY_WIFI_LIST]: GatewayConnectionParams & { accessPoint: string };
  [MainStackScreen.ETHERNET_CONNECTION]: GatewayConnectionParams;
  /**
   * Has the same shape as GATEWAY_CONNECTION_CONFIRMED, so these parameters can be passed on to
   * that screen unchanged.
   */
  [MainStackScreen.GATEWAY_WIFI_CONNECTION]: GatewayConnectionParams & { gatewayId: number; subGatewayId?: number };
  /**
   * Lists its properties itself instead of using GatewayConnectionParams, because gatewayInfo may
   * be absent here and there is no type.
   */
  [MainStackScreen.GATEWAY_4G_CONNECTION]: NewDeviceParams & {
    keycode: string;
    /** Absent for a gateway that is not claimed yet */
    gatewayInfo?: GatewayInfo;
    siteId: number;
  };
  [MainStackScreen.GATEWAY_CONNECTION_CONFIRMED]: GatewayConnectionParams & {
    gatewayId: number;
    subGatewayId?: number;
  };
  /**
   * Only typeError is certain. Check gatewayId and siteId for undefined before using them to find
   * a way back.
   */
  [MainStackScreen.GATEWAY_ERROR_INIT_OR_CONNECTION]: OnBehalf & {
    gatewayId?: number;
    siteId?: number;
    typeError: ErrorCreateGateway;
  };
  /**
   * Since deviceId may hold an installation's identifier, newIdReducer names deviceId as well as
   * siteId when an installation gets a new one. If installation 7 becomes 120, a deviceId of 7
   * here becomes 120.
   */
  [MainStackScreen.MANUAL_CONFIGURATION]: NewDeviceParams & {
    /** The parent of the new automation: a gateway, a sub-gateway or a local installation */
    deviceId: number;
    isVirtualDevice?: boolean;
    /** Terminals that a virtual automation may use */
    inputs?: number[];
    outputs?: number[];
    autodetected?: boolean;
    isLocalInstallation?: boolean;
  };
  [MainStackScreen.GATEWAY_INFORMATION]: DeviceParams;
  /**
   * Takes the whole device, from which routesToGateway also reads the siteId if it gets none. When
   * the device's identifier changes, useFollowedRecords puts a copy with the new id in its place.
   */
  [MainStackScreen.GATEWAY_DETAILS]: OnBehalf & { device: SiteDevice };
  [MainStackScreen.GATEWAY_DEVICES]: OnBehalf & { device: SiteDevice };
  [MainStackScreen.GATEWAY_EVENT_LOG]: undefined;
  [MainStackScreen.MODIFY_NAME_GATEWAY]: { deviceId: number };

  /**
   * The automation's identifier is called deviceId here. routesToAutomation takes siteId out
   * before it fills these parameters, because the siteId belongs to the installation's route
   * below.
   */
  [MainStackScreen.AUTOMATION_DETAILS]: DeviceParams;
  /** `userId` is the installation's owner. */
  [MainStackScreen.AUTOMATION_INFORMATION]: { deviceId: number; userId: number };
  [MainStackScreen.ERRORS_LIST_AUTOMATION]: { deviceId: number };
  [MainStackScreen.AUTOMATION_COMMANDS]: { deviceId: number; bvqItemId?: number };
  [MainStackScreen.AUTOMATION_COMMANDS_KDO]: { deviceId: number };
  [MainStackScreen.VIRTUAL_AUTOMATION_COMMANDS]: { deviceId: number };
  [MainStackScreen.CONFIG_AUTOMATION_PARAMS]: DeviceParams;
  /**
   * Some screens call the same identifier automationId. Code that searches the routes for an
   * automation has to look at both names, as isAutomationOpen does.
   */
  [MainStackScreen.AUTOMATION_PARAMS_PREVIEW]: OnBehalf & { automationId: number; setting: SettingsCategory };
  [MainStackScreen.AUTOMATION_PARAMS_DETAILS]: OnBehalf & {
    automationId: number;
    setting: SettingsCategory;
    /** Limits the settings to those of one terminal */
    filterParams?: TerminalSettingsFilter;
  };
  [MainStackScreen.CONFIG_VIRTUAL_AUTOMATION_PARAMS]: {
    deviceId: number;
    type: VirtualAutomationActionType;
    isFinalUser: boolean;
  };
  [MainStackScreen.CONFIG_VIRTUAL_AUTOMATION_EDIT_PARAMS]: {
    deviceId: number;
    type: VirtualAutomationActionType;
    terminal: VirtualAutomationTerminal;
  };
  [MainStackScreen.AUTOMATION_SAFETY_INPUTS]: { deviceId: number };
  [MainStackScreen.MODIFY_AUTOMATION_SAFETY_INPUT]: { deviceId: number };
  [MainStackScreen.MANAGE_PASSWORD_AUTOMATION]: DeviceParams & {
    initialActivePasswordState: boolean;
    initialPasswordState?: string;
  };
  /**
   * The password is required here but optional in MANAGE_PASSWORD_AUTOMATION, so a value taken
   * from there must be checked for undefined first.
   */
  [MainStackScreen.EDIT_PASSWORD_AUTOMATION]: DeviceParams & { currentPassword: string };
  [MainStackScreen.QUICK_SETUP]: NewDeviceParams & { automationId: number };

  [MainStackScreen.TRANSMITTER_LIST]: DeviceParams;
  [MainStackScreen.TRANSMITTER_DETAILS]: DeviceParams & { group?: TransmitterGroup };
  /**
   * The type of the transmitter is not known yet. The acquisition, function and local steps below
   * require it, and so does ADD_ACCESSORY_RESULT.
   */
  [MainStackScreen.CHOOSE_TRANSMITTER]: NewTransmitterParams;
  [MainStackScreen.TRANSMITTER_ACQUISITION]: NewTransmitterParams & {
    transmitterType: TransmitterTypeEnum;
    indexTab?: number;
  };
  /**
   * The compiler does not link isEdit with group: one can be given without the other.
   */
  [MainStackScreen.TRANSMITTER_FUNCTION]: NewTransmitterParams & {
    transmitterType: TransmitterTypeEnum;
    isEdit?: boolean;
    group?: TransmitterGroup;
  };
  [MainStackScreen.ADD_LOCAL_TRANSMITTER_INFO]: NewTransmitterParams & { transmitterType: TransmitterTypeEnum };
  [MainStackScreen.LOCAL_TRANSMITTER_ASSOCIATION]: NewTransmitterParams & { transmitterType: TransmitterTypeEnum };
  [MainStackScreen.EDIT_LOCAL_TRANSMITTER]: NewTransmitterParams & { transmitterType: TransmitterTypeEnum };
  [MainStackScreen.EDIT_GROUP_TRANSMITTER]: DeviceParams;

  /**
   * Until the inner stack has mounted, the chosen screen exists only as { screen, params } in this
   * route's parameters. That is why isAutomationOpen searches nested parameters as well as nested
   * states.
   */
  [MainStackScreen.VYKA_STACK]: FeatureRoute<VykaStackParams>;
  [MainStackScreen.TICKETS_STACK]: FeatureRoute<TicketsStackParams>;
  [MainStackScreen.FIRMWARE_STACK]: FeatureRoute<FirmwaresStackParams>;
  [MainStackScreen.CONTACTS_STACK]: FeatureRoute<ContactsStackParams>;
  [MainStackScreen.USER_PROFILE_STACK]: FeatureRoute<UserProfileStackParams>;
  [MainStackScreen.SHARE_DEVICE_STACK]: FeatureRoute<ShareDeviceStackParams>;
  [MainStackScreen.BACKUP_CONFIGURATION_STACK]: FeatureRoute<BackupConfigurationStackParams>;
  [MainStackScreen.EXPORT_IMPORT_BU_LIST_STACK]: FeatureRoute<ExportImportBUListStackParams>;
  [MainStackScreen.SCENARIOS_STACK]: FeatureRoute<ScenariosStackParams>;
  [MainStackScreen.TIMERS_STACK]: FeatureRoute<TimersStackParams>;
};

/**
 * A page here that calls useFinishedSteps keeps its place: the main stack's last route, this whole
 * stack, stays on top while the steps below it are removed.
 */
export type ResultsStackParams = {
  [ResultsStackScreen.ADD_ACCESSORY_RESULT]: NewTransmitterParams & {
    transmitterType: TransmitterTypeEnum;
    isEdit?: boolean;
  };
  [ResultsStackScreen.ADD_AUTOMATION_RESULT]: NewDeviceParams & { deviceId: number };
  [ResultsStackScreen.MODIFY_GROUP]: DeviceParams;
  /** `model` is the board that was detected. */
  [ResultsStackScreen.RESULT_CONNECTION_PAIR_LOCAL_QIRO_KEY]: {
    siteId: number;
    isNewInstallation?: boolean;
    autodetected?: boolean;
    model?: DeviceModelEntry;
  };

  /**
   * The name travels with the identifier, so the page can show it without finding the deleted
   * installation.
   */
  [ResultsStackScreen.DELETE_INSTALLATION_RESULT]: { siteId: number; installationName: string };
  [ResultsStackScreen.DELETE_DEVICE_RESULT]: OnBehalf & { device: SiteDevice };
  [ResultsStackScreen.DELETE_AUTOMATION_RESULT]: OnBehalf & {
    automationId: number;
    siteId: number;
    automationName?: string;
  };
  [ResultsStackScreen.DELETE_TRANSMITTER_RESULT]: OnBehalf & { automationId: number; deletedAllTransmitters?: boolean };
  [ResultsStackScreen.DELETE_TRANSMITTERS_GROUP_RESULT]: OnBehalf & { automationId: number; groupName?: string };

  [ResultsStackScreen.EXECUTE_BACKUP_RESULT]: DeviceParams;
  [ResultsStackScreen.CREATE_TEMPLATE_RESULT]: DeviceParams;
  /**
   * One page serves both outcomes. Leaving isError out means the same as no error.
   */
  [ResultsStackScreen.RESTORE_BACKUP_RESULT]: DeviceParams & { backupId: number; isError?: boolean };
  [ResultsStackScreen.IMPORT_TEMPLATE_RESULT]: DeviceParams & { templateId: number; isError?: boolean };
  [ResultsStackScreen.EXPORT_IMPORT_BU_LIST_RESULT]: { isImportResult: boolean; isError?: boolean };

  [ResultsStackScreen.DELETE_TRANSFER_OR_ASSOCIATION_RESULT]: { siteId: number; isTransfer: boolean; contact: Invitee };
  [ResultsStackScreen.EMAIL_TRANSFER_RESEND_RESULT]: { siteId: number; contact: Invitee };
  [ResultsStackScreen.CREATE_TICKET_RESULT]: { siteId: number; email: string };
  [ResultsStackScreen.SHARE_DEVICE_RESULT]: DeviceParams & { email: string };
};

/**
 * Built from the enum, so a new tab gets its entry here by itself, whereas a new screen of the
 * main stack has to be added to its table by hand.
 */
export type BottomTabStackParams = { [Tab in BottomTabStackScreen]: undefined };

export type RootStackParams = {
  [RootStackScreen.ONBOARDING_STACK]: NavigatorScreenParams<OnboardingStackParams> | undefined;
  [RootStackScreen.MAIN_STACK]: NavigatorScreenParams<MainStackParams> | undefined;
  [RootStackScreen.MAINTENANCE_SCREEN]: undefined;
};

/**
 * For example, MainStackProps<MainStackScreen.WEBVIEW> types route.params as WebPageParams.
 */
export type MainStackProps<Screen extends keyof MainStackParams> = NativeStackScreenProps<MainStackParams, Screen>;

/** For components that are used in several screens of the main stack, or in its tabs */
export type MainStackNavigation = NativeStackNavigationProp<MainStackParams>;

/** For screens of a stack inside the main stack. They can open screens of both. */
export type FeatureStackProps<
  Params extends ParamListBase,
  Screen extends keyof Params & string,
> = CompositeScreenProps<NativeStackScreenProps<Params, Screen>, NativeStackScreenProps<MainStackParams>>;

export type ResultsStackProps<Screen extends keyof ResultsStackParams> = FeatureStackProps<ResultsStackParams, Screen>;

/**
 * The tab's own props come first, so route and setParams belong to the tab, while navigate also
 * accepts the main stack's screens.
 */
export type BottomTabStackProps<Tab extends BottomTabStackScreen> = CompositeScreenProps<
  BottomTabScreenProps<BottomTabStackParams, Tab>,
  NativeStackScreenProps<MainStackParams>
>;

/**
 * Merges with the interface that React Navigation declares, so useNavigation without a type
 * argument knows the screens of the root and the main stack.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootStackParams, MainStackParams {}
  }
}
