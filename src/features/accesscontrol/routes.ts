import type { VykaStackScreen } from '../../app/navigation/featureRoutes';
import type { FeatureStackProps, OnBehalf } from '../../app/navigation/routeParams';
import type { FwUpdateComponent } from '../../domain/enumerations/firmware';
import type {
  VykaContact,
  VykaContactOfUnit,
  VykaDtmfTone,
  VykaKeypad,
  VykaRule,
  VykaRuleWithMembers,
  VykaTag,
  VykaTagRequest,
  VykaTimeslice,
  VykaUnit,
} from '../../domain/records/accessControl';
import type { GatewayInfo } from '../../domain/records/devices';
import type { SiteDevice } from '../../domain/records/installations';
import type { RecordId } from './data/recordIds';
import type { TimesliceType, VykAcquireType } from './data/vyka.constants';
import type { Selection, SelectionType } from './selection/selection';

// The parameters contain access codes, telephone numbers and callbacks: they must not be logged or stored.

export type OnboardingParams = OnBehalf & {
  keycode: string;
  gatewayInfo?: GatewayInfo;
  needToResetToDefault: boolean;
  siteId: number;
  isNewInstallation?: boolean;
  /** The number of the step, only when the onboarding is part of a longer flow */
  step?: number;
  totalStep?: number;
};

type GatewayParams = OnBehalf & { device: SiteDevice; isNewInstallation?: boolean };
type ModuleParams = GatewayParams & { moduleId: number };

/** The parameters of the screens that add or edit a contact, a keypad code or a tag */
type MemberParams = GatewayParams & {
  /** The rule whose form has opened the screen. Its `Id` is 0 until the rule is saved. */
  ruleInEditing?: VykaRule;
};

/** `tag` is the template for each tag that is read. */
type TagReadingParams = MemberParams & { tag: VykaTagRequest };

export type SelectionParams = {
  deviceId: number;
  title: string;
  selectionType: SelectionType;
  confirmButtonText: string;
  onConfirmButtonPress: (selection: Selection, touchedIds: RecordId[]) => void;
  addNewItemButtonText?: string;
  onAddNewItemButtonPress?: () => void;
  /** The search field is shown when there are more rows than this. */
  minItemsToEnableSearch?: number;
  minItems?: number;
  maxItems?: number;
  tipText?: string;
};

export type VykaStackParams = {
  [VykaStackScreen.CHOOSE_MODE_CONNECT]: OnBehalf & { deviceId: number; isNewInstallation?: boolean };
  [VykaStackScreen.RESET_TO_DEFAULT]: OnboardingParams;
  [VykaStackScreen.ONBOARDING_FIRST_STEP]: OnboardingParams;
  [VykaStackScreen.ONBOARDING_SECOND_STEP]: OnboardingParams;
  [VykaStackScreen.MODULE_MANAGEMENT]: GatewayParams;
  [VykaStackScreen.MODULE_CONFIGURATION]: ModuleParams;
  [VykaStackScreen.MODULE_SETTINGS]: ModuleParams;
  [VykaStackScreen.MODULE_EDIT_NAME]: ModuleParams;
  [VykaStackScreen.MODULE_ADD]: GatewayParams;
  [VykaStackScreen.MODULE_WELCOME_MSG]: ModuleParams;
  [VykaStackScreen.MODULE_WELCOME_MSG_PAGE]: ModuleParams & { page: number };
  [VykaStackScreen.MANAGE_TONE_DTMF]: GatewayParams;
  [VykaStackScreen.ADD_EDIT_TONE]: GatewayParams & { dtmfTone?: VykaDtmfTone };
  [VykaStackScreen.UNIT_MANAGEMENT]: GatewayParams;
  [VykaStackScreen.UNIT_ADD_EDIT]: GatewayParams & {
    unit?: VykaUnit;
    /** The panel's button that gets the unit once the unit is saved */
    assignUnit?: { moduleId: number; index: number };
  };
  [VykaStackScreen.CONTACTS_OF_UNIT_LIST]: GatewayParams;
  [VykaStackScreen.CONTACT_OF_UNIT_EDIT]: GatewayParams & {
    contactOfUnit: VykaContactOfUnit;
    contact: VykaContact;
    index: number;
  };
  [VykaStackScreen.CONTACT_MANAGEMENT]: GatewayParams;
  [VykaStackScreen.CONTACT_ADD_EDIT]: MemberParams & { contact?: VykaContact };
  [VykaStackScreen.KEYPAD_MANAGEMENT]: GatewayParams;
  [VykaStackScreen.KEYPAD_ADD_EDIT]: MemberParams & { keypad?: VykaKeypad };
  [VykaStackScreen.TAG_MANAGEMENT]: GatewayParams;
  [VykaStackScreen.TAG_ADD_EDIT]: MemberParams & { tag?: VykaTag; acquireType?: VykAcquireType };
  [VykaStackScreen.TAG_ADD_LOCAL]: TagReadingParams;
  [VykaStackScreen.TAG_ADD_QRCODE]: TagReadingParams;
  [VykaStackScreen.TAG_ADD_RECAP]: MemberParams;
  [VykaStackScreen.FIRMWARE_REMOTE_UPDATE]: GatewayParams & {
    /** The available version, or the installed one when there is no update */
    fwVersion?: string;
    hasAvailableUpdate: boolean;
    component: FwUpdateComponent;
  };
  [VykaStackScreen.TIMESLICES_MANAGEMENT]: GatewayParams & { type: TimesliceType };
  [VykaStackScreen.TIMESLICE_ADD_EDIT]: GatewayParams & { timeslice?: VykaTimeslice; type: TimesliceType };
  [VykaStackScreen.RULES_MANAGEMENT]: GatewayParams;
  [VykaStackScreen.RULE_ADD_EDIT]: GatewayParams & { rule?: VykaRuleWithMembers };
  [VykaStackScreen.SELECTION_ITEM]: SelectionParams;
};

export type VykaStackProps<Screen extends keyof VykaStackParams> = FeatureStackProps<VykaStackParams, Screen>;
