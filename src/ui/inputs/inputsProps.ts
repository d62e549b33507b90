import type { StyleProp, TextInputProps, TextStyle, ViewProps, ViewStyle } from 'react-native';
import type { IconColor } from '../icons';
import type { InputTypes } from './inputTypes';

export interface InputsProps
  extends Omit<ViewProps, 'id' | 'children'>,
    Pick<
      TextInputProps,
      'autoCapitalize' | 'autoComplete' | 'autoCorrect' | 'autoFocus' | 'keyboardType' | 'maxLength'
    > {
  type?: InputTypes;
  /** The field's name, for `setCurrentInput` */
  id?: string;
  /** Called each time the field takes the focus. */
  setCurrentInput?: (id: string) => void;
  value?: string | number | null;
  /** Receives every change as typed: the owner decides what to keep. */
  setValue?: (text: string) => void;
  onPress?: () => void;
  /** Greys the field and disables typing. A select field can still be pressed. */
  disabled?: boolean;
  /** The label, which floats above the value */
  placeholder?: string;
  /** A mask or a hint inside the field while it is focused and empty */
  secondaryPlaceholder?: string;

  /** Shown once the field has a value and loses the focus; the next two props show the error sooner. */
  isError?: boolean;
  showErrorWhenFocusToo?: boolean;
  showErrorWhitNoLenght?: boolean;
  isMandatory?: boolean;

  supportingText?: string;
  showSupportingText?: boolean;
  supportTextIcon?: string;

  // Password fields
  showAlwaysSupportText?: boolean;
  /** Shows the list of conditions, or the error of a login, in place of `supportingText`. */
  showPasswordConditions?: boolean;
  showSupportingOnlyNumber?: boolean;
  isLogin?: boolean;
  /** False for a stored password, which the person who holds the phone may not know. */
  canReveal?: boolean;
  /** Shows an edit button in place of the one that reveals the password. */
  showEditIconInPasswordInput?: boolean;
  onEditPress?: () => void;

  /** Above 1, the field is multiline and grows with its text. */
  numberOfLines?: number;
  iconLeft?: string;
  iconRight?: string;
  iconRightColor?: IconColor;
  // Search fields
  hasSearchXIcon?: boolean;
  editable?: boolean;

  styleContainer?: StyleProp<ViewStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  /** Style of the value in a select field. */
  textStyle?: StyleProp<TextStyle>;
}
