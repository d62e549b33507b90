/*
 * Checks that `generateRandomId` draws again after a collision, using prepared random numbers.
 */
import { generateRandomId } from './newInstallation';

afterEach(() => jest.restoreAllMocks());

test('a random identifier is replaced while an installation or a device already has it', () => {
  const draw = jest.spyOn(Math, 'random');
  // The draws give 1, which the installation has, then 2, which its device has, and finally
  // 100,000, the top of the range.
  for (const drawn of [0, 0.00001, 0.99999999]) draw.mockReturnValueOnce(drawn);
  expect(generateRandomId([{ id: 1, name: 'Home', devices: [{ id: 2 }] }])).toBe(100_000);
});
