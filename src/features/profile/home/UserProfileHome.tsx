/*
 * Lays out the profile's start screen: header, counters, menu sections, a training card for
 * technicians and the logout row. The menu's content comes from `useProfileMenu`, already filtered
 * for this user, and is only drawn here. Logging out goes through a bottom sheet whose content
 * depends on whether local data still waits to be synchronised; from there the user can go to the
 * sync status instead.
 */
import { Linking, StyleSheet, View } from 'react-native';
import { authSelectors } from '../../../account';
import { getTrainingLabLink } from '../../../app/externalLinks';
import { UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { LocalDataSyncState, LocalDataSyncType } from '../../../domain/enumerations/localData';
import { countryNameToISO6391LanguageCode } from '../../../i18n/countries';
import { useTranslation } from '../../../i18n/i18n';
import { useLocalDataSyncProvider } from '../../../operations/sync/LocalDataSyncProvider';
import {
  BOTTOM_SHEET_ID,
  COLORS,
  InfoQiroCard,
  ItemCard,
  OperationPressableCard,
  PADDING,
  ScreenContainer,
  Text,
  useBottomSheet,
} from '../../../ui';
import type { UserProfileStackProps } from '../routes';
import { LogoutDrawer } from '../session/LogoutDrawer';
import { ProfileCards } from './ProfileCards';
import { UserProfileHeader } from './UserProfileHeader';
import { type ProfileMenuSection, useProfileMenu } from './useProfileMenu';

/**
 * The icon name serves as the React key, so two entries of one section must not share an icon.
 */
const MenuSection = ({ title, data }: ProfileMenuSection) => (
  <View style={styles.section}>
    <Text type="TEXT_B6" role="heading">
      {title}
    </Text>
    <View style={styles.block}>
      {data.map(({ text, icon, disabled, onPress }) => (
        <OperationPressableCard
          key={icon}
          text={text}
          textType="TEXT_L8"
          leftIcon={icon}
          leftIconColor="blue"
          disabled={disabled}
          onPress={onPress}
          style={styles.entry}
        />
      ))}
    </View>
  </View>
);

/**
 * Navigation stays with the parent screen: the row only calls `onShowSyncStatus` when the user
 * prefers to look at the sync status.
 */
const LogoutRow = ({ onShowSyncStatus }: { onShowSyncStatus: () => void }) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { localDataSyncStatus } = useLocalDataSyncProvider();

  // The sheet is closed first, so that it does not stay open over the screen that is navigated to.
  const showSyncStatus = () => {
    close();
    onShowSyncStatus();
  };

  const askToLogOut = () => {
    // One entry that is not OK is enough for the warning, except entries of type DATATOMIGRATE,
    // which are ignored. If that type alone is not OK the result is false, and so it is for an
    // empty list.
    const isUnsynchronised = localDataSyncStatus.some(
      ({ status, type }) => status !== LocalDataSyncState.OK && type !== LocalDataSyncType.DATATOMIGRATE,
    );
    // The check is made once per press, so a sheet that is already open keeps its text if the sync
    // status changes meanwhile. In both variants `closeAction` belongs to the link; the drawer
    // starts the logout itself.
    open({
      id: BOTTOM_SHEET_ID.LOGOUT,
      content: isUnsynchronised ? (
        <LogoutDrawer
          additionalInfo={t('LOGOUT_DRAWER.INFO_LOCAL_DATA_NOT_SYNCHRONYZED')}
          linkText={t('LOGOUT_DRAWER.LINK_SHOW_SYNC_STATUS')}
          closeAction={showSyncStatus}
        />
      ) : (
        <LogoutDrawer closeAction={close} />
      ),
    });
  };

  return (
    <ItemCard leftIcon="logout" iconSize="big" onPress={askToLogOut} style={styles.logout}>
      <Text type="TEXT_L4">{t('USER_PROFILE_HOME.LOGOUT')}</Text>
    </ItemCard>
  );
};

export const UserProfileHome = ({ navigation }: UserProfileStackProps<UserProfileStackScreen.USER_PROFILE_HOME>) => {
  const { t } = useTranslation();
  const { genericErrorToast } = useHelperToast();
  // The hook takes `push` and `navigate` from this object, so the menu entries act on the stack of
  // this very screen.
  const menu = useProfileMenu(navigation);
  const userInfo = useAppSelector(authSelectors.getUserInfo);
  const isTechnician = useAppSelector(authSelectors.getIsUserTechnician);

  // The courses depend on the technician's country, not on the app's language.
  const openTraining = () =>
    Linking.openURL(getTrainingLabLink(countryNameToISO6391LanguageCode(userInfo?.countryName))).catch(
      genericErrorToast,
    );

  // `userInfo` can be absent, and the header copes with that. Only technicians get the training
  // card, placed between the local data and the settings.
  return (
    <ScreenContainer
      darkTheme
      header={<UserProfileHeader userInfo={userInfo} isTechnician={isTechnician} onBackPress={navigation.goBack} />}
    >
      <View style={styles.body}>
        <ProfileCards />
        <MenuSection {...menu.account} />
        <MenuSection {...menu.localData} />
        {isTechnician && (
          <InfoQiroCard
            title={t('HOME.DISCOVER.SERVICES.TRAINING.SECTION_TITLE')}
            subtitle={t('USER_PROFILE_HOME.TRAINING')}
            onCardPress={openTraining}
          />
        )}
        <MenuSection {...menu.settings} />
        <LogoutRow onShowSyncStatus={() => navigation.navigate(UserProfileStackScreen.LOCAL_DATA_SYNC_STATUS)} />
      </View>
    </ScreenContainer>
  );
};

/**
 * The entries have square backgrounds; `overflow: 'hidden'` on the block is what clips them to its
 * rounded corners.
 */
const styles = StyleSheet.create({
  body: { gap: 24, padding: PADDING.DEFAULT, paddingTop: PADDING.SMALL },
  section: { gap: PADDING.SMALL },
  block: { overflow: 'hidden', borderRadius: 10 },
  entry: { backgroundColor: COLORS.BG_TEXT_INPUTS },
  logout: { paddingHorizontal: 12 },
});
