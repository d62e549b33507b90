import { init } from '@sentry/react-native';
import { settings } from './settings';

export const startCrashReports = () => {
  if (settings.crashReportsDsn) init({ dsn: settings.crashReportsDsn });
};
