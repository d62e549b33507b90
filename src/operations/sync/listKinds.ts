/*
 * Describes to the synchronisation how contacts, templates and lists of board users differ, so
 * that one procedure can serve all three. A kind tells whether its list is outdated, fetches it,
 * and uploads created, edited and removed entries with the version they are based on. After
 * `create`, the entry is passed to `takeCloudId` with its new identifier, together with the
 * offline one that it replaces. That step also repairs what still refers to the old identifier:
 * links from installations for contacts, a file for lists of board users.
 */
import { authActions, authAsync, authSelectors } from '../../account';
import type { EntryOf, VersionedList } from '../../account/operations/versionedLists';
import type { RootState } from '../../app/store';
import { installationsSelectors } from '../../domain/installations';
import { toBoardUser } from '../../domain/installations/localSiteDocument';
import type { Contact } from '../../domain/records/people';
import { debug } from '../../platform/logger';
import { listFilesOf } from '../files/listFiles';
import { associateContactToInstallation } from '../installations/contacts';
import type { Dispatched, OperationContext } from '../operation';
import type { ThunkError } from '../returnError';
import { getLocalInstallations } from './sync.selectors';
import { FILE, type Phase, type Sync, type SyncProblem } from './syncFields';

type Dispatch = OperationContext['dispatch'];

/** What differs between the three lists whose entries can be created offline */
export interface ListKind<List extends VersionedList = VersionedList> {
  list: List;
  /**
   * Local installations have a phase too, but are not described by this interface.
   */
  phase: Exclude<Phase, 'localSites'>;
  problem: SyncProblem;
  /** For the log, when the fetch after the uploads fails */
  finalFetchLog: { functionName: string; message: string };

  /**
   * Await the result before testing it: an unawaited promise counts as true, and the list would
   * look outdated each time.
   */
  isOutdated(state: RootState): boolean | Promise<boolean>;
  isFetching(state: RootState): boolean;
  fetchError(state: RootState): ThunkError | undefined;
  /**
   * `isFinal` marks the fetch after the uploads. Contacts and templates ignore it.
   */
  fetch(dispatch: Sync['dispatch'], isFinal: boolean): Dispatched;

  /** Whether the entry must wait, because it refers to an installation that is not in the cloud yet. */
  isHeldBack?(entry: EntryOf<List>, state: RootState): boolean;
  /** The fields of an entry that the user can change */
  editable(entry: EntryOf<List>): object;
  /** Creates the entry in the cloud. Returns the fields that the cloud has set. */
  create(entry: EntryOf<List>, version: string, dispatch: Dispatch): Promise<{ id: number }>;
  /** Gives the entry the cloud's identifier before the first `await`. The promise stands for the work that follows. */
  takeCloudId(entry: EntryOf<List>, offlineId: number, context: OperationContext): Promise<unknown>;
  edit(entry: EntryOf<List>, version: string, dispatch: Dispatch): Dispatched;
  remove(id: number, version: string, dispatch: Dispatch): Dispatched;
}

/**
 * Also serves as `editable`, so a field added here counts as one that the user can change. A
 * missing field and an empty one give the same result.
 */
const toContactRequest = ({ email, firstName, lastName, phone, address }: Contact) => ({
  Email: email ?? '',
  FirstName: firstName ?? '',
  LastName: lastName ?? '',
  Phone: phone ?? '',
  Address: address ?? '',
});

const toName = ({ name = '' }: { name?: string }) => ({ Name: name });

/**
 * Any difference counts, not just a newer version: '4' against '5' is outdated, and so is '5'
 * against '4'. While neither version is known, both are undefined and the list counts as up to
 * date.
 */
const addressBookOutdated = (state: RootState) =>
  authSelectors.getLocalUsersVersion(state) !== authSelectors.getLocalUsersVersionFromCloud(state)?.version;

/**
 * `unwrap` turns a rejection into an exception, so a contact that the cloud did not accept never
 * yields an identifier.
 */
