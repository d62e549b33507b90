import { act } from '@testing-library/react-native';
import { devicesApi } from '../../../api';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { installationsActions } from '../../../domain/installations';
import { INSTALLATION_ACTIONS } from '../../../domain/installations/installations.actionTypes';
import type { Installation } from '../../../domain/records/installations';
import { openScreen } from '../../../testing/openScreen';
import * as firmwaresSelectors from '../../firmware/firmwares.selectors';
import * as firmwaresUtils from '../../firmware/firmwares.utils';
import { fetchData } from './downloadedFirmware';
import { useAutomationDetails } from './useAutomationDetails';
import { useGetAvailableAutomationFeatures } from './useGetAvailableAutomationFeatures';
import { useSetupCardActions } from './useSetupCardActions';

const FEATURES = ['timers', 'settings', 'inputs', 'boardUsers', 'commands', 'backup', 'quickSetup', 'cloud'];

const Probe = ({ into, useHook }: { into: { current: unknown }; useHook: () => unknown }) => {
  into.current = useHook();
  return null;
};

const hold = <Result,>(useHook: () => Result, { modelId = 210, isLocal = false, isReadOnly = false }) => {
  const seen = {} as { current: Result };
  const { store } = openScreen(<Probe into={seen} useHook={useHook} />);
  const fulfil = (key: keyof typeof INSTALLATION_ACTIONS, payload: unknown) =>
    act(async () => void store.dispatch({ type: `${INSTALLATION_ACTIONS[key]}/fulfilled`, payload }));
  act(() => {
    const devices = [{ id: 1, siteId: 9, modelId }];
    store.dispatch(installationsActions.addInstallation({ id: 9, isLocal, devices } as Installation));
    store.dispatch(installationsActions.setReadOnlyMode(isReadOnly));
  });
  return { seen, fulfil, store };
};

test.each([
  { is: 'in the cloud', cards: 'timers settings boardUsers commands cloud' },
  { is: 'local', isLocal: true, cards: 'timers settings boardUsers commands' },
  { is: 'of a model without board users', modelId: 59, cards: 'timers settings commands' },
  { is: 'read-only with an empty store', isReadOnly: true, cards: 'timers (settings) (boardUsers) (commands) cloud' },
])('an owner sees the cards "$cards" of an automation that is $is', async ({ cards, ...automation }) => {
  const { seen, fulfil } = hold(() => useGetAvailableAutomationFeatures(1, true), automation);
  await fulfil('FETCH_DEVICE_MODELS', { 210: { id: 210, boardName: 'SLG24' } });
  await fulfil('FETCH_FEATURES', { id: 1, data: FEATURES.map((name) => ({ name })) });
  const shown = seen.current.getAutomationParamsDetailsFeaturesCards();
  expect(shown.map(({ id, disabled }) => (disabled ? `(${id})` : id)).join(' ')).toBe(cards);
});

test('the installation of an automation is found by its devices, not by the id of the automation', async () => {
  const navigate = jest.fn();
  const { seen, store } = hold(
    () => ({
      installation: useAutomationDetails(1).selectedInstallation,
      press: useSetupCardActions(1, { navigate } as unknown as MainStackNavigation),
    }),
    {},
  );
  await act(async () => void store.dispatch(installationsActions.addInstallation({ id: 1, name: 'Next door' })));
  expect(seen.current.installation?.id).toBe(9);
  seen.current.press.cloud();
  expect(navigate).toHaveBeenCalledWith('StateCloudOperation', expect.objectContaining({ siteId: 9 }));
});

test('firmware is offered only once the hardware version is known, and only for that version', async () => {
  const releases: Record<string, unknown[]> = { 0: [{ hwVersion: '0' }], 2: [{ hwVersion: '2' }] };
  jest
    .spyOn(firmwaresSelectors, 'getDownloadFileData')
    .mockImplementation((_state, { hwVersion = '0' }) => releases[hwVersion] as never);
  jest.spyOn(firmwaresUtils, 'findFilesOnPhone').mockImplementation(async (files) => files);
  const ask = jest
    .spyOn(devicesApi, 'getAutomationInfo')
    .mockResolvedValueOnce({ success: false, errorCode: 120 } as never)
    .mockResolvedValue({ success: true, info: { fwVersion: '1.0.0', hwVersion: 2 } } as never);
  const { fulfil, store } = hold(() => undefined, {});
  await fulfil('FETCH_DEVICE_MODELS', { 210: { id: 210, boardName: 'SLG24' } });

  await act(async () => {
    await expect(fetchData(store, 1)).rejects.toMatchObject({ code: 120 });
    expect(await fetchData(store, 1)).toMatchObject([{ hwVersion: '2' }]);
    await fetchData(store, 1);
  });
  expect(ask).toHaveBeenCalledTimes(2);
});
