import { installationsApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import { installationsActions } from '../../domain/installations';
import type { Installation } from '../../domain/records/installations';
import type { DataVersion } from '../../domain/records/versions';
import { accepted, type OperationContext, refuse } from '../operation';
import { accountAction } from './accountAction';
import { installationsOperation } from './installationsOperation';
import { requireInstallation } from './requirements';

// The contact that an installation is filed under. While a local installation has changes that wait for their upload, its
// contact waits with them.

const hasOfflineChanges = ({ createdOffline, editedOffline }: Installation) => createdOffline || editedOffline;

const changeOffline = (installation: Installation, isLocal: boolean | undefined, { dispatch }: OperationContext) => {
  if (!isLocal) refuse({ message: 'Installation editing is not possible in offline!' });
  dispatch(installationsActions.updateInstallation({ ...installation, editedOffline: true }));
  const { id: siteId, version, updatedAt } = installation;
  return { siteId, version, updatedAt };
};

const takeVersion = (siteId: number, { version, updatedAt }: DataVersion, { dispatch }: OperationContext) => {
  const siteVersion = { siteId, version, updatedAt };
  dispatch(accountAction('updateLocalSiteVersionByCloud', siteVersion));
  return siteVersion;
};

type Association = {
  /** With `SiteId` for an installation of the cloud, with `LocalsiteId` and `Version` for a local one */
  payload: { SiteId?: number; LocalsiteId?: number; LocaluserId: number; Version?: string };
  isLocal?: boolean;
  /** Leaves it to the next upload even with a network */
  forceOffline?: boolean;
};

export const associateContactToInstallation = installationsOperation(
  'ASSOCIATE_CONTACT_TO_INSTALLATION',
  'associateContactToInstallation',
  async ({ payload, isLocal, forceOffline }: Association, context) => {
    const { SiteId, LocalsiteId, LocaluserId: id, Version = '' } = payload;
    const state = context.getState();
    const installation = requireInstallation(state, LocalsiteId ?? SiteId ?? 0);

    if (settingsSelectors.isOffline(state) || forceOffline || (isLocal && hasOfflineChanges(installation))) {
      return { ...changeOffline(installation, isLocal, context), id };
    }
    if (!isLocal) {
      accepted(await installationsApi.associateContactToInstallation({ SiteId: installation.id, LocaluserId: id }));
      return { siteId: installation.id, id };
    }
    if (!LocalsiteId) return refuse({ message: 'LocalsiteId is wrong ' });
    const association = { LocalsiteId, LocaluserId: id, Version };
    const { data } = accepted(await installationsApi.associateContactToLocalInstallation(association));
    return { ...takeVersion(LocalsiteId, data, context), id };
  },
);

export const removeAssociateContactToInstallation = installationsOperation(
  'REMOVE_ASSOCIATE_CONTACT_TO_INSTALLATION',
  'removeAssociateContactToInstallation',
  async (siteId: number, context) => {
    const state = context.getState();
    const installation = requireInstallation(state, siteId);
    const { isLocal, version = '' } = installation;

    if (settingsSelectors.isOffline(state) || (isLocal && hasOfflineChanges(installation))) {
      return changeOffline(installation, isLocal, context);
    }
    if (!isLocal) {
      accepted(await installationsApi.removeAssociateContactToInstallation(siteId));
      return { siteId };
    }
    const { data } = accepted(await installationsApi.removeAssociateContactToLocalInstallation(siteId, version));
    return takeVersion(siteId, data, context);
  },
);
