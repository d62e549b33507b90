/*
 * Draws a coloured card with an icon on a disc, texts, links and an optional busy indicator. The
 * type picks the colours and the default icon from LOOKS, and withClose picks one of two layouts:
 * icon and close button above the texts, or icon and texts side by side. Both layouts put their
 * content into Body, which is pressable only when it gets a handler. The card keeps no state;
 * presses go to the caller's callbacks.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ButtonIcon } from '../buttons/ButtonIcon';
import { ButtonLink } from '../buttons/ButtonLink';
import { aroundControls, Touchable, touchSlop } from '../controls/Touchable';
import { CircleIcon } from '../icons';
import { CircularProgressIndicator } from '../progress/CircularProgressIndicator';
import { Text } from '../texts/Text';
import { textStyles } from '../texts/textStyles';
import { COLORS, type Color, PADDING } from '../theme';

/**
 * ground fills the whole card, disc only the circle behind the white icon.
 */
interface Look {
  ground: Color;
  disc: Color;
  icon: string;
}

const GREY: Look = { ground: COLORS.BG_GREY, disc: COLORS.PRIMARY_DARK_BLUE_2, icon: 'info' };
const GREEN: Look = { ground: COLORS.BG_GREEN, disc: COLORS.GREEN_NORMAL, icon: 'success-icon' };
const ORANGE: Look = { ground: COLORS.BG_ORANGE, disc: COLORS.YELLOW_NORMAL, icon: 'warning-icon' };
const RED: Look = { ground: COLORS.BG_RED, disc: COLORS.RED_NORMAL, icon: 'error-icon' };
const UNKNOWN: Look = { ...GREY, disc: COLORS.YELLOW_NORMAL };

/**
 * The keys are the allowed values of NotificationCardType, so a new entry here extends the type as
 * well. The two support entries keep the colours of a warning and an error and change only the
 * icon.
 */
const LOOKS = {
  info: GREY,
  success: GREEN,
  warning: ORANGE,
  error: RED,
  'support-open': { ...ORANGE, icon: 'question' },
  'support-closed': { ...RED, icon: 'question' },
};

export type NotificationCardType = keyof typeof LOOKS;

