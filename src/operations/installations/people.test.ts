/*
 * Checks how installations change hands in the simulated cloud: offers to a new owner, their
 * withdrawal, and the choice of a technician. Each test signs in, dispatches operations and
 * compares the store with the answers, often after the cloud was changed behind the back of the
 * app. That is why the lists are fetched first: the tests need a store that has become outdated.
 */
import { acceptTransfer } from '../../../simulator/cloud/sites';
import { installationsSelectors } from '../../domain/installations';
import { until } from '../../testing/testPanel';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync } from '.';

const {
  assignTechnicianToInstallation,
  deleteTransfer,
  fetchInstallations,
  fetchPendingTransferInstallation,
  transferInstallation,
  unassignTechnicianToInstallation,
} = installationsAsync;

let phone: TestPhone;
const signIn = async (username?: string) => {
  phone = await startTestPhone(username);
};
beforeEach(() => signIn());
afterEach(() => phone.stop());

test('an installation is offered to a new owner, and the offer withdrawn', async () => {
  const offers = () => phone.getState().installations.transferRequest.data.map(({ invitedEmail }) => invitedEmail);
  const offer = { Email: 'carla@example.com', FirstName: 'Carla', LastName: 'Jansen', SiteId: 103 };
  expect(await phone.dispatch(transferInstallation(offer)).unwrap()).toMatchObject({ success: true });
  const pending = await phone.dispatch(fetchPendingTransferInstallation()).unwrap();
  expect(offers()).toContain('carla@example.com');

  // The id is looked up by the installation in the fetched list. If the offer were missing, 0
  // would make the withdrawal fail and with it the test.
  const transferId = pending.find(({ siteId }) => siteId === 103)?.id ?? 0;
  await phone.dispatch(deleteTransfer(transferId)).unwrap();
  expect(offers()).not.toContain('carla@example.com');

  const before = offers();
  // The offer is already gone, so the second withdrawal is refused, and the refusal must leave the
  // list unchanged.
  expect(await phone.outcomeOf(deleteTransfer(transferId))).toEqual({ message: 'transfer not found', code: 64 });
  expect(offers()).toEqual(before);
});

test.each([
  { label: 'withdrawn', change: () => deleteTransfer(702) },
  {
    label: 'repeated',
    change: () => transferInstallation({ Email: 'carla@example.com', FirstName: '', LastName: '', SiteId: 104 }),
  },
])('an offer that was accepted meanwhile cannot be $label, and the new state is fetched', async ({ change }) => {
  await phone.dispatch(fetchInstallations(true)).unwrap();
  await phone.dispatch(fetchPendingTransferInstallation()).unwrap();
  // The cloud changes after both lists were fetched, so the phone still takes offer 702 for open
  // and installation 104 for its own.
  phone.cloud.transfers[1].email = 'carla@example.com';
  acceptTransfer(phone.cloud, 702);

  expect(await phone.outcomeOf(change())).toMatchObject({ code: 65 });
  const requests = () => phone.getState().installations.transferRequest.data;
  // The operation rejects without waiting for the new fetch, so the test has to poll until the
  // store shows the acceptance. Installation 104 then leaves the store, as it belongs to the new
  // owner.
  await until(() => requests().every(({ accepted }) => accepted));
  expect(phone.held(104)).toBeUndefined();
});

test('after an offer or a withdrawal without an answer, the list of offers is outdated', async () => {
  const isCurrent = () => installationsSelectors.areTransfersCurrent(phone.getState());
  const [{ id }] = await phone.dispatch(fetchPendingTransferInstallation()).unwrap();
  const offer = { Email: 'carla@example.com', FirstName: 'Carla', LastName: 'Jansen', SiteId: 103 };
  for (const change of [transferInstallation(offer), deleteTransfer(id)]) {
    // Fetching again in each round makes the list current, so that the second change is tested on
    // its own and not on the outdated state left by the first.
    await phone.dispatch(fetchPendingTransferInstallation()).unwrap();
    expect(isCurrent()).toBe(true);
    // Without an answer the phone can't know whether the cloud has carried out the change, so it
    // may not go on trusting its list.
    phone.cloud.faults.loseAnswerTo('/transfer');
    await phone.outcomeOf(change);
    expect(isCurrent()).toBe(false);
  }
});

test('an owner chooses the technician in charge', async () => {
  // The phone from `beforeEach` is signed in as the default user. It is stopped before another one
  // starts; `afterEach` then stops the new one.
  await phone.stop();
  await signIn('otto@example.com');
  await phone.dispatch(fetchInstallations(false)).unwrap();
  const technician = () => phone.held(106)?.technicianId;

  await phone.dispatch(assignTechnicianToInstallation({ siteId: 106, technicianId: 1 })).unwrap();
  expect(technician()).toBe(1);
  const refused = await phone.dispatch(assignTechnicianToInstallation({ siteId: 106, technicianId: 5 }));
  expect(refused.payload).toEqual({ message: 'not your technician', code: 65 });
  // The refused choice must not replace the technician who was accepted before.
  expect(technician()).toBe(1);
  await phone.dispatch(unassignTechnicianToInstallation(106)).unwrap();
  expect(technician()).toBeNull();
});
