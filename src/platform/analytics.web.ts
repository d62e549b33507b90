import type { AnalyticsService } from './analytics.types';
import { info } from './logger';

// What a developer does in a browser is no use of the app. It is logged, in the delivered app too: walks read it.
export const analytics: AnalyticsService = {
  trackScreen: (screenName, environment) =>
    info({ file: 'analytics', functionName: 'trackScreen', message: `${screenName} (${environment})` }),
};
