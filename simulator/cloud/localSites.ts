/*
 * Keeps sites that have no gateway and serves the routes to list, upload, edit, assign, delete and
 * migrate them. The schemas describe what the phone may send, and `LocalSite` is the stored form
 * with an owner, a version and ids given by the cloud. New sites go through `add` and edits
 * through `change`, which compares the version from the request with the stored one before it
 * writes. Each site has a version of its own, unlike contacts, templates and board user lists,
 * whose versions come from `listVersions`. Sites in `olderLocalSites` can't be reached by the
 * other routes until the migration moves them to `localSites`.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { AccountId } from '../equipment';
import { removeFrom } from '../removeFrom';
import { CodeBoardusersFromName, UserStates } from '../wire/boardUsers';
import { CategoryDevice } from '../wire/devices';
import { ownerMeant } from './access';
import { answerWith, numeric, optionalText, outdated, readBody, readQuery, refused } from './answers';
import type { Cloud } from './cloud';
import { siteRequest } from './sites';
import { newVersion, type Version } from './versions';

/** A board user stored outside a board: in a local site, a backup or a list */
export const keptBoardUser = z.strictObject({
  Code: z.string().regex(/^[\dA-F]+$/i),
  Name: optionalText.optional(),
  Mode: z.int().optional(),
  Type: z.int(),
  Used: z.boolean().optional(),
  State: z.int().optional(),
  Position: z.int(),
  TypeDesc: optionalText.optional(),
  GroupName: optionalText.optional(),
  Autom1Cmd: z.int().nullish(),
  Autom2Cmd: z.int().nullish(),
  Autom3Cmd: z.int().nullish(),
  Autom4Cmd: z.int().nullish(),
  DateFrom: z.string().nullish(),
  DateTo: z.string().nullish(),
});

/**
 * Derived from the schema, so a field added there appears in lists and uploads as well.
 */
export type KeptBoardUser = z.infer<typeof keptBoardUser>;

/**
 * Used for the current labels of a device and for those in its backups, so both have the same
 * form.
 */
const labels = z.strictObject({
  BusLabels: z.array(z.string()),
  RioLabels: z.array(z.string()),
  WiredLabels: z.array(z.string()),
});

const settings = z.array(z.strictObject({ RegId: z.int(), Value: z.union([z.number(), z.string()]) }));

/**
 * A device as the phone sends it. It has no `Id` or `Flags`, because the upload route adds them,
 * and the strict object rejects a device that brings its own.
 */
const localDevice = z.strictObject({
  Name: z.string(),
  Description: optionalText.optional(),
  ModelId: z.int(),
  CategoryId: z.int(),
  BvqAddress: z.int(),
  ConnectedAutomations: z.array(
    z.strictObject({ Name: z.string(), BvqClassName: z.string(), BvqItemId: z.int().min(1).max(4) }),
  ),
  Boardusers: z.array(keptBoardUser),
  Safetyinputs: labels,
  Settings: settings,
  Backups: z.array(
    z.strictObject({
      Name: optionalText.optional(),
      Note: optionalText.optional(),
      CreatedAt: z.iso.datetime(),
      BoardusersData: z.array(keptBoardUser),
      SafetyinputsData: labels,
      SettingsData: settings.optional(),
    }),
  ),
});

/**
 * Only `Force: false` is accepted, so an upload can't override the version check. `Localsite.Id`
 * tells a known site from a new one. `Version` is required for both, but it is compared only for a
 * known site.
 */
const upload = z.strictObject({
  Force: z.literal(false),
  Version: z.string(),
  Localsite: z.strictObject({
    Id: z.int().optional(),
    Name: z.string().min(1),
    Description: optionalText,
    Address: optionalText,
    Latitude: z.number().nullish(),
    Longitude: z.number().nullish(),
    Timezone: optionalText,
    LocaluserId: z.int().optional(),
    Localdevices: z.array(localDevice).optional(),
  }),
});

/**
 * The editable details of a site, taken from the upload schema so that both stay in step.
 * Everything except the name becomes optional.
 */
type Place = Partial<Omit<z.infer<typeof upload>['Localsite'], 'Id' | 'LocaluserId' | 'Localdevices'>> & {
  Name: string;
};

/** A site without a gateway, which an installer keeps on the phone, with the cloud's field names */
export type LocalSite = Version &
  Place & {
    Id: number;
    OwnerId: AccountId;
    LocaluserId?: number;
    /**
     * Spelled with a capital D here, but `Localdevices` in the upload. The upload route translates
     * between the two.
     */
    LocalDevices?: (z.infer<typeof localDevice> & { Id: number; Flags: number })[];
  };

/**
 * Gives the seed fixed versions. The first change to a site replaces them with one from
 * `newVersion`.
 */
const seedVersion = (name: string): Version => ({ Version: name, UpdatedAt: '2025-10-06T07:30:00.000Z' });

