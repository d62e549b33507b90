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
  /** Greys the field and stops typing, but not the press on a field to choose from. */
  disabled?: boolean;
  /** The label, which floats above the value */
  placeholder?: string;
  /** A mask or a hint inside the field while it is focused and empty */
  secondaryPlaceholder?: string;

  /** Drawn once something is typed and the field is left; the next two draw it sooner. */
  isError?: boolean;
  showErrorWhenFocusToo?: boolean;
  showErrorWhitNoLenght?: boolean;
  isMandatory?: boolean;

  supportingText?: string;
  showSupportingText?: boolean;
  supportTextIcon?: string;

  // Password fields
  showAlwaysSupportText?: boolean;
  /** The live list of conditions, or the error of a login, takes the place of `supportingText`. */
  showPasswordConditions?: boolean;
  showSupportingOnlyNumber?: boolean;
  isLogin?: boolean;
  /** False while the password is a stored one, which whoever holds the phone may not know. */
  canReveal?: boolean;
  /** A pencil takes the place of the button that shows the password. */
  showEditIconInPasswordInput?: boolean;
  onEditPress?: () => void;

  /** Above 1 a plain field grows with its text. */
  numberOfLines?: number;
  iconLeft?: string;
  iconRight?: string;
  iconRightColor?: IconColor;
  // Search fields
  hasSearchXIcon?: boolean;
  editable?: boolean;

  styleContainer?: StyleProp<ViewStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  /** Of the value in a field to choose from */
  textStyle?: StyleProp<TextStyle>;
}
