/*
 * Walks through the menus of an entrance panel's modules: their settings, their welcome message
 * and their firmware update. Each test starts at the entrance that `atEntrance` opens, and
 * `inMenuOf` leads from the list of modules to an entry of one module's menu. The first two tests
 * then compare the simulated panel's `Config` with what was entered, while the last one checks
 * which way of updating the app offers.
 */
import { atEntrance, type Entrance } from './atEntrance';
import { downloadFirmware } from './onSite';
import { SUCCEEDED } from './toasts';

jest.setTimeout(60_000);

let app: Entrance;
beforeEach(async () => {
  app = await atEntrance();
});
afterEach(() => app.close());

/**
 * The list of modules must be on screen, since the module is tapped there before its menu is
 * opened.
 */
const inMenuOf = async (module: string, entry: string) => {
  await app.tap(module);
  await app.tapIcon('more');
  await app.tapInSheet(entry);
};

test('module settings are validated, and saving them does not write settings without a value', async () => {
  // The first and the fourth module of the simulated panel, not copies: the changes below are what
  // the app loads, and its saves show up in the same objects.
  const [main, , , reader] = app.panel.modules;
  main.Config.EnableLogSystem = 1;
  // Neither setting has a value now. `TSwitch` is left alone and must still be absent after
  // saving, while `EnTonesCall` is chosen on screen and must be written as 1.
  delete main.Config.TSwitch;
  delete main.Config.EnTonesCall;
  // The save is expected to bring this back to 1, although the walk never touches the sector on
  // screen.
  reader.Config.Sector = 9;
  await app.tap('VYKA.CONFIG_MODULE.MANAGE_MODULE');

  await inMenuOf('VYKRFID', 'VYKA_MODULE_CONFIGURATION.SETTINGS');
  await app.sees('LED brightness');
  // The key has no field until card protection is enabled.
  await app.misses('KEY-A');
  await app.choose('Card protection', 'Enabled');
  // Eleven characters, one short of the twelve required. The `5` typed later goes to the field
  // that still has the focus, and completes the key.
  await app.type('KEY-A', 'a0b1c2d3e4F');
  await app.sees('It must be 12 hexadecimal characters (0-9, A-F)');
  await app.offers('GLOBAL.SAVE', false);
  await app.page.keyboard.type('5');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  expect(reader.Config).toMatchObject({ EnProtection: 1, Key: 'a0b1c2d3e4F5', Sector: 1, LedLevel: 3 });
  expect(app.logs.join()).not.toContain('a0b1c2d3e4F5');
  await app.back();

  await inMenuOf('VYKAC', 'VYKA_MODULE_CONFIGURATION.SETTINGS');
  await app.tap('Electric lock time');
  await app.tapIcon('slider-plus');
  await app.choose('Call tone', 'Enabled');
  await app.sees('Other settings');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  expect(main.Config).toMatchObject({ TLock: 35, TRelay: 20, EnTonesCall: 1, EnableLogSystem: 1 });
  expect(main.Config).not.toHaveProperty('TSwitch');
});

test('a page of the welcome message is saved or cleared without touching the others', async () => {
  // Looked up anew on each call, so every expectation sees the latest save.
  const message = () => app.panelOf('Side entrance').modules[1].Config.WelcomeMsg;
  await app.back();
  await app.openGateway('Side entrance');
  await app.tap('VYKA.CONFIG_MODULE.MANAGE_MODULE');
  await inMenuOf('VYKDY', 'VYKA_MODULE_CONFIGURATION.MESSAGES');
  await app.sees('2 rows');

  await app.tap('Page 3');
  // The field cuts the 70 characters to 64.
  await app.type('Row 2', 'x'.repeat(70));
  await app.sees('64/64');
  await app.tap('GLOBAL.SAVE');
  await app.sees('1 row');
  await app.isTold(SUCCEEDED);
  // The 16 rows form pages of four. Row 2 of page 3 has the index (3 - 1) * 4 + 1 = 9, after the
  // two rows of page 1 and seven empty ones.
  expect(message()).toEqual([
    'Residenz am Park',
    'Side entrance',
    ...Array(7).fill(''),
    'x'.repeat(64),
    ...Array(6).fill(''),
  ]);

  await app.tap('Page 1');
  await app.type('Row 3', 'Never saved');
  await app.tapIcon('more');
  await app.tapInSheet('GLOBAL.DELETE');
  await app.isTold(SUCCEEDED);
  // The unsaved text has 11 characters. Its counter must vanish, as deleting a page also discards
  // what was typed there.
  await app.misses('11/64');
  expect(message()?.filter(Boolean)).toEqual(['x'.repeat(64)]);
  await app.back();

  // One screen further up, the same entry clears the whole message and not just one page.
  await app.tapIcon('more');
  await app.tapInSheet('GLOBAL.DELETE');
  await app.isTold(SUCCEEDED);
  expect(message()).toEqual(Array(16).fill(''));
});

test('a module is updated by the cloud, but by the KEY if the gateway is offline or for a recovery', async () => {
  const UPDATE = 'VYKA_MODULE_CONFIGURATION.UPDATES_FW';
  const LTE = 'VYKA_MODULE_CONFIGURATION.UPDATE_LTE';
  const BY_KEY = 'FIRMWARE_LOCAL_RECOVERY.DESCRIPTION';
  await app.back();
  await app.back();
  await downloadFirmware(app);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.tap('Residenz am Park');
  await app.openGateway('Main entrance');
  await app.tap('VYKA.CONFIG_MODULE.MANAGE_MODULE');
  await inMenuOf('VYKAC', UPDATE);
  await app.tapInSheet(LTE);
  await app.page.getByText('11.3.0').filter({ visible: true }).waitFor();
  await app.back();

  // The gateway is still online here, yet a recovery leads to the KEY.
  await app.tapIcon('more');
  await app.tapInSheet('VYKA_MODULE_CONFIGURATION.RECOVERY');
  await app.sees(BY_KEY);
  await app.back();
  await app.sees('Buttons: 2');

  await app.byHand('Residenz am Park: Main entrance', 'Take offline');
  // The app needs some time to notice that the gateway is offline.
  await app.pass(5000);
  await app.offers('STATUS_SYSTEM.BUTTON', false);
  await app.tapIcon('more');
  await app.tapInSheet(UPDATE);
  await app.offers(LTE, false);
  await app.tapInSheet('VYKA_MODULE_CONFIGURATION.UPDATE_FW');
  await app.sees(BY_KEY);
});
