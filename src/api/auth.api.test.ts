/*
 * Exercises the account and address book calls of `createAuthApi` against a simulated cloud. Each
 * test gets a fresh `cloud`, whose client arrives with an Authorization header already set, and an
 * `api` built on that same client. Changes to the client's default headers therefore reach later
 * calls of `api`. Once a test is done the cloud is stopped, and the test fails if the simulated
 * world has collected complaints.
 */
import { startTestCloud, type TestCloud } from '../../simulator/testCloud';
import { createAuthApi, type SignUpRequest } from './auth.api';
import { HttpError } from './httpError';
import { KEY_ERROR_CODE } from './responseCodes';

const BASIC = btoa('simulated-client:simulated-secret');
/**
 * The password goes into the form as it stands, so a test password must not contain characters
 * that a form would have to encode. The user name is already encoded, with `%40` for the at sign.
 */
const form = (password: string) =>
  `username=tina%40example.com&password=${password}&grant_type=password&scope=offline&client_id=simulated-client&client_secret=simulated-secret`;

let cloud: TestCloud;
let api: ReturnType<typeof createAuthApi>;
beforeEach(async () => {
  cloud = await startTestCloud();
  api = createAuthApi(cloud);
});
afterEach(async () => {
  await cloud.stop();
  expect(cloud.world.complaints).toEqual([]);
});

/** Token requests send a credential of their own, and a sign-up sends none. */
const signOut = () => {
  // `api` holds a reference to this client, so it need not be created again after the header is
  // gone.
  delete cloud.client.defaults.headers.Authorization;
};

