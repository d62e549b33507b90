import { i18n } from '../../../i18n/i18n';
import { getPhoneCountry } from '../../../platform/locale';

/** Without the country, English puts the month first: a backup of 11/04 in the list would be one of 04/11 here. */
export const dayInAppLanguage = (moment: number) => {
  const country = getPhoneCountry();
  const locale = country ? `${i18n.language}-${country}` : i18n.language;
  return new Date(moment).toLocaleDateString(locale, { day: '2-digit', month: '2-digit', year: 'numeric' });
};
