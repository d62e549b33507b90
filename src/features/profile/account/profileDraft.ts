import { isBirthDate } from '../../../account/birthDate';
import { getFormattedDate } from '../../../domain/dates';
import type { UserInfo } from '../../../domain/records/people';
import { testPhoneNumber } from '../../../domain/validation';
import { i18n } from '../../../i18n/i18n';

/** The fields of the profile that the user has edited, as typed or chosen. The birth date has the format dd/MM/yyyy. */
export type ProfileEdits = Partial<
  Record<'firstName' | 'lastName' | 'birthDate' | 'phone' | 'companyName' | 'countryName' | 'language', string>
>;

const EDITABLE = ['firstName', 'lastName', 'birthDate', 'phone', 'companyName', 'countryName', 'language'] as const;

/** The cloud stores the birth date in local time, but with a Z at the end. Parsed as UTC it could be another day. */
const shownBirthDate = (stored?: string | null) => {
  const [, year, month, day] = String(stored).match(/^(\d{4})-(\d\d)-(\d\d)/) ?? [];
  return year ? `${day}/${month}/${year}` : '';
};

const storedBirthDate = (typed: string) =>
  isBirthDate(typed) ? i18n.t('DATE_FORMAT.DATE_TIME_ISO', { date: getFormattedDate(typed) }) : '';

/** The user's record with the edits applied. All other fields are sent back unchanged, and are not validated. */
export const profileDraft = (stored: Partial<UserInfo>, edits: ProfileEdits) => {
  const { birthDate, companyName, phone } = edits;
  const userInfoTemp: Partial<UserInfo> = {
    ...stored,
    ...edits,
    ...(birthDate !== undefined && { birthDate: storedBirthDate(birthDate) }),
    ...(companyName !== undefined && { companyName: companyName.trim() }),
  };
  const isBirthDateValid = !birthDate || isBirthDate(birthDate);
  const isPhoneValid = !phone || testPhoneNumber(phone.trim());
  const hasChanged = EDITABLE.some((name) => (userInfoTemp[name] ?? '') !== (stored[name] ?? ''));

  return {
    userInfoTemp,
    birthDateText: birthDate ?? shownBirthDate(stored.birthDate),
    companyText: companyName ?? stored.companyName ?? '',
    isBirthDateValid,
    editButtonDisabled:
      !isBirthDateValid || !isPhoneValid || !hasChanged || !userInfoTemp.firstName || !userInfoTemp.lastName,
  };
};

export type ProfileDraft = ReturnType<typeof profileDraft>;
