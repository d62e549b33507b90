/*
 * Shows a text beside a copy icon and puts exactly that text on the clipboard when the row is
 * pressed.
 */
import { StyleSheet } from 'react-native';
import { copyToClipboard } from '../../platform/clipboard';
import { Icon, type IconColor } from '../icons';
import { Text } from '../texts/Text';
import { COLORS, type Color, PADDING } from '../theme';
import { Touchable, type TouchableProps } from './Touchable';

interface CopyTextProps extends Omit<TouchableProps, 'children'> {
  text: string;
  type?: 'copy-grey';
  /**
   * Replaces only the icon's colour; the text still follows type.
   */
  iconCopyColor?: IconColor | Color;
}

/** A line that copies its text when pressed. */
export const CopyText = ({ text, type, iconCopyColor, style, ...others }: CopyTextProps) => {
  const isGrey = type === 'copy-grey';

  // onPress stands after the spread, so copying always wins over a handler passed by the caller.
  return (
    <Touchable {...others} onPress={() => copyToClipboard(text)} style={[styles.row, style]}>
      <Text customStyle={[styles.text, isGrey && styles.grey]}>{text}</Text>
      <Icon name="copy" size="medium" color={iconCopyColor ?? (isGrey ? 'gray' : 'blue')} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  text: { flexShrink: 1 },
  grey: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});
