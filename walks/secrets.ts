import { withoutSecrets } from '../src/platform/logger';
import type { WalkedApp } from './openApp';

/**
 * In a browser, what is handed to analytics and to the crash reporter is written to the log. On a phone the reporter
 * adds by itself the errors that nobody has caught, and the addresses of the last requests.
 */
const toldBy = ({ logs, failures, requests }: WalkedApp) => [...logs, ...failures, ...requests.map(withoutSecrets)];

/** Watches what phones tell their logs, analytics and the crash reporter. */
export const watchLogs = () => {
  const phones: WalkedApp[] = [];
  const tokens = new Set<string>();

  return {
    /** Before anybody signs in on it, so that its tokens become known. */
    add: (app: WalkedApp) => {
      phones.push(app);
      app.page.on('response', async (response) => {
        if (!response.url().endsWith('/token')) return;
        const { access_token, refresh_token } = await response.json().catch(() => ({}));
        if (access_token) tokens.add(access_token).add(refresh_token);
      });
    },
    /** No line holds one of these, or a token. */
    expectNoSecret: (...secrets: string[]) => {
      // With nothing to look for, or nothing to look in, the check could not fail.
      expect(tokens.size).toBeGreaterThanOrEqual(2 * phones.length);
      for (const { logs } of phones) expect(logs).toContain('[info] analytics trackScreen: Home (production)');

      const wanted = [...secrets, ...tokens].map((secret) => secret.toUpperCase());
      const lines = phones.flatMap(toldBy);
      expect(lines.filter((line) => wanted.some((secret) => line.toUpperCase().includes(secret)))).toEqual([]);
    },
  };
};
