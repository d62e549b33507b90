/*
 * Renders the card with a store reduced to the task states and checks that it acts as a single
 * control.
 */
import { configureStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { i18n } from '../../../i18n/i18n';
import { TaskInProgressCard } from './TaskInProgressCard';

i18n.changeLanguage('en');

test('the card of a task is one button, also to a screen reader', () => {
  const pressed = jest.fn();
  // The id equals the `status` given to the card, which is how "In progress" gets on the screen.
  const taskStates = [{ id: 3, name: 'RUNNING', description: 'In progress' }];
  render(
    <Provider store={configureStore({ reducer: () => ({ installations: { taskStates } }) })}>
      <TaskInProgressCard status={3} onPress={pressed} />
    </Provider>,
  );
  // The press lands on the inner text and has to reach the card around it.
  fireEvent.press(screen.getByText('In progress'));
  expect(pressed).toHaveBeenCalledTimes(1);
  // The link drawn inside must not appear as a second control.
  expect(screen.queryByRole('link')).toBeNull();
});
