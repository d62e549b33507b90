/*
 * Keeps the signed-in user's contacts, templates and board user lists in the store, and decides
 * what a cloud answer may overwrite there. A starting fetch puts its request ID into
 * `listFetches`; when it is fulfilled, `receiveList` stores its entries only if that ID is still
 * waiting. A version change or a new cloud ID empties that queue, so that older answers can't undo
 * it. Changes that still have to reach the cloud are noted in `lateChanges`, and lists that must
 * be fetched again in `listsToFetch`. `authSlice` takes in both `listReducers` and
 * `onListOperations`.
 */
import type { ActionReducerMapBuilder, PayloadAction } from '@reduxjs/toolkit';
import type { ConfigurationTemplate } from '../domain/records/backups';
import type { ExportedBuList } from '../domain/records/boardUsers';
import type { Contact, LateChange, UserInfo } from '../domain/records/people';
import type { DataVersion, LocalSiteVersion } from '../domain/records/versions';
import type { AuthState } from './auth.state';
import {
  deleteExportedBoardusersList,
  getAllExportedBoardusersList,
  getAllExportedBoardusersListAsUser,
  getAllExportedBoardusersListWithModelId,
  renameExportedBuList,
} from './operations/boardusersLists.thunks';
import { createContact, deleteContact, editContact, fetchContactsList } from './operations/contacts.thunks';
import { deleteTemplate, fetchAllTemplates, renameTemplate } from './operations/templates.thunks';
import {
  type EntryOf,
  entryCreatedOffline,
  listVersionChanged,
  offlineEntryRemoved,
  type VersionedList,
} from './operations/versionedLists';
import { getLocalDataVersioning } from './operations/versions.thunks';

// The lists that both the phone and the cloud keep, and the versions that tell whether they still match.

const VERSION_IN_CLOUD = {
  contacts: 'localUsersVersion',
  templates: 'templatesVersion',
  boardusersLists: 'boardusersListsVersion',
} as const;

/**
 * Writes one version to two places, so that the user record and the versions from the cloud agree
 * afterwards. The field names differ: for contacts it sets `contactsVersion` in the first and
 * `localUsersVersion` in the second. A place without data is skipped.
 */
const setVersion = (
  { user, localDataVersioning }: AuthState,
  list: VersionedList,
  { version, updatedAt }: DataVersion,
) => {
  if (user.data) {
    user.data[`${list}Version`] = version;
    user.data[`${list}UpdatedAt`] = updatedAt;
  }
  if (localDataVersioning.data) localDataVersioning.data[VERSION_IN_CLOUD[list]] = { version, updatedAt };
};

/** All entries of a list in the store; none if the list was never received. */
const entriesOf = <List extends VersionedList>({ user }: AuthState, list: List) =>
  (user.data?.[list] ?? []) as EntryOf<List>[];

const setEntries = <List extends VersionedList>({ user }: AuthState, list: List, entries: EntryOf<List>[]) => {
  if (user.data) user.data[list] = entries as UserInfo[List];
};

/**
 * Copies the given fields onto the held entry, which changes the store through Immer. A field that
 * is present with the value undefined overwrites the held value; an unknown ID changes nothing.
 */
const changeEntry = <List extends VersionedList>(
  state: AuthState,
  list: List,
  entryId: number,
  changes: Partial<EntryOf<List>>,
) => {
  const entry = entriesOf(state, list).find(({ id }) => id === entryId);
  if (entry) Object.assign(entry, changes);
};

const removeEntry = (state: AuthState, list: VersionedList, entryId: number) =>
  setEntries(
    state,
    list,
    entriesOf(state, list).filter(({ id }) => id !== entryId),
  );

/** Running fetches will return older data than the phone has now, so their results are ignored. */
const overtakeFetches = ({ listFetches }: AuthState, list: VersionedList) => {
  listFetches[list] = [];
};

