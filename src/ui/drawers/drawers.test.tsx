/*
 * Renders two drawers and checks which parts appear and which presses reach the caller.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { i18n } from '../../i18n/i18n';
import { GenericDrawer } from './GenericDrawer';
import { ListPressableDrawer } from './ListPressableDrawer';

// The second test finds the link by its English default label, "Cancel".
i18n.changeLanguage('en');

test('a menu hides actions that the user may not run, and ignores a press on a disabled one', () => {
  const onPress = jest.fn();
  // Shared defaults; each item spreads them first, so its own `canMyRole` or `disabled` wins.
  const action = { iconName: 'edit', canMyRole: true };
  render(
    <ListPressableDrawer
      data={[
        { ...action, text: 'Edit', onPress: () => onPress('Edit') },
        { ...action, text: 'Share', onPress: () => onPress('Share'), disabled: true },
        { ...action, text: 'Delete', onPress, canMyRole: false },
      ]}
    />,
  );
  fireEvent.press(screen.getByText('Edit'));
  fireEvent.press(screen.getByText('Share'));
  // One comparison covers both presses: "Edit" was reported once, and "Share" added no call.
  expect(onPress.mock.calls).toEqual([['Edit']]);
  expect(screen.queryByText('Delete')).toBeNull();
});

test('a drawer shows its button and its link only if they have a press handler', () => {
  const onLinkPress = jest.fn();
  render(<GenericDrawer buttonText="Retry" onLinkPress={onLinkPress} />);
  // The drawer got the text "Retry" but no `onButtonPress`, and the text alone must not show a
  // button.
  expect(screen.queryByText('Retry')).toBeNull();
  fireEvent.press(screen.getByText('Cancel'));
  expect(onLinkPress).toHaveBeenCalledTimes(1);
});
