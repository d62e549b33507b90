export interface AnalyticsService {
  /** Reports that a screen is shown; a failure is nobody's concern. */
  trackScreen(screenName: string, environment?: string): void;
}
