import { useEffect } from 'react';
import { useThunkDispatch } from '../../../app/storeHooks';
import { isVYKACGateway } from '../../../domain/gateways/gatewayModels';
import type { SiteDevice } from '../../../domain/records/installations';
import { useLoader } from '../../../ui';
import { vykaActions, vykaAsync } from '../../accesscontrol/data';
import { fetchGatewayInformation } from './fetchGatewayInformation';

/** Fetches what a gateway's details show when they open. No failure is told: the screen shows what is held. */
export const useGatewayData = ({ id: gatewayId, modelId, categoryId }: SiteDevice) => {
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();

  useEffect(() => {
    const fetchAccessControl = async () => {
      // Also while the screen lies under another one: the store drops what comes for a gateway that is not open.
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
};