/** Replaces the ID that the entry got offline. A fetch may already have added the cloud's copy, which is removed. */
const takeCloudId = <List extends VersionedList>(
  state: AuthState,
  list: List,
  offlineId: number,
  entry: EntryOf<List>,
) => {
  overtakeFetches(state, list);
  // The cloud's copy has to go before the ID changes. With offline ID 900 and cloud ID 57, entry
  // 57 is removed and then 900 becomes 57; in the other order, both would be 57 and both would be
  // removed. If the two IDs are equal, removing would delete the entry itself.
  if (entry.id !== offlineId) removeEntry(state, list, entry.id);
  changeEntry(state, list, offlineId, entry);
};

const dropLateChanges = ({ user: { data } }: AuthState, isOver: (change: LateChange) => boolean) => {
  if (data?.lateChanges) data.lateChanges = data.lateChanges.filter((change) => !isOver(change));
};

const setToFetch = ({ user: { data } }: AuthState, list: VersionedList, isDue: boolean) => {
  // Nothing happens if the list already has the wanted mark, so a repeated call doesn't enter it
  // twice. A missing `listsToFetch` counts as empty.
  if (!data || !!data.listsToFetch?.includes(list) === isDue) return;
  data.listsToFetch = isDue ? [...(data.listsToFetch ?? []), list] : data.listsToFetch?.filter((one) => one !== list);
};

/**
 * Stores a fetched list. Entries that were created, edited or deleted on the phone and are not in the cloud yet stay as
 * they are.
 */
const receiveList = <List extends VersionedList>(
  state: AuthState,
  list: List,
  requestId: string,
  received: EntryOf<List>[],
  version: DataVersion,
) => {
  const place = state.listFetches[list].indexOf(requestId);
  if (place < 0) return;
  // The IDs stand in the order in which the fetches started, so this drops the fetch and the older
  // ones. With a, b and c waiting, the answer to b leaves only c: a later answer to a is ignored,
  // while c may still replace b's result.
  state.listFetches[list].splice(0, place + 1);

  const held = entriesOf(state, list);
  const isChangedLate = (id: number) => state.user.data?.lateChanges?.some((one) => one.list === list && one.id === id);
  // An entry with a late change is replaced by the held one. If it was deleted on the phone,
  // nothing is held, the filter gives an empty array and `flatMap` leaves the entry out.
  const entries = received.flatMap((entry) =>
    isChangedLate(entry.id) ? held.filter(({ id }) => id === entry.id) : entry,
  );
  // Picks the held entries that the answer didn't place. One with a late change that the cloud did
  // return is already in `entries` and must not be added again. With 1 edited late and 900 created
  // offline, receiving 1 and 2 gives the held 1, then 2, then 900.
  const isStillToSend = ({ id, createdOffline }: EntryOf<List>) =>
    createdOffline || (isChangedLate(id) && !received.some((entry) => entry.id === id));
  setEntries(state, list, [...entries, ...held.filter(isStillToSend)]);
  // Reached only by an answer that counts: an ignored one neither clears the mark nor stores its
  // version.
  setToFetch(state, list, false);
  setVersion(state, list, version);
};

const noteFailure = (list: VersionedList) => (state: AuthState) => setToFetch(state, list, true);

const changeSiteVersions = (
  { localDataVersioning: { data } }: AuthState,
  change: (held: LocalSiteVersion[]) => LocalSiteVersion[],
) => {
  if (data) data.localSiteVersions = change(data.localSiteVersions);
};

type SiteVersionsFromCloud = {
  data: { localInstallation?: unknown; localSiteVersion: LocalSiteVersion[] };
  removeAll?: boolean;
};

