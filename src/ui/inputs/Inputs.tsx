import { Keyboard } from 'react-native';
import { Field } from './Field';
import type { InputsProps } from './inputsProps';
import { InputTypes } from './inputTypes';
import { useInputs } from './useInputs';

const TimezoneField = (props: InputsProps) => {
  const { placeholder, value, setValue } = props;
  const { onTimezonePress } = useInputs();

  const chooseTimezone = () => {
    onTimezonePress({ title: placeholder, value: String(value ?? ''), onValueChange: setValue });
    Keyboard.dismiss();
  };

  return <Field {...props} onPress={chooseTimezone} />;
};

/**
 * The app's form field; `type` selects the control. It neither checks nor filters: every change goes to `setValue`, and
 * the field shows `value`. With a stable `setValue`, typing re-renders only this field.
 */
export const Inputs = (props: InputsProps) =>
  props.type === InputTypes.TZLIST ? <TimezoneField {...props} /> : <Field {...props} />;
