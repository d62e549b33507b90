/*
 * Builds the Hono routes by which an account adds gateways and sub-gateways by keycode, starts
 * their configuration and reads their details. The claiming routes check rights and limits, then
 * `claim` looks the keycode up in the registry and pushes an unconfigured device to the shared
 * `devices`. The configuration routes resolve the path to one device and hand it to `configure`,
 * which changes that same object in steps through `clock`. A device therefore has to be claimed,
 * or be in `devices` already, before it can be configured.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { Device } from '../equipment';
import { createTerminal } from '../terminals';
import { ResponseCodes } from '../wire/codes';
import { AutodiscoverStates, CategoryDevice, ConfiguredStates, GatewayModelID } from '../wire/devices';
import { managesDevice, managesSite, usesDevice } from './access';
import { accepted, Complaint, notFound, readBody, refused } from './answers';
import type { Cloud } from './cloud';
import { findModel } from './models';
import { findInRegistry } from './registry';

/** Error codes for a keycode that can't be added. The app has a text for each. */
const WRONG_KIND = 402;
const ALREADY_CLAIMED = 403;
const UNKNOWN_KEYCODE = 404;

/** The steps of a device's configuration */
const CONNECTING = 2;
const READING = 3;

const newGateway = z.strictObject({ Name: z.string().min(1), Description: z.string(), SiteId: z.int() });
/**
 * The site may be left out here because it follows from the parent. If it is sent, the route
 * compares it with the parent's site.
 */
const newSubGateway = newGateway.extend({ SiteId: z.int().optional(), RootId: z.int(), ParentId: z.int() });
/**
 * Strict objects in the union make each entry name exactly one terminal: `{ InputId: 1, OutputId:
 * 1 }` fits neither form and is rejected, and so is an empty list.
 */
const terminals = z.strictObject({
  Terminals: z
    .array(z.union([z.strictObject({ InputId: z.int().min(1) }), z.strictObject({ OutputId: z.int().min(1) })]))
    .min(1),
});

const isSubGateway = (modelId: number) => findModel(modelId)?.CategoryId === CategoryDevice.SubGateway;

