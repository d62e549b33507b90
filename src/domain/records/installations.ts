import type { SafetyInputsCategoriesList } from '../enumerations/automations';
import type { LocalBackup, RegisterSetting } from './backups';
import type { Transmitter } from './boardUsers';

/** An automation that is connected to another automation's board. */
export type ConnectedAutomation = {
  id: number;
  /** The device whose board the automation is connected to */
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
  /** Null, like `rootId`, for a gateway that is not connected through another one */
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
  /** The contact of the address book that the installation is assigned to */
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
  /** True from an upload to the next download. Until then the cloud has other identifiers for the devices. */
  awaitsDownload?: boolean;
  /**
   * The version of a copy that lacks some of its backups, as after a logout. The copy counts as outdated until it has
   * them.
   */
  forgottenVersion?: string;
  /** By device identifier */
  inventory?: Record<number, DeviceInventory>;
  /** The fingerprint of the devices in the cloud's document that the phone's copy is based on */
  devicesInCloud?: string;
  /**
   * Changes that were sent on top of a version of the cloud. While the phone has that version, no answer has arrived.
   */
  sentChanges?: { version: string; changes: SentChange[] };
  /** The fingerprint of the changes that were waiting for their upload when the deletion was sent */
  workAtDeletion?: string;
  /** Intercoms are never shown, but uploaded as received: an upload without them would delete them in the cloud. */
  intercoms?: DeviceToUpload[];
};

/** A change that the phone has sent: the local installation as the cloud has it once it has accepted the change. */
export type SentChange = {
  /** The fingerprint of all but the contact */
  contents: string;
  localUserId?: number | null;
  /** Only for an upload: the phone's device identifiers, in the order of the devices in the cloud's document */
  deviceIds?: number[];
};

/** The backups that the phone should have of a device in a local installation, and the device's place in the cloud. */
export type DeviceInventory = {
  backupIds: number[];
  /** The index among the devices of the cloud's document, not counting intercoms. Absent before the first upload. */
  placeInCloud?: number;
};

export type InstallationFilters = {
  supportRequest?: boolean;
  connectionType?: { id: string; text: string };
  automationNumber?: string;
  /** Handed over to the customer */
  isAdministrator?: boolean;
  /** Assigned to a contact */
  isAssociated?: boolean;
};

/** The request for a new or a changed installation. */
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
  /** Only for an intercom: the device as the cloud sent it */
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

/** The document of a local installation for its upload. Some of its keys are spelled differently than in a download. */
export type LocalSiteDataUploadPayload = {
  Force: false;
  Version: string;
  Localsite: {
    /** Left out while the cloud does not know the installation */
    Id?: number;
    Name: string;
    Description?: string;
    Latitude?: number | null;
    Longitude?: number | null;
    Address?: string;
    Timezone?: string;
    LocaluserId?: number;
    Localdevices?: DeviceToUpload[];
  };
};
