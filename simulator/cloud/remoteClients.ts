/*
 * Lists, locks and removes the phones that occupy slots on a gateway, and sets how many slots a
 * user has. Each handler first looks up the gateway together with the sender's right to it, so a
 * missing gateway and a forbidden one get the same answer. Limits come from two places: the share
 * of a final user, or `ownPlaces` for users without a share. Withdrawing a pending invitation is
 * also done here, on the same `shares` list.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { AccountId, Device } from '../equipment';
import { removeFrom } from '../removeFrom';
import { ResponseCodes } from '../wire/codes';
import { managesDevice, usesDevice } from './access';
import { accepted, notFound, numeric, readBody, readQuery, refused } from './answers';
import type { Cloud } from './cloud';

/** A phone that uses one of its owner's slots on a gateway */
export type RemoteClient = {
  id: number;
  deviceId: number;
  accountId: AccountId;
  clientId: string;
  clientInfo: string;
  isLocked: boolean;
};

/**
 * Identifiers count up from 701 and client identifiers from `phone-1`, in the order of the rows.
 * All three phones are on gateway 1011, two of them held by account 2.
 */
export const seedRemoteClients = (): { remoteClients: RemoteClient[] } => ({
  remoteClients: (
    [
      [1011, 2, 'Otto’s phone', false],
      [1011, 2, 'Tablet in the kitchen', true],
      [1011, 1, 'Tina’s phone', false],
    ] as const
  ).map(([deviceId, accountId, clientInfo, isLocked], index) => ({
    id: 701 + index,
    deviceId,
    accountId,
    clientId: `phone-${index + 1}`,
    clientInfo,
    isLocked,
  })),
});

/** The number of slots for those who manage the gateway */
const OWN_PLACES = 5;

/** The routes for the phones that may use a gateway, and for their number */
export const remoteClientRoutes = (cloud: Cloud) => {
  const { devices, remoteClients, shares } = cloud;

  // Passing `usesDevice` as `may` widens the lookup from those who manage the gateway to those who
  // may merely use it.
  const gatewayNamed = ({ req, var: { account } }: Context, may = managesDevice) =>
    devices.find((device) => device.id === Number(req.param('gateway')) && may(cloud, account, device));

  // Changed limits by gateway, for users without a share. They last as long as this set of routes
  // and are not part of `cloud`. A limit of 0 counts as set, because the lookup falls back with
  // `??`.
  const ownPlaces = new Map<number, number>();
  const shareOf = (gateway: Device, user: AccountId) =>
    shares.find(({ accountId, deviceId }) => accountId === user && deviceId === gateway.id);
  const phonesOf = (gateway: Device, user: AccountId) =>
    remoteClients.filter(({ accountId, deviceId }) => accountId === user && deviceId === gateway.id);

  /** The phone in the path, if it belongs to the sender or if the sender manages the gateway */
  const phoneNamed = (context: Context) => {
    // The wider right is enough to find the gateway. The condition below then narrows the result
    // to the sender's own phones, unless the sender manages the gateway. Without a gateway, the
    // comparison of `deviceId` fails before `managesDevice` is reached.
    const gateway = gatewayNamed(context, usesDevice);
    const { account } = context.var;
    return remoteClients.find(
      ({ id, deviceId, accountId }) =>
        id === Number(context.req.param('slot')) &&
        deviceId === gateway?.id &&
        (accountId === account.id || managesDevice(cloud, account, gateway)),
    );
  };

  return new Hono()
    .get('/gateways/:gateway{[0-9]+}/remoteclients', (context) => {
      const { userid } = readQuery(context, z.strictObject({ userid: numeric }));
      // Users may ask about their own slots, but only those who manage the gateway may ask about
      // somebody else's.
      const gateway = gatewayNamed(context, userid === context.var.account.id ? usesDevice : managesDevice);
      if (!gateway) return notFound();
      return accepted({
        MaxSlots: shareOf(gateway, userid)?.remotesMax ?? ownPlaces.get(gateway.id) ?? OWN_PLACES,
        ClaimedSlots: phonesOf(gateway, userid).map(({ id, clientId, clientInfo, isLocked }) => ({
          Id: id,
          ClientId: clientId,
          Enabled: true,
          Locked: isLocked,
          ClientInfo: clientInfo,
        })),
      });
    })
    .patch('/gateways/:gateway{[0-9]+}/remoteclients/:slot{[0-9]+}', async (context) => {
      const { Lock } = await readBody(context, z.strictObject({ Lock: z.boolean() }));
      const phone = phoneNamed(context);
      if (!phone) return notFound();
      phone.isLocked = Lock;
      return accepted();
    })
    .delete('/gateways/:gateway{[0-9]+}/remoteclients/:slot{[0-9]+}', (context) => {
      const phone = phoneNamed(context);
      if (!phone) return notFound();
      removeFrom(remoteClients, (held) => held === phone);
      return accepted();
    })
    .patch('/gateways/:gateway{[0-9]+}/share/:user{[0-9]+}', async (context) => {
      const { RemotesMax } = await readBody(context, z.strictObject({ RemotesMax: z.int().min(0).max(5) }));
      const gateway = gatewayNamed(context);
      if (!gateway) return notFound();
      const user = Number(context.req.param('user'));
      // A limit never drops below the number of phones in use. Account 2 starts with two phones on
      // gateway 1011, so a limit of 1 is refused and 2 is accepted.
      if (phonesOf(gateway, user).length > RemotesMax) {
        return refused(ResponseCodes.RESP_CODE_RC_INVALID_SLOT, 'more phones in use');
      }
      // Without a share, the new limit goes to `ownPlaces`. It is stored for the gateway and not
      // for the user, so it holds for all users without a share there.
      const share = shareOf(gateway, user);
      if (share) share.remotesMax = RemotesMax;
      else ownPlaces.set(gateway.id, RemotesMax);
      return accepted();
    })
    .delete('/share-device-pending-invitations', (context) => {
      const { deviceId, email } = readQuery(context, z.strictObject({ deviceId: numeric, email: z.email() }));
      const gateway = devices.find(({ id }) => id === deviceId);
      // Only a share without an account matches, so this route cannot end a share that is already
      // in use.
      const invitation = shares.find(
        (share) => share.deviceId === deviceId && share.email === email && share.accountId === undefined,
      );
      if (!invitation || !gateway || !managesDevice(cloud, context.var.account, gateway)) return notFound();
      removeFrom(shares, (share) => share === invitation);
      return accepted({ Id: deviceId });
    });
};
