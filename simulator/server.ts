/*
 * Mounts the parts of one simulated world on a single HTTP server and returns its address with a
 * function that shuts it down. Hono runs matching handlers in the order of registration, so the
 * internet check precedes the routes it guards and the app's static files come last. The handlers
 * share the `world` they are given, so a change to it, such as a cloud entering maintenance, shows
 * in the next response.
 */
import type { AddressInfo } from 'node:net';
import { createAdaptorServer, type HttpBindings } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { Hono, type MiddlewareHandler } from 'hono';
import { cors } from 'hono/cors';
import { cloudRoutes } from './cloud/cloud';
import { fileHost } from './cloud/firmwareFiles';
import { messageRoutes } from './mobileNetwork';
import { boardLibraryRoutes } from './onSite/boardLibrary/routes';
import { httpInterface } from './onSite/httpInterface';
import { relaySockets } from './onSite/socketRelay';
import { worldPage } from './page/page';
import { type Phone, phoneRoutes } from './phone';
import { placeService } from './places';
import { cloudSite, makerSite } from './webPages';
import type { World } from './world';

const STATUS_DOCUMENTS = { prod: 'prod', test: 'staging', dev: 'develop', dev2: 'develop2' };

const ON_THE_INTERNET = ['/servicestatus/*', '/cloud/*', '/firmware-files/*', '/maker/*', '/places/*'];

/** The requests come from the phone. Without internet access, the connection is closed. */
const needsInternet =
  (phone: Phone): MiddlewareHandler<{ Bindings: HttpBindings }> =>
  async ({ env }, proceed) => {
    if (phone.hasInternet) return proceed();
    // Destroying the socket makes the caller see a network failure instead of an HTTP status. The
    // returned marker then keeps the adapter from writing a response to the closed connection.
    env.incoming.destroy();
    return RESPONSE_ALREADY_SENT;
  };

type Options = { port?: number; host?: string; appFolder?: string };

/**
 * Serves a world on a port of its own, and on the same address the browser's build of the app, if `appFolder` is given.
 * The world's page lets anybody control everything, so by default only this machine can reach it.
 */
export const serveWorld = async (world: World, { port = 0, host = '127.0.0.1', appFolder }: Options = {}) => {
  const server = new Hono();
  server.use(cors());
  // Must stay ahead of the routes below, or they would answer first. `/phone` and `/on-site` are
  // not in the list, so they still work without internet access.
  server.on('ALL', ON_THE_INTERNET, needsInternet(world.phone));
  server.route('/phone/messages', messageRoutes(world));
  server.route('/phone', phoneRoutes(world.phone));
  server.route(
    '/on-site',
    httpInterface(world.phone, (complaint) => world.complaints.push(complaint)),
  );
  server.route('/phone/board-library', boardLibraryRoutes(world));
  for (const name of ['prod', 'test', 'dev', 'dev2'] as const) {
    const cloud = world.clouds[name];
    // The file name differs from the cloud's name: `test` is served as `staging.json`. The flag is
    // read on each request.
    server.get(`/servicestatus/gates/${STATUS_DOCUMENTS[name]}.json`, () =>
      Response.json({ Status: cloud.isInMaintenance ? 1 : 0 }),
    );
    server.route(
      `/cloud/${name}/api`,
      cloudRoutes(cloud, (complaint) => world.complaints.push(complaint)),
    );
    server.route(`/cloud/${name}/web`, cloudSite(cloud));
  }
  // With an app folder, the root is left to the app's own index page.
  server.route(appFolder ? '/world' : '/', worldPage(world));
  server.route('/', fileHost(world.clock));
  server.route('/', makerSite());
  server.route('/places', placeService());
  if (appFolder) server.use(serveStatic({ root: appFolder }));

  const listening = createAdaptorServer(server);
  const stopRelays = relaySockets(listening, world.phone);
  // Port 0 lets the system pick a free port, which is read back below. A port already in use
  // rejects the promise.
  await new Promise<void>((resolve, reject) => listening.once('error', reject).listen(port, host, resolve));
  return {
    address: `http://127.0.0.1:${(listening.address() as AddressInfo).port}`,
    stop: async () => {
      world.clock.stop();
      stopRelays();
      for (const network of world.phone.networks) network.host?.device?.tftp.close();
      // `close` waits for open connections, so a client's keep-alive connection could otherwise
      // delay the stop.
      if ('closeAllConnections' in listening) listening.closeAllConnections();
      await new Promise((resolve) => listening.close(resolve));
    },
  };
};
