/*
 * Converts a local installation between the cloud's document, the store's records and the upload
 * payload. The reading functions each take the whole document and go through `localDevicesOf`, so
 * they agree on which devices count and in which order, and their results are joined by device id.
 * For an upload, `getPayloadLocalSiteDataToUpload` first collects the backups and then lets
 * `toHeldDevice` add what the store has on each device. Both a held device and a received one end
 * in `toDevice`, and that common form is what makes their fingerprints comparable. The store's
 * state is an argument that is only read here.
 */
import type { RootState } from '../../app/store';
import { warning } from '../../platform/logger';
import { transformedSafetiesInFlatArray } from '../automations/safetyInputs';
import { type DeviceModels, findDeviceModelByBoardName, getDeviceModelByModelId } from '../devices/modelCatalogue';
import { SafetyInputsCategoriesList, SafetyInputsEnabled, SafetyInputsState } from '../enumerations/automations';
import { CategoryDevice } from '../enumerations/devices';
import { fingerprintOf } from '../fingerprint';
import type { LocalBackup, RegisterSetting } from '../records/backups';
import type { BoardUserEntry } from '../records/boardUsers';
import type {
  DeviceToUpload,
  DeviceTreeNode,
  Installation,
  LocalDevice,
  LocalSiteData,
  LocalSiteDataUploadPayload,
  SiteDevice,
} from '../records/installations';
import type { Contact } from '../records/people';
import { addToRoot, parseDeviceTreeToDevices } from './deviceTree';

// The cloud keeps one document for each local installation. This module splits it into the store's records, and builds
// it again for an upload.

const isIntercom = ({ categoryId }: LocalDevice) => categoryId === CategoryDevice.IntercomSystem;

/**
 * A document without `localDevices` gives an empty list. Positions counted on this list skip
 * intercoms: for an intercom followed by devices 11 and 13, device 11 has place 0 and device 13
 * place 1.
 */
const localDevicesOf = ({ localSiteData }: LocalSiteData) =>
  localSiteData.localDevices?.filter((device) => !isIntercom(device)) ?? [];

/**
 * The device is kept after the warning. Its node takes the category from the model catalogue, so
 * the category reported here does not reach the installation's devices.
 */
const warnOfUnknownCategory = ({ categoryId }: LocalDevice) => {
  if (categoryId !== CategoryDevice.Automation)
    warning({
      file: 'update-device-data',
      functionName: 'getLocalInstallationFromLocalSiteData',
      message: `Device with category id ${categoryId} unknown`,
    });
};

/**
 * Builds a node directly below the site, so `SiteId` and `ParentId` are the same. Category, class
 * and board come from the catalogue through the model id: model 200 with class 1 and board 4 gives
 * just these values. For a model that is not found, the category falls back to automation and
 * class and board stay undefined.
 */
const toTreeNode = (
  { id, name, description, modelId, bvqAddress, connectedAutomations }: LocalDevice,
  site: LocalSiteData['localSiteData'],
  models: DeviceModels | undefined,
): DeviceTreeNode => {
  const model = getDeviceModelByModelId(models, modelId);
  return {
    Id: id,
    Name: name,
    Description: description,
    SiteId: site.id,
    ModelId: modelId,
    ParentId: site.id,
    CategoryId: model?.categoryId ?? CategoryDevice.Automation,
    KeyCode: '',
    MappedId: 0,
    ModelName: '',
    OwnerId: site.ownerId,
    IconName: '',
    bvqAddress,
    automationClass: model?.boardClass,
    automationBoardId: model?.boardId,
    connectedAutomations: connectedAutomations?.map((connected) => {
      // A connected automation is matched by its board name, as no model id is read from it. With
      // 'SWG24' listed as class 2 and board 5, the entry gets these two values; an unknown name
      // leaves both undefined. They are written after the spread and so replace fields of the same
      // name.
      const board = findDeviceModelByBoardName(models, connected.bvqClassName);
      return { ...connected, class: board?.boardClass, boardId: board?.boardId };
    }),
    Children: [],
  };
};

