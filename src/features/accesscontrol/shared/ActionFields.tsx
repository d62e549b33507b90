/*
 * Shows a select field for each action slot and keeps no copy of the values. A press opens the
 * drawer through `choice`, and the chosen action goes to the parent as a new array by way of
 * `onChange`.
 */
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { Inputs, InputTypes } from '../../../ui';
import { FormSection } from './AccessForm';
import type { useActionChoice } from './actions';

interface ActionFieldsProps {
  /**
   * Needs an entry for both slots, as `actionSlotsOf` returns them, because `map` replaces entries
   * but cannot add one.
   */
  actions: number[];
  /** A text with the number of the action slot as `num` */
  placeholder: TranslationKey;
  choice: ReturnType<typeof useActionChoice>;
  onChange: (actions: number[]) => void;
}

/** The two actions of a contact, a code or a tag. */
export const ActionFields = ({ actions, placeholder, choice, onChange }: ActionFieldsProps) => {
  const { t } = useTranslation();

  // `1 - slot` is the other slot. With actions [4, 7], choosing 9 in slot 1 reports [4, 9], and 4
  // is not offered there.
  return (
    <FormSection title={t('VYKA_KEYPAD.ACTIONS')}>
      {[0, 1].map((slot) => (
        <Inputs
          key={slot}
          id={`action${slot + 1}`}
          type={InputTypes.SELECT}
          placeholder={t(placeholder, { num: slot + 1 })}
          value={choice.getTranslateActionLabel(actions[slot])}
          onPress={() =>
            choice.onActionSelectionPress(actions[slot], actions[1 - slot], (chosen) =>
              onChange(actions.map((action, at) => (at === slot ? chosen : action))),
            )
          }
        />
      ))}
    </FormSection>
  );
};
