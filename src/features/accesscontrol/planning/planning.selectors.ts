import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../../../app/store';
import { VykModuleType } from '../../../domain/enumerations/accessControl';
import type { VykaRuleWithMembers } from '../../../domain/records/accessControl';
import { TimesliceType, vykaSelectors } from '../data';
import { byDescription, byName } from '../shared/search';

const { contact, keypad, tag, timeslice, rule, module } = vykaSelectors;

// One collator for all comparisons: `localeCompare` creates one each time, which is slow for a thousand tags.
const sorted = <Item>(items: Item[], textOf: (item: Item) => string | undefined) => {
  const { compare } = new Intl.Collator();
  return items.filter(Boolean).sort((one, other) => compare(textOf(one) ?? '', textOf(other) ?? ''));
};

export const getSortedContacts = createSelector([contact.getContactList], (list) => sorted(list, byName));
export const getSortedKeypads = createSelector([keypad.getKeypadList], (list) => sorted(list, byDescription));
export const getSortedTags = createSelector([tag.getTagList], (list) => sorted(list, byDescription));
export const getSortedRules = createSelector([rule.getRuleList], (list) => sorted(list, byName));

const sortedOfType = (type: TimesliceType) =>
  createSelector([timeslice.getTimeslicesList], (list) => sorted(list, byName).filter(({ Type }) => Type === type));

export const getSortedTimeslices = sortedOfType(TimesliceType.Timeslice);
export const getSortedSpecialPeriods = sortedOfType(TimesliceType.SpecialPeriod);

/** The contacts, keypad codes or tags under a rule. Each of them stores the identifier of its rule. */
export const governedBy = <Member extends { RuleId?: number }>(list: Member[], ruleId: number) =>
  list.filter((member) => member?.RuleId === ruleId);

export const getRulesWithMembers = createSelector(
  [getSortedRules, contact.getContactList, keypad.getKeypadList, tag.getTagList],
  (rules, contacts, keypads, tags): VykaRuleWithMembers[] =>
    rules.map((held) => ({
      ...held,
      Contacts: governedBy(contacts, held.Id),
      Keypads: governedBy(keypads, held.Id),
      Tags: governedBy(tags, held.Id),
    })),
);

/** Also true when the modules could not be fetched: what belongs to the module is then offered. */
const hasModule = (wanted: VykModuleType) => (state: RootState) => {
  const modules = module.getModuleList(state);
  const isUnknown = !modules.length && state.vyka.module.isCurrent === false;
  return isUnknown || modules.some(({ type }) => type === wanted);
};

export const getHasKeyboard = hasModule(VykModuleType.VYK_MODULE_TYPE_VYKKB);
export const getHasTagReader = hasModule(VykModuleType.VYK_MODULE_TYPE_VYKRFID);
