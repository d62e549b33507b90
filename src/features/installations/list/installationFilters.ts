import { isGatewayMaster } from '../../../domain/devices/deviceKinds';
import { type DeviceModels, getDeviceModelByModelId } from '../../../domain/devices/modelCatalogue';
import { Connection } from '../../../domain/enumerations/connection';
import type {
  Installation,
  InstallationFilters,
  SiteDevice,
  TransferRequest,
} from '../../../domain/records/installations';
import type { Contact } from '../../../domain/records/people';
import { installationHelper } from '../relations';

/** The value of each filter while it is not set */
export const NO_FILTERS: { [Key in keyof Required<InstallationFilters>]: InstallationFilters[Key] } = {
  supportRequest: false,
  connectionType: undefined,
  automationNumber: '',
  isAdministrator: false,
  isAssociated: false,
};

type Test = (installation: Installation) => boolean;

const AUTOMATION_NUMBERS: Record<string, (allowed: number) => boolean> = {
  '0-10': (allowed) => allowed < 10,
  '10-30': (allowed) => allowed >= 10 && allowed <= 30,
  '30+': (allowed) => allowed > 30,
};

/** Tests how many automations the master gateway's model allows, not how many are connected to it. */
const allowsAutomations = (automationNumber: string, models: DeviceModels, gateways: SiteDevice[]): Test => {
  const modelIds = new Set<number | undefined>();
  for (const { modelId } of gateways) {
    const model = getDeviceModelByModelId(models, modelId);
    if (model?.maxAutomations != null && AUTOMATION_NUMBERS[automationNumber]?.(model.maxAutomations))
      modelIds.add(model.id);
  }
  return ({ devices }) => !!devices?.some((device) => isGatewayMaster(device) && modelIds.has(device.modelId));
};

/**
 * The installations that pass every filter that is set. `ticketSiteIds` names the installations with a support request,
 * and `gateways` holds the gateways of all installations.
 */
export const applyInstallationFilters = (
  installations: Installation[],
  filters: InstallationFilters | undefined,
  models: DeviceModels,
  ticketSiteIds: number[] | undefined,
  gateways: SiteDevice[],
  transferRequests: TransferRequest[] | undefined,
  contacts: Contact[] | undefined,
) => {
  if (!filters) return installations;
  const tests: Test[] = [];

  if (filters.supportRequest) {
    const siteIds = new Set(ticketSiteIds);
    tests.push(({ id }) => siteIds.has(id));
  }
  if (filters.automationNumber) tests.push(allowsAutomations(filters.automationNumber, models, gateways));
  if (filters.connectionType?.id === Connection.LOCAL) tests.push(({ isLocal }) => !!isLocal);
  if (filters.connectionType?.id === Connection.CONNECTED) tests.push(({ isLocal }) => !isLocal);
  if (filters.isAssociated) {
    // A local installation keeps the link to a contact that was deleted on another phone.
    const isKnown = (contactId: number) => !contacts || contacts.some(({ id }) => id === contactId);
    tests.push(({ localUserId }) => !!localUserId && isKnown(localUserId));
  }
  if (filters.isAdministrator && transferRequests) {
    const accepted = transferRequests.filter((request) => request.accepted);
    tests.push((installation) =>
      accepted.some(
        (request) => request.siteId === installation.id && !installationHelper.isTransferOver(request, installation),
      ),
    );
  }

  return installations.filter((installation) => tests.every((passes) => passes(installation)));
};

export const searchInInstallations = (text: string, installations: Installation[]) => {
  if (!text) return installations;
  const searched = text.toLowerCase();
  // A stored installation may lack its name.
  return installations.filter(({ name = '' }) => name.toLowerCase().includes(searched));
};

const { compare } = new Intl.Collator();

/** Connected installations first, then local ones, each sorted by name. */
export const sortInstallations = (installations: Installation[]) =>
  [...installations].sort(
    (one, other) => Number(!!one.isLocal) - Number(!!other.isLocal) || compare(one.name, other.name),
  );
