import { FwUpdateComponent } from '../../../domain/enumerations/firmware';
import { is4GGateway } from '../../../domain/gateways/gatewayModels';
import type { FwUpdateAvailability } from '../../../domain/records/firmware';

/** What the cloud can update of one component */
export type Availability = Omit<FwUpdateAvailability, 'versions'> & { component?: FwUpdateComponent };

/** A 4G gateway's modem has a firmware of its own, which the cloud's answer lists apart. */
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
