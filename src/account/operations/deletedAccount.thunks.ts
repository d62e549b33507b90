import { isRejected } from '@reduxjs/toolkit';
import { eraseUserFiles } from '../../operations/files/userFolder';
import { AUTH_ACTIONS } from '../auth.actionTypes';
import { authSlice } from '../auth.slice';
import { operation } from './authOperation';
import { sendLogout } from './session.thunks';

/**
 * Ends the session of an account that no longer exists, whatever the cloud answers, and deletes its data from the
 * phone.
 */
export const forgetDeletedAccount = operation<void>(
  AUTH_ACTIONS.FORGET_DELETED_ACCOUNT,
  'forgetDeletedAccount',
  async (_, { dispatch, getState, extra }) => {
    const signedIn = getState();
    if (isRejected(await dispatch(sendLogout()))) dispatch(authSlice.actions.logoutOffline());
    await extra.eraseLastOwner();
    await eraseUserFiles(signedIn);
  },
);
