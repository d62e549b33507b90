import type { Browser } from 'playwright-core';

/** A line in the table of results. */
export type Figure = [what: string, measured: string | number, limit?: string];

export type Bench = {
  browser: Browser;
  /** Resolves with the folder of the app, or of one of the small apps in `bench/`. It is built at the first call. */
  built: (app: 'app' | 'bareApp' | 'emptyShell' | 'measures') => Promise<string>;
  /** Runs one of `measures/index.ts`: the app's own code in a browser, without its screens. */
  inPage: (measure: string) => Promise<Record<string, number>>;
};

/** Each file in `topics/` exports a topic as `measure`. */
export type Topic = (bench: Bench) => Promise<Figure[]>;

export const ratio = (value: number, yardstick: number) => (value / yardstick).toFixed(2);

export const ms = (value: number) => `${value.toFixed(1)} ms`;
