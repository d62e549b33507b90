import { checkIfDeviceIsGateway } from '../../../domain/devices/deviceKinds';
import type { SiteDevice } from '../../../domain/records/installations';
import { installationsAsync } from '../../../operations/installations';

/** The operation that fetches the information of a gateway or a sub-gateway into the store. */
export const fetchGatewayInformation = ({ id: gatewayId, categoryId }: Pick<SiteDevice, 'id' | 'categoryId'>) =>
  checkIfDeviceIsGateway(categoryId)
    ? installationsAsync.fetchAdditionalGatewayInfo({ gatewayId })
    : installationsAsync.fetchAdditionalSubGatewayInfo({ gatewayId });
