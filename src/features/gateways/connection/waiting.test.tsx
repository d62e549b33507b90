/*
 * Runs the two screens that wait for a gateway against a simulated cloud and a simulated clock.
 * Each row of the two tables gives a label, params that are merged over the defaults, a function
 * that says what the cloud answers at a given second, and the expected outcome. `wait` replaces
 * the adapter of the HTTP client, opens the screen, moves the clock in steps of half a second
 * until the screen has been left, and reports where and when that happened and what was posted.
 */
import { act } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { qiroHttpClient } from '../../../api/httpClients';
import { installationsActions } from '../../../domain/installations';
import { openScreen } from '../../../testing/openScreen';
import { Gateway4gConnection } from './Gateway4gConnection';
import { GatewayWifiConnection } from './GatewayWifiConnection';

/**
 * Site 100 and gateway 7 recur in the answers of the adapter, in the params and in `INIT`, so
 * these ids can only be changed together.
 */
const SITE = { id: 100, name: 'Yard', devices: [{ id: 7, siteId: 100 }] };
const infoOf = (modelId: number) => ({ id: 7, modelId, siteId: 100 });
const ONLINE = { Online: true, Configured: 255 };
/**
 * Rows spread this and override single fields: `HasOwner: second < 30` makes the owner release the
 * gateway at second 30.
 */
const FREE = { Online: 1, HasOwner: false, BelongsToMe: false };

/**
 * What the cloud answers at each second, and whether the phone is locked then. A request without an answer fails, and a
 * locked phone runs no timers.
 */
type Cloud = (second: number) => { status?: object; registry?: object; initCode?: number; isLocked?: boolean };

/** Resolves with the page on which the wait ends, the second at which it ends, and the paths that were posted. */
const wait = async (Screen: ComponentType<never>, params: object, cloud: Cloud) => {
  // The fake timers also replace `Date`, so seconds are counted on the simulated clock, which
  // moves only in the loop below.
  const start = Date.now();
  const second = () => (Date.now() - start) / 1000;
  const posted: string[] = [];

  // Axios hands a request to its adapter instead of the network. The answer is chosen when the
  // request is made, from the second the clock then shows.
  qiroHttpClient.defaults.adapter = async (config) => {
    const { url = '', method } = config;
    const { status, registry, initCode = 0 } = cloud(second());
    const answer = (data: unknown) => ({ config, status: 200, statusText: '', headers: {}, data });
    // Recorded before the answer is chosen, so refused posts count too: three tries with error
    // code 70 leave `INIT` in the list three times.
    if (method === 'post') posted.push(url);
    if (url.includes('/status') && status) return answer([{ Id: 7, States: {}, ...status }]);
    if (url.includes('/registry') && registry) return answer({ Success: true, Data: registry });
    if (url.endsWith('/info')) return answer({ Success: true, Data: { Id: 7, ModelId: 27, SiteId: 100 } });
    // Claiming is also a post, to `/devices/gateways/KC1`. It has to be matched before the general
    // branch for posts, so that `initCode` affects the initialisation and not the claim.
    if (url.startsWith('/devices/gateways/')) return answer({ Success: true, Data: { Id: 7 } });
    // A refusal still has HTTP status 200: code 70 gives `Success: false` with `ErrorCode: 70`,
    // while the default 0 gives a success.
    if (method === 'post') return answer({ Success: !initCode, ErrorCode: initCode });
    throw new Error('timeout');
  };

  // `ComponentType<never>` lets `wait` accept screens with different props; the cast then allows
  // rendering them with a route alone.
  const Tested = Screen as ComponentType<{ route: object }>;
  const { store, navigation } = openScreen(<Tested route={{ params }} />);
  act(() => void store.dispatch(installationsActions.addInstallation(SITE)));
  // 240 seconds is twice the time limit of a wait. A screen that never leaves therefore ends the
  // loop and fails the comparison, instead of hanging the test.
  while (navigation.getCurrentRoute()?.name === 'Tested' && second() < 240) {
    // Moving the system time fires no timers, as on a locked phone. Locked from 5 to 180, the
    // first check at 180.5 sees a gap of more than 5 seconds and moves the end from 120 to 210.5,
    // so the wait is given up at the next check after that, at 211.
    if (cloud(second()).isLocked) jest.setSystemTime(Date.now() + 500);
    else await act(() => jest.advanceTimersByTimeAsync(500));
  }

  const { name, params: left } = navigation.getCurrentRoute() ?? {};
  // An error page is told by the `typeError` in its params, which says more than its name; other
  // pages are told by their name.
  return { endsOn: (left as { typeError?: string })?.typeError ?? name, at: Math.floor(second()), posted };
};

// Has to run before `wait` reads the start time, or the start would come from the real clock.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const CONFIRMED = 'GatewayConnectionConfirmed';
const INIT = '/gateways/7';

