import type { Headquarter, UserTerm } from '../domain/records/people';

export type LoginData = {
  accessToken: string;
  refreshToken?: string;
  /** Seconds */
  expiresIn: number;
  tokenType: string;
  scope: string;
  username: string;
  /** Milliseconds since 1970, like `expirationRefreshToken` */
  expirationAccessToken: number;
  expirationRefreshToken: number;
};

/** What the steps of the sign-up have gathered. */
export type SignUpData = {
  type?: 'technician' | 'user';
  email?: string;
  password?: string;
  /** The country's dial code, digits only */
  prefix?: string;
  phone?: string;
  firstName?: string;
  lastName?: string;
  /** As typed: dd/MM/yyyy */
  birthDate?: string;
  /** An English country name */
  nation?: string;
  /** As the cloud's user record takes it: it-IT, en-US ... */
  language?: string;
  companyName?: string;
  headquarter?: Headquarter;
  userTerms?: UserTerm[];
};