export interface NotificationCardProps {
  type?: NotificationCardType;
  customIcon?: string;
  /** Applies only together with `withClose`. */
  customIconStyle?: StyleProp<ViewStyle>;
  /** Puts the text under a row with the icon and a close button. */
  withClose?: boolean;
  title?: string;
  subtitle?: string;
  linkText?: string;
  onLinkPress?: () => void;
  /** Applies only together with `withClose`. */
  secondLinkText?: string;
  onSecondLinkPress?: () => void;
  /**
   * Hides both links, even when their texts are given.
   */
  hideLink?: boolean;
  /**
   * Used only together with withClose, where the close button is shown with or without this
   * handler.
   */
  onClosePress?: () => void;
  /** Shows a busy indicator. */
  loader?: boolean;
  /**
   * Called by a press on the body and, for "support-closed", by the title, which is a link there
   * and works even while the body is not pressable.
   */
  onCardPress?: () => void;
  /** Style of the card's body. Applies only without `withClose`. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Without `withClose`, the body is pressable only when this is false. */
  touchabledDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface BodyProps {
  onPress?: () => void;
  /**
   * Tells whether the children contain controls of their own. A pressable body then gets
   * aroundControls, without which a screen reader on iOS could not reach them.
   */
  hasControls: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The children arrive with the other props. aroundControls is spread after them so that its
 * settings win. touchSlop(44, 24) adds nothing at the sides and (44 - 24) / 2 = 10 above and
 * below.
 */
const Body = ({ onPress, hasControls, ...others }: BodyProps) =>
  onPress ? (
    <Touchable {...others} {...(hasControls && aroundControls)} hitSlop={touchSlop(44, 24)} onPress={onPress} />
  ) : (
    <View {...others} />
  );

/** A notice in a page. Toasts use the same card. */
export const NotificationCard = memo(
  ({
    type = 'info',
    customIcon,
    customIconStyle,
    withClose = false,
    title,
    subtitle,
    linkText,
    onLinkPress,
    secondLinkText,
    onSecondLinkPress,
    hideLink = false,
    onClosePress,
    loader = false,
    onCardPress,
    containerStyle,
    touchabledDisabled = true,
    style,
  }: NotificationCardProps) => {
    // The fallback is for values that get past the type check at run time, such as null, because
    // the default "info" replaces only undefined.
    const { ground, disc, icon } = LOOKS[type] ?? UNKNOWN;
    // An empty text counts as no link. The result also decides hasControls in the layout without a
    // close button, so a body without inner controls stays one element for screen readers.
    const hasLink = !hideLink && !!linkText;

    const iconOnDisc = (
      <CircleIcon
        name={customIcon || icon}
        size="small"
        color="white"
        backgroundColor={disc}
        style={[styles.disc, withClose && customIconStyle]}
      />
    );
    const texts = (
      <>
        {type === 'support-closed' ? (
          <ButtonLink
            type="underlined"
            variant="secondary"
            text={title}
            textStyle={textStyles.text_b5}
            onPress={onCardPress}
          />
        ) : (
          !!title && <Text type="TEXT_B5">{title}</Text>
        )}
        {!!subtitle && (
          <Text type="TEXT_L11" customStyle={styles.subtitle}>
            {subtitle}
          </Text>
        )}
      </>
    );

    // With withClose the body gets onCardPress whatever touchabledDisabled says. In the other
    // layout, merely passing a containerStyle also changes the text block: it gets a top margin
    // and no longer stretches beside the icon. The busy indicator stands after Body, so it is not
    // part of the pressable area.
    return (
      <View style={[styles.card, { backgroundColor: ground }, style]}>
        {withClose ? (
          <Body hasControls onPress={onCardPress}>
            <View style={styles.topRow}>
              {iconOnDisc}
              <ButtonIcon
                iconName="close"
                iconSize="medium"
                variant="secondary"
                style={styles.close}
                onPress={onClosePress}
              />
            </View>
            {texts}
            {hasLink && <ButtonLink variant="secondary" text={linkText} style={styles.link} onPress={onLinkPress} />}
            {!hideLink && !!secondLinkText && (
              <ButtonLink variant="secondary" text={secondLinkText} style={styles.link} onPress={onSecondLinkPress} />
            )}
          </Body>
        ) : (
          <Body
            hasControls={hasLink || type === 'support-closed'}
            onPress={touchabledDisabled ? undefined : onCardPress}
            style={[styles.row, containerStyle]}
          >
            {iconOnDisc}
            <View style={containerStyle ? styles.textUnderIcon : styles.textBesideIcon}>
              {texts}
              {hasLink && <ButtonLink type="underlined" variant="secondary" text={linkText} onPress={onLinkPress} />}
            </View>
          </Body>
        )}
        {loader && (
          <CircularProgressIndicator
            size={20}
            strokeWidth={2}
            strokeColor={COLORS.RED_DARK}
            style={styles.busyIndicator}
          />
        )}
      </View>
    );
  },
);
NotificationCard.displayName = 'NotificationCard';

const styles = StyleSheet.create({
  card: { padding: PADDING.DEFAULT, borderRadius: 10 },
  topRow: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 11 },
  row: { flexDirection: 'row', paddingRight: 24 },
  disc: { width: 24, height: 24 },
  close: { width: 24, height: 24 },
  textBesideIcon: { flex: 1, alignSelf: 'center', marginLeft: 11 },
  textUnderIcon: { marginTop: 10 },
  subtitle: { color: COLORS.PRIMARY_DARK_BLUE_4 },
  link: { marginTop: 14 },
  busyIndicator: { alignSelf: 'flex-start', marginTop: 10 },
});
