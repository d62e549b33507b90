/*
 * Holds the state of the rule form: a draft of the fields, and the ids of the records that the
 * user has ticked or unticked. On each render the lists are computed afresh from the stored rule,
 * the draft and those ids, and the result is what the form shows, compares and saves. The lists
 * inside the inner `draft` are therefore raw input, and callers get the merged ones under the same
 * name.
 */
import { useState } from 'react';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useHelperToast } from '../../../app/toasts';
import type { VykaRuleWithMembers } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, ListPressableDrawer, useBottomSheet } from '../../../ui';
import { ALWAYS_ENABLED_RULEID, TimesliceType } from '../data';
import { idOf, type RecordId } from '../data/recordIds';
import { usePlanning } from '../planning/usePlanning';
import type { VykaStackProps } from '../routes';
import { type Item, withTouched } from '../selection/selection';
import { useDraft } from '../shared/useDraft';
import { useIsProgramming } from '../shared/useIsProgramming';
import { useTagDrawers } from '../tags/useTagDrawers';

const KINDS_OF_TIMESLICE = [
  { type: TimesliceType.Timeslice, text: 'VYKA.MANAGEMENT_PLANNING.TIMESLOT', iconName: 'timer' },
  { type: TimesliceType.SpecialPeriod, text: 'VYKA.MANAGEMENT_PLANNING.SPECIAL_PERIODS', iconName: 'stars' },
] as const;

/** True when the lists differ. Their order does not count: a record that is ticked again moves to the end. */
const compareArrays = (one: Item[] = [], other: Item[] = []) => {
  const ids = new Set(one.map(idOf));
  // Equal lengths and no unknown id are enough as long as a list has no duplicates. Ids 1, 2
  // against 2, 1 count as equal, while 1, 2 against 1, 3 differ because 3 is not in the set.
  return one.length !== other.length || other.some((item) => !ids.has(idOf(item)));
};

/**
 * Keeps the order of `chosen` and drops what `all` no longer has: 4, 7 checked against 4, 5 leaves
 * 4.
 */
const existing = <Chosen extends Item>(chosen: Chosen[], all: Item[]) => {
  const ids = new Set(all.map(idOf));
  return chosen.filter((item) => ids.has(idOf(item)));
};

