import { type Breadcrumb, captureException, init, type ReactNativeOptions } from '@sentry/react-native';
import { withoutQuery } from './logger';
import { settings } from './settings';

// The reporter notes every request with its whole address.
const beforeBreadcrumb = (entry: Breadcrumb): Breadcrumb =>
  entry.data?.url ? { ...entry, data: { ...entry.data, url: withoutQuery(entry.data.url) } } : entry;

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
