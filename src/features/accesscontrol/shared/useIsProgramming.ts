import type { SiteDevice } from '../../../domain/records/installations';
import { useGatewayTask } from '../../installations/useGatewayTask';
import { useGatewayDetailsStatus } from '../status/useGatewayDetailsStatus';

/** Nothing may be added, saved or deleted while the gateway is being programmed. Keeps watch while the screen is in front. */
export const useIsProgramming = (device: SiteDevice) => {
  useGatewayDetailsStatus(device);
  return useGatewayTask(device.id).isTaskInProgress;
};