/** `olderLocalSites` is the data of an older app, which the cloud migrates on request. */
export const seedLocalSites = (): { localSites: LocalSite[]; olderLocalSites: LocalSite[] } => ({
  localSites: [
    {
      ...seedVersion('a41f'),
      Id: 201,
      OwnerId: 1,
      Name: 'Schmitz Farm',
      Description: 'Sliding gate at the barn',
      Address: 'Feldweg 2, 50997 Köln',
      Latitude: 50.854,
      Longitude: 6.942,
      Timezone: 'Europe/Berlin',
      LocaluserId: 302,
      LocalDevices: [
        {
          Id: 2001,
          Name: 'Barn gate',
          Description: '',
          ModelId: 210,
          CategoryId: CategoryDevice.Automation,
          BvqAddress: 0,
          Flags: 0,
          ConnectedAutomations: [{ Name: 'Side door', BvqClassName: 'SLG24F', BvqItemId: 1 }],
          Boardusers: [
            {
              Code: '000000000052D6A10C',
              Name: 'Tractor',
              Mode: 9,
              Type: CodeBoardusersFromName['Rolling code'],
              Used: true,
              State: UserStates.STATE_ACTIVE,
              Position: 0,
              TypeDesc: 'VEX44DWL',
              GroupName: 'Farm',
              Autom1Cmd: null,
              Autom2Cmd: null,
              Autom3Cmd: null,
              Autom4Cmd: null,
              DateFrom: null,
              DateTo: null,
            },
          ],
          Safetyinputs: { WiredLabels: ['Photocell', 'Edge'], BusLabels: [], RioLabels: [] },
          Settings: [{ RegId: 11, Value: 3 }],
          Backups: [
            {
              CreatedAt: '2025-10-06T07:29:00.000Z',
              Name: 'After the repair',
              Note: 'New photocell',
              BoardusersData: [],
              SafetyinputsData: { WiredLabels: ['Photocell', 'Edge'], BusLabels: [], RioLabels: [] },
              SettingsData: [{ RegId: 11, Value: 2 }],
            },
          ],
        },
      ],
    },
    { ...seedVersion('b09c'), Id: 202, OwnerId: 1, Name: 'Tennis club', Description: '', Address: 'Am Netz 5, Bonn' },
    { ...seedVersion('c733'), Id: 203, OwnerId: 2, Name: 'Garden shed', Description: '', Address: '' },
  ],
  olderLocalSites: [
    {
      ...seedVersion('d1e8'),
      Id: 204,
      OwnerId: 3,
      Name: 'Cantina Rossi',
      Description: '',
      Address: 'Via Roma 8, Asti',
    },
  ],
});

