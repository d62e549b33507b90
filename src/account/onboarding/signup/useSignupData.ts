import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { authActions } from '../..';
import { getSignupData } from '../../auth.selectors';
import type { SignUpData } from '../../auth.types';

/** What has been entered so far. The steps have no copies of their own: who goes back finds everything again. */
export const useSignupData = () => {
  const dispatch = useAppDispatch();
  const data = useAppSelector(getSignupData);

  return { data, change: (changes: SignUpData) => dispatch(authActions.setSignupData(changes)) };
};
