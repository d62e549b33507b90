// Brings what the platform lacks; it has to come first.
import 'expo';
import { AppRegistry, LogBox, Platform } from 'react-native';
import { App } from './src/app/App';
import { startCrashReports } from './src/platform/crashReports';

const app = { name: 'qiroApp', displayName: 'Pavento' };

startCrashReports();
LogBox.ignoreLogs(['Bridge was already shutdown']);
AppRegistry.registerComponent(app.name, () => App);

if (Platform.OS === 'web') {
  document.title = app.displayName;
  AppRegistry.runApplication(app.name, { rootTag: document.getElementById('root') });
}
