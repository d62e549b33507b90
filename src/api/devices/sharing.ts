import { type ApiClient, answeredBody, type Envelope } from '../answers';
import { QIRO_DEVICES_API } from '../paths';

export type ShareDeviceRequest = {
  Email: string;
  FirstName: string;
  LastName: string;
  /** How many phones the final user may use */
  RemotesMax: number;
  DeviceId: number;
};

/** Sharing devices with final users. These calls return the cloud's envelope itself. */
export const createSharingApi = ({ client }: ApiClient) => ({
  shareDeviceToUser: (share: ShareDeviceRequest) =>
    answeredBody(client.post<Envelope>(QIRO_DEVICES_API.SHARE_DEVICE, share), (envelope) => envelope),

  delateShareDeviceToUser: (deviceId: number, userId: number) =>
    answeredBody(
      client.delete<Envelope>(QIRO_DEVICES_API.DELETE_SHARE_DEVICE_TO_USER(deviceId, userId)),
      (envelope) => envelope,
    ),
});
