import { ResponseCodes } from '../../../api/responseCodes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useLoader } from '../../../ui';
import { sendSignUp } from '../../operations/registration.thunks';

const ADDRESS_IN_USE = [
  ResponseCodes.RESP_CODE_USER_ALREADY_EXISTS,
  ResponseCodes.RESP_CODE_USER_USERNAME_BOOKED,
  ResponseCodes.RESP_CODE_USER_EMAIL_BOOKED,
  ResponseCodes.RESP_CODE_USER_EMAIL_EXISTS,
];

/** `accepted`: the cloud sends an e-mail to the new user. */
type Outcome = 'accepted' | 'addressInUse' | 'failed';

export const useSendSignUp = () => {
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();

  return async (): Promise<Outcome> => {
    setLoader(true);
    const outcome = await dispatch(sendSignUp());
    setLoader(false);
    if (sendSignUp.fulfilled.match(outcome)) return 'accepted';

    const code = Number(outcome.payload?.code ?? 0);
    // The cloud's answer for a user who has signed up but not confirmed the e-mail address yet.
    if (code === ResponseCodes.RESP_CODE_USER_CHECK_EMAIL) return 'accepted';
    return ADDRESS_IN_USE.includes(code) ? 'addressInUse' : 'failed';
  };
};
