/*
 * Shows the user's data as rows and leads to editing them or to removing the account. The rows
 * come from the list that the edit screen uses too, filtered by a flag of their own. Both actions
 * sit in the footer, which is left out while the phone is offline, so the data can then only be
 * read and copied.
 */
import { StyleSheet, View } from 'react-native';
import { UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import {
  BOTTOM_SHEET_ID,
  ButtonFooter,
  ButtonText,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
  useBottomSheet,
} from '../../../ui';
import type { UserProfileStackProps } from '../routes';
import { RemoveAccountDrawer } from '../session/RemoveAccountDrawer';
import { UserProfileDataCard } from './UserProfileDataCard';
import { useUserProfile } from './useUserProfile';

/** The user's data, as the cloud has them. */
export const UserProfileDetails = ({
  navigation,
}: UserProfileStackProps<UserProfileStackScreen.USER_PROFILE_DETAILS>) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  // Each field is spread into a `UserProfileDataCard`, so its property names have to match the
  // card's props. A field that leaves out `copyEnable` or `bottomBorder` gets the card's default,
  // true.
  const { userProfileDataList } = useUserProfile();
  const isOffline = useAppSelector(settingsSelectors.isOffline);

  // This only opens the drawer. It is handed `close` so that it can dismiss the sheet it lies in.
  const askToRemoveAccount = () =>
    open({ id: BOTTOM_SHEET_ID.REMOVE_ACCOUNT, content: <RemoveAccountDrawer closeAction={close} /> });

  return (
    <ScreenContainer
      header={<SimpleHeader title={t('USER_PROFILE_DETAILS.TITLE')} onBackPress={navigation.goBack} />}
      stickyFooter={
        !isOffline && (
          <ButtonFooter link={{ text: t('USER_PROFILE_DETAILS.LINK'), onPress: askToRemoveAccount }}>
            <ButtonText leftIcon="edit" onPress={() => navigation.navigate(UserProfileStackScreen.EDIT_USER_PROFILE)}>
              {t('USER_PROFILE_DETAILS.EDIT_PROFILE')}
            </ButtonText>
          </ButtonFooter>
        )
      }
    >
      <View style={styles.body}>
        <Text type="TEXT_B5" role="heading">
          {t('USER_PROFILE_DETAILS.SUBTITLE')}
        </Text>
        {userProfileDataList
          .filter((field) => field.showOnUserProfileDetailsPage)
          .map((field) => (
            <UserProfileDataCard key={field.id} {...field} />
          ))}
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ body: { padding: PADDING.DEFAULT } });
