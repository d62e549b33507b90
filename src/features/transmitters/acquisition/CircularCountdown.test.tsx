/*
 * Checks the countdown's text against fake time while it runs, pauses, restarts and ends.
 */
import { act, render, screen } from '@testing-library/react-native';
import { CircularCountdown } from './CircularCountdown';

jest.useFakeTimers();

/**
 * Goes in steps of 500 ms, each in its own `act`, because the next timeout is set only after a
 * render. One big jump would fire a single tick.
 */
const shownAfter = (ms: number) => {
  for (let passed = 0; passed < ms; passed += 500) act(() => jest.advanceTimersByTime(500));
  return screen.getByText(/:/).props.children;
};

test('the countdown shows whole seconds, stops while paused, restarts on a reset and ends at 00:00', () => {
  render(<CircularCountdown seconds={61} />);
  // 2500 ms hold two full ticks, so 61 becomes 59.
  expect([shownAfter(0), shownAfter(2500)]).toEqual(['01:01', '00:59']);

  screen.rerender(<CircularCountdown seconds={61} paused />);
  expect(shownAfter(5000)).toBe('00:59');

  // The restart begins a full second: after 500 ms the text is still 01:01, and after 1000 ms it
  // is 01:00.
  screen.rerender(<CircularCountdown seconds={61} reset />);
  expect([shownAfter(500), shownAfter(500), shownAfter(70_000)]).toEqual(['01:01', '01:00', '00:00']);
});
