/*
 * Checks two things about `ICONS`: that the listed names have a drawing, and that the path text of
 * the drawings can be parsed and keeps its points between 0 and 24. For the second check a small
 * path reader follows the current point through the commands and collects absolute coordinates.
 */
import { ICONS } from './icons';
import { joinParts } from './shapes';

// Screens and the cloud's data name these icons by strings that no type checks.
const NAMES = `
  add add-link add-profile address-book alarm arrow-left arrow-right assistance audio automatic-door backup badge
  barrier business-center buttons-module cameratvcc cancello card client close cloud cloud-backup cloud-sync
  cloud-template command connect connessa copy customer-support data-alert date delete device-slidinggate
  device-swinggate display-module display-settings document download drag-handle dropdown edit email
  empty-checkbox-big empty-radio encripted energy-saving error-icon filter-list firmware-update forward garage
  gateway-ethernet gateway-general gateway-general-green-circle gateway-gsm gateway-slave give-access grid-on
  group hearing-module hide-password home hub industrial-closures info info-box info-module info-status jetlag
  keyboard keypad language local locale location lock lock-open logout mail main-module maintenance manual
  mobile-download more notifications on-off parameters password phone play privacy profile profile-connected
  qiro-key qiro-key-connected qiro-key-green-circle qiro-medium-logo qr-code qr-outline question radiocomando
  restore retry rfid-module rules savings scenarios schedule search see-password selected-checkbox-big
  selected-radio send-to-mobile settings share shutter signal sleep special-day stars success-icon system-update
  technician termo terms-conditions timer touch-app transfer transponder turnstile update-fw upload user
  video-itercom virtualdevice warning-icon wifi-off wifi-protected-setup
`
  .trim()
  .split(/\s+/);

// `filter` keeps the missing names, so a failure lists them all at once. `Object.hasOwn` ignores
// inherited keys such as `toString`.
test('every icon name that is written as text in the app or the cloud has a drawing', () => {
  expect(NAMES.filter((name) => !Object.hasOwn(ICONS, name))).toEqual([]);
});

/**
 * How many numbers one step of a command takes. A letter without an entry, such as Q, makes the
 * path invalid here.
 */
const NUMBERS_OF = { M: 2, L: 2, H: 1, V: 1, C: 6, S: 4, A: 7, Z: 0 };

/** All coordinates of a path, made absolute; throws if the text is not a valid path. */
const coordinatesOf = (d: string) => {
  const coordinates: number[] = [];
  // The current point and the start of the subpath, to which Z returns.
  let [x, y, startX, startY] = [0, 0, 0, 0];
  for (const [, letter, text] of d.matchAll(/([a-z])([^a-z]*)/gi)) {
    const command = letter.toUpperCase() as keyof typeof NUMBERS_OF;
    // Numbers may touch: `-.9.6-1.4` gives -.9, .6 and -1.4.
    const numbers = text.match(/-?(\d+\.?\d*|\.\d+)/g) ?? [];
    const step = NUMBERS_OF[command];
    // Only white space may be left between the numbers, so a comma is rejected too.
    const rest = text.replace(/-?(\d+\.?\d*|\.\d+)/g, '').trim();
    // Z must have no numbers, the others at least one full step: `L3 4 5` throws, because 3 % 2 is
    // 1.
    if (step === undefined || rest || (step ? !numbers.length || numbers.length % step : numbers.length))
      throw new Error(`not a path: ${letter}${text}`);
    if (command === 'Z') [x, y] = [startX, startY];
    // More numbers than one step repeat the command. Z has none, so its step of 0 can't cause an
    // endless loop.
    for (let at = 0; at < numbers.length; at += step) {
      const values = numbers.slice(at, at + step).map(Number);
      // Taken before x and y move, because all points of a relative curve count from where its
      // step began.
      const [fromX, fromY] = letter === command ? [0, 0] : [x, y];
      if (command === 'H') x = fromX + values[0];
      else if (command === 'V') y = fromY + values[0];
      else {
        // The radii, rotation and flags of an arc aren't coordinates; its end point is.
        const points = command === 'A' ? values.slice(5) : values;
        for (let i = 0; i < points.length; i += 2) {
          [x, y] = [fromX + points[i], fromY + points[i + 1]];
          coordinates.push(x, y);
        }
      }
      if (command === 'M') [startX, startY] = [x, y];
      // H and V are recorded only here. For other commands this repeats the end point, which
      // changes neither the minimum nor the maximum.
      coordinates.push(x, y);
    }
  }
  return coordinates;
};

test.each(Object.entries(ICONS))('the icon %s has valid paths inside its grid', (_name, drawing) => {
  const coordinates = joinParts(drawing).flatMap(({ d }) => coordinatesOf(d));
  expect(Math.min(...coordinates)).toBeGreaterThanOrEqual(0);
  expect(Math.max(...coordinates)).toBeLessThanOrEqual(24);
});
