import type { LibraryResult } from '../boardRecords';
import type { ProgressListener } from '../boardServices.types';
import { ABORTED } from './link';

type Steps = { length: number; step: number; send: (from: number, to: number) => Promise<LibraryResult> };

/** A long transfer to the board in steps, which can be aborted between two steps. */
export const createTransfer = () => {
  let current = { isAborted: false };

  return {
    /** A transfer without items still takes one step. */
    run: async (prepare: () => Steps | Promise<Steps>, onProgress: ProgressListener): Promise<LibraryResult> => {
      const transfer = { isAborted: false };
      current = transfer;
      const { length, step, send } = await prepare();
      onProgress(0);
      let sent = 0;
      do {
        if (transfer.isAborted) return ABORTED;
        const to = Math.min(sent + step, length);
        const answer = await send(sent, to);
        if (!answer.Success) return answer;
        sent = to;
        onProgress(length ? Math.floor((100 * sent) / length) : 100);
      } while (sent < length);
      return { Success: true };
    },
    abort: () => {
      current.isAborted = true;
    },
  };
};
