/*
 * Reads and edits the user's profile and handles the customers and technicians connected with it.
 * Answers reach the caller in two ways: some pass through a shared check that yields their data,
 * others are tested here and turned into a rejection with a message and a code. Editing the
 * profile has the most steps: it can merge the form with the cloud's present record, sends the
 * result, and replaces the stored password only once the cloud has accepted the change.
 */
import { userApi } from '../../api';
import { envSelectors } from '../../app/environment';
import {
  removeInfoFromSecureStore,
  SECURE_KEY,
  saveInfoInSecureStore,
} from '../../app/environment/secureStoreFunctions';
import { settingsSelectors } from '../../app/settings';
import { keepUnedited } from '../../domain/keepUnedited';
import type { Customer, Technician, UserInfo } from '../../domain/records/people';
import { accepted } from '../../operations/operation';
import { AUTH_ACTIONS } from '../auth.actionTypes';
import { getUserInfo } from '../auth.selectors';
import { operation } from './authOperation';
import { normalizeUsername } from './session.thunks';

export const fetchUserInfo = operation<UserInfo | undefined, string>(
  AUTH_ACTIONS.FETCH_USER_INFO,
  'fetchUserInfo',
  async (username, { getState, rejectWithValue }) => {
    // Offline, the result is the profile in the store, which may be undefined.
    if (settingsSelectors.isOffline(getState())) return getUserInfo(getState());

    const { success, data } = await userApi.getUserData(normalizeUsername(username));
    // A successful answer without an ID is rejected too, so that an empty record is not taken for
    // a profile.
    return success && data.id ? data : rejectWithValue({ message: 'ERROR ON FETCH USER DATA', code: 400 });
  },
);

type ProfileChange = {
  user: Partial<UserInfo>;
  /** The profile as it was when its form was opened: what was changed on another phone since then is kept if possible. */
  opened?: Partial<UserInfo>;
  /** Only given when it changes. */
  password?: string;
};

export const editUserProfile = operation<
  { success: boolean; errorMessage?: string; errorCode?: number },
  ProfileChange
>(AUTH_ACTIONS.EDIT_USER_PROFILE, 'editUserProfile', async (change, { getState, rejectWithValue }) => {
  const { opened, password } = change;
  const { id, username, userTerms = [] } = change.user;
  // Checked before any request: an ID of 0 or an empty username is refused as well.
  if (!id || !username) return rejectWithValue({ message: 'userId or username cannot be empty', code: 400 });

  // Reads the present record, reduced to the consents that the change names. If the cloud holds
  // the terms 4 and 7 and the change contains only 4, only 4 is left; a change without terms
  // leaves none.
  const readProfile = async () => {
    const { data } = accepted(await userApi.getUserData(username));
    const held = data.userTerms ?? [];
    return { ...data, userTerms: held.filter(({ Id }) => userTerms.some((term) => term.Id === Id)) };
  };
  // Nobody else changes this record, so a consent or a password need not wait until it can be read.
  const user = opened ? keepUnedited(change.user, opened, await readProfile().catch(() => opened)) : change.user;
  // An empty birth date is sent as null. Password is present only if one was given, since
  // spreading undefined or an empty text adds no property.
  const outcome = await userApi.editUserProfile({
    userId: id,
    profileData: {
      Phone: user.phone,
      Language: user.language,
      FirstName: user.firstName,
      LastName: user.lastName,
      CountryName: user.countryName,
      CompanyName: user.companyName,
      UserTerms: user.userTerms,
      BirthDate: user.birthDate || null,
      ...(password && { Password: password }),
    },
  });
  // Returning here keeps the stored password as it was, which the cloud still expects after a
  // refusal.
  if (!outcome.success) return rejectWithValue({ message: outcome.errorMessage, code: outcome.errorCode });

  if (password) {
    // The automatic and the offline login use the stored password, so the old one must not stay there.
    const env = envSelectors.getCurrentQiroEnv(getState());
    // If the new password cannot be saved, the entry is removed, because no password is better
    // here than an outdated one.
    await saveInfoInSecureStore({ key: SECURE_KEY.LAST_PASS, data: password, env }).catch(() =>
      removeInfoFromSecureStore(SECURE_KEY.LAST_PASS, env),
    );
  }
  return outcome;
});

export const fetchCustomers = operation<Customer[] | undefined>(
  AUTH_ACTIONS.FETCH_CUSTOMERS,
  'fetchCustomers',
  async () => accepted(await userApi.getCostumers()).data,
);

export const fetchTechnicianList = operation<Technician[]>(
  AUTH_ACTIONS.FETCH_TECHNICIAN_LIST,
  'fetchTechnicianList',
  async () => accepted(await userApi.fetchTechnicianList()).data,
);

export const searchTechnicianByCode = operation<Technician, string>(
  AUTH_ACTIONS.SEARCH_TECHNICIAN_BY_CODE,
  'searchTechnicianByCode',
  async (code) => accepted(await userApi.searchTechnicianByCode(code)).data,
);

export const assignTechnicianToUser = operation<Technician, { technicianCode: string; technicianData: Technician }>(
  AUTH_ACTIONS.ASSIGN_TECHNICIAN_TO_USER,
  'assignTechnicianToUser',
  async ({ technicianCode, technicianData }, { rejectWithValue }) => {
    const { Success, ErrorMessage, ErrorCode } = await userApi.assignTechnicianToUser(technicianCode);
    // The result is the record that the caller passed in; the answer is used only for its success
    // and its error.
    return Success ? technicianData : rejectWithValue({ message: ErrorMessage, code: ErrorCode });
  },
);

export const unassignTechnicianToUser = operation<number, number>(
  AUTH_ACTIONS.UNASSIGN_TECHNICIAN_TO_USER,
  'unassignTechnicianToUser',
  async (technicianId, { rejectWithValue }) => {
    const { Success, ErrorMessage, ErrorCode } = await userApi.unassignTechnicianToUser(technicianId);
    return Success ? technicianId : rejectWithValue({ message: ErrorMessage, code: ErrorCode });
  },
);
