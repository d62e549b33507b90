/*
 * Gathers what the planning screens show and do into one object: sorted records from the store,
 * counters, loaders, and the operations of `usePlanningChanges` and `useRuleChoice`. A search text
 * goes in through `onFilterList` and narrows the time slices, special periods and rules, while
 * contacts, keypads and tags stay whole. The selectors take no gateway id, so the lists are
 * whatever the store holds at the moment, and `deviceId` only steers the changes.
 */
import { useMemo, useState } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import { DEFAULT_END_TIME, DEFAULT_START_TIME, getDaysOfWeek, type TimeOfDay } from '../../../domain/dates';
import type { VykaContact } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, GenericDrawer, useBottomSheet } from '../../../ui';
import { AccessModeType, vykaSelectors } from '../data';
import { byName, containing } from '../shared/search';
import { getCodeDescription, getTimesliceDescription, withRuleName } from './descriptions';
import * as selectors from './planning.selectors';
import { usePlanningChanges } from './usePlanningChanges';
import { useRuleChoice } from './useRuleChoice';

/**
 * `setHours` returns a timestamp, which the outer `Date` turns back into an object. With `h` 8 and
 * `m` 30 the result is today at 08:30:00.000 in local time.
 */
const todayAt = ({ h, m }: TimeOfDay) => new Date(new Date().setHours(h, m, 0, 0));

/** The rules, time slices and special periods of an access-control gateway. It fetches nothing by itself. */
export const usePlanning = ({ deviceId }: { deviceId: number }) => {
  const { t, language } = useTranslation();
  const { open } = useBottomSheet();
  const [search, setSearch] = useState('');
  // The initialiser runs once per mount, so the two dates keep their identity between renders and
  // can serve as stable form defaults.
  const [defaults] = useState(() => ({
    defaultStartDate: todayAt(DEFAULT_START_TIME),
    defaultEndDate: todayAt(DEFAULT_END_TIME),
    daysOfWeek: getDaysOfWeek(language),
  }));
  // `isRefreshing` is taken out of the spread because it reaches the screens only as a part of
  // `loaderRules`. The callback empties the search text after a rule is deleted.
  const { isRefreshing, ...changes } = usePlanningChanges(deviceId, () => setSearch(''));
  const ruleChoice = useRuleChoice();

  // These two stay unfiltered, because the counters subtract their full lengths from a shared
  // count. With 10 in all, 6 time slices and 4 special periods, they give 10 - 4 = 6 and 10 - 6 =
  // 4. With the filtered lists, the counters would move with the search text.
  const timeslices = useAppSelector(selectors.getSortedTimeslices);
  const specialPeriods = useAppSelector(selectors.getSortedSpecialPeriods);
  const rules = useAppSelector(selectors.getRulesWithMembers);
  // `refreshRules` fetches members and time slices before the rules, so this loader is joined with
  // `isRefreshing` to cover the whole sequence.
  const isFetchingRules = useAppSelector(vykaSelectors.rule.getRuleLoader);
  // The cloud counts time slices and special periods together.
  const { current, max } = useAppSelector(vykaSelectors.timeslice.getTimeslicesCounters);

  // Selectors and memos are called inside this literal. They are hooks, so an early return above
  // it would change their order between renders and break React's rules.
  return {
    ...defaults,
    ...changes,
    ...ruleChoice,
    contactsList: useAppSelector(selectors.getSortedContacts),
    keypadsList: useAppSelector(selectors.getSortedKeypads),
    tagsList: useAppSelector(selectors.getSortedTags),
    timeslicesList: useMemo(() => containing(timeslices, search, byName), [timeslices, search]),
    specialPeriodsList: useMemo(() => containing(specialPeriods, search, byName), [specialPeriods, search]),
    rulesList: useMemo(() => containing(rules, search, byName), [rules, search]),
    onFilterList: setSearch,

    countersTimeslices: { current: current - specialPeriods.length, max },
    countersSpecialPeriods: { current: current - timeslices.length, max },
    countersRules: useAppSelector(vykaSelectors.rule.getRuleCounters),
    hasKeyboard: useAppSelector(selectors.getHasKeyboard),
    hasTagReader: useAppSelector(selectors.getHasTagReader),

    loaderTimesliceAndSpecialPeriods: useAppSelector(vykaSelectors.timeslice.getTimeslicesLoader),
    loaderRules: isFetchingRules || isRefreshing,
    contactsLoader: useAppSelector(vykaSelectors.contact.getContactLoader),
    keypadsLoader: useAppSelector(vykaSelectors.keypad.getKeypadLoader),
    tagsLoader: useAppSelector(vykaSelectors.tag.getTagLoader),

    accessModeSelectList: [
      { id: AccessModeType.Deny, description: t('VYKA_TIMESLICE_AND_SPECIAL_PERIODS.DENY_ACCESS') },
      { id: AccessModeType.Allow, description: t('VYKA_TIMESLICE_AND_SPECIAL_PERIODS.ALLOW_ACCESS') },
    ],

    getTimesliceDescription,
    getKeypadDescription: getCodeDescription,
    getTagDescription: getCodeDescription,
    getContactDescription: ({ Phone = '', RuleId }: VykaContact, withRule: boolean) => {
      // A `RuleId` of 0 or undefined must stop here, since `getRuleLabel` would answer it with the
      // text for no rule. An id that is not among the stored rules gives undefined, and then the
      // phone number is shown alone.
      const rule = withRule && RuleId && ruleChoice.getRuleLabel(RuleId);
      return rule ? withRuleName(Phone, rule) : Phone;
    },

    openInfoDrawer: () =>
      open({
        content: (
          <GenericDrawer
            circleIcon={{ name: 'rules', color: 'bluette', size: 'big', backgroundColor: COLORS.BG_GREY_LIGHT }}
            title={t('VYKA_RULES.INFO_DRAWER_TITLE')}
            description={t('VYKA_RULES.INFO_DRAWER_DESCRIPTION')}
          />
        ),
      }),
  };
};
