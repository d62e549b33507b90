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
 * Everything outside the phone, in one state: what the cloud changes, the equipment on site shows too. For measurements
 * the users' cloud can hold a given number of installations.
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
  // Of the seed only: a generated world would fill the air with access points.
  const seeded = clouds.prod.devices.filter(({ id }) => id < FIRST_GENERATED_ID);
  switchOnWifiGateways({ clock, phone, clouds }, [...seeded, ...clouds.prod.registry]);
  const world = {
    clock,
    clouds,
    phone,
    messages: createMessages(),
    /** Between the board library in the app and the board behind the QIRO KEY */
    boardLink: createBoardLink(),
    /** What the app sent and never should have. */
    complaints: [] as string[],
  };
  const mainEntrance = seeded.find(({ name }) => name === 'Main entrance');
  if (mainEntrance) plugKeyIntoPanel(world, mainEntrance);
  return world;
};

export type World = ReturnType<typeof createWorld>;
