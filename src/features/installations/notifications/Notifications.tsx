/*
 * Lists the notices and opens the pressed one in the detail screen. The hook delivers them already
 * in display order, together with the refresh state and function that drive pull to refresh. The
 * pressed notice travels as a whole in the navigation parameters, so the detail screen needs no
 * lookup by id.
 */
import { FlatList, StyleSheet } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import { RefreshControl } from '../../../platform/refreshControl';
import { COLORS, EmptySearch, PADDING, ScreenContainer, Separator, SimpleHeader } from '../../../ui';
import { NotificationItem } from './NotificationItem';
import { useNotifications } from './useNotifications';

/**
 * Declared outside the screen so that it remains the same component between renders; an inline one
 * would be a new type each time, and React would remount the separators.
 */
const Line = () => <Separator style={styles.line} />;

/** The notices that the cloud sends to all users, the latest first. */
export const Notifications = ({ navigation }: MainStackProps<MainStackScreen.NOTIFICATIONS>) => {
  const { t } = useTranslation();
  const { notices, isRefreshing, refresh } = useNotifications();

  // List keys must be strings, hence the conversion of the id. With no notices, a text takes the
  // place of the list.
  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader title={t('GLOBAL.NOTIFICATIONS')} onBackPress={navigation.goBack} />}
    >
      {notices.length ? (
        <FlatList
          data={notices}
          keyExtractor={({ notificationId }) => String(notificationId)}
          renderItem={({ item }) => (
            <NotificationItem
              item={item}
              onPress={() => navigation.navigate(MainStackScreen.NOTIFICATION_DETAIL, { notification: item })}
            />
          )}
          ItemSeparatorComponent={Line}
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
        />
      ) : (
        <EmptySearch text={t('NO_NOTIFICATIONS')} />
      )}
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  list: { padding: PADDING.DEFAULT },
  line: { backgroundColor: COLORS.SEPARATOR },
});
