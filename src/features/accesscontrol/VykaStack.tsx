/*
 * Maps each route name of the access-control stack to its screen component, from onboarding and
 * modules to tags, timeslices and rules. Control arrives by route name, not by the order of the
 * elements, and the data travels in the route's parameters: `ContactAddEdit`, for instance, reads
 * its device and an optional contact from there. That screen hands `navigation.goBack` to its save
 * and delete actions, so when the stack was opened directly on it, finishing either one leaves the
 * stack. The firmware update screen belongs to another feature but is registered here, which makes
 * it reachable within the same stack.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { VykaStackScreen } from '../../app/navigation/featureRoutes';
import { StackNavigator } from '../../app/navigation/StackNavigator';
import { FirmwareRemoteVykaUpdate } from '../firmware/remote/FirmwareRemoteVykaUpdate';
import { ContactAddEdit } from './contacts/ContactAddEdit';
import { ContactManagement } from './contacts/ContactManagement';
import { KeyPadManagement } from './keypads/KeyPadManagement';
import { KeypadAddEdit } from './keypads/KeypadAddEdit';
import { AddModules } from './modules/AddModules';
import { ModuleConfiguration } from './modules/ModuleConfiguration';
import { ModuleEditName } from './modules/ModuleEditName';
import { ModuleManagement } from './modules/ModuleManagement';
import { ModuleSettings } from './modules/ModuleSettings';
import { ModuleWelcomeMsg } from './modules/ModuleWelcomeMsg';
import { ModuleWelcomeMsgPage } from './modules/ModuleWelcomeMsgPage';
import { ChooseModeConnect } from './onboarding/ChooseModeConnect';
import { OnboardingFirstStep } from './onboarding/OnboardingFirstStep';
import { OnboardingSecondStep } from './onboarding/OnboardingSecondStep';
import { ResetToDefault } from './onboarding/ResetToDefault';
import type { VykaStackParams } from './routes';
import { RuleAddEdit } from './rules/RuleAddEdit';
import { RulesManagement } from './rules/RulesManagement';
import { SelectionItem } from './selection/SelectionItem';
import { TagAddEdit } from './tags/TagAddEdit';
import { TagAddLocal } from './tags/TagAddLocal';
import { TagAddQrcode } from './tags/TagAddQrcode';
import { TagAddRecap } from './tags/TagAddRecap';
import { TagManagement } from './tags/TagManagement';
import { TimesliceAddEdit } from './timeslices/TimesliceAddEdit';
import { TimeslicesManagement } from './timeslices/TimeslicesManagement';
import { ManageToneDtmf } from './tones/ManageToneDtmf';
import { ToneAddEdit } from './tones/ToneAddEdit';
import { ContactOfUnitEdit } from './units/ContactOfUnitEdit';
import { ContactsOfUnitList } from './units/ContactsOfUnitList';
import { UnitAddEdit } from './units/UnitAddEdit';
import { UnitManagement } from './units/UnitManagement';

/**
 * Only `Screen` is taken from the factory, since the shared `StackNavigator` does the rendering;
 * the type argument ties the names below to `VykaStackParams`. A new screen therefore needs a
 * member of `VykaStackScreen`, an entry in the parameters and an element below, and a name may
 * occur only once, because React Navigation throws on duplicates. `getComponent` is called when a
 * screen is rendered and has to return the same component each time. An inline arrow is fine
 * there, whereas an inline component passed as `component` would be a new type on each render and
 * would remount the screen, losing its state.
 */
const { Screen } = createNativeStackNavigator<VykaStackParams>();

/**
 * The screens of an access-control gateway. Open the stack with a `screen` parameter: going back from that screen then
 * leaves the stack.
 */
