/*
 * Shows up to two counters side by side, each leading to the list it counts. Both numbers come
 * straight from the store, and the offline setting decides whether the ticket card exists and
 * which look the key card takes.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { getLocalQiroKeys } from '../../../local/qiroKey/qiroKey.selectors';
import { areTicketsKnown, getTickets } from '../../support/tickets.selectors';
import { DashboardCard } from '../DashboardCard';

/** How many support requests the user has, and how many QIRO KEYs the phone knows. */
export const ProfileCards = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<MainStackNavigation>();
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  // While the tickets are not known the value is undefined rather than 0, so the card can tell
  // "not loaded" from "no requests". Three known tickets give 3, and a known empty list gives 0.
  const tickets = useAppSelector((state) => (areTicketsKnown(state) ? getTickets(state).length : undefined));
  // Counting inside the selector makes the result a plain number, so a store change that leaves
  // the count the same does not re-render the cards.
  const keys = useAppSelector((state) => Object.keys(getLocalQiroKeys(state)).length);

  return (
    <View style={styles.cards}>
      {!isOffline && (
        <DashboardCard
          type="user-profile-tickets"
          value={tickets}
          title={t('HOME.DASHBOARD_CARD.ANSWERED_TICKETS')}
          onPress={() => navigate(MainStackScreen.TICKETS_STACK, { screen: TicketsStackScreen.SUPPORT_REQUEST })}
          style={styles.card}
        />
      )}
      <DashboardCard
        type={isOffline ? 'user-profile-qirokey-offline' : 'user-profile-qirokey'}
        value={keys}
        title={t('QIRO_KEY_LIST.TITLE')}
        onPress={() => navigate(MainStackScreen.QIRO_KEY_LIST)}
        style={styles.card}
      />
    </View>
  );
};

/**
 * `flexShrink` lets the two cards give way to each other on a narrow screen instead of overflowing
 * the row.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', justifyContent: 'center', gap: 15 },
  card: { flexShrink: 1, marginBottom: 0 },
});
