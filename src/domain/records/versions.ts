/** A version is opaque: it is compared for equality and sent back with the next change. */
export type DataVersion = {
  version?: string;
  updatedAt?: string;
};

export type LocalSiteVersion = DataVersion & { siteId: number };

/** The cloud's versions of the data that the phone keeps, too. */
export type LocalDataVersions = {
  localSiteVersions: LocalSiteVersion[];
  localUsersVersion: DataVersion;
  templatesVersion: DataVersion;
  boardusersListsVersion: DataVersion;
};
