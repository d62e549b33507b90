/*
 * Plays another phone by editing the simulated cloud directly, past the network of the tested app,
 * and keeps the ledger in step. One function gives an account its first installation; the other
 * deletes or alters one and records the cause, so that a conflict on the tested phone is excused.
 */
import type { Cloud } from '../../../simulator/cloud/cloud';
import type { LocalSite } from '../../../simulator/cloud/localSites';
import { changeFromOtherPhone, deleteFromOtherPhone } from '../../../simulator/cloud/otherPhone';
import { newVersion } from '../../../simulator/cloud/versions';
import { CategoryDevice } from '../../domain/enumerations/devices';
import type { Chance } from './chance.node';
import { siteInCloud, tagOf } from './facts.node';
import type { Ledger } from './ledger.node';

/**
 * One object shared by the devices and backups built here, so changing it in place would change
 * them all.
 */
const NO_LABELS = { BusLabels: [], RioLabels: [], WiredLabels: [] };

const intercom = (number: number) => ({
  Id: number,
  Flags: 0,
  Name: `intercom${number} first`,
  ModelId: 400,
  CategoryId: CategoryDevice.IntercomSystem,
  BvqAddress: 0,
  ConnectedAutomations: [],
  Boardusers: [{ Code: 'A1', Name: `user${number} first`, Type: 64, Position: 0 }],
  Safetyinputs: NO_LABELS,
  Settings: [],
  Backups: [],
});

/** Another phone of the same account uploads an installation with a gate, a backup of it, and an intercom. */
export const createElsewhere = (cloud: Cloud, OwnerId: number, ledger: Ledger, number: number) => {
  const backup = { Name: `backup${number} first`, BoardusersData: [], SafetyinputsData: NO_LABELS };
  const gate = {
    ...intercom(cloud.newId()),
    Name: `device${number} first`,
    ModelId: 210,
    CategoryId: CategoryDevice.Automation,
    Backups: [{ ...backup, CreatedAt: '2025-10-06T07:29:00.000Z' }],
  };
  const LocalDevices = [intercom(cloud.newId()), gate];
  const site = { ...newVersion(cloud.clock), Id: cloud.newId(), OwnerId, Name: `site${number} first`, LocalDevices };
  cloud.localSites.push(site);
  // Calling the returned function at once drops older candidates, so only these values count as
  // right.
  ledger.note([...siteInCloud(cloud, site).facts])();
};

/** Another phone of the same account renames the installation, adds an intercom to it, or deletes it. */
export const changeElsewhere = (cloud: Cloud, site: LocalSite, ledger: Ledger, chance: Chance) => {
  const tag = tagOf(site.Name);
  // Read before the change, to know which facts vanish or differ afterwards.
  const before = siteInCloud(cloud, site).facts;
  if (chance.happens(0.25)) {
    deleteFromOtherPhone(cloud, site);
    ledger.conflictCauses.set(tag, { cause: 'another phone' });
    // Left unsettled, so earlier values of these facts stay acceptable beside their absence. The
    // next note is settled: the tag itself must be gone.
    ledger.note([...before.keys()].map((key) => [key]));
    return ledger.note([[tag]])();
  }

  const number = cloud.newId();
  changeFromOtherPhone(
    cloud,
    site,
    chance.happens(0.5)
      ? { Name: `${tag} elsewhere${number}` }
      : { LocalDevices: [...(site.LocalDevices ?? []), intercom(number)] },
  );
  // Read after the change: the excuse ends once the phone has saved this version. A deletion has
  // none, so its excuse stays.
  ledger.conflictCauses.set(tag, { cause: 'another phone', version: site.Version });
  ledger.note([...siteInCloud(cloud, site).facts].filter(([key, value]) => before.get(key) !== value))();
};
