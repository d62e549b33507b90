/*
 * Lays out the home tab: the header, the unread notices, then a column of sections that ends with
 * the support card. Account and installations come from the store and go to the header, while the
 * notices and the dashboard select their own data. The role decides what is added: each permission
 * is asked for separately through canMyRole, and the answer either hides a section or is passed
 * down as a flag.
 */
import { StyleSheet, View } from 'react-native';
import { authSelectors } from '../../../account';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { useAppSelector } from '../../../app/storeHooks';
import { ScreenContainer } from '../../../ui';
import { MainHeader } from '../header/MainHeader';
import { DiscoverSection } from './DiscoverSection';
import { getVisibleInstallations } from './home.selectors';
import { ManualsSection } from './ManualsSection';
import { SupportCard } from './SupportCard';
import { TrainingSection } from './TrainingSection';
import { UnreadNotices } from './UnreadNotices';
import { useFirmwareFailureToast } from './useFirmwareFailureToast';
import { YourDashboard } from './YourDashboard';

const {
  HOME_SEE_TECHNICIAN_CARDS,
  HOME_SEE_GATEWAY_QIRO_KEY_CARD,
  HOME_SEE_MANUALS_AND_CLUB_SECTION,
  HOME_SEE_SUPPORT_CARD,
} = ACTIONS_PERMISSIONS;

/** The first tab. It shows what is in the store and fetches nothing. */
export const Home = () => {
  const { canMyRole } = useRoleProvider();
  const userInfo = useAppSelector(authSelectors.getUserInfo);
  // Installations marked as deleted offline are already left out here, so the header never
  // receives them.
  const installations = useAppSelector(getVisibleInstallations);
  // Called for its effect alone: a failed firmware update is announced as long as this tab stays
  // mounted.
  useFirmwareFailureToast();

  return (
    <ScreenContainer
      darkTheme
      header={
        <MainHeader
          type="home"
          userInfo={userInfo}
          isOwner={!canMyRole(HOME_SEE_TECHNICIAN_CARDS)}
          installations={installations}
        />
      }
    >
      <UnreadNotices />
      <View style={styles.sections}>
        <YourDashboard isInstallator={canMyRole(HOME_SEE_GATEWAY_QIRO_KEY_CARD)} />
        <DiscoverSection />
        {canMyRole(HOME_SEE_MANUALS_AND_CLUB_SECTION) && (
          <>
            <TrainingSection />
            <ManualsSection />
          </>
        )}
        <SupportCard isInstaller={canMyRole(HOME_SEE_SUPPORT_CARD)} />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ sections: { gap: 28, paddingTop: 24 } });
