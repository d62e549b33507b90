/*
 * Offers the two user types as cards, with a link to the login in place of the next button. A tap
 * on a card merges the type and some guessed defaults into the sign-up data in the store, then
 * opens the next step. The later steps read the data from there, so this component must stay
 * mounted below them until the sign-up ends.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '../../../app/storeHooks';
import { i18n, useTranslation } from '../../../i18n/i18n';
import { languages } from '../../../i18n/languageChoices';
import { getCurrentCountry } from '../../../i18n/phoneLanguage';
import { ButtonLink, ItemCard, PADDING, Text } from '../../../ui';
import { authActions } from '../..';
import type { SignUpData } from '../../auth.types';
import countries from '../../choices/countries.json';
import nations from '../../choices/nations.json';
import { type OnboardingStackProps, OnboardingStackScreen } from '../routes';
import { SignupStep } from './SignupStep';
import { useSignupData } from './useSignupData';

/** Default values from the phone's country and language. */
const guessData = (): SignUpData => {
  // `iso2` is matched in lower case. If no country matches, the prefix falls back to '39' and the
  // nation stays undefined. The nation is also undefined if `nations` does not spell the country
  // exactly as `countries` does.
  const country = countries.find(({ iso2 }) => iso2 === getCurrentCountry().toLowerCase());
  return {
    prefix: country?.dialCode ?? '39',
    nation: nations.find((nation) => nation === country?.name),
    language: languages.find(({ code }) => code === i18n.language)?.codeBE,
  };
};

/**
 * The type chosen here decides the length of the sign-up: `placeOf` counts 7 steps for a
 * technician, but 5 for a user, who skips the company name and the point of sale.
 */
const CARDS = [
  {
    type: 'technician',
    icon: 'technician',
    title: 'SIGNUP.CHOOSE_USER_TYPE.CARD_INSTALLATOR_TITLE',
    subtitle: 'SIGNUP.CHOOSE_USER_TYPE.CARD_INSTALLATOR_SUBTITLE',
  },
  {
    type: 'user',
    icon: 'profile',
    title: 'SIGNUP.CHOOSE_USER_TYPE.CARD_ADMINISTRATOR_TITLE',
    subtitle: 'SIGNUP.CHOOSE_USER_TYPE.CARD_ADMINISTRATOR_SUBTITLE',
  },
] as const;

export const SignupUserType = ({ navigation }: OnboardingStackProps<OnboardingStackScreen.SIGNUP_USER_TYPE>) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { data, change } = useSignupData();

  // However the sign-up ends, this first step unmounts. The entered data is then cleared, with the password.
  useEffect(() => () => void dispatch(authActions.clearSignupData()), [dispatch]);

  const choose = (type: SignUpData['type']) => {
    // The order of the spreads matters: entered data overrides the guesses, and the new type
    // overrides both. If the guess is prefix '39' but the user entered '44' before coming back to
    // this step, '44' stays.
    change({ ...guessData(), ...data, type });
    navigation.navigate(OnboardingStackScreen.SIGNUP_CREATE_ACCOUNT);
  };

  // Until a type is chosen, the progress header counts the steps of a technician, as `placeOf`
  // shortens the list only for 'user'. The link to the login takes this screen off the stack,
  // which also triggers the clean-up above.
  return (
    <SignupStep
      title={t('SIGNUP.CHOOSE_USER_TYPE.TITLE')}
      footer={
        <View style={styles.footer}>
          <Text>{t('SIGNUP.CHOOSE_USER_TYPE.FOOTER_BUTTON_DESCRIPTION')}</Text>
          <ButtonLink
            darkTheme
            text={t('SIGNUP.CHOOSE_USER_TYPE.FOOTER_BUTTON_LINK')}
            onPress={() => navigation.popTo(OnboardingStackScreen.LOGIN)}
          />
        </View>
      }
    >
      {CARDS.map(({ type, icon, title, subtitle }) => (
        <ItemCard
          key={type}
          leftIcon={icon}
          hasCircle
          rightIcon="arrow-right"
          iconColor="black"
          onPress={() => choose(type)}
        >
          <Text type="TEXT_L4">{t(title)}</Text>
          <Text type="TEXT_L11">{t(subtitle)}</Text>
        </ItemCard>
      ))}
    </SignupStep>
  );
};

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: PADDING.SMALL },
});
