/*
 * Starts a simulated world on a fixed port and then the web app, which gets the world's address
 * through an environment variable.
 */
import { serveWorld } from '../simulator/server';
import { createWorld } from '../simulator/world';
import { run } from './run.mts';

const PORT = 4600;

const explainTakenPort = (failure: NodeJS.ErrnoException): never => {
  if (failure.code !== 'EADDRINUSE') throw failure;
  console.error(`Port ${PORT} is taken. Is a simulated world still running in another terminal?`);
  process.exit(1);
};

const { address } = await serveWorld(createWorld(), { port: PORT }).catch(explainTakenPort);
console.log(`The simulated world answers at ${address}`);
await run('expo start --web --offline', { environment: { EXPO_PUBLIC_WORLD: address } });
// A server that is still listening would keep Node running after Expo has ended.
process.exit();
