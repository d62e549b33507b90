/*
 * Shows the latest unread notices as a row of cards that scrolls sideways, and nothing when there
 * are none. A press opens the detail screen with the whole notice as a parameter.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { MARGIN, PADDING } from '../../../ui';
import { getUnreadNotices } from './home.selectors';
import { NotificationHighPriorityCard } from './NotificationHighPriorityCard';

/**
 * The selector puts the latest first, so with nine unread notices the three oldest are left out.
 */
const MOST_CARDS = 6;

export const UnreadNotices = () => {
  const { navigate } = useNavigation<MainStackNavigation>();
  const notices = useAppSelector(getUnreadNotices);
  // A single card fills the width between the margins and does not scroll. Several take 92 % of it
  // each, so that more of the next one comes into view: with 360 between the margins a card is
  // 331.2 wide.
  const fullWidth = useWindowDimensions().width - 2 * MARGIN.DEFAULT;
  const isAlone = notices.length === 1;

  if (!notices.length) return null;
  return (
    <ScrollView
      horizontal
      bounces={false}
      overScrollMode="never"
      scrollEnabled={!isAlone}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.cards}
    >
      {notices.slice(0, MOST_CARDS).map((notification) => (
        <NotificationHighPriorityCard
          key={notification.notificationId}
          notification={notification}
          onPress={() => navigate(MainStackScreen.NOTIFICATION_DETAIL, { notification })}
          style={[styles.card, { width: isAlone ? fullWidth : 0.92 * fullWidth }]}
        />
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  cards: { paddingHorizontal: PADDING.DEFAULT },
  card: { marginTop: 20, marginRight: 20 },
});
