/*
 * Checks how mergeTimeslice joins an edited form with a record that has changed since the form was
 * opened.
 */
import { mergeTimeslice } from './mergeTimeslice';

const [MORNING, NOON, EVENING] = ['2025-01-01T08:00', '2025-01-01T12:00', '2025-01-01T18:00'];

test('a time slice gets the weekdays that each has ticked, and one window', () => {
  const others = { Name: 'Night', Type: 1, Flags: 1 };
  const timeslice = (Weekdays: number, DtFrom: string, DtTo: string) => ({ ...others, Weekdays, DtFrom, DtTo });
  // The form flips only bit 6, so the held 0111101 becomes 1111101. Merging the two ends of the
  // window separately would give noon to noon, an empty window.
  const opened = timeslice(0b0111110, MORNING, EVENING);
  const merged = mergeTimeslice(timeslice(0b1111110, NOON, EVENING), opened, timeslice(0b0111101, MORNING, NOON));
  expect(merged).toEqual(timeslice(0b1111101, NOON, EVENING));
});
