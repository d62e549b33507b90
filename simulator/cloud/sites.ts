/*
 * Serves sites and their devices, the assignment of technicians and contacts, and the transfer of
 * a site to another owner. Reading goes through `listFor`, which picks the devices that the sender
 * may see and has `toWire` present them both as a flat list and as a tree. Most changes go through
 * `changed`, which checks the sender's rights before it writes. A transfer starts as a pending
 * entry with a mail, and the site changes hands only in `acceptTransfer`. Deleting a site or an
 * account relies on `removeSite` to clear dependent entries in the right order.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { AccountId, Device, Site } from '../equipment';
import { removeFrom } from '../removeFrom';
import { CategoryDevice } from '../wire/devices';
import { managesSite, usesDevice } from './access';
import { accepted, readBody, refused } from './answers';
import type { Cloud } from './cloud';
import { findModel, MODELS } from './models';

/** The transfer of a site to a new owner, who accepts it through a link in an e-mail */
export type Transfer = {
  id: number;
  siteId: number;
  /**
   * Whoever asked for the transfer. Acceptance leaves this as it is, so the former owner still
   * sees the entry: transfer 701 names account 1, although site 101 belongs to account 2.
   */
  ownerId: AccountId;
  /**
   * On acceptance, the new owner is the account whose username equals this address.
   */
  email: string;
  firstName: string;
  lastName: string;
  /**
   * Once true, the entry can no longer be withdrawn, and a further transfer of the site gets an
   * entry of its own.
   */
  isAccepted: boolean;
};

export const seedTransfers = (): { transfers: Transfer[] } => ({
  transfers: [
    {
      id: 701,
      siteId: 101,
      ownerId: 1,
      email: 'otto@example.com',
      firstName: 'Otto',
      lastName: 'Brandt',
      isAccepted: true,
    },
    {
      id: 702,
      siteId: 104,
      ownerId: 1,
      email: 'paul@example.com',
      firstName: 'Paul',
      lastName: 'Winter',
      isAccepted: false,
    },
  ],
});

/**
 * Creating and editing share this form. All six fields are required, so an edit replaces the whole
 * description of the place.
 */
export const siteRequest = z.strictObject({
  Name: z.string().min(1),
  Description: z.string(),
  Address: z.string(),
  Latitude: z.number(),
  Longitude: z.number(),
  Timezone: z.string(),
});

/**
 * Yields neither an identifier nor an owner, so spreading or assigning the result cannot change
 * whose site it is.
 */
const placeOf = (sent: z.infer<typeof siteRequest>) => ({
  name: sent.Name,
  description: sent.Description,
  address: sent.Address,
  latitude: sent.Latitude,
  longitude: sent.Longitude,
  timezone: sent.Timezone,
});

const transferRequest = z.strictObject({
  Email: z.email(),
  FirstName: z.string(),
  LastName: z.string(),
  SiteId: z.int(),
});

/**
 * Every device and connected automation reports these same two moments, whenever it was really
 * added.
 */
const DEVICE_DATES = { CreatedAt: '2025-03-03T09:00:00.000Z', UpdatedAt: '2025-08-21T15:20:00.000Z' };

/**
 * A board is identified by class and number together. The name is empty if no model has this pair.
 */
const boardName = (boardClass: number, boardId: number) =>
  MODELS.find((model) => model.BoardClass === boardClass && model.BoardId === boardId)?.BoardName ?? '';

/**
 * Climbs from parent to parent, but only within `standing`. With the whole site, 1013 leads
 * through 1012 to 1011. If the parent is not in the list, the device is its own root. The parents
 * must not form a circle, or the recursion would not end.
 */
const rootOf = (device: Device, standing: Device[]): Device => {
  const parent = standing.find(({ id }) => id === device.parentId);
  return parent ? rootOf(parent, standing) : device;
};

/** Removes a site with everything that belongs to it. */
export const removeSite = ({ devices, scenarios, shares, sites, tickets, transfers }: Cloud, removedId: number) => {
  const isOfSite = ({ siteId }: { siteId: number }) => siteId === removedId;
  // Shares know only their device, so they have to go while the devices can still be looked up.
  // After the next line, none of them would be recognised as part of the site.
  removeFrom(shares, ({ deviceId }) => devices.some((device) => device.id === deviceId && isOfSite(device)));
  for (const list of [devices, scenarios, tickets, transfers]) removeFrom<{ siteId: number }>(list, isOfSite);
  removeFrom(sites, ({ id }) => id === removedId);
};

/** The invited person follows the link in the e-mail. */
export const acceptTransfer = ({ accounts, sites, transfers }: Cloud, transferId: number) => {
  // All three lookups come before the first change, so a failure leaves everything as it was.
  // Transfer 702 fails in the seeded world, because no account has the invited address yet.
  const transfer = transfers.find(({ id }) => id === transferId);
  const newOwner = accounts.find(({ username }) => username === transfer?.email);
  const site = sites.find(({ id }) => id === transfer?.siteId);
  if (!transfer || !newOwner || !site) throw new Error(`Nobody can accept the transfer ${transferId}`);
  transfer.isAccepted = true;
  // The technician and the contact were the former owner's choice and do not pass to the new one.
  Object.assign(site, { ownerId: newOwner.id, technicianId: undefined, localUserId: undefined });
};

