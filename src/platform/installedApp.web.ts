import { expo } from '../../app.json';

// Only the phone apps have a build number.
export const installedApp = { version: expo.version, build: 'web' };
