/*
 * Walks the app through adding an installation and claiming gateways for it, and compares the
 * screens with what the simulated cloud stores. The helpers build on each other: the form is sent,
 * the scanner opens, and a test then shows it the label of a gateway. From there the tests leave
 * the setup at different points. An installation that is still empty has to disappear again, while
 * one that keeps a gateway has to stay and be shown with it.
 */
import { deviceAt } from '../simulator/onSite/accessPoints';
import {
  CONFIRMED,
  chooseKind,
  chooseNetwork,
  claimed,
  FAILED,
  labelFor,
  nameOf,
  openGatewaysApp,
  showCode,
  WAITING,
} from './addGateway';
import { button, dismissError } from './controls';
import { read, type WalkedApp } from './openApp';
import { openInstallations } from './openAutomation';
import { timeOf } from './passTime';

const PANEL = 'VYKAFREE00000000';
const DARK_PANEL = 'VYKADARK00000000';
const HYL = 'HYL0000100000000';
const POCKET = 'QKEYGW0100000000';
const CAMERA = 'CONFIGURATION_DEVICE.SCANNING_SECTION.TAB_QR';
const FORM = 'MODIFY_INSTALLATION.TITLE_NEW_INSTALLATION';
const AUTOMATION = 'CONFIGURATION_DEVICE.ADD_AUTOMATION';

jest.setTimeout(90_000);

let app: WalkedApp;
beforeEach(async () => {
  app = await openGatewaysApp();
});
afterEach(() => app.close());

/**
 * Starts from the list of installations and stops once the form is sent. It does not wait for the
 * scanner, because one test also sends the form with the camera switched off, and the scanner does
 * not open then.
 */
const sendForm = async () => {
  await app.sees('Workshop');
  await app.tapIcon('add');
  await app.tap('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.CONNECTED_TITLE');
  await app.type('MODIFY_INSTALLATION.NAME_PLACEHOLDER', 'Old mill');
  await app.tap('GLOBAL.NEXT');
};

/**
 * When this returns, the installation is already stored in the cloud without a gateway, so leaving
 * the scanner has something to delete.
 */
const createInstallation = async () => {
  await openInstallations(app);
  await sendForm();
  await app.sees(CAMERA);
};

test('a new installation gets a gateway by its QR code, and an automation below the gateway', async () => {
  const time = timeOf(app);
  await createInstallation();
  await app.byHand(HYL, 'Show to the camera');
  await app.tap('GLOBAL.DONE');
  await chooseNetwork(app, 'Guests');
  await app.tap('GLOBAL.CONNECT');
  await time.passUntil(CONFIRMED);

  await app.tap('GATEWAY_CONNECTION_CONFIRMED.ADD_DEVICE');
  await chooseKind(app, 'ADD_NEW_DEVICE_DRAWER.AUTOMATION');
  await app.page.getByRole('button', { name: read(`${AUTOMATION}.PRODUCT`) }).click();
  await app.tap('Industrial door');
  await app.tap('GLOBAL.CHOOSE');
  await app.sees('Control board IND400');
  await app.tap('GLOBAL.ADD');
  await app.type(`${AUTOMATION}.NAME`, 'Mill door');
  await app.tap('GLOBAL.ADD');
  await app.sees('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_AUTOMATION');

  // The new device is the last in the cloud's list. Its parent must be the gateway just claimed,
  // and its site the installation just created.
  expect(app.cloud.devices.at(-1)).toMatchObject({
    name: 'Mill door',
    parentId: claimed(app, HYL)?.id,
    siteId: app.cloud.sites.find(({ name }) => name === 'Old mill')?.id,
  });
});

test('going back does not delete a new installation whose panel has come online', async () => {
  const time = timeOf(app);
  await createInstallation();
  await showCode(app, labelFor(app, PANEL), WAITING);
  await time.passUntil(CONFIRMED);
  await app.goBack();
  await app.sees('Workshop');
  await app.sees('Old mill');
  // An expected array of one element also fixes the length, so a second installation with this
  // name would fail here too.
  expect(app.cloud.sites.filter(({ name }) => name === 'Old mill')).toMatchObject([
    { id: claimed(app, PANEL)?.siteId },
  ]);
});

