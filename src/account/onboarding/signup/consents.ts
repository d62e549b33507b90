import { QIRO_CONNECT_PATHS } from '../../../api/paths';
import type { UserTerm } from '../../../domain/records/people';
import type { TranslationKey } from '../../../i18n/resources';

interface Consent {
  /** `Id` and `Description` identify the consent in the cloud. */
  Id: number;
  Description: string;
  text: TranslationKey;
  /** URL of the page that the marked words in the text open. */
  pageOf?: (language: string, isTechnician: boolean) => string;
  isRequired: boolean;
}

export const CONSENTS: Consent[] = [
  {
    Id: 1,
    Description: 'PrivacyPolicy',
    text: 'SIGNUP.TERMS_AND_CONDITION.TERMS_PLACEHOLDER',
    pageOf: QIRO_CONNECT_PATHS.PRIVACY_POLICY,
    isRequired: true,
  },
  {
    Id: 2,
    Description: 'LegalAge',
    text: 'SIGNUP.TERMS_AND_CONDITION.LEGAL_POINT_PLACEHOLDER',
    isRequired: true,
  },
  {
    Id: 3,
    Description: 'GeneralConditions',
    text: 'SIGNUP.TERMS_AND_CONDITION.START_SERVICE_PLACEHOLDER',
    pageOf: (language, isTechnician) => QIRO_CONNECT_PATHS.GENERAL_CONDITIONS(isTechnician, language),
    isRequired: true,
  },
  {
    Id: 4,
    // Also sent when it is refused, because the profile can change this consent later.
    Description: 'NewsletterSubscription',
    text: 'SIGNUP.TERMS_AND_CONDITION.PROMOTIONAL_PLACEHOLDER',
    pageOf: QIRO_CONNECT_PATHS.INFO_REGISTERED_DATA,
    isRequired: false,
  },
];

export const isGiven = (terms: UserTerm[] = [], consent: Consent) =>
  terms.some(({ Id, Value }) => Id === consent.Id && Value === 'accepted');

/** All consents, with `changed` given or withdrawn. */
export const toggled = (terms: UserTerm[] | undefined, changed: Consent) =>
  CONSENTS.map((consent): UserTerm => {
    const { Id, Description } = consent;
    const isAccepted = isGiven(terms, consent) !== (consent === changed);
    return { Id, Description, Value: isAccepted ? 'accepted' : 'not_accepted' };
  });