/** The inventory for devices in the order of the cloud's document, with their backups. */
export const inventoryOf = (devices: { deviceId: number; backups?: LocalBackup[] }[]): Installation['inventory'] =>
  Object.fromEntries(
    devices.map(({ deviceId, backups = [] }, placeInCloud) => [
      deviceId,
      { backupIds: backups.map(({ id }) => id), placeInCloud },
    ]),
  );

/**
 * An upload and the document that the cloud returns for it have the same fingerprint. It leaves out the dates of the
 * backups: one that has no date in the cloud gets another with each version.
 */
export const fingerprintOfDevices = (devices: DeviceToUpload[] = []) =>
  fingerprintOf(
    devices.map((device) => ({
      ...device,
      BvqAddress: device.BvqAddress || 1,
      Backups: device.Backups?.map(({ CreatedAt, ...backup }) => backup),
    })),
  );

/**
 * Builds the installation record alone. Board users, safety inputs and settings come from the
 * separate functions below, which the caller has to apply to the same document.
 */
export const getLocalInstallationFromLocalSiteData = (document: LocalSiteData, state: RootState): Installation => {
  const { localSiteData: site, version, updatedAt } = document;
  // Collects the received form of the devices that carry one. The upload appends these entries
  // unchanged, so data that is not converted into nodes still returns to the cloud.
  const intercoms = site.localDevices?.flatMap(({ asReceived }) => asReceived ?? []);
  localDevicesOf(document).forEach(warnOfUnknownCategory);
  // One list of nodes feeds both `devicesTree` and `devices`, which keeps the two in agreement.
  const nodes = localDevicesOf(document).map((device) =>
    toTreeNode(device, site, state.installations.deviceModels.data),
  );
  // The three offline marks are false because the record reflects the cloud's state. Without nodes
  // the tree is undefined rather than an empty root. The fingerprint covers the complete
  // `localDevices`, intercoms included, while the nodes and the inventory leave them out.
  // `intercoms` is added just when there are some, so its absence means none.
  return {
    id: site.id,
    name: site.name,
    description: site.description,
    address: site.address,
    latitude: site.latitude,
    longitude: site.longitude,
    timezone: site.timezone,
    userId: site.ownerId,
    localUserId: site.localUserId,
    version,
    updatedAt,
    isLocal: true,
    createdOffline: false,
    editedOffline: false,
    deletedOffline: false,
    devicesTree: nodes.length ? addToRoot(undefined, ...nodes) : undefined,
    devices: nodes.map(parseDeviceTreeToDevices),
    inventory: inventoryOf(getBackupsFromLocalSiteData(document)),
    devicesInCloud: fingerprintOfDevices(site.localDevices?.map(toUploadedDevice)),
    ...(!!intercoms?.length && { intercoms }),
  };
};

/**
 * The document has nothing but labels for the inputs, so the other fields get fixed starting
 * values and the position is the index of the label: ['Left', 'Right'] gives positions 0 and 1. A
 * device with no categories keeps its entry, with an empty list.
 */
export const getAutomationSafetyCategoryListFromLocalSiteData = (document: LocalSiteData) =>
  localDevicesOf(document).map(({ id, safetyInputsData }) => ({
    deviceId: id,
    safetyInputsCategory: safetyInputsData.map(({ category, safetyInputsLabel }) => ({
      category,
      safetyInputs: safetyInputsLabel.map((name, position) => ({
        enabled: SafetyInputsEnabled.DISABLED,
        name,
        position,
        state: SafetyInputsState.OK,
      })),
    })),
  }));

/** An empty list gets no version: its board may never have been read. */
export const getTransmittersListFromLocalSiteData = (document: LocalSiteData) =>
  localDevicesOf(document).flatMap(({ id, boardusers }) =>
    boardusers
      ? {
          deviceId: id,
          transmitters: boardusers.map((boardUser) => ({ ...boardUser, automationId: id })),
          version: boardusers.length ? 0 : undefined,
        }
      : [],
  );

/**
 * A device without settings keeps its entry, with an undefined `setting`.
 */
export const getAutomationParamsFromLocalSiteData = (document: LocalSiteData) =>
  localDevicesOf(document).map(({ id, settingsData }) => ({ deviceId: id, setting: settingsData }));

