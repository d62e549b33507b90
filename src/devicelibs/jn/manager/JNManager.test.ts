/*
 * Runs the command queue against a simulated panel and checks the order, repetition, rejection and
 * pauses of commands. Each test gets a new panel and a new manager, so no queue or log carries
 * over. Rejections are turned into plain values, which lets a test compare successes and failures
 * in one list.
 */
import { startTestPanel, type TestPanel, until } from '../../../testing/testPanel';
import { MainOperation } from '../defines';
import type { JNResult } from '../types';
import { JNManager } from './JNManager';

let site: TestPanel;
let manager: JNManager;

beforeEach(async () => {
  site = await startTestPanel();
  manager = new JNManager();
  // A new manager starts with the operation UNKNOWN, in which the reply to a welcome packet is
  // refused.
  manager.setCurrMainOperation(MainOperation.ENTRY_PANEL_FW_VERSION_GET);
});
afterEach(() => {
  manager.releaseConnection();
  return site.stop();
});

/**
 * Without the catch, `Promise.all` would stop at the first rejection and hide the other outcomes.
 */
const outcomeOf = (command: Promise<JNResult>) => command.catch((record: JNResult) => record);
const welcome = (requestId = 0, attempts = 1) =>
  outcomeOf(manager.addCommandToQueue(manager.sendWelcomePacket, {}, requestId, [], '', attempts));
const REMOVED = { Success: false, ErrorMessage: 'Removed from queue' };

test('twenty commands wait behind the running one and run in order; a further one is refused', async () => {
  const order: number[] = [];
  const command = async (number: number) => {
    order.push(number);
    return new Uint8Array();
  };
  const numbers = Array.from({ length: 22 }, (_, number) => number);
  // Number 0 starts within its own call and leaves the queue, so 1 to 20 fill the 20 places and 21
  // finds none.
  const outcomes = await Promise.all(
    numbers.map((number) => outcomeOf(manager.addCommandToQueue(command, {}, 0, [number]))),
  );
  expect(order).toEqual(numbers.slice(0, 21));
  expect(outcomes.slice(20)).toEqual([
    { Success: true },
    { Success: false, ErrorMessage: 'Reached queue max capacity' },
  ]);
});

test('an unanswered command is repeated while it has attempts; then only its own request is dropped', async () => {
  const { panel, timers } = site;
  panel.failAt('WELCOME', 'silence');
  panel.failAt('WELCOME', 'silence');
  // The first welcome uses up both attempts. Its failure removes the third, which has the same
  // request id 3, but not the second with id 4.
  const outcomes = Promise.all([welcome(3, 2), welcome(4), welcome(3)]);
  for (const attempt of [1, 2]) {
    await until(() => panel.received.length === attempt);
    timers.timeOut();
  }
  expect(await outcomes).toEqual([{ Success: false, ErrorCode: -2 }, { Success: true }, REMOVED]);
  // One pause precedes the second attempt and one follows the final failure. The answered command
  // adds none.
  expect(timers.pauses).toEqual([300, 300]);
});

test('a command fails when the panel does not accept the connection', async () => {
  // The connection attempt gets no answer at all.
  const finding = jest.spyOn(globalThis, 'fetch').mockReturnValueOnce(new Promise(() => {}));
  const outcome = welcome();
  await until(() => finding.mock.calls.length > 0);
  site.timers.timeOut();
  expect(await outcome).toEqual({ Success: false, ErrorCode: -2 });
});

test('a command with an invalid reply is not repeated, and the next one follows without a pause', async () => {
  site.panel.failAt('WELCOME', 'wrong checksum');
  // Four attempts are left, but a reply that was received and refused counts as an answer, so
  // neither the repetition nor the removal of request 0 applies.
  expect(await Promise.all([welcome(0, 5), welcome(0)])).toEqual([{ Success: false }, { Success: true }]);
  expect(site.timers.pauses).toEqual([]);
});

test('nothing is sent during the pause after a command without a reply, and its caller waits too', async () => {
  // The durations are measured here, so the real timers have to run.
  site.timers.restore();
  await welcome();
  const goodbye = manager.addCommandToQueue(manager.sendGoodbyePacket, {}, 0).then(() => Date.now());
  await until(() => site.panel.received.includes('GOODBYE'));
  await welcome();
  const [sent, next] = manager.progLogs.filter(({ Write }) => Write).slice(1);
  // The pause alone lasts 300 ms. The larger bound also covers the wait for a reply that does not
  // come, both for the caller and for the next packet.
  expect(Math.min(await goodbye, +next.Timestamp) - +sent.Timestamp).toBeGreaterThan(390);
});

test.each<[string, () => Promise<Uint8Array>, JNResult]>([
  ['an empty frame', () => manager.sendData(new Uint8Array(), ''), { ErrorCode: -1 }],
  ['an error', () => Promise.reject(new Error('broken')), { ErrorMessage: 'broken' }],
  ['anything else', () => Promise.reject(7), { ErrorMessage: 'Unknown error' }],
])('a command that fails with %s is not tried again', async (_, send, record) => {
  const command = jest.fn(send);
  // Three attempts are allowed, yet one call is expected: none of these failures can be cured by
  // sending again.
  await expect(manager.addCommandToQueue(command, {}, 0, [], '', 3)).rejects.toEqual({ Success: false, ...record });
  expect(command).toHaveBeenCalledTimes(1);
});

test('clearing the queue leaves the running command alone', async () => {
  const outcomes = Promise.all([welcome(1), welcome(1), welcome(2)]);
  // The first welcome is already running when this line is reached, so only the other two are
  // still in the queue.
  manager.clearCommandsQueue();
  expect(await outcomes).toEqual([{ Success: true }, REMOVED, REMOVED]);
});
