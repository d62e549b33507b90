import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS, PADDING, Picture, Text, Touchable } from '../../ui';
import { TYPE_CARD_GRID, typeCardPictures } from './typeCardPictures';

interface TypeCardProps {
  onPress?: () => void;
  disabled?: boolean;
  selected?: boolean;
  /** The picture on the card */
  type?: string;
  /** For a card on a dark screen */
  darkTheme?: boolean;
  title?: string;
  subtitle?: string;
  style?: StyleProp<ViewStyle>;
}

const pictureOf = (type: string, selected: boolean, darkTheme: boolean): keyof typeof typeCardPictures => {
  switch (type) {
    case 'administrator':
    case 'installator':
      if (!selected) return `${type}-not-selected`;
      return darkTheme ? `${type}-selected-blue` : `${type}-selected`;
    case 'connected':
    case 'local':
      return type;
    case 'vyka-qirokey':
      return 'qirokey';
    case 'vyka-sms':
      return 'sim';
    default:
      return 'installator-selected-blue';
  }
};

/** One of the large cards from which the user chooses on a screen. */
export const TypeCard = memo(
  ({
    onPress,
    disabled = false,
    selected = false,
    type = 'installator',
    darkTheme = false,
    title,
    subtitle,
    style,
  }: TypeCardProps) => {
    const isDark = selected && !darkTheme;

    return (
      <Touchable
        aria-selected={selected}
        disabled={disabled}
        onPress={onPress}
        style={[
          styles.card,
          selected && (darkTheme ? styles.selectedOnDark : styles.selected),
          disabled && styles.disabled,
          style,
        ]}
      >
        <View style={styles.texts}>
          <Text type="TEXT_L5" isDarkTheme={isDark}>
            {title}
          </Text>
          <Text type="TEXT_L11" isDarkTheme={isDark}>
            {subtitle}
          </Text>
        </View>
        <Picture
          drawing={typeCardPictures[pictureOf(type, selected, darkTheme)]}
          viewBox={TYPE_CARD_GRID}
          width={96}
          height={96}
          style={styles.picture}
        />
      </Touchable>
    );
  },
);
TypeCard.displayName = 'UserTypeCard';

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: PADDING.DEFAULT,
    padding: PADDING.DEFAULT,
    borderRadius: 8,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  selected: { backgroundColor: COLORS.PRIMARY_DARK_BLUE_6 },
  selectedOnDark: { backgroundColor: COLORS.BG_LIGHT_BLUE },
  disabled: { opacity: 0.5 },
  texts: { flex: 1, gap: PADDING.SMALL / 2 },
  picture: { alignSelf: 'flex-end' },
});
