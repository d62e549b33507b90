/*
 * Checks which text `translateError` picks for a failure, depending on its code, message, position
 * and transmitter type. Each row's tuple is spread into the arguments after the service errors, so
 * a row may stop early and leave the rest undefined. Together the rows pin the order of
 * preference: a text for the message, a text for the code, the cloud's list, the raw message and
 * last a generic text.
 */
import { CodeBoardusersFromName } from '../../domain/enumerations/boardUsers';
import { i18n } from '../../i18n/i18n';
import { translateError } from './errorTexts';

// Must run before the table below, whose rows call `i18n.t` while the module loads.
i18n.changeLanguage('en');

/**
 * The id is a number here but a string in its row, so the match must not depend on the type.
 */
const SERVICE_ERRORS = [{ id: 9001, name: 'BUSY', description: 'The gateway is busy' }];

/**
 * Has no final full stop, because the text for 1003 continues the sentence.
 */
const inUse = 'E-mail address already in use. Please choose a different e-mail address';

test.each<{
  label: string;
  error: [code?: number | string, message?: string, position?: number, type?: number];
  text: string;
}>([
  { label: 'nothing known', error: [], text: 'Unknown error' },
  {
    label: 'a message with a text of its own',
    error: [63, 'VYKA_RULE_USED'],
    text: 'This access rule is in use and cannot be deleted.',
  },
  { label: 'a code', error: [63, 'denied by policy'], text: 'Request denied' },
  { label: 'the code for success', error: [0, 'Error'], text: 'Unknown error' },
  { label: 'a cloud that is out of reach, by its code alone', error: [998], text: i18n.t('NO_CONNECTION_TOAST') },
  { label: 'the code 1001', error: [1001], text: `${inUse}.` },
  { label: 'the code 1003', error: ['1003'], text: `${inUse} or check your inbox and confirm your registration.` },
  { label: 'the first position of a board', error: [132, undefined, 0], text: 'Code already stored at position: 1.' },
  {
    label: 'a kind of transmitter',
    error: [134, undefined, undefined, CodeBoardusersFromName.Bik],
    text: 'Memory full for this type of remote control: Bik.',
  },
  {
    label: 'a kind of transmitter, sent with a position',
    error: [133, undefined, 0, CodeBoardusersFromName.Bik],
    text: 'Only the following type of remote control is allowed: Bik.',
  },
  { label: "a code of the cloud's list", error: ['9001', 'busy'], text: 'The gateway is busy' },
  { label: 'an unknown code with a message', error: [9999, 'socket hang up'], text: 'socket hang up' },
  { label: 'an unknown code with an empty message', error: [9999, ''], text: '' },
  { label: 'an unknown code alone', error: [9999], text: i18n.t('GENERIC_ERROR_DRAWER.DESCRIPTION') },
  { label: 'a code that every object has', error: ['constructor', 'toString'], text: 'toString' },
])('the text of $label', ({ error, text }) => {
  // `id` is the code exactly as passed: 0 stays 0 although its text is looked up under 'default',
  // and '1003' stays a string.
  expect(translateError(SERVICE_ERRORS, ...error)).toEqual({
    id: error[0] ?? 'default',
    name: 'Error',
    description: text,
  });
});