/** The routes that add gateways to a site, and configure them and their automations */
export const gatewayRoutes = (cloud: Cloud) => {
  const { clock, devices, sites } = cloud;

  // Tests the number in the path and the account's right to the device in one step, so a device
  // without permission looks the same as a missing one. The reading routes pass `usesDevice`
  // instead of the default.
  const deviceNamed = ({ req, var: { account } }: Context, parameter: string, may = managesDevice) =>
    devices.find((device) => device.id === Number(req.param(parameter)) && may(cloud, account, device));

  // Adding a gateway by its keycode

  const claim = (
    keycode: string,
    category: CategoryDevice,
    device: Pick<Device, 'siteId' | 'parentId' | 'name' | 'description'>,
  ) => {
    const found = findInRegistry(cloud, keycode);
    if (!found) return refused(UNKNOWN_KEYCODE, 'keycode not found');
    // The kind is compared before the owner, so the keycode of a sub-gateway sent to the gateway
    // route gives 402 even if it is already claimed.
    if (findModel(found.modelId)?.CategoryId !== category) return refused(WRONG_KIND, 'keycode of another kind');
    if (found.hasOwner) return refused(ALREADY_CLAIMED, 'keycode already claimed');
    const { serial, modelId, firmwareVersion, lteFirmwareVersion, isOnline } = found;
    const id = cloud.newId();
    // The device starts unconfigured, which is a state that `configure` accepts. `autodiscover`
    // exists only on a QIROKEY_GATEWAY, and `configure` tests for that field instead of for the
    // model.
    devices.push({
      id,
      keycode,
      serial,
      modelId,
      isOnline,
      firmwareVersion,
      lteFirmwareVersion,
      firmwareUpdate: 0,
      configured: ConfiguredStates.CONFIGURED_STATE_UNCONFIGURED,
      unreadyFor: 2,
      ...(modelId === GatewayModelID.QIROKEY_GATEWAY && { autodiscover: AutodiscoverStates.AUTODISCOVER_NOT_DONE }),
      ...device,
    });
    return accepted({ Id: id });
  };

  const claiming = new Hono()
    .post('/devices/gateways/:keycode', async (context) => {
      const { Name, Description, SiteId } = await readBody(context, newGateway);
      const site = sites.find(({ id }) => id === SiteId);
      if (!site || !managesSite(context.var.account, site)) return notFound();
      const keycode = context.req.param('keycode');
      return claim(keycode, CategoryDevice.Gateway, { siteId: site.id, name: Name, description: Description });
    })
    .post('/devices/subgateways/:keycode', async (context) => {
      const { Name, Description, ParentId, RootId, SiteId } = await readBody(context, newSubGateway);
      const parent = devices.find(({ id }) => id === ParentId);
      if (!parent || !managesDevice(cloud, context.var.account, parent)) return notFound();
      // Root and parent have to be the same device, so a sub-gateway sits directly below the
      // parent in the body. With a parent on site 5, `SiteId` may be 5 or absent, while 6 throws.
      if (RootId !== ParentId || (SiteId ?? parent.siteId) !== parent.siteId) {
        throw new Complaint(`Sub-gateway of ${ParentId} below ${RootId} on site ${SiteId}`);
      }
      const siblings = devices.filter(({ parentId, modelId }) => parentId === parent.id && isSubGateway(modelId));
      // A PYXE001 may have 4: with 3 siblings one more fits, with 4 the test 4 >= 4 refuses. A
      // model without a maximum counts as 0 and refuses even the first one. Automations below the
      // same parent were filtered out before and don't count.
      if (siblings.length >= (findModel(parent.modelId)?.MaxSubGateways ?? 0)) {
        return refused(ResponseCodes.RESP_CODE_NOT_ALLOWED, 'no further sub-gateway possible');
      }
      return claim(context.req.param('keycode'), CategoryDevice.SubGateway, {
        siteId: parent.siteId,
        parentId: parent.id,
        name: Name,
        description: Description,
      });
    });

  // Configuration. The cloud starts it, then the device continues on its own.

  const configure = (device: Device | undefined) => {
    // Accepts undefined so that the routes can pass on the result of `lowest` without a check of
    // their own.
    if (!device) return notFound();
    if (!device.isOnline) return refused(ResponseCodes.RESP_CODE_FIELD_NO_REPLY, 'no reply from the device');
    // A failed configuration may be repeated. A running one may not, since CONNECTING and READING
    // aren't open states, so the timers below can't be started twice for one run.
    const isOpen =
      device.configured === ConfiguredStates.CONFIGURED_STATE_UNCONFIGURED ||
      device.configured === ConfiguredStates.CONFIGURED_STATE_ADD_ERROR;
    if (!isOpen) return refused(ResponseCodes.RESP_CODE_NOT_ACCEPTABLE, 'already configured');
    // A newly claimed device starts with 2: the first call lowers it to 1, the second to 0, both
    // are refused, and the third goes through. The checks above come first, so a call to an
    // offline device doesn't use up an attempt.
    if (device.unreadyFor) {
      device.unreadyFor -= 1;
      return refused(ResponseCodes.RESP_CODE_NOT_CONFIGURED, 'device not ready');
    }

    device.configured = CONNECTING;
    // Both timers count from this moment, so READING comes at 3000 and ADD_DONE at 6000. The
    // answer is sent while the device is still CONNECTING.
    clock.after(3000, () => {
      device.configured = READING;
    });
    clock.after(6000, () => {
      device.configured = ConfiguredStates.CONFIGURED_STATE_ADD_DONE;
    });
    // Autodiscovery has its own state and ends at 10_000, later than the configuration itself.
    if (device.autodiscover !== undefined) {
      device.autodiscover = AutodiscoverStates.AUTODISCOVER_RUNNING;
      clock.after(10_000, () => {
        device.autodiscover = AutodiscoverStates.AUTODISCOVER_OK;
      });
    }
    return accepted({ Id: device.id });
  };

  /** The last device in the path, if each device is connected below the one before it */
  const lowest = (context: Context, ...parameters: string[]) => {
    const [first, ...below] = parameters.map((parameter) => deviceNamed(context, parameter));
    // Walks down the path and compares each `parentId` with the device before it. For gateway 5,
    // sub-gateway 7 below 5 and automation 9 below 7 the result is 9; if 7 were below another
    // gateway, undefined would carry through to the end. With a single parameter `below` is empty
    // and the result is the first device.
    return below.reduce((parent, child) => (parent && child?.parentId === parent.id ? child : undefined), first);
  };

  const configuration = new Hono()
    .post('/gateways/:gateway{[0-9]+}', (context) => configure(lowest(context, 'gateway')))
    .post('/gateways/:gateway{[0-9]+}/subgateways/:subGateway{[0-9]+}', (context) =>
      configure(lowest(context, 'gateway', 'subGateway')),
    )
    .post('/gateways/:gateway{[0-9]+}/automations/:automation{[0-9]+}', (context) =>
      configure(lowest(context, 'gateway', 'automation')),
    )
    .post('/gateways/:gateway{[0-9]+}/subgateways/:subGateway{[0-9]+}/automations/:automation{[0-9]+}', (context) =>
      configure(lowest(context, 'gateway', 'subGateway', 'automation')),
    )
    .post('/multiio/:automation{[0-9]+}', async (context) => {
      const { Terminals } = await readBody(context, terminals);
      const automation = deviceNamed(context, 'automation');
      const gateway = devices.find(({ id }) => id === automation?.parentId);
      // Only a device that has a `terminals` list, even an empty one, can be given terminals here.
      if (!automation?.terminals || !gateway) return notFound();
      const { AllowedInputs, AllowedOutputs } = terminalsOf(gateway);
      // One unavailable terminal refuses the whole request, before anything is stored.
      const areFree = Terminals.every((terminal) =>
        'InputId' in terminal ? AllowedInputs.includes(terminal.InputId) : AllowedOutputs.includes(terminal.OutputId),
      );
      if (!areFree) return refused(ResponseCodes.RESP_CODE_MISSING_IOINFO, 'terminal not available');
      automation.terminals = Terminals.map(createTerminal);
      return configure(automation);
    });

  // Information

  /** The terminals that no virtual automation uses yet. */
  const terminalsOf = (gateway: Device) => {
    const { LocalInputs = 0, LocalOutputs = 0 } = findModel(gateway.modelId) ?? {};
    // Only devices directly below the gateway count, not those below its sub-gateways.
    const used = devices.filter(({ parentId }) => parentId === gateway.id).flatMap((device) => device.terminals ?? []);
    // Terminals are numbered from 1. With `LocalInputs` 2 the numbers are 1 and 2, and if a device
    // uses input 1, `AllowedInputs` is [2]. A model without local terminals gives two empty lists.
    const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
    return {
      AllowedInputs: numbers(LocalInputs).filter((input) => !used.some(({ InputId }) => InputId === input)),
      AllowedOutputs: numbers(LocalOutputs).filter((output) => !used.some(({ OutputId }) => OutputId === output)),
    };
  };

  const information = (context: Context) => {
    const gateway = deviceNamed(context, 'gateway', usesDevice);
    if (!gateway) return notFound();
    return accepted({
      Id: gateway.id,
      Name: gateway.name,
      Description: gateway.description,
      ModelId: gateway.modelId,
      Keycode: gateway.keycode,
      Serial: gateway.serial,
      SiteId: gateway.siteId,
      BoardType: 1,
      FwVersion: gateway.firmwareVersion,
      LteFwVersion: gateway.lteFirmwareVersion,
      HwVersion: '1.0',
      IconName: gateway.iconName ?? '',
      RemotesMax: 20,
      ...terminalsOf(gateway),
    });
  };

  /** The signal strength as the mobile network measures it, from 0 to 31. Gateways without a modem have none. */
  const signalLevel = (context: Context) => {
    const gateway = deviceNamed(context, 'gateway', usesDevice);
    if (!gateway) return notFound();
    if (!gateway.isOnline) return refused(ResponseCodes.RESP_CODE_FIELD_NO_REPLY, 'no reply from the device');
    // The level is a fixed 21 for models marked with `SignalLevel`, whatever the state of the
    // gateway, as long as it is online.
    return accepted({ SignalLevel: findModel(gateway.modelId)?.SignalLevel ? 21 : undefined });
  };

  // `kind` only limits the path. The handlers look the device up by its number alone.
  return new Hono()
    .route('/', claiming)
    .route('/', configuration)
    .get('/:kind{gateways|subgateways}/:gateway{[0-9]+}/info', information)
    .get('/:kind{gateways|subgateways}/:gateway{[0-9]+}/signallevel', signalLevel);
};
