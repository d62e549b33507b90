/*
 * Draws one installation in a list, either as a card that can be pressed or as a line with a
 * switch. The exported component only chooses the form by `isToggle` and hands all other props on.
 * Both forms share the badge and the name, report a press with the whole installation, and keep no
 * state, so what they show follows entirely from the props.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Installation } from '../../domain/records/installations';
import { useTranslation } from '../../i18n/i18n';
import {
  CircleIcon,
  COLORS,
  Icon,
  type IconProps,
  PADDING,
  Text,
  ToggleSwitch,
  Touchable,
  type TouchableProps,
} from '../../ui';
import { ColoredButtonSupportRequestStatus } from './ColoredButtonSupportRequestStatus';
import { ColoredInstallationAlreadyAssociatedtStatus } from './ColoredInstallationAlreadyAssociatedtStatus';

/**
 * The touchable's own `onPress` and `disabled` are taken out, since `onPress` has a different
 * signature here.
 */
interface RowProps extends Omit<TouchableProps, 'children' | 'onPress' | 'disabled'> {
  item: Installation;
  /**
   * Gets the installation rather than the press event, so a list can pass one stable function to
   * all its rows.
   */
  onPress?: (installation: Installation) => void;
  disabled?: boolean;
}

interface CardProps extends RowProps {
  /**
   * Adds a second badge, with the share icon, next to the first.
   */
  isShared?: boolean;
  /** "open" for an open support request, any other text for a closed one. */
  hasSupportRequest?: string;
  subtitle?: string;
  /** The card cannot be pressed. */
  onlyRead?: boolean;
}

interface SwitchRowProps extends RowProps {
  /**
   * The state comes from outside: a press does not flip the switch until the parent passes a new
   * value.
   */
  toggleValue?: boolean;
  /** Shows the technician's name in place of the switch. */
  isAssociatedToAnotherTechnician?: boolean;
  /**
   * Inserted into the translated text of the pill; used only together with the flag above.
   */
  technicianData?: string;
}

/**
 * Accepts the props of both forms at once; the type does not tie them to the value of `isToggle`.
 */
interface InstallationPressableProps extends CardProps, SwitchRowProps {
  /** Shows a switch instead of a card that opens the installation. */
  isToggle?: boolean;
}

// The list reuses its rows while it scrolls. Icons and texts that stay the same must not re-render, so none of these
// components gets a prop that is a new object on each render.
const Badge = (icon: IconProps) => <CircleIcon {...icon} backgroundColor={COLORS.BG_LIGHT_BLUE} />;

/**
 * Cuts long names after two lines with an ellipsis, which keeps the rows at a similar height.
 */
const Name = ({ children }: { children: string }) => (
  <Text type="TEXT_L5" numberOfLines={2} ellipsizeMode="tail">
    {children}
  </Text>
);

/**
 * `disabled` and `onlyRead` both block the press, but only `disabled` dims the card, and only
 * `onlyRead` removes the forward arrow. The computed `disabled` and `onPress` follow the spread of
 * `others`, so nothing in there can replace them. The caller's `style` comes last and overrides
 * the card's own.
 */
