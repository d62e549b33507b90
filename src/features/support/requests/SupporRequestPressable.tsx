/*
 * Draws one ticket as a pressable row: an icon, the site name, the other party, a status pill and,
 * at the end, an arrow or a switch. The role decides who is named, so a technician reads the
 * owner's name and any other role reads the technician's. A press hands the whole ticket back to
 * the caller, and the remaining touchable props, such as `disabled`, go straight to the row.
 */
import { StyleSheet, View } from 'react-native';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import type { Ticket } from '../../../domain/records/tickets';
import { useTranslation } from '../../../i18n/i18n';
import { CircleIcon, COLORS, Icon, PADDING, Text, ToggleSwitch, Touchable, type TouchableProps } from '../../../ui';
import { ColoredButtonSupportRequestStatus } from '../ColoredButtonSupportRequestStatus';
import { ownerNameOf, requestPill, technicianNameOf } from '../requestState';

interface SupporRequestPressableProps extends Omit<TouchableProps, 'children' | 'onPress'> {
  item: Ticket;
  onPress?: (ticket: Ticket) => void;
  /** Shows a switch in place of the arrow, and does not name the other party. */
  isToggle?: boolean;
  /**
   * The switch only displays this value. It gets no change handler of its own, so a reaction to a
   * press has to come from the row's `onPress`.
   */
  toggleValue?: boolean;
  toggleDisabled?: boolean;
}

/** A support request as a row of a list. */
export const SupporRequestPressable = ({
  item,
  onPress,
  isToggle = false,
  toggleValue,
  toggleDisabled,
  style,
  ...others
}: SupporRequestPressableProps) => {
  const { t } = useTranslation();
  const { isTechnician } = useRoleProvider();
  const otherParty = isTechnician
    ? `${t('GLOBAL.OWNER')}: ${ownerNameOf(item)}`
    : `${t('GLOBAL.TECHNICIAN')}: ${technicianNameOf(item)}`;

  // `onPress` and `style` are kept out of `others` because the row changes both: the first is
  // wrapped to pass the ticket, and the second is merged after `styles.row`, where the caller's
  // values win.
  return (
    <Touchable {...others} onPress={() => onPress?.(item)} style={[styles.row, style]}>
      <CircleIcon
        name="connessa"
        size="big"
        color="bluette"
        backgroundColor={COLORS.BG_LIGHT_BLUE}
        style={styles.badge}
      />
      <View style={styles.texts}>
        <Text type="TEXT_L5" numberOfLines={2}>
          {item.siteName}
        </Text>
        {!isToggle && <Text type="TEXT_L11">{otherParty}</Text>}
        <ColoredButtonSupportRequestStatus {...requestPill(t, item.flagClosed)} />
      </View>
      {isToggle ? (
        <ToggleSwitch value={toggleValue} disabled={toggleDisabled} />
      ) : (
        <Icon name="forward" color="black" />
      )}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.DEFAULT, paddingVertical: 12 },
  badge: { width: 48, height: 36 },
  texts: { flex: 1, gap: 4 },
});
