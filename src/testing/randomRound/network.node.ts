import { type AxiosAdapter, AxiosError, type AxiosResponse, CanceledError } from 'axios';
import { cloudRoutes } from '../../../simulator/cloud/cloud';
import type { World } from '../../../simulator/world';
import { QIRO_ENV } from '../../app/environment';
import { settings } from '../../platform/settings';
import type { Chance } from './chance.node';

export type Request = { env: QIRO_ENV; method: string; url: string; token: string; body?: string };

/** The callbacks for one request, in the order in which they are called */
export type Watcher = {
  beforeCloud?(): void;
  afterCloud?(status: number): void;
  /** The phone's request has ended, with or without the cloud's answer. */
  end?(hasAnswer: boolean): void;
};

const FAULTS = ['none', 'refused', 'lost request', 'lost answer', 'empty answer', 'page of a proxy'] as const;
type Fault = (typeof FAULTS)[number];

/** The network between the phone and the simulated clouds, with all its faults. It runs on the test's fake clock. */
export const createNetwork = (world: World, chance: Chance, watch: (request: Request) => Watcher) => {
  const clouds = Object.values(QIRO_ENV).map((env) => ({
    env,
    address: settings.clouds[env].apiBaseUrl,
    routes: undefined as ReturnType<typeof cloudRoutes> | undefined,
  }));
  const network = {
    isUp: true,
    isFaulty: false,
    /** The simulated cloud answers in real time. The fake clock has to wait for this promise. */
    atWork: Promise.resolve() as Promise<unknown>,
    adapter: undefined as AxiosAdapter | undefined,
  };

  const delay = () => 5 + chance.below(network.isFaulty && chance.happens(0.15) ? 3000 : 150);
  // Contacts fail more often, because a failed contact holds back the installations linked to it.
  const oddsOfFault = (method: string, url: string) => (method === 'post' && url.endsWith('local/users') ? 0.4 : 0.08);
  const drawFault = (odds: number): Fault =>
    (network.isFaulty && chance.happens(odds) && chance.oneOf([...FAULTS])) || 'none';

  network.adapter = (config) =>
    new Promise((resolve, reject) => {
      const cloud = clouds.find(({ address }) => address === config.baseURL) ?? clouds[0];
      const { method = 'get', url = '', data: body } = config;
      const token = String(config.headers.get('Authorization')).replace('Bearer ', '');
      const watcher = watch({ env: cloud.env, method, url, token, body });
      const fault = drawFault(oddsOfFault(method, url));
      let isOver = false;

      const end = (hasAnswer: boolean, settle: () => void) => {
        if (isOver) return;
        isOver = true;
        config.signal?.removeEventListener?.('abort', cancel);
        watcher.end?.(hasAnswer);
        settle();
      };
      const cancel = () => end(false, () => reject(new CanceledError()));
      const fail = () => end(false, () => reject(new AxiosError('Network Error', 'ERR_NETWORK', config)));
      const answer = (status: number, data: string, isFromCloud = false) =>
        end(isFromCloud, () => {
          const response = { status, data, config, headers: {}, statusText: '' } as AxiosResponse;
          if (status < 300) resolve(response);
          else reject(new AxiosError('Refused', 'ERR_BAD_RESPONSE', config, undefined, response));
        });

      const arrive = async () => {
        if (isOver) return;
        if (!network.isUp || fault === 'lost request') return fail();
        if (fault === 'refused') return answer(500, '{"Success":false,"ErrorCode":70,"ErrorMessage":"server error"}');
        if (fault === 'page of a proxy') return answer(200, '<html>Please sign in</html>');
        // Only for requests where the app can tell an empty answer from a success
        const canTell = method === 'get' ? !url.includes('migrate') : /sync$|users$|templates$|export$/.test(url);
        if (fault === 'empty answer' && canTell) return answer(200, '{}');

        cloud.routes ??= cloudRoutes(world.clouds[cloud.env], (complaint) => world.complaints.push(complaint));
        watcher.beforeCloud?.();
        const headers = config.headers.toJSON(true) as Record<string, string>;
        const response = await cloud.routes.request(`/${url.replace(/^\//, '')}`, {
          method: method.toUpperCase(),
          headers,
          body,
        });
        const text = await response.text();
        watcher.afterCloud?.(response.status);
        const isLost = () => fault === 'lost answer' || (!network.isUp && chance.happens(0.5));
        setTimeout(() => (isLost() ? fail() : answer(response.status, text, true)), delay());
      };

      config.signal?.addEventListener?.('abort', cancel);
      setTimeout(() => {
        network.atWork = arrive();
      }, delay());
    });

  return network;
};
