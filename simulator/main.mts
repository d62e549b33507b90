/*
 * Starts the simulated world's server, on port 4600 unless PORT says otherwise, and prints its
 * address.
 */
import { serveWorld } from './server';
import { createWorld } from './world';

const { address } = await serveWorld(createWorld(), {
  port: Number(process.env.PORT ?? 4600),
  host: process.env.WORLD_HOST,
});
console.log(`The simulated world answers at ${address}`);
