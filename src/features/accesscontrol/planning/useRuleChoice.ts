import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { useChoiceDrawer } from '../../../ui';
import { ALWAYS_ENABLED_RULEID } from '../data';
import { getSortedRules } from './planning.selectors';

/** The names of the rules, and the drawer to choose one. `alwaysLabel` is the text for no rule. */
export const useRuleChoice = () => {
  const { t } = useTranslation();
  const openChoice = useChoiceDrawer();
  const rules = useAppSelector(getSortedRules);
  const always: string = t('VYKA_KEYPAD.ALWAYS_ENABLED_ACCESS');

  return {
    getRuleLabel: (ruleId?: number, alwaysLabel = always) =>
      ruleId ? rules.find(({ Id }) => Id === ruleId)?.Name : alwaysLabel,

    onRuleSelectionPress: (ruleId: number | undefined, onSelect: (ruleId: number) => void, alwaysLabel = always) => {
      const items = [{ Id: ALWAYS_ENABLED_RULEID, Name: alwaysLabel }, ...rules].map(({ Id, Name }) => ({
        id: String(Id),
        description: Name ?? '',
      }));
      const chosen = items.find(({ id }) => id === String(ruleId)) ?? items[0];
      openChoice({
        title: t('VYKA_CONTACT.PLACEHOLDER_RULE'),
        options: items,
        selected: chosen,
        onChoice: ({ id }) => onSelect(Number(id)),
      });
    },
  };
};
