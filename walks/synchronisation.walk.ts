/*
 * Changes installations in the app while the simulated phone, the simulated cloud or another phone
 * gets in the way, and checks what survives. The shared `app` is opened afresh before each test,
 * left on the synchronised list of installations, and closed afterwards. A test usually cuts the
 * network with `loseNetwork`, edits through the screens, and then compares what the app shows with
 * `app.cloud.localSites`. Faults of the cloud have to be set before the step that causes the
 * request, because the app uploads by itself once the network is back.
 */
import { boardOfModel } from '../simulator/cloud/models';
import { changeFromOtherPhone } from '../simulator/cloud/otherPhone';
import { back, button, choose, dismissError, untilSynchronised } from './controls';
import { inSettings } from './onSite';
import { openApp, read, type WalkedApp } from './openApp';
import { openInstallations } from './openAutomation';

const STATES = 'LOCAL_DATA_SYNC.STATES';

let app: WalkedApp;
// Waiting for the synchronisation comes last, so that a test that cuts the network at once starts
// with nothing left to load or upload.
beforeEach(async () => {
  app = await openApp();
  for (const site of app.cloud.localSites) site.Timezone = 'Europe/Berlin';
  await openInstallations(app);
  await app.sees('Tennis club');
  await untilSynchronised(app);
});
afterEach(() => app.close());

/**
 * Returns only once the app has noticed the loss. An edit made earlier could still go straight to
 * the cloud and would not be an offline change. The title only has to be in the document, so it
 * counts even where it is not visible. Setting `hasMobileData` to true ends the loss.
 */
const loseNetwork = async () => {
  app.phone.hasMobileData = false;
  app.phone.leave();
  await app.page.getByText(read('INFO_CONNECTION.OFFLINE_TITLE')).waitFor({ state: 'attached' });
};

/**
 * Needs `name` on the current screen and ends inside the installation, not on the list. The
 * vanished button shows that the form has closed.
 */
const openAndRename = async (name: string, newName: string) => {
  await app.tap(name);
  await app.tapIcon('more');
  await app.tap('EDIT_INSTALLATION.MODIFY');
  await app.type('MODIFY_INSTALLATION.NAME_PLACEHOLDER', newName);
  await app.tap('MODIFY_INSTALLATION.BUTTON');
  await app.misses('MODIFY_INSTALLATION.BUTTON');
};

/**
 * Goes back until the tab bar shows again, so that another installation can be renamed or a tab
 * tapped next.
 */
const rename = async (name: string, newName: string) => {
  await openAndRename(name, newName);
  await back(app);
  await app.sees('BOTTOM_TAB_BAR.QIRO_HUB');
};

const openStatus = async () => {
  await app.tap('BOTTOM_TAB_BAR.QIRO_HUB');
  await app.tap('QIRO_HUB.LOCAL_DATA_SYNC');
};

/**
 * The text may be any part of the card. The locator searches anew at each use, so it follows a
 * card whose state changes.
 */
const card = (title: string) => app.page.getByTestId('sync-item').filter({ hasText: title });
/**
 * A function and not a list, because `app.until` has to read the current names at each check.
 */
const namesInCloud = () => app.cloud.localSites.map(({ Name }) => Name);

test('offline changes are listed as pending, then as failed, and are uploaded by a retry', async () => {
  await loseNetwork();
  await rename('Tennis club', 'Padel club');
  await openStatus();
  await card('Padel club')
    .getByText(read(`${STATES}.PENDING`))
    .waitFor();
  await app.sees(`${STATES}.PENDING`);
  // A pending change has not failed yet, so there is nothing to retry, and without a network the
  // upload cannot be started by hand either.
  expect(await app.shows('GLOBAL.RETRY')).toBe(false);
  expect(await button(app, 'LOCAL_DATA_SYNC.START_BUTTON').isDisabled()).toBe(true);

  // Nothing is tapped between the return of the network and the error: the upload starts by
  // itself. The refusal must therefore be in place first, or the change would be uploaded and
  // never listed as failed.
  app.cloud.faults.refuseNext('/sites/sync', 70, 'server error', 500);
  app.phone.hasMobileData = true;
  await dismissError(app, 'LOCAL_DATA_SYNC.ERROR_DESCRIPTION_LOCAL_SITE_SYNC');
  await app.sees(`${STATES}.ERROR`);
  await app.tap('GLOBAL.RETRY');
  await card('Padel club')
    .getByText(read(`${STATES}.OK`))
    .waitFor();
  expect(namesInCloud()).toContain('Padel club');

  // The app learns of the deletion through the synchronisation started by hand. The button is
  // checked right after the tap, while that is still running, and the card of the deleted
  // installation has to go at the end.
  await app.byHand('Local installation 201', 'Delete on another phone');
  await app.tap('LOCAL_DATA_SYNC.START_BUTTON');
  expect(await button(app, 'LOCAL_DATA_SYNC.START_BUTTON').isDisabled()).toBe(true);
  await card('Schmitz Farm').waitFor({ state: 'detached' });
}, 60_000);

