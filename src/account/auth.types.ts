import type { Headquarter, UserTerm } from '../domain/records/people';

export type LoginData = {
  accessToken: string;
  refreshToken?: string;
  /** In seconds. */
  expiresIn: number;
  tokenType: string;
  scope: string;
  username: string;
  /** Milliseconds since 1970, like `expirationRefreshToken` */
  expirationAccessToken: number;
  expirationRefreshToken: number;
};

/** The data entered in the steps of the sign-up. */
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
  /** In the format of the cloud's user record: it-IT, en-US ... */
  language?: string;
  companyName?: string;
  headquarter?: Headquarter;
  userTerms?: UserTerm[];
};
