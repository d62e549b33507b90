import { run } from './run.mts';

await run('biome check .');
await run('tsc --noEmit');
await run(['jest', ...process.argv.slice(2)].join(' '));