test('renaming an installation again uploads it after a failed upload', async () => {
  await loseNetwork();
  await rename('Tennis club', 'Padel club');
  app.cloud.faults.refuseNext('/sites/sync', 70, 'server error', 500);
  app.phone.hasMobileData = true;
  await dismissError(app, 'LOCAL_DATA_SYNC.ERROR_DESCRIPTION_LOCAL_SITE_SYNC');
  // No retry is tapped here. The second rename alone has to cause the upload, and the cloud has to
  // end up with the newer name.
  await rename('Padel club', 'Squash club');
  await app.until(() => namesInCloud().includes('Squash club'));
}, 60_000);

test('offline changes survive a restart, but changes of another phone replace them with a message', async () => {
  await loseNetwork();
  await rename('Tennis club', 'Padel club');
  await rename('Schmitz Farm', 'Schmitz Stables');
  await app.restart('Schmitz Stables');
  app.phone.hasMobileData = true;
  // Only one of the two renamed installations is changed elsewhere, before the app logs in.
  // "Schmitz Stables" therefore gives way to "Schmitz Dairy" and is named in the message, while
  // "Padel club" has no rival and is uploaded.
  await app.byHand('Local installation 201', 'Rename on another phone', { Name: 'Schmitz Dairy' });

  await app.logIn();
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.sees(read('LOCAL_DATA_SYNC.ERROR_DESCRIPTION_LOCAL_SITE_WAS_EDITED', { name: 'Schmitz Stables' }));
  await app.sees('Schmitz Dairy');
  await app.until(() => namesInCloud().includes('Padel club'));
}, 60_000);

test('an installation that another phone has changed keeps the typed text, and both changes after the second save', async () => {
  await app.tap('Schmitz Farm');
  await app.tapIcon('more');
  await app.tap('EDIT_INSTALLATION.MODIFY');
  await app.type('MODIFY_INSTALLATION.DESCRIPTION_PLACEHOLDER', 'Two barns');
  // The form is already open, so it was filled from the older installation. The first save is
  // refused and the form stays. The second one, without retyping, has to send the description and
  // keep the new name.
  await app.byHand('Local installation 201', 'Rename on another phone', { Name: 'Schmitz Dairy' });
  await app.tap('MODIFY_INSTALLATION.BUTTON');
  await dismissError(app, 'GLOBAL.ERRORS.330');
  await app.tap('MODIFY_INSTALLATION.BUTTON');
  await app.misses('MODIFY_INSTALLATION.BUTTON');
  await app.sees('Schmitz Dairy');
  expect(app.cloud.localSites[0]).toMatchObject({ Name: 'Schmitz Dairy', Description: 'Two barns' });

  // The other phone has replaced the customer. Whoever removes the former one does not remove the new one.
  const removeCustomer = async () => {
    await app.tap('CONTACT_DETAIL.LINK_REMOVE');
    await button(app, 'REMOVE_ASSOCIATION.BUTTON').click();
  };
  await app.tap('Greta Hahn');
  // The contact on the screen is still the former customer. Removing it has to be refused, as it
  // would otherwise detach customer 303, and the link disappears because this contact no longer
  // belongs to the installation.
  changeFromOtherPhone(app.cloud, app.cloud.localSites[0], { LocaluserId: 303 });
  await removeCustomer();
  await dismissError(app, 'GLOBAL.ERRORS.330');
  await app.misses('CONTACT_DETAIL.LINK_REMOVE');
  await back(app);

  await app.tap('Paul Winter');
  // This time the customer stays the same and only the name changes. The first removal is refused
  // as outdated, but the link remains and the second removal succeeds without undoing the new
  // name.
  await app.byHand('Local installation 201', 'Rename on another phone', { Name: 'Schmitz Stables' });
  await removeCustomer();
  await dismissError(app, 'GLOBAL.ERRORS.330');
  await removeCustomer();
  await app.sees('DELETE_TRANSFER_RESULT.TITLE_ASSOCIATION');
  expect(app.cloud.localSites[0]).toMatchObject({ Name: 'Schmitz Stables', LocaluserId: undefined });
});

