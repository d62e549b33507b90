/*
 * Runs removeUnfinished against a test phone with a simulated board, once for a transmitter that
 * has moved and once for one that has been named meanwhile.
 */
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { removeUnfinished } from './removeUnfinished';

const GATE = 1002;

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
});
afterEach(() => phone.stop());

test.each([
  { label: 'that nobody has completed is deleted, also at another position', change: { Position: 7 }, isLeft: false },
  { label: 'that somebody else has completed stays on the board', change: { Name: 'Bicycle' }, isLeft: true },
])('a noted transmitter $label', async ({ change, isLeft }) => {
  const { boardUsers } = phone.boardOf(GATE);
  const [learnt] = boardUsers;
  learnt.Name = '';
  const { Code: code, Position: position, Type: type } = learnt;
  // Copies the values before the change below, so in the first case the note holds the old
  // position and only the code still leads to the transmitter.
  const noted = { automationId: GATE, code, position, type };
  phone.dispatch(installationsActions.setUnfinishedTransmitter(noted));
  Object.assign(learnt, change);
  await removeUnfinished(noted, phone);
  expect(phone.boardOf(GATE).boardUsers.includes(learnt)).toBe(isLeft);
  // The note is gone in both cases, whether or not the board kept the transmitter.
  expect(installationsSelectors.getUnfinishedTransmitters(phone.getState())).toEqual({});
});
