/*
 * Translates the cloud's answers about local installations, with their capitalised field names,
 * into the app's records. The exported transformers join the result of `outcomeByStatus` with the
 * data they read, and `readVersion` gives versions the same form throughout. The full site
 * document takes the longest path: its intercoms are copied first, the answer is then made
 * readable in place, and only afterwards are devices, board users, safety inputs and backups read
 * from it. That order matters, since the copies must hold the texts as they arrived.
 */
import type { AxiosResponse } from 'axios';
import { SafetyInputsCategoriesList } from '../domain/enumerations/automations';
import { CategoryDevice } from '../domain/enumerations/devices';
import { generateRandomId } from '../domain/installations/newInstallation';
import { makeReadable } from '../domain/readable';
import type { LocalBackup, RegisterSetting } from '../domain/records/backups';
import type { BoardUserEntry } from '../domain/records/boardUsers';
import type {
  ConnectedAutomation,
  DeviceToUpload,
  Installation,
  LocalDevice,
  LocalSiteData,
} from '../domain/records/installations';
import type { DataVersion, LocalDataVersions, LocalSiteVersion } from '../domain/records/versions';
import { outcomeByStatus, type VersionedBody, withIdentifier } from './answers';
import { fieldsOf, textOrNone, type Wire } from './devices/generic.transformers';

/**
 * The cloud calls this field `TypeDesc` and the record calls it `typeDescription`, so
 * `readBoardUser` has to copy it by hand.
 */
type WireBoardUser = Omit<Wire<BoardUserEntry>, 'TypeDescription'> & { TypeDesc?: string };

type WireLabels = { BusLabels?: string[]; RioLabels?: string[]; WiredLabels?: string[] };

type WireBackup = {
  CreatedAt?: string | null;
  Name?: string;
  Note?: string;
  BoardusersData?: WireBoardUser[];
  SafetyinputsData?: WireLabels;
  SettingsData?: Wire<RegisterSetting>[];
};

type WireLocalDevice = {
  Id: number;
  Name?: string;
  Description?: string;
  ModelId: number;
  CategoryId?: number;
  BvqAddress?: number;
  Flags?: unknown;
  ConnectedAutomations?: Pick<Wire<ConnectedAutomation>, 'Name' | 'BvqClassName' | 'BvqItemId'>[];
  Boardusers?: WireBoardUser[];
  Safetyinputs?: WireLabels | null;
  Settings?: Wire<RegisterSetting>[];
  Backups?: WireBackup[];
};

type WireLocalSite = {
  Id: number;
  Name?: string;
  Description?: string;
  Address?: string;
  Latitude?: number;
  Longitude?: number;
  Timezone?: string;
  OwnerId?: number;
  LocaluserId?: number;
};

type VersionedAnswer<Body = unknown> = AxiosResponse<VersionedBody<Body>>;

/**
 * Null and a missing field both become undefined, so the rest of the app has a single form of "no
 * version" to test for.
 */
const readVersion = ({ Version, UpdatedAt }: Wire<DataVersion>): DataVersion => ({
  version: Version ?? undefined,
  updatedAt: UpdatedAt ?? undefined,
});

export const transformerLocalInstallations = (answer: VersionedAnswer<(WireLocalSite & Wire<DataVersion>)[]>) => {
  // A body that is null or empty counts as no installations, and both lists below come out empty.
  // They are built from the same `sites`, so they agree in order, identifiers and versions.
  const sites = answer.data || [];
  return {
    ...outcomeByStatus(answer),
    data: {
      localInstallation: sites.map(
        (site): Installation => ({
          ...fieldsOf(site, 'Id', 'Description', 'Address', 'Latitude', 'Longitude', 'Timezone'),
          name: site.Name ?? '',
          technicianId: site.OwnerId,
          localUserId: site.LocaluserId ?? undefined,
          ...readVersion(site),
          isLocal: true,
        }),
      ),
      localSiteVersion: sites.map((site): LocalSiteVersion => ({ siteId: site.Id, ...readVersion(site) })),
    },
  };
};

/**
 * The new identifier goes out twice: to `withIdentifier` together with the outcome, and as
 * `data.siteId` beside the version that the next edit has to send.
 */
export const transformerCreateNewLocalInstallation = (answer: VersionedAnswer<{ Id: number }>) => ({
  ...withIdentifier(outcomeByStatus(answer), answer.data.Id),
  data: { siteId: answer.data.Id, ...readVersion(answer.data) },
});