/**
 * Each backup is copied with the id of its device, which it needs once it is separated from the
 * document. Undefined backups stay undefined here; `inventoryOf` is what turns them into an empty
 * list.
 */
export const getBackupsFromLocalSiteData = (document: LocalSiteData) =>
  localDevicesOf(document).map(({ id, backups }) => ({
    deviceId: id,
    backups: backups?.map((backup) => ({ ...backup, localdeviceId: id })),
  }));

/**
 * Picks the fields one by one, so others, such as the `automationId` added on reading, do not get
 * into the payload or the fingerprint. Fields that are undefined disappear when the payload
 * becomes JSON.
 */
export const toBoardUser = (boardUser: BoardUserEntry) => ({
  Code: boardUser.code,
  Name: boardUser.name,
  Mode: boardUser.mode,
  Type: boardUser.type,
  Used: boardUser.used,
  State: boardUser.state,
  Position: boardUser.position,
  TypeDesc: boardUser.typeDescription,
  GroupName: boardUser.groupName,
  Autom1Cmd: boardUser.autom1Cmd,
  Autom2Cmd: boardUser.autom2Cmd,
  Autom3Cmd: boardUser.autom3Cmd,
  Autom4Cmd: boardUser.autom4Cmd,
  DateFrom: boardUser.dateFrom,
  DateTo: boardUser.dateTo,
});

/**
 * Asks `namesOf` once for each category and replaces a missing answer with an empty list, so the
 * three label lists are present in each result. Labels for rio alone, ['Left'], give that list in
 * `RioLabels` and empty ones for bus and wired.
 */
const toSafetyInputs = (namesOf: (category: SafetyInputsCategoriesList) => string[] | undefined) => ({
  BusLabels: namesOf(SafetyInputsCategoriesList.BUS) ?? [],
  RioLabels: namesOf(SafetyInputsCategoriesList.RIO) ?? [],
  WiredLabels: namesOf(SafetyInputsCategoriesList.WIRED) ?? [],
});

/**
 * Drops the remaining fields, such as `edited`, which describe the setting on the phone. A value
 * of 0 is kept.
 */
const toSetting = ({ regId, value }: RegisterSetting) => ({ RegId: regId, Value: value });

/**
 * `date` is in milliseconds: 1000 becomes 1970-01-01T00:00:01.000Z. `toISOString` throws a
 * RangeError for an invalid date, which would stop the whole conversion. Absent board users become
 * an empty list, but absent settings stay undefined and are thus omitted from the JSON.
 */
const toBackup = (backup: LocalBackup): DeviceToUpload['Backups'][number] => ({
  Name: backup.name,
  Note: backup.note,
  CreatedAt: new Date(backup.date).toISOString(),
  BoardusersData: (backup.boardusersData ?? []).map(toBoardUser),
  SafetyinputsData: toSafetyInputs((category) => backup.safetyinputsData?.[category]),
  SettingsData: backup.settingsData?.map(toSetting),
});

/**
 * The parts of a device that the store and the document keep in different shapes. Each source
 * brings them into this form for `toDevice`.
 */
type DeviceData = {
  boardUsers?: BoardUserEntry[];
  /**
   * A function rather than a list, because the store has a flat list of inputs and the document
   * has labels grouped by category. Undefined means that the category is absent.
   */
  labelsOf: (category: SafetyInputsCategoriesList) => string[] | undefined;
  settings?: RegisterSetting[];
  backups?: LocalBackup[];
};

/**
 * The single place where the uploaded form of a device is defined. A field added here changes the
 * fingerprint too, so it has to be obtainable from the store as well as from the document.
 * Connected automations are reduced to three fields, which removes the class and board that
 * `toTreeNode` added. The defaults for the lists apply to undefined, not to null.
 */
const toDevice = (
  device: Omit<SiteDevice, 'id'>,
  { boardUsers = [], labelsOf, settings = [], backups = [] }: DeviceData,
): DeviceToUpload => ({
  Name: device.name,
  Description: device.description,
  ModelId: device.modelId,
  CategoryId: device.categoryId,
  BvqAddress: device.bvqAddress,
  ConnectedAutomations: (device.connectedAutomations ?? []).map(({ name, bvqClassName, bvqItemId }) => ({
    Name: name,
    BvqClassName: bvqClassName,
    BvqItemId: bvqItemId,
  })),
  Boardusers: boardUsers.map(toBoardUser),
  Safetyinputs: toSafetyInputs(labelsOf),
  Settings: settings.map(toSetting),
  Backups: backups.map(toBackup),
});

