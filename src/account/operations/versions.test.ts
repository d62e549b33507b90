/*
 * Checks how the store keeps the cloud's versions of local installations, using a test phone with
 * a simulated cloud. A table of actions is dispatched twice, before and after a fetch, to show
 * that a change counts only once versions are there. The last test covers a fetch that the cloud
 * refuses. Every test starts its own phone, so stored versions don't carry over.
 */
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { authActions } from '..';
import {
  getLocalDataVersioningError,
  getLocalDataVersioningLoader,
  getLocalSiteVersionsFromCloud,
} from '../auth.selectors';
import { getLocalDataVersioning } from './versions.thunks';

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
});
afterEach(() => phone.stop());

/**
 * Gives pairs of site ID and version in stored order. `undefined` means that nothing has been
 * fetched yet, which differs from an empty list.
 */
const versions = () => getLocalSiteVersionsFromCloud(phone.getState())?.map(({ siteId, version }) => [siteId, version]);
const site = (siteId: number) => ({ siteId, version: 'new', updatedAt: '' });

const { removeLocalSiteVersionByCloud, setLocalSitesVersionByCloud, updateLocalSiteVersionByCloud } = authActions;

// The fetch brings 201 with 'a41f' and 202 with 'b09c'. An updated site moves to the end, so a
// change of 201 leaves 202 first. A fetch of some sites updates 202 but ignores 9, which isn't
// stored; with `removeAll` the answer replaces the whole list.
test.each([
  {
    change: 'a changed site',
    action: updateLocalSiteVersionByCloud(site(201)),
    left: [
      [202, 'b09c'],
      [201, 'new'],
    ],
  },
  {
    change: 'a new site',
    action: updateLocalSiteVersionByCloud(site(9)),
    left: [
      [201, 'a41f'],
      [202, 'b09c'],
      [9, 'new'],
    ],
  },
  { change: 'a deleted site', action: removeLocalSiteVersionByCloud(201), left: [[202, 'b09c']] },
  {
    change: 'a fetch of some sites',
    action: setLocalSitesVersionByCloud({ data: { localSiteVersion: [site(202), site(9)] } }),
    left: [
      [201, 'a41f'],
      [202, 'new'],
    ],
  },
  {
    change: 'a fetch of all sites',
    action: setLocalSitesVersionByCloud({ data: { localSiteVersion: [site(202), site(9)] }, removeAll: true }),
    left: [
      [202, 'new'],
      [9, 'new'],
    ],
  },
])('the stored versions are updated after $change, once they have been fetched', async ({ action, left }) => {
  phone.dispatch(action);
  expect(versions()).toBeUndefined();
  await phone.dispatch(getLocalDataVersioning()).unwrap();
  phone.dispatch(action);
  expect(versions()).toEqual(left);
});

test('a failed fetch of the versions leaves its error in the store', async () => {
  phone.cloud.faults.refuseNext('/v1/local/data/versions', 70, 'server error', 500);
  // Without `unwrap` the refusal doesn't throw here, so the test can go on to read it from the
  // store.
  await phone.dispatch(getLocalDataVersioning());
  expect(getLocalDataVersioningError(phone.getState())).toEqual({ message: 'server error', code: 70 });
  expect(getLocalDataVersioningLoader(phone.getState())).toBe(false);
});
