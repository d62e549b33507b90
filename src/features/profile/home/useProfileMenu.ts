/*
 * Builds the data of the profile menu: three titled sections whose entries carry a text, an icon
 * and an action. Entries are listed in full and marked with the conditions they need; `section`
 * then drops those that do not fit the connection state or the role. Because both are read from
 * the store, the menu is rebuilt when the user goes offline or online. The actions run only on a
 * press, and most open another screen.
 */
import { authSelectors } from '../../../account';
import { BackupConfigurationStackScreen, UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, useChoiceDrawer } from '../../../ui';
import { BackupConfigurationStackParamsType } from '../../backups/configurations/routes';
import { useLegalPages } from '../about/useLegalPages';
import { useUserProfile } from '../account/useUserProfile';
import type { UserProfileStackProps } from '../routes';

type ProfileMenuEntry = {
  text: string;
  /**
   * Must be unique within its section, because the menu also uses it as the React key.
   */
  icon: string;
  onPress?: () => void;
  /**
   * The entry stays in the list but cannot be used, unlike the two flags below, which remove it.
   * The maintenance entry is disabled and therefore has no `onPress`.
   */
  disabled?: boolean;
  /**
   * Absent means that the entry is shown offline too.
   */
  hideWhenOffline?: boolean;
  /**
   * Absent means that the entry is for everybody.
   */
  isForTechnicians?: boolean;
};

export type ProfileMenuSection = { title: string; data: ProfileMenuEntry[] };

/** The three sections of the profile's menu, with what this user can do now. */
export const useProfileMenu = ({
  push,
  navigate,
}: UserProfileStackProps<UserProfileStackScreen.USER_PROFILE_HOME>['navigation']) => {
  const { t } = useTranslation();
  // Opens a drawer with a list of choices; used here for the language.
  const choose = useChoiceDrawer();
  const legalPages = useLegalPages();
  const { getAppLanguages, selectedAppLanguageItem, onChangeAppLanguage } = useUserProfile();
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  const isTechnician = useAppSelector(authSelectors.getIsUserTechnician);

  // An entry must pass both tests. For an owner who is offline, the account section keeps only the
  // user profile, and the local data section only the sync entry, since address book and templates
  // are for technicians. A section keeps its title even if no entry is left.
  const section = (title: string, entries: ProfileMenuEntry[]): ProfileMenuSection => ({
    title,
    data: entries.filter((entry) => !(entry.hideWhenOffline && isOffline) && (isTechnician || !entry.isForTechnicians)),
  });

  return {
    account: section(t('USER_PROFILE_HOME.ACCOUNT'), [
      {
        text: t('USER_PROFILE_HOME.USER_PROFILE'),
        icon: 'profile',
        // `push` puts a new screen on top of the profile stack, so going back returns to this
        // menu.
        onPress: () => push(UserProfileStackScreen.USER_PROFILE_DETAILS),
      },
      {
        text: t('USER_PROFILE_HOME.CHANGE_PASSWORD'),
        icon: 'password',
        hideWhenOffline: true,
        onPress: () => push(UserProfileStackScreen.CHANGE_PASSWORD),
      },
      {
        text: t('USER_PROFILE_HOME.NOTIFICATIONS_AND_PERMISSIONS'),
        icon: 'notifications',
        hideWhenOffline: true,
        onPress: () => push(UserProfileStackScreen.PERMISSIONS_AND_NOTIFICATIONS),
      },
    ]),
    localData: section(t('USER_PROFILE_HOME.LOCAL_DATA'), [
      {
        text: t('USER_PROFILE_HOME.ADDRESS_BOOK'),
        icon: 'address-book',
        isForTechnicians: true,
        onPress: () => push(UserProfileStackScreen.ADDRESS_BOOK),
      },
      {
        text: t('USER_PROFILE_HOME.SYNC_DATA'),
        icon: 'wifi-protected-setup',
        onPress: () => push(UserProfileStackScreen.LOCAL_DATA_SYNC_STATUS),
      },
      {
        text: t('USER_PROFILE_HOME.TEMPLATES'),
        icon: 'cloud-template',
        isForTechnicians: true,
        // This screen lives in another stack, so the call names that stack first and passes the
        // inner screen with its parameters. `push` with a profile screen would not reach it.
        onPress: () =>
          navigate(MainStackScreen.BACKUP_CONFIGURATION_STACK, {
            screen: BackupConfigurationStackScreen.SHOW_BACKUP_CONFIGURATION,
            params: { type: BackupConfigurationStackParamsType.CONFIGURATION },
          }),
      },
    ]),
    settings: section(t('USER_PROFILE_HOME.APPLICATION_SETTINGS'), [
      { text: t('USER_PROFILE_HOME.MAINTENANCE'), icon: 'parameters', disabled: true },
      {
        text: t('USER_PROFILE_HOME.LANGUAGE'),
        icon: 'language',
        // The drawer gets the current language as the selected option, and `onChangeAppLanguage`
        // receives the user's choice.
        onPress: () =>
          choose({
            id: BOTTOM_SHEET_ID.SIGNUP_LANGUAGE,
            title: t('GLOBAL.LANGUAGE'),
            options: getAppLanguages,
            selected: selectedAppLanguageItem,
            onChoice: onChangeAppLanguage,
          }),
      },
      {
        text: t('USER_PROFILE_HOME.TERMS_AND_CONDITION'),
        icon: 'terms-conditions',
        hideWhenOffline: true,
        // The web view screen is shared with the privacy policy; the `link` parameter alone
        // decides which page it shows.
        onPress: () => push(UserProfileStackScreen.USER_PROFILE_WEB_VIEW, { link: legalPages.conditions }),
      },
      {
        text: t('USER_PROFILE_HOME.PRIVACY_POLICY'),
        icon: 'privacy',
        hideWhenOffline: true,
        onPress: () => push(UserProfileStackScreen.USER_PROFILE_WEB_VIEW, { link: legalPages.privacy }),
      },
      {
        text: t('USER_PROFILE_HOME.SW_VERSIONS'),
        icon: 'system-update',
        onPress: () => push(UserProfileStackScreen.VERSIONS),
      },
    ]),
  };
};
