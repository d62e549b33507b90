import { withoutSecrets } from '../src/platform/logger';
import type { WalkedApp } from './openApp';

/**
 * In a browser, the data for analytics and for the crash reporter is written to the log. On a phone, the crash reporter
 * also adds uncaught errors and the URLs of the last requests.
 */
const toldBy = ({ logs, failures, requests }: WalkedApp) => [...logs, ...failures, ...requests.map(withoutSecrets)];

/** Collects everything that phones write to their logs, to analytics and to the crash reporter. */
export const watchLogs = () => {
  const phones: WalkedApp[] = [];
  const tokens = new Set<string>();

  return {
    /** Call this before the login, so that the tokens become known. */
    add: (app: WalkedApp) => {
      phones.push(app);
      app.page.on('response', async (response) => {
        if (!response.url().endsWith('/token')) return;
        const { access_token, refresh_token } = await response.json().catch(() => ({}));
        if (access_token) tokens.add(access_token).add(refresh_token);
      });
    },
    /** Expects that no line contains one of the secrets, or a token. */
    expectNoSecret: (...secrets: string[]) => {
      // Without tokens or log lines, the check could never fail.
      expect(tokens.size).toBeGreaterThanOrEqual(2 * phones.length);
      for (const { logs } of phones) expect(logs).toContain('[info] analytics trackScreen: Home (production)');

      const wanted = [...secrets, ...tokens].map((secret) => secret.toUpperCase());
      const lines = phones.flatMap(toldBy);
      expect(lines.filter((line) => wanted.some((secret) => line.toUpperCase().includes(secret)))).toEqual([]);
    },
  };
};
