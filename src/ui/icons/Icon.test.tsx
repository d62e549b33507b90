/*
 * Checks what `Icon` does with unknown names and with labels.
 */
import { render, screen } from '@testing-library/react-native';
import { Icon } from './Icon';

// Every object inherits "constructor", so a plain property lookup would find something under that
// name.
test.each([{ name: 'no-such-icon' }, { name: 'constructor' }, { name: '' }, { name: undefined }])(
  'an icon with the unknown name $name renders nothing',
  ({ name }) => {
    render(<Icon name={name} />);
    expect(screen.toJSON()).toBeNull();
  },
);

test('an icon is hidden from screen readers unless it has a label', () => {
  render(
    <>
      <Icon name="delete" testID="decorative" />
      <Icon name="delete" accessibilityLabel="Delete" />
    </>,
  );
  // The query skips elements hidden from accessibility, so null here means hidden, not absent.
  expect(screen.queryByTestId('decorative')).toBeNull();
  expect(screen.getByRole('img', { name: 'Delete' })).toBeTruthy();
});
