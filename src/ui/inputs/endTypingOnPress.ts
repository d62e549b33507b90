import type { RefObject } from 'react';
import type { TextInput, ViewProps } from 'react-native';
import { IS_WEB } from '../../platform/phone';

/** Props for the view around a text field: a press there blurs the field, as it does in a browser anyway. */
export const endTypingOnPress = (input: RefObject<TextInput | null>): ViewProps =>
  IS_WEB
    ? {}
    : {
        onStartShouldSetResponder: () => input.current?.isFocused() ?? false,
        onResponderRelease: () => input.current?.blur(),
      };