export const useRuleAddEdit = ({ navigation, route }: VykaStackProps<VykaStackScreen.RULE_ADD_EDIT>) => {
  const { device, rule, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { genericSuccessToast } = useHelperToast();
  const { openAddDrawer } = useTagDrawers();
  const isProgramming = useIsProgramming(device);
  const { rulesList, hasKeyboard, hasTagReader, onAddEditRulePress, openDeleteDrawer, ...stored } = usePlanning({
    deviceId: device.id,
  });
  // `Required` allows no undefined field, so each one gets a default, which also makes a blank
  // draft for a new rule.
  const { draft, edit } = useDraft<Required<VykaRuleWithMembers>>({
    Id: rule?.Id ?? ALWAYS_ENABLED_RULEID,
    Name: rule?.Name ?? '',
    Flags: rule?.Flags ?? 0,
    RegistryId: rule?.RegistryId ?? 0,
    SiteId: rule?.SiteId ?? 0,
    Timeslices: rule?.Timeslices ?? [],
    Contacts: rule?.Contacts ?? [],
    Keypads: rule?.Keypads ?? [],
    Tags: rule?.Tags ?? [],
  });

  const [touchedIds, setTouchedIds] = useState(new Set<RecordId>());
  const choose = (lists: Partial<typeof draft>, touched: RecordId[]) => {
    edit(lists);
    // The ids add up over several visits to the selection screens: 1, 2 followed by 2, 3 gives 1,
    // 2, 3. A new set is built because React ignores a state update that returns the same object.
    setTouchedIds((ids) => new Set([...ids, ...touched]));
  };

  // A contact that is added from this form is under the stored rule at once. So the lists follow the store, except for
  // the records that the user has ticked or unticked. Of these, the ones that others have deleted leave the form.
  const held = rulesList.find(({ Id }) => Id === rule?.Id) ?? rule;
  // These lists pass through the search of this hook's own `usePlanning`. A search text set on
  // that instance would make touched records drop out of the form, so `onFilterList` must stay
  // unused here.
  const timeslices = [...stored.timeslicesList, ...stored.specialPeriodsList];
  const lists = {
    Timeslices: withTouched(held?.Timeslices ?? [], existing(draft.Timeslices, timeslices), touchedIds),
    Contacts: withTouched(held?.Contacts ?? [], existing(draft.Contacts, stored.contactsList), touchedIds),
    Keypads: withTouched(held?.Keypads ?? [], existing(draft.Keypads, stored.keypadsList), touchedIds),
    Tags: withTouched(held?.Tags ?? [], existing(draft.Tags, stored.tagsList), touchedIds),
  };
  const differFrom = (stored?: VykaRuleWithMembers) =>
    compareArrays(lists.Timeslices, stored?.Timeslices) ||
    compareArrays(lists.Contacts, stored?.Contacts) ||
    compareArrays(lists.Keypads, stored?.Keypads) ||
    compareArrays(lists.Tags, stored?.Tags);
  // Without the check on `touchedIds`, a member that someone else adds to the stored rule would
  // count as the user's change. The lists are compared as well, because a record that is ticked
  // and unticked again stays in `touchedIds` although nothing differs.
  const hasChanged = draft.Name !== rule?.Name || (touchedIds.size > 0 && (differFrom(rule) || differFrom(held)));

  // Runs after the sheet has closed, and only if the deletion succeeded. A rule that the store no
  // longer holds counts as deleted too, so the form is left in that case as well.
  const leaveDeleted = () => {
    genericSuccessToast();
    navigation.goBack();
  };

  // The kind has to be chosen first, because the time slice screen requires a `type` among its
  // parameters.
  const addTimeslice = () => {
    const entries = KINDS_OF_TIMESLICE.map(({ type, text, iconName }) => ({
      text: t(text),
      iconName,
      canMyRole: true,
      onPress: () => {
        navigation.navigate(VykaStackScreen.TIMESLICE_ADD_EDIT, { device, type });
        close();
      },
    }));
    open({ id: BOTTOM_SHEET_ID.CHOOSE_TIMESLICE_OR_SPECIALPERIOD, content: <ListPressableDrawer data={entries} /> });
  };

  // A new rule has no record yet, so the member screens get the draft, with the name typed so far
  // and `ALWAYS_ENABLED_RULEID` as its `Id`. A stored rule is passed as it was when the form was
  // opened.
  const forMember = { device, ruleInEditing: rule ?? draft };

  return {
    draft: { ...draft, ...lists },
    edit,
    choose,
    hasKeyboard,
    hasTagReader,
    canSave: !isProgramming && draft.Name !== '' && lists.Timeslices.length > 0 && hasChanged,
    // The last argument is the opened `rule` and not `held`, as `onAddEditRulePress` expects the
    // state from before the edits. When it is undefined, a new rule is created, unless an earlier
    // attempt has already stored one without its members.
    save: () => onAddEditRulePress({ ...draft, ...lists }, touchedIds, rule),
    openMenu: rule && !isProgramming ? () => openDeleteDrawer(true, rule.Id, leaveDeleted) : undefined,
    addTimeslice,
    addContact: () => navigation.navigate(VykaStackScreen.CONTACT_ADD_EDIT, forMember),
    addKeypad: () => navigation.navigate(VykaStackScreen.KEYPAD_ADD_EDIT, forMember),
    // The navigation waits for the drawer's answer, since `acquireType` travels with the
    // parameters of the tag screen.
    addTag: () =>
      openAddDrawer((acquireType) =>
        navigation.navigate(VykaStackScreen.TAG_ADD_EDIT, { ...forMember, acquireType, impersonificationUser }),
      ),
  };
};
