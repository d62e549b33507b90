/*
 * Checks the failure texts in English, with and without parameters, and both fallbacks.
 */
import { i18n } from '../../../i18n/i18n';
import { failureTextOf } from './failureText';

// The expected texts are English, so the language has to be set before the cases run.
beforeAll(() => i18n.changeLanguage('en'));

// Type 99 has no name of its own and code 9999 has no text, so these two cases reach the
// fallbacks.
test.each([
  { errorCode: 132, errorParams: { type: 64, position: 3 }, text: 'Code already stored at position: 3.' },
  { errorCode: 134, errorParams: { type: 64 }, text: 'Memory full for this type of remote control: Rolling code.' },
  { errorCode: 134, errorParams: { type: 99 }, text: 'Memory full for this type of remote control: Unknown.' },
  { errorCode: 9999, text: 'Unknown error' },
])('a task that failed with $errorCode says "$text"', ({ text, ...failed }) => {
  expect(failureTextOf(failed)).toBe(text);
});
