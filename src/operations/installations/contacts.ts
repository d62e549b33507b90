import { getContacts } from '../../account/auth.selectors';
import { installationsApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import { installationsActions } from '../../domain/installations';
import type { Installation } from '../../domain/records/installations';
import type { DataVersion } from '../../domain/records/versions';
import { accepted, type OperationContext, refuse } from '../operation';
import { boundToSession } from '../session';
import { accountAction } from './accountAction';
import { changeSiteInCloud } from './changeSiteInCloud';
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

const takeAnswer = (
  siteId: number,
  localUserId: number | undefined,
  { version, updatedAt }: DataVersion,
  { dispatch, getState }: OperationContext,
) => {
  const siteVersion = { siteId, version, updatedAt };
  // At once: an upload may be waiting for its turn.
  const held = requireInstallation(getState(), siteId);
  dispatch(installationsActions.updateInstallation({ ...held, localUserId, version, updatedAt }));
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
  async ({ payload, isLocal, forceOffline }: Association, unbound) => {
    const context = boundToSession(unbound);
    const { SiteId, LocalsiteId, LocaluserId: id, Version = '' } = payload;
    const state = context.getState();
    const installation = requireInstallation(state, LocalsiteId ?? SiteId ?? 0);
    const isContactOffline = getContacts(state)?.some((contact) => contact.id === id && contact.createdOffline);
    const mustWait = forceOffline || isContactOffline || (isLocal && hasOfflineChanges(installation));

    if (settingsSelectors.isOffline(state) || mustWait) {
      return { ...changeOffline({ ...installation, localUserId: id }, isLocal, context), id };
    }
    if (!isLocal) {
      accepted(await installationsApi.associateContactToInstallation({ SiteId: installation.id, LocaluserId: id }));
      return { siteId: installation.id, id };
    }
    if (!LocalsiteId) return refuse({ message: 'LocalsiteId is wrong ' });
    return changeSiteInCloud(LocalsiteId, Version, context, async (version) => {
      const association = { LocalsiteId, LocaluserId: id, Version: version };
      const { data } = accepted(await installationsApi.associateContactToLocalInstallation(association));
      return { ...takeAnswer(LocalsiteId, id, data, context), id };
    });
  },
);

export const removeAssociateContactToInstallation = installationsOperation(
  'REMOVE_ASSOCIATE_CONTACT_TO_INSTALLATION',
  'removeAssociateContactToInstallation',
  async (siteId: number, unbound) => {
    const context = boundToSession(unbound);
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
    return changeSiteInCloud(siteId, version, context, async (currentVersion) => {
      const answer = await installationsApi.removeAssociateContactToLocalInstallation(siteId, currentVersion);
      return takeAnswer(siteId, undefined, accepted(answer).data, context);
    });
  },
);
