import { plugKeyIntoPanel } from '../../simulator/onSite/entryPanel/entryPanel';
import { serveWorld } from '../../simulator/server';
import { createWorld } from '../../simulator/world';
import { fromHexString } from '../devicelibs/jn/utils';
import { settings } from '../platform/settings';
import { simulatedWorldSettings } from '../platform/simulatedWorld';

/** Bytes as the protocol's tables write them: "82 02 01 00 83 03" */
export const bytesOf = (hex: string) => fromHexString(hex.replaceAll(' ', ''));

export const until = async (condition: () => boolean) => {
  while (!condition()) await new Promise((resolve) => setImmediate(resolve));
};

const REPLY_TIMEOUTS = [5000, 8000];
const PAUSES = [100, 300];

/** Shortens the library's pauses, and lets a test trigger the time-out for a reply. */
const takeOverTimers = () => {
  const realSetTimeout = setTimeout;
  const timers = { pauses: [] as number[], replyTimeout: 0, timeOut: () => {}, restore: () => spy.mockRestore() };
  const spy: jest.SpyInstance = jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation((action: () => void, delay = 0) => {
      if (PAUSES.includes(delay)) timers.pauses.push(delay);
      if (!REPLY_TIMEOUTS.includes(delay)) return realSetTimeout(action, PAUSES.includes(delay) ? 1 : delay);
      Object.assign(timers, { replyTimeout: delay, timeOut: action });
      return realSetTimeout(() => {}, delay).unref();
    });
  return timers;
};

/** A simulated world whose phone has joined a KEY that is plugged into an entry panel. */
export const startTestPanel = async () => {
  const world = createWorld();
  const { address, stop } = await serveWorld(world);
  Object.assign(settings, simulatedWorldSettings(address));
  const panel = plugKeyIntoPanel(world, { firmwareVersion: '1.2.0' });
  world.phone.join('QIRO_KEY_1234', '12345678');
  const timers = takeOverTimers();

  return {
    world,
    panel,
    timers,
    /** Everything that the panel has received by the time the phone closes the socket */
    receivedInTheEnd: async () => {
      await until(() => panel.openConnections() === 0);
      return panel.received.splice(0);
    },
    stop: async () => {
      timers.restore();
      await stop();
      expect(world.complaints).toEqual([]);
    },
  };
};

export type TestPanel = Awaited<ReturnType<typeof startTestPanel>>;
