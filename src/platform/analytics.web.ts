import type { AnalyticsService } from './analytics.types';
import { info } from './logger';

// A browser sends nothing, as only developers use the app there. The log is also written in release builds: walks read
// it.
export const analytics: AnalyticsService = {
  trackScreen: (screenName, environment) =>
    info({ file: 'analytics', functionName: 'trackScreen', message: `${screenName} (${environment})` }),
};
