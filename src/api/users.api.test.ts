/*
 * Checks the user calls against a simulated cloud, once signed in as a technician and once as an
 * owner, because the two have different calls to make. Each group signs in before each of its
 * tests, which starts a new cloud, so a changed profile or an assigned technician does not reach
 * the next test. The expected records also fix which fields get small initials and which keep the
 * cloud's spelling.
 */
import { FAILURES, startTestCloud, type TestCloud } from '../../simulator/testCloud';
import { createUserApi } from './users.api';

let cloud: TestCloud;
let api: ReturnType<typeof createUserApi>;
/**
 * Sets both shared variables, so it must have finished before a test uses api and before afterEach
 * stops the cloud.
 */
const signIn = async (username: string) => {
  cloud = await startTestCloud({ username });
  api = createUserApi(cloud);
};
afterEach(async () => {
  await cloud.stop();
  expect(cloud.world.complaints).toEqual([]);
});

describe('a technician', () => {
  beforeEach(() => signIn('tina@example.com'));

  test('reads her own record', async () => {
    // The entries of userTerms keep their capitals, unlike those of roles and registrationFlags:
    // only the outer field is renamed. getCostumers below renames the entries too.
    expect(await api.getUserData('tina@example.com')).toEqual({
      success: true,
      data: {
        id: 1,
        username: 'tina@example.com',
        email: 'tina@example.com',
        firstName: 'Tina',
        lastName: 'Keller',
        phone: '+4922155501',
        language: 'en-US',
        countryName: 'Germany',
        companyName: 'Keller Gates',
        birthDate: '1984-05-17T00:00:00.000Z',
        headQuarterId: 2,
        technicianCode: 'TK48R2QX',
        registrationFlags: [{ id: 1, description: 'EmailConfirmed' }],
        roles: [{ id: 1, description: 'technician' }],
        userTerms: [
          { Id: 1, Description: 'PrivacyPolicy', Value: 'accepted' },
          { Id: 4, Description: 'NewsletterSubscription', Value: 'accepted' },
        ],
        createdAt: '2024-02-12T08:15:00.000Z',
        updatedAt: '2025-09-01T14:40:00.000Z',
      },
    });
  });

  test('gets an empty record when the cloud refuses, and an error for a record without roles', async () => {
    cloud.cloud.faults.refuseNext('/users/username', 64);
    const { success, data } = await api.getUserData('tina@example.com');
    expect(success).toBe(false);
    // A refused answer still gives a data object, but with no defined value in it. Callers must
    // therefore look at success and not at whether data exists.
    expect(Object.values(data).filter((value) => value !== undefined)).toEqual([]);

    // Here Data exists but has no Roles, so the transformer throws while mapping them, and the
    // call rejects although the cloud reported success.
    cloud.cloud.faults.answerNextWith('/users/username', 200, '{"Success":true,"Data":{"RegistrationFlags":[]}}');
    await expect(api.getUserData('tina@example.com')).rejects.toMatchObject({ error: { success: false } });
  });

  test('changes her profile, and keeps the terms that she does not send', async () => {
    // The profile is written with the cloud's capitalised names. It sends only the term with Id 4,
    // so that the other one can show whether the cloud replaces or merges the list.
    const profileData = {
      Phone: '+49221',
      Language: 'de-DE',
      FirstName: 'Christina',
      LastName: 'Keller',
      CountryName: 'Austria',
      CompanyName: '',
      UserTerms: [{ Id: 4, Description: 'NewsletterSubscription', Value: 'not_accepted' as const }],
      BirthDate: null,
    };
    expect(await api.editUserProfile({ userId: 1, profileData })).toMatchObject({ success: true });
    // The term with Id 1 is still accepted although it was not sent, so the terms are merged by
    // Id.
    expect((await api.getUserData('tina@example.com')).data).toMatchObject({
      firstName: 'Christina',
      birthDate: null,
      userTerms: [
        { Id: 1, Value: 'accepted' },
        { Id: 4, Value: 'not_accepted' },
      ],
    });

    // Signed in as user 1, she may not change user 2; this refusal rejects with code 63 rather
    // than resolving with success false.
    await expect(api.editUserProfile({ userId: 2, profileData })).rejects.toMatchObject({ error: { errorCode: 63 } });
  });

  test('reads her customers, but no password of theirs', async () => {
    const { success, data } = await api.getCostumers();
    expect(success).toBe(true);
    expect(data?.map(({ id }) => id)).toEqual([2, 4]);
    // toEqual fails on an additional field with a value, so a password that slipped through the
    // transformer would break this test.
    expect(data?.[0]).toEqual({
      id: 2,
      email: 'otto@example.com',
      phone: '+4922155502',
      language: 'en-US',
      username: 'otto@example.com',
      firstName: 'Otto',
      lastName: 'Brandt',
      birthDate: null,
      adult: true,
      countryName: 'Germany',
      roles: [{ id: 2, description: 'user' }],
      registrationFlags: [{ id: 1, description: 'EmailConfirmed' }],
      userTerms: [
        { id: 1, description: 'PrivacyPolicy', value: 'accepted' },
        { id: 4, description: 'NewsletterSubscription', value: 'not_accepted' },
      ],
      updatedAt: '2025-09-01T14:40:00.000Z',
      createdAt: '2024-02-12T08:15:00.000Z',
    });
  });

  // No list at all gives undefined data, not an empty list, so callers need a fallback.
  test('has no customers when the cloud sends none', async () => {
    cloud.cloud.faults.answerNextWith('/users/customers', 200, '{"Success":true}');
    expect(await api.getCostumers()).toEqual({ success: true, data: undefined });
  });

  // A pending invitation has no account yet: its id is null and its roles are undefined, so the id
  // cannot serve as a unique key.
  test('sees the users and the pending invitations of a shared gateway', async () => {
    const { data } = await api.getFinalUsers(1011);
    expect(data).toMatchObject([
      { id: 2, email: 'otto@example.com', roles: [{ id: 2 }] },
      { id: null, email: 'nina@example.com', firstName: 'Nina', lastName: 'Vogt', roles: undefined },
    ]);
  });

  // Data has a capital because getHeadquarters hands on the envelope unchanged.
  test('reads the points of sale', async () => {
    expect((await api.getHeadquarters()).Data).toContainEqual({ Id: 2, Description: 'Cologne, Ehrenfeld' });
  });
});

