import { type Breadcrumb, captureException, init, type ReactNativeOptions } from '@sentry/react-native';
import { withoutSecrets } from './logger';
import { settings } from './settings';

// The reporter notes every line of the console, and every request with its whole address.
const beforeBreadcrumb = (entry: Breadcrumb) => {
  // The app writes to the plain log only. Libraries complain with what they were given: an action, a route's parameters.
  if (entry.category === 'console' && entry.level !== 'log') return null;
  return entry.data?.url ? { ...entry, data: { ...entry.data, url: withoutSecrets(entry.data.url) } } : entry;
};

export const startCrashReports = () => {
  if (!settings.crashReportsDsn) return;
  // An iPhone would note each request once more by itself, where nobody shortens the address.
  const options = { dsn: settings.crashReportsDsn, beforeBreadcrumb, enableNetworkBreadcrumbs: false };
  init(options satisfies ReactNativeOptions);
};

/** For what the app has caught and survived */
export const reportCrash = (failure: unknown) => {
  if (settings.crashReportsDsn) captureException(failure);
};
