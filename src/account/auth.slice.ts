/*
 * Holds the account state: the session, the sign-up in progress, the user's profile with its
 * lists, the technicians and the customers. The reducers for the lists come from `listReducers`
 * and `onListOperations`; the cases here handle the session and the profile. `recordOutcome` then
 * adds matchers for progress and errors, which run after the case for the same action. The profile
 * and the lists share `user.data`, so a fetched user record passes through `withKeptLists` before
 * it is stored.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { UserInfo } from '../domain/records/people';
import { STORE_KEY } from '../domain/storeKey';
import { listReducers, onListOperations } from './auth.listReducers';
import { recordOutcome } from './auth.outcomes';
import { initialState } from './auth.state';
import type { SignUpData } from './auth.types';
import {
  getAllExportedBoardusersList,
  getAllExportedBoardusersListWithModelId,
} from './operations/boardusersLists.thunks';
import { createContact, deleteContact, editContact, fetchContactsList } from './operations/contacts.thunks';
import {
  assignTechnicianToUser,
  editUserProfile,
  fetchCustomers,
  fetchTechnicianList,
  fetchUserInfo,
  unassignTechnicianToUser,
} from './operations/people.thunks';
import { fetchDataForElaboration } from './operations/referenceData.thunks';
import { fetchHeadquarters, sendSignUp } from './operations/registration.thunks';
import { loginWithCredentials, loginWithToken, sendLogout } from './operations/session.thunks';
import { fetchAllTemplates } from './operations/templates.thunks';
import { getLocalDataVersioning } from './operations/versions.thunks';

// The cloud's user record lacks the lists that only the phone keeps. Without this function, every change of the profile
// would lose lists that were made offline.
const withKeptLists = (received: UserInfo, held: UserInfo | null): UserInfo => {
  // Lists are carried over only for the same user; with no user held, or after a change of user,
  // the received record stands alone.
  if (held?.id !== received.id) return received;
  const { technicianList, contacts, contactsVersion, contactsUpdatedAt } = held;
  const { templates, templatesVersion, templatesUpdatedAt } = held;
  const { boardusersLists, boardusersListsVersion, boardusersListsUpdatedAt } = held;
  // The held fields come after `...received` and win over it, even if they are undefined. A new
  // field that only the phone keeps has to be added here, or the next fetch of the user drops it.
  return {
    ...received,
    technicianList,
    contacts,
    contactsVersion,
    contactsUpdatedAt,
    templates,
    templatesVersion,
    templatesUpdatedAt,
    boardusersLists,
    boardusersListsVersion,
    boardusersListsUpdatedAt,
    lateChanges: held.lateChanges,
    listsToFetch: held.listsToFetch,
  };
};

/** What the cloud has stored of a changed profile, in case the user record can't be fetched afterwards. */
const acceptedChanges = (sent: Partial<UserInfo>, held: UserInfo): Partial<UserInfo> => {
  const { phone, language, firstName, lastName, countryName, companyName, birthDate, userTerms = [] } = sent;
  // Terms are merged by `Id`, and a sent term replaces the held one. Held 1 and 2 with sent 2 and
  // 3 gives 1, the sent 2 and 3; a held term that wasn't sent stays.
  const terms = new Map([...(held.userTerms ?? []), ...userTerms].map((term) => [term.Id, term]));
  return {
    phone,
    language,
    firstName,
    lastName,
    countryName,
    companyName,
    birthDate,
    userTerms: [...terms.values()],
  };
};

