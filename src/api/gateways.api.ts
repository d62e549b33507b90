import type { AxiosResponse } from 'axios';
import { isHYLGateway } from '../domain/gateways/gatewayModels';
import type { GatewayInfo, RemoteClient } from '../domain/records/devices';
import { type ApiClient, answeredBody, type Envelope, withData } from './answers';
import { transformerModifyDevice } from './devices/automations.transformers';
import { fieldsOf, transformerGeneric, type Wire } from './devices/generic.transformers';
import { REQUEST_MEDIUM_TIMEOUT } from './httpClients';
import { QIRO_DEVICES_API, QIRO_GATEWAYS_API } from './paths';

type GatewayRequest = { Name: string; Description: string; SiteId: number };

/** `RootId` and `ParentId` are both the gateway that the sub-gateway is connected to. */
type SubGatewayRequest = {
  Name: string;
  Description: string;
  SiteId?: number;
  RootId: number;
  ParentId: number;
};

export type VirtualAutomationInitRequest = { Terminals: ({ InputId: number } | { OutputId: number })[] };

const transformerCreateGatewayOrSubGateway = (body: Envelope<{ Id: number }>) => ({
  success: body.Success,
  data: body.Data?.Id,
  error: { message: body.ErrorMessage, code: body.ErrorCode },
});

const transformerGatewayInfo = ({ Success, Data }: Envelope<Wire<GatewayInfo>>) => {
  const info: GatewayInfo = fieldsOf(
    Data,
    'Id',
    'Name',
    'Description',
    'ModelId',
    'Keycode',
    'Serial',
    'SiteId',
    'BoardType',
    'FwVersion',
    'LteFwVersion',
    'HwVersion',
    'IconName',
    'RemotesMax',
    'AllowedInputs',
    'AllowedOutputs',
  );
  // The serial numbers of HYL gateways are shown with eight characters.
  if (info.serial != null && isHYLGateway(info.modelId)) {
    info.serial = `00000000${info.serial}`.slice(-8);
  }
  return { ...withData({ success: Success }, Data), info };
};

const transformerGatewayInit = (body: Envelope) => ({ ...transformerGeneric(body), data: body.Data });
const transformerAutomationGatewayInit = transformerGatewayInit;
const transformerAutomationSubGatewayInit = transformerGatewayInit;
const trasformerVirtualAutomationDoInit = transformerGatewayInit;

const transformerDeletePendingShareDeviceRequest = (body: Envelope<{ Id: number }>) => ({
  ...transformerGeneric(body),
  data: body.Data?.Id,
});

const transformerGatewaySignal = (body: Envelope<{ SignalLevel?: number }>) => ({
  ...transformerGeneric(body),
  data: { signalLevel: body.Data?.SignalLevel ?? 0 },
});

const transformerGetRemoteClients = (body: Envelope<{ MaxSlots: number; ClaimedSlots: Wire<RemoteClient>[] }>) => ({
  ...transformerGeneric(body),
  data: body.Data && {
    maxSlots: body.Data.MaxSlots,
    claimedSlots: body.Data.ClaimedSlots.map((slot) =>
      fieldsOf(slot, 'Id', 'ClientId', 'Enabled', 'Locked', 'ClientInfo'),
    ),
  },
});

/** Initialisations reject with the error of axios itself, which contains the user's token: never log it whole. */
const initialised = async <Result>(request: Promise<AxiosResponse<Envelope>>, read: (body: Envelope) => Result) =>
  read((await request).data);

const WAITING_LONGER = { timeout: REQUEST_MEDIUM_TIMEOUT };

