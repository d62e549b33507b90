import { createClock } from './clock';
import { createCloud } from './cloud/cloud';
import { FIRST_GENERATED_ID } from './cloud/seed';
import { createMessages } from './messages';
import { seedAccessPoints } from './onSite/accessPoints';
import { createBoardLink } from './onSite/boardLibrary/boardLink';
import { plugKeyIntoPanel } from './onSite/entryPanel/entryPanel';
import { switchOnWifiGateways } from './onSite/gateways';
import { createPhone } from './phone';

/**
 * The whole world outside the phone, with shared data: a change in the cloud also shows on the equipment on site. For
 * performance measurements, the production cloud can have a given number of installations.
 */
export const createWorld = ({ installations }: { installations?: number } = {}) => {
  const clock = createClock();
  const phone = createPhone();
  seedAccessPoints({ clock, phone });
  const clouds = {
    prod: createCloud(clock, { installations }),
    test: createCloud(clock),
    dev: createCloud(clock),
    dev2: createCloud(clock),
  };
  // Only seeded gateways open an access point: generated installations would have too many.
  const seeded = clouds.prod.devices.filter(({ id }) => id < FIRST_GENERATED_ID);
  switchOnWifiGateways({ clock, phone, clouds }, [...seeded, ...clouds.prod.registry]);
  const world = {
    clock,
    clouds,
    phone,
    messages: createMessages(),
    /** The connection between the board library in the app and the board behind the QIRO KEY */
    boardLink: createBoardLink(),
    /** The requests that the app should never have sent */
    complaints: [] as string[],
  };
  const mainEntrance = seeded.find(({ name }) => name === 'Main entrance');
  if (mainEntrance) plugKeyIntoPanel(world, mainEntrance);
  return world;
};

export type World = ReturnType<typeof createWorld>;
