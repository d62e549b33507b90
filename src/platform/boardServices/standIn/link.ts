import axios from 'axios';
import { settings } from '../../settings';
import type { LibraryResult } from '../boardRecords';

/** In milliseconds. It only ends requests to a simulated world that is gone: reading a full board takes two minutes. */
const PATIENCE = 180_000;

export const failure = (ErrorCode: number, ErrorMessage: string): LibraryResult<never> => ({
  Success: false,
  ErrorCode,
  ErrorMessage,
});

export const ABORTED = failure(41, 'request aborted');
const NO_REPLY = failure(120, 'no reply from the board');

/** The stand-in's connection to the simulated world. A failed request throws a `LibraryResult`. */
export const createLink = () => {
  const running = new Set<AbortController>();

  const ask = async <Answer>(path: string, order: object, request = new AbortController()): Promise<Answer> => {
    if (!settings.simulatedWorld) throw NO_REPLY;
    const timer = setTimeout(() => request.abort(), PATIENCE);
    let thrown: LibraryResult;
    try {
      const address = `${settings.simulatedWorld}/phone/board-library/${path}`;
      const { status, data } = await axios.post(address, order, { signal: request.signal, validateStatus: null });
      if (status === 200) return data;
      thrown = data;
    } catch {
      thrown = request.signal.aborted ? ABORTED : NO_REPLY;
    } finally {
      clearTimeout(timer);
    }
    throw thrown;
  };

  return {
    /** For the board definitions. `abortAll` doesn't abort these requests. */
    askLibrary: <Answer>(path: string, order: object) => ask<Answer>(path, order),
    askBoard: <Answer>(call: string, order: object) => {
      const request = new AbortController();
      running.add(request);
      return ask<Answer>(`board/${call}`, order, request).finally(() => running.delete(request));
    },
    abortAll: () => {
      for (const request of running) request.abort();
    },
  };
};

export type Link = ReturnType<typeof createLink>;
