/**
 * Changes the component name in both native projects: in Android's main activity it replaces the
 * name "main", and in the iOS app delegate it adds a property that holds the name.
 */
const { withAppDelegate, withMainActivity } = require('expo/config-plugins');
const replaceOnce = require('./replaceOnce');

const COMPONENT = 'qiroApp';
/**
 * This line is only an anchor: it stays, and the new property goes below it.
 */
const WINDOW = 'var window: UIWindow?';

// Both native projects start the component that index.ts registers, not Expo's default one.
module.exports = (config) => {
  config = withMainActivity(config, (project) => {
    project.modResults.contents = replaceOnce(
      project.modResults.contents,
      'getMainComponentName(): String = "main"',
      `getMainComponentName(): String = "${COMPONENT}"`,
    );
    return project;
  });
  return withAppDelegate(config, (project) => {
    project.modResults.contents = replaceOnce(
      project.modResults.contents,
      WINDOW,
      `${WINDOW}\n  let reactNativeFactoryModuleName = "${COMPONENT}"`,
    );
    return project;
  });
};
