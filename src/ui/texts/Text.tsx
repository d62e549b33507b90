import { isValidElement, memo, type ReactNode } from 'react';
import { Text as NativeText, type TextProps as NativeTextProps, type StyleProp, type TextStyle } from 'react-native';
import { COLORS, type TextTypes } from '../theme';
import { textStyles } from './textStyles';

interface TextProps extends NativeTextProps {
  type?: TextTypes;
  isDarkTheme?: boolean;
  /** Overrides the type's style. */
  customStyle?: StyleProp<TextStyle>;
  /** Replaces the whole computed style. */
  style?: StyleProp<TextStyle>;
}

/**
 * A damaged answer of the cloud may have an object in place of a text or a number. React would throw, and the screen
 * would be lost.
 */
const withoutRecords = (content: ReactNode): ReactNode => {
  if (Array.isArray(content)) return content.map(withoutRecords);
  return typeof content === 'object' && !isValidElement(content) ? null : content;
};

export const Text = memo(({ type = 'TEXT_L9', isDarkTheme, customStyle, style, children, ...others }: TextProps) => (
  <NativeText
    android_hyphenationFrequency="normal"
    {...others}
    style={
      style ?? [
        textStyles[type.toLowerCase() as Lowercase<TextTypes>],
        { color: isDarkTheme ? COLORS.WHITE : COLORS.BLACK },
        customStyle,
      ]
    }
  >
    {withoutRecords(children)}
  </NativeText>
));
Text.displayName = 'Text';
