/*
 * Holds the app-wide settings: the bottom drawer and its errors, the network, the language and a
 * few choices of the user. The reducers are plain assignments that Redux Toolkit turns into
 * immutable updates, and none of them calls anything. Opening a drawer and filling it are mostly
 * separate actions; only the generic error does both at once. Several fields may be absent, and
 * the selectors give that absence a meaning.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { STORE_KEY } from '../../domain/storeKey';
import { AUTOMATIC_LANGUAGE } from '../../i18n/languages';
import type { ThunkError } from '../../operations/returnError';
import { DrawerTypes } from './drawerTypes';

/** Called by the drawer's content, with the user's choice if there is one. */
type DrawerCustomAction = (value?: string) => void;

/** The failure of an operation, or one that a screen has found itself, with a text as its code. */
export type DrawerFailure = Omit<ThunkError, 'code'> & { code?: number | string };

type DrawerButton = { name: string; callback: () => void };
/**
 * Both buttons and the close action are optional, so an empty object is a valid error drawer.
 */
export type ErrorDrawer = { buttonOne?: DrawerButton; buttonTwo?: DrawerButton; closeAction?: () => void };
type TextErrorDrawer = { text: string; actions: { callback?: () => void; onCloseAction?: () => void } };

type ListItemsSelection = { selectedItems?: { type: string; list: unknown[] }; listId: number };

// The drawers' buttons are functions in the state. Everything else can be serialised.
export type SettingsState = {
  bottomDrawer: DrawerTypes;
  bottomDrawerCustomAction?: DrawerCustomAction;
  errorDrawer?: ErrorDrawer;
  error?: DrawerFailure;
  textErrorDrawer?: TextErrorDrawer | null;
  /** Absent until the phone knows its network */
  isOffline?: boolean;
  rememberLoginInfo?: boolean;
  /** "00" stands for the phone's language. */
  appLanguageCode: string;
  /**
   * Absent before the first report, null once cleared, otherwise the name of the network. The
   * selectors for local connections are worked out from it.
   */
  currentWifiSsid?: string | null;
  currentScreen?: string;
  busConsumptionCalculationDontShow?: boolean;
  /** Absent after a logout, like every setting that a logout resets */
  genericListItemsSelected?: ListItemsSelection;
};

/**
 * Serves both as the starting value and as the cleared one, so the two cannot drift apart.
 */
const NOTHING_SELECTED: ListItemsSelection = { listId: 0 };

const initialState: SettingsState = {
  bottomDrawer: DrawerTypes.NO_SHOW,
  rememberLoginInfo: false,
  appLanguageCode: AUTOMATIC_LANGUAGE,
  genericListItemsSelected: NOTHING_SELECTED,
};

export const settingsSlice = createSlice({
  name: STORE_KEY.STATE_SETTINGS,
  initialState,
  reducers: {
    // Both fields are written each time. Opening a drawer without a `customAction` therefore
    // removes the previous one, and a later drawer cannot call an old callback.
    setDrawer: (state, { payload }: PayloadAction<{ drawerType: DrawerTypes; customAction?: DrawerCustomAction }>) => {
      state.bottomDrawer = payload.drawerType;
      state.bottomDrawerCustomAction = payload.customAction;
    },
    // Sets type and content in one action, so the drawer is never visible with the buttons of an
    // earlier error. Hiding it through `setDrawer` leaves `errorDrawer` in place until the next
    // call overwrites it.
    setErrorDrawer: (state, { payload }: PayloadAction<ErrorDrawer>) => {
      state.bottomDrawer = DrawerTypes.GENERIC_ERROR;
      state.errorDrawer = payload;
    },
    // Records the failure without opening a drawer; an undefined payload clears it.
    setError: (state, { payload }: PayloadAction<DrawerFailure | undefined>) => {
      state.error = payload;
    },
    setTextError: (state, { payload }: PayloadAction<TextErrorDrawer | null>) => {
      state.textErrorDrawer = payload;
    },
    setRememberLoginInfo: (state, { payload }: PayloadAction<boolean>) => {
      state.rememberLoginInfo = payload;
    },
    setAppLanguageCode: (state, { payload }: PayloadAction<string>) => {
      state.appLanguageCode = payload;
    },
    setCurrentWifiSsid: (state, { payload }: PayloadAction<string>) => {
      state.currentWifiSsid = payload;
    },
    clearCurrentWifiSsid: (state) => {
      state.currentWifiSsid = null;
    },
    setCurrentScreen: (state, { payload }: PayloadAction<string>) => {
      state.currentScreen = payload;
    },
    // Either value makes `isNetworkKnown` true, false included, because that selector only tests
    // for undefined.
    setIsOffline: (state, { payload }: PayloadAction<boolean>) => {
      state.isOffline = payload;
    },
    setBusConsumptionCalculationDontShow: (state, { payload }: PayloadAction<boolean>) => {
      state.busConsumptionCalculationDontShow = payload;
    },
    // Replaces the whole selection. After items chosen in list 3, a payload of `{ listId: 5 }`
    // leaves none selected.
    setGenericListItemsSelected: (state, { payload }: PayloadAction<ListItemsSelection>) => {
      state.genericListItemsSelected = payload;
    },
    clearGenericListItemsSelected: (state) => {
      state.genericListItemsSelected = NOTHING_SELECTED;
    },
  },
});
