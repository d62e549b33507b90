/*
 * Builds a form from the list of fields that `useUserProfile` supplies, and sends it. Each field
 * flagged for editing brings its own value, setter, limits and error text, so a new field is added
 * in the hook and not here. The nation and the language are picked in a drawer instead. Edits go
 * back into the hook until the button sends them, and a successful save leads to the details.
 */
import { StyleSheet, View } from 'react-native';
import { UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  BOTTOM_SHEET_ID,
  ButtonFooter,
  ButtonText,
  Inputs,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
  useChoiceDrawer,
} from '../../../ui';
import type { UserProfileStackProps } from '../routes';
import { useUserProfile } from './useUserProfile';

export const EditUserProfile = ({ navigation }: UserProfileStackProps<UserProfileStackScreen.EDIT_USER_PROFILE>) => {
  const { t } = useTranslation();
  const choose = useChoiceDrawer();
  const profile = useUserProfile();

  // The keys are field ids. Looking up any other id gives undefined, so that field gets no press
  // handler; the `undefined` in the type keeps this visible, as a plain record would promise a
  // handler for every id.
  const choosers: Record<string, (() => void) | undefined> = {
    nation: () =>
      choose({
        id: BOTTOM_SHEET_ID.SIGNUP_NATIONS,
        title: t('GLOBAL.NATION'),
        options: profile.getNations,
        selected: profile.selectedNationItem,
        // Both calls are needed: the first puts the nation's id into the data to be sent, the
        // second sets the item that the drawer marks as selected.
        onChoice: (nation) => {
          profile.setUserInfoTemp({ countryName: nation.id });
          profile.setSelectedNationItem(nation);
        },
      }),
    language: () =>
      choose({
        id: BOTTOM_SHEET_ID.SIGNUP_LANGUAGE,
        title: t('GLOBAL.LANGUAGE'),
        options: profile.getLanguages,
        selected: profile.selectedLanguageItem,
        // The same pair of steps as for the nation, with the id stored under `language`.
        onChoice: (language) => {
          profile.setUserInfoTemp({ language: language.id });
          profile.setSelectedLanguageItem(language);
        },
      }),
  };

  // The screen is left only if sending reports success. Otherwise the user stays on the form.
  const save = async () => {
    if (await profile.sendUserProfileData()) navigation.navigate(UserProfileStackScreen.USER_PROFILE_DETAILS);
  };

  // One flag of the field, `showSupportingText`, turns on both the look of an error and the text
  // that explains it. Readonly fields are listed too, but disabled.
  return (
    <ScreenContainer
      header={<SimpleHeader onBackPress={navigation.goBack} />}
      stickyFooter={
        <ButtonFooter>
          <ButtonText disabled={profile.editButtonDisabled} onPress={save}>
            {t('GLOBAL.SAVE')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <View style={styles.body}>
        <Text type="TEXT_L4" role="heading">
          {t('EDIT_USER_PROFILE.SUBTITLE')}
        </Text>
        {profile.userProfileDataList
          .filter((field) => field.showOnEditUserProfilePage)
          .map((field) => (
            <Inputs
              key={field.id}
              id={field.id}
              type={field.type}
              placeholder={field.label}
              secondaryPlaceholder={field.secondaryPlaceholder}
              value={field.value}
              setValue={field.setValue}
              onPress={choosers[field.id]}
              disabled={field.readonly}
              isMandatory={field.isMandatory}
              autoCapitalize={field.autoCapitalize}
              maxLength={field.maxLength}
              iconRight={field.iconRight}
              iconRightColor={field.iconRightColor}
              isError={field.showSupportingText}
              showSupportingText={field.showSupportingText}
              supportingText={field.supportingText}
            />
          ))}
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ body: { gap: 20, padding: PADDING.DEFAULT } });
