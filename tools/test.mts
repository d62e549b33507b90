import { run } from './run.mts';

await run('biome check .');
await run('tsc --noEmit');
// The walks open the app as it is delivered.
await run('expo export --platform web --output-dir dist/web');
await run('expo export --platform web --output-dir ../dist/gallery', { folder: 'gallery' });
await run('jest');
