/*
 * Sends the requests for the account and the address book, and turns the answers into the app's
 * own records. Token requests carry a form and Basic credentials, and their refusals are described
 * from the HTTP status. Sign-up, password reset and account deletion hand the cloud's envelope
 * through unchanged. Contact calls exchange a version: the one that an answer returns is needed
 * for the next change.
 */
import axios, { type AxiosResponse } from 'axios';
import type { LoginData } from '../account/auth.types';
import type { Contact, ContactRequest, UserTerm } from '../domain/records/people';
import {
  type ApiClient,
  answered,
  answeredBody,
  answeredByStatus,
  type Envelope,
  type VersionedBody,
  withIdentifier,
  withListOrVersion,
} from './answers';
import type { ErrorRecord } from './httpError';
import { QIRO_AUTH_API, QIRO_USERS_API } from './paths';

/**
 * The object is posted as it is, so these property names are part of the cloud's interface.
 */
export type SignUpRequest = {
  Email: string;
  Phone: string;
  Language: string;
  Username: string;
  FirstName: string;
  LastName: string;
  Adult: boolean;
  CountryName: string;
  CompanyName?: string;
  /**
   * An empty tuple type: nothing but an empty list can be assigned.
   */
  Roles: [];
  UserTerms: UserTerm[];
  Password: string;
  BirthDate?: string;
  HeadQuarterId?: number;
};

type TokenAnswer = {
  access_token: string;
  /**
   * In seconds, unlike the end times in `LoginData`, which are milliseconds since 1970.
   */
  expires_in: number;
  refresh_token: string;
  token_type: string;
  scope: string;
};

type WireContact = {
  Id: number;
  FirstName: string;
  LastName: string;
  Email: string;
  Phone: string;
  Address: string;
  Language: string;
  RemoteUserId?: number;
};

/**
 * The spelling differs from `RemoteUserId` in `WireContact`. Each must match its own answer, or
 * the value is silently read as undefined.
 */
type CreatedContact = { LocaluserId: number; RemoteuserId?: number };

/** The caller adds the user name. */
export const transformLoginData = (answer: TokenAnswer): Omit<LoginData, 'username'> => {
  // Counted from the moment of reading on the device's clock. With 3600 seconds, an answer read at
  // 10:00 ends at 11:00.
  const accessTokenEnd = new Date(Date.now() + answer.expires_in * 1000);
  // A copy, because `setMonth` changes the date in place and would move the end of the access
  // token too. The six months start when the access token ends, not now.
  const refreshTokenEnd = new Date(accessTokenEnd);
  // A day that the month does not have rolls over: six months after 31 August is 3 March.
  refreshTokenEnd.setMonth(refreshTokenEnd.getMonth() + 6);

  return {
    accessToken: answer.access_token,
    expiresIn: answer.expires_in,
    refreshToken: answer.refresh_token,
    tokenType: answer.token_type,
    scope: answer.scope,
    expirationAccessToken: accessTokenEnd.getTime(),
    expirationRefreshToken: refreshTokenEnd.getTime(),
  };
};

/** The token endpoint refuses without an envelope, so the HTTP status serves as the error code. */
const transformerLoginError = (failure: unknown): ErrorRecord => {
  // Without a connection an axios error has no `response`, and an error thrown while reading the
  // answer is no axios error. Both give a failure without a code.
  const answer = axios.isAxiosError<{ error_description?: string }>(failure) ? failure.response : undefined;
  if (!answer) return { success: false };
  return { success: false, errorMessage: answer.data?.error_description, errorCode: answer.status };
};

const transformerContact = (contact: WireContact): Contact => ({
  id: contact.Id,
  firstName: contact.FirstName,
  lastName: contact.LastName,
  email: contact.Email,
  phone: contact.Phone,
  address: contact.Address,
  language: contact.Language,
  remoteuserId: contact.RemoteUserId,
});

/**
 * An empty `Localusers` is still a list and counts as success, while `{}` with status 200 becomes
 * a failure. The defaults keep `data` well formed in both cases.
 */
