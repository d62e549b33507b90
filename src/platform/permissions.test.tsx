/*
 * Runs the Android branch of the location question against a faked expo-location and a faked
 * alert. Each row gives the permission held before and the one given after asking. The fakes write
 * down in `asked` what the user would see, so both the answer and the order of the dialogs are
 * compared.
 */
import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { Alert } from 'react-native';
import { i18n } from '../i18n/i18n';
import { getStatusGeolocationPermissionGranted } from './permissions';
import * as phone from './phone';

jest.mock('expo-location');
i18n.changeLanguage('en');

const NOT_ASKED = { status: 'undetermined', canAskAgain: true, accuracy: 'none' };
const REFUSED = { status: 'denied', canAskAgain: true, accuracy: 'none' };
/**
 * With `canAskAgain` false the explanation is skipped, but the phone's question is still
 * requested.
 */
const REFUSED_FOR_GOOD = { ...REFUSED, canAskAgain: false };
/**
 * The status is `granted` here and the expected answer still `denied`, because only the accuracy
 * `fine` counts.
 */
const APPROXIMATE = { status: 'granted', canAskAgain: true, accuracy: 'coarse' };
const PRECISE = { ...APPROXIMATE, accuracy: 'fine' };

test.each([
  { label: 'nobody was asked yet', held: NOT_ASKED, given: PRECISE, asks: ['question'], answer: 'granted' },
  { label: 'it was refused', held: REFUSED, given: PRECISE, asks: ['reason', 'question'], answer: 'granted' },
  { label: 'it was refused for good', held: REFUSED_FOR_GOOD, given: REFUSED, asks: ['question'], answer: 'denied' },
  { label: 'only the area may be known', held: APPROXIMATE, given: APPROXIMATE, asks: ['question'], answer: 'denied' },
  { label: 'it is granted', held: PRECISE, given: PRECISE, asks: [], answer: 'granted' },
])('on Android the app asks for the precise location with $asks when $label', async ({ held, given, asks, answer }) => {
  jest.replaceProperty(phone, 'IS_ANDROID', true);
  const asked: string[] = [];
  // The tested code reads the accuracy under `android`, so it is moved there from the flat rows
  // above.
  const tell = ({ accuracy, ...others }: typeof held) => ({ ...others, android: { accuracy } }) as never;
  jest.mocked(getForegroundPermissionsAsync).mockResolvedValue(tell(held));
  jest.mocked(requestForegroundPermissionsAsync).mockImplementation(async () => {
    asked.push('question');
    return tell(given);
  });
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => {
    asked.push('reason');
    // Presses the last button. The tested code waits for a press, so without it the test would
    // hang.
    buttons?.at(-1)?.onPress?.();
  });

  expect(await getStatusGeolocationPermissionGranted()).toBe(answer);
  expect(asked).toEqual(asks);
});
