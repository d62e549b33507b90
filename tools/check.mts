import { run } from './run.mts';

// The fast checks: no walks, and only the tests that the uncommitted changes touch.
await run('biome check .');
await run('tsc --noEmit');
await run('jest --selectProjects app node --onlyChanged --passWithNoTests');
