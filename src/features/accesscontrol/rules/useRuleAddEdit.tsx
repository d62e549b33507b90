import { useState } from 'react';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useHelperToast } from '../../../app/toasts';
import type { VykaRuleWithMembers } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, ListPressableDrawer, useBottomSheet } from '../../../ui';
import { ALWAYS_ENABLED_RULEID, TimesliceType } from '../data';
import { usePlanning } from '../planning/usePlanning';
import type { VykaStackProps } from '../routes';
import { type Item, type ItemId, idOf } from '../selection/selection';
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
  return one.length !== other.length || other.some((item) => !ids.has(idOf(item)));
};

export const useRuleAddEdit = ({ navigation, route }: VykaStackProps<VykaStackScreen.RULE_ADD_EDIT>) => {
  const { device, rule, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { genericSuccessToast } = useHelperToast();
  const { openAddDrawer } = useTagDrawers();
  const isProgramming = useIsProgramming(device);
  const planning = usePlanning({ deviceId: device.id });
  const { hasKeyboard, hasTagReader, onAddEditRulePress, openDeleteDrawer } = planning;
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

  const [touchedIds, setTouchedIds] = useState(new Set<ItemId>());
  const choose = (members: Partial<typeof draft>, touched: ItemId[]) => {
    edit(members);
    setTouchedIds((ids) => new Set([...ids, ...touched]));
  };

  // A member that was made from here is under the rule already, though the form had opened without it.
  const chosenIds = new Set([...draft.Contacts, ...draft.Keypads, ...draft.Tags].map(idOf));
  const takesOut = [...planning.contactsList, ...planning.keypadsList, ...planning.tagsList].some(
    ({ ObjId, RuleId }) => !!rule && RuleId === rule.Id && touchedIds.has(ObjId) && !chosenIds.has(ObjId),
  );
  const hasChanged =
    takesOut ||
    draft.Name !== rule?.Name ||
    compareArrays(draft.Timeslices, rule.Timeslices) ||
    compareArrays(draft.Contacts, rule.Contacts) ||
    (hasKeyboard && compareArrays(draft.Keypads, rule.Keypads)) ||
    (hasTagReader && compareArrays(draft.Tags, rule.Tags));

  const leaveDeleted = () => {
    genericSuccessToast();
    navigation.goBack();
  };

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

  const forMember = { device, ruleInEditing: rule ?? draft };

  return {
    draft,
    edit,
    choose,
    hasKeyboard,
    hasTagReader,
    canSave: !isProgramming && draft.Name !== '' && draft.Timeslices.length > 0 && hasChanged,
    save: () => onAddEditRulePress(draft, touchedIds, rule?.Id),
    openMenu: rule && !isProgramming ? () => openDeleteDrawer(true, rule.Id, leaveDeleted) : undefined,
    addTimeslice,
    addContact: () => navigation.navigate(VykaStackScreen.CONTACT_ADD_EDIT, forMember),
    addKeypad: () => navigation.navigate(VykaStackScreen.KEYPAD_ADD_EDIT, forMember),
    addTag: () =>
      openAddDrawer((acquireType) =>
        navigation.navigate(VykaStackScreen.TAG_ADD_EDIT, { ...forMember, acquireType, impersonificationUser }),
      ),
  };
};