test.each<[string, object, Cloud, object]>([
  [
    'its owner releases is claimed and initialised',
    {},
    (second) => ({ registry: { ...FREE, HasOwner: second < 30 }, status: ONLINE }),
    { endsOn: CONFIRMED, at: 45, posted: ['/devices/gateways/KC1', INIT] },
  ],
  [
    'its owner does not release ends in an error after two minutes',
    {},
    () => ({ registry: { ...FREE, HasOwner: true } }),
    { endsOn: 'ERROR_4G_KC_NOT_UNCLAIMED', at: 120, posted: [] },
  ],
  [
    'is registered without owner information is not claimed',
    {},
    () => ({ registry: { Online: 1 } }),
    { endsOn: 'ERROR_4G_KC_NOT_UNCLAIMED', posted: [] },
  ],
  [
    'stays in limbo is not initialised',
    { gatewayInfo: infoOf(27) },
    () => ({ status: { ...ONLINE, Limbo: true } }),
    { endsOn: 'ERROR_4G_CONNECTION', at: 120, posted: [] },
  ],
  [
    'refuses three initialisations ends in an error',
    { gatewayInfo: infoOf(27) },
    () => ({ status: ONLINE, initCode: 70 }),
    { endsOn: 'ERROR_4G_INIT', posted: [INIT, INIT, INIT] },
  ],
  [
    'comes online in the last seconds is still initialised',
    { gatewayInfo: infoOf(27) },
    (second) => ({ status: { ...ONLINE, Online: second >= 118 }, initCode: 66 }),
    { endsOn: CONFIRMED, at: 125 },
  ],
  [
    'comes online while the phone is locked is claimed and initialised afterwards',
    {},
    (second) => ({
      registry: { ...FREE, Online: second < 30 ? 0 : 1 },
      status: ONLINE,
      isLocked: second >= 25 && second < 200,
    }),
    { endsOn: CONFIRMED, posted: ['/devices/gateways/KC1', INIT] },
  ],
])('an access-control gateway that %s', async (_label, params, cloud, outcome) => {
  // `toMatchObject` ignores what a row leaves out, so a row without `at` accepts any second.
  // Arrays must match in length and order, so `posted: []` demands that nothing was posted. Rows
  // without `gatewayInfo` start from the keycode and may claim first; those with it expect no
  // claim.
  expect(await wait(Gateway4gConnection, { keycode: 'KC1', siteId: 100, ...params }, cloud)).toMatchObject(outcome);
});

// The installations can never be fetched here, and the wait still ends in success.
test.each<[string, object, Cloud, object]>([
  [
    'a gateway in limbo does not count as online',
    {},
    () => ({ status: { ...ONLINE, Limbo: true } }),
    { endsOn: 'ERROR_CONNECTION', at: 120, posted: [] },
  ],
  [
    'a gateway that comes online while the phone is locked is initialised afterwards',
    {},
    (second) => ({ status: { ...ONLINE, Online: second >= 60 }, isLocked: second >= 5 && second < 180 }),
    { endsOn: CONFIRMED, posted: [INIT] },
  ],
  [
    'a gateway that is still offline after the phone was locked is given up soon',
    {},
    (second) => ({ status: { Online: false }, isLocked: second >= 5 && second < 180 }),
    { endsOn: 'ERROR_CONNECTION', at: 211, posted: [] },
  ],
  [
    'a search for automations that never ends is given up after 30 seconds',
    { gatewayInfo: infoOf(23) },
    () => ({ status: { ...ONLINE, Autodiscover: 1 } }),
    { endsOn: CONFIRMED, at: 35, posted: [INIT] },
  ],
  [
    'a failed search for automations ends the wait',
    { gatewayInfo: infoOf(23) },
    (second) => ({ status: { ...ONLINE, Autodiscover: second < 9 ? 1 : 2 } }),
    { endsOn: CONFIRMED, at: 11 },
  ],
  [
    'a sub-gateway is initialised before it is online',
    { type: 'SUB_GATEWAY', gatewayId: 6, subGatewayId: 7 },
    () => ({}),
    { endsOn: CONFIRMED, at: 0, posted: ['/gateways/6/subgateways/7'] },
  ],
  [
    'error code 66 fails the initialisation of a sub-gateway',
    { type: 'SUB_GATEWAY', gatewayId: 6, subGatewayId: 7 },
    () => ({ initCode: 66 }),
    { endsOn: 'ERROR_INIT', at: 6 },
  ],
])('%s', async (_label, params, cloud, outcome) => {
  // The params of a row override these. A sub-gateway row sets `gatewayId` to 6, the parent, and
  // `subGatewayId` to 7, which gives the path `/gateways/6/subgateways/7`.
  const gateway = { type: 'GATEWAY', gatewayId: 7, gatewayInfo: infoOf(15) };
  expect(await wait(GatewayWifiConnection, { ...gateway, ...params }, cloud)).toMatchObject(outcome);
});
