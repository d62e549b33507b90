/*
 * Asks for a new password twice and sends it. The screen keeps no state of its own: the texts, the
 * checks and the request come from `useUserProfile`, and the fields only show them and pass on
 * what is typed.
 */
import { StyleSheet, View } from 'react-native';
import type { UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, Inputs, InputTypes, PADDING, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import type { UserProfileStackProps } from '../routes';
import { useUserProfile } from './useUserProfile';

export const ChangePassword = ({ navigation }: UserProfileStackProps<UserProfileStackScreen.CHANGE_PASSWORD>) => {
  const { t } = useTranslation();
  // Saving goes through the same `sendUserProfileData` as on the edit screen, but the button here
  // obeys a check of its own, `buttonChangePasswordDisabled`.
  const profile = useUserProfile();

  // The first field shows its supporting text from the start, the second only when the passwords
  // differ. The result of saving is not used here, so this component does not leave the screen
  // afterwards.
  return (
    <ScreenContainer header={<SimpleHeader onBackPress={navigation.goBack} />}>
      <View style={styles.body}>
        <View>
          <Text type="TEXT_L4" role="heading">
            {t('CHANGE_PASSWORD.SUBTITLE')}
          </Text>
          <Text type="TEXT_L9">{t('CHANGE_PASSWORD.INFO')}</Text>
        </View>
        <Inputs
          id="password"
          type={InputTypes.PASSWORD}
          placeholder={t('CHANGE_PASSWORD.PLACEHOLDER_NEW_PASSWORD')}
          value={profile.password}
          setValue={profile.setPassword}
          showSupportingText
          isError={profile.passwordNotCompliant}
        />
        <Inputs
          id="password-confirm"
          type={InputTypes.PASSWORD_CONFIRM}
          placeholder={t('CHANGE_PASSWORD.PLACEHOLDER_CONFIRM_NEW_PASSWORD')}
          value={profile.confirmPassword}
          setValue={profile.setConfirmPassword}
          showSupportingText={profile.passwordsNotMatch}
          isError={profile.passwordsNotMatch}
        />
        <ButtonText
          disabled={profile.buttonChangePasswordDisabled}
          onPress={() => profile.sendUserProfileData()}
          style={styles.button}
        >
          {t('GLOBAL.SAVE')}
        </ButtonText>
      </View>
    </ScreenContainer>
  );
};

/**
 * The body grows to the height of the screen and the automatic margin pushes the button to its
 * bottom. Without `flexGrow` the button would sit right below the fields.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, gap: 20, padding: PADDING.DEFAULT },
  button: { marginTop: 'auto' },
});