// The steps are functions because the table is built before beforeEach has assigned app.
test.each([
  { way: 'the header', back: () => app.tapIcon('arrow-left'), cancel: () => app.tap('GLOBAL.CANCEL') },
  { way: 'the back key', back: () => app.goBack(), cancel: () => app.goBack() },
])('leaving the setup by $way deletes the new gateway or installation, and no other', async ({ back, cancel }) => {
  // Installations and devices have separate identifiers: these installations get those that the new gateways will have.
  const [model] = app.cloud.sites.filter(({ name }) => name === 'Workshop');
  app.cloud.sites.push(...[10_002, 10_003].map((id) => ({ ...model, id, name: `Annex ${id}` })));
  // Reads the names anew at each call, while the list below is a snapshot that already includes
  // both annexes. If the app deleted an installation by the identifier of a gateway, an annex
  // would be absent from the later lists.
  const siteNames = () => app.cloud.sites.map(({ name }) => name);
  const before = siteNames();
  deviceAt(app.phone, 'QIRO_GWWIFI_0508').accessPoint.password = 'unknown-to-all';

  await createInstallation();
  await showCode(app, labelFor(app, HYL), 'GLOBAL.DONE');
  // Guards the setup of this test: unless the gateway really shares its identifier with Annex
  // 10002, the comparisons of names prove nothing about mixed-up identifiers.
  expect(claimed(app, HYL)?.id).toBe(10_002);
  await back();
  await app.sees(CAMERA);
  expect(claimed(app, HYL)).toBeUndefined();

  await showCode(app, labelFor(app, POCKET), 'GLOBAL.DONE');
  await app.tap('GLOBAL.DONE');
  await app.tap('WIFI.TRY_WITH_DIFFERENT_PASSWORD');
  await app.misses('WIFI.GO_TO_WIFI_SETTINGS');
  await cancel();
  await app.sees(FORM);
  expect(siteNames()).toEqual(before);

  await app.tap('GLOBAL.NEXT');
  await app.sees(CAMERA);
  expect(siteNames()).toContain('Old mill');
  // The answer to the deletion is lost. The form must not change the deleted installation, but create a new one.
  app.cloud.faults.loseAnswerTo(`/sites/${app.cloud.sites.at(-1)?.id}`);
  await back();
  await dismissError(app, '');
  await app.sees(FORM);
  expect(siteNames()).toEqual(before);

  await app.tap('GLOBAL.NEXT');
  await showCode(app, labelFor(app, 'KC001011'), 'GLOBAL.WARNING');
  await app.tap('GLOBAL.CONTACT_ASSISTANCE');
  await app.sees('BOTTOM_TAB_BAR.INSTALLATIONS');
  expect(siteNames()).toEqual(before);

  // Without the camera the scanner does not open, and a tap beside the drawer leads back to the form.
  app.phone.isCameraAllowed = false;
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await sendForm();
  // Hovering waits until the button is visible and no longer moves. The bare mouse click after it
  // waits for nothing, so it could otherwise come while the drawer is still opening.
  await button(app, 'CAMERA_SETTINGS_NOT_ENABLED.BUTTON').hover();
  await app.page.mouse.click(20, 100);
  await app.misses('CAMERA_SETTINGS_NOT_ENABLED.TITLE');
  expect(siteNames()).toContain('Old mill');
  await cancel();
  await app.misses(FORM);
  expect(siteNames()).toEqual(before);
});

const oldMill = () => app.cloud.sites.filter(({ name }) => name === 'Old mill');

/** The new installation is shown with its gateway, and the list lies directly below it. */
const staysWith = async (keycode: string) => {
  await app.sees(nameOf(keycode));
  expect(oldMill()).toMatchObject([{ id: claimed(app, keycode)?.siteId }]);
  await app.goBack();
  await app.sees('Workshop');
  await app.sees('Old mill');
};

const addPanelAndReturn = async () => {
  await showCode(app, labelFor(app, PANEL), WAITING);
  await app.goBack();
};

