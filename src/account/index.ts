/*
 * Gathers the account's actions, selectors and asynchronous operations into three objects, so
 * other code can import them from one place. The operations stay in their own modules and are
 * merged here.
 */
import * as selectors from './auth.selectors';
import { authSlice } from './auth.slice';
import * as boardusersLists from './operations/boardusersLists.thunks';
import * as contacts from './operations/contacts.thunks';
import * as people from './operations/people.thunks';
import * as referenceData from './operations/referenceData.thunks';
import * as registration from './operations/registration.thunks';
import * as session from './operations/session.thunks';
import * as templates from './operations/templates.thunks';
import * as versions from './operations/versions.thunks';

export { AUTH_ACTIONS, BACKUP_CONFIGURATION_ACTIONS } from './auth.actionTypes';
export type { LoginData, SignUpData } from './auth.types';

export const authActions = authSlice.actions;
export const authSelectors = selectors;
/**
 * The modules are spread into one flat object, so their export names must differ: a later module
 * would silently replace an earlier one's entry.
 */
export const authAsync = {
  ...session,
  ...registration,
  ...people,
  ...referenceData,
  ...versions,
  ...contacts,
  ...templates,
  ...boardusersLists,
};
/**
 * This is the slice's reducer function, not a state object.
 */
export const authInitialState = authSlice.reducer;
