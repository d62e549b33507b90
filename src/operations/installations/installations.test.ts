/*
 * Runs fetching, creating, changing and deleting installations against a test phone with a
 * simulated cloud. Unlike a phone in use, this one starts without installations in its store, so a
 * test either puts some there with `hold` or fetches them first. Each outcome is checked on both
 * sides, and the failing cases check that the store is left as it was.
 */
import { removeSite } from '../../../simulator/cloud/sites';
import type { Installation } from '../../domain/records/installations';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync } from '.';

const { createInstallation, deleteInstallation, editConnectedInstallation, fetchInstallations } = installationsAsync;

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
});
afterEach(() => phone.stop());

const LOCAL: Installation = { id: 201, name: 'Schmitz Farm', isLocal: true, editedOffline: true };
const place = {
  name: 'Boat house',
  description: 'At the pier',
  address: 'Uferweg 1',
  latitude: 50.9,
  longitude: 6.9,
  timezone: 'Europe/Berlin',
};
const inCloud = (siteId: number) => phone.cloud.sites.find(({ id }) => id === siteId);

test('the fetched list replaces the connected installations in the store, and keeps the local ones', async () => {
  // One installation that the cloud does not know, one that is local, and one whose name is out of
  // date.
  phone.hold({ id: 9, name: 'Gone from the cloud' }, LOCAL, { id: 103, name: 'Old name' });
  await phone.dispatch(fetchInstallations(true)).unwrap();
  // 9 is dropped, 201 stays although the cloud does not list it, and 103 is there once, with its
  // new name. The order counts too: 103 comes before 101.
  expect(phone.heldIds()).toEqual([201, 103, 101, 102, 104, 105]);
  expect(phone.held(103)).toMatchObject({ name: 'Residenz am Park' });
  expect(phone.held(201)).toEqual(LOCAL);

  await phone.dispatch(fetchInstallations(false)).unwrap();
  // Without the technician flag, the cloud lists fewer installations: 101 and 105 leave the store,
  // while the local 201 stays.
  expect(phone.heldIds()).toEqual([201, 103, 102, 104]);
});

test.each([
  {
    label: 'an empty list without success',
    answer: '{"Success":false,"Data":[]}',
    error: { message: 'ERROR ON FETCH INSTALLATIONS' },
  },
  {
    label: 'an error in place of a list',
    answer: '{"Success":false,"ErrorCode":53,"ErrorMessage":"invalid parameter"}',
    error: { message: 'invalid parameter', code: 53 },
  },
  { label: 'an answer without a list', answer: '{"Success":true}', error: {} },
])('$label fails the fetch, and the store keeps its installations', async ({ answer, error }) => {
  await phone.dispatch(fetchInstallations(true)).unwrap();
  const { data } = phone.getState().installations.installations;

  // The answer arrives with HTTP status 200, so the failure has to be recognised from the body
  // alone.
  phone.cloud.faults.answerNextWith('/sites', 200, answer);
  expect(await phone.outcomeOf(fetchInstallations(true))).toEqual(error);
  expect(phone.getState().installations.installations).toMatchObject({ loader: false, error });
  // `toBe` compares references: the list must be the very same object, not an equal copy, so a
  // failed fetch gives subscribers no new data.
  expect(phone.getState().installations.installations.data).toBe(data);
});

test('an installation is created, changed and deleted, in the cloud and in the store', async () => {
  const made = await phone.dispatch(createInstallation({ ...place, timezone: undefined })).unwrap();
  // The missing time zone becomes an empty string, and `userId` is that of the signed-in user.
  expect(made).toEqual({ ...place, id: expect.any(Number), timezone: '', userId: 1 });
  // The operation returns the object that it put into the store, which is why `toBe` holds here
  // and after the change below.
  expect(phone.held(made.id)).toBe(made);
  expect(inCloud(made.id)).toMatchObject({ ...place, timezone: '', ownerId: 1 });

  // Fields that are not given are sent with empty values that the cloud accepts.
  const change = { siteId: made.id, name: 'Pier', description: '' };
  const changed = await phone.dispatch(editConnectedInstallation(change)).unwrap();
  expect(changed).toMatchObject({ id: made.id, name: 'Pier', userId: 1 });
  expect(phone.held(made.id)).toBe(changed);
  // Neither the address nor the latitude was given, so they reach the cloud as an empty string and
  // 0.
  expect(inCloud(made.id)).toMatchObject({ name: 'Pier', address: '', latitude: 0 });

  await phone.dispatch(deleteInstallation(made.id)).unwrap();
  expect(phone.heldIds()).toEqual([]);
  expect(inCloud(made.id)).toBeUndefined();
});

// Each row meets the same refusal. The rows hold functions, so an operation is only made once the
// test runs.
test.each([
  { change: 'a new installation', run: () => createInstallation(place) },
  { change: 'a new name', run: () => editConnectedInstallation({ siteId: 103, ...place }) },
  { change: 'a deletion', run: () => deleteInstallation(103) },
])('$change that the cloud refuses changes nothing in the store', async ({ run }) => {
  phone.hold({ id: 103, name: 'Old name' });
  phone.cloud.faults.refuseNext('/sites', 53, 'invalid parameter');
  expect(await phone.outcomeOf(run())).toEqual({ message: 'invalid parameter', code: 53 });
  expect(phone.heldIds()).toEqual([103]);
  expect(phone.held(103)).toEqual({ id: 103, name: 'Old name' });
});

test('a deletion succeeds if another phone was first, but not if the cloud only denies the installation', async () => {
  await phone.dispatch(fetchInstallations(true)).unwrap();
  // The cloud answers with code 64 although it still has installation 104. The fetch that follows
  // inside the deletion lists 104 again, so the deletion fails.
  phone.cloud.faults.refuseNext('/sites/104', 64);
  expect(await phone.outcomeOf(deleteInstallation(104))).toMatchObject({ code: 64 });
  expect(phone.heldIds()).toContain(104);

  // Now 104 is really gone from the cloud. The fetch no longer lists it, and the same deletion
  // counts as done.
  removeSite(phone.cloud, 104);
  await phone.dispatch(deleteInstallation(104)).unwrap();
  expect(phone.heldIds()).not.toContain(104);
});
