import type { OperationState } from '../domain/installations/installations.state';
import type { ExportedBuList } from '../domain/records/boardUsers';
import type { Customer, Headquarter, UserInfo } from '../domain/records/people';
import type { LocalDataVersions } from '../domain/records/versions';
import type { LoginData, SignUpData } from './auth.types';
import type { VersionedList } from './operations/versionedLists';

export type AuthState = {
  user: OperationState & { data: UserInfo | null };
  login: OperationState & { data?: LoginData };
  customers: OperationState & { data?: Customer[] };
  /** Whether the list of technicians is as the cloud has it. Not stored, so each start of the app fetches it again. */
  areTechniciansCurrent?: boolean;
  /** Whether the onboarding carousel still has to be shown. */
  isFirstLogin: boolean;
  /** Whether the app's own screens are shown, or those for signing in. */
  isUserLoggedIn: boolean;
  /** Whether signing in begins at the splash page, not at the login form. */
  isFirstLogout: boolean;
  isDataForElaborationLoaded: boolean;
  /** The cloud's versions of the lists that are also kept on the phone. */
  localDataVersioning: OperationState & { data?: LocalDataVersions };
  /** Request IDs of each list's fetches that no later fetch or change has overtaken, oldest first. */
  listFetches: Record<VersionedList, string[]>;
  fetchContacts: OperationState;
  createContact: OperationState;
  editContact: OperationState;
  deleteContact: OperationState;
  fetchTemplates: OperationState;
  fetchBoardusersLists: OperationState;
  /** The lists of the customer whose lists were fetched last. */
  boardusersListsAsUser: { userId?: number; boardusersLists: ExportedBuList[]; version?: string; updatedAt?: string };
  signup: OperationState & { data: SignUpData };
  headquarters: Headquarter[];
};

const IDLE: OperationState = { loader: false };

export const initialState: AuthState = {
  user: { ...IDLE, data: null },
  login: IDLE,
  customers: IDLE,
  isFirstLogin: true,
  isUserLoggedIn: false,
  isFirstLogout: true,
  isDataForElaborationLoaded: false,
  localDataVersioning: IDLE,
  listFetches: { contacts: [], templates: [], boardusersLists: [] },
  fetchContacts: IDLE,
  createContact: IDLE,
  editContact: IDLE,
  deleteContact: IDLE,
  fetchTemplates: IDLE,
  fetchBoardusersLists: IDLE,
  boardusersListsAsUser: { boardusersLists: [] },
  signup: { ...IDLE, data: {} },
  headquarters: [],
};
