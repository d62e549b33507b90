import { checkisBirthDateValid, getFormattedDate } from '../domain/dates';

/** The mask that a field for a birth date shows. */
export const BIRTH_DATE_MASK = 'GG/MM/AAAA';

/** Puts the slashes into a birth date while it is typed. */
export const formatTypedBirthDate = (typed: string) => {
  const digits = typed.replace(/\D/g, '');
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8)].filter(Boolean).join('/');
};

/** `checkisBirthDateValid` accepts 29 February in every year, and it would be stored as 1 March. */
export const isBirthDate = (typed: string) =>
  checkisBirthDateValid(typed) && getFormattedDate(typed).getDate() === Number(typed.slice(0, 2));
