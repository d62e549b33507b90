import { button } from './controls';
import { openApp, read } from './openApp';
import { goToInstallation, openInstallations } from './openAutomation';
import { watchToasts } from './toasts';

const GATEWAYS = { 'Main entrance': 1021, 'Side entrance': 1022 };
type Gateway = keyof typeof GATEWAYS;

/** Opens the app with a movable clock, and with functions for the screens of an access-control gateway. */
export const openAccessApp = async (options?: Parameters<typeof openApp>[0]) => {
  const app = await openApp({ ...options, hasMovableClock: true });
  const { page } = app;

  const control = (role: 'button' | 'checkbox' | 'switch' | 'radio', name: string | RegExp) =>
    page
      .getByRole(role, { name: typeof name === 'string' ? read(name) : name })
      .filter({ visible: true })
      .last();

  /** Waits until the sheet accepts taps: right after a change of its content, it takes them for a double tap. */
  const inSheet = async () => {
    await page.getByRole('dialog').getByTestId('close').first().click({ trial: true });
    await page.clock.fastForward(400);
  };
  const tapInSheet = async (text: string) => {
    const target = page.getByRole('dialog').getByText(read(text), { exact: true }).last();
    await target.waitFor();
    await inSheet();
    await target.click();
  };

  const { untilTold, timesTold } = await watchToasts(app);

  return {
    ...app,
    control,
    tapInSheet,
    back: () => app.tapIcon('arrow-left'),
    /** Moves the clocks of the phone and of the simulated world. */
    pass: async (ms: number) => {
      app.world.clock.advance(ms);
      await page.clock.fastForward(ms);
    },
    /** Waits until a button is enabled, or disabled. */
    offers: (name: string, isEnabled = true) =>
      button(app, name)
        .and(page.locator(isEnabled ? ':not([aria-disabled=true])' : '[aria-disabled=true]'))
        .waitFor(),
    /** Waits for a toast that no earlier call has waited for, and closes it. */
    isTold: async (text: string) => {
      await untilTold(text);
      const toast = page.getByRole('alert').filter({ hasText: read(text) });
      if (await toast.getByTestId('close').count()) await toast.getByTestId('close').click();
      while (await toast.count()) await page.clock.fastForward(500);
    },
    timesTold,
    /** Opens the list of a field, and chooses an entry. */
    choose: async (field: string, entry: string) => {
      await control('button', field).click();
      await tapInSheet(entry);
      await tapInSheet('GLOBAL.CHOOSE');
    },
    /** Opens the time wheels of a field, and sets the hour. */
    setHour: async (field: string, hour: string) => {
      await control('button', field).click();
      await inSheet();
      const row = page.getByTestId('hours').getByRole('radio', { name: hour });
      await row.click();
      await row.and(page.locator('[aria-checked=true]')).waitFor();
      await tapInSheet('GLOBAL.SELECT');
    },
  };
};

export type AccessApp = Awaited<ReturnType<typeof openAccessApp>>;

/** Opens the app at the details of the main entrance's access-control gateway. */
export const atEntrance = async (options?: Parameters<typeof openApp>[0]) => {
  const app = await openAccessApp(options);
  const { page } = app;

  const openGateway = async (gateway: Gateway) => {
    const rules = page.waitForResponse((response) => response.url().endsWith(`/${GATEWAYS[gateway]}/acrules`));
    await app.tap(gateway);
    await rules;
  };

  await openInstallations(app);
  await goToInstallation(app, 'Residenz am Park');
  await openGateway('Main entrance');

  const panelOf = (gateway: Gateway) => {
    const panel = app.cloud.panels.get(GATEWAYS[gateway]);
    if (!panel) throw new Error(`${gateway} has no panel`);
    return panel;
  };

  return { ...app, panel: panelOf('Main entrance'), panelOf, openGateway };
};

export type Entrance = Awaited<ReturnType<typeof atEntrance>>;
