/*
 * Feeds hand-made bodies to the reader of tasks, without a server, to show how it fills or leaves
 * out what is missing.
 */
import type { AxiosResponse } from 'axios';
import { transformerGetTask } from './tasks.transformers';

/**
 * The cast lets a test pass incomplete bodies, even `undefined`.
 */
const read = (data: unknown) => transformerGetTask({ status: 200, data } as AxiosResponse);

// 57.9 is cut to 57, not rounded to 58. In the last case the empty `Code` and the `Configured` of
// 0 make both `data` parts disappear.
test.each([
  { label: 'a task that has just begun', wire: { Id: 1 }, task: { id: 1, progress: 0, endedAt: null } },
  { label: 'a part of a percent', wire: { Id: 1, Progress: 57.9 }, task: { id: 1, progress: 57, endedAt: null } },
  {
    label: 'a failure that concerns no board user',
    wire: { Id: 1, Result: { LastTaskOpFailed: { ErrorCode: 120, Data: { Code: '' } }, Data: { Configured: 0 } } },
    task: {
      id: 1,
      progress: 0,
      endedAt: null,
      result: { errorCode: null, errorMessage: null, lastTaskOpFailed: { errorCode: 120 } },
    },
  },
])('reads $label', ({ wire, task }) => {
  expect(read({ Success: true, Data: { Items: [wire] } }).data).toEqual([task]);
});

test('no answer at all is a failure without tasks', () => {
  expect(read(undefined)).toEqual({ success: false, data: [], errorCode: null, errorMessage: null });
});
