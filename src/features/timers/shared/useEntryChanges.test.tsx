/*
 * Checks that the link in the toast after a deletion still leads to the timer list when the screen
 * that deleted the entry is gone. The thunks are replaced by ones that succeed at once and the
 * toasts by a mock, so the test can press the link itself after the navigation has gone back.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { type Toast, ToastContext } from '../../../app/toasts/ToastProvider';
import { openScreen } from '../../../testing/openScreen';
import { type EntryKind, TIMERS } from './entryKinds';
import { useEntryChanges } from './useEntryChanges';

/**
 * Mimics a thunk creator: the first call takes the arguments, the store makes the second on
 * dispatch, and the result offers `unwrap`.
 */
const succeed = () => () => ({ unwrap: async () => {} });
const KIND = { ...TIMERS, read: succeed, remove: succeed } as unknown as EntryKind;

const DeleteTimer = () => {
  const { removeOne } = useEntryChanges(KIND, 7);
  return <Text onPress={() => removeOne(0, { withLink: true })}>Delete</Text>;
};

test('the toast after a deletion opens the timer list even if the timer screens have been closed', async () => {
  const open = jest.fn<void, [Toast]>();
  const { navigation } = openScreen(
    <ToastContext.Provider value={{ open, close: () => {} }}>
      <DeleteTimer />
    </ToastContext.Provider>,
  );
  // The deletion ends with `goBack`, which needs a route to return to. The wait below ends when
  // one route is left.
  act(() => navigation.dispatch(StackActions.push('Tested')));
  fireEvent.press(screen.getByText('Delete'));
  await waitFor(() => expect(navigation.getRootState()?.routes).toHaveLength(1));
  act(() => open.mock.calls[0][0].onLinkPress?.());
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'TimersStack',
    params: { screen: 'TimersList', params: { automationId: 7 } },
  });
});
