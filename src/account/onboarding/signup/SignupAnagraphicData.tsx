/*
 * Collects the name, the birth date, the nation and the language of the new user as one step of
 * the sign-up. The fields keep no state of their own: each change goes straight to the sign-up
 * data, and the checks are worked out again in every render. Nation and language are picked in a
 * choice drawer, and the items shown as selected come from the two helper hooks.
 */
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, Inputs, InputTypes, useChoiceDrawer } from '../../../ui';
import { BIRTH_DATE_MASK, formatTypedBirthDate, isBirthDate } from '../../birthDate';
import { useLanguageHelper } from '../../choices/useLanguageHelper';
import { useNationHelper } from '../../choices/useNationHelper';
import { SignupStep } from './SignupStep';
import { useSignupData } from './useSignupData';

export const SignupAnagraphicData = () => {
  const { t } = useTranslation();
  const choose = useChoiceDrawer();
  const { data, change } = useSignupData();
  const { getNations, selectedNationItem } = useNationHelper();
  const { getLanguages, selectedLanguageItem } = useLanguageHelper();
  // A field that was never filled in is undefined. The empty string keeps the inputs controlled
  // from the first render and lets `trim` be called without a guard.
  const { firstName = '', lastName = '', birthDate = '' } = data;
  // The birth date is optional: an empty one is not wrong and does not hold up the step. Once
  // something is typed, it has to pass isBirthDate, and this one flag then marks the field, shows
  // the message and blocks the step.
  const isBirthDateWrong = !!birthDate && !isBirthDate(birthDate);

  // A name made of spaces does not count, since trimming it leaves an empty string, but the data
  // keeps the text as it was typed. Nation and language count as given only when their helper
  // returns an item. The birth date goes through formatTypedBirthDate at each change, so the data
  // holds the formatted text and not the raw input.
  return (
    <SignupStep
      title={t('SIGNUP.ANAGRAPHIC_DATA.TITLE')}
      isComplete={
        !!firstName.trim() && !!lastName.trim() && !isBirthDateWrong && !!selectedNationItem && !!selectedLanguageItem
      }
    >
      <Inputs
        placeholder={t('SIGNUP.ANAGRAPHIC_DATA.NAME_PLACEHOLDER')}
        value={firstName}
        setValue={(typed) => change({ firstName: typed })}
        autoCapitalize="words"
        autoComplete="given-name"
      />
      <Inputs
        placeholder={t('SIGNUP.ANAGRAPHIC_DATA.SURNAME_PLACEHOLDER')}
        value={lastName}
        setValue={(typed) => change({ lastName: typed })}
        autoCapitalize="words"
        autoComplete="family-name"
      />
      <Inputs
        type={InputTypes.DATE}
        placeholder={t('SIGNUP.ANAGRAPHIC_DATA.BITHDATE_PLACEHOLDER')}
        secondaryPlaceholder={BIRTH_DATE_MASK}
        maxLength={10}
        value={birthDate}
        setValue={(typed) => change({ birthDate: formatTypedBirthDate(typed) })}
        isError={isBirthDateWrong}
        showSupportingText={isBirthDateWrong}
        supportingText={t('SIGNUP.ANAGRAPHIC_DATA.BIRTHDATE_NOT_VALID')}
      />
      <Inputs
        type={InputTypes.SELECT}
        placeholder={t('SIGNUP.ANAGRAPHIC_DATA.NATION_PLACEHOLDER')}
        value={selectedNationItem?.description}
        onPress={() =>
          choose({
            id: BOTTOM_SHEET_ID.SIGNUP_NATIONS,
            title: t('GLOBAL.NATION'),
            options: getNations,
            selected: selectedNationItem,
            // Only the id goes into the data; the description in the field is read from
            // `selectedNationItem`.
            onChoice: ({ id }) => change({ nation: id }),
          })
        }
      />
      <Inputs
        type={InputTypes.SELECT}
        placeholder={t('SIGNUP.ANAGRAPHIC_DATA.LANGUAGE')}
        value={selectedLanguageItem?.description}
        onPress={() =>
          choose({
            id: BOTTOM_SHEET_ID.SIGNUP_LANGUAGE,
            title: t('GLOBAL.LANGUAGE'),
            options: getLanguages,
            selected: selectedLanguageItem,
            // As with the nation, the id alone is stored and the helper supplies the text to show.
            onChoice: ({ id }) => change({ language: id }),
          })
        }
      />
    </SignupStep>
  );
};
