import { useEffect } from 'react';
import { DrawerTypes, settingsActions } from '../../../app/settings';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useLoader } from '../../../ui';
import { getHeadquarters } from '../../auth.selectors';
import { fetchHeadquarters } from '../../operations/registration.thunks';

/** The points of sale are fetched as the screen opens, and if that failed, once more when one is to be chosen. */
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
      // Otherwise the list could open over a later step.
      setLoader(true);
      const outcome = await dispatch(fetchHeadquarters());
      setLoader(false);
      if (fetchHeadquarters.rejected.match(outcome)) return openCloudErrorToast(outcome.payload);
    }
    dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.SIGNUP_QIRO_POINT_LOCATION }));
  };

  return { chooseHeadquarter };
};