export const transformerEditLocalInstallation = (answer: VersionedAnswer) => ({
  ...outcomeByStatus(answer),
  data: readVersion(answer.data),
});

/**
 * A deleted installation has no version left to keep, so the outcome is the whole result.
 */
export const transformerDeleteLocalInstallation = outcomeByStatus;

/**
 * `Code` stays out of the list given to `fieldsOf`: the spread comes after `code`, so a copied
 * value would replace the result of `textOrNone`.
 */
const readBoardUser = (boardUser: WireBoardUser): BoardUserEntry => ({
  code: textOrNone(boardUser.Code),
  ...fieldsOf(
    boardUser,
    'Name',
    'Mode',
    'Type',
    'Used',
    'State',
    'Position',
    'GroupName',
    'Autom1Cmd',
    'Autom2Cmd',
    'Autom3Cmd',
    'Autom4Cmd',
    'DateFrom',
    'DateTo',
  ),
  typeDescription: boardUser.TypeDesc,
});

const readSetting = ({ RegId, Value }: Wire<RegisterSetting>): RegisterSetting => ({ regId: RegId, value: Value });

/**
 * `moment` serves as both identifier and date, so it must already be unique within the device.
 * `safetyinputsData` is present even if the backup has none; its three lists are then undefined,
 * not empty.
 */
const readBackup = (backup: WireBackup, moment: number): LocalBackup => ({
  id: moment,
  date: moment,
  name: backup.Name,
  note: backup.Note,
  boardusersData: backup.BoardusersData?.map(readBoardUser),
  safetyinputsData: {
    bus: backup.SafetyinputsData?.BusLabels,
    rio: backup.SafetyinputsData?.RioLabels,
    wired: backup.SafetyinputsData?.WiredLabels,
  },
  settingsData: backup.SettingsData?.map(readSetting),
});

/**
 * The phone identifies a device's backups by their dates. A backup without a date gets the document's, so that it has
 * the same identifier when the document is read again.
 */
const readBackups = (backups: WireBackup[], documentMoment: number) => {
  // Moments already given to this device's backups. Because a clash is settled by counting
  // upwards, the identifiers depend on the order of the backups in the document.
  const moments = new Set<number>();
  return backups.map((backup) => {
    // `Date.parse` gives NaN for an empty or unreadable text, and `||` then falls back to the
    // document's moment. With dates 1000 and 1000 and a third backup undated in a document of
    // moment 1000, the results are 1000, 1001 and 1002.
    let moment = Date.parse(backup.CreatedAt ?? '') || documentMoment;
    while (moments.has(moment)) moment += 1;
    moments.add(moment);
    return readBackup(backup, moment);
  });
};

/**
 * Ties each list of labels to its category. The keys must match the field names in `WireLabels`,
 * because `readSafetyInputs` looks them up by name.
 */
const LABELLED_CATEGORIES = new Map([
  ['BusLabels', SafetyInputsCategoriesList.BUS],
  ['RioLabels', SafetyInputsCategoriesList.RIO],
  ['WiredLabels', SafetyInputsCategoriesList.WIRED],
]);

const readSafetyInputs = (labels?: WireLabels | null): LocalDevice['safetyInputsData'] =>
  Object.entries(labels ?? {}).flatMap(([key, names]) => {
    // A key that is not in the map, or a list that is null, adds no entry. An empty list still
    // adds its category, with no labels.
    const category = LABELLED_CATEGORIES.get(key);
    return category && names ? [{ category, safetyInputsLabel: [...names] }] : [];
  });

/** Copies of the intercoms by identifier, without `Id` and `Flags`, which the cloud sets itself. */
const intercomsAsReceived = (devices?: (WireLocalDevice | null)[] | null) => {
  const intercoms = new Map<number, DeviceToUpload>();
  for (const device of devices ?? []) {
    // The optional chaining also passes over null entries, whose category reads as undefined.
    if (device?.CategoryId !== CategoryDevice.IntercomSystem) continue;
    const { Id, Flags, ...received } = device;
    // The JSON round trip makes a deep copy. A shallow one would share its nested objects with the
    // answer, and `makeReadable` would change them, too.
    intercoms.set(Id, JSON.parse(JSON.stringify(received)));
  }
  return intercoms;
};

/**
 * A missing `BvqAddress` and 0 both become 1. `drawId` is called once per connected automation,
 * and `parentId` ties each of them to its device. `backups` stays undefined if the cloud sent
 * none, which differs from an empty list.
 */
