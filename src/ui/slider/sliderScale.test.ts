/*
 * Pins down the number that a typed text or a finger position turns into, at the ends of a range
 * and between its steps.
 */
import { typedValue, valueAtShare } from './sliderScale';

const PERCENT = { minimumValue: 0, maximumValue: 100, step: 5 };
const TENTHS = { minimumValue: 0.2, maximumValue: 2.5, step: 0.1 };

// 0.35 is 3.5 steps of 0.1, so it is rounded down to 0 and then raised to the minimum, 0.2.
test.each([
  { text: '15', range: PERCENT, value: 15 },
  { text: '12', range: PERCENT, value: 12 },
  { text: '12.5', range: PERCENT, value: 12 },
  { text: '101', range: PERCENT, value: 100 },
  { text: '', range: TENTHS, value: 0.2 },
  { text: '.', range: TENTHS, value: 0.2 },
  { text: '0,3', range: TENTHS, value: 0.3 },
  { text: '0.35', range: TENTHS, value: 0.2 },
  { text: '1.5', range: { ...PERCENT, step: 0 }, value: 1 },
])('"$text" typed between $range.minimumValue and $range.maximumValue is $value', ({ text, range, value }) => {
  expect(typedValue(text, range)).toBe(value);
});

// Steps count from the minimum: half of the way from 1 to 9 is 4, which is two steps of 2, so 5.
// At the end of the track the maximum is chosen even if it is off a step: 10, not 9.
test.each([
  { share: -0.2, range: TENTHS, value: 0.2 },
  { share: 0.05, range: TENTHS, value: 0.3 },
  { share: 0.5, range: { minimumValue: 1, maximumValue: 9, step: 2 }, value: 5 },
  { share: 1, range: { minimumValue: 0, maximumValue: 10, step: 3 }, value: 10 },
])('a finger at $share of the track chooses $value', ({ share, range, value }) => {
  expect(valueAtShare(share, range)).toBe(value);
});
