/*
 * Reads, creates, changes and removes the devices of a cloud. Handlers look a device up together
 * with the right that the action needs: using it is enough for reading, while changes require
 * managing it. New automations are checked against their parent, its site and its capacity before
 * anything is stored. Since the arrays of the cloud are shared with other route groups, devices
 * and shares are changed in place and never replaced by new arrays.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { statesOf } from '../boards';
import type { Device } from '../equipment';
import { removeFrom } from '../removeFrom';
import { terminalStates } from '../terminals';
import { sayIn } from '../texts';
import { BVQDefines } from '../wire/boardLibrary';
import { ResponseCodes } from '../wire/codes';
import { ConfiguredStates, GatewayModelID } from '../wire/devices';
import { isWithin, managesDevice, usesDevice } from './access';
import { accepted, answerWith, Complaint, deviceNotFound, readBody, readQuery, refused } from './answers';
import { readState } from './automations';
import type { Cloud } from './cloud';
import { boardOfModel, findModel } from './models';

/**
 * Strict, so a key too many is refused as well as a missing one. `BvqItemId` must be present even
 * for a virtual device, where it is null.
 */
const newAutomation = z.strictObject({
  Name: z.string().min(1),
  Description: z.string(),
  SiteId: z.int(),
  ModelId: z.int(),
  ParentId: z.int(),
  RootId: z.int(),
  IconName: z.string(),
  BvqItemId: z.int().min(BVQDefines.BVQ_ADDRESS_MIN).max(BVQDefines.BVQ_ADDRESS_MAX).nullable(),
});

const deviceChange = z.strictObject({
  Name: z.string().min(1),
  Description: z.string(),
  IconName: z.string().nullable(),
});

/** For these refusals the app reads the reason from `Data`. */
const refusedCreation = (reason: string) =>
  answerWith({
    Success: false,
    ErrorCode: ResponseCodes.RESP_CODE_NOT_ACCEPTABLE,
    ErrorMessage: reason,
    Data: { Error: reason },
  });

/** Removes a device and everything connected below it. Its gateways can be added to a site again. */
const removeDevice = ({ devices, registry, shares }: Cloud, deviceId: number) => {
  // Collected before anything is removed, because `isWithin` needs the complete list to follow the
  // connections.
  const gone = devices.filter((device) => isWithin(devices, device, deviceId));
  // Only devices with neither board nor terminals qualify. A virtual device is excluded even with
  // no terminals, because its empty array is still truthy. A keycode that is already registered is
  // not added again.
  const isNewToRegistry = ({ keycode, board, terminals }: Device) =>
    !board && !terminals && !registry.some((gateway) => gateway.keycode === keycode);
  // Copies only these five fields, so name, site and parent are lost and the gateway comes back
  // without them.
  registry.push(
    ...gone.filter(isNewToRegistry).map(({ keycode, serial, modelId, firmwareVersion, isOnline }) => ({
      keycode,
      serial,
      modelId,
      firmwareVersion,
      isOnline,
    })),
  );
  // Shares of the devices below go too, otherwise they would point to numbers that no longer
  // exist.
  removeFrom(shares, (share) => gone.some(({ id }) => id === share.deviceId));
  removeFrom(devices, (device) => gone.includes(device));
};