export const listReducers = {
  updateLocalSiteVersionByCloud: (state: AuthState, { payload }: PayloadAction<LocalSiteVersion>) =>
    changeSiteVersions(state, (held) => [...held.filter(({ siteId }) => siteId !== payload.siteId), payload]),
  removeLocalSiteVersionByCloud: (state: AuthState, { payload }: PayloadAction<number>) =>
    changeSiteVersions(state, (held) => held.filter(({ siteId }) => siteId !== payload)),
  // Without `removeAll`, only sites that are already held are updated. Held 1 and 2 with received
  // 2 and 3 gives the old 1 and the new 2; with `removeAll`, it gives 2 and 3.
  setLocalSitesVersionByCloud: (state: AuthState, { payload }: PayloadAction<SiteVersionsFromCloud>) => {
    const received = payload.data.localSiteVersion;
    changeSiteVersions(state, (held) =>
      payload.removeAll ? received : held.map((site) => received.find(({ siteId }) => siteId === site.siteId) ?? site),
    );
  },

  // An entry that was created offline gets the ID that the cloud gave it.
  editOfflineContactById: (state: AuthState, { payload }: PayloadAction<{ contact: Contact; offlineId: number }>) =>
    takeCloudId(state, 'contacts', payload.offlineId, payload.contact),
  editOfflineTemplateById: (
    state: AuthState,
    { payload }: PayloadAction<{ template: ConfigurationTemplate; offlineId: number }>,
  ) => takeCloudId(state, 'templates', payload.offlineId, payload.template),
  editOfflineBoardusersListById: (
    state: AuthState,
    { payload }: PayloadAction<{ buList: ExportedBuList; offlineId: number }>,
  ) => takeCloudId(state, 'boardusersLists', payload.offlineId, payload.buList),

  addLateChange: (state: AuthState, { payload }: PayloadAction<LateChange>) => {
    const { data } = state.user;
    if (data) data.lateChanges = [...(data.lateChanges ?? []), payload];
    // A deleted entry leaves the store at once, but its note stays in `lateChanges`. That note
    // keeps `receiveList` from bringing the entry back when the cloud still returns it.
    if (payload.isDeleted) removeEntry(state, payload.list, payload.id);
  },
  // Matches by list and ID only, so it removes all notes on that entry, whatever kind of change
  // they hold.
  removeLateChange: (state: AuthState, { payload }: PayloadAction<LateChange>) =>
    dropLateChanges(state, ({ list, id }) => list === payload.list && id === payload.id),

  updateBoardusersListLocalSiteId: (
    state: AuthState,
    { payload: { buListId, localSiteId } }: PayloadAction<{ localSiteId: number; buListId: number }>,
  ) => changeEntry(state, 'boardusersLists', buListId, { localSiteId }),
  updateBoardusersListCompatibilty: (
    state: AuthState,
    {
      payload: { buListId, compatibility },
    }: PayloadAction<{ compatibility: ExportedBuList['compatibility']; buListId: number }>,
  ) => changeEntry(state, 'boardusersLists', buListId, { compatibility }),
};

const noteFetch =
  (list: VersionedList) =>
  ({ listFetches }: AuthState, { meta }: { meta: { requestId: string } }) => {
    listFetches[list].push(meta.requestId);
  };