const readLocalDevice = (device: WireLocalDevice, documentMoment: number, drawId: () => number): LocalDevice => ({
  ...fieldsOf(device, 'Id', 'Name', 'Description', 'ModelId', 'CategoryId', 'Flags'),
  bvqAddress: device.BvqAddress || 1,
  connectedAutomations: device.ConnectedAutomations?.map((automation) => ({
    id: drawId(),
    parentId: device.Id,
    ...fieldsOf(automation, 'Name', 'BvqClassName', 'BvqItemId'),
  })),
  boardusers: device.Boardusers?.map(readBoardUser),
  safetyInputsData: readSafetyInputs(device.Safetyinputs),
  settingsData: device.Settings?.map(readSetting),
  backups: device.Backups ? readBackups(device.Backups, documentMoment) : undefined,
});

/**
 * Expects the answer as the cloud sent it, before `makeReadable`. The cloud has no identifiers for connected
 * automations: they get new ones, which no record of `installations` has.
 */
export const transformerGetLocalSiteData = (
  answer: VersionedAnswer<{ LocalSite: WireLocalSite & { LocalDevices?: WireLocalDevice[] } }>,
  installations: Installation[],
) => {
  const { LocalSite: site } = answer.data;
  // Must run before `makeReadable`, whose return value is not used because it works on the answer
  // itself.
  const intercoms = intercomsAsReceived(site.LocalDevices);
  makeReadable(answer.data);
  const name = site.Name ?? '';
  // A minimal record of the site being read, with the identifiers of its devices. It may not be in
  // `installations` yet, so it is handed to `generateRandomId` along with them.
  const arriving = { id: site.Id, name, devices: site.LocalDevices?.map(({ Id }) => ({ id: Id })) };
  // Falls back to 0 if the document has no readable date; undated backups of one device are then
  // numbered 0, 1, 2 and so on.
  const documentMoment = Date.parse(answer.data.UpdatedAt ?? '') || 0;
  const drawId = () => generateRandomId([...installations, arriving]);
  // Only intercoms get `asReceived`: for other devices `has` gives false, and spreading false adds
  // no field.
  const data: LocalSiteData = {
    ...readVersion(answer.data),
    localSiteData: {
      ...fieldsOf(site, 'Id', 'Description', 'Latitude', 'Longitude', 'Address', 'Timezone', 'OwnerId'),
      name,
      localUserId: site.LocaluserId ?? undefined,
      localDevices: site.LocalDevices?.map((device) => ({
        ...readLocalDevice(device, documentMoment, drawId),
        ...(intercoms.has(device.Id) && { asReceived: intercoms.get(device.Id) }),
      })),
    },
  };
  return { ...outcomeByStatus(answer), data };
};

export const transformerUploadLocalSiteData = (answer: VersionedAnswer<{ Id: number }>) => ({
  ...withIdentifier(outcomeByStatus(answer), answer.data.Id),
  data: { id: answer.data.Id, ...readVersion(answer.data) },
});

/**
 * `newUpdates` sits beside the outcome, not under `data`, and is undefined if the cloud leaves the
 * field out.
 */
export const transformerCheckLocalDataToMigrate = (answer: VersionedAnswer<{ NewUpdates?: boolean }>) => ({
  ...outcomeByStatus(answer),
  newUpdates: answer.data.NewUpdates,
});

export const transformerStartLocalDataMigration = outcomeByStatus;

export const transformerLocalDataVersioning = (
  answer: VersionedAnswer<{
    /**
     * The identifier is called `LocalsiteId` here, but `Id` in the list of installations.
     */
    LocalSites?: (Wire<DataVersion> & { LocalsiteId: number })[];
    LocalUsers: Wire<DataVersion>;
    Templates: Wire<DataVersion>;
    BoardusersLists: Wire<DataVersion>;
  }>,
) => {
  // Only `LocalSites` may be missing, which gives an empty list. The other three are required,
  // because `readVersion` destructures its argument and throws on undefined.
  const data: LocalDataVersions = {
    localSiteVersions: (answer.data.LocalSites ?? []).map((site) => ({
      siteId: site.LocalsiteId,
      ...readVersion(site),
    })),
    localUsersVersion: readVersion(answer.data.LocalUsers),
    templatesVersion: readVersion(answer.data.Templates),
    boardusersListsVersion: readVersion(answer.data.BoardusersLists),
  };
  return { ...outcomeByStatus(answer), data };
};
