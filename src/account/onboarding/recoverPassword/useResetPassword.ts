import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useLoader } from '../../../ui';
import { resetPassword } from '../../operations/registration.thunks';

/** Asks for the e-mail that leads to a new password. Without any answer a toast says so. */
export const useResetPassword = () => {
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const { noConnenctionErrorToast } = useHelperToast();

  return async (email: string): Promise<'sent' | 'refused' | 'unanswered'> => {
    setLoader(true);
    const outcome = await dispatch(resetPassword(email));
    setLoader(false);
    if (resetPassword.fulfilled.match(outcome)) return 'sent';
    if (outcome.payload?.code !== undefined) return 'refused';
    noConnenctionErrorToast();
    return 'unanswered';
  };
};
