/*
 * Answers what the synchronisation may do now and which installations it concerns. The conditions
 * build on each other: being logged in, reaching the cloud, being ready for a run. The two
 * memoised selectors keep their result while their inputs are unchanged.
 */
import { createSelector } from '@reduxjs/toolkit';
import { authSelectors } from '../../account';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { installationsSelectors } from '../../domain/installations';
import { isMarked } from '../../domain/installations/offlineMarks';

/** A logout ends the session a moment before it empties the store. */
export const isLoggedIn = (state: RootState) =>
  authSelectors.getUserLoggedIn(state) && !state.fetch.session.signal.aborted;

export const canReachCloud = (state: RootState) => isLoggedIn(state) && !settingsSelectors.isOffline(state);

export const doRunConditionsHold = (state: RootState) =>
  canReachCloud(state) &&
  authSelectors.isDataForElaborationLoaded(state) &&
  !installationsSelectors.getDisableLocalDataSync(state);

export const getLocalInstallations = createSelector([installationsSelectors.getInstallations], (installations) =>
  installations.filter(({ isLocal }) => isLocal),
);

/**
 * After a logout nothing is due, even if marked installations are still in the store for a moment.
 */
export const getFlaggedSites = (state: RootState) =>
  isLoggedIn(state) ? getLocalInstallations(state).filter(isMarked) : [];

/** The cloud's installations that the phone lacks, has in another version, or must fetch after an upload or logout. */
export const getOutdatedSites = createSelector(
  [getLocalInstallations, authSelectors.getLocalSiteVersionsFromCloud],
  (sites, inCloud) => {
    const sitesById = new Map(sites.map((site) => [site.id, site]));
    return (inCloud ?? []).filter(({ siteId, version }) => {
      const site = sitesById.get(siteId);
      // An installation that the phone lacks is outdated too, which is how a first download comes
      // about.
      if (!site || site.version !== version || site.forgottenVersion) return true;
      // With equal versions, offline marks hold the download back, because it would replace the
      // unsent work.
      return site.awaitsDownload && !isMarked(site);
    });
  },
);
