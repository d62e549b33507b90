import type { Board } from '../equipment';
import type { World } from '../world';

export const KEY_SSID = 'QIRO_KEY_1234';

const join = ({ phone }: World, ssid: string) =>
  phone.join(ssid, phone.networks.find((network) => network.ssid === ssid)?.password);

/** For tests: joins the phone to the QIRO KEY, which may be plugged into another board first. Gives the board behind it. */
export const joinKey = (world: World, plugged?: Board) => {
  join(world, KEY_SSID);
  const { host } = world.phone;
  const board = plugged ?? host?.board;
  if (!host || !board) throw new Error('The QIRO KEY is plugged into no board');
  host.board = board;
  return board;
};

/** Back to a network with internet. */
export const leaveKey = (world: World) => join(world, 'Office');
