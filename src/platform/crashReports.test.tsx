import { type Breadcrumb, init } from '@sentry/react-native';
import { startCrashReports } from './crashReports';
import { settings } from './settings';

jest.mock('@sentry/react-native', () => ({ init: jest.fn() }));

test('a crash report tells the requests before it without what follows their paths', () => {
  settings.crashReportsDsn = 'https://key@example.com/1';
  startCrashReports();
  const keep = (entry: Breadcrumb) => jest.mocked(init).mock.calls[0][0].beforeBreadcrumb?.(entry) ?? entry;

  const url = 'https://example.com/api/automations/1/boardusers';
  const request = {
    category: 'xhr',
    data: { method: 'DELETE', url: `${url}?position=0&code=5C1E07A3`, status_code: 500 },
  };
  expect(keep(request)).toEqual({ category: 'xhr', data: { method: 'DELETE', url, status_code: 500 } });
  expect(keep({ message: 'Started' })).toEqual({ message: 'Started' });
});
