import { FwUpdateComponent } from '../../../domain/enumerations/firmware';
import { is4GGateway } from '../../../domain/gateways/gatewayModels';
import type { FwUpdateAvailability } from '../../../domain/records/firmware';

/** The firmware update that the cloud has for one component */
export type Availability = Omit<FwUpdateAvailability, 'versions'> & { component?: FwUpdateComponent };

/** Splits the cloud's answer for a 4G gateway, whose modem has its own firmware. */
export const splitAvailability = (
  answer: FwUpdateAvailability,
  modelId?: number,
): { main?: Availability; lte?: Availability } => {
  if (!modelId || !answer.versions?.length) return { main: answer };
  if (!is4GGateway(modelId)) return {};
  const partFor = (component: FwUpdateComponent) => {
    const part = answer.versions.find((version) => version.component === component);
    return part && { ...part, component };
  };
  return { main: partFor(FwUpdateComponent.GW4GFW), lte: partFor(FwUpdateComponent.GW4GLTE) };
};
