import { fireEvent, screen } from '@testing-library/react-native';
import { renderWithServices } from '../../../testing/openScreen';
import { ConsentCheckbox } from './ConsentCheckbox';

// The real `Text`, which gives a pressable text the role "link".
jest.unmock('react-native/Libraries/Text/Text');

test('only the marked words of a consent are a link', () => {
  const give = jest.fn();
  const read = jest.fn();
  renderWithServices(
    <ConsentCheckbox
      text="SIGNUP.TERMS_AND_CONDITION.TERMS_PLACEHOLDER"
      isGiven={false}
      onPress={give}
      onLinkPress={read}
    />,
  );
  // VoiceOver joins adjacent links and presses only the first.
  fireEvent.press(screen.getByRole('link'));
  expect([give.mock.calls.length, read.mock.calls.length]).toEqual([0, 1]);
});
