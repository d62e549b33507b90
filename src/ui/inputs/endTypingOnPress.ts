import type { RefObject } from 'react';
import type { TextInput, ViewProps } from 'react-native';
import { IS_WEB } from '../../platform/phone';

/** For what surrounds a text field: a press there takes the focus from it, as in a browser it does by itself. */
export const endTypingOnPress = (input: RefObject<TextInput | null>): ViewProps =>
  IS_WEB
    ? {}
    : {
        onStartShouldSetResponder: () => input.current?.isFocused() ?? false,
        onResponderRelease: () => input.current?.blur(),
      };
