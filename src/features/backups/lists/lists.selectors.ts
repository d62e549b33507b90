import { authSelectors } from '../../../account';
import type { RootState } from '../../../app/store';
import type { ExportedBuList } from '../../../domain/records/boardUsers';
import type { Customer } from '../../../domain/records/people';

const NO_LISTS: ExportedBuList[] = [];

/** The lists of the customer on whose behalf a technician works, or else the user's own. */
export const listsOf = (state: RootState, customer?: Customer) =>
  (customer ? authSelectors.getBoardusersListsAsUser(state) : authSelectors.getBoardusersList(state)) ?? NO_LISTS;

export const listsVersionOf = (state: RootState, customer?: Customer) =>
  (customer ? authSelectors.getBoardusersListsVersionAsUser(state) : authSelectors.getBoardusersListsVersion(state)) ??
  '';