const addressBookUploadSync: ListKind<'contacts'>['create'] = async (contact, Version, dispatch) => {
  const payload = { ...toContactRequest(contact), Version };
  const created = await dispatch(authAsync.createContact({ payload, onlyOnlineMode: true })).unwrap();
  // The contact goes by its `localUserId` in the app. The other identifier is stored as
  // `remoteuserId`, with a small u.
  return { id: created.localUserId, remoteuserId: created.remoteUserId };
};

export const ADDRESS_BOOK: ListKind<'contacts'> = {
  list: 'contacts',
  phase: 'addressBook',
  problem: 'LOCAL_USERS_SYNC',
  finalFetchLog: { functionName: 'completeAddressBookSyncUploadSync', message: 'Get all contacts with error! Error: ' },

  isOutdated: addressBookOutdated,
  isFetching: authSelectors.getfetchContactsLoader,
  fetchError: authSelectors.getfetchContactsError,
  fetch: (dispatch) => dispatch(authAsync.fetchContactsList()),

  editable: toContactRequest,
  create: addressBookUploadSync,
  // `contact` already has the cloud's identifier. With an offline identifier of 12 and a new one
  // of 57, each local installation linked to 12 is linked to 57, and then the contact itself
  // changes.
  takeCloudId: async (contact, offlineId, { dispatch, getState, extra }) => {
    // Has to be read before the links change, since the old identifier is what finds these
    // installations.
    const linked = getLocalInstallations(getState()).filter(({ localUserId }) => localUserId === offlineId);
    for (const { id: LocalsiteId, version: Version = '' } of linked) {
      // `forceOffline`, because the installation's own upload follows and sends the link.
      const payload = { LocalsiteId, LocaluserId: contact.id, Version };
      // Not awaited, because the contact below must get its identifier before the first `await`.
      dispatch(associateContactToInstallation({ payload, isLocal: true, forceOffline: true }));
    }
    dispatch(authActions.editOfflineContactById({ contact, offlineId }));
    // Save the links before the contact: if the app is killed in between, no link may lead to the old identifier.
    if (linked.length) await extra.save('installations');
  },
  edit: (contact, Version, dispatch) =>
    dispatch(authAsync.editContact({ contactId: contact.id, contact: { ...toContactRequest(contact), Version } })),
  remove: (contactId, version, dispatch) => dispatch(authAsync.deleteContact({ contactId, version })),
};

const templatesOutdated = (state: RootState) =>
  authSelectors.getTemplatesVersion(state) !== authSelectors.getTemplatesVersionFromCloud(state)?.version;

const templateUploadSync: ListKind<'templates'>['create'] = async (template, Version, dispatch) => {
  // A setting `{ regId: 30, value: 40 }` is sent as `{ RegId: 30, Value: 40 }`. A template without
  // settings sends an empty list.
  const SettingsData = (template.settingsData ?? []).map(({ regId, value }) => ({ RegId: regId, Value: value }));
  const payload = { ...toName(template), BvqClassName: template.bvqClassName ?? '', Version, SettingsData };
  const { id } = await dispatch(authAsync.createTemplate({ payload, onlyOnlineMode: true })).unwrap();
  return { id };
};

export const TEMPLATES: ListKind<'templates'> = {
  list: 'templates',
  phase: 'templates',
  problem: 'TEMPLATES_SYNC',
  finalFetchLog: { functionName: 'completeTemplateUploadSync', message: 'Get all templates with error! Error: ' },

  isOutdated: templatesOutdated,
  isFetching: authSelectors.getfetchTemplatesLoader,
  fetchError: authSelectors.getfetchTemplateError,
  fetch: (dispatch) => dispatch(authAsync.fetchAllTemplates()),

  editable: toName,
  create: templateUploadSync,
  // Nothing refers to a template by its identifier here, so replacing it is all. An async function
  // runs at once up to its first `await`, so the store has changed by the time the call returns.
  takeCloudId: async (template, offlineId, { dispatch }) =>
    dispatch(authActions.editOfflineTemplateById({ template, offlineId })),
  // The name is all that can change in a template, so its settings are not sent again.
  edit: (template, Version, dispatch) =>
    dispatch(authAsync.renameTemplate({ templateId: template.id, payload: { ...toName(template), Version } })),
  remove: (templateId, version, dispatch) => dispatch(authAsync.deleteTemplate({ templateId, version })),
};

