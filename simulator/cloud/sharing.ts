/*
 * Lets those who manage a gateway invite a final user to it, and later withdraw that right. An
 * invitation is a share without an `accountId`, stored together with a mail. Only shares with an
 * account can be ended here; pending ones have their own route beside the phones.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import { removeFrom } from '../removeFrom';
import { managesDevice } from './access';
import { accepted, numeric, readBody, readQuery, refused } from './answers';
import type { Cloud } from './cloud';

/** A final user's right to use a gateway. */
export type Share = {
  deviceId: number;
  /** Undefined while the invitation is pending */
  accountId?: number;
  /**
   * Identifies the invited person as long as there is no account, both for finding duplicates and
   * for withdrawing the invitation.
   */
  email: string;
  firstName: string;
  lastName: string;
  /** How many phones may use the gateway */
  remotesMax: number;
  /**
   * Milliseconds since 1970. In the seeds, `Date.UTC` counts months from 0, so month 2 is March.
   */
  createdAt: number;
};

/** The owner of one site is a final user of another site. A second invitation is still pending. */
export const seedShares = (): { shares: Share[] } => ({
  shares: [
    {
      deviceId: 1011,
      accountId: 2,
      email: 'otto@example.com',
      firstName: 'Otto',
      lastName: 'Brandt',
      remotesMax: 3,
      createdAt: Date.UTC(2025, 2, 14, 9, 30),
    },
    {
      deviceId: 1011,
      email: 'nina@example.com',
      firstName: 'Nina',
      lastName: 'Vogt',
      remotesMax: 1,
      createdAt: Date.UTC(2025, 4, 2, 16, 5),
    },
  ],
});

/**
 * An invitation grants at least one phone. Only a later change of the limit can set it to 0.
 */
const invitation = z.strictObject({
  Email: z.email(),
  FirstName: z.string().min(1),
  LastName: z.string().min(1),
  RemotesMax: z.int().min(1).max(5),
  DeviceId: z.int(),
});

export const sharingRoutes = (cloud: Cloud) => {
  const { clock, devices, mails, shares } = cloud;

  return new Hono()
    .post('/devices/share', async (context) => {
      const { DeviceId, Email, FirstName, LastName, RemotesMax } = await readBody(context, invitation);
      const device = devices.find(({ id }) => id === DeviceId);
      if (!device || !managesDevice(cloud, context.var.account, device)) return refused(64, 'device not found', 404);
      // Compares the address and not the account, so a pending invitation blocks a second one just
      // as an accepted share does. Neither a new share nor a mail results.
      if (shares.some((share) => share.deviceId === DeviceId && share.email === Email)) {
        return refused(66, 'already shared with this user');
      }
      shares.push({
        deviceId: DeviceId,
        email: Email,
        firstName: FirstName,
        lastName: LastName,
        remotesMax: RemotesMax,
        createdAt: clock.now(),
      });
      mails.push({ to: Email, about: 'invitation', subjectId: DeviceId });
      return accepted();
    })
    .delete('/devices/delete/share', (context) => {
      const { deviceId, userId } = readQuery(context, z.strictObject({ deviceId: numeric, userId: numeric }));
      const device = devices.find(({ id }) => id === deviceId);
      // A pending invitation cannot match, since its `accountId` is undefined.
      const held = shares.find((share) => share.deviceId === deviceId && share.accountId === userId);
      if (!held || !device || !managesDevice(cloud, context.var.account, device)) {
        return refused(64, 'share not found', 404);
      }
      removeFrom(shares, (share) => share === held);
      return accepted();
    });
};
