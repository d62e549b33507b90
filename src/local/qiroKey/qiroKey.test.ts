/*
 * Drives the QIRO KEY slice without a phone or a board: actions go in, and the slice's own
 * selectors read the result. The groups on device records and on the next upload dispatch to a
 * store built anew for each test, while the test on edited settings folds actions through the
 * reducer by hand. In that last group the store first gets five held settings, which each test
 * then changes by one action under test.
 */
import { configureStore } from '@reduxjs/toolkit';
import type { AppStore, RootState } from '../../app/store';
import { DEFAULT_QIRO_KEY_PASSWORD } from '../../domain/accessPointPasswords';
import type { AutomationSetting, SettingsCategory } from '../../domain/records/devices';
import {
  technicianQiroKeyActions as actions,
  technicianQiroKeySelectors as selectors,
  technicianQiroKeyInitialState,
} from '.';
import { initialState, type TechnicianQiroKeyState } from './qiroKey.state';

const GATE = 11;
const SSID = 'QIRO_KEY_0042';

let store: AppStore;
beforeEach(() => {
  // The store holds this one slice under the key its selectors read, hence the cast: an AppStore
  // has more slices. The imported technicianQiroKeyInitialState is the reducer here, whereas
  // initialState from the state module is plain data.
  store = configureStore({ reducer: { technician_qiro_key: technicianQiroKeyInitialState } }) as unknown as AppStore;
});

const setting = (id: number, value: number | null): AutomationSetting => ({
  id,
  value,
  name: `S${id}`,
  controlItem: {},
});
const category = (name: string, ...settings: AutomationSetting[]): SettingsCategory => ({ category: name, settings });

describe('a pocket device', () => {
  const wifi = (password?: string) => ({
    ap: { ssid: SSID, password },
    station: { ssid: 'Office', password: 'office77' },
  });
  // Until the device reports its own data, the station part is filled with the same SSID and
  // password as the access point.
  const factoryWifi = {
    ap: { ssid: SSID, password: DEFAULT_QIRO_KEY_PASSWORD },
    station: { ssid: SSID, password: DEFAULT_QIRO_KEY_PASSWORD },
  };

  // The updates of a case are applied in order to one SSID. The top-level password follows the
  // access point, not the station: 'garage99' is recorded, never 'office77'. In the last case the
  // empty password does replace the one inside wifiInfo, but the top-level one stays 'garage99'.
  test.each([
    {
      label: 'that the phone joins for the first time gets the factory passwords',
      updates: [{}],
      key: { password: DEFAULT_QIRO_KEY_PASSWORD, wifiInfo: factoryWifi, deviceInfo: {} },
    },
    {
      label: 'that the phone joins again keeps its record',
      updates: [{ wifiInfo: wifi('garage99'), deviceInfo: { partition: 2 } }, {}],
      key: { password: 'garage99', wifiInfo: wifi('garage99'), deviceInfo: { partition: 2 } },
    },
    {
      label: 'that reports no password keeps the recorded one',
      updates: [{ wifiInfo: wifi('garage99') }, { wifiInfo: wifi('') }],
      key: { password: 'garage99', wifiInfo: wifi(''), deviceInfo: {} },
    },
  ])('$label', ({ updates, key }) => {
    for (const update of updates) store.dispatch(actions.updateLocalQiroKey({ ssid: SSID, ...update }));
    expect(selectors.getLocalQiroKeys(store.getState())).toEqual({ [SSID]: { ssid: SSID, ...key } });
  });
});

// Setting 1 goes from 5 to 7 to 9, and previousValue stays 5 because the second edit must not
// overwrite it with 7. Setting 2 has no value and is left out; category b holds only such a
// setting, so the whole category disappears.
test('an edited setting remembers its value before the first edit; one without a value is hidden', () => {
  const data = { [GATE]: [category('a', setting(1, 5), setting(2, null)), category('b', setting(3, null))] };
  const edited = [7, 9].reduce<TechnicianQiroKeyState>(
    (state, settingValue) =>
      technicianQiroKeyInitialState(
        state,
        actions.updateSettingAutomationValue({ automationId: GATE, settingId: 1, settingValue }),
      ),
    { ...initialState, automationParams: { ...initialState.automationParams, data } },
  );
  expect(selectors.getAutomationParamsSettings({ technician_qiro_key: edited } as RootState, GATE)).toEqual([
    category('a', { ...setting(1, 9), previousValue: 5, edited: true }),
  ]);
});

describe('the settings for the next upload', () => {
  const held = () => selectors.getAutomationParamsSettingsDataForSync(store.getState(), GATE);
  beforeEach(() => {
    store.dispatch(
      actions.addSettingsDataForSyncAct([
        {
          deviceId: GATE,
          setting: [
            { regId: 1, value: 3, edited: false },
            { regId: 2, value: 3, edited: true },
            { regId: 3, value: 3 },
            { regId: 4, value: 3, edited: true },
            { regId: 5, value: 3 },
          ],
        },
      ]),
    );
  });

  // The result follows the order of the board. Setting 5 still equals the held 3 and is not
  // marked; setting 1 went from 3 to 4 and is. Setting 2 is equal too, but keeps the mark it had.
  // Setting 3 is not on the board and drops out, and setting 6 was not held, so it comes in
  // without a mark.
  test('take the values of the board, and are marked as edited where these differ from the last upload', () => {
    const params = [
      category('a', setting(5, 3), setting(1, 4)),
      category('b', setting(2, 3), setting(4, null), setting(6, 8)),
    ];
    store.dispatch(actions.alignSettingsDataForSyncWithAutomationParamsAct({ deviceId: GATE, params }));
    expect(held()).toEqual([
      { regId: 5, value: 3, edited: false },
      { regId: 1, value: 4, edited: true },
      { regId: 2, value: 3, edited: true },
      // The board has not reported a value for this setting.
      { regId: 4, value: 3, edited: true },
      { regId: 6, value: 8 },
    ]);
  });

  // Setting 2 is replaced and moves behind the untouched ones, and the unknown setting 7 is
  // appended. The comparison covers identifiers, values and their order, not the marks.
  test('take written values, and are kept when the quick setup is reset', () => {
    const settings = [
      { regId: 2, value: 9, edited: true },
      { regId: 7, value: 1, edited: true },
    ];
    store.dispatch(actions.updateSettingsDataForSyncAct({ deviceId: GATE, settings }));
    store.dispatch(actions.resetQuickSetup());
    expect(held().map(({ regId, value }) => [regId, value])).toEqual([
      [1, 3],
      [3, 3],
      [4, 3],
      [5, 3],
      [2, 9],
      [7, 1],
    ]);
  });
});
