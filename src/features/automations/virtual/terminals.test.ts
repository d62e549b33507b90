/*
 * Checks with a table of terminals when isTerminalComplete lets one be saved.
 */
import type { VirtualAutomationTerminal } from '../../../domain/records/devices';
import { isTerminalComplete } from './terminals';

const states = { stateLabelActive: 'Lit', stateLabelInactive: 'Dark' };
const relay = { ...states, commandLabelActivate: 'On', commandLabelDeactivate: 'Off' };
const pulse = { commandLabelTimed: 'Pulse', commandDuration: 5 };

// Type 0 needs no texts, type 1 the state and command labels, and type 2 a pulse label and a
// duration other than 0. The row for type 3 has all relay texts and still fails, because its pulse
// is missing.
test.each<['input' | 'output', VirtualAutomationTerminal, boolean]>([
  ['input', states, true],
  ['input', { ...states, stateLabelInactive: '' }, false],
  ['output', { commandType: 0 }, true],
  ['output', { commandType: 1, ...relay }, true],
  ['output', { commandType: 1, ...states, ...pulse }, false],
  ['output', { commandType: 2, ...pulse }, true],
  ['output', { commandType: 2, ...pulse, commandDuration: 0 }, false],
  ['output', { commandType: 3, ...relay }, false],
])('an %s with %j can be saved: %s', (type, terminal, isComplete) => {
  expect(isTerminalComplete(type, terminal)).toBe(isComplete);
});
