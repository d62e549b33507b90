// Installs standard functions that the platform lacks, so it has to be imported first.
import 'expo';
import { AppRegistry, LogBox } from 'react-native';
import { App } from './src/app/App';
import { SettingsProblem } from './src/app/screens/SettingsProblem';
import { startCrashReports } from './src/platform/crashReports';
import { settingsProblem } from './src/platform/settings';
import { startInBrowser } from './src/platform/startInBrowser';

const app = { name: 'qiroApp', displayName: 'Pavento' };

if (!settingsProblem) startCrashReports();
LogBox.ignoreLogs(['Bridge was already shutdown']);
AppRegistry.registerComponent(app.name, () => (settingsProblem ? SettingsProblem : App));
startInBrowser(app);
