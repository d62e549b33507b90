/*
 * Lays out a remote device as a row with its name, its client id and two icon buttons. It keeps no
 * state and sends nothing: both presses go to the callbacks of the parent, which asks for
 * confirmation and later passes a new `locked` value.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, COLORS, PADDING, Text } from '../../../ui';

interface DeviceSharedCardProps extends ViewProps {
  device: { name?: string; clientId?: string };
  /**
   * The lock icon shows the present state, while the accessibility label names what a press does:
   * a locked device has the closed lock and the title of the unlock drawer.
   */
  locked?: boolean;
  onLockPress: () => void;
  onDeletePress: () => void;
}

/** One remote device of a final user. */
export const DeviceSharedCard = ({
  device,
  locked,
  onLockPress,
  onDeletePress,
  style,
  ...others
}: DeviceSharedCardProps) => {
  const { t } = useTranslation();

  // `style` is taken out of the other props and merged after `styles.row`, so a caller's style
  // adds to the row layout instead of replacing it.
  return (
    <View {...others} style={[styles.row, style]}>
      <View style={styles.texts}>
        <Text type="TEXT_B2" numberOfLines={1}>
          {device.name}
        </Text>
        <Text numberOfLines={1}>ID: {device.clientId}</Text>
      </View>
      <View style={styles.buttons}>
        <ButtonIcon
          iconName={locked ? 'lock' : 'lock-open'}
          iconSize="medium"
          variant="secondary"
          accessibilityLabel={t(locked ? 'UNLOCK_CLIENT_DRAWER.TITLE' : 'LOCK_CLIENT_DRAWER.TITLE')}
          onPress={onLockPress}
          style={styles.button}
        />
        <View style={styles.divider} />
        <ButtonIcon
          iconName="delete"
          iconSize="medium"
          variant="secondary"
          onPress={onDeletePress}
          style={styles.button}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL, paddingVertical: PADDING.SMALL },
  texts: { flex: 1 },
  buttons: { flexDirection: 'row', alignItems: 'center', borderRadius: 8, backgroundColor: COLORS.BG_TEXT_INPUTS },
  button: { width: 44, height: 32 },
  divider: { width: 1, height: 20, backgroundColor: COLORS.PRIMARY_DARK_BLUE_1 },
});