const InstallationCard = ({
  item,
  onPress,
  disabled = false,
  isShared = false,
  hasSupportRequest,
  subtitle,
  onlyRead = false,
  style,
  ...others
}: CardProps) => {
  const { t } = useTranslation();
  // "open" gives the pending pill and "close" the closed one. Whether there is a pill at all is
  // tested against undefined, so an empty string would also show as closed.
  const isOpen = hasSupportRequest === 'open';

  return (
    <Touchable
      {...others}
      disabled={onlyRead || disabled}
      onPress={() => onPress?.(item)}
      style={[styles.card, disabled && styles.disabled, style]}
    >
      <View style={styles.marks}>
        <Badge
          name={item.isLocal ? 'local' : 'connessa'}
          size="small"
          color={item.createdOffline || item.editedOffline ? 'red' : 'bluette'}
          style={styles.badge}
          accessibilityLabel={t(
            item.isLocal ? 'INSTALLATIONS_FILTERS.CONNECTION_ITEM_TWO' : 'INSTALLATIONS_FILTERS.CONNECTION_ITEM_ONE',
          )}
        />
        {isShared && (
          <Badge
            name="share"
            size="small"
            color="bluette"
            style={styles.badge}
            accessibilityLabel={t('USER_CARD.SHARED')}
          />
        )}
        {hasSupportRequest !== undefined && (
          <ColoredButtonSupportRequestStatus
            variant={isOpen ? 'progress' : 'closed'}
            text={t(isOpen ? 'SUPPORT_REQUEST_DRAWER.PENDING' : 'SUPPORT_REQUEST_DRAWER.CLOSED')}
            style={styles.request}
          />
        )}
      </View>
      <View style={styles.line}>
        <View style={styles.texts}>
          <Name>{item.name}</Name>
          {!!subtitle && <Text type="TEXT_L11">{subtitle}</Text>}
        </View>
        {!onlyRead && <Icon name="forward" color="black" />}
      </View>
    </Touchable>
  );
};

/**
 * Unlike the card, the row itself cannot be pressed; only the switch can. If another technician
 * has the installation, the pill appears and the switch is not rendered, so there is nothing to
 * press.
 */
const InstallationSwitch = ({
  item,
  onPress,
  disabled = false,
  toggleValue = false,
  isAssociatedToAnotherTechnician = false,
  technicianData = '',
  style,
  ...others
}: SwitchRowProps) => {
  const { t } = useTranslation();

  // The outer touchable carries the role, the checked state and the name for screen readers, and
  // handles the press. The inner `ToggleSwitch` is only the picture, hidden from them so that the
  // control is not announced twice.
  return (
    <View {...others} style={[styles.line, disabled && styles.disabled, style]}>
      <Badge
        name={item.isLocal ? 'profile' : 'connessa'}
        size="big"
        color={(item.createdOffline ?? item.editedOffline) ? 'gray' : 'bluette'}
        style={styles.bigBadge}
      />
      <View style={styles.texts}>
        <Name>{item.name}</Name>
        {isAssociatedToAnotherTechnician && (
          <ColoredInstallationAlreadyAssociatedtStatus
            variant="associated"
            text={t('MODIFY_ASSOCIATED_INSTALLATION.ALREADY_ASSOCIATED', { technicianData })}
          />
        )}
      </View>
      {!isAssociatedToAnotherTechnician && (
        <Touchable
          role="switch"
          aria-checked={toggleValue}
          accessibilityLabel={item.name}
          onPress={() => onPress?.(item)}
          style={styles.switch}
        >
          <ToggleSwitch value={toggleValue} aria-hidden />
        </Touchable>
      )}
    </View>
  );
};

/** An installation as a row of a list: a card that leads to it, or a switch. */
export const InstallationPressable = memo(({ isToggle = false, ...row }: InstallationPressableProps) =>
  isToggle ? <InstallationSwitch {...row} /> : <InstallationCard {...row} />,
);
// `memo` compares props by identity: a changed installation must arrive as a new object, because
// one altered in place would not be drawn again.
InstallationPressable.displayName = 'InstallationPressable';

/**
 * `texts` takes the free width, which pushes the arrow or switch to the end of the line.
 * `marginLeft: 'auto'` does the same for the request pill among the marks. The minimum height of
 * 44 gives the switch a larger area to touch than its picture.
 */
const styles = StyleSheet.create({
  card: { gap: PADDING.SMALL, paddingVertical: 12 },
  disabled: { opacity: 0.5 },
  marks: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: PADDING.SMALL },
  badge: { width: 36, height: 24 },
  bigBadge: { width: 48, height: 36 },
  request: { marginLeft: 'auto', alignSelf: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: PADDING.DEFAULT },
  texts: { flex: 1, gap: 2 },
  switch: { minHeight: 44, justifyContent: 'center' },
});
