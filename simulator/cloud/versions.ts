import { randomUUID } from 'node:crypto';
import type { Clock } from '../clock';
import type { AccountId } from '../equipment';

/** The version of a list or a local site, as the cloud sends it. Versions can only be compared for equality. */
export type Version = { Version: string; UpdatedAt: string };

export const newVersion = (clock: Clock): Version => ({
  Version: randomUUID(),
  UpdatedAt: clock.iso(),
});

type VersionedList = 'contacts' | 'templates' | 'boardusersLists';

/** Each account has three lists that a phone may store too. Every change gives the whole list a new version. */
export const createListVersions = (clock: Clock) => {
  const versions = new Map<string, Version>();
  const renew = (owner: AccountId, list: VersionedList) => {
    const version = newVersion(clock);
    versions.set(`${list} of ${owner}`, version);
    return version;
  };
  return {
    renew,
    current: (owner: AccountId, list: VersionedList) => versions.get(`${list} of ${owner}`) ?? renew(owner, list),
  };
};
