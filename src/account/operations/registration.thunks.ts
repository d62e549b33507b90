import { authApi, userApi } from '../../api';
import type { Envelope } from '../../api/answers';
import { transformerGeneric } from '../../api/devices/generic.transformers';
import type { Headquarter } from '../../domain/records/people';
import { accepted } from '../../operations/operation';
import { AUTH_ACTIONS } from '../auth.actionTypes';
import { getSignupData } from '../auth.selectors';
import { signUpRequest } from '../signUpRequest';
import { operation } from './authOperation';

export const fetchHeadquarters = operation<Headquarter[]>(
  AUTH_ACTIONS.FETCH_HEADQUARTERS,
  'fetchHeadquarters',
  async () => {
    const envelope = await userApi.getHeadquarters();
    accepted(transformerGeneric(envelope));
    return envelope.Data ?? [];
  },
);

/** Sends the data from the steps of the sign-up. */
export const sendSignUp = operation<void>(AUTH_ACTIONS.SEND_SIGN_UP, 'sendSignUp', async (_, { getState }) => {
  const data = getSignupData(getState());
  const envelope = await authApi.signUp({ type: data.type ?? 'user', signUpData: signUpRequest(data) });
  accepted(transformerGeneric(envelope));
});

/** Makes the cloud send an e-mail with a link to a new password. */
export const resetPassword = operation<void, string>(AUTH_ACTIONS.RESET_PASSWORD, 'resetPassword', async (email) => {
  accepted(transformerGeneric(await authApi.resetPassword(email)));
});

/** The password proves that the account's owner asks for the deletion. */
export const deleteUser = operation<Envelope, string>(AUTH_ACTIONS.DELETE_USER, 'deleteUser', async (password) => {
  const envelope = await authApi.deleteUser(password);
  accepted(transformerGeneric(envelope), {
    message: envelope.ErrorMessage || 'DELETE_USER_ERROR',
    code: envelope.ErrorCode || 400,
  });
  return envelope;
});