describe('signing in', () => {
  // The outer `beforeEach` runs first, so `cloud` is already assigned when `signOut` touches it.
  beforeEach(signOut);

  test('gives tokens that end in an hour and in half a year', async () => {
    // Months count from 0, so this is 31 August at 10:00. The three functions in `doNotFake` stay
    // real, because the awaited request could not progress if they stood still with the clock.
    jest.useFakeTimers({ now: new Date(2025, 7, 31, 10), doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
    // `finally` brings the real clock back even if the login rejects. Otherwise the frozen time
    // would leak into the following tests.
    const { status, data } = await api.login(form('Technician1'), BASIC).finally(jest.useRealTimers);
    expect(status).toBe(200);
    expect(new Date(data.expirationAccessToken)).toEqual(new Date(2025, 7, 31, 11));
    // Six months later is 31 February, which rolls over to 3 March.
    expect(new Date(data.expirationRefreshToken)).toEqual(new Date(2026, 2, 3, 11));
  });

  test.each([
    {
      when: 'the password is wrong',
      // No fault is needed here: the test signs in with the password `guess`, which the cloud
      // refuses by itself. The other faults are functions because `cloud` is assigned only after
      // this table is built.
      fault: () => {},
      error: { errorMessage: 'Wrong user name or password', errorCode: 400 },
    },
    {
      when: 'the cloud refuses without a message',
      fault: () => cloud.cloud.faults.answerNextWith('/oauth/token', 401),
      error: { errorMessage: undefined, errorCode: 401 },
    },
    {
      when: 'a proxy answers in place of the cloud',
      // The body is a string without `error_description`, so the message stays undefined and only
      // the status 502 is left to report.
      fault: () => cloud.cloud.faults.answerNextWith('/oauth/token', 502, '<html>Bad gateway</html>'),
      error: { errorMessage: undefined, errorCode: 502 },
    },
  ])('is refused when $when', async ({ fault, error }) => {
    fault();
    // The rejection becomes a plain value, so that both its class and its content can be checked.
    // A login that succeeded by mistake would fail the class check.
    const refusal = await api.login(form('guess'), BASIC).catch((failure: unknown) => failure);
    expect(refusal).toBeInstanceOf(HttpError);
    expect((refusal as HttpError).error).toEqual({ success: false, ...error });
  });
});

test('an account can be used once its mail is confirmed, and deleted only with its password', async () => {
  signOut();
  const signUpData: SignUpRequest = {
    Email: 'nina@example.com',
    Phone: '',
    Language: 'en-US',
    Username: 'Nina@example.com',
    FirstName: 'Nina',
    LastName: 'Vogt',
    Adult: true,
    CountryName: 'Germany',
    Roles: [],
    UserTerms: [{ Id: 4, Description: 'NewsletterSubscription', Value: 'not_accepted' }],
    Password: 'Gardener7',
  };
  const signUp = () => api.signUp({ type: 'user', signUpData });
  expect(await signUp()).toMatchObject({ Success: true });
  // A refused sign-up resolves with its envelope instead of rejecting. The code is 1002 while the
  // account waits for confirmation, and 1005 once it is confirmed.
  expect(await signUp()).toMatchObject({ Success: false, ErrorCode: 1002 });
  // Two mails are expected because the refused second sign-up sends the confirmation again.
  expect(cloud.cloud.mails).toEqual(Array(2).fill({ to: 'nina@example.com', about: 'registration' }));

  // `replace` changes only the first match, which is in the user name at the start of the form.
  const credentials = form('Gardener7').replace('tina', 'nina');
  await expect(api.login(credentials, BASIC)).rejects.toMatchObject({ error: { errorCode: 400 } });
  const nina = cloud.cloud.accounts.find(({ username }) => username === 'nina@example.com');
  // The condition is there for the type checker. If the account were not found, it would stay
  // unconfirmed and the next login would reject.
  if (nina) nina.isConfirmed = true;
  const { data } = await api.login(credentials, BASIC);
  expect(await signUp()).toMatchObject({ Success: false, ErrorCode: 1005 });

  // Deleting acts on the signed-in account, so the bearer token just received must be in place
  // before the next two calls.
  cloud.client.defaults.headers.Authorization = `Bearer ${data.accessToken}`;
  expect(await api.deleteUser('guess')).toMatchObject({ Success: false, ErrorCode: 58 });
  expect(await api.deleteUser('Gardener7')).toMatchObject({ Success: true });
  signOut();
  expect(await api.logout(`token=${data.refreshToken}&token_type_hint=refresh_token`, BASIC)).toBe(200);
  await expect(api.login(credentials, BASIC)).rejects.toMatchObject({ error: { errorCode: 400 } });
});

test('a lost password is replaced by mail', async () => {
  expect(await api.resetPassword('otto@example.com')).toMatchObject({ Success: true });
  expect(cloud.cloud.mails).toEqual([{ to: 'otto@example.com', about: 'password' }]);
  expect(await api.resetPassword('nobody+1@example.com')).toMatchObject({ Success: false, ErrorCode: 64 });
});

test('each change of the address book needs the version that the previous change returned', async () => {
  const { data: book } = await api.getContactsList();
  // `toEqual` passes over properties that are undefined, which is why the missing address need not
  // be listed.
  expect(book.localUsers[0]).toEqual({
    id: 301,
    firstName: 'Otto',
    lastName: 'Brandt',
    email: 'otto@example.com',
    phone: '+4922155502',
    language: 'en-US',
    remoteuserId: 2,
  });

  const carla = { Email: 'carla@example.com', FirstName: 'Carla', LastName: 'Jansen', Phone: '', Address: '' };
  const { data: created } = await api.createContact({ ...carla, Version: book.version });
  expect(created).toMatchObject({ remoteUserId: 4, updatedAt: expect.any(String) });

  const outdated = { error: { errorCode: KEY_ERROR_CODE.NEWER_VERSION_ON_CLOUD } };
  const id = created.localUserId;
  // `book.version` was used up by the creation above, so the edit is refused although the contact
  // exists.
  await expect(api.editContact(id, { ...carla, Version: book.version })).rejects.toMatchObject(outdated);
  const edited = await api.editContact(id, { ...carla, FirstName: 'Clara', Version: created.version ?? '' });
  // `toMatchObject` compares the lengths of arrays, so the empty objects demand exactly four
  // contacts with the new one last.
  expect((await api.getContactsList()).data).toMatchObject({
    localUsers: [{}, {}, {}, { id, firstName: 'Clara' }],
    version: edited.version,
  });

  await expect(api.deleteContact(id, book.version)).rejects.toMatchObject(outdated);
  expect(await api.deleteContact(id, edited.version ?? '')).toMatchObject({ success: true });
  expect((await api.getContactsList()).data.localUsers).toHaveLength(3);
});
