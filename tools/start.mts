import { serveWorld } from '../simulator/server';
import { createWorld } from '../simulator/world';
import { run } from './run.mts';

const PORT = 4600;

const { address } = await serveWorld(createWorld(), { port: PORT });
console.log(`The simulated world answers at ${address}`);
await run('expo start --web --offline', { environment: { EXPO_PUBLIC_WORLD: address } });
process.exit();
