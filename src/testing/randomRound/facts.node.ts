/*
 * Describes the contents of the simulated cloud and of the phone in one common form, so that the
 * two can be compared. The cloud's records are read directly, the phone's from the Redux state and
 * the files on the simulated disk. Both ways end in `siteItem` and `entryItem`, which alone decide
 * the keys and texts of the facts. A field added for one side only would therefore make equal data
 * look different.
 */
import type { Cloud } from '../../../simulator/cloud/cloud';
import type { LocalSite } from '../../../simulator/cloud/localSites';
import { authSelectors } from '../../account';
import type { RootState } from '../../app/store';
import { installationsSelectors } from '../../domain/installations';
import type { Installation } from '../../domain/records/installations';
import { technicianQiroKeySelectors } from '../../local/qiroKey';
import { userFolderOf } from '../../operations/files/userFolder';
import { getLocalInstallations } from '../../operations/sync/sync.selectors';
import { FILES, tableOf } from './disk.node';

// Identifiers change during the synchronisation, so an item is recognised by the first word of its name, its tag. The
// contents of an installation or a list entry are written as facts: "site1/device2/backup3" is called "backup3 v7".

export type Facts = Map<string, string>;

/** An installation, a contact, a template or a list of board users */
export type Item = { id: number; tag: string; facts: Facts };

/**
 * "backup3 v7" gives "backup3"; a missing name gives an empty tag. Names that should stay apart
 * need different first words.
 */
export const tagOf = (name?: string | null) => name?.split(' ')[0] ?? '';

type Named = { name?: string | null };
/**
 * The shape into which devices from either side are brought before their facts are written.
 */
type Device = Named & { boardUsers: Named[]; backups: Named[]; inputs: string[]; settings: [number, unknown][] };

/**
 * A site "site1 v2" with a device "device2 v1" and the setting [5, 1] gives "site1" → "site1 v2",
 * "site1/device2" → "device2 v1" and "site1/device2/setting5" → "1". Keys are unique, so of two
 * devices with the same tag the later one overwrites the name.
 */
const siteItem = (id: number, name: string, contact: string | undefined, devices: Device[]): Item => {
  const tag = tagOf(name);
  const facts: Facts = new Map([[tag, name]]);
  // A site without a contact gets no such fact, so a lost contact shows as a missing key.
  if (contact) facts.set(`${tag}/contact`, contact);
  for (const device of devices) {
    const key = `${tag}/${tagOf(device.name)}`;
    facts.set(key, String(device.name));
    // Board users and backups share one level of keys, so their tags must differ within a device.
    for (const part of [...device.boardUsers, ...device.backups])
      facts.set(`${key}/${tagOf(part.name)}`, `${part.name}`);
    for (const [regId, value] of device.settings) facts.set(`${key}/setting${regId}`, String(value));
    // The labels are joined in their order, so the same inputs in another order count as a change.
    if (device.inputs.length) facts.set(`${key}/inputs`, device.inputs.join());
  }
  return { id, tag, facts };
};

/**
 * The contents become one text: an array of "a" and "b" is written "a,b", an empty one as an empty
 * text, and missing contents as "undefined".
 */
const entryItem = (id: number, name: string | undefined, contents: unknown): Item => {
  const tag = tagOf(name);
  return {
    id,
    tag,
    facts: new Map([
      [tag, String(name)],
      [`${tag}/contents`, String(contents)],
    ]),
  };
};

const named = ({ Name }: { Name?: string | null }) => ({ name: Name });

/**
 * Names only the fields that are read, so that both the cloud's devices and the phone's intercoms
 * fit.
 */
type WireDevice = Pick<NonNullable<LocalSite['LocalDevices']>[number], 'Safetyinputs' | 'Settings'> &
  Record<'Boardusers' | 'Backups', { Name?: string | null }[]> & { Name?: string };

const wireDevice = (device: WireDevice): Device => ({
  name: device.Name,
  boardUsers: device.Boardusers.map(named),
  backups: device.Backups.map(named),
  inputs: device.Safetyinputs.WiredLabels,
  settings: device.Settings.map(({ RegId, Value }) => [RegId, Value]),
});