test('a phone without free storage says that changes are not saved, and saves them once there is space', async () => {
  await loseNetwork();
  // Replaces `put` on the prototype, so that every object store of the page fails as if the
  // storage were full. The original is kept on `globalThis`, because the later call that restores
  // it shares no variables with this block.
  await app.page.evaluate(`{
    globalThis.put = IDBObjectStore.prototype.put;
    IDBObjectStore.prototype.put = () => { throw new DOMException('', 'QuotaExceededError'); };
  }`);
  await openAndRename('Tennis club', 'Padel club');
  await dismissError(app, 'CHANGES_NOT_SAVED.DESCRIPTION');
  expect(await app.isStored('Padel club')).toBe(false);
  // `put` has to work again before the restart. The network is still off, so after it the new name
  // can only come from the storage of the phone.
  await app.page.evaluate('IDBObjectStore.prototype.put = globalThis.put');
  await app.restart('Padel club');
}, 60_000);

test('an installation created offline and its automation stay open while they are uploaded', async () => {
  await loseNetwork();
  await app.tap('BOTTOM_TAB_BAR.HOME');
  await app.tap('HEADERS.CARD_ADD_INSTALLATION');
  await app.tap('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.LOCAL_TITLE');
  await app.type('MODIFY_INSTALLATION.NAME_PLACEHOLDER', 'Brewery');
  await app.tap('GLOBAL.NEXT');
  await app.tap('CONFIGURATION_DEVICE.CHOOSE_CONNECTION_DRAWER.GO_TO_SETTINGS');
  await inSettings(app, () => app.joinKey(boardOfModel(210)));
  await app.sees('CONFIGURATION_DEVICE.CONFIRM_LOCAL_CONFIGURATION.CONFIRMED_TITLE');
  await app.tap('GLOBAL.NEXT');
  await choose(app, 'CONFIGURATION_DEVICE.ADD_AUTOMATION.MODEL', 'Aare 400');
  await app.tap('GLOBAL.ADD');
  await app.type('CONFIGURATION_DEVICE.ADD_AUTOMATION.NAME', 'Cellar gate');
  await app.tap('GLOBAL.ADD');
  await app.tap('GLOBAL.SKIP');
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
  app.cloud.faults.refuseNext('/sites/sync', 70, 'server error', 500);
  app.leaveKey();
  app.phone.hasMobileData = true;
  await back(app);
  await back(app);
  await dismissError(app, 'LOCAL_DATA_SYNC.ERROR_DESCRIPTION_LOCAL_SITE_SYNC');

  await openStatus();
  // Holds back the answer, so that the screens can be opened during the upload. `haveMet` is
  // awaited before leaving, otherwise the upload might not have begun yet.
  app.cloud.faults.delayAnswerTo('/sites/sync', 60_000);
  await app.tap('GLOBAL.RETRY');
  await app.until(app.cloud.faults.haveMet);
  await back(app);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.tap('Brewery');
  await app.tap('Cellar gate');
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY');
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
  app.world.clock.advance(60_000);
  const [gate] = app.cloud.localSites.find(({ Name }) => Name === 'Brewery')?.LocalDevices ?? [];
  // The identifier comes from the cloud, so finding it in the storage shows that the app has taken
  // over the answer. The comma ends the number: a search for 12 does not find 123. The loop has no
  // limit of its own and ends at the latest with the time limit of the test.
  while (!(await app.isStored(`"Id":${gate.Id},`))) await app.page.waitForTimeout(50);
  await app.sees('Cellar gate');
  await back(app);
  await app.sees('Brewery');
}, 90_000);
