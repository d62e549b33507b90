import { i18n } from '../../../i18n/i18n';

export const dayInAppLanguage = (moment: number) =>
  new Date(moment).toLocaleDateString(i18n.language, { day: '2-digit', month: '2-digit', year: 'numeric' });
