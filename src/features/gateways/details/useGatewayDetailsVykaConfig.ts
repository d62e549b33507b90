/*
 * Builds the menus of an access-control gateway: three groups of cards and the entries of the add
 * drawer. The cards are plain objects made by `card`, which translates their text on each render.
 * Two selectors decide which module cards exist, while `canAddNewDevice` only sets a flag on a
 * drawer entry. The handlers come from the caller and are attached as they are, except for the two
 * time cards, which add their type.
 */
import { useAppSelector } from '../../../app/storeHooks';
import { VYKAFeaturesEnum } from '../../../domain/enumerations/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import type { ListPressableDrawerItem } from '../../../ui';
import { TimesliceType } from '../../accesscontrol/data';
import { getHasKeyboard, getHasTagReader } from '../../accesscontrol/planning/planning.selectors';

interface Handlers {
  onModuleManagerPress: () => void;
  onToneDTMFPress: () => void;
  onKeyboardPress: () => void;
  onManagmentCardPress: () => void;
  onAdressBookPress: () => void;
  onUnitManagmetPress: () => void;
  onAccessRulesPress: () => void;
  /**
   * One handler serves two cards, so it needs the type to tell them apart.
   */
  onTimeSlicesPress: (type: TimesliceType) => void;
  onPressAddModules: () => void;
  onPressAddDevice: () => void;
}

/** The menus that only an access-control gateway has. Keypad codes and cards need a module of the panel. */
export const useGatewayDetailsVykaConfig = (handlers: Handlers, canAddNewDevice: boolean) => {
  const { t } = useTranslation();
  // Neither selector is given a gateway id: the answer depends on what the store holds at the
  // moment, and the hook renders again when it changes.
  const hasKeyboard = useAppSelector(getHasKeyboard);
  const hasTagReader = useAppSelector(getHasTagReader);
  const card = (id: VYKAFeaturesEnum, iconName: string, text: TranslationKey, onPress: () => void) => ({
    id,
    iconName,
    text: t(text),
    onPress,
  });
  const { MODULE_MANAGER, TONE_DTMF, KEYBOARD_CODE, MANAGMENT_CARD, ADDRESS_BOOK, UNIT_MANAGMENT } = VYKAFeaturesEnum;
  const { ACCESS_RULES, TIMESLICES, SPECIAL_PERIODS } = VYKAFeaturesEnum;

  const configModule = [
    card(MODULE_MANAGER, 'main-module', 'VYKA.CONFIG_MODULE.MANAGE_MODULE', handlers.onModuleManagerPress),
    card(TONE_DTMF, 'grid-on', 'VYKA.CONFIG_MODULE.TONE_DTMF', handlers.onToneDTMFPress),
  ];
  // Here a card is left out altogether, not flagged. With a keypad and a tag reader the list has
  // four cards, with neither it has two.
  if (hasKeyboard)
    configModule.push(card(KEYBOARD_CODE, 'keyboard', 'VYKA.CONFIG_MODULE.KEYBOARD_CODE', handlers.onKeyboardPress));
  if (hasTagReader)
    configModule.push(card(MANAGMENT_CARD, 'card', 'VYKA.CONFIG_MODULE.MANAGE_CARD', handlers.onManagmentCardPress));

  const contactManagement = [
    card(ADDRESS_BOOK, 'address-book', 'VYKA.CONTACT_MANAGEMENT.ADDRESS_BOOK', handlers.onAdressBookPress),
    card(UNIT_MANAGMENT, 'group', 'VYKA.CONTACT_MANAGEMENT.UNIT_MANAGMENT', handlers.onUnitManagmetPress),
  ];

  const managementPlanning = [
    card(ACCESS_RULES, 'rules', 'VYKA.MANAGEMENT_PLANNING.ACCESS_RULES', handlers.onAccessRulesPress),
    card(TIMESLICES, 'timer', 'VYKA.MANAGEMENT_PLANNING.TIMESLOT', () =>
      handlers.onTimeSlicesPress(TimesliceType.Timeslice),
    ),
    card(SPECIAL_PERIODS, 'stars', 'VYKA.MANAGEMENT_PLANNING.SPECIAL_PERIODS', () =>
      handlers.onTimeSlicesPress(TimesliceType.SpecialPeriod),
    ),
  ];

  // These entries need `canMyRole`, which the cards above lack. The device entry stays in the list
  // even when `canAddNewDevice` is false.
  const vykaFabButtonDrawerData: ListPressableDrawerItem[] = [
    {
      text: t('GATEWAY_DETAILS.WHAT_DO_YOU_WANT_TO_ADD_DRAWER.MODULES'),
      iconName: 'main-module',
      onPress: handlers.onPressAddModules,
      canMyRole: true,
    },
    {
      text: t('GATEWAY_DETAILS.WHAT_DO_YOU_WANT_TO_ADD_DRAWER.DEVICES'),
      iconName: 'gateway-general',
      onPress: handlers.onPressAddDevice,
      canMyRole: canAddNewDevice,
    },
  ];

  return { configModule, contactManagement, managementPlanning, vykaFabButtonDrawerData };
};
