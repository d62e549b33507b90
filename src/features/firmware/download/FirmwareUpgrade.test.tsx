/*
 * Renders the whole screen and presses its download button twice, counting the requests for the
 * catalogue that follow.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { firmwaresApi } from '../../../api';
import { openScreen } from '../../../testing/openScreen';
import { FirmwareUpgrade } from './FirmwareUpgrade';

test('a double tap starts one download', () => {
  // The promise stays pending, so the first download is still running at the second press.
  const fetchCatalogue = jest.spyOn(firmwaresApi, 'getFirmwares').mockReturnValue(new Promise(() => {}));
  openScreen(<FirmwareUpgrade {...({ navigation: {} } as Parameters<typeof FirmwareUpgrade>[0])} />);
  const button = screen.getByText('Download updates');
  fireEvent.press(button);
  fireEvent.press(button);
  expect(fetchCatalogue).toHaveBeenCalledTimes(1);
});
