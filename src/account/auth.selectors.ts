/*
 * Reads the account part of the store for the rest of the app. The selectors for the user's own
 * lists go through `getUserInfo` and those for the cloud's versions through `getVersions`, so they
 * give undefined while that data is missing. Each of these lists has two versions here, the one
 * held in the user record and the one from the cloud's version data, which callers can compare.
 */
import { settingsSelectors } from '../app/settings';
import type { RootState } from '../app/store';
import { isTechnician } from '../domain/people';

export const getLoginData = ({ auth }: RootState) => auth.login.data;
/** The cloud has refused the session; a logout follows. */
export const isSessionRefused = ({ auth }: RootState) => [400, 401].includes(auth.login.error?.code ?? 0);
export const getUserLoggedIn = ({ auth }: RootState) => auth.isUserLoggedIn;
export const getIsFirstLogin = ({ auth }: RootState) => auth.isFirstLogin;
export const getIsFirstLogout = ({ auth }: RootState) => auth.isFirstLogout;
export const isDataForElaborationLoaded = ({ auth }: RootState) => auth.isDataForElaborationLoaded;

/**
 * Turns the null of a missing user into undefined, so that the selectors built on it need only
 * `?.`.
 */
export const getUserInfo = ({ auth }: RootState) => auth.user.data ?? undefined;
export const getUserLoader = ({ auth }: RootState) => auth.user.loader;
export const getIsUserTechnician = (state: RootState) => isTechnician(getUserInfo(state));

export const getSignupData = ({ auth }: RootState) => auth.signup.data;
export const getHeadquarters = ({ auth }: RootState) => auth.headquarters;
export const getCostumers = ({ auth }: RootState) => auth.customers.data;
/**
 * Undefined means that no list is held, which differs from an empty list. `areTechniciansCurrent`
 * relies on this: offline, an empty list also counts as current.
 */
export const getTechnicians = (state: RootState) => getUserInfo(state)?.technicianList;
/** Offline, the list that was fetched last has to do. */
export const areTechniciansCurrent = (state: RootState) =>
  settingsSelectors.isOffline(state) ? !!getTechnicians(state) : !!state.auth.areTechniciansCurrent;

export const getContacts = (state: RootState) => getUserInfo(state)?.contacts;
/**
 * The user record calls this `contactsVersion`; the cloud's counterpart is read by
 * `getLocalUsersVersionFromCloud`.
 */
export const getLocalUsersVersion = (state: RootState) => getUserInfo(state)?.contactsVersion;
export const getLocalUsersUpdatedAt = (state: RootState) => getUserInfo(state)?.contactsUpdatedAt;

export const getTemplates = (state: RootState) => getUserInfo(state)?.templates;
/**
 * A version must be held and the list must not be marked in `listsToFetch`. A failed fetch or a
 * changed version sets that mark, so an existing version alone isn't enough.
 */
export const areTemplatesCurrent = (state: RootState) =>
  getTemplatesVersion(state) !== undefined && !getUserInfo(state)?.listsToFetch?.includes('templates');
export const getTemplatesVersion = (state: RootState) => getUserInfo(state)?.templatesVersion;
export const getTemplatesUpdatedAt = (state: RootState) => getUserInfo(state)?.templatesUpdatedAt;

export const getBoardusersList = (state: RootState) => getUserInfo(state)?.boardusersLists;
export const getBoardusersListsVersion = (state: RootState) => getUserInfo(state)?.boardusersListsVersion;
export const getBoardusersListsUpdatedAt = (state: RootState) => getUserInfo(state)?.boardusersListsUpdatedAt;
/**
 * The lists of the customer who was asked for last, kept apart from the user's own lists in
 * `getBoardusersList`. They are empty right after the customer changes.
 */
export const getBoardusersListsAsUser = ({ auth }: RootState) => auth.boardusersListsAsUser.boardusersLists;
export const getBoardusersListsVersionAsUser = ({ auth }: RootState) => auth.boardusersListsAsUser.version;

const getVersions = ({ auth }: RootState) => auth.localDataVersioning.data;
export const getLocalUsersVersionFromCloud = (state: RootState) => getVersions(state)?.localUsersVersion;
export const getTemplatesVersionFromCloud = (state: RootState) => getVersions(state)?.templatesVersion;
export const getBoardusersListsVersionFromCloud = (state: RootState) => getVersions(state)?.boardusersListsVersion;
export const getLocalSiteVersionsFromCloud = (state: RootState) => getVersions(state)?.localSiteVersions;
export const getLocalDataVersioningLoader = ({ auth }: RootState) => auth.localDataVersioning.loader;
export const getLocalDataVersioningError = ({ auth }: RootState) => auth.localDataVersioning.error;

export const getfetchContactsLoader = ({ auth }: RootState) => auth.fetchContacts.loader;
export const getfetchContactsError = ({ auth }: RootState) => auth.fetchContacts.error;
export const getfetchTemplatesLoader = ({ auth }: RootState) => auth.fetchTemplates.loader;
export const getfetchTemplateError = ({ auth }: RootState) => auth.fetchTemplates.error;
export const getFetchBoardusersListsLoader = ({ auth }: RootState) => auth.fetchBoardusersLists.loader;
export const getFetchBoardusersListsError = ({ auth }: RootState) => auth.fetchBoardusersLists.error;
