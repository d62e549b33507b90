import { removeFrom } from '../removeFrom';
import type { Cloud } from './cloud';
import type { LocalSite } from './localSites';
import { newVersion } from './versions';

// Changes to a local site by another phone of the same account

export const changeFromOtherPhone = ({ clock }: Cloud, site: LocalSite, changes: Partial<LocalSite>) =>
  void Object.assign(site, changes, newVersion(clock));

export const deleteFromOtherPhone = ({ localSites }: Cloud, site: LocalSite) =>
  removeFrom(localSites, (held) => held === site);
