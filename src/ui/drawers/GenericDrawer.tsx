/*
 * Lays out a bottom sheet's notice from top to bottom: icon with optional badge, title, up to
 * three descriptions, button and link. Every part is optional and leaves no gap when its prop is
 * missing. The handlers decide whether the button and the link exist, while the texts only label
 * them. The component is memoised, so a caller that builds new handlers or a new `circleIcon`
 * object on each render causes a new render here too.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { ButtonLink } from '../buttons/ButtonLink';
import { ButtonText } from '../buttons/ButtonText';
import { Icon, type IconProps } from '../icons';
import { DrawerScroll } from '../sheet/DrawerScroll';
import { Text } from '../texts/Text';
import { COLORS, PADDING } from '../theme';
import { IconStatusTag } from './IconStatusTag';

export interface GenericDrawerProps {
  /**
   * An empty string counts as missing, here and in the three descriptions.
   */
  title?: string;
  description?: string;
  subDescription?: string;
  thirdDescription?: string;
  /**
   * Spread after the defaults, so its own `size`, `color` or `backgroundColor` replaces them.
   * Without this prop the badge is not shown either, even with `hasBadge`.
   */
  circleIcon?: IconProps;
  /** Adds an error badge to the icon. */
  hasBadge?: boolean;
  /**
   * Does not bring up the button by itself. With `onButtonPress` but no text, the label is the
   * translated "continue".
   */
  buttonText?: string;
  /**
   * Does not bring up the link by itself. With `onLinkPress` but no text, the label is the
   * translated "cancel".
   */
  linkText?: string;
  leftButtonIcon?: string;
  rightButtonIcon?: string;
  /** Without it there is no button. The caller closes the drawer. */
  onButtonPress?: () => void;
  /** Without it there is no link. The caller closes the drawer. */
  onLinkPress?: () => void;
}

/** The usual content of a notice or a question in the bottom sheet. */
export const GenericDrawer = memo(
  ({
    title,
    description,
    subDescription,
    thirdDescription,
    circleIcon,
    hasBadge = false,
    buttonText,
    linkText,
    leftButtonIcon,
    rightButtonIcon,
    onButtonPress,
    onLinkPress,
  }: GenericDrawerProps) => {
    const { t } = useTranslation();

    return (
      <DrawerScroll contentContainerStyle={[styles.body, !buttonText && !linkText && styles.withoutButtons]}>
        {circleIcon && (
          <View style={styles.icon}>
            <Icon size="statusBig" color="black" backgroundColor={COLORS.BG_TEXT_INPUTS} {...circleIcon} />
            {hasBadge && <IconStatusTag status="error" size="statusSmall" style={styles.badge} />}
          </View>
        )}
        {!!title && (
          <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
            {title}
          </Text>
        )}
        {!!description && <Text customStyle={styles.description}>{description}</Text>}
        {!!subDescription && <Text customStyle={[styles.description, styles.further]}>{subDescription}</Text>}
        {!!thirdDescription && <Text customStyle={[styles.description, styles.further]}>{thirdDescription}</Text>}
        {onButtonPress && (
          <ButtonText
            leftIcon={leftButtonIcon}
            rightIcon={rightButtonIcon}
            onPress={onButtonPress}
            style={styles.button}
          >
            {buttonText ?? t('GLOBAL.CONTINUE')}
          </ButtonText>
        )}
        {onLinkPress && (
          <ButtonLink darkTheme text={linkText ?? t('GLOBAL.CANCEL')} onPress={onLinkPress} style={styles.link} />
        )}
      </DrawerScroll>
    );
  },
);
// `memo` receives an anonymous arrow function, so React's developer tools would have no name to
// show.
GenericDrawer.displayName = 'GenericDrawer';

/**
 * The badge's `left` fits the default icon: "statusBig" is 40 wide and its disc adds 10, which
 * makes 50. The badge is 24 wide, so from 37 it reaches 61 and stands out 11 on the right. A
 * `circleIcon` with another size needs another offset.
 */
const styles = StyleSheet.create({
  body: { paddingHorizontal: PADDING.DEFAULT },
  withoutButtons: { paddingBottom: 20 },
  icon: { alignSelf: 'center', marginTop: 40 },
  badge: { position: 'absolute', left: 37 },
  title: { marginVertical: 16, textAlign: 'center', color: COLORS.PRIMARY_DARK_BLUE_5 },
  description: { textAlign: 'center', color: COLORS.PRIMARY_DARK_BLUE_4 },
  further: { marginTop: 8 },
  button: { marginTop: 40 },
  link: { alignSelf: 'center', marginTop: 16 },
});
