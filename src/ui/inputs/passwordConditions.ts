/*
 * Pairs each password condition's translation key with a check, so a screen can list the
 * conditions and mark them one by one. The checks are independent: an empty password fails the
 * digit rule but meets the rule on allowed signs, which accepts zero characters.
 */
import { testMin8Characters } from '../../domain/validation';
import type { TranslationKey } from '../../i18n/resources';

export interface PasswordCondition {
  text: TranslationKey;
  isMet: (password: string) => boolean;
}

/**
 * The rules must stay without the `g` flag, which would make `test` remember its position between
 * calls.
 */
const matches = (rule: RegExp) => (password: string) => rule.test(password);

export const LENGTH_CONDITION: PasswordCondition = {
  text: 'SIGNUP.CREATE_ACCOUNT.PASSWORD_FIRST_CONDITION',
  isMet: testMin8Characters,
};

/** The conditions shown while a new password is typed. Each screen decides itself whether it accepts the password. */
export const PASSWORD_CONDITIONS: PasswordCondition[] = [
  LENGTH_CONDITION,
  { text: 'SIGNUP.CREATE_ACCOUNT.PASSWORD_SECOND_CONDITION', isMet: matches(/\d/) },
  { text: 'SIGNUP.CREATE_ACCOUNT.PASSWORD_THIRD_CONDITION', isMet: matches(/[A-Z]/) },
  { text: 'SIGNUP.CREATE_ACCOUNT.PASSWORD_FOURTH_CONDITION', isMet: matches(/[a-z]/) },
  { text: 'SIGNUP.CREATE_ACCOUNT.PASSWORD_FIFTH_CONDITION', isMet: matches(/^[A-Za-z\d@!$%&]*$/) },
];
