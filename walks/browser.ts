import { execFileSync } from 'node:child_process';
import { chromium as playwright } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const findOnPath = () => {
  for (const name of NAMES) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8', stdio: 'pipe' }).trim();
    } catch {}
  }
  return undefined;
};

const shippedWithPackages = async () => {
  // Makes the package unpack the system libraries it needs, too.
  process.env.AWS_EXECUTION_ENV ??= 'AWS_Lambda_nodejs22.x';
  // The package reads that variable as it loads, and Jest runs no `import()`.
  const chromium: typeof import('@sparticuz/chromium').default = require('@sparticuz/chromium');
  return chromium.executablePath();
};

/** CI never takes a browser of its machine: one installed by hand would hide that a new machine has none. */
const findOnThisMachine = () => (process.env.CI ? undefined : (process.env.BROWSER_PATH ?? findOnPath()));

/** The browser that `BROWSER_PATH` names, else one of this machine, else the one that a package brings. */
export const findBrowser = async () => findOnThisMachine() ?? (await shippedWithPackages());

export const launchBrowser = async () =>
  playwright.launch({
    executablePath: await findBrowser(),
    args: ['--disable-quic', '--disable-background-networking', '--disable-component-update', '--disable-sync'],
  });
