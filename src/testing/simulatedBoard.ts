/*
 * Replaces `axios.post` with a spy that passes each order to the simulated board's routes and
 * returns status and parsed body. The spy stays in place until the test restores its mocks.
 */
import axios from 'axios';
import type { Board } from '../../simulator/equipment';
import { boardLibraryRoutes } from '../../simulator/onSite/boardLibrary/routes';
import { joinKey } from '../../simulator/onSite/joinKey';
import { createWorld } from '../../simulator/world';

/** Connects the board library to a simulated board by calling its routes directly, without a server. */
export const reachSimulatedBoard = (plugged?: Board) => {
  const world = createWorld();
  const board = joinKey(world, plugged);
  const routes = boardLibraryRoutes(world);
  jest.spyOn(axios, 'post').mockImplementation(async (address, order) => {
    // An address ending in `/phone/board-library/x` yields the path `/x`; any address without that
    // prefix rejects, like an unreachable host.
    const [, path] = address.split('/phone/board-library');
    if (!path) throw new Error(`Nobody answers at ${address}`);
    const answer = await routes.request(path, { method: 'POST', body: JSON.stringify(order) });
    return { status: answer.status, data: await answer.json() };
  });
  return { world, board };
};
