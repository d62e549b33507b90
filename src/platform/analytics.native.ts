/*
 * Sends each shown screen to PostHog through one client, created when the module loads and only if
 * `settings.analytics` is set; without it, `trackScreen` does nothing.
 */
import { PostHog } from 'posthog-react-native';
import type { AnalyticsService } from './analytics.types';
import { keyValueStorage } from './keyValueStorage';
import { settings } from './settings';

const connect = ({ key, host }: NonNullable<typeof settings.analytics>) =>
  new PostHog(key, {
    host,
    customStorage: {
      getItem: async (name) => (await keyValueStorage.getString(name)) ?? null,
      setItem: keyValueStorage.set,
    },
    // Only screen views leave the phone.
    captureAppLifecycleEvents: false,
    disableRemoteFeatureFlags: true,
    disableSurveys: true,
  });

const client = settings.analytics && connect(settings.analytics);

export const analytics: AnalyticsService = {
  trackScreen: (screenName, environment) => {
    // `trackScreen` gives its caller no promise, so a rejection that isn't swallowed here would go
    // unhandled.
    client?.screen(screenName, { screen_class: screenName, pavento_environment: environment ?? null }).catch(() => {});
  },
};