const transformerGetContacts = ({ status, data }: AxiosResponse<VersionedBody<{ Localusers?: WireContact[] }>>) =>
  withListOrVersion(
    {
      success: status === 200,
      data: {
        localUsers: (data.Localusers ?? []).map(transformerContact),
        version: data.Version ?? '',
        updatedAt: data.UpdatedAt ?? '',
      },
      errorCode: data.ErrorCode,
      errorMessage: data.ErrorMessage,
    },
    data.Localusers,
    data.Version,
  );

/**
 * A missing `LocaluserId`, or one of 0, turns a status of 200 into a failure, because the new
 * contact could not be addressed later.
 */
const transformerCreateContact = ({ status, data }: AxiosResponse<VersionedBody<CreatedContact>>) =>
  withIdentifier(
    {
      success: status === 200,
      data: {
        localUserId: data.LocaluserId,
        remoteUserId: data.RemoteuserId,
        version: data.Version,
        updatedAt: data.UpdatedAt,
      },
      errorCode: data.ErrorCode,
      errorMessage: data.ErrorMessage,
    },
    data.LocaluserId,
  );

/**
 * Serves editing and deleting. The calls go through `answeredByStatus`, so a bare "OK" arrives
 * here as `{}` and leaves the version undefined.
 */
const transformerEditContact = ({ status, data }: AxiosResponse<VersionedBody>) => ({
  success: status === 200,
  version: data.Version,
  updatedAt: data.UpdatedAt,
  errorCode: data.ErrorCode,
  errorMessage: data.ErrorMessage,
});

/**
 * Headers given with a request take precedence over the client's defaults, so a bearer token set
 * there is not sent with these calls.
 */
const formHeaders = (basicCredential: string) => ({
  headers: { Authorization: `Basic ${basicCredential}`, 'Content-Type': 'application/x-www-form-urlencoded' },
});

/** The user's account, and the installer's address book. */
export const createAuthApi = ({ client }: ApiClient) => ({
  login: (form: string, basicCredential: string) =>
    answered(
      client.post<TokenAnswer>(QIRO_AUTH_API.LOGIN, form, formHeaders(basicCredential)),
      ({ status, data }) => ({ status, data: transformLoginData(data) }),
      transformerLoginError,
    ),

  // The body is dropped before `answered` inspects it, so a text that would otherwise be rejected
  // as no JSON does no harm. A rejected request skips this step and still fails.
  logout: (form: string, basicCredential: string) =>
    answered(
      // The session is over, whatever the body of a success says.
      client
        .post(QIRO_AUTH_API.LOGOUT, form, formHeaders(basicCredential))
        .then((answer) => ({ ...answer, data: null })),
      ({ status }) => status,
    ),

  // A refusal in an envelope resolves: `answeredAsSent` looks for a lower-case `success` in the
  // result, and the envelope has none. Callers must check `Success` themselves, as for
  // `resetPassword` and `deleteUser`.
  signUp: ({ type, signUpData }: { type: 'technician' | 'user'; signUpData: SignUpRequest }) =>
    answeredBody(client.post<Envelope>(QIRO_AUTH_API.SIGN_UP(type), signUpData), (envelope) => envelope),

  resetPassword: (email: string) =>
    answeredBody(client.post<Envelope>(QIRO_AUTH_API.RESET_PASSWORD(email)), (envelope) => envelope),

  deleteUser: (password: string) =>
    answeredBody(client.post<Envelope>(QIRO_AUTH_API.DELETE_USER, { Password: password }), (envelope) => envelope),

  getContactsList: () => answered(client.get(QIRO_USERS_API.CONTACTS), transformerGetContacts),

  createContact: (contact: ContactRequest) =>
    answered(client.post(QIRO_USERS_API.CONTACTS, contact), transformerCreateContact),

  editContact: (contactId: number, contact: ContactRequest) =>
    answeredByStatus(client.patch(QIRO_USERS_API.SINGLE_CONTACT(contactId), contact), transformerEditContact),

  // The version is part of the path here, while an edit carries it in the body.
  deleteContact: (contactId: number, version: string) =>
    answeredByStatus(client.delete(QIRO_USERS_API.DELETE_SINGLE_CONTACT(contactId, version)), transformerEditContact),
});
