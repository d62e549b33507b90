import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { useChoiceDrawer } from '../../../ui';
import { ALWAYS_ENABLED_RULEID } from '../data';
import { useCurrentList } from '../shared/useCurrentList';
import { getSortedRules } from './planning.selectors';

/** The names of the rules, and the drawer to choose one. `alwaysLabel` is the text for no rule. */
export const useRuleChoice = () => {
  const { t } = useTranslation();
  const { getState } = useAppStore();
  const openChoice = useChoiceDrawer();
  const makeCurrent = useCurrentList();
  const rules = useAppSelector(getSortedRules);
  const always: string = t('VYKA_KEYPAD.ALWAYS_ENABLED_ACCESS');

  return {
    getRuleLabel: (ruleId?: number, alwaysLabel = always) =>
      ruleId ? rules.find(({ Id }) => Id === ruleId)?.Name : alwaysLabel,

    onRuleSelectionPress: async (
      ruleId: number | undefined,
      onSelect: (ruleId: number) => void,
      alwaysLabel = always,
    ) => {
      if (!(await makeCurrent('rule', ruleId))) return;
      const current = getSortedRules(getState());
      const items = [{ Id: ALWAYS_ENABLED_RULEID, Name: alwaysLabel }, ...current].map(({ Id, Name }) => ({
        id: String(Id),
        description: Name ?? '',
      }));
      openChoice({
        title: t('VYKA_CONTACT.PLACEHOLDER_RULE'),
        options: items,
        // No entry is marked for a rule that is not among them.
        selected: items.find(({ id }) => id === String(ruleId ?? ALWAYS_ENABLED_RULEID)),
        onChoice: ({ id }) => onSelect(Number(id)),
      });
    },
  };
};
