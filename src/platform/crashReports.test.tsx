/*
 * Checks what the breadcrumb filter given to the crash reporter keeps, shortens or drops. Each
 * case passes one breadcrumb through the filter that `startCrashReports` hands to the mocked
 * `init`.
 */
import { type Breadcrumb, init } from '@sentry/react-native';
import { startCrashReports } from './crashReports';
import { settings } from './settings';

/**
 * The status code stands beside the URL to show that the filter replaces the URL alone.
 */
const request = (path: string) => ({ category: 'xhr', data: { url: `https://example.com${path}`, status_code: 500 } });
const line = { category: 'console', level: 'log', message: '[info] app Started' } as const;

test.each<{ label: string; noted: Breadcrumb; told: Breadcrumb | null }>([
  {
    label: 'a request without what follows its path',
    noted: request('/automations/1/boardusers?position=0&code=5C1E07A3'),
    told: request('/automations/1/boardusers'),
  },
  {
    label: 'the claim of a gateway without its keycode',
    noted: request('/devices/gateways/HYL0000100000000'),
    told: request('/devices/gateways/****'),
  },
  {
    label: 'the claim of a sub-gateway without its keycode',
    noted: request('/devices/subgateways/RS00000100000000'),
    told: request('/devices/subgateways/****'),
  },
  { label: "the app's own log", noted: line, told: line },
  { label: 'no error of a library', noted: { ...line, level: 'error', message: 'NAVIGATE ?token=1' }, told: null },
])('a crash report contains $label', ({ noted, told }) => {
  // Without a DSN `startCrashReports` returns before it calls `init`, and there would be no filter
  // to test.
  settings.crashReportsDsn = 'https://key@example.com/1';
  startCrashReports();
  // Every case starts the reports again, so the last call is the one of this case.
  expect(jest.mocked(init).mock.lastCall?.[0].beforeBreadcrumb?.(noted)).toEqual(told);
});
