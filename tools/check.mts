import { run } from './run.mts';

// What can be told in a moment: no walk, and only the tests that the uncommitted changes touch.
await run('biome check .');
await run('tsc --noEmit');
await run('jest --selectProjects app node --onlyChanged --passWithNoTests');
