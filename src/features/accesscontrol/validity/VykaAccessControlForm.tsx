/*
 * Shows the rule of a record and, under it, a switch between unlimited validity and a time window.
 * The rule and the window's ends belong to the parent and come in as props; only the position of
 * the switch is kept here. Changes go back through callbacks, and so does the result of comparing
 * the two ends, which the parent can use to decide about saving.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';
import type { VykaRule } from '../../../domain/records/accessControl';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes, MARGIN, ToggleSwitch } from '../../../ui';
import { isStartBeforeEnd } from '../data/accessDates';
import { FormSection } from '../shared/AccessForm';
import { PeriodFields, type WindowProps } from './WindowFields';

/**
 * The type changes only the title of the section; the fields and their behaviour are the same for
 * both.
 */
export enum VykaAccessControlFormType {
  ACCESS_CONTROL = 0,
  /** The rule tells when a unit's calls reach a contact. */
  CALL_FORWARDING = 1,
}

export interface VykaAccessControlFormProps extends WindowProps, ViewProps {
  type?: VykaAccessControlFormType;
  /** The rule that applies. When it is given, the user cannot choose another one. */
  ruleInEditing?: VykaRule;
  /**
   * The text shown for the chosen rule, not its identifier.
   */
  ruleInputValue: string;
  onRuleSelectionPress: () => void;
  showTemporarySection: boolean;
  /**
   * Read on the first render only. A later change of this prop does not move the switch.
   */
  isTemporaryUserInitialValue: boolean;
  /**
   * Called when the user moves the switch, but not when the switch is reset because the section is
   * hidden.
   */
  onTemporaryUserToggle: (isTemporary: boolean) => void;
  /**
   * Gets true when the start lies before the end, and false otherwise.
   */
  onCheckStarDateBeforeEndDate: (isValid: boolean) => void;
}

/** The fields for a record's rule and, under a rule, for its validity window. `useValidity` provides the props. */
export const VykaAccessControlForm = ({
  type = VykaAccessControlFormType.ACCESS_CONTROL,
  ruleInEditing,
  ruleInputValue,
  onRuleSelectionPress,
  showTemporarySection,
  isTemporaryUserInitialValue,
  onTemporaryUserToggle,
  onCheckStarDateBeforeEndDate,
  dtFrom,
  dtTo,
  onChangeStartDate,
  onChangeEndDate,
  onSetStartTime,
  onSetEndTime,
  ...others
}: VykaAccessControlFormProps) => {
  const { t } = useTranslation();
  const [isTemporary, setTemporary] = useState(isTemporaryUserInitialValue);
  // Removing the rule removes its window, so the next rule starts without one.
  if (isTemporary && !showTemporarySection) setTemporary(false);

  // The check also runs on mount and while the window is hidden, so the parent has a result
  // without any input from the user. The callback should keep its identity between renders, or the
  // effect runs after each of them.
  useEffect(() => {
    onCheckStarDateBeforeEndDate(isStartBeforeEnd(dtFrom, dtTo));
  }, [dtFrom, dtTo, onCheckStarDateBeforeEndDate]);

  // The switch shows the opposite of `isTemporary`. Turning it on passes `isForever` as true, so
  // the parent gets false and the window fields disappear.
  const switchForever = (isForever: boolean) => {
    onTemporaryUserToggle(!isForever);
    setTemporary(!isForever);
  };

  // The switch's label is needed twice, as the visible title and as the name for screen readers.
  const isForCalls = type === VykaAccessControlFormType.CALL_FORWARDING;
  const forever = t('VYKA_KEYPAD.VALIDITY_FOREVER');

  return (
    <FormSection
      {...others}
      title={t(isForCalls ? 'VYKA_UNIT.CALL_FORWARDING_AUTHORIZATIONS' : 'VYKA_KEYPAD.ACCESS_AUTHORIZATIONS')}
    >
      <Inputs
        id="rule"
        type={InputTypes.SELECT}
        placeholder={t('VYKA_CONTACT.PLACEHOLDER_RULE')}
        value={ruleInputValue}
        disabled={!!ruleInEditing}
        pointerEvents={ruleInEditing ? 'none' : 'auto'}
        onPress={ruleInEditing ? undefined : onRuleSelectionPress}
      />
      {showTemporarySection && (
        <FormSection
          title={forever}
          beside={<ToggleSwitch aria-label={forever} value={!isTemporary} onValueChange={switchForever} />}
          style={styles.validity}
        >
          {isTemporary && (
            <PeriodFields {...{ dtFrom, dtTo, onChangeStartDate, onChangeEndDate, onSetStartTime, onSetEndTime }} />
          )}
        </FormSection>
      )}
    </FormSection>
  );
};

const styles = StyleSheet.create({ validity: { marginTop: MARGIN.DEFAULT } });