export const VykaStack = () => (
  <StackNavigator>
    <Screen name={VykaStackScreen.CHOOSE_MODE_CONNECT} getComponent={() => ChooseModeConnect} />
    <Screen name={VykaStackScreen.RESET_TO_DEFAULT} getComponent={() => ResetToDefault} />
    <Screen name={VykaStackScreen.ONBOARDING_FIRST_STEP} getComponent={() => OnboardingFirstStep} />
    <Screen name={VykaStackScreen.ONBOARDING_SECOND_STEP} getComponent={() => OnboardingSecondStep} />
    <Screen name={VykaStackScreen.MODULE_MANAGEMENT} getComponent={() => ModuleManagement} />
    <Screen name={VykaStackScreen.MODULE_CONFIGURATION} getComponent={() => ModuleConfiguration} />
    <Screen name={VykaStackScreen.MODULE_SETTINGS} getComponent={() => ModuleSettings} />
    <Screen name={VykaStackScreen.MODULE_EDIT_NAME} getComponent={() => ModuleEditName} />
    <Screen name={VykaStackScreen.MODULE_ADD} getComponent={() => AddModules} />
    <Screen name={VykaStackScreen.MODULE_WELCOME_MSG} getComponent={() => ModuleWelcomeMsg} />
    <Screen name={VykaStackScreen.MODULE_WELCOME_MSG_PAGE} getComponent={() => ModuleWelcomeMsgPage} />
    <Screen name={VykaStackScreen.MANAGE_TONE_DTMF} getComponent={() => ManageToneDtmf} />
    <Screen name={VykaStackScreen.ADD_EDIT_TONE} getComponent={() => ToneAddEdit} />
    <Screen name={VykaStackScreen.UNIT_MANAGEMENT} getComponent={() => UnitManagement} />
    <Screen name={VykaStackScreen.UNIT_ADD_EDIT} getComponent={() => UnitAddEdit} />
    <Screen name={VykaStackScreen.CONTACTS_OF_UNIT_LIST} getComponent={() => ContactsOfUnitList} />
    <Screen name={VykaStackScreen.CONTACT_OF_UNIT_EDIT} getComponent={() => ContactOfUnitEdit} />
    <Screen name={VykaStackScreen.CONTACT_MANAGEMENT} getComponent={() => ContactManagement} />
    <Screen name={VykaStackScreen.CONTACT_ADD_EDIT} getComponent={() => ContactAddEdit} />
    <Screen name={VykaStackScreen.KEYPAD_MANAGEMENT} getComponent={() => KeyPadManagement} />
    <Screen name={VykaStackScreen.KEYPAD_ADD_EDIT} getComponent={() => KeypadAddEdit} />
    <Screen name={VykaStackScreen.TAG_MANAGEMENT} getComponent={() => TagManagement} />
    <Screen name={VykaStackScreen.TAG_ADD_EDIT} getComponent={() => TagAddEdit} />
    <Screen name={VykaStackScreen.TAG_ADD_LOCAL} getComponent={() => TagAddLocal} />
    <Screen name={VykaStackScreen.TAG_ADD_QRCODE} getComponent={() => TagAddQrcode} />
    <Screen name={VykaStackScreen.TAG_ADD_RECAP} getComponent={() => TagAddRecap} />
    <Screen name={VykaStackScreen.FIRMWARE_REMOTE_UPDATE} getComponent={() => FirmwareRemoteVykaUpdate} />
    <Screen name={VykaStackScreen.TIMESLICES_MANAGEMENT} getComponent={() => TimeslicesManagement} />
    <Screen name={VykaStackScreen.TIMESLICE_ADD_EDIT} getComponent={() => TimesliceAddEdit} />
    <Screen name={VykaStackScreen.RULES_MANAGEMENT} getComponent={() => RulesManagement} />
    <Screen name={VykaStackScreen.RULE_ADD_EDIT} getComponent={() => RuleAddEdit} />
    <Screen name={VykaStackScreen.SELECTION_ITEM} getComponent={() => SelectionItem} />
  </StackNavigator>
);
