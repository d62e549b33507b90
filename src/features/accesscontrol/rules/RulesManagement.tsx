/*
 * Shows the rules of a gateway with search, counters and refresh, and opens the form to add or
 * edit one. `usePlanning` supplies the data and `AccessList` lays it out: a typed text goes to
 * `onFilterList` and comes back as a shorter `rulesList`. Both ways into the form use the same
 * route, and the presence of `rule` in its parameters makes it an edit.
 */
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { usePlanning } from '../planning/usePlanning';
import type { VykaStackProps } from '../routes';
import { AccessList, percentageOf } from '../shared/AccessList';
import { useShownList } from '../shared/useCurrentList';
import { useIsProgramming } from '../shared/useIsProgramming';
import { RuleItem } from './RuleItem';

export const RulesManagement = ({ navigation, route }: VykaStackProps<VykaStackScreen.RULES_MANAGEMENT>) => {
  const { device } = route.params;
  const { t } = useTranslation();
  const isProgramming = useIsProgramming(device);
  const planning = usePlanning({ deviceId: device.id });
  useShownList('contact');
  // A hook may not be called conditionally, so without a keyboard or a tag reader the argument
  // becomes undefined instead of the call being skipped.
  useShownList(planning.hasKeyboard ? 'keypad' : undefined);
  useShownList(planning.hasTagReader ? 'tag' : undefined);
  // The count comes from the store's counters and not from `rulesList`, so a search neither lowers
  // the total nor seems to free a place.
  const { current, max } = planning.countersRules;
  // The comparison is strict: with a `max` of 10, a rule can be added at 9 but not at 10. `onAdd`
  // is then undefined.
  const canAdd = !isProgramming && current < max;

  return (
    <AccessList
      header={{
        device,
        title: t('VYKA_RULES.TITLE'),
        description: t('VYKA_RULES.BAR_COUNTERS', { rules: current }),
        totalPercentage: t('VYKA_CONTACT.TOTAL', { num: max }),
        progressPercentage: percentageOf(planning.countersRules),
        onSearch: planning.onFilterList,
        onInfoPress: planning.openInfoDrawer,
      }}
      name="rule"
      items={planning.rulesList}
      keyOf={({ Id }) => String(Id)}
      renderRow={(rule) => (
        <RuleItem
          rule={rule}
          hasKeyboard={planning.hasKeyboard}
          hasTagReader={planning.hasTagReader}
          timesliceUpdating={planning.loaderTimesliceAndSpecialPeriods}
          contactsUpdating={planning.contactsLoader}
          keypadsUpdating={planning.keypadsLoader}
          tagsUpdating={planning.tagsLoader}
          onPress={() => navigation.navigate(VykaStackScreen.RULE_ADD_EDIT, { device, rule })}
        />
      )}
      emptyText={t('VYKA_RULES.EMPTY_LIST')}
      isLoading={planning.loaderRules}
      onRefresh={planning.refreshRules}
      onAdd={canAdd ? () => navigation.navigate(VykaStackScreen.RULE_ADD_EDIT, { device }) : undefined}
    />
  );
};
