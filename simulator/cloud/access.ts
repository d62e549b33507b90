import type { HonoRequest, MiddlewareHandler } from 'hono';
import type { Board, Device, Site } from '../equipment';
import { refused } from './answers';
import type { Cloud } from './cloud';
import type { Account } from './seed';

export type Automation = Device & { board: Board };

declare module 'hono' {
  interface ContextVariableMap {
    /** The automation in a path below "/automations/". The sender is allowed to make the request. */
    automation: Automation;
  }
}

/** A site is managed by its owner and by the technician in charge. */
export const managesSite = ({ id }: Account, { ownerId, technicianId }: Site) => ownerId === id || technicianId === id;

export const managesDevice = ({ sites }: Cloud, account: Account, device: Device) =>
  sites.some((site) => site.id === device.siteId && managesSite(account, site));

/** Whether a device is the device `topId` or is connected below it */
export const isWithin = (devices: Device[], device: Device, topId: number): boolean =>
  device.id === topId || devices.some((parent) => parent.id === device.parentId && isWithin(devices, parent, topId));

/** A device is used by those who manage it, and by the final users with whom its gateway is shared. */
export const usesDevice = (cloud: Cloud, account: Account, device: Device) =>
  managesDevice(cloud, account, device) ||
  cloud.shares.some((share) => share.accountId === account.id && isWithin(cloud.devices, device, share.deviceId));

/** The account whose data a request is about: the sender, or the customer that a technician names */
export const ownerMeant = ({ accounts }: Cloud, { id }: Account, customerId = id) =>
  customerId === id || accounts.some((customer) => customer.id === customerId && customer.technicianIds.includes(id))
    ? customerId
    : undefined;

/** Final users may only read and send commands. Two GET requests change something, and one POST request does not. */
const isUse = ({ method, path }: HonoRequest) =>
  /\/(commands\/\d+|password\/verify)$/.test(path) || (method === 'GET' && !/\/(acquire|synctask)$/.test(path));

export const automationAccess =
  (cloud: Cloud): MiddlewareHandler =>
  async (context, proceed) => {
    const { req, var: known } = context;
    const device = cloud.devices.find(({ id }) => id === Number(req.param('automationId')));
    const isOpen = device && (isUse(req) ? usesDevice : managesDevice)(cloud, known.account, device);
    if (!isOpen || !device.board) return refused(64, 'device not found', 404);
    context.set('automation', device as Automation);
    return proceed();
  };

/** For requests that the cloud can't answer without the board */
export const needsBoard: MiddlewareHandler = async ({ var: { automation } }, proceed) =>
  automation.isOnline ? proceed() : refused(120, 'no reply from the device');
