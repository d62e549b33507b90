import { useEffect } from 'react';
import { useThunkDispatch } from '../../../app/storeHooks';
import { isVYKACGateway } from '../../../domain/gateways/gatewayModels';
import type { SiteDevice } from '../../../domain/records/installations';
import { useLoader } from '../../../ui';
import { vykaActions, vykaAsync } from '../../accesscontrol/data';
import { useShownList } from '../../accesscontrol/shared/useCurrentList';
import { fetchGatewayInformation } from './fetchGatewayInformation';

/**
 * Fetches the data of a gateway's details when they open. After a failure the screen shows what is in the store, and
 * whoever needs one of the lists fetches it.
 */
export const useGatewayData = ({ id: gatewayId, modelId, categoryId }: SiteDevice) => {
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();

  useEffect(() => {
    const fetchAccessControl = async () => {
      // The store ignores answers for any gateway but the open one.
      dispatch(vykaActions.openGateway(gatewayId));
      setLoader(true);
      await dispatch(vykaAsync.fetchModules({ gatewayId }));
      dispatch(vykaAsync.fetchActions({ gatewayId }));
      dispatch(vykaAsync.fetchRules({ gatewayId }));
      dispatch(vykaAsync.fetchModulesConfig());
      setLoader(false);
    };

    if (isVYKACGateway(modelId)) fetchAccessControl();
    dispatch(fetchGatewayInformation({ id: gatewayId, categoryId }));
  }, [dispatch, setLoader, gatewayId, modelId, categoryId]);
  useShownList(isVYKACGateway(modelId) ? 'module' : undefined);
};
