/*
 * Draws a card with a large icon in the background and, above it, a title, a subtitle, an optional
 * link and an optional arrow. The content is one Touchable for the card's press, and the link
 * inside it has a handler of its own. isDarkTheme switches the text and link colours together, but
 * leaves the card's background to the caller's style.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ButtonLink } from '../buttons/ButtonLink';
import { aroundControls, Touchable } from '../controls/Touchable';
import { CircleIcon, Icon } from '../icons';
import { Text } from '../texts/Text';
import { COLORS, PADDING } from '../theme';
import { Card } from './Card';

/**
 * An empty `link` counts as none: the check converts it to a boolean, since React Native does not
 * accept a bare string outside a Text.
 */
interface InfoQiroCardProps {
  title?: string;
  subtitle?: string;
  /** Text of a link under the subtitle. */
  link?: string;
  /**
   * If left out, the Touchable around the content is disabled.
   */
  onCardPress?: () => void;
  onLinkPress?: () => void;
  /** Shows an arrow. */
  hasButton?: boolean;
  /**
   * Any name but the default logo is drawn at 0.35 opacity. The logo keeps full opacity only while
   * isDarkTheme is true.
   */
  backgroundIcon?: string;
  /** Light texts, for the card's default dark background. */
  isDarkTheme?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Serves both as the default icon and as the name the fading rule compares with, so the two cannot
 * drift apart.
 */
const LOGO = 'qiro-medium-logo';

/** The maker's card for help, training and news. */
export const InfoQiroCard = memo(
  ({
    title,
    subtitle,
    link,
    onCardPress,
    onLinkPress,
    hasButton = true,
    backgroundIcon = LOGO,
    isDarkTheme = true,
    style,
  }: InfoQiroCardProps) => (
    <Card withShadow={false} style={[styles.card, style]}>
      <Icon
        name={backgroundIcon}
        size={BACKGROUND_SIZE}
        // The icon lies under the texts, so it is faded. On the dark background the logo's own colour is faint enough.
        style={[styles.background, (backgroundIcon !== LOGO || !isDarkTheme) && styles.faint]}
      />
      <Touchable {...(link && aroundControls)} disabled={!onCardPress} onPress={onCardPress} style={styles.content}>
        <View style={hasButton ? styles.textsBesideArrow : styles.texts}>
          <Text type="TEXT_B1" customStyle={{ color: isDarkTheme ? COLORS.BG_QIRO : COLORS.PRIMARY_DARK_BLUE_5 }}>
            {title}
          </Text>
          <Text type="TEXT_L11" customStyle={{ color: isDarkTheme ? COLORS.BG_WHITE : COLORS.PRIMARY_DARK_BLUE_5 }}>
            {subtitle}
          </Text>
          {!!link && (
            <ButtonLink
              type="underlined"
              customColor={isDarkTheme ? 'white' : 'black'}
              text={link}
              style={styles.link}
              onPress={onLinkPress}
            />
          )}
        </View>
        {hasButton && (
          <CircleIcon
            name="arrow-right"
            size="big"
            color="black"
            backgroundColor={COLORS.BG_WHITE}
            style={styles.arrow}
          />
        )}
      </Touchable>
    </Card>
  ),
);
InfoQiroCard.displayName = 'InfoQiroCard';

/**
 * Read only when the card renders, after the module has loaded, so it can be declared below the
 * component.
 */
const BACKGROUND_SIZE = 120;

/**
 * The background icon is positioned absolutely and takes no room from the texts; the card clips
 * whatever passes its edge. At 120 it fits within the minimum height of 126. The texts take 75% of
 * the width beside an arrow, which leaves a quarter for its 30, and `top` moves the arrow 20 below
 * the centred position.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 126,
    paddingVertical: PADDING.DEFAULT,
    paddingHorizontal: 14,
    overflow: 'hidden',
    backgroundColor: COLORS.BG_QIRO_DARK_BLUE,
  },
  background: { position: 'absolute', right: 0, bottom: 0, borderRadius: 0 },
  faint: { opacity: 0.35 },
  content: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { flex: 1 },
  textsBesideArrow: { width: '75%' },
  link: { marginTop: 14 },
  arrow: { top: 20, width: 30, height: 30 },
});
