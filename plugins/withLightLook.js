const { AndroidConfig, withAndroidStyles, withMainApplication } = require('expo/config-plugins');
const replaceOnce = require('./replaceOnce');

const START = 'super.onCreate()';
const NIGHT_MODE = 'androidx.appcompat.app.AppCompatDelegate';

// The app is always light. In dark mode, Android would otherwise draw white status bar icons on the white background.
module.exports = (config) => {
  config = withAndroidStyles(config, (project) => {
    project.modResults = AndroidConfig.Styles.assignStylesValue(project.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:windowLightStatusBar',
      value: 'true',
    });
    return project;
  });
  return withMainApplication(config, (project) => {
    project.modResults.contents = replaceOnce(
      project.modResults.contents,
      START,
      `${START}\n    ${NIGHT_MODE}.setDefaultNightMode(${NIGHT_MODE}.MODE_NIGHT_NO)`,
    );
    return project;
  });
};
