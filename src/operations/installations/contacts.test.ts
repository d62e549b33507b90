/*
 * Tests linking a contact to an installation and removing it again, for installations of the cloud
 * and for local ones. Each test places an installation in the store with `hold`, may move the
 * phone to another place, and then compares the store with the test cloud. The main difference
 * under test is that a local installation can be changed without the cloud and then waits for an
 * upload, while a connected one is refused and stays as it was.
 */
import { authAsync, authSelectors } from '../../account';
import type { Installation } from '../../domain/records/installations';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync } from '.';

const { associateContactToInstallation, removeAssociateContactToInstallation } = installationsAsync;

const OFFLINE = 'ERROR NO CONNECTED TO INTERNET';

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
});
afterEach(() => phone.stop());

describe('the contact of', () => {
  // Both installations start with contact 303 and are linked to 301, so a link that does nothing
  // can't pass.
  const ofCloud: Installation = { id: 103, name: 'Residenz am Park', localUserId: 303 };
  const local: Installation = { id: 201, name: 'Schmitz Farm', isLocal: true, version: 'a41f', localUserId: 303 };
  // Local sites and connected ones are separate lists with differently spelled fields. After a
  // removal the result is undefined for both kinds.
  const inCloud = (siteId: number) => {
    const { localSites, sites } = phone.cloud;
    return (
      localSites.find(({ Id }) => Id === siteId)?.LocaluserId ?? sites.find(({ id }) => id === siteId)?.localUserId
    );
  };
  // Builds the payload that fits the kind of installation: a local one needs `LocalsiteId` and its
  // version, a connected one only `SiteId`.
  const link = ({ id, isLocal, version }: Installation, forceOffline?: boolean) =>
    associateContactToInstallation({
      payload: isLocal ? { LocalsiteId: id, LocaluserId: 301, Version: version } : { SiteId: id, LocaluserId: 301 },
      isLocal,
      forceOffline,
    });

  test('a connected installation changes in the cloud and in the store', async () => {
    phone.hold(ofCloud);
    await phone.dispatch(link(ofCloud)).unwrap();
    expect([phone.held(103)?.localUserId, inCloud(103)]).toEqual([301, 301]);
    await phone.dispatch(removeAssociateContactToInstallation(103)).unwrap();
    expect([phone.held(103)?.localUserId, inCloud(103)]).toEqual([undefined, undefined]);
  });

  test('a local installation changes in the cloud and in the store, each time with a new version', async () => {
    // Loads the versions that the account knows, so the changes below have an entry to update.
    await phone.dispatch(authAsync.getLocalDataVersioning()).unwrap();
    const versionHere = () => phone.held(201)?.version;
    // Reads the account's record of the cloud's versions, not the cloud itself. It must follow
    // each change, or the phone's own change would look like one made elsewhere.
    const versionInCloud = () =>
      authSelectors.getLocalSiteVersionsFromCloud(phone.getState())?.find(({ siteId }) => siteId === 201)?.version;
    phone.hold(local);

    await phone.dispatch(link(local)).unwrap();
    expect([phone.held(201)?.localUserId, inCloud(201)]).toEqual([301, 301]);
    const linked = versionHere();
    expect(linked).not.toBe('a41f');
    expect(versionInCloud()).toBe(linked);

    await phone.dispatch(removeAssociateContactToInstallation(201)).unwrap();
    expect([phone.held(201)?.localUserId, inCloud(201)]).toEqual([undefined, undefined]);
    // The removal has to be based on the version that the link brought, and it brings another one
    // itself.
    expect(versionHere()).not.toBe(linked);
    expect(versionInCloud()).toBe(versionHere());
  });

  // The first two cases have no cloud in reach. The other two are online, but the installation is
  // already marked for an upload, and the new change has to join it.
  test.each([
    { label: 'without a network', place: 'offline', held: local },
    { label: 'on site', place: 'on a pocket device', held: local },
    { label: 'while other changes wait for the upload', place: 'online', held: { ...local, editedOffline: true } },
    { label: 'before the first upload', place: 'online', held: { ...local, createdOffline: true } },
  ] as const)('a local installation changes only in the store $label', async ({ place, held }) => {
    phone.hold(held);
    phone.goTo(place);
    await phone.dispatch(link(held)).unwrap();
    // The version stays 'a41f', because only the cloud hands out a new one.
    expect(phone.held(201)).toEqual({ ...held, localUserId: 301, editedOffline: true });
    await phone.dispatch(removeAssociateContactToInstallation(201)).unwrap();
    // `toEqual` treats an undefined property like a missing one, so this accepts either form of
    // removal.
    expect(phone.held(201)).toEqual({ ...held, localUserId: undefined, editedOffline: true });
    expect(phone.sent).toEqual([]);
  });

  // Here the phone is online and the installation carries no mark, so `forceOffline` alone keeps
  // the change from being sent.
  test('a local installation changes only in the store with `forceOffline`', async () => {
    phone.hold(local);
    await phone.dispatch(link(local, true)).unwrap();
    expect(phone.held(201)).toEqual({ ...local, localUserId: 301, editedOffline: true });
    expect(phone.sent).toEqual([]);
  });

  test.each([
    { label: 'set offline', place: 'offline', run: () => link(ofCloud), message: OFFLINE },
    {
      label: 'removed offline',
      place: 'on a gateway',
      run: () => removeAssociateContactToInstallation(103),
      message: OFFLINE,
    },
    {
      label: 'set with `forceOffline`',
      place: 'online',
      // Online, the check for the cloud passes, so the refusal comes from `forceOffline` and has a
      // message of its own.
      run: () => link(ofCloud, true),
      message: 'Installation editing is not possible in offline!',
    },
  ] as const)('a connected installation cannot be $label', async ({ place, run, message }) => {
    phone.hold(ofCloud);
    phone.goTo(place);
    expect(await phone.outcomeOf(run())).toMatchObject({ message });
    expect(phone.held(103)).toEqual(ofCloud);
    expect(phone.sent).toEqual([]);
  });

  test.each([
    { run: () => link(ofCloud), message: 'No installation with siteId 103' },
    { run: () => removeAssociateContactToInstallation(201), message: 'No installation with siteId 201' },
    {
      // The installation is found through `SiteId`, so the lookup succeeds. The refusal comes only
      // when the request is about to be sent, as that needs a `LocalsiteId`.
      run: () => associateContactToInstallation({ payload: { SiteId: 201, LocaluserId: 301 }, isLocal: true }),
      held: local,
      message: 'LocalsiteId is wrong ',
    },
  ])('an unknown installation is refused: "$message"', async ({ run, held, message }) => {
    // Only the last case holds an installation; the others fail because the store has none with
    // that id.
    if (held) phone.hold(held);
    expect(await phone.outcomeOf(run())).toEqual({ message });
  });
});
