/*
 * Shows a picture or an icon on a yellow disc, then a heading, a text, a button and an optional
 * link, centred in one column. Unlike in `GenericDrawer`, the button is rendered whatever props
 * are given, and the link depends on its text instead of its handler. View props and `style` reach
 * the inner `View`, not the scroll container.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { ButtonLink } from '../buttons/ButtonLink';
import { ButtonText } from '../buttons/ButtonText';
import { CircleIcon } from '../icons';
import { DrawerScroll } from '../sheet/DrawerScroll';
import { Text } from '../texts/Text';
import { COLORS, PADDING } from '../theme';

interface GenericInfoDrawerProps extends ViewProps {
  title?: string;
  description?: string;
  /**
   * Used only while `picture` is null or undefined; defaults to "info".
   */
  icon?: string;
  /** Replaces the icon on its yellow disc. */
  picture?: ReactNode;
  /**
   * Falls back to the translated "close" when missing; an empty string is kept.
   */
  buttonText?: string;
  buttonIcon?: string;
  /** Called when the button is pressed. The caller closes the drawer. */
  onCloseAction?: () => void;
  /** Without it there is no link. */
  buttonLinkText?: string;
  /**
   * Has no effect without `buttonLinkText`, since that text decides whether the link is rendered.
   */
  onPressButtonLink?: () => void;
}

/** A notice with one button in the bottom sheet. */
export const GenericInfoDrawer = ({
  title,
  description,
  icon = 'info',
  picture,
  buttonText,
  buttonIcon,
  onCloseAction,
  buttonLinkText,
  onPressButtonLink,
  style,
  ...others
}: GenericInfoDrawerProps) => {
  const { t } = useTranslation();

  return (
    <DrawerScroll>
      <View {...others} style={[styles.body, style]}>
        {picture ?? (
          <CircleIcon
            name={icon}
            size="statusXL"
            color="white"
            backgroundColor={COLORS.YELLOW_NORMAL}
            style={styles.badge}
          />
        )}
        <Text type="TEXT_H4" role="heading" customStyle={styles.text}>
          {title}
        </Text>
        <Text customStyle={styles.text}>{description}</Text>
        <ButtonText leftIcon={buttonIcon} onPress={onCloseAction} style={styles.button}>
          {buttonText ?? t('GLOBAL.CLOSE')}
        </ButtonText>
        {!!buttonLinkText && <ButtonLink darkTheme text={buttonLinkText} onPress={onPressButtonLink} />}
      </View>
    </DrawerScroll>
  );
};

/**
 * The badge's size overrides the one that `Icon` works out: "statusXL" is 48, plus 10 for the disc
 * gives 58, and this style widens the disc to 70 while the drawing stays 48.
 */
const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: PADDING.DEFAULT, paddingTop: 20, paddingHorizontal: PADDING.DEFAULT },
  badge: { width: 70, height: 70 },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: PADDING.DEFAULT },
});
