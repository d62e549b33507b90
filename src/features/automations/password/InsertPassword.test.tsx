/*
 * Renders the password form with a small fixed store and records its callbacks, to check two ways
 * of judging a password. In a local installation the typed text is compared at once; otherwise an
 * error appears after a refused attempt and goes away with the next change.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { AutomationFeaturesEnum } from '../../../domain/enumerations/automations';
import { i18n } from '../../../i18n/i18n';
import { InsertPassword, type InsertPasswordProps } from './InsertPassword';

const GATE = 7;
const WRONG = 'Password does not match';

const store = configureStore({
  // The state is the same after each action: one password feature of size 4 for this device, on
  // which the length limit in the cases below rests.
  reducer: () => ({
    installations: { automationFeatures: { data: { [GATE]: [{ name: AutomationFeaturesEnum.PASSWORD, size: 4 }] } } },
  }),
});

beforeAll(() => i18n.changeLanguage('en'));

/**
 * With initial metrics the safe area provider renders its children at once; otherwise it would
 * wait for a native measurement.
 */
const PHONE = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

const show = (props: Partial<InsertPasswordProps>) => {
  // One list for all callbacks, so the tests also check their order. The callbacks go on filling
  // it after it is returned.
  const called: string[] = [];
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={PHONE}>
        <InsertPassword
          deviceId={GATE}
          tryPasswordForDevice={async (password) => password === '1234'}
          onStartPasswordConfirm={() => called.push('start')}
          onPasswordOK={(password) => called.push(`yes, ${password}`)}
          onPasswordKO={() => called.push('no')}
          {...props}
        />
      </SafeAreaProvider>
    </Provider>,
  );
  return called;
};
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Password'), text);
/**
 * Waiting inside `act` lets the asynchronous check and its state updates finish before the next
 * expectation.
 */
const confirm = () => act(async () => fireEvent.press(screen.getByText('Disable')));

// "12" fails against "0012" because leading zeros count. "12345" equals the password on the board
// but is longer than 4, so it is marked wrong and can still be confirmed. With no password known,
// nothing matches.
test.each([
  { typed: '', onBoard: '0012', isWrong: false, canConfirm: false },
  { typed: '12', onBoard: '0012', isWrong: true, canConfirm: false },
  { typed: '0012', onBoard: '0012', isWrong: false, canConfirm: true },
  { typed: '00123', onBoard: '0012', isWrong: true, canConfirm: false },
  { typed: '12345', onBoard: '12345', isWrong: true, canConfirm: true },
  { typed: '1234', onBoard: undefined, isWrong: true, canConfirm: false },
])('typing "$typed" for the password $onBoard is wrong: $isWrong', async ({ typed, onBoard, isWrong, canConfirm }) => {
  // The check accepts everything here, so an empty list of calls means that the button was
  // disabled.
  const called = show({ isLocal: true, localPasswordOnDevice: onBoard, tryPasswordForDevice: async () => true });
  type(typed);
  expect(!!screen.queryByText(WRONG)).toBe(isWrong);
  await confirm();
  expect(called).toEqual(canConfirm ? ['start', `yes, ${typed}`] : []);
});

test('a refused password shows an error until the next character is typed', async () => {
  const called = show({});
  // Not marked yet: without a local password, the form cannot judge the text before it is
  // confirmed.
  type('1');
  expect(screen.queryByText(WRONG)).toBeNull();
  await confirm();
  expect(called).toEqual(['start', 'no']);
  expect(screen.getByText(WRONG)).toBeTruthy();

  type('1234');
  expect(screen.queryByText(WRONG)).toBeNull();
  await confirm();
  expect(called).toEqual(['start', 'no', 'start', 'yes, 1234']);
});