/**
 * The contact is written by first name, because its identifier may differ between phone and cloud.
 */
export const siteInCloud = ({ contacts }: Cloud, { Id, Name, LocaluserId, LocalDevices = [] }: LocalSite) =>
  siteItem(Id, Name, contacts.find(({ id }) => id === LocaluserId)?.firstName, LocalDevices.map(wireDevice));

/**
 * Sites spell their owner `OwnerId`, the other kinds `ownerId`, hence the two filters. Items keep
 * the order of their source, so match them by tag and not by position.
 */
export const itemsInCloud = (cloud: Cloud, accountId: number) => {
  const isOwn = ({ ownerId }: { ownerId: number }) => ownerId === accountId;
  return [
    ...cloud.localSites.filter(({ OwnerId }) => OwnerId === accountId).map((site) => siteInCloud(cloud, site)),
    ...cloud.contacts.filter(isOwn).map((one) => entryItem(one.id, `${one.firstName} ${one.lastName}`, one.phone)),
    ...cloud.templates.filter(isOwn).map((one) => entryItem(one.id, one.name, Object.values(one.settings))),
    ...cloud.boardUserLists.filter(isOwn).map((one) =>
      entryItem(
        one.id,
        one.name,
        one.boardUsers.map(({ Name }) => Name),
      ),
    ),
  ];
};

/** Reads the disk directly, not through the code under test. */
const recordsIn = <Stored>(state: RootState, start: string): Stored[] =>
  [...tableOf(FILES)]
    .filter(([path]) => path.startsWith(`${userFolderOf(state)}/${start}`) && path.endsWith('.json'))
    .map(([, text]) => JSON.parse(String(text)));

/**
 * The slash after the identifier matters: without it, device 1 would also get the backups of
 * device 12.
 */
export const backupsOnPhone = (state: RootState, deviceId: number) =>
  recordsIn<{ id: number; name: string }>(state, `backups/${deviceId}/`);

/**
 * Devices are gathered from selectors and backup files, while intercoms already have the cloud's
 * field names and go through `wireDevice`. Both end up under the same kind of key.
 */
const siteOnPhone = (state: RootState, { id, name, localUserId, devices = [], intercoms = [] }: Installation) =>
  siteItem(id, name, authSelectors.getContacts(state)?.find((contact) => contact.id === localUserId)?.firstName, [
    ...devices.map(
      (device): Device => ({
        name: device.name,
        boardUsers: installationsSelectors.getTransmitters(state, device.id),
        backups: backupsOnPhone(state, device.id),
        inputs: (installationsSelectors.getAutomationSafetyInputs(state, device.id) ?? []).flatMap(({ safetyInputs }) =>
          safetyInputs.map((input) => input.name),
        ),
        settings: technicianQiroKeySelectors
          .getAutomationParamsSettingsDataForSync(state, device.id)
          .map(({ regId, value }) => [regId, value]),
      }),
    ),
    ...intercoms.map(wireDevice),
  ]);

/**
 * Without user information the three lists are empty, but the local installations are still read.
 */
export const itemsOnPhone = (state: RootState) => {
  const { contacts = [], templates = [], boardusersLists = [] } = authSelectors.getUserInfo(state) ?? {};
  // The dot after the identifier keeps list 1 apart from list 12. Without a file the result is
  // `undefined`, which `entryItem` writes differently from an empty list.
  const namesInFile = (listId: number) =>
    recordsIn<{ boardusers: Named[] }>(state, `exports/owner/bulist.${listId}.`)[0]?.boardusers.map(({ name }) => name);
  return [
    ...getLocalInstallations(state).map((site) => siteOnPhone(state, site)),
    ...contacts.map((one) => entryItem(one.id, `${one.firstName} ${one.lastName}`, one.phone)),
    ...templates.map((one) =>
      entryItem(
        one.id,
        one.name,
        one.settingsData?.map(({ value }) => value),
      ),
    ),
    ...boardusersLists.map((one) => entryItem(one.id, one.name, namesInFile(one.id))),
  ];
};
