import type { AnalyticsService } from './analytics.types';
import { debug } from './logger';

// What a developer does in a browser is no use of the app.
export const analytics: AnalyticsService = {
  trackScreen: (screenName, environment) =>
    debug({ file: 'analytics', functionName: 'trackScreen', message: `${screenName} (${environment})` }),
};
