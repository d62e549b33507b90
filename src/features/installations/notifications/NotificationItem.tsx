/*
 * Draws one row of the notice list: a badge, the title and, if the date can be read, a line
 * telling how old the notice is.
 */
import { StyleSheet, View } from 'react-native';
import type { Notification } from '../../../domain/records/notices';
import { useTranslation } from '../../../i18n/i18n';
import { CircleIcon, COLORS, PADDING, Text, Touchable, type TouchableProps } from '../../../ui';
import { noticeAge } from './noticeAge';

/**
 * The row supplies its own children, so callers may pass the other touchable props, such as
 * onPress, but not those.
 */
interface NotificationItemProps extends Omit<TouchableProps, 'children'> {
  item: Notification;
}

export const NotificationItem = ({ item: { title, startAt }, style, ...others }: NotificationItemProps) => {
  const { t } = useTranslation();
  // The age is worked out against the clock at each render. It is undefined for a missing or
  // invalid date, and then the second line is left out.
  const age = startAt ? noticeAge(startAt) : undefined;

  return (
    <Touchable {...others} style={[styles.row, style]}>
      <CircleIcon name="maintenance" size="small" backgroundColor={COLORS.BG_LIGHT_BLUE} style={styles.badge} />
      <View style={styles.texts}>
        <Text type="TEXT_L8">{title}</Text>
        {age && (
          <Text type="TEXT_L11" customStyle={styles.age}>
            {t(age.key, { time: age.time })}
          </Text>
        )}
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.DEFAULT, paddingVertical: PADDING.SMALL },
  badge: { width: 32, height: 32 },
  texts: { flex: 1 },
  age: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});
