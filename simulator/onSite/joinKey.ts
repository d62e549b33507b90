import type { Board } from '../equipment';
import type { World } from '../world';

export const KEY_SSID = 'QIRO_KEY_1234';

const join = ({ phone }: World, ssid: string) =>
  phone.join(ssid, phone.networks.find((network) => network.ssid === ssid)?.password);

/**
 * For tests: joins the phone to the QIRO KEY and returns the board behind it. With `plugged`, the KEY is plugged into
 * that board first.
 */
export const joinKey = (world: World, plugged?: Board) => {
  join(world, KEY_SSID);
  const { host } = world.phone;
  const board = plugged ?? host?.board;
  if (!host || !board) throw new Error('The QIRO KEY is plugged into no board');
  host.board = board;
  return board;
};

/** Joins the phone to a network with internet access. */
export const leaveKey = (world: World) => join(world, 'Office');
