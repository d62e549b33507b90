/*
 * Lays out a form with a new password and its confirmation, with a save button in the sticky
 * footer. The texts, the two checks and the saving live in `useKeyPasswordChange`, and the form
 * only turns their results into error marks and a disabled button.
 */
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../app/navigation/routeParams';
import type { MainStackScreen } from '../../app/navigation/routes';
import { useTranslation } from '../../i18n/i18n';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  Inputs,
  InputTypes,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../ui';
import { useKeyPasswordChange } from './useKeyPasswordChange';

/** Changes the password of the KEY's access point. */
export const QiroKeyMaintenanceChangePassword = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.QIRO_KEY_MAINTENANCE_CHANGE_PASSWORD>) => {
  const { t } = useTranslation();
  const { password, setPassword, confirmation, setConfirmation, isTooShort, differs, save } = useKeyPasswordChange(
    route.params.ssid,
  );

  // Both checks must pass before the button works, so `save` does not test the password again. The
  // confirmation counts as wrong from the first character of the password on, but its supporting
  // text waits until something is typed there: with `abcdefgh` above and nothing below, `differs`
  // is true and the text stays hidden.
  return (
    <ScreenContainer
      header={<SimpleHeader onBackPress={navigation.goBack} />}
      stickyFooter={
        <ButtonText disabled={isTooShort || differs} onPress={save}>
          {t('GLOBAL.SAVE')}
        </ButtonText>
      }
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
    >
      <View style={styles.form}>
        <Text type="TEXT_H4" role="heading">
          {t('CHANGE_PASSWORD.SUBTITLE')}
        </Text>
        <Text>{t('CHANGE_PASSWORD.INFO')}</Text>
        <Inputs
          type={InputTypes.PASSWORD}
          id="newPassword"
          placeholder={t('CHANGE_PASSWORD.PLACEHOLDER_NEW_PASSWORD')}
          value={password}
          setValue={setPassword}
          isError={isTooShort}
          showSupportingOnlyNumber
        />
        <Inputs
          type={InputTypes.PASSWORD_CONFIRM}
          id="newPasswordConfirm"
          placeholder={t('CHANGE_PASSWORD.PLACEHOLDER_CONFIRM_NEW_PASSWORD')}
          value={confirmation}
          setValue={setConfirmation}
          isError={differs}
          showSupportingText={differs && !!confirmation}
        />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ form: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT } });
