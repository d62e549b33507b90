/*
 * Renders a confirmation for a bottom sheet: optional back arrow, title and description, one
 * confirming button and an optional cancel link. It holds no state of its own; label, icon and
 * kind of button follow from the props on each render, and presses go to the caller's handlers.
 * The arrow sits outside `DrawerScroll`, so it is not part of the scrolled content.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { ButtonIcon } from '../buttons/ButtonIcon';
import { ButtonLink } from '../buttons/ButtonLink';
import { ButtonText } from '../buttons/ButtonText';
import type { ButtonVariant } from '../buttons/buttonColors';
import { ItemCard } from '../cards/ItemCard';
import { Icon } from '../icons';
import { DrawerScroll } from '../sheet/DrawerScroll';
import { Text } from '../texts/Text';
import { COLORS, MARGIN, PADDING } from '../theme';

/**
 * Further view props go to the outer `View`. The caller's `style` is merged after the drawer's
 * own, so it wins where both set a value.
 */
export interface DeleteDrawerProps extends ViewProps {
  /**
   * Left out when empty, like `description`, so an empty string leaves no blank line.
   */
  title?: string;
  description?: string;
  /**
   * A missing label becomes the translated "delete"; an empty string is kept, because `??`
   * replaces only null and undefined.
   */
  buttonLabel?: string;
  buttonIcon?: string;
  /**
   * The way to get a button without an icon: leaving out `buttonIcon`, or passing undefined,
   * brings back its default "delete".
   */
  hideIcon?: boolean;
  /** "tertiary" renders an `ItemCard`, as in a menu. */
  buttonVariant?: ButtonVariant;
  linkLabel?: string;
  /**
   * Called without arguments: both kinds of button wrap it, so the press event does not reach the
   * caller.
   */
  onDeletePress: () => void;
  /** Without it there is no cancel link. */
  onCloseAction?: () => void;
  /** Without it there is no back arrow. */
  onBackPress?: () => void;
}

/** Asks to confirm an action, by default a deletion. The caller closes the sheet. */
export const DeleteDrawer = ({
  title,
  description,
  buttonLabel,
  buttonIcon = 'delete',
  hideIcon = false,
  buttonVariant = 'primary',
  linkLabel,
  onDeletePress,
  onCloseAction,
  onBackPress,
  style,
  ...others
}: DeleteDrawerProps) => {
  const { t } = useTranslation();
  const label = buttonLabel ?? t('GLOBAL.DELETE');
  // Undefined also works in the `ItemCard` branch, where `Icon` renders nothing without a name.
  const icon = hideIcon ? undefined : buttonIcon;

  return (
    <View {...others} style={[styles.body, style]}>
      {onBackPress && (
        <ButtonIcon iconName="arrow-left" variant="secondary" onPress={onBackPress} style={styles.back} />
      )}
      <DrawerScroll>
        {!!title && (
          <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
            {title}
          </Text>
        )}
        {!!description && <Text customStyle={styles.description}>{description}</Text>}
        {buttonVariant === 'tertiary' ? (
          <ItemCard onPress={() => onDeletePress()} style={styles.button}>
            <View style={styles.cardContent}>
              <Icon name={icon} color="black" />
              <Text type="TEXT_L4" customStyle={styles.cardLabel}>
                {label}
              </Text>
            </View>
          </ItemCard>
        ) : (
          <ButtonText variant={buttonVariant} leftIcon={icon} onPress={() => onDeletePress()} style={styles.button}>
            {label}
          </ButtonText>
        )}
        {onCloseAction && (
          <ButtonLink
            variant="secondary"
            text={linkLabel ?? t('GLOBAL.CANCEL')}
            onPress={onCloseAction}
            style={styles.link}
          />
        )}
      </DrawerScroll>
    </View>
  );
};

/**
 * `flexShrink` lets the body become lower than its content, which leaves `DrawerScroll` something
 * to scroll. The arrow's negative `top` counts from the body's upper edge, so the arrow moves
 * along with the body.
 */
const styles = StyleSheet.create({
  body: { flexShrink: 1, paddingHorizontal: PADDING.DEFAULT },
  // In the sheet's header, opposite its close button.
  back: { position: 'absolute', top: -40, left: 8 },
  title: { textAlign: 'center' },
  description: { marginTop: MARGIN.DEFAULT, textAlign: 'center', color: COLORS.PRIMARY_DARK_BLUE_4 },
  button: { marginTop: 32 },
  cardContent: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  cardLabel: { flexShrink: 1 },
  link: { alignSelf: 'center', marginTop: MARGIN.DEFAULT },
});
