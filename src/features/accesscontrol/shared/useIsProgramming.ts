import type { SiteDevice } from '../../../domain/records/installations';
import { useGatewayTask } from '../../installations/useGatewayTask';
import { useGatewayDetailsStatus } from '../status/useGatewayDetailsStatus';

/**
 * Whether the gateway is being programmed: nothing may be added, saved or deleted meanwhile. Polls the status while the
 * screen is focused.
 */
export const useIsProgramming = (device: SiteDevice) => {
  useGatewayDetailsStatus(device);
  return useGatewayTask(device.id).isTaskInProgress;
};
