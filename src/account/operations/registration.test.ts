/*
 * Tests signing up, resetting a password, deleting an account and fetching the points of sale
 * against a simulated cloud. Each test starts its own phone, dispatches an operation and then
 * looks at the accounts and mails of that cloud or at the store. Refusals are checked through the
 * payload of the rejected action.
 */
import { qiroHttpClient } from '../../api/httpClients';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { authActions } from '..';
import { getHeadquarters } from '../auth.selectors';
import type { SignUpData } from '../auth.types';
import { deleteUser, fetchHeadquarters, resetPassword, sendSignUp } from './registration.thunks';

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
});
afterEach(() => phone.stop());

const NORA: SignUpData = {
  email: ' Nora.Frei@Example.com ',
  password: 'Password1',
  prefix: '41',
  firstName: 'Nora',
  lastName: 'Frei',
  nation: 'Switzerland',
  language: 'de-DE',
  companyName: 'Frei Gates',
  headquarter: { Id: 2, Description: 'Cologne' },
  userTerms: [{ Id: 4, Description: 'NewsletterSubscription', Value: 'not_accepted' }],
};

const signUp = (data: SignUpData) => {
  // Nobody is signed in yet.
  delete qiroHttpClient.defaults.headers.Authorization;
  // The data of a case come last and so override Nora's.
  phone.dispatch(authActions.setSignupData({ ...NORA, ...data }));
  return phone.dispatch(sendSignUp());
};

// The prefix 41 and the number 791234567 give +41791234567, while +4179 has its plus already and
// stays as it is. The birth date is entered with the day first, and the pattern leaves its time of
// day open. The owner inherits Nora's company and headquarters, which must not reach the account.
test.each<{ who: string; data: SignUpData; account: object }>([
  {
    who: 'a technician',
    data: { type: 'technician', phone: '791234567', birthDate: '28/02/1988' },
    account: {
      isTechnician: true,
      phone: '+41791234567',
      companyName: 'Frei Gates',
      headQuarterId: 2,
      birthDate: expect.stringMatching(/^1988-02-28T.*Z$/),
    },
  },
  {
    who: 'an owner without the data of a technician that were entered before',
    data: { type: 'user', phone: '+4179' },
    account: { isTechnician: false, phone: '+4179', companyName: '', headQuarterId: null, birthDate: null },
  },
])('signs up $who', async ({ data, account }) => {
  expect((await signUp(data)).type).toBe(sendSignUp.fulfilled.type);
  expect(phone.cloud.accounts.at(-1)).toMatchObject({
    ...account,
    username: 'nora.frei@example.com',
    language: 'de-DE',
    countryName: 'Switzerland',
    userTerms: NORA.userTerms,
  });
});

test('fetches the points of sale', async () => {
  await phone.dispatch(fetchHeadquarters());
  expect(getHeadquarters(phone.getState())).toContainEqual({ Id: 2, Description: 'Cologne, Ehrenfeld' });
});

test('the cloud resets a password by mail and deletes an account', async () => {
  await phone.dispatch(resetPassword('otto@example.com')).unwrap();
  expect(phone.cloud.mails).toEqual([{ to: 'otto@example.com', about: 'password' }]);
  await phone.dispatch(deleteUser('Technician1')).unwrap();
  expect(phone.cloud.accounts.map(({ username }) => username)).not.toContain('tina@example.com');
});

test.each([
  {
    refused: 'a sign-up with an address in use',
    run: () => signUp({ type: 'user', email: 'otto@example.com' }),
    error: { message: 'e-mail already exists', code: 1005 },
  },
  {
    refused: 'a new password for an unknown address',
    run: () => phone.dispatch(resetPassword('nobody@example.com')),
    error: { message: 'unknown e-mail', code: 64 },
  },
  {
    refused: 'a deletion with a wrong password',
    run: () => phone.dispatch(deleteUser('Technician2')),
    error: { message: 'wrong password', code: 58 },
  },
  {
    refused: 'a deletion without a reason',
    run: () => {
      // Set before the dispatch, as it applies to the next matching request. The answer has
      // neither message nor code, so both fallbacks of the operation must appear:
      // DELETE_USER_ERROR and 400.
      phone.cloud.faults.answerNextWith('/oauth/delete/user', 200, '{"Success":false}');
      return phone.dispatch(deleteUser('Technician1'));
    },
    error: { message: 'DELETE_USER_ERROR', code: 400 },
  },
])('the cloud refuses $refused', async ({ run, error }) => {
  // The action is not unwrapped, since that would throw instead of giving access to its payload.
  expect((await run()).payload).toEqual(error);
});
