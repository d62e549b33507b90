/*
 * Draws a card in two layers: the outer `View` takes the style and the remaining props, and the
 * `Touchable` inside takes the press.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { COLORS, Icon, PADDING, Text, Touchable } from '../../../ui';

interface SelectableIconTextCardProps extends ViewProps {
  text?: string;
  iconName?: string;
  /**
   * True by default. It switches the background, the icon and the text together, so that they keep
   * their contrast.
   */
  isDarkTheme?: boolean;
  onPress?: () => void;
}

/** A shortcut: an icon above a few words. */
export const SelectableIconTextCard = memo(
  ({ text, iconName, isDarkTheme = true, onPress, style, ...others }: SelectableIconTextCardProps) => (
    <View {...others} style={[styles.card, isDarkTheme && styles.dark, style]}>
      <Touchable onPress={onPress} style={styles.content}>
        <Icon name={iconName} size="big" color={isDarkTheme ? 'white' : 'black'} />
        <Text type="TEXT_L10" isDarkTheme={isDarkTheme} numberOfLines={2} customStyle={styles.text}>
          {text}
        </Text>
      </Touchable>
    </View>
  ),
);
SelectableIconTextCard.displayName = 'SelectableIconTextCard';

/**
 * The width follows the text between 112 and 156. `flexGrow` lets the touchable part fill a card
 * that its row has stretched.
 */
const styles = StyleSheet.create({
  card: { minWidth: 112, maxWidth: 156, borderRadius: 8, backgroundColor: COLORS.BG_TEXT_INPUTS },
  dark: { backgroundColor: COLORS.BG_CARDS },
  content: { flexGrow: 1, minHeight: 84, alignItems: 'center', gap: PADDING.SMALL, padding: 12 },
  text: { textAlign: 'center' },
});
