/*
 * Tests that an error page replaces a screen that throws, and that a retry renders the screen
 * again.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { openScreen } from '../../testing/openScreen';

/**
 * Lives outside the component, so that the test can repair the screen between two renders.
 */
let isDamaged = true;
const Damaged = () => {
  if (isDamaged) throw new Error('No such field');
  return <Text>Whole again</Text>;
};

test('a screen that throws is replaced by an error page, from which it can be retried', () => {
  // React logs errors that a boundary catches, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  openScreen(<Damaged />);
  expect(screen.getByText('General error')).toBeTruthy();

  // The repair must come before the press, as the retry renders the same component again and it
  // would throw once more.
  isDamaged = false;
  act(() => fireEvent.press(screen.getByText('Retry')));
  expect(screen.getByText('Whole again')).toBeTruthy();
});
