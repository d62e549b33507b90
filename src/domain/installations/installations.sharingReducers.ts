import type { FinalUser } from '../records/people';
import type { Success } from './installations.phases';
import type { InstallationsState } from './installations.state';

export const getFinalUsersSuccess: Success<'GET_FINAL_USERS'> = (state, { deviceId, users }) => {
  if (users) state.sharedUsersOnDevice = { [deviceId]: users };
};

export const shareDeviceToFinalUserSuccess: Success<'SHARE_DEVICE_TO_FINAL_USER'> = (
  { sharedUsersOnDevice },
  { deviceId, user },
) => {
  // A list that was never fetched stays absent: with this user alone it would pass for complete.
  sharedUsersOnDevice[deviceId]?.push(user);
};

const keepUsers = (
  { sharedUsersOnDevice }: InstallationsState,
  deviceId: number,
  isKept: (user: FinalUser) => boolean,
) => {
  const users = sharedUsersOnDevice[deviceId];
  if (users) sharedUsersOnDevice[deviceId] = users.filter(isKept);
};

export const deleteShareDeviceToFinalUserSuccess: Success<'DELETE_SHARE_DEVICE_TO_FINAL_USER'> = (
  state,
  { deviceId, userId },
) => keepUsers(state, deviceId, ({ id }) => id !== userId);

export const deletePendingShareRequestSuccess: Success<'DELETE_PENDING_SHARE_DEVICE_REQUEST'> = (
  state,
  { deviceId, email },
) => {
  // `email` comes as in the request, mostly URL-encoded. Only an address that is not encoded has an "@".
  const invited = email.includes('@') ? email : decodeURIComponent(email);
  keepUsers(state, deviceId, (user) => user.email !== invited);
};
