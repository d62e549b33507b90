import { useState } from 'react';
import { DEFAULT_END_TIME, DEFAULT_START_TIME } from '../../../domain/dates';
import type { VykaRule } from '../../../domain/records/accessControl';
import { ALWAYS_ENABLED_RULEID } from '../data';
import { atTime } from '../data/accessDates';
import { useRuleChoice } from '../planning/useRuleChoice';
import { useShownList } from '../shared/useCurrentList';
import { type Validity, validityOf } from './mergeEdit';
import type { VykaAccessControlFormProps } from './VykaAccessControlForm';
import { windowPropsOf } from './windowProps';

/**
 * The rule and the validity window of the record in a form. A new record that is added from the form of a rule starts
 * under that rule, if the rule is saved already. `alwaysLabel` is the text for no rule.
 */
export const useValidity = (record?: Validity, ruleInEditing?: VykaRule, alwaysLabel?: string) => {
  const { getRuleLabel, onRuleSelectionPress } = useRuleChoice();
  const stored = validityOf(record);
  useShownList('rule', stored.RuleId);
  const wasTemporary = !!(stored.RuleId && stored.DtFrom && stored.DtTo);

  const [validity, setValidity] = useState<Validity>(
    wasTemporary ? stored : validityOf({ RuleId: stored.RuleId ?? ruleInEditing?.Id }),
  );
  const [isWindowValid, setWindowValid] = useState(false);
  const [followsGrowth, setFollowsGrowth] = useState(false);
  const { RuleId, DtFrom, DtTo } = validity;

  const chooseRule = (ruleId: number) =>
    setValidity((held) => (ruleId === ALWAYS_ENABLED_RULEID ? {} : { ...held, RuleId: ruleId }));

  const switchTemporary = (isTemporary: boolean) => {
    if (!isTemporary) return setValidity({ RuleId });
    setFollowsGrowth(true);
    setValidity({
      RuleId,
      DtFrom: stored.DtFrom ?? atTime(new Date(), DEFAULT_START_TIME),
      DtTo: stored.DtTo ?? atTime(new Date(), DEFAULT_END_TIME),
    });
  };

  const formProps: VykaAccessControlFormProps = {
    ...windowPropsOf(validity, (end, moment) => setValidity((held) => ({ ...held, [end]: moment }))),
    ruleInEditing,
    ruleInputValue: ruleInEditing?.Name ?? getRuleLabel(RuleId, alwaysLabel) ?? '',
    onRuleSelectionPress: () => onRuleSelectionPress(RuleId, chooseRule, alwaysLabel),
    showTemporarySection: !!RuleId,
    isTemporaryUserInitialValue: wasTemporary,
    onTemporaryUserToggle: switchTemporary,
    onCheckStarDateBeforeEndDate: setWindowValid,
  };

  return {
    validity: validityOf(validity),
    isWindowValid,
    hasValidityChanged: RuleId !== stored.RuleId || DtFrom !== stored.DtFrom || DtTo !== stored.DtTo,
    followsGrowth,
    formProps,
  };
};
