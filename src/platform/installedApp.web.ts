import { expo } from '../../app.json';

// Only the phones' builds are numbered.
export const installedApp = { version: expo.version, build: 'web' };