export const siteRoutes = (cloud: Cloud) => {
  // These are references to the lists taken once, when the routes are created. Other code must
  // change the lists in place, because a replaced list would go unnoticed here.
  const { accounts, contacts, devices, mails, newId, sites, transfers } = cloud;
  const accountWith = (accountId?: AccountId) => accounts.find(({ id }) => id === accountId);

  /** The fields that a device has both in the list and in the tree */
  const deviceFields = (device: Device, { ownerId }: Site) => {
    // An unknown model is no error: the device then appears as an automation with an empty model
    // name.
    const model = findModel(device.modelId);
    return {
      Id: device.id,
      Name: device.name,
      Description: device.description,
      // A virtual automation counts as an automation, though its model has no category.
      CategoryId: model?.CategoryId || CategoryDevice.Automation,
      ModelId: device.modelId,
      ModelName: model?.ProductName ?? '',
      Keycode: device.keycode,
      ParentId: device.parentId ?? null,
      SiteId: device.siteId,
      OwnerId: ownerId,
      MappedId: 0,
      IconName: device.iconName ?? '',
    };
  };

  const listEntry = (device: Device, site: Site, shown: Device[]) => {
    const owner = accountWith(site.ownerId);
    // Searches only the devices in this answer, so `RootId` never points to a device that the
    // reader was not sent. A root gets null instead of its own identifier.
    const root = rootOf(device, shown);
    return {
      ...deviceFields(device, site),
      ModelDescription: findModel(device.modelId)?.Description ?? '',
      RootId: root === device ? null : root.id,
      FirstName: owner?.firstName,
      LastName: owner?.lastName,
      RegistryId: device.id,
      RemotesMax: 5,
      Engagements: 0,
      ManageDevice: '',
      ...DEVICE_DATES,
      ConnectedAutomations: device.board?.connected.map((automation) => ({
        // No request uses this identifier.
        Id: device.id * 1000 + automation.bvqItemId,
        ParentId: device.id,
        Name: automation.name,
        BvqClassName: boardName(automation.class, automation.boardId),
        BvqItemId: automation.bvqItemId,
        ...DEVICE_DATES,
      })),
    };
  };

  // Without `parentId`, this starts at the devices that have no parent, and each call adds one
  // level. For site 102, gateway 1011 contains 1012, 1014 and 1015, and 1012 contains 1013.
  const branches = (shown: Device[], site: Site, parentId?: number): object[] =>
    shown
      .filter((device) => device.parentId === parentId)
      .map((device) => ({ ...deviceFields(device, site), Children: branches(shown, site, device.id) }));

  // `Devices` and `DevicesTree` are built from the same `shown` list. The tree needs a single top,
  // so an artificial node with the identifier 0 holds the real roots.
  const toWire = (site: Site, shown: Device[]) => {
    const owner = accountWith(site.ownerId);
    return {
      Id: site.id,
      Name: site.name,
      Description: site.description,
      Address: site.address,
      Latitude: site.latitude,
      Longitude: site.longitude,
      Timezone: site.timezone,
      TechnicianId: site.technicianId ?? null,
      UserId: site.ownerId,
      LocaluserId: site.localUserId ?? null,
      User: owner && {
        Id: owner.id,
        Username: owner.username,
        Email: owner.username,
        FirstName: owner.firstName,
        LastName: owner.lastName,
        TechnicianCode: owner.technicianCode,
      },
      Devices: shown.map((device) => listEntry(device, site, shown)),
      DevicesTree: { Id: 0, Name: '', SiteId: site.id, ModelId: 0, ParentId: null, Children: branches(shown, site) },
    };
  };

  /** Users who do not manage a site only see the devices shared with them. Without any, they do not see the site. */
  const listFor = ({ var: { account } }: Context, isListed: (site: Site) => boolean = () => true) => {
    // Sorts the devices by site in a single pass. Searching all devices again for each site would
    // grow with the product of both, which matters with many generated installations.
    const devicesOf = new Map<number, Device[]>(sites.map(({ id }) => [id, []]));
    for (const device of devices) devicesOf.get(device.siteId)?.push(device);

    return accepted(
      sites.filter(isListed).flatMap((site) => {
        const standing = devicesOf.get(site.id) ?? [];
        // Those who manage a site see it even without devices, such as site 105.
        if (managesSite(account, site)) return toWire(site, standing);
        const shared = standing.filter((device) => usesDevice(cloud, account, device));
        // `flatMap` drops an empty array, so the site disappears from the answer instead of
        // leaving a gap.
        return shared.length ? toWire(site, shared) : [];
      }),
    );
  };

  // Takes the site from the path unless the caller passes the number from a request body.
  const siteWith = ({ req }: Context, siteId = Number(req.param('siteId'))) => sites.find(({ id }) => id === siteId);
  const notFound = () => refused(64, 'site not found');

  /** Changes a site. Only those who manage the site may do this, or with `isForOwnerOnly` only its owner. */
  const changed = (context: Context, site: Site | undefined, changes: Partial<Site>, isForOwnerOnly = false) => {
    const { account } = context.var;
    // A site that the sender does not manage is answered like a missing one. Only somebody who
    // manages it without owning it gets the refusal below.
    if (!site || !managesSite(account, site)) return notFound();
    if (isForOwnerOnly && site.ownerId !== account.id) return refused(65, 'only for the owner');
    // A field given as undefined is overwritten too, which is how the routes for unassigning clear
    // a technician or a contact.
    Object.assign(site, changes);
    return accepted();
  };

  return (
    new Hono()
      // Sites that a technician manages for somebody else are only in the second list.
      .get('/sites', (context) => listFor(context, ({ technicianId }) => technicianId !== context.var.account.id))
      .get('/sites-ext-techacl', (context) =>
        context.var.account.isTechnician ? listFor(context) : refused(63, 'only for technicians', 403),
      )
      .post('/sites', async (context) => {
        const place = placeOf(await readBody(context, siteRequest));
        // The sender becomes the owner, and the site starts without a technician or a contact.
        const site: Site = { id: newId(), ownerId: context.var.account.id, ...place };
        sites.push(site);
        return accepted({ Id: site.id });
      })
      .put('/sites/:siteId{[0-9]+}', async (context) => {
        const place = placeOf(await readBody(context, siteRequest));
        return changed(context, siteWith(context), place);
      })
      .delete('/sites/:siteId{[0-9]+}', (context) => {
        const site = siteWith(context);
        if (!site || !managesSite(context.var.account, site)) return notFound();
        removeSite(cloud, site.id);
        return accepted();
      })

      .patch('/sites/:siteId{[0-9]+}/assign-technician/:technicianId{[0-9]+}', (context) => {
        const technicianId = Number(context.req.param('technicianId'));
        // Owners can assign only technicians they have chosen before. Account 2 has 1 and 3 in its
        // list, so 5 is refused.
        if (!context.var.account.technicianIds.includes(technicianId)) return refused(65, 'not your technician');
        return changed(context, siteWith(context), { technicianId }, true);
      })
      .patch('/sites/:siteId{[0-9]+}/unassign-technician', (context) =>
        changed(context, siteWith(context), { technicianId: undefined }, true),
      )
      .post('/v1/sites/assign', async (context) => {
        const association = z.strictObject({ SiteId: z.int(), LocaluserId: z.int() });
        const { SiteId, LocaluserId } = await readBody(context, association);
        // The contact has to be the sender's own. This is checked before the site, so a foreign
        // contact is refused whatever the site is.
        const isOwnContact = contacts.some(
          ({ id, ownerId }) => id === LocaluserId && ownerId === context.var.account.id,
        );
        if (!isOwnContact) return refused(64, 'contact not found');
        return changed(context, siteWith(context, SiteId), { localUserId: LocaluserId }, true);
      })
      .delete('/v1/sites/:siteId{[0-9]+}/unassign', (context) =>
        changed(context, siteWith(context), { localUserId: undefined }, true),
      )

      .post('/sites/transfer', async (context) => {
        const { SiteId, Email, FirstName, LastName } = await readBody(context, transferRequest);
        // A missing site has no owner to compare, so it gets this refusal as well.
        if (siteWith(context, SiteId)?.ownerId !== context.var.account.id) return refused(65, 'only for the owner');
        // A site has only one pending transfer. Another request repeats the invitation or replaces the invited person.
        const invited = { email: Email, firstName: FirstName, lastName: LastName };
        const pending = transfers.find(({ siteId, isAccepted }) => siteId === SiteId && !isAccepted);
        // The entry keeps its identifier, and only the invited person changes.
        if (pending) Object.assign(pending, invited);
        else
          transfers.push({
            id: newId(),
            siteId: SiteId,
            ownerId: context.var.account.id,
            ...invited,
            isAccepted: false,
          });
        // Both branches arrive here, so repeating the request sends another mail.
        mails.push({ to: Email, about: 'transfer', subjectId: SiteId });
        return accepted();
      })
      .get('/transfer-sites', ({ var: { account } }) =>
        accepted(
          transfers
            .filter(({ ownerId }) => ownerId === account.id)
            .map((transfer) => ({
              Id: transfer.id,
              OwnerId: transfer.ownerId,
              InvitedEmail: transfer.email,
              FirstName: transfer.firstName,
              LastName: transfer.lastName,
              SiteId: transfer.siteId,
              SiteName: sites.find(({ id }) => id === transfer.siteId)?.name,
              Accepted: transfer.isAccepted,
            })),
        ),
      )
      .delete('/transfer-sites/:transferId{[0-9]+}', ({ req, var: { account } }) => {
        const transferId = Number(req.param('transferId'));
        // Somebody else's transfer is treated as missing, so only whoever started a transfer can
        // withdraw it.
        const transfer = transfers.find(({ id, ownerId }) => id === transferId && ownerId === account.id);
        if (!transfer) return refused(64, 'transfer not found');
        if (transfer.isAccepted) return refused(65, 'already accepted');
        removeFrom(transfers, ({ id }) => id === transferId);
        return accepted();
      })
  );
};