export const deviceRoutes = (cloud: Cloud) => {
  const { clock, devices, newId } = cloud;

  // Gives the same undefined for an unknown number and for a missing right, so callers answer both
  // with the same 404.
  const deviceWith = ({ req, var: { account } }: Context, may: typeof usesDevice) =>
    devices.find((device) => device.id === Number(req.param('deviceId')) && may(cloud, account, device));

  // The seconds of `LastSeen` are cut off, not rounded up: 10:27:43.512 becomes 10:27:00.000.
  // State texts are in English whatever language the app uses.
  const statusOf = (device: Device) => ({
    Id: device.id,
    Configured: device.configured,
    Online: device.isOnline,
    Limbo: device.isInLimbo,
    Autodiscover: device.autodiscover,
    FwUpdate: device.firmwareUpdate,
    // Rounded to the minute, so that a device without news gives the same answer again.
    LastSeen: clock.iso().replace(/:\d\d\.\d+/, ':00.000'),
    States: {
      ...(device.board && statesOf(device.board, sayIn('en'))),
      ...(device.terminals && terminalStates(device.terminals)),
    },
  });

  return new Hono()
    .get('/v1/devices/status', (context) => {
      // Takes a list such as [1011,1015]. An empty list or one with spaces does not match.
      const { deviceIds } = readQuery(context, z.strictObject({ deviceIds: z.string().regex(/^\[\d+(,\d+)*\]$/) }));
      const asked: number[] = JSON.parse(deviceIds);
      const known = new Map(devices.map((device) => [device.id, device]));
      // Keeps the order of the request. Unknown numbers and devices that the account may not use
      // are left out without an error.
      return answerWith(
        asked
          .flatMap((deviceId) => known.get(deviceId) ?? [])
          .filter((device) => usesDevice(cloud, context.var.account, device))
          .map(statusOf),
      );
    })
    .get('/v1/devices/:deviceId{[0-9]+}/states/:category{[0-9]+}', (context) => {
      const device = deviceWith(context, usesDevice);
      // Gateways and virtual devices have no board and are treated like unknown devices.
      if (!device?.board) return deviceNotFound();
      // Checked before the state is read, because an offline device cannot reply even though the
      // simulator knows its state.
      if (!device.isOnline) return refused(ResponseCodes.RESP_CODE_FIELD_NO_REPLY, 'no reply from the device', 504);
      const state = readState(device.board, Number(context.req.param('category')));
      return state ? answerWith(state) : refused(ResponseCodes.RESP_CODE_DATA_NOT_AVAILABLE, 'no such state', 404);
    })

    .post('/devices/automations', async (context) => {
      const sent = await readBody(context, newAutomation);
      // The parent must be in the site that the request names. A right number with the wrong site
      // finds nothing.
      const parent = devices.find(({ id, siteId }) => id === sent.ParentId && siteId === sent.SiteId);
      if (!parent || !managesDevice(cloud, context.var.account, parent)) return deviceNotFound();

      const isVirtual = sent.ModelId === GatewayModelID.VIRTUAL_DEVICE;
      // A virtual device must have no address and any other must have one. A virtual model with
      // address 3 gives true !== false and is refused. The parent must also lie within the stated
      // root.
      if (isVirtual !== (sent.BvqItemId === null) || !isWithin(devices, parent, sent.RootId)) {
        throw new Complaint('POST /devices/automations: BvqItemId or RootId does not fit the rest');
      }
      // Virtual devices have no board, so they neither use up places nor are limited by them. With
      // a maximum of 2, a third board is refused. A parent of an unknown model has a maximum of 0
      // and takes none.
      const siblings = devices.filter(({ parentId, board }) => parentId === parent.id && board).length;
      if (!isVirtual && siblings >= (findModel(parent.modelId)?.MaxAutomations ?? 0)) {
        return refusedCreation('The gateway takes no further automation');
      }

      const id = newId();
      // `isOnline` is copied once and does not follow the parent later. Exactly one of `terminals`
      // and `board` is set, which is how other code here tells virtual devices from real
      // automations.
      devices.push({
        id,
        siteId: sent.SiteId,
        parentId: parent.id,
        name: sent.Name,
        description: sent.Description,
        modelId: sent.ModelId,
        iconName: sent.IconName,
        keycode: '',
        serial: '',
        isOnline: parent.isOnline,
        configured: ConfiguredStates.CONFIGURED_STATE_UNCONFIGURED,
        firmwareUpdate: 0,
        firmwareVersion: '2.4.0',
        ...(sent.BvqItemId === null
          ? { terminals: [] }
          : { board: boardOfModel(sent.ModelId, { bvqAddress: sent.BvqItemId }) }),
      });
      return accepted({ Id: id });
    })
    .put('/devices/:deviceId{[0-9]+}', async (context) => {
      const { Name, Description, IconName } = await readBody(context, deviceChange);
      const device = deviceWith(context, managesDevice);
      if (!device) return deviceNotFound();
      // Changes the stored object itself. An `IconName` of null clears the icon.
      Object.assign(device, { name: Name, description: Description, iconName: IconName ?? undefined });
      return accepted({ Id: device.id });
    })
    .delete('/devices/:deviceId{[0-9]+}', (context) => {
      const device = deviceWith(context, managesDevice);
      if (!device) return deviceNotFound();
      removeDevice(cloud, device.id);
      return accepted({ Id: device.id });
    });
};