export const authSlice = createSlice({
  name: STORE_KEY.STATE_AUTH,
  initialState,
  reducers: {
    setIsLoggedIn: (state, { payload }: PayloadAction<boolean>) => {
      state.isUserLoggedIn = payload;
      // A user who signs in offline may have been refused online before. That error says nothing about this session.
      if (payload) state.login.error = undefined;
    },
    setIsFirstLogin: (state, { payload }: PayloadAction<boolean>) => {
      state.isFirstLogin = payload;
    },
    setIsFirstLogout: (state, { payload }: PayloadAction<boolean>) => {
      state.isFirstLogout = payload;
    },
    // A logout has already emptied the store when this reducer runs. Signing in again needs no splash page.
    logoutOffline: (state) => {
      state.isFirstLogout = false;
    },
    setSignupData: ({ signup }, { payload }: PayloadAction<SignUpData>) => {
      // Merges into the data held so far, so fields that the payload leaves out keep their values.
      signup.data = { ...signup.data, ...payload };
    },
    clearSignupData: (state) => {
      // Resets the progress and the error along with the data.
      state.signup = initialState.signup;
    },

    ...listReducers,
  },
  extraReducers: (builder) => {
    // Redux Toolkit demands all `addCase` calls before the first `addMatcher`, so new cases belong
    // in this chain, above the `recordOutcome` calls.
    onListOperations(builder)
      .addCase(loginWithCredentials.fulfilled, ({ login }, { payload }) => {
        login.data = payload;
      })
      .addCase(loginWithToken.fulfilled, (state, { payload }) => {
        // A login by token can be fulfilled without data; the user then counts as signed out.
        if (payload) state.login.data = payload;
        else state.isUserLoggedIn = false;
      })
      .addCase(loginWithToken.rejected, (state, { payload }) => {
        // Any other failure leaves `isUserLoggedIn` as it is; `recordOutcome` still stores the
        // error.
        if (payload?.message === 'UNAUTHORIZED') state.isUserLoggedIn = false;
      })
      .addCase(sendLogout.fulfilled, (state) => {
        state.isFirstLogout = false;
      })
      .addCase(fetchUserInfo.fulfilled, ({ user }, { payload }) => {
        if (payload) user.data = withKeptLists(payload, user.data);
      })
      .addCase(editUserProfile.fulfilled, ({ user }, { meta }) => {
        const sent = meta.arg.user;
        // The user may have changed while the request ran, so the IDs must match.
        // `acceptedChanges` picks the fields instead of copying `sent` whole, which keeps the
        // phone's lists out of the merge.
        if (user.data && user.data.id === sent.id) Object.assign(user.data, acceptedChanges(sent, user.data));
      })
      .addCase(fetchTechnicianList.fulfilled, (state, { payload }) => {
        if (state.user.data) state.user.data.technicianList = payload;
        state.areTechniciansCurrent = true;
      })
      .addCase(fetchTechnicianList.rejected, (state) => {
        // The held list stays; offline, `areTechniciansCurrent` goes by that list and not by this
        // flag.
        state.areTechniciansCurrent = false;
      })
      .addCase(assignTechnicianToUser.fulfilled, ({ user }, { payload }) => {
        if (user.data) user.data.technicianList = [...(user.data.technicianList ?? []), payload];
      })
      .addCase(unassignTechnicianToUser.fulfilled, ({ user }, { payload }) => {
        if (user.data) user.data.technicianList = user.data.technicianList?.filter(({ id }) => id !== payload);
      })
      .addCase(fetchCustomers.fulfilled, ({ customers }, { payload }) => {
        customers.data = payload;
      })
      .addCase(fetchDataForElaboration.pending, (state) => {
        state.isDataForElaborationLoaded = false;
      })
      .addCase(fetchDataForElaboration.fulfilled, (state) => {
        state.isDataForElaborationLoaded = true;
      })
      .addCase(fetchHeadquarters.fulfilled, (state, { payload }) => {
        state.headquarters = payload;
      });

    recordOutcome(builder, [loginWithCredentials, loginWithToken], ({ login }) => login);
    recordOutcome(builder, [fetchCustomers], ({ customers }) => customers);
    // These four share one `loader` and one `error`, so both show the operation that reported
    // last.
    recordOutcome(
      builder,
      [fetchUserInfo, fetchTechnicianList, assignTechnicianToUser, unassignTechnicianToUser],
      ({ user }) => user,
    );
    recordOutcome(builder, [sendSignUp], ({ signup }) => signup);
    recordOutcome(builder, [getLocalDataVersioning], ({ localDataVersioning }) => localDataVersioning);
    recordOutcome(builder, [fetchContactsList], ({ fetchContacts }) => fetchContacts);
    recordOutcome(builder, [createContact], (state) => state.createContact);
    recordOutcome(builder, [editContact], (state) => state.editContact);
    recordOutcome(builder, [deleteContact], (state) => state.deleteContact);
    recordOutcome(builder, [fetchAllTemplates], ({ fetchTemplates }) => fetchTemplates);
    recordOutcome(
      builder,
      [getAllExportedBoardusersList, getAllExportedBoardusersListWithModelId],
      ({ fetchBoardusersLists }) => fetchBoardusersLists,
    );
  },
});