// In each row, toScanner brings the panel into its state and ends at the scanner. Then leave goes
// from the scanner to the page of the installation, where staysWith begins.
test.each([
  { state: 'is connecting', keycode: PANEL, leave: () => app.goBack(), toScanner: addPanelAndReturn },
  {
    state: 'is connecting while the user turns to the support',
    keycode: PANEL,
    leave: async () => {
      await showCode(app, labelFor(app, 'KC001011'), 'GLOBAL.WARNING');
      await app.tap('GLOBAL.CONTACT_ASSISTANCE');
      await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
      await app.tap('Old mill');
    },
    toScanner: addPanelAndReturn,
  },
  {
    state: 'was not initialised',
    keycode: PANEL,
    leave: () => app.tapIcon('arrow-left'),
    toScanner: async () => {
      const time = timeOf(app);
      await showCode(app, labelFor(app, PANEL), WAITING);
      // Changes the claimed gateway in place, so it has to follow the scan. Without a claimed
      // gateway the value would go into a throwaway object.
      Object.assign(claimed(app, PANEL) ?? {}, { unreadyFor: 99 });
      await time.passUntil(FAILED);
      await app.goBack();
    },
  },
  {
    state: 'was claimed, but the answer was lost',
    keycode: PANEL,
    leave: async () => {
      // What the installation has cannot be read, so it is not deleted. The form then asks again.
      app.cloud.faults.refuseNext('/sites-ext-techacl', 53);
      await app.goBack();
      await dismissError(app, '');
      await app.sees(FORM);
      await app.goBack();
    },
    toScanner: async () => {
      // The cloud carries out the claim, but the app does not learn of it and offers a retry. The
      // retry then meets a panel that is already claimed.
      app.cloud.faults.loseAnswerTo(`/gateways/${PANEL}`);
      await showCode(app, labelFor(app, PANEL), 'GLOBAL.RETRY');
      await app.tap('GLOBAL.RETRY');
      await app.misses('GLOBAL.RETRY');
    },
  },
  {
    state: 'was claimed after its SMS',
    keycode: DARK_PANEL,
    leave: () => app.tapIcon('arrow-left'),
    toScanner: async () => {
      const time = timeOf(app);
      app.world.messages.hasMessagingApp = false;
      await showCode(app, labelFor(app, DARK_PANEL), 'VYKA_ONBOARDING_FIRST_STEP.DESCRIPTION');
      await app.tap('GLOBAL.CONTINUE');
      await app.type('APN', 'iot.example');
      await app.tap('VYKA_ONBOARDING_SECOND_STEP.BUTTON');
      await app.byHand(`SIM card of ${DARK_PANEL}`, 'Send SMS', { Text: 'APN:iot.example' });
      await app.tap('VYKA_ONBOARDING_SECOND_STEP.LINK');
      // A trial click waits until the close button could be clicked, but does not click it. Only
      // then does the clock leap, and the real click follows.
      await app.page.getByRole('dialog').getByTestId('close').click({ trial: true });
      await time.leap(400);
      await app.page.getByRole('dialog').getByTestId('close').click();
      await app.sees(WAITING);
      await time.leap(30_000);
      await time.passUntil(() => claimed(app, DARK_PANEL));
      // The way back passes both steps of the SMS before the scanner. Waiting for each step keeps
      // the next key press from coming too early.
      await app.goBack();
      await app.sees('VYKA_ONBOARDING_SECOND_STEP.BUTTON');
      await app.goBack();
      await app.sees('VYKA_ONBOARDING_FIRST_STEP.DESCRIPTION');
      await app.goBack();
    },
  },
])('leaving the scanner keeps a new installation whose panel $state', async ({ keycode, toScanner, leave }) => {
  await createInstallation();
  await toScanner();
  await app.sees(CAMERA);
  await leave();
  await staysWith(keycode);
});

test('a new gateway that cannot be deleted is told, and goes on at its next scan', async () => {
  await createInstallation();
  const scan = () => showCode(app, labelFor(app, HYL), 'GLOBAL.DONE');
  // The identifier is read at each call, because the gateway is deleted and claimed anew between
  // the two calls.
  const backInVain = async () => {
    app.cloud.faults.refuseNext(`/devices/${claimed(app, HYL)?.id}`, 53);
    await app.goBack();
    await dismissError(app, '');
    await app.sees(CAMERA);
  };

  await scan();
  const first = claimed(app, HYL);
  await backInVain();
  await scan();
  // Here toBe compares identity: the second scan must go on with the same record, not with a
  // gateway claimed anew.
  expect(claimed(app, HYL)).toBe(first);
  await app.goBack();
  await app.sees(CAMERA);
  expect(claimed(app, HYL)).toBeUndefined();

  await scan();
  await backInVain();
  await app.goBack();
  await staysWith(HYL);
});

test('giving up a second gateway keeps a new installation with its first', async () => {
  deviceAt(app.phone, 'QIRO_GWWIFI_0508').accessPoint.password = 'unknown-to-all';
  await createInstallation();
  await addPanelAndReturn();
  await showCode(app, labelFor(app, POCKET), 'GLOBAL.DONE');
  await app.tap('GLOBAL.DONE');
  await app.tap('WIFI.TRY_WITH_DIFFERENT_PASSWORD');
  await app.misses('WIFI.GO_TO_WIFI_SETTINGS');
  // Unlike with an empty installation, cancelling leads to the installation's page and not to the
  // form, because the panel already belongs to it.
  await app.tap('GLOBAL.CANCEL');
  await staysWith(PANEL);
  expect(claimed(app, POCKET)).toBeUndefined();
});
