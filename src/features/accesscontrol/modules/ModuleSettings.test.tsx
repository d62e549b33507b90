/*
 * Checks that Save sends a number whose field has not yet lost the focus. The screen runs on the
 * store that `openScreen` returns, while a replaced HTTP adapter answers the requests and records
 * the body of each PATCH. The test fills the store, types into the slider's field, presses Save
 * and only then blurs the field and lets the keyboard close.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { qiroHttpClient } from '../../../api/httpClients';
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { KeyboardController } from '../../../platform/keyboard';
import { openScreen } from '../../../testing/openScreen';
import { vykaActions, vykaAsync } from '../data';
import type { VykaStackProps } from '../routes';
import { ModuleSettings } from './ModuleSettings';

const gatewayId = 11;
/**
 * Keyed by the last part of the request's path. The typed 8 is within the range of 4 to 8 and
 * differs from both the stored 5 and the default 6, so neither of those can pass for it.
 */
const ANSWERS: Record<string, unknown> = {
  config: [
    { ModuleType: 6, ListSettings: [{ Name: 'LcdLevel', Type: 'int', Default: 6, Min: 4, Max: 8, StepSize: 1 }] },
  ],
  modules: [{ Id: 3, Type: 6, Config: { LcdLevel: 5 } }],
};

// In a browser the press on the button takes the focus from the field; on a phone it does not.
test('saving the settings includes a number that is still being typed', async () => {
  const patches: unknown[] = [];
  qiroHttpClient.defaults.adapter = async (config) => {
    // The adapter gets the body after it has been turned into text, so it is parsed again for the
    // comparison.
    if (config.method === 'patch') patches.push(JSON.parse(config.data));
    const Data = config.method === 'patch' ? { Executed: true } : ANSWERS[String(config.url?.split('/').pop())];
    return { config, status: 200, statusText: 'OK', headers: {}, data: { Success: true, Data } };
  };
  const props = { navigation: { goBack: jest.fn() }, route: { params: { device: { id: gatewayId }, moduleId: 3 } } };
  const { store } = openScreen(
    <ModuleSettings {...(props as unknown as VykaStackProps<VykaStackScreen.MODULE_SETTINGS>)} />,
  );
  // The form is built from the store, so the modules and their settings have to be there before
  // the "5" can be found.
  await act(async () => {
    store.dispatch(vykaActions.openGateway(gatewayId));
    await store.dispatch(vykaAsync.fetchModules({ gatewayId }));
    await store.dispatch(vykaAsync.fetchModulesConfig());
  });

  fireEvent.press(screen.getByText('5'));
  const field = screen.getByTestId('slider-field');
  fireEvent.changeText(field, '8');
  // The promise's function runs at once, so `hideKeyboard` is the real resolver before Save is
  // pressed. The dismissal then stays pending until the test calls it, after the blur.
  let hideKeyboard = () => {};
  jest.spyOn(KeyboardController, 'isVisible').mockReturnValue(true);
  jest.spyOn(KeyboardController, 'dismiss').mockReturnValue(new Promise((resolve) => (hideKeyboard = resolve)));
  fireEvent.press(screen.getByText('Save'));
  fireEvent(field, 'blur');
  await act(async () => hideKeyboard());

  // Exactly one PATCH is expected, with 8 as a number and not as text.
  expect(patches).toEqual([{ config: { LcdLevel: 8 } }]);
});
