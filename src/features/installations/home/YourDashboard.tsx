/*
 * Shows the user's counters as cards in two columns: tickets and, for technicians, contacts on the
 * left; technicians' pocket devices and the installations on the right. Each card is a component
 * of its own that reads one value from the store, hands it to DashboardCard and navigates to the
 * matching screen when pressed. YourDashboard itself reads no counter; it arranges the cards and
 * takes the role from the role provider.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { TicketsStackScreen, UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { BottomTabStackScreen, MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { info } from '../../../platform/logger';
import { PADDING } from '../../../ui';
import { DashboardCard } from '../../profile/DashboardCard';
import { getContactCount, getInstallationCounts, getOpenTicketCount, getPocketDeviceCount } from './home.selectors';
import { SectionTitle } from './SectionTitle';

// Each card selects its own counter, so that a change re-renders only that card.

const TicketsCard = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<MainStackNavigation>();

  // The counter is undefined until the tickets are known. SUPPORT_REQUEST lies in a nested
  // navigator, so it is named in the params of its stack.
  return (
    <DashboardCard
      type="ticket"
      value={useAppSelector(getOpenTicketCount)}
      title={t('HOME.DASHBOARD_CARD.ANSWERED_TICKETS')}
      onPress={() => navigate(MainStackScreen.TICKETS_STACK, { screen: TicketsStackScreen.SUPPORT_REQUEST })}
    />
  );
};

const ContactsCard = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<MainStackNavigation>();

  // The value is undefined while the store holds no contact list; an empty list gives 0.
  return (
    <DashboardCard
      type="contacts"
      value={useAppSelector(getContactCount)}
      title={t('HOME.DASHBOARD_CARD.CONTACTS_TITLE')}
      onPress={() => navigate(MainStackScreen.USER_PROFILE_STACK, { screen: UserProfileStackScreen.ADDRESS_BOOK })}
    />
  );
};

/**
 * It passes no title, unlike the other three, and goes to a screen of the main stack directly.
 */
const PocketDevicesCard = () => {
  const { navigate } = useNavigation<MainStackNavigation>();

  return (
    <DashboardCard
      type="gateway-qiro-key"
      value={useAppSelector(getPocketDeviceCount)}
      onPress={() => navigate(MainStackScreen.QIRO_KEY_LIST)}
    />
  );
};

const InstallationsCard = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation<MainStackNavigation>();

  // The value is a pair and not a single number: with one local installation among three it is [1,
  // 2].
  return (
    <DashboardCard
      type="installations"
      value={useAppSelector(getInstallationCounts)}
      title={t('BOTTOM_TAB_BAR.INSTALLATIONS')}
      onPress={() => navigate(MainStackScreen.BOTTOM_TAB_STACK, { screen: BottomTabStackScreen.INSTALLATIONS })}
    />
  );
};

interface YourDashboardProps extends ViewProps {
  isInstallator: boolean;
}

/**
 * A user who isn't a technician sees just one card in each column, and so a single row.
 */
export const YourDashboard = ({ isInstallator, style, ...others }: YourDashboardProps) => {
  const { t } = useTranslation();
  const { isTechnician } = useRoleProvider();
  info({ file: 'your-dashboard', functionName: 'YourDashboard', message: `isInstallator: ${isInstallator}` });

  return (
    <View {...others} style={[styles.dashboard, style]}>
      <SectionTitle>{t('HOME.DASHBOARD_TITLE')}</SectionTitle>
      <View style={styles.columns}>
        <View style={styles.column}>
          <TicketsCard />
          {isTechnician && <ContactsCard />}
        </View>
        <View style={styles.column}>
          {isTechnician && <PocketDevicesCard />}
          <InstallationsCard />
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  dashboard: { gap: PADDING.DEFAULT },
  columns: { flexDirection: 'row', gap: 15, marginHorizontal: PADDING.DEFAULT },
  column: { flex: 1 },
});
