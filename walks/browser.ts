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
  // With this variable, the package also unpacks the system libraries that the browser needs.
  process.env.AWS_EXECUTION_ENV ??= 'AWS_Lambda_nodejs22.x';
  // The package reads the variable when it is loaded. `require`, because Jest does not run `import()`.
  const chromium: typeof import('@sparticuz/chromium').default = require('@sparticuz/chromium');
  return chromium.executablePath();
};

/** In CI, never use a browser installed on the machine: this would hide that a new machine has none. */
const findOnThisMachine = () => (process.env.CI ? undefined : (process.env.BROWSER_PATH ?? findOnPath()));

/** The browser at `BROWSER_PATH`, else one installed on this machine, else the one from the package */
export const findBrowser = async () => findOnThisMachine() ?? (await shippedWithPackages());

export const launchBrowser = async () =>
  playwright.launch({
    executablePath: await findBrowser(),
    args: ['--disable-quic', '--disable-background-networking', '--disable-component-update', '--disable-sync'],
  });
