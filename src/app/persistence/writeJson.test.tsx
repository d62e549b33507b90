/*
 * Checks that JSON writing begun in the foreground still finishes once the app is in the
 * background, although no timer fires.
 */
import { AppState } from 'react-native';
import { writeJson } from './writeJson';

test('a write that has begun is finished in the background, where the phone stops all timers', async () => {
  jest.useFakeTimers();
  let now = 0;
  // Every value takes longer than a portion, so a pause follows each.
  jest.spyOn(performance, 'now').mockImplementation(() => (now += 10));

  const written = writeJson({ sites: [{ id: 1 }, { id: 2 }], isOpen: true });
  AppState.currentState = 'background';
  // The first pause waits for a faked timer that nobody advances, so only this call of the
  // listeners can end it.
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('background');

  expect((await written).join('')).toBe('{"sites":[{"id":1},{"id":2}],"isOpen":true}');
  jest.useRealTimers();
});
