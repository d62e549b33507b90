/*
 * Checks how a QR text becomes a code, and how the reading loop ends. The loop runs against a
 * simulated phone and panel, started anew for each test, with a wrapped dispatch that records its
 * requests.
 */
import { startTestPhone, type TestPhone } from '../../../testing/testPhone';
import { codeOfTagLabel, readTags } from './tagReading';

// Only the first two parts count, so a trailing `_9` is ignored, and `05` equals 5 as a number. A
// web address becomes NaN, which matches no type.
test.each([
  { text: '5_0A1B2C3D', code: '0A1B2C3D' },
  { text: '05_0A1B2C3D_9', code: '0A1B2C3D' },
  { text: '5', code: '' },
  { text: '17_0A1B2C3D', code: undefined },
  { text: 'https://example.com', code: undefined },
])('the QR code "$text" gives $code', ({ text, code }) => {
  expect(codeOfTagLabel(text)).toBe(code);
});

describe('the reading loop', () => {
  const MAIN_ENTRANCE = 1021;
  let phone: TestPhone;
  beforeEach(async () => {
    phone = await startTestPhone();
  });
  afterEach(() => phone.stop());

  // Has no limit of its own; if the condition stays false, Jest's timeout fails the test.
  const until = async (isSo: () => unknown) => {
    while (!isSo()) await new Promise((resolve) => setTimeout(resolve, 5));
  };

  /** `passes` are the requests that the loop has made. */
  const start = () => {
    // The mock forwards to the real dispatch, and its `results` array keeps growing, so `passes`
    // stays current after `start` returns.
    const dispatch = jest.fn(phone.dispatch);
    const listener = { onCode: jest.fn(), onFailure: jest.fn() };
    const end = readTags(dispatch as unknown as typeof phone.dispatch, MAIN_ENTRANCE, listener);
    return { ...listener, end, passes: dispatch.mock.results };
  };

  test('ends when its screen closes, even without a stop request, and ignores a tag that is read later', async () => {
    const reader = phone.cloud.panels.get(MAIN_ENTRANCE)?.reader;
    const { end, onCode, passes } = start();
    await until(() => reader?.isWaiting());
    end();
    reader?.hold('0A000001');
    await passes[0].value;
    // Gives the loop a turn after the reply, so a wrongly reported code or second request would
    // show up below.
    await new Promise((resolve) => setTimeout(resolve));
    expect(onCode).not.toHaveBeenCalled();
    expect(passes).toHaveLength(1);
  });

  test('reports a failure once and does not try again', async () => {
    phone.cloud.faults.refuseNext('/acquire/start', 120, 'no reply from the reader');
    const { onFailure, passes } = start();
    await until(() => onFailure.mock.calls.length);
    expect(onFailure.mock.calls).toEqual([[{ message: 'no reply from the reader' }]]);
    expect(passes).toHaveLength(1);
  });
});
