/*
 * Draws one notice as a yellow pressable row, an icon beside a title of at most two lines. It
 * holds no state; what a press does comes from the caller.
 */
import { StyleSheet, View } from 'react-native';
import type { Notification } from '../../../domain/records/notices';
import { CircleIcon, COLORS, Text, Touchable, type TouchableProps } from '../../../ui';

interface NotificationHighPriorityCardProps extends Omit<TouchableProps, 'children'> {
  notification: Notification;
}

/**
 * The caller's style comes after the card's own and so wins: UnreadNotices replaces the width of
 * 320 this way. The other touchable props, onPress among them, are passed through unchanged.
 */
export const NotificationHighPriorityCard = ({ notification, style, ...others }: NotificationHighPriorityCardProps) => (
  <Touchable {...others} style={[styles.card, style]}>
    <CircleIcon name="maintenance" color="white" backgroundColor={COLORS.YELLOW_NORMAL} style={styles.badge} />
    <View style={styles.title}>
      <Text type="TEXT_L8" numberOfLines={2}>
        {notification.title}
      </Text>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: 320,
    borderRadius: 10,
    padding: 12,
    backgroundColor: COLORS.YELLOW_LIGHT,
  },
  badge: { width: 40, height: 40 },
  title: { flexShrink: 1, width: '85%' },
});