export const onListOperations = (builder: ActionReducerMapBuilder<AuthState>) =>
  builder
    .addCase(getLocalDataVersioning.fulfilled, ({ localDataVersioning }, { payload }) => {
      localDataVersioning.data = payload;
    })
    .addCase(listVersionChanged, (state, { payload: { list, version } }) => {
      // A new version alone says nothing about the held entries, so the list is marked for
      // fetching. Emptying the queue keeps a fetch that is already running from clearing that mark
      // and putting back its older version.
      setVersion(state, list, version);
      setToFetch(state, list, true);
      overtakeFetches(state, list);
    })
    .addCase(offlineEntryRemoved, (state, { payload: { list, id } }) => removeEntry(state, list, id))
    .addCase(entryCreatedOffline, (state, { payload: { list, entry } }) =>
      setEntries(state, list, [...entriesOf(state, list), entry]),
    )

    .addCase(fetchContactsList.pending, noteFetch('contacts'))
    .addCase(fetchAllTemplates.pending, noteFetch('templates'))
    .addCase(getAllExportedBoardusersList.pending, noteFetch('boardusersLists'))
    .addCase(getAllExportedBoardusersListWithModelId.pending, noteFetch('boardusersLists'))
    .addCase(fetchContactsList.rejected, noteFailure('contacts'))
    .addCase(fetchAllTemplates.rejected, noteFailure('templates'))
    .addCase(getAllExportedBoardusersList.rejected, noteFailure('boardusersLists'))
    .addCase(fetchContactsList.fulfilled, (state, { payload: { fetchContacts, offline }, meta }) => {
      // An offline answer must not reach `receiveList`: it would count as the cloud's state, set a
      // version and clear the mark.
      if (!offline) receiveList(state, 'contacts', meta.requestId, fetchContacts.localUsers, fetchContacts);
    })
    // Held at once: if fetching the list fails, the user would create the customer a second time.
    .addCase(createContact.fulfilled, (state, { payload, meta }) => {
      const { localUserId: id, remoteUserId: remoteuserId } = payload;
      const { FirstName: firstName, LastName: lastName, Email, Phone, Address, Language = '' } = meta.arg.payload;
      const held = entriesOf(state, 'contacts');
      // A fetch that finished earlier may already have brought the new contact; adding it again
      // would put the same ID in the list twice.
      if (held.some((contact) => contact.id === id)) return;
      const contact = { firstName, lastName, email: Email, phone: Phone, address: Address, language: Language };
      setEntries(state, 'contacts', [...held, { id, remoteuserId, ...contact }]);
    })
    .addCase(editContact.fulfilled, (state, { payload: { contactId, contact } }) =>
      changeEntry(state, 'contacts', contactId, {
        firstName: contact.FirstName,
        lastName: contact.LastName,
        email: contact.Email,
        address: contact.Address,
        phone: contact.Phone,
      }),
    )
    .addCase(deleteContact.fulfilled, (state, { payload }) => removeEntry(state, 'contacts', payload))

    .addCase(fetchAllTemplates.fulfilled, (state, { payload: { templates, offline, ...version }, meta }) => {
      if (!offline) receiveList(state, 'templates', meta.requestId, templates, version);
    })
    .addCase(renameTemplate.fulfilled, (state, { payload: { templateId, name } }) =>
      changeEntry(state, 'templates', templateId, { name }),
    )
    .addCase(deleteTemplate.fulfilled, (state, { payload }) => removeEntry(state, 'templates', payload))

    .addCase(
      getAllExportedBoardusersList.fulfilled,
      (state, { payload: { boardusersLists, offline, ...version }, meta }) => {
        if (!offline) receiveList(state, 'boardusersLists', meta.requestId, boardusersLists, version);
      },
    )
    .addCase(
      getAllExportedBoardusersListWithModelId.fulfilled,
      (state, { payload: { boardusersLists, ...version }, meta }) => {
        receiveList(state, 'boardusersLists', meta.requestId, boardusersLists, version);
        // Only this fetch returns the compatibility, so it is kept even if `receiveList` ignores the rest.
        for (const { id, compatibility } of boardusersLists)
          changeEntry(state, 'boardusersLists', id, { compatibility });
      },
    )
    // The lists of another customer are removed at once, because the fetch may fail.
    .addCase(getAllExportedBoardusersListAsUser.pending, (state, { meta: { arg } }) => {
      const { userId } = arg;
      if (userId !== state.boardusersListsAsUser.userId) state.boardusersListsAsUser = { userId, boardusersLists: [] };
    })
    .addCase(getAllExportedBoardusersListAsUser.fulfilled, (state, { payload, meta: { arg } }) => {
      const { userId } = arg;
      // If another customer was asked for in the meantime, `userId` no longer matches and the late
      // answer is dropped. With 7 asked first and 8 second, an answer for 7 changes nothing.
      if (userId === state.boardusersListsAsUser.userId) state.boardusersListsAsUser = { userId, ...payload };
    })
    .addCase(renameExportedBuList.fulfilled, (state, { payload: { buListId, name } }) =>
      changeEntry(state, 'boardusersLists', buListId, { name }),
    )
    .addCase(deleteExportedBoardusersList.fulfilled, (state, { payload }) =>
      removeEntry(state, 'boardusersLists', payload),
    );
