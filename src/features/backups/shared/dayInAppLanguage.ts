import { i18n } from '../../../i18n/i18n';
import { getPhoneCountry } from '../../../platform/locale';

/** The locale includes the phone's country: without it, English puts the month first, unlike the list of backups. */
export const dayInAppLanguage = (moment: number) => {
  const country = getPhoneCountry();
  const locale = country ? `${i18n.language}-${country}` : i18n.language;
  return new Date(moment).toLocaleDateString(locale, { day: '2-digit', month: '2-digit', year: 'numeric' });
};
