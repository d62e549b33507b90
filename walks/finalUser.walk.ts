/*
 * Opens the screens of several shared devices as a person with whom they are shared, then unlocks
 * a barrier and opens it. A table gives the taps for each device; the test follows each way, waits
 * until the screen has settled and returns to the device before taking the next. Listeners on the
 * page run alongside and collect refused requests, so a screen that opens but was denied its data
 * still fails the test at the end.
 */
import { AutomationCommandsEnum as Command } from '../simulator/wire/automations';
import { back } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { boardOf, card, deviceOf, goToAutomation, goToInstallation, openInstallations, unlock } from './openAutomation';
import { OTTO } from './people';
import { PANEL_LISTS } from './tours';

jest.setTimeout(300_000);

const ofGateway = (name: string) => `GATEWAY_DETAILS.MANAGEMENT_CARDS.${name}`;

/** The ways from the screen of a shared device to its other screens. Each screen on a way is left again. */
const TOURS: { device: string; site: string; ways: string[][] }[] = [
  {
    site: 'Autohaus Keller',
    device: 'Barrier',
    ways: [
      [card('COMMANDS')],
      [card('CONFIGURATION_PARAMETERS'), 'Motion'],
      [card('TRANSMITTERS_KEYPADS_TRANSPONDER')],
      [card('SECURITY_STATUS')],
      [card('ERROR_LIST')],
      [card('TIMER'), 'TIMER.TIMINGS'],
      [card('TIMER'), 'TIMER.SPECIAL_DAYS_CONFIGURATION'],
      [card('CLOUD_OPERATIONS_STATUS')],
      [card('MANAGE_PASSWORD')],
    ],
  },
  {
    site: 'Autohaus Keller',
    device: 'Yard lights',
    ways: [
      ['AUTOMATION_DETAILS.ACTION_INPUT'],
      ['AUTOMATION_DETAILS.ACTION_OUTPUT'],
      ['AUTOMATION_DETAILS.ACTION_COMMANDS'],
    ],
  },
  {
    site: 'Autohaus Keller',
    device: 'Office gateway',
    ways: [[ofGateway('ANAGRAPHIC')], [ofGateway('DEVICES')]],
  },
  { site: 'Autohaus Keller', device: 'Slave module', ways: [[ofGateway('ANAGRAPHIC')]] },
  {
    site: 'Residenz am Park',
    device: 'Main entrance',
    ways: [['VYKA.CONFIG_MODULE.MANAGE_MODULE', 'VYK8C'], ...PANEL_LISTS, [ofGateway('ANAGRAPHIC')]],
  },
];

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
});
afterEach(() => app.close());

test('a person with whom gateways are shared can open their screens and move a gate', async () => {
  const { devices, shares } = app.cloud;
  const [held] = shares;
  // Copies an existing share and changes nothing but the device, so the panel is shared on the
  // same terms. This has to happen before the login, after which the app fetches its devices.
  shares.push({ ...held, deviceId: deviceOf(app, 'Main entrance').id });
  for (const device of devices) device.isOnline = true;
  const refused: string[] = [];
  // Requests that have started but neither finished nor failed. Each request adds one and its end
  // takes one away, so zero means that the network is quiet.
  let underWay = 0;
  app.page.on('request', () => (underWay += 1));
  app.page.on('requestfailed', () => (underWay -= 1));
  app.page.on('requestfinished', async (request) => {
    underWay -= 1;
    const answer = await request.response();
    // A request counts as refused if its status is an error, or if it succeeded but its body
    // begins with `{"Success":false`. A body that can't be read is taken as empty and is not
    // counted.
    const isRefused = answer && (!answer.ok() || /^{"Success":false/.test(await answer.text().catch(() => '')));
    if (isRefused) refused.push(`${request.method()} ${request.url()}`);
  });

  // Returns the whole last log line that names the current route, not just the name. The lines are
  // only compared with each other, so that is enough.
  const route = () => app.logs.findLast((line) => line.includes('currentRouteName'));
  const spinner = app.page.locator('[aria-busy=true]').filter({ visible: true });
  // Waits in three stages: the route differs from the one that was left, two frames have been
  // drawn with no request under way, and no visible spinner remains. Callers must therefore read
  // `route()` before they tap, or the change could be missed.
  const untilShown = async (left?: string) => {
    await app.until(() => route() !== left);
    // A new screen begins to fetch a moment after it has opened.
    do await app.page.evaluate('new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn)))');
    while (underWay > 0);
    await app.until(async () => (await spinner.count()) === 0);
  };

  await openInstallations(app, OTTO);
  for (const { site, device, ways } of TOURS) {
    const list = route();
    await goToInstallation(app, site);
    await untilShown(list);
    const installation = route();
    await app.tap(device);
    await untilShown(installation);
    // The device's own screen, to which each way has to return before the next one starts.
    const start = route();
    for (const way of ways) {
      for (const step of way) {
        const left = route();
        await app.tap(step);
        await untilShown(left);
      }
      // Goes back until the device's screen is reached again instead of counting steps, so a way
      // may have one step, like the commands, or two, like the timer.
      while (route() !== start) {
        const left = route();
        await app.goBack();
        await untilShown(left);
      }
    }
    await back(app);
    await untilShown(start);
    await back(app);
    await untilShown(installation);
  }
  // Set after the tours because they open the barrier without unlocking it. The number 7 has to be
  // typed as 0007, filled up to four digits.
  boardOf(app, 'Barrier').password = 7;
  await goToAutomation(app, { installation: 'Autohaus Keller', automation: 'Barrier' });
  await unlock(app, '0007');
  await app.tap(card('COMMANDS'));
  await app.tap('Open');
  await app.until(() => app.cloud.commandsReceived.length);
  // The list has to hold exactly one command, so a command sent by accident during the tours would
  // fail here as well.
  expect(app.cloud.commandsReceived).toEqual([Command.OPEN]);
  expect(refused).toEqual([]);
});
