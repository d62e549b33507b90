/*
 * Creates installations and device statuses as test data for the measures. The data depend only on
 * the count, so repeated runs work on equal input. Each installation holds its devices twice, as a
 * flat list and as a tree built from that list by the app's own functions.
 */
import { CategoryDevice, GatewayModelID } from '../../src/domain/enumerations/devices';
import { addADeviceToDeviceTree, parseDeviceToDeviceTree } from '../../src/domain/installations/deviceTree';
import type { DeviceStatus } from '../../src/domain/records/devices';
import type { Installation, SiteDevice } from '../../src/domain/records/installations';

/**
 * One gateway and four automations, so 2,000 installations have 10,000 devices.
 */
const DEVICES_EACH = 5;

const createDevice = (siteId: number, place: number): SiteDevice => {
  // Site 7 gets the gateway 700 and the automations 701 to 704. The ids stay unique as long as a
  // site has no more than 100 devices.
  const gatewayId = siteId * 100;
  // Place 0 is the root of the site; the other places name it as both parent and root.
  const isGateway = place === 0;
  return {
    id: gatewayId + place,
    name: isGateway ? 'Gateway' : `Gate ${place}`,
    description: 'Sliding gate at the entrance to the yard',
    siteId,
    parentId: isGateway ? null : gatewayId,
    rootId: isGateway ? null : gatewayId,
    modelId: isGateway ? GatewayModelID.HYL : 210,
    categoryId: isGateway ? CategoryDevice.Gateway : CategoryDevice.Automation,
    keyCode: `KC${gatewayId + place}`,
    createdAt: '2025-03-03T09:00:00.000Z',
    updatedAt: '2025-08-21T15:20:00.000Z',
  };
};

/** `count` installations, each with a gateway and its automations. */
export const createInstallations = (count: number): Installation[] =>
  Array.from({ length: count }, (_, index) => {
    // Starts at 1, so that no gateway gets the id 0.
    const id = index + 1;
    const devices = Array.from({ length: DEVICES_EACH }, (_device, place) => createDevice(id, place));
    // Relies on the gateway being first in the list. It starts the tree, and each automation is
    // then added to the tree that the one before it returned.
    const [gateway, ...automations] = devices.map(parseDeviceToDeviceTree);
    const tree = addADeviceToDeviceTree(gateway, undefined);
    return {
      id,
      name: `Installation ${id}`,
      description: 'Customer car park',
      address: `Industriestraße ${id}, 50735 Köln`,
      latitude: 50.975,
      longitude: 6.975,
      timezone: 'Europe/Berlin',
      userId: 1,
      devices,
      devicesTree: automations.reduce((grown, automation) => addADeviceToDeviceTree(automation, grown), tree),
    };
  });

/** Statuses as a poll brings them: new objects each time. */
export const createStatuses = (installations: Installation[]): DeviceStatus[] =>
  installations.flatMap(({ devices = [] }) =>
    devices.map(({ id }) => ({
      id,
      configured: 0,
      online: true,
      limbo: false,
      autodiscover: 3,
      fwUpdate: 0,
      state: { state: 1, description: 'Closed', general: { automationMoving: false, needMaintenance: false } },
      error: { code: 0, description: 'No error' },
      maneuvers: { opening: 1520, closing: 1518 },
      lastSeen: '2026-01-05T10:00:00.000Z',
    })),
  );