/** The files are written after the lists are fetched, and the network may fail in between. */
const isListFileMissing = async (state: RootState) => {
  // With the lists 12 and 13 in the store and a file for 12 alone, the result is true. Without any
  // lists nothing can be missing.
  const saved = await listFilesOf(state).getExportedbuListFileName();
  return !!authSelectors.getBoardusersList(state)?.some(({ id }) => !saved.includes(String(id)));
};

const boardusersListsOutdated = (state: RootState) =>
  authSelectors.getBoardusersListsVersion(state) !== authSelectors.getBoardusersListsVersionFromCloud(state)?.version;

/**
 * `LocalsiteId` has to be an identifier that the cloud knows, which is why `isHeldBack` makes the
 * list wait for its installation.
 */
const boardusersListsUploadSync: ListKind<'boardusersLists'>['create'] = async (list, Version, dispatch) => {
  const payload = {
    ...toName(list),
    Version,
    BvqClassName: list.localBoardName,
    LocalsiteId: list.localSiteId,
    Boardusers: (list.boardusers ?? []).map(toBoardUser),
  };
  const { id } = await dispatch(authAsync.createExportedBoardusersList({ payload, onlyOnlineMode: true })).unwrap();
  return { id };
};

export const BOARDUSERS_LISTS: ListKind<'boardusersLists'> = {
  list: 'boardusersLists',
  phase: 'boardusersLists',
  problem: 'BOARDUSERS_LISTS_SYNC',
  finalFetchLog: {
    functionName: 'completeBoardusersListsUploadSync',
    message: 'Get all bu lists with error! Error: ',
  },

  // The versions are compared first, as that needs no file access. If they match, the result is a
  // promise. A missing file thus leads to a new fetch although the version is current.
  isOutdated: (state) => boardusersListsOutdated(state) || isListFileMissing(state),
  isFetching: authSelectors.getFetchBoardusersListsLoader,
  fetchError: authSelectors.getFetchBoardusersListsError,
  fetch: (dispatch, isFinal) => dispatch(authAsync.getAllExportedBoardusersList(isFinal)),

  // A list without an installation, or whose installation is no longer in the store, does not
  // wait.
  isHeldBack: ({ localSiteId }, state) =>
    !!localSiteId && !!installationsSelectors.getInstallationById(state, localSiteId)?.createdOffline,
  editable: toName,
  create: boardusersListsUploadSync,
  // The order matters: new identifier, save, then deletion of the file kept under the old one. If
  // the file went first and the app was killed before the save, the stored list would still have
  // its offline identifier but no file.
  takeCloudId: async (buList, offlineId, { dispatch, getState, extra }) => {
    const files = listFilesOf(getState());
    dispatch(authActions.editOfflineBoardusersListById({ buList, offlineId }));
    // Saves all changed slices, not just the one with the lists.
    await extra.save();
    // A list may have no file under its offline identifier, and then there is nothing to delete.
    if (!(await files.getExportedbuListFileName()).includes(String(offlineId))) return;
    const message = String(await files.deleteExportedBuListFile(offlineId));
    debug({ file: FILE, functionName: 'boardusersListsUploadSync -> deleteExportedBuListFile', message });
  },
  // Sends the name alone. The board users in a list are uploaded when it is created, not when it
  // is edited.
  edit: (list, Version, dispatch) =>
    dispatch(authAsync.renameExportedBuList({ buListId: list.id, payload: { ...toName(list), Version } })),
  remove: (buListId, version, dispatch) => dispatch(authAsync.deleteExportedBoardusersList({ buListId, version })),
};
