/*
 * Links an installation to a contact or removes the link. An installation of the cloud is changed
 * there directly and needs a connection. A local one goes through `changeSite`, which changes the
 * phone and the cloud together or, if the cloud can't be used now, only the phone; the version it
 * returns becomes part of the result.
 */
import { getContacts } from '../../account/auth.selectors';
import { installationsApi } from '../../api';
import { accepted, refuse } from '../operation';
import { boundToSession } from '../session';
import { changeSite, changeSiteOffline } from './changeSiteInCloud';
import { installationsOperation } from './installationsOperation';
import { requireCloud, requireInstallation } from './requirements';

// The contact that an installation belongs to

type Association = {
  /** With `SiteId` for an installation of the cloud, with `LocalsiteId` and `Version` for a local one */
  payload: { SiteId?: number; LocalsiteId?: number; LocaluserId: number; Version?: string };
  /**
   * Decides which road is taken; the kind of id in the payload doesn't.
   */
  isLocal?: boolean;
  /** Leaves the change to the next upload, even when the cloud is in reach */
  forceOffline?: boolean;
};

export const associateContactToInstallation = installationsOperation(
  'ASSOCIATE_CONTACT_TO_INSTALLATION',
  'associateContactToInstallation',
  async ({ payload, isLocal, forceOffline }: Association, unbound) => {
    const context = boundToSession(unbound);
    const { SiteId, LocalsiteId, LocaluserId: id, Version = '' } = payload;
    const state = context.getState();
    // `LocalsiteId` wins if both ids are given. With neither, the lookup is made with 0.
    const { id: siteId } = requireInstallation(state, LocalsiteId ?? SiteId ?? 0);
    const change = { localUserId: id };
    // A contact created offline still waits for its own upload, so the cloud couldn't link to it
    // yet. The link has to wait as well.
    const isContactOffline = getContacts(state)?.some((contact) => contact.id === id && contact.createdOffline);
    const mustWait = forceOffline || isContactOffline;

    if (!isLocal) {
      requireCloud(state);
      // `refuse` throws, so the request below isn't sent.
      if (mustWait) refuse({ message: 'Installation editing is not possible in offline!' });
      accepted(await installationsApi.associateContactToInstallation({ SiteId: siteId, LocaluserId: id }));
      return { siteId, id };
    }
    // Bypasses `changeSite`, which would send the change when online. The version returned is the
    // one already held.
    if (mustWait) return { siteId, id, ...changeSiteOffline(siteId, change, context) };
    const version = await changeSite(
      siteId,
      Version,
      () => change,
      context,
      async (currentVersion) => {
        // Checked only when a request is really sent: a change that stays on the phone gets by
        // with `SiteId`.
        if (!LocalsiteId) return refuse({ message: 'LocalsiteId is wrong ' });
        const association = { LocalsiteId, LocaluserId: id, Version: currentVersion };
        return accepted(await installationsApi.associateContactToLocalInstallation(association)).data;
      },
    );
    return { siteId, id, ...version };
  },
);

export const removeAssociateContactToInstallation = installationsOperation(
  'REMOVE_ASSOCIATE_CONTACT_TO_INSTALLATION',
  'removeAssociateContactToInstallation',
  async (siteId: number, unbound) => {
    const context = boundToSession(unbound);
    const state = context.getState();
    // An installation without a version gets '', which `sendInTurn` treats as equal to a missing
    // one, so the request still counts as based on the held installation.
    const { isLocal, version = '' } = requireInstallation(state, siteId);

    if (!isLocal) {
      requireCloud(state);
      accepted(await installationsApi.removeAssociateContactToInstallation(siteId));
      return { siteId };
    }
    // The change must name `localUserId` explicitly as undefined. It is spread over the held
    // installation, and an empty object would leave the old contact in place.
    const newVersion = await changeSite(
      siteId,
      version,
      () => ({ localUserId: undefined }),
      context,
      async (currentVersion) => {
        const answer = await installationsApi.removeAssociateContactToLocalInstallation(siteId, currentVersion);
        return accepted(answer).data;
      },
    );
    return { siteId, ...newVersion };
  },
);
