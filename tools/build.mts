/*
 * Exports the app for web, Android and iOS, generates the native projects and then searches some
 * of their files for settings that the builds and the app's start depend on. The commands run one
 * after the other, and `run` ends the process when one exits with an error code, so the search
 * comes last.
 */
import { readFile } from 'node:fs/promises';
import { run } from './run.mts';

await run('expo export --platform web --output-dir dist/web');
await run('expo export --platform android --output-dir dist/android');
await run('expo export --platform ios --output-dir dist/ios');
// `--clean` deletes the native folders and generates them anew, so the files read below come from
// this run.
await run('expo prebuild --no-install --clean');

// Checks the native projects for faults that would otherwise only show in a release build or on a phone.
const nativeProjects = [
  {
    file: 'ios/Pavento/Info.plist',
    expected: /UIApplicationSceneManifest/,
    otherwise: 'has no scene life cycle: iOS 27 ends the app at launch',
  },
  {
    file: 'ios/Pavento/AppDelegate.swift',
    expected: /reactNativeFactoryModuleName = "qiroApp"/,
    otherwise: 'does not start the component that index.ts registers',
  },
  {
    file: 'android/app/src/main/java/com/qiro/pavento/MainActivity.kt',
    expected: /getMainComponentName\(\): String = "qiroApp"/,
    otherwise: 'does not start the component that index.ts registers',
  },
  {
    file: 'android/app/src/main/res/xml/network_security_config.xml',
    expected: /^(?!.*<domain>)/s,
    otherwise: 'has a domain without includeSubdomains: lint stops the release build',
  },
  {
    file: 'android/build.gradle',
    expected:
      /react-native-wifi-reborn'\) \{\s+module\.afterEvaluate \{ module\.android\.compileSdk = rootProject\.ext/,
    otherwise: 'leaves the Wi-Fi module at SDK 31: the metadata check of the other libraries stops the build',
  },
];

for (const { file, expected, otherwise } of nativeProjects) {
  // A file that doesn't exist makes `readFile` reject, which ends the script at once.
  if (expected.test(await readFile(file, 'utf8'))) continue;
  console.error(`${file} ${otherwise}.`);
  // Sets the code without exiting, so that the remaining files are still tested and reported.
  process.exitCode = 1;
}