describe('an owner', () => {
  beforeEach(() => signIn('otto@example.com'));
  // Reads the list anew at each call, so that it shows the effect of the change before it.
  const technicians = async () => (await api.fetchTechnicianList()).data.map(({ id }) => id);

  test('finds a technician by her code, assigns her and unassigns her', async () => {
    const { data: lena } = await api.searchTechnicianByCode('LM93WD7H');
    expect(lena).toEqual({
      id: 5,
      email: 'lena@example.com',
      phone: '+431555050',
      language: 'en-US',
      username: 'lena@example.com',
      firstName: 'Lena',
      lastName: 'Moser',
      birthDate: null,
      countryName: 'Austria',
      companyName: 'Moser Doors',
      headQuarterId: null,
      technicianCode: 'LM93WD7H',
      updatedAt: '2025-09-01T14:40:00.000Z',
      createdAt: '2024-02-12T08:15:00.000Z',
      betaFe: false,
    });

    // Assigning takes the technician's code, unassigning takes her id. The list goes from [1, 3]
    // to [1, 3, 5] and back.
    expect(await api.assignTechnicianToUser('LM93WD7H')).toMatchObject({ Success: true });
    expect(await technicians()).toEqual([1, 3, 5]);
    expect(await api.unassignTechnicianToUser(5)).toMatchObject({ Success: true });
    expect(await technicians()).toEqual([1, 3]);
  });

  // An unknown code rejects, so callers must catch the error and need not look for an empty
  // record.
  test('gets an error for a technician code that nobody has', async () => {
    await expect(api.searchTechnicianByCode('NOBODY00')).rejects.toMatchObject({
      error: { errorCode: 55, errorMessage: 'invalid user tech code' },
    });
  });

  test.each(FAILURES)('gets no technicians when the request is $failure', async ({ cause, error }) => {
    cause(cloud, '/users/technicians');
    await expect(api.fetchTechnicianList()).rejects.toMatchObject({ error });
  });
});
