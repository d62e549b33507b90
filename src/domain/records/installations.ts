import type { SafetyInputsCategoriesList } from '../enumerations/automations';
import type { LocalBackup, RegisterSetting } from './backups';
import type { Transmitter } from './boardUsers';

/** An automation behind another one's board. */
export type ConnectedAutomation = {
  id: number;
  /** The device that it sits behind */
  parentId?: number;
  name?: string;
  /** The name of its board */
  bvqClassName?: string;
  /** One of `BvqItemIdEnum` */
  bvqItemId: number;
  createdAt?: string;
  updatedAt?: string;
  class?: number;
  boardId?: number;
};

/** A device in its installation's flat list. */
export type SiteDevice = {
  id: number;
  name?: string;
  description?: string;
  /** Null, like `rootId`, for a gateway that hangs from no other */
  parentId?: number | null;
  rootId?: number | null;
  siteId?: number | null;
  modelId?: number;
  modelName?: string;
  modelDescription?: string;
  /** One of `CategoryDevice` */
  categoryId?: number;
  keyCode?: string;
  mappedId?: number;
  iconName?: string;
  ownerId?: number;
  firstName?: string;
  lastName?: string;
  registryId?: number;
  remotesMax?: number;
  engagements?: number;
  manageDevice?: string;
  createdAt?: string;
  updatedAt?: string;
  automationBoardId?: number;
  automationClass?: number;
  bvqAddress?: number;
  connectedAutomations?: ConnectedAutomation[];
};

/** A device in its installation's tree, with the cloud's names. A root made on the phone has the `Id` 0. */
export type DeviceTreeNode = {
  Id: number;
  Name?: string;
  Description?: string;
  SiteId?: number | null;
  ModelId?: number;
  ParentId?: number | null;
  /** One of `CategoryDevice` */
  CategoryId?: number;
  KeyCode?: string;
  MappedId?: number;
  ModelName?: string;
  OwnerId?: number;
  IconName?: string;
  bvqAddress?: number;
  automationClass?: number;
  automationBoardId?: number;
  connectedAutomations?: ConnectedAutomation[];
  Children?: DeviceTreeNode[];
};

export type Installation = {
  id: number;
  name: string;
  description?: string;
  address?: string;
  /** Null, like `longitude`, where the cloud knows no position */
  latitude?: number | null;
  longitude?: number | null;
  timezone?: string;
  technicianId?: number | null;
  /** The owner */
  userId?: number;
  /** The contact of the address book that it is filed under */
  localUserId?: number | null;
  user?: {
    id?: number;
    username?: string;
    email?: string;
    firstName?: string;
    lastName?: string;
    technicianCode?: string;
  };
  devices?: SiteDevice[];
  devicesTree?: DeviceTreeNode;
  // Only in local installations
  isLocal?: boolean;
  version?: string;
  updatedAt?: string;
  createdOffline?: boolean;
  editedOffline?: boolean;
  deletedOffline?: boolean;
  /** Uploaded and not downloaded since: the cloud knows its devices under other identifiers. */
  awaitsDownload?: boolean;
  /** The version that it had when a logout deleted its backups. It counts as outdated until they are back. */
  forgottenVersion?: string;
  /** By the identifiers of its devices */
  inventory?: Record<number, DeviceInventory>;
  /** The fingerprint of the devices in the cloud's document that the phone's copy is based on */
  devicesInCloud?: string;
  /** What was sent against a version of the cloud. As long as that version is held, no answer was heard. */
  sentChanges?: { version: string; changes: SentChange[] };
  /** The fingerprint of the work that waited for its upload when the deletion was sent */
  workAtDeletion?: string;
  /** Never shown, and uploaded as they were received: an upload without them would delete them in the cloud. */
  intercoms?: DeviceToUpload[];
};

/** A local installation as the cloud has it if it has taken a change that the phone sent. */
export type SentChange = {
  /** The fingerprint of all but the contact */
  contents: string;
  localUserId?: number | null;
  /** Only of an upload: the phone's devices in the order in which the cloud has them */
  deviceIds?: number[];
};

