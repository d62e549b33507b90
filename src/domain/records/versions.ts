/** A version is opaque: it is compared for equality and sent back with the next change. */
export type DataVersion = {
  version?: string;
  updatedAt?: string;
};

export type LocalSiteVersion = DataVersion & { siteId: number };

/** What the cloud holds of the data that are also kept on the phone. */
export type LocalDataVersions = {
  localSiteVersions: LocalSiteVersion[];
  localUsersVersion: DataVersion;
  templatesVersion: DataVersion;
  boardusersListsVersion: DataVersion;
};
