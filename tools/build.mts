import { run } from './run.mts';

await run('expo export --platform web --output-dir dist/web');
await run('expo export --platform android --output-dir dist/android');
await run('expo export --platform ios --output-dir dist/ios');
await run('expo prebuild --no-install --clean');
