/*
 * Renders the invitation form: email, first name, surname and the number of remote devices. Values
 * and rules live in useShareDeviceToUser, and the fields are controlled, so each typed text goes
 * to the hook and returns as the value to show. The send button stays disabled until the hook
 * calls the form complete, and that is the one place where completeness holds back a send.
 */
import { StyleSheet, View } from 'react-native';
import type { ShareDeviceScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  Inputs,
  MARGIN,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import { QuotaField } from './QuotaField';
import type { ShareDeviceStackProps } from './routes';
import { useShareDeviceToUser } from './useShareDeviceToUser';

/** Invites a final user to a gateway. */
export const ShareDeviceToUser = (props: ShareDeviceStackProps<ShareDeviceScreen.SHARE_DEVICE_TO_USER>) => {
  const { t } = useTranslation();
  // `email` is the text as typed and feeds the field, while `form.Email` is the cleaned copy that
  // is sent. Showing the cleaned one would remove a space or change a capital under the user's
  // fingers. The rest of the hook's result, gathered in `actions`, is handlers only.
  const { email, form, isEmailWrong, isComplete, ...actions } = useShareDeviceToUser(props);

  return (
    <ScreenContainer
      header={<SimpleHeader onBackPress={props.navigation.goBack} />}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
      stickyFooter={
        <ButtonText leftIcon="give-access" disabled={!isComplete} onPress={actions.send}>
          {t('SHARE_DEVICE.ITEM_ONE')}
        </ButtonText>
      }
    >
      <View style={styles.body}>
        <Text type="TEXT_H4" role="heading">
          {t('SHARE_DEVICE.ITEM_ONE')}
        </Text>
        <Inputs
          id="email"
          placeholder={`*${t('CREATE_NEW_ASSOCIATE_CLIENT.EMAIL_PLACEHOLDER')}`}
          autoCapitalize="none"
          autoCorrect={false}
          value={email}
          setValue={actions.changeEmail}
          isError={isEmailWrong}
          showErrorWhenFocusToo
          supportingText={t('GLOBAL.ERROR_MAIL')}
          showSupportingText={isEmailWrong}
        />
        <Inputs
          id="name"
          placeholder={`*${t('SIGNUP.ANAGRAPHIC_DATA.NAME_PLACEHOLDER')}`}
          value={form.FirstName}
          setValue={actions.changeFirstName}
        />
        <Inputs
          id="surname"
          placeholder={`*${t('SIGNUP.ANAGRAPHIC_DATA.SURNAME_PLACEHOLDER')}`}
          value={form.LastName}
          setValue={actions.changeLastName}
        />
        <QuotaField quota={form.RemotesMax} onPress={actions.openRemoteAccessDrawer} />
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ body: { gap: MARGIN.DEFAULT, padding: PADDING.DEFAULT } });
