export interface AnalyticsService {
  /** Reports that a screen is shown. Failures are ignored. */
  trackScreen(screenName: string, environment?: string): void;
}