/** Gateways, sub-gateways, and the phones that use a shared gateway. */
export const createGatewaysApi = ({ client }: ApiClient) => ({
  createGateway: (keyCode: string, body: GatewayRequest) =>
    answeredBody(client.post(QIRO_GATEWAYS_API.CREATE_GATEWAY(keyCode), body), transformerCreateGatewayOrSubGateway),

  createSubGateway: (keyCode: string, body: SubGatewayRequest) =>
    answeredBody(client.post(QIRO_GATEWAYS_API.CREATE_SUBGATEWAY(keyCode), body), transformerCreateGatewayOrSubGateway),

  getGatewayInfo: (gatewayId: number) =>
    answeredBody(client.get(QIRO_GATEWAYS_API.GET_GATEWAY_INFO(gatewayId)), transformerGatewayInfo),

  getSubGatewayInfo: (subGatewayId: number) =>
    answeredBody(client.get(QIRO_GATEWAYS_API.GET_SUBGATEWAY_INFO(subGatewayId)), transformerGatewayInfo),

  doGatewayInit: (gatewayId: number) =>
    initialised(
      client.post(QIRO_GATEWAYS_API.DO_GATEWAY_INIT(gatewayId), undefined, WAITING_LONGER),
      transformerGatewayInit,
    ),

  doSubGatewayInit: (gatewayId: number, subGatewayId: number) =>
    initialised(
      client.post(QIRO_GATEWAYS_API.DO_SUBGATEWAY_INIT(gatewayId, subGatewayId), undefined, WAITING_LONGER),
      transformerGatewayInit,
    ),

  doAutomationGatewayInit: (gatewayId: number, automationId: number) =>
    initialised(
      client.post(QIRO_GATEWAYS_API.DO_AUTOMATION_GATEWAY_INIT(gatewayId, automationId), undefined, WAITING_LONGER),
      transformerAutomationGatewayInit,
    ),

  doAutomationSubGatewayInit: (gatewayId: number, subGatewayId: number, automationId: number) =>
    initialised(
      client.post(
        QIRO_GATEWAYS_API.DO_AUTOMATION_SUBGATEWAY_INIT(gatewayId, subGatewayId, automationId),
        undefined,
        WAITING_LONGER,
      ),
      transformerAutomationSubGatewayInit,
    ),

  doVirtualAutomationInit: (automationId: number, body: VirtualAutomationInitRequest) =>
    initialised(
      client.post(QIRO_GATEWAYS_API.DO_VIRTUAL_DEVICE_INIT(automationId), body),
      trasformerVirtualAutomationDoInit,
    ),

  modifyGateway: (deviceId: number, body: { Name: string; Description: string; IconName: null }) =>
    answeredBody(client.put(QIRO_DEVICES_API.DEVICE(deviceId), body), transformerModifyDevice),

  deletePendingShareRequest: (deviceId: number, email: string) =>
    answeredBody(
      client.delete(QIRO_DEVICES_API.DELETE_PENDING_SHARE_DEVICE_REQUEST(deviceId, email)),
      transformerDeletePendingShareDeviceRequest,
    ),

  getGatewaySignal: (gatewayId: number) =>
    answeredBody(client.get(QIRO_GATEWAYS_API.GET_GATEWAY_SIGNAL(gatewayId)), transformerGatewaySignal),

  getSubgatewaySignal: (subGatewayId: number) =>
    answeredBody(client.get(QIRO_GATEWAYS_API.GET_SUBGATEWAY_SIGNAL(subGatewayId)), transformerGatewaySignal),

  getRemoteClients: (gatewayId: number, userId: number) =>
    answeredBody(client.get(QIRO_GATEWAYS_API.REMOTE_CLIENTS(gatewayId, userId)), transformerGetRemoteClients),

  manageRemoteMaxDevicesEnabled: (gatewayId: number, userId: number, body: { RemotesMax: number }) =>
    answeredBody(
      client.patch<Envelope>(QIRO_GATEWAYS_API.MANAGE_REMOTE_MAX_ENABLED(gatewayId, userId), body),
      (envelope) => envelope,
    ),

  editRemoteClients: (gatewayId: number, slotId: number, body: { Lock: boolean }) =>
    answeredBody(
      client.patch<Envelope>(QIRO_GATEWAYS_API.EDIT_REMOTE_CLIENTS(gatewayId, slotId), body),
      (envelope) => envelope,
    ),

  deleteRemoteClients: (gatewayId: number, slotId: number) =>
    answeredBody(
      client.delete<Envelope>(QIRO_GATEWAYS_API.EDIT_REMOTE_CLIENTS(gatewayId, slotId)),
      (envelope) => envelope,
    ),
});