/** The routes for sites without a gateway. A change based on an older version of the site is refused. */
export const localSiteRoutes = (cloud: Cloud) => {
  const { clock, contacts, listVersions, localSites, olderLocalSites } = cloud;
  // Takes the owner first and returns a test for sites, so that the same rule serves `filter`,
  // `some` and `removeFrom` on both arrays.
  const ownedBy =
    (ownerId: AccountId) =>
    ({ OwnerId }: LocalSite) =>
      OwnerId === ownerId;
  // Looks only among the account's own sites, so the site of another account gives the same 404 as
  // a missing one.
  const find = ({ var: { account } }: Context, siteId: number) =>
    localSites.find(({ Id, OwnerId }) => Id === siteId && OwnerId === account.id);
  const hasContact = ({ var: { account } }: Context, contactId: number) =>
    contacts.some(({ id, ownerId }) => id === contactId && ownerId === account.id);

  /** Changes the site and answers with its new version. Refused if the phone's version is outdated. */
  const change = (context: Context, siteId: number, version: string, changes: Partial<LocalSite>, more = {}) => {
    const site = find(context, siteId);
    if (!site) return refused(64, 'site not found', 404);
    // Compared before anything is written, so a refused change leaves the site as it was. If the
    // site has version a41f and the phone sends another, the phone has to load the site again
    // first.
    if (site.Version !== version) return outdated();
    const renewed = newVersion(clock);
    // Changes the stored object in place. A key with the value undefined overwrites the old value,
    // which the routes use to clear a contact, while a missing key keeps it. The new version comes
    // last, so `changes` can't set it.
    Object.assign(site, changes, renewed);
    return answerWith({ ...more, ...renewed });
  };

  const add = ({ var: { account } }: Context, site: Place & Partial<LocalSite>) => {
    const version = newVersion(clock);
    const Id = cloud.newId();
    // Id, version and owner are spread or set after the site, so values of the same name in `site`
    // have no effect.
    localSites.push({ ...site, ...version, Id, OwnerId: account.id });
    return answerWith({ Id, ...version });
  };

  return new Hono()
    .get('/v1/local/sites', (context) => {
      // The parameter is written `userid` here, all in lower case, and the strict object rejects
      // any other spelling.
      const { userid } = readQuery(context, z.strictObject({ userid: numeric.optional() }));
      const ownerId = ownerMeant(cloud, context.var.account, userid);
      if (!ownerId) return refused(63, 'not your customer', 403);
      // The devices, with their board users and backups, are left out of the overview. The route
      // for a single site sends them.
      return answerWith(localSites.filter(ownedBy(ownerId)).map(({ LocalDevices, ...site }) => site));
    })
    .post('/v1/local/sites', async (context) => add(context, await readBody(context, siteRequest)))
    .post('/v1/local/sites/sync', async (context) => {
      const { Version, Localsite } = await readBody(context, upload);
      const { Id, Localdevices, ...sent } = Localsite;
      // A contact is optional, but one that is sent has to belong to the account. The check comes
      // before ids are given out and before anything is stored.
      if (sent.LocaluserId !== undefined && !hasContact(context, sent.LocaluserId)) {
        return refused(64, 'contact not found', 404);
      }
      // Each upload replaces the whole device list, and its devices get new ids even if the site
      // is known. An id from before the upload is therefore no longer valid afterwards.
      const LocalDevices = Localdevices?.map((device) => ({ ...device, Id: cloud.newId(), Flags: 0 }));
      // The undefined comes first so that a contact in `sent` replaces it. Without one the key
      // remains, and `change` clears the old contact: a site with contact 302 has none after an
      // upload that leaves it out.
      const site = { LocaluserId: undefined, ...sent, LocalDevices };
      // For a known site the id goes back as `more`, so both branches answer with an id and a
      // version.
      return Id === undefined ? add(context, site) : change(context, Id, Version, site, { Id });
    })
    .post('/v1/local/sites/assign', async (context) => {
      const association = z.strictObject({ LocalsiteId: z.int(), LocaluserId: z.int(), Version: z.string() });
      const { LocalsiteId, LocaluserId, Version } = await readBody(context, association);
      if (!hasContact(context, LocaluserId)) return refused(64, 'contact not found', 404);
      // Only the contact is passed on, so the other details stay, but the site still gets a new
      // version.
      return change(context, LocalsiteId, Version, { LocaluserId });
    })
    .delete('/v1/local/sites/:siteId{[0-9]+}/unassign', (context) => {
      const { version } = readQuery(context, z.strictObject({ version: z.string() }));
      // Passes the key with undefined instead of leaving it out, because `Object.assign` would
      // otherwise keep the contact.
      return change(context, Number(context.req.param('siteId')), version, { LocaluserId: undefined });
    })
    .get('/v1/local/sites/:siteId{[0-9]+}', (context) => {
      const site = find(context, Number(context.req.param('siteId')));
      if (!site) return refused(64, 'site not found', 404);
      // The version pair stands beside the site in the answer, not inside it. The rest includes
      // the devices.
      const { Version, UpdatedAt, ...LocalSite } = site;
      return answerWith({ Version, UpdatedAt, LocalSite });
    })
    .patch('/v1/local/sites/:siteId{[0-9]+}', async (context) => {
      // Splits off the version, which is only compared. `change` writes a new one with the
      // remaining fields.
      const { Version, ...place } = await readBody(context, siteRequest.extend({ Version: z.string() }));
      return change(context, Number(context.req.param('siteId')), Version, place);
    })
    .delete('/v1/local/sites/:siteId{[0-9]+}', (context) => {
      const { version } = readQuery(context, z.strictObject({ version: z.string() }));
      const site = find(context, Number(context.req.param('siteId')));
      if (!site) return refused(64, 'site not found', 404);
      // Deleting repeats the checks of `change` because there is no site left to renew, and the
      // answer carries no version.
      if (site.Version !== version) return outdated();
      removeFrom(localSites, ({ Id }) => Id === site.Id);
      return answerWith({});
    })

    .get('/v1/local/migrate', ({ var: { account } }) =>
      answerWith({ NewUpdates: olderLocalSites.some(ownedBy(account.id)) }),
    )
    .post('/v1/local/migrate', ({ var: { account } }) => {
      // The sites have to be copied before they are removed, since the filter reads
      // `olderLocalSites`; the other way round they would be lost. They keep their ids and
      // versions. A second call finds nothing and changes nothing.
      localSites.push(...olderLocalSites.filter(ownedBy(account.id)));
      removeFrom(olderLocalSites, ownedBy(account.id));
      return answerWith({});
    })
    .get('/v1/local/data/versions', ({ var: { account } }) =>
      answerWith({
        LocalSites: localSites
          .filter(ownedBy(account.id))
          .map(({ Id, Version, UpdatedAt }) => ({ LocalsiteId: Id, Version, UpdatedAt })),
        LocalUsers: listVersions.current(account.id, 'contacts'),
        Templates: listVersions.current(account.id, 'templates'),
        BoardusersLists: listVersions.current(account.id, 'boardusersLists'),
      }),
    );
};
