import { combineReducers, configureStore, createAction, type Middleware, type UnknownAction } from '@reduxjs/toolkit';
import { AUTH_ACTIONS, authActions } from '../account';
import { localInitialState } from '../local/localLink';
import { envInitialState } from './environment';
import { newIdReducer } from './navigation/newId.reducer';
import {
  authPersistReducer,
  backupConfigurationPersistReducer,
  firmwaresPersistReducer,
  installationsPersistReducer,
  persistedSlices,
  settingsPersistReducer,
  technicianPersistReducer,
  ticketsPersistReducer,
  timersPersistReducer,
  vykaPersistReducer,
} from './persistence/persistedSlices';
import { createPersistence } from './persistence/persistence';
import { fetchReducer, loginStarted } from './requests/fetch.slice';
import { DrawerTypes } from './settings';

const slices = combineReducers({
  auth: authPersistReducer,
  settings: settingsPersistReducer,
  installations: installationsPersistReducer,
  local: localInitialState,
  technician_qiro_key: technicianPersistReducer,
  env: envInitialState,
  fetch: fetchReducer,
  tickets: ticketsPersistReducer,
  firmware: firmwaresPersistReducer,
  backupConfiguration: backupConfigurationPersistReducer,
  timers: timersPersistReducer,
  vyka: vykaPersistReducer,
  newId: newIdReducer,
});

export type RootState = ReturnType<typeof slices>;

/** Empties the store before another user's data are restored. */
const ownerChanged = createAction('persistence/ownerChanged');

const isLogout = ({ type }: UnknownAction) =>
  type === authActions.logoutOffline.type || type === `${AUTH_ACTIONS.SEND_LOGOUT}/fulfilled`;

// These settings belong to the phone, not to the user. All others are reset.
const emptied = ({ env, settings }: RootState): Partial<RootState> => ({
  env,
  settings: {
    bottomDrawer: DrawerTypes.NO_SHOW,
    appLanguageCode: settings.appLanguageCode,
    isOffline: settings.isOffline,
  },
});

const endsSession = (action: UnknownAction) => isLogout(action) || ownerChanged.match(action);

const rootReducer = (state: RootState | undefined, action: UnknownAction) =>
  slices(state && endsSession(action) ? (emptied(state) as RootState) : state, action);

export const createStore = () => {
  const persistence = createPersistence(
    Object.entries(persistedSlices).map(([rootKey, config]) => ({ rootKey, config })),
  );

  const endSession: Middleware<object, RootState> = (store) => (next) => (action) => {
    if (isLogout(action as UnknownAction)) {
      // Saved with the user's data, so that the next login shows the carousel even after a restart.
      store.dispatch(authActions.setIsFirstLogin(true));
      persistence.stop();
    }
    // Aborts all requests of the old user, so that no answer reaches the next one. A login aborts them, too, because
    // the login page may be shown before the logout has ended.
    if (endsSession(action as UnknownAction) || loginStarted.match(action)) store.getState().fetch.session.abort();
    return next(action);
  };

  const store = configureStore({
    reducer: rootReducer,
    devTools: false,
    // The state contains callbacks and cancel tokens, which cannot be serialised and may change.
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({
        serializableCheck: false,
        immutableCheck: false,
        thunk: {
          extraArgument: {
            save: persistence.save,
            canStoreUploads: () => persistence.canStore('auth', 'installations'),
            hasRead: persistence.hasRead,
            followOwner: (hasSignedIn: boolean) => persistence.followOwner({ hasSignedIn, clear: clearForOwner }),
            eraseLastOwner: persistence.eraseLastOwner,
          },
        },
      }).prepend(endSession),
  });

  const clearForOwner = () => {
    const { isFirstLogout } = store.getState().auth;
    store.dispatch(ownerChanged());
    // `isFirstLogout` decides which login page is open, and that page must stay until the new owner's data are loaded.
    store.dispatch(authActions.setIsFirstLogout(isFirstLogout));
  };

  return { store, persistence };
};

export type AppStore = ReturnType<typeof createStore>['store'];
export type AppDispatch = AppStore['dispatch'];