/** What the phone should have of a device in a local installation. */
export type DeviceInventory = {
  backupIds: number[];
  /** Among the devices of the cloud's document, intercoms not counted. None before its first upload. */
  placeInCloud?: number;
};

export type InstallationFilters = {
  supportRequest?: boolean;
  connectionType?: { id: string; text: string };
  automationNumber?: string;
  /** Handed over to the customer */
  isAdministrator?: boolean;
  /** Filed under a contact */
  isAssociated?: boolean;
};

/** The place and the names of an installation, as a new or a changed one is sent. */
export type SiteRequest = {
  Name: string;
  Description: string;
  Address: string;
  Latitude: number;
  Longitude: number;
  Timezone: string;
};

/** An installation on its way to another owner. */
export type TransferRequest = {
  id: number;
  ownerId?: number;
  invitedEmail?: string;
  firstName?: string;
  lastName?: string;
  siteId?: number;
  siteName?: string;
  accepted?: boolean;
};

export type TransferInstallationRequest = {
  Email: string;
  FirstName: string;
  LastName: string;
  SiteId: number;
};

/** A device in the cloud's document of a local installation. */
export type LocalDevice = {
  id: number;
  name?: string;
  description?: string;
  modelId: number;
  /** One of `CategoryDevice` */
  categoryId?: number;
  bvqAddress: number;
  flags?: unknown;
  connectedAutomations?: ConnectedAutomation[];
  boardusers?: Transmitter[];
  safetyInputsData: { category: SafetyInputsCategoriesList; safetyInputsLabel: string[] }[];
  settingsData?: RegisterSetting[];
  backups?: LocalBackup[];
  /** Only of an intercom */
  asReceived?: DeviceToUpload;
};

/** The cloud's document of a local installation. */
export type LocalSiteData = {
  version?: string;
  updatedAt?: string;
  localSiteData: {
    id: number;
    name: string;
    description?: string;
    latitude?: number;
    longitude?: number;
    address?: string;
    timezone?: string;
    ownerId?: number;
    localUserId?: number;
    localDevices?: LocalDevice[];
  };
};

type BoardUserToUpload = {
  Code?: string;
  Name?: string | null;
  Mode?: number;
  Type?: number;
  Used?: boolean;
  State?: number;
  Position?: number;
  TypeDesc?: string;
  GroupName?: string;
  Autom1Cmd?: number | null;
  Autom2Cmd?: number | null;
  Autom3Cmd?: number | null;
  Autom4Cmd?: number | null;
  DateFrom?: string | null;
  DateTo?: string | null;
};

type SafetyInputsToUpload = { BusLabels: string[]; RioLabels: string[]; WiredLabels: string[] };

type SettingToUpload = { RegId: number; Value: number | string };

export type DeviceToUpload = {
  Name?: string;
  Description?: string;
  ModelId?: number;
  CategoryId?: number;
  BvqAddress?: number;
  ConnectedAutomations: { Name?: string; BvqClassName?: string; BvqItemId: number }[];
  Boardusers: BoardUserToUpload[];
  Safetyinputs: SafetyInputsToUpload;
  Settings: SettingToUpload[];
  Backups: {
    Name?: string;
    Note?: string;
    /** ISO 8601 in UTC */
    CreatedAt: string;
    BoardusersData: BoardUserToUpload[];
    SafetyinputsData: SafetyInputsToUpload;
    SettingsData?: SettingToUpload[];
  }[];
};

/** The same document on its way up, where some keys are spelled differently. */
export type LocalSiteDataUploadPayload = {
  Force: false;
  Version: string;
  Localsite: {
    /** Left out while the cloud does not know the installation */
    Id?: number;
    Name: string;
    Description?: string;
    Latitude?: number;
    Longitude?: number;
    Address?: string;
    Timezone?: string;
    LocaluserId?: number;
    Localdevices?: DeviceToUpload[];
  };
};
