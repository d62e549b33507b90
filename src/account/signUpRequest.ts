import type { SignUpRequest } from '../api/auth.api';
import { getFormattedDate } from '../domain/dates';
import { i18n } from '../i18n/i18n';
import type { SignUpData } from './auth.types';

/** The number in international format. A number that the phone fills in already has its country code. */
export const phoneNumberOf = ({ prefix, phone }: SignUpData) => {
  if (!phone) return '';
  return phone.startsWith('+') ? phone : `+${prefix}${phone}`;
};

/** The cloud's request for a new user. Only technicians have a company and a point of sale. */
export const signUpRequest = (data: SignUpData): SignUpRequest => {
  const { email = '', birthDate } = data;
  const { companyName, headquarter }: SignUpData = data.type === 'technician' ? data : {};
  return {
    Email: email.trim().toLowerCase(),
    Username: email.trim(),
    Password: data.password ?? '',
    Phone: phoneNumberOf(data),
    FirstName: data.firstName ?? '',
    LastName: data.lastName ?? '',
    ...(birthDate && { BirthDate: i18n.t('DATE_FORMAT.DATE_TIME_ISO', { date: getFormattedDate(birthDate) }) }),
    Adult: true,
    CountryName: data.nation ?? '',
    Language: data.language ?? '',
    ...(companyName && { CompanyName: companyName }),
    ...(headquarter && { HeadQuarterId: headquarter.Id }),
    Roles: [],
    UserTerms: data.userTerms ?? [],
  };
};
