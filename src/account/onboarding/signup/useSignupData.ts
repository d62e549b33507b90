import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { authActions } from '../..';
import { getSignupData } from '../../auth.selectors';
import type { SignUpData } from '../../auth.types';

/** The data entered so far. The steps keep no copies of it, so a user who goes back finds everything again. */
export const useSignupData = () => {
  const dispatch = useAppDispatch();
  const data = useAppSelector(getSignupData);

  return { data, change: (changes: SignUpData) => dispatch(authActions.setSignupData(changes)) };
};
