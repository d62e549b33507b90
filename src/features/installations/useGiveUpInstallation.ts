import { routesToInstallation, useRebuiltStack } from '../../app/navigation/mainStackRoutes';
import type { OnBehalf } from '../../app/navigation/routeParams';
import { useAppStore } from '../../app/storeHooks';
import { useTellFailure } from '../../app/toasts/useTellFailure';
import { installationsSelectors } from '../../domain/installations';
import { installationsAsync } from '../../operations/installations';
import type { ThunkError } from '../../operations/returnError';
import { useLoader } from '../../ui';
import { useSelectedInstallation } from './useSelectedInstallation';

/** Deletes a new installation, unless it already has a gateway. Resolves with whether it has one. */
export const useGiveUpInstallation = () => {
  const { dispatch, getState } = useAppStore();
  const { fetchInstallations } = useSelectedInstallation();
  const tellFailure = useTellFailure();

  return async (siteId: number) => {
    const find = () => installationsSelectors.getInstallationById(getState(), siteId);
    const hasGateway = () => !!find()?.devices?.length;
    try {
      // The store may miss a gateway whose claim was never answered, and still hold one that was just deleted.
      await fetchInstallations();
      if (find() && !hasGateway()) await dispatch(installationsAsync.deleteInstallation(siteId)).unwrap();
    } catch (failure) {
      if (!hasGateway()) tellFailure(failure as ThunkError);
    }
    return hasGateway();
  };
};

/** Leaves the setup of a new installation by `goBack`. If the installation has a gateway, it stays and is shown. */
export const useLeaveNewInstallation = ({ impersonificationUser }: OnBehalf = {}) => {
  const { setLoader } = useLoader();
  const rebuildStack = useRebuiltStack();
  const giveUpInstallation = useGiveUpInstallation();

  return async (siteId: number, goBack: () => void) => {
    setLoader(true);
    const hasGateway = await giveUpInstallation(siteId);
    setLoader(false);
    if (hasGateway) rebuildStack(routesToInstallation({ siteId, impersonificationUser }));
    else goBack();
  };
};
