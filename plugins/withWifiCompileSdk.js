const { withProjectBuildGradle } = require('expo/config-plugins');
const replaceOnce = require('./replaceOnce');

const WIFI_MODULE = 'react-native-wifi-reborn';
// This plugin starts to evaluate the projects, and an evaluated project can't be changed.
const ROOT_PLUGIN = 'apply plugin: "com.facebook.react.rootproject"';

const SAME_SDK = `subprojects { module ->
  if (module.name == '${WIFI_MODULE}') {
    module.afterEvaluate { module.android.compileSdk = rootProject.ext.compileSdkVersion }
  }
}
`;

// The Wi-Fi module misreads the project's SDK version and compiles against SDK 31, for which Android's libraries are too
// new.
module.exports = (config) =>
  withProjectBuildGradle(config, (project) => {
    project.modResults.contents = replaceOnce(project.modResults.contents, ROOT_PLUGIN, `${SAME_SDK}${ROOT_PLUGIN}`);
    return project;
  });
