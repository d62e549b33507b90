/*
 * Turns the features of an automation's board into cards and groups the cards into titled
 * sections. One table ties a feature to its translation key and icon, and both the card
 * identifiers and the type guard derive from it. Callers narrow a name with the guard, build its
 * card, and pass the finished list on for grouping.
 */
import { AutomationFeaturesEnum as Feature } from '../../../domain/enumerations/automations';
import type { Translate } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import type { ICONS } from '../../../ui';

export type AutomationSetupCard = {
  id: CardId;
  iconName: ICONS;
  text: string;
  disabled?: boolean;
  onPress?: () => void;
};

export type AutomationSetupSection = { title: string; data: AutomationSetupCard[] };

/**
 * `satisfies` checks the keys and icons without widening them, so `CardId` covers just the
 * features listed here.
 */
const CARDS = {
  [Feature.SETTINGS]: ['AUTOMATION_SETUP_AND_CONFIG.CONFIGURATION_PARAMETERS', 'settings'],
  [Feature.QUICK_SETUP]: ['AUTOMATION_SETUP_AND_CONFIG.QUICK_SETUP', 'wifi-protected-setup'],
  [Feature.BOARDUSERS]: ['AUTOMATION_SETUP_AND_CONFIG.TRANSMITTERS_KEYPADS_TRANSPONDER', 'radiocomando'],
  [Feature.COMMANDS]: ['AUTOMATION_SETUP_AND_CONFIG.COMMANDS', 'touch-app'],
  [Feature.SAFETY_INPUTS]: ['AUTOMATION_SETUP_AND_CONFIG.SECURITY_STATUS', 'encripted'],
  [Feature.ERROR_LIST]: ['AUTOMATION_SETUP_AND_CONFIG.ERROR_LIST', 'data-alert'],
  [Feature.CLOUD]: ['AUTOMATION_SETUP_AND_CONFIG.CLOUD_OPERATIONS_STATUS', 'cloud'],
  [Feature.TIMERS]: ['AUTOMATION_SETUP_AND_CONFIG.TIMER', 'timer'],
  [Feature.PASSWORD]: ['AUTOMATION_SETUP_AND_CONFIG.MANAGE_PASSWORD', 'password'],
  [Feature.FIRMWARE_UPDATE]: ['AUTOMATION_SETUP_AND_CONFIG.FIRMWARE_UPGRADE', 'firmware-update'],
  [Feature.BACKUP]: ['AUTOMATION_SETUP_AND_CONFIG.BACKUP', 'backup'],
} as const satisfies Partial<Record<Feature, [TranslationKey, ICONS]>>;

export type CardId = keyof typeof CARDS;

/** The backups have a card whatever features the board reports, so they are left out here. */
export const isFeatureWithCard = (name: string): name is CardId =>
  Object.hasOwn(CARDS, name) && name !== Feature.BACKUP;

export const cardOf = (t: Translate, id: CardId, disabled = false): AutomationSetupCard => {
  const [text, iconName] = CARDS[id];
  // `onPress` stays unset here; `useAutomationSetupAndConfiguration` attaches it afterwards.
  return { id, iconName, text: t(text), disabled };
};

/** Whether the feature's screen works without the board, from data on the phone or in the cloud. */
export const isAvailableReadOnly = (id: CardId, held: { hasSettings: boolean; hasBoardUsers: boolean }) => {
  // With settings held but no board users, SETTINGS gives true and BOARDUSERS false, while TIMERS
  // is true and COMMANDS false in either case.
  if (id === Feature.SETTINGS) return held.hasSettings;
  if (id === Feature.BOARDUSERS) return held.hasBoardUsers;
  return id === Feature.ERROR_LIST || id === Feature.CLOUD || id === Feature.TIMERS;
};

export const sectionsOf = (t: Translate, cards: AutomationSetupCard[]): AutomationSetupSection[] => {
  const settings = cards.filter(({ id }) => id === Feature.QUICK_SETUP || id === Feature.SETTINGS);
  const boardUsers = cards.filter(({ id }) => id === Feature.BOARDUSERS);
  // Takes whatever the two filters above left, so a new entry in `CARDS` lands here by default.
  // The comparison is by object identity, which holds because the filters keep the same card
  // objects.
  const operations = cards.filter((card) => !settings.includes(card) && !boardUsers.includes(card));
  // The settings and operations sections stay even when empty; only the transmitters' section
  // disappears.
  return [
    { title: t('AUTOMATION_SETUP_AND_CONFIG.SECTION_SETTINGS'), data: settings },
    ...(boardUsers.length ? [{ title: t('AUTOMATION_SETUP_AND_CONFIG.SECTION_TRANSMITTERS'), data: boardUsers }] : []),
    { title: t('AUTOMATION_SETUP_AND_CONFIG.SECTION_OPERATIONS'), data: operations },
  ];
};
