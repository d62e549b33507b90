import { z } from 'zod';
import type { Board } from '../../equipment';
import { type CallContext, call, done, refusal } from './call';

/** How long a board takes for one part of a file, in milliseconds */
const PIECE = 150;

const arriving = new WeakMap<Board, Buffer>();

/** The last complete file that each board has received */
export const firmwareFiles = new WeakMap<Board, Buffer>();

/** The files of the simulated catalogue contain their own names, which tell what they are. */
const install = (file: Buffer, { board, device }: CallContext) => {
  firmwareFiles.set(board, file);
  const text = file.toString('latin1');
  const firmware = /FW_[^_]+_([\w.]+?)\.bin/.exec(text)?.[1];
  const guiResources = /guires_v(\d+)/.exec(text)?.[1];
  const languageResources = /lngres_v(\d+)/.exec(text)?.[1];
  if (firmware) board.versions.firmware = firmware;
  if (firmware && device) device.firmwareVersion = firmware;
  if (guiResources) board.versions.guiResources = Number(guiResources);
  if (languageResources) board.versions.languageResources = Number(languageResources);
};

export const FIRMWARE_CALLS = {
  /** Receives one part of the file. The firmware only changes after the last part. */
  doFwUpgrade: call(
    z.strictObject({ offset: z.int().min(0), size: z.int().min(0), bytes: z.array(z.int().min(0).max(255)) }),
    async ({ offset, size, bytes }, context) => {
      const { board, clock } = context;
      const before = offset === 0 ? Buffer.alloc(0) : arriving.get(board);
      if (size === 0 || before?.length !== offset) return refusal(83, 'a piece of the file is missing');
      await clock.wait(PIECE);
      const received = Buffer.concat([before, Buffer.from(bytes)]);
      arriving.set(board, received);
      if (received.length === size) install(received, context);
      return done();
    },
  ),
};
