/*
 * Collects the e-mail address, the password and the phone number of the new account, and reports
 * the step as complete only when none of the three is wrong. The values live in the sign-up data,
 * and the error flags are derived from them in every render, so no flag has to be reset. The route
 * can bring back an address that the cloud refused, which then counts as wrong until the user
 * changes it.
 */
import { StyleSheet, View } from 'react-native';
import { passwordRegex, phoneSignsOf, testEmail, testPhoneNumber } from '../../../domain/validation';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, Inputs, InputTypes, PADDING, useBottomSheet } from '../../../ui';
import { CountrySelection } from '../../choices/CountrySelection';
import { phoneNumberOf } from '../../signUpRequest';
import type { OnboardingStackProps, OnboardingStackScreen } from '../routes';
import { SignupStep } from './SignupStep';
import { useSignupData } from './useSignupData';

export const SignupCreateAccount = ({ route }: OnboardingStackProps<OnboardingStackScreen.SIGNUP_CREATE_ACCOUNT>) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { data, change } = useSignupData();
  const { email = '', password = '', prefix, phone = '' } = data;

  // The error lasts just as long as the field holds the refused address: one more letter clears
  // it, and deleting that letter brings it back. The `?.` is needed because the screen can be
  // opened without parameters; `takenEmail` is then undefined and equals no address.
  const isEmailTaken = !!email && email === route.params?.takenEmail;
  // testEmail returns true for a wrong address. Spaces around the address are ignored by this
  // check but stay in the stored text.
  const isEmailWrong = testEmail(email.trim()) || isEmailTaken;
  // The check relies on passwordRegex having no global flag, with which `test` would continue from
  // the position of its previous match and give changing results between renders.
  const isPasswordWrong = !passwordRegex.test(password);
  // The phone number is optional, so an empty one is not wrong. A typed one is checked in the form
  // that phoneNumberOf builds from the sign-up data, not as the bare text of the field.
  const isPhoneWrong = !!phone && !testPhoneNumber(phoneNumberOf(data));

  // Opens the list of countries in the bottom sheet. The callback can also come without a country;
  // the old prefix then stays, and the sheet closes in both cases.
  const choosePrefix = () =>
    open({
      id: BOTTOM_SHEET_ID.SIGNUP_PREFIX,
      title: t('GLOBAL.PREFIX'),
      keepMaxHeight: true,
      content: (
        <CountrySelection
          showDialCodes
          onElementSelected={(country) => {
            // The prefix field adds the plus sign itself, so the code is expected without one: 39
            // is shown as +39.
            if (country) change({ prefix: country.dialCode });
            close();
          }}
        />
      ),
    });

  // An empty address marks its field as wrong and blocks the step, but the message waits until
  // something is typed, so a fresh form does not open with a complaint. The phone input passes
  // through phoneSignsOf before it is stored, so the field shows the filtered text.
  return (
    <SignupStep
      title={t('SIGNUP.CREATE_ACCOUNT.TITLE')}
      isComplete={!isEmailWrong && !isPasswordWrong && !isPhoneWrong}
    >
      <Inputs
        placeholder={t('SIGNUP.CREATE_ACCOUNT.PLACEHOLDER_MAIL')}
        value={email}
        setValue={(typed) => change({ email: typed })}
        isError={isEmailWrong}
        showSupportingText={!!email && isEmailWrong}
        supportingText={t(
          isEmailTaken ? 'SIGNUP.CREATE_ACCOUNT.ERROR_MAIL_ALREADY_EXIST' : 'SIGNUP.CREATE_ACCOUNT.ERROR_MAIL',
        )}
        autoComplete="email"
      />
      <Inputs
        type={InputTypes.PASSWORD}
        placeholder={t('SIGNUP.CREATE_ACCOUNT.PLACEHOLDER_PASSWORD')}
        value={password}
        setValue={(typed) => change({ password: typed })}
        isError={isPasswordWrong}
        showAlwaysSupportText
        autoComplete="new-password"
      />
      <View style={styles.phone}>
        <Inputs
          type={InputTypes.SELECT}
          id="prefix"
          placeholder={t('GLOBAL.PREFIX')}
          value={`+${prefix}`}
          onPress={choosePrefix}
          style={styles.prefix}
        />
        <Inputs
          type={InputTypes.PHONE_NUMBER}
          placeholder={t('SIGNUP.CREATE_ACCOUNT.PLACEHOLDER_TELEPHONE')}
          value={phone}
          setValue={(typed) => change({ phone: phoneSignsOf(typed) })}
          isError={isPhoneWrong}
          showSupportingText={isPhoneWrong}
          supportingText={t('EDIT_USER_PROFILE.PHONE_NUMBER_NOT_VALID')}
          autoComplete="tel"
          style={styles.number}
        />
      </View>
    </SignupStep>
  );
};

/**
 * The flex values share the width that remains after the gap: of 300 points, the prefix gets 100
 * and the number 200.
 */
const styles = StyleSheet.create({
  phone: { flexDirection: 'row', gap: PADDING.SMALL },
  prefix: { flex: 1 },
  number: { flex: 2 },
});
