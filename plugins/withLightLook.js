const { AndroidConfig, withAndroidStyles, withMainApplication } = require('expo/config-plugins');
const replaceOnce = require('./replaceOnce');

const START = 'super.onCreate()';
const NIGHT_MODE = 'androidx.appcompat.app.AppCompatDelegate';

// The app is light whatever the phone is set to. Android has to be told, or it draws its own signs white on our white.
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
