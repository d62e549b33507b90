/*
 * Derives from the store what the home tab shows. Selectors that build an array are memoised,
 * since a new array on each call would look like a change and re-render the component. The others
 * return a plain number or undefined and need no cache.
 */
import { createSelector } from '@reduxjs/toolkit';
import { authSelectors } from '../../../account';
import type { RootState } from '../../../app/store';
import { installationsSelectors } from '../../../domain/installations';
import { technicianQiroKeySelectors } from '../../../local/qiroKey';
import { ticketsSelectors } from '../../support';

export const getVisibleInstallations = createSelector([installationsSelectors.getInstallations], (installations) =>
  installations.filter(({ deletedOffline }) => !deletedOffline),
);

/** The number of local installations, then that of connected ones */
export const getInstallationCounts = createSelector([getVisibleInstallations], (installations) => {
  const local = installations.filter(({ isLocal }) => isLocal).length;
  // Each visible installation counts once, so the pair adds up to the visible total.
  return [local, installations.length - local] as const;
});

/**
 * Undefined means that the tickets aren't known yet, so that a missing answer isn't taken for 0.
 */
export const getOpenTicketCount = (state: RootState) =>
  ticketsSelectors.areTicketsKnown(state)
    ? ticketsSelectors.getTickets(state).filter(({ flagClosed }) => !flagClosed).length
    : undefined;

export const getContactCount = (state: RootState) => authSelectors.getContacts(state)?.length;

export const getPocketDeviceCount = (state: RootState) =>
  Object.keys(technicianQiroKeySelectors.getLocalQiroKeys(state)).length;

/** The latest first */
export const getUnreadNotices = createSelector([installationsSelectors.getNotifications], (notices = []) =>
  notices.filter(({ read }) => !read).reverse(),
);
