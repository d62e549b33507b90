import { run } from './run.mts';

const given = process.argv.slice(2);

// Single tests run at once, also while the code around them is unfinished.
if (given.every((argument) => argument.startsWith('-'))) {
  await run('biome check .');
  await run('tsc --noEmit');
}
await run('jest', { given });
