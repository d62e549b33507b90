import { findFaults } from './kitFaults';
import { openApp, type WalkedApp } from './openApp';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp({ appFolder: 'dist/walks/gallery', locale: 'de-DE' });
});
afterEach(() => app.close());

/** The sections of the gallery whose buttons open a sheet or a card */
const OPENING = /useBottomSheet|AnimatedNotificationCard|Drawers/;

const SHOWN_OR_NOT = { includeHidden: true };

test.each([
  { size: 'their usual size', factor: 1 },
  { size: '150 %', factor: 1.5 },
])(
  'with texts at $size every control has a name and room for a finger, and nothing is too wide',
  async ({ factor }) => {
    const faults = new Set<string>();
    // Clicks by an event, because an open sheet would block a real click.
    const press = async (control: ReturnType<typeof app.page.locator>) => {
      await control.dispatchEvent('click');
      for (const fault of await app.page.evaluate(findFaults, factor)) faults.add(fault);
    };

    await app.sees('Texts');
    for (const link of await app.page.getByRole('navigation', SHOWN_OR_NOT).getByRole('link', SHOWN_OR_NOT).all()) {
      await press(link);
      const sections = app.page.getByRole('region', { name: OPENING, ...SHOWN_OR_NOT });
      for (const button of await sections.getByRole('button', SHOWN_OR_NOT).all()) await press(button);
    }
    expect([...faults]).toEqual([]);
  },
);
