/*
 * Takes the version and build number from the installed app, with empty texts for null.
 */
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

export const installedApp = { version: nativeApplicationVersion ?? '', build: nativeBuildVersion ?? '' };
