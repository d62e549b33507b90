import { CLOUD_OUT_OF_REACH } from '../../../api/httpError';
import { ResponseCodes } from '../../../api/responseCodes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useLoader } from '../../../ui';
import { resetPassword } from '../../operations/registration.thunks';

/** These errors say nothing about the e-mail address. */
const FAULTS_OF_THE_CLOUD = [
  CLOUD_OUT_OF_REACH.code,
  ResponseCodes.RESP_CODE_REQ_TIMEOUT,
  ResponseCodes.RESP_CODE_SERVER_ERROR,
  ResponseCodes.RESP_CODE_SERVICE_UNAVAILABLE,
];

/** Requests the e-mail with the link to a new password. A toast reports every failure except a refused address. */
export const useResetPassword = () => {
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const { openCloudErrorToast } = useHelperToast();

  return async (email: string): Promise<'sent' | 'refused' | 'failed'> => {
    setLoader(true);
    const outcome = await dispatch(resetPassword(email));
    setLoader(false);
    if (resetPassword.fulfilled.match(outcome)) return 'sent';

    const code = outcome.payload?.code;
    if (code !== undefined && !FAULTS_OF_THE_CLOUD.includes(Number(code))) return 'refused';
    openCloudErrorToast(outcome.payload);
    return 'failed';
  };
};
