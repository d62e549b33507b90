const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

const COMPONENT = 'qiroApp';

const replaceOnce = (source, from, to) => {
  if (!source.includes(from)) throw new Error(`The native template no longer holds ${from}`);
  return source.replace(from, to);
};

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
      'withModuleName: "main"',
      `withModuleName: "${COMPONENT}"`,
    );
    return project;
  });
};
