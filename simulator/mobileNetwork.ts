import { Hono } from 'hono';
import { html } from 'hono/html';
import type { RegisteredGateway } from './cloud/registry';
import type { Sms } from './messages';
import { GatewayModelID } from './wire/devices';
import type { World } from './world';

// The phone's messaging app, and the SIM cards of the access-control gateways

export const PROVIDER_APN = 'iot.example';
const TIME_TO_COME_ONLINE = 30_000;

/** The clouds by the word after "SERVER:" in an SMS */
const CLOUDS: Record<string, keyof World['clouds'] | undefined> = { test: 'test', dev: 'dev', dev2: 'dev2' };

export const simNumberOf = ({ serial }: Pick<RegisteredGateway, 'serial'>) => `+39333${serial.padStart(7, '0')}`;

/** Adding a gateway to a site copies its entry in the registry, so such a gateway is in this list twice. */
const entriesWithSim = ({ devices, registry }: World['clouds']['prod']): RegisteredGateway[] =>
  [...devices, ...registry].filter(({ modelId }) => [GatewayModelID.VYKAC, GatewayModelID.VYKAC_US].includes(modelId));

export const gatewaysWithSim = (cloud: World['clouds']['prod']) =>
  entriesWithSim(cloud).filter(
    ({ keycode }, at, entries) => entries.findIndex((entry) => entry.keycode === keycode) === at,
  );

/** From this firmware version on, a gateway that comes online after a reset is removed from its former owner. */
const freesItself = ({ firmwareVersion }: RegisteredGateway) =>
  firmwareVersion.localeCompare('1.9.4', 'en', { numeric: true }) >= 0;

/** A gateway confirms every SMS that it understands, but only comes online with its provider's APN. */
export const sendSms = ({ messages, clouds, clock }: World, to: string, text: string) => {
  const sms: Sms = { to, text };
  messages.sent.push(sms);
  const [, apn, server] = /^APN:(.+)(?:\nSERVER:(.+))?$/.exec(text) ?? [];
  const hasThisNumber = (gateway: RegisteredGateway) => simNumberOf(gateway) === to;
  if (!apn || !Object.values(clouds).flatMap(entriesWithSim).some(hasThisNumber)) return;
  sms.reply = 'RECEIVED';

  const cloud = server ? CLOUDS[server] : 'prod';
  if (apn !== PROVIDER_APN || !cloud) return;
  clock.after(TIME_TO_COME_ONLINE, () => {
    for (const gateway of entriesWithSim(clouds[cloud]).filter(hasThisNumber)) {
      gateway.isOnline = true;
      if (messages.resetGateways.delete(gateway.keycode) && freesItself(gateway)) gateway.isOwnedElsewhere = false;
    }
  });
};

/** Reads a link as a messaging app does: the body ends at the next parameter or fragment. */
const readLink = (link: string): Sms => {
  const [, to, body] = /^sms:(\+[\d+]*)[?&]body=([^&#]*)/.exec(link) ?? [];
  if (body === undefined) throw new Error(`No app opens ${link}`);
  return { to, text: decodeURIComponent(body.replaceAll('+', ' ')) };
};

const messagingApp = ({ draft, sent }: World['messages']) => html`<!doctype html>
  <meta name="viewport" content="width=device-width" />
  <title>Messages</title>
  <h1>Messages</h1>
  ${sent.map(({ to, text, reply }) => html`<p>To ${to}</p><pre>${text}</pre><p>${reply ?? 'No reply'}</p><hr />`)}
  ${
    draft
      ? html`<form method="post"><p>To ${draft.to}</p><pre>${draft.text}</pre><button>Send</button></form>`
      : html`<p>Go back to the app's tab.</p>`
  }`;

export const messageRoutes = (world: World) => {
  const { messages } = world;
  return new Hono()
    .post('/draft', async ({ req }) => {
      const { link } = await req.json();
      if (!messages.hasMessagingApp) throw new Error(`Could not open URL '${link}'`);
      messages.draft = readLink(link);
      return Response.json(null);
    })
    .get('/', (context) => context.html(messagingApp(messages)))
    .post('/', (context) => {
      if (messages.draft) sendSms(world, messages.draft.to, messages.draft.text);
      messages.draft = undefined;
      return context.html(messagingApp(messages));
    })
    .onError(({ message }) => Response.json({ message }, { status: 409 }));
};
