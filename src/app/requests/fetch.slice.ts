import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CancelTokenSource } from 'axios';
import { AUTH_ACTIONS } from '../../account/auth.actionTypes';
import { HTTP_CANCEL_MESSAGE } from '../../api/httpError';
import { STORE_KEY } from '../../domain/storeKey';

type RequestId = { requestId: string };

// The cancel tokens are in the store, so that a screen can cancel a request by its path.
type FetchState = {
  cancelTokens: Record<string, CancelTokenSource>;
  /** Aborts all requests of the current user, including those that screens cannot cancel. */
  session: AbortController;
};

const initialState = (): FetchState => ({ cancelTokens: {}, session: new AbortController() });

/** Starts a new session, even if the previous one did not end properly. */
export const loginStarted = createAction(`${AUTH_ACTIONS.SEND_LOGIN_WITH_CREDENTIALS}/pending`);

export const cancelFetch = createAction<string>('fetch/cancel');
export const cancelAllFetch = createAction('fetch/cancelAllFetch');

const forget = ({ cancelTokens }: FetchState, { payload }: PayloadAction<RequestId>) => {
  delete cancelTokens[payload.requestId];
};

const fetchSlice = createSlice({
  name: STORE_KEY.STATE_FETCH,
  initialState,
  reducers: {
    fetchDataStart: (
      { cancelTokens },
      { payload }: PayloadAction<RequestId & { cancelTokenSource: CancelTokenSource }>,
    ) => {
      cancelTokens[payload.requestId] = payload.cancelTokenSource;
    },
    fetchDataSuccess: forget,
    fetchDataFailure: forget,
  },
  extraReducers: (builder) => {
    builder
      .addCase(cancelFetch, ({ cancelTokens }, { payload }) => {
        cancelTokens[payload]?.cancel(HTTP_CANCEL_MESSAGE);
        delete cancelTokens[payload];
      })
      .addCase(cancelAllFetch, (state) => {
        for (const source of Object.values(state.cancelTokens)) source.cancel(HTTP_CANCEL_MESSAGE);
        state.cancelTokens = {};
      })
      .addCase(loginStarted, initialState);
  },
});

export const { fetchDataStart, fetchDataSuccess, fetchDataFailure } = fetchSlice.actions;
export const fetchReducer = fetchSlice.reducer;
