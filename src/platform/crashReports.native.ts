import { type Breadcrumb, captureException, init, type ReactNativeOptions } from '@sentry/react-native';
import { withoutSecrets } from './logger';
import { settings } from './settings';

// The crash reporter records every line of the console, and every request with its whole URL.
const beforeBreadcrumb = (entry: Breadcrumb) => {
  // The app itself only uses `console.log`. Warnings and errors come from libraries and may quote an action or a
  // route's parameters, with secrets in them.
  if (entry.category === 'console' && entry.level !== 'log') return null;
  return entry.data?.url ? { ...entry, data: { ...entry.data, url: withoutSecrets(entry.data.url) } } : entry;
};

export const startCrashReports = () => {
  if (!settings.crashReportsDsn) return;
  // iOS would also record each request natively, where `beforeBreadcrumb` can't remove secrets from the URL.
  const options = { dsn: settings.crashReportsDsn, beforeBreadcrumb, enableNetworkBreadcrumbs: false };
  init(options satisfies ReactNativeOptions);
};

/** Reports an error that the app has caught and survived. */
export const reportCrash = (failure: unknown) => {
  if (settings.crashReportsDsn) captureException(failure);
};
