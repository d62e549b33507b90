/*
 * Draws a header row: an optional back arrow, a title that takes the free width, then right items
 * and an optional info link. Handlers decide what is there: the arrow and the info link appear
 * only with theirs, and the title can be pressed only with its own. One flag, isTransparent,
 * switches the background and passes the dark theme on to the texts and buttons. The row adds the
 * top inset from its context, so the same header fits a bare screen and a ScreenContainer, where
 * that inset is 0.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '../../i18n/i18n';
import { ButtonIcon } from '../buttons/ButtonIcon';
import { Touchable, touchSlop } from '../controls/Touchable';
import { Icon } from '../icons';
import { Text } from '../texts/Text';
import { COLORS, PADDING } from '../theme';

export interface RightItem {
  icon?: string;
  text?: string;
  /** Accessibility label of an item without a text. */
  spokenName?: string;
  onRightButtonPress?: () => void;
}

export interface SimpleHeaderProps extends ViewProps {
  title?: string;
  titleLines?: number;
  onTitlePress?: () => void;
  /** Without it there is no back arrow. */
  onBackPress?: () => void;
  hasBottomBorder?: boolean;
  /** For use over a dark picture, such as the camera's. */
  isTransparent?: boolean;
  /**
   * One item or a list: both are wrapped in an array and flattened by one level, so a single item
   * becomes a list of one and [] draws nothing.
   */
  rightItems?: RightItem | RightItem[];
  /** Called for a right item that has no `onRightButtonPress` of its own. */
  onRightButtonPress?: () => void;
  /** Without it there is no info link. */
  onLinkPress?: () => void;
  /**
   * Missing or empty, it falls back to the translated GLOBAL.INFO.
   */
  infoText?: string;
}

// At the phone's largest text size, the title would leave no room for anything else.
const LARGEST_TEXT = 1.5;

const InfoLink = ({ text, isDark, onPress }: { text?: string; isDark: boolean; onPress: () => void }) => {
  const { t } = useTranslation();

  return (
    <Touchable onPress={onPress} hitSlop={touchSlop(22)} style={styles.rightItem}>
      <Icon name="info" color={isDark ? 'white' : 'black'} />
      <Text type="TEXT_L6" isDarkTheme={isDark} maxFontSizeMultiplier={LARGEST_TEXT}>
        {text || t('GLOBAL.INFO')}
      </Text>
    </Touchable>
  );
};

/**
 * Draws an item with a text as a touchable label, with its icon in front if it has one, and an
 * item without a text as an icon button.
 */
const RightButton = ({
  icon,
  text,
  spokenName,
  isDark,
  onPress,
}: RightItem & { isDark: boolean; onPress?: () => void }) => {
  // An empty text counts as none and leads to the icon button. The spokenName isn't used here, as
  // the visible text already names the item.
  if (text)
    return (
      <Touchable onPress={onPress} hitSlop={touchSlop(22)} style={styles.rightItem}>
        {icon && <Icon name={icon} color={isDark ? 'white' : 'black'} />}
        <Text type="TEXT_L6" isDarkTheme={isDark} maxFontSizeMultiplier={LARGEST_TEXT}>
          {text}
        </Text>
      </Touchable>
    );
  // The icon name doubles as the test ID, so renaming an icon can break tests. The label is spread
  // in only when it is set, so that no undefined label is passed on.
  return (
    <ButtonIcon
      iconName={icon ?? ''}
      testID={icon ?? 'right-button'}
      {...(spokenName && { accessibilityLabel: spokenName })}
      variant="secondary"
      darkTheme={isDark}
      onPress={onPress}
    />
  );
};

/**
 * The comparison of memo is shallow: a parent that writes its items or handlers inline passes new
 * ones each time, and the header renders again.
 */
export const SimpleHeader = memo(
  ({
    title,
    titleLines = 2,
    onTitlePress,
    onBackPress,
    hasBottomBorder = false,
    isTransparent = false,
    rightItems = [],
    onRightButtonPress,
    onLinkPress,
    infoText,
    style,
    ...others
  }: SimpleHeaderProps) => {
    // With a top inset of 50 the padding is 84, and inside a ScreenContainer it is 34.
    const { top } = useSafeAreaInsets();
    // The double negation turns an empty title into false. React Native can't render a bare
    // string, not even '', inside a View.
    const titleText = !!title && (
      <Text
        type="TEXT_L4"
        role="heading"
        isDarkTheme={isTransparent}
        numberOfLines={titleLines}
        maxFontSizeMultiplier={LARGEST_TEXT}
      >
        {title}
      </Text>
    );

    // Later styles win, so a caller's style can override the padding and background. The title's
    // box is drawn even without a title, because its flex pushes the right items to the far edge.
    // The onPress comes after the item's own props and prefers the item's action to the header's.
    return (
      <View
        {...others}
        style={[
          styles.header,
          { paddingTop: top + PADDING.CONNECTION_STATUS_TOP + 10 },
          isTransparent && styles.transparent,
          hasBottomBorder && styles.border,
          style,
        ]}
      >
        {onBackPress && (
          <ButtonIcon iconName="arrow-left" variant="secondary" darkTheme={isTransparent} onPress={onBackPress} />
        )}
        {onTitlePress ? (
          <Touchable onPress={onTitlePress} hitSlop={touchSlop(44, 40)} style={styles.title}>
            {titleText}
          </Touchable>
        ) : (
          <View style={styles.title}>{titleText}</View>
        )}
        {[rightItems].flat().map((item, position) => (
          <RightButton
            // biome-ignore lint/suspicious/noArrayIndexKey: the items have no identity besides their place
            key={position}
            {...item}
            isDark={isTransparent}
            onPress={item.onRightButtonPress ?? onRightButtonPress}
          />
        ))}
        {onLinkPress && <InfoLink text={infoText} isDark={isTransparent} onPress={onLinkPress} />}
      </View>
    );
  },
);
// The function inside memo is anonymous, so developer tools would have no name to show.
SimpleHeader.displayName = 'SimpleHeader';

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: PADDING.SMALL,
    paddingHorizontal: PADDING.DEFAULT,
    paddingBottom: 5,
    backgroundColor: COLORS.WHITE,
  },
  transparent: { backgroundColor: COLORS.defaultTransparent },
  border: { borderBottomWidth: 1, borderBottomColor: COLORS.SEPARATOR },
  title: { flex: 1, minHeight: 40, justifyContent: 'center' },
  rightItem: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL / 2 },
});
