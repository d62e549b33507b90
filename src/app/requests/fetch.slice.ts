import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CancelTokenSource } from 'axios';
import { AUTH_ACTIONS } from '../../account/auth.actionTypes';
import { HTTP_CANCEL_MESSAGE } from '../../api/httpError';
import { STORE_KEY } from '../../domain/storeKey';

type RequestId = { requestId: string };

// What cancels a request lives in the state, so that a screen can cancel by the request's path.
type FetchState = {
  cancelTokens: Record<string, CancelTokenSource>;
  /** Ends all requests of whoever is signed in, also those that no screen can cancel. */
  session: AbortController;
};

const initialState = (): FetchState => ({ cancelTokens: {}, session: new AbortController() });

/** Begins a session, whatever has become of the one before. */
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
