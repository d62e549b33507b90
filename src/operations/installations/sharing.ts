/*
 * Sends each change of a gateway's sharing to the cloud and returns what is needed to follow it in
 * the store. Every answer passes `accepted`, so a refused change returns no result. Some answers
 * are first converted by `transformerGeneric`, while others go to `accepted` directly. The
 * operations on phone slots return little or nothing, and a caller that needs the new state has to
 * fetch it again.
 */
import { devicesApi, gatewaysApi, userApi } from '../../api';
import { transformerGeneric } from '../../api/devices/generic.transformers';
import type { FinalUser, ShareDeviceRequest } from '../../domain/records/people';
import { accepted } from '../operation';
import { installationsOperation } from './installationsOperation';

// A gateway is shared with final users, and each of them may use it with a number of phones.

export const getFinalUsers = installationsOperation('GET_FINAL_USERS', 'getFinalUsers', async (deviceId: number) => ({
  deviceId,
  users: accepted(await userApi.getFinalUsers(deviceId)).data,
}));

export const shareDeviceToFinalUser = installationsOperation(
  'SHARE_DEVICE_TO_FINAL_USER',
  'shareDeviceToFinalUser',
  async (share: ShareDeviceRequest) => {
    accepted(transformerGeneric(await devicesApi.shareDeviceToUser(share)));
    // The text follows the locale and time zone of the phone, so it is fit for display but not for
    // sorting or comparing.
    const now = new Date().toLocaleString();
    // The entry is built from the request, not from the answer. Its id is null, as for other
    // invitations in the list, so it can be found only by its address.
    const user: FinalUser = {
      id: null,
      email: share.Email,
      firstName: share.FirstName,
      lastName: share.LastName,
      createdAt: now,
      updatedAt: now,
    };
    return { deviceId: share.DeviceId, user };
  },
);

export const deleteShareDeviceToFinalUser = installationsOperation(
  'DELETE_SHARE_DEVICE_TO_FINAL_USER',
  'deleteShareDeviceToFinalUser',
  async ({ deviceId, userId }: { deviceId: number; userId: number }) => {
    accepted(transformerGeneric(await devicesApi.delateShareDeviceToUser(deviceId, userId)));
    // Both ids are returned because the user has to be found within the list of one gateway.
    return { deviceId, userId };
  },
);

export const deletePendingShareRequest = installationsOperation(
  'DELETE_PENDING_SHARE_DEVICE_REQUEST',
  'deletePendingShareRequest',
  async ({ deviceId, email }: { deviceId: number; email: string }) => {
    accepted(await gatewaysApi.deletePendingShareRequest(deviceId, email));
    // The address is returned as it was given, which may be raw or already encoded, so whoever
    // compares it with stored addresses must allow for both.
    return { deviceId, email };
  },
);

/**
 * The result names neither the gateway nor the user, so a caller with several requests must keep
 * track of which answer belongs to which.
 */
export const fetchGatewaysRemoteClients = installationsOperation(
  'FETCH_REMOTE_CLIENTS',
  'fetchGatewaysRemoteClients',
  async ({ selectedDeviceId, userId }: { selectedDeviceId: number; userId: number }) =>
    accepted(await gatewaysApi.getRemoteClients(selectedDeviceId, userId)).data,
);

export const manageRemoteMaxEnabled = installationsOperation(
  'MANAGE_REMOTE_MAX_ENABLED',
  'manageRemoteMaxEnabled',
  async ({ deviceId, userId, remoteMax }: { deviceId: number; userId: number; remoteMax: number }) => {
    const change = { RemotesMax: remoteMax };
    accepted(transformerGeneric(await gatewaysApi.manageRemoteMaxDevicesEnabled(deviceId, userId, change)));
    // The new maximum is not part of the result. It shows up in the next
    // `fetchGatewaysRemoteClients`.
    return { deviceId };
  },
);

export const editRemoteClient = installationsOperation(
  'EDIT_REMOTE_CLIENT',
  'editRemoteClient',
  async ({ deviceId, slotId, locked }: { deviceId: number; slotId: number; locked: boolean }) => {
    accepted(transformerGeneric(await gatewaysApi.editRemoteClients(deviceId, slotId, { Lock: locked })));
  },
);

export const deleteRemoteClient = installationsOperation(
  'DELETE_REMOTE_CLIENT',
  'deleteRemoteClient',
  async ({ deviceId, slotId }: { deviceId: number; slotId: number }) => {
    accepted(transformerGeneric(await gatewaysApi.deleteRemoteClients(deviceId, slotId)));
  },
);