/**
 * Looks up board users, safety inputs and settings in the store by the device's id. The backups
 * are passed in because they are read asynchronously, and this function is synchronous.
 */
const toHeldDevice = (device: SiteDevice, backups: LocalBackup[], state: RootState) => {
  const { allTransmittersData, automationSafetyInputs } = state.installations;
  const safetyInputs = transformedSafetiesInFlatArray(automationSafetyInputs.data[device.id] ?? []);
  return toDevice(device, {
    boardUsers: allTransmittersData.transmitters.data[device.id],
    // The flat list keeps its order within a category: wired inputs 'Photocell' and 'Edge' and a
    // bus input 'Loop' give ['Photocell', 'Edge'] for wired, ['Loop'] for bus and an empty list
    // for rio.
    labelsOf: (category) => safetyInputs.filter((input) => input.category === category).map(({ name }) => name),
    settings: state.technician_qiro_key.automationParams.settingsDataForSync[device.id],
    backups,
  });
};

/** A device of the cloud's document in the form in which it was uploaded */
const toUploadedDevice = (device: LocalDevice) =>
  device.asReceived ??
  toDevice(device, {
    boardUsers: device.boardusers,
    // Takes the first entry of the category; a category without an entry gives undefined, which
    // `toSafetyInputs` turns into an empty list.
    labelsOf: (category) => device.safetyInputsData.find((one) => one.category === category)?.safetyInputsLabel,
    settings: device.settingsData,
    backups: device.backups,
  });

/** The contact that an installation belongs to. A deleted one counts as none, which only the whole address book tells. */
export const contactOf = ({ localUserId }: Pick<Installation, 'localUserId'>, state: RootState) => {
  const { contacts, listsToFetch } = state.auth.user.data ?? {};
  // Contacts that are still to be fetched prove nothing, so the identifier is then kept. It is
  // also kept while `contacts` is undefined. A loaded but empty list does count as proof, since
  // `every` is true for it. With contact 7 alone in the list, 8 is gone and 7 stays.
  const isGone = !listsToFetch?.includes('contacts') && contacts?.every(({ id }: Contact) => id !== localUserId);
  // A null identifier becomes undefined too, so that JSON leaves the field out instead of sending
  // null.
  return isGone ? undefined : (localUserId ?? undefined);
};

/** The document of a local installation for its upload. `getBackups` reads a device's backups from the phone. */
export const getPayloadLocalSiteDataToUpload = async (
  installation: Installation,
  state: RootState,
  getBackups: (deviceId: number) => Promise<LocalBackup[]>,
): Promise<LocalSiteDataUploadPayload> => {
  // Filled in the order of the devices, since the backups are matched to them by index below.
  const backups: LocalBackup[][] = [];
  // The reads run one after the other. If one of them fails, the whole call rejects and no payload
  // with missing backups is produced.
  for (const { id } of installation.devices ?? []) backups.push(await getBackups(id));

  // Stays undefined when the installation has no `devices`, which is different from an empty list:
  // `Localdevices` is then omitted unless there are intercoms to send.
  const devices = installation.devices?.map((device, index) => toHeldDevice(device, backups[index], state));
  // An installation created offline is sent without its id, because that id was made up on the
  // phone. A missing version is sent as an empty string. Intercoms follow the other devices in the
  // form in which they were received.
  return {
    Force: false,
    Version: installation.version ?? '',
    Localsite: {
      Id: installation.createdOffline ? undefined : installation.id,
      Name: installation.name,
      Description: installation.description,
      Latitude: installation.latitude,
      Longitude: installation.longitude,
      Address: installation.address,
      Timezone: installation.timezone,
      LocaluserId: contactOf(installation, state),
      Localdevices: installation.intercoms ? [...(devices ?? []), ...installation.intercoms] : devices,
    },
  };
};
