import { useEffect } from 'react';
import { DrawerTypes, settingsActions } from '../../../app/settings';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useLoader } from '../../../ui';
import { getHeadquarters } from '../../auth.selectors';
import { fetchHeadquarters } from '../../operations/registration.thunks';

/**
 * Fetches the points of sale when the screen opens. If that fails, they are fetched again when the user wants to choose
 * one.
 */
export const useHeadquarters = () => {
  const dispatch = useThunkDispatch();
  const { openCloudErrorToast } = useHelperToast();
  const { setLoader } = useLoader();
  const areFetched = useAppSelector((state) => getHeadquarters(state).length > 0);

  useEffect(() => {
    dispatch(fetchHeadquarters());
  }, [dispatch]);

  const chooseHeadquarter = async () => {
    if (!areFetched) {
      // Without the overlay, the user could go on, and the list would open over a later step.
      setLoader(true);
      const outcome = await dispatch(fetchHeadquarters());
      setLoader(false);
      if (fetchHeadquarters.rejected.match(outcome)) return openCloudErrorToast(outcome.payload);
    }
    dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.SIGNUP_QIRO_POINT_LOCATION }));
  };

  return { chooseHeadquarter };
};
