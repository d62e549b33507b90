/*
 * Creates gateways and sub-gateways from a scanned or typed code, renames them and fetches their
 * information and signal levels. Creation writes only to the cloud and returns the new id with the
 * installation's id, whereas a rename also updates the copies in the store once the cloud has
 * accepted it. The reading operations share a few requests, and differ in the action type they run
 * under and in the message they fail with.
 */
import { gatewaysApi } from '../../api';
import { findByIdInDevices } from '../../domain/devices/deviceKinds';
import { type GatewayCode, keycodeOf } from '../../domain/gateways/qrLabel';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { findInstallationByDeviceId } from '../../domain/installations/finders';
import { i18n } from '../../i18n/i18n';
import { debug } from '../../platform/logger';
import { accepted, refuse } from '../operation';
import { FILE, installationsOperation } from './installationsOperation';
import { type DeviceEdit, textsToSend } from './siteInCloud';

export const createGateway = installationsOperation(
  'CREATE_GATEWAY',
  'createGateway',
  async ({ scannedQr, siteId }: { scannedQr: GatewayCode; siteId: number }) => {
    // Accepts a whole label or a bare key code: a label with the line `kc:ETH0000100000000` and
    // the typed `ETH0000100000000` both give `ETH0000100000000`.
    const keyCode = keycodeOf(scannedQr);
    // A new gateway starts with translated default texts that contain its key code, such as
    // "Gateway ETH0000100000000".
    const { success, data, error } = await gatewaysApi.createGateway(keyCode, {
      Name: i18n.t('DEVICES_DEFAULT_DESCRIPTIONS.GATEWAY_NAME', { keyCode }),
      Description: i18n.t('DEVICES_DEFAULT_DESCRIPTIONS.GATEWAY_DESCRIPTION', { keyCode }),
      SiteId: siteId,
    });
    // `data` is the id of the new gateway. A success without an id counts as a refusal, because
    // the caller could not address the gateway.
    return success && data ? { gatewayId: data, installationId: siteId } : refuse(error);
  },
);

/** `gatewayId` is the parent gateway in the argument, and the new gateway in the result. */
export const createSubGateway = installationsOperation(
  'CREATE_SUB_GATEWAY',
  'createSubGateway',
  async ({ gatewayId, scannedQr }: { gatewayId: number; scannedQr: GatewayCode }, { getState }) => {
    const installations = installationsSelectors.getInstallations(getState());
    // Undefined if the store holds no installation with the parent gateway. The request is sent
    // all the same, and the result then has no installation id.
    const siteId = findInstallationByDeviceId(installations, gatewayId)?.id;
    const keyCode = keycodeOf(scannedQr);
    // `RootId` and `ParentId` are both the given gateway, so the new module hangs directly below
    // it.
    const { success, data, error } = await gatewaysApi.createSubGateway(keyCode, {
      Name: i18n.t('DEVICES_DEFAULT_DESCRIPTIONS.SUBGATEWAY_NAME', { keyCode }),
      Description: i18n.t('DEVICES_DEFAULT_DESCRIPTIONS.SUBGATEWAY_DESCRIPTION', { keyCode }),
      SiteId: siteId,
      RootId: gatewayId,
      ParentId: gatewayId,
    });
    // The cloud's error is passed on whole. A key code used twice fails with "keycode already
    // claimed" and code 403.
    return success && data ? { gatewayId: data, installationId: siteId } : refuse(error);
  },
);

export const modifyGateway = installationsOperation(
  'MODIFY_GATEWAY',
  'modifyGateway',
  async (edit: DeviceEdit, { dispatch, getState }) => {
    const { deviceId, siteId } = edit;
    const { name, description } = await textsToSend(edit, getState());
    // Read from a fresh state, since the store may have changed while the texts were awaited.
    const installation = installationsSelectors.getInstallationById(getState(), siteId);
    const device = findByIdInDevices(installation?.devices, deviceId);
    const change = { Name: name, Description: description, IconName: null };
    const answer = await gatewaysApi.modifyGateway(deviceId, change);
    // Throws if the cloud refuses, so neither update below runs and the store keeps the old texts.
    accepted(answer, { message: answer.error });

    // The spread keeps the other fields of the device, such as its key code. A device that the
    // store does not hold is skipped here, but the update of the gateway information is dispatched
    // in either case.
    if (device) dispatch(installationsActions.updateDeviceAct({ ...device, name, description }));
    dispatch(installationsActions.updateGatewayInfoAct({ id: deviceId, name, description }));
  },
);

// The store keeps the results of the first two operations. The others only return theirs.

export const fetchAdditionalGatewayInfo = installationsOperation(
  'FETCH_ADDITIONAL_GATEWAY_INFO',
  'fetchAdditionalGatewayInfo',
  async ({ gatewayId }: { gatewayId: number }) => {
    debug({ file: FILE, functionName: 'fetchAdditionalGatewayInfo' });
    const answer = await gatewaysApi.getGatewayInfo(gatewayId);
    // The fixed message takes the place of the cloud's own, and the code is dropped. Callers
    // cannot tell from the payload why the cloud refused.
    return accepted(answer, { message: 'ERROR ON FETCH GATEWAY ADDITIONAL INFO' }).info;
  },
);

export const fetchAdditionalSubGatewayInfo = installationsOperation(
  'FETCH_ADDITIONAL_SUBGATEWAY_INFO',
  'fetchAdditionalSubGatewayInfo',
  async ({ gatewayId }: { gatewayId: number }) => {
    const answer = await gatewaysApi.getSubGatewayInfo(gatewayId);
    return accepted(answer, { message: 'ERROR ON FETCH SUBGATEWAY ADDITIONAL INFO' }).info;
  },
);

/**
 * Sends the same request as `fetchAdditionalGatewayInfo`, but under its own action type, so the
 * answer goes to the caller without replacing what the store holds. The failure message names the
 * gateway, which helps when several are asked for.
 */
export const getGatewayInfo = installationsOperation(
  'FETCH_SINGLE_GATEWAY_INFO',
  'getGatewayInfo',
  async (gatewayId: number) => {
    const answer = await gatewaysApi.getGatewayInfo(gatewayId);
    return accepted(answer, { message: `ERROR ON FETCH GATEWAY INFO. GATEWAY ID: ${gatewayId}` }).info;
  },
);

export const getSubGatewayInfo = installationsOperation(
  'FETCH_SINGLE_SUBGATEWAY_STATUS',
  'getSubGatewayInfo',
  async (subGatewayId: number) => {
    const answer = await gatewaysApi.getSubGatewayInfo(subGatewayId);
    return accepted(answer, { message: `ERROR ON FETCH SUBGATEWAY INFO. SUBGATEWAY ID: ${subGatewayId}` }).info;
  },
);

/**
 * No message is given to `accepted`, so a refusal keeps the message and code of the cloud. The
 * same goes for `fetchSubGatewaySignal`.
 */
export const fetchGatewaySignal = installationsOperation(
  'FETCH_GATEWAY_SIGNAL',
  'fetchGatewaySignal',
  async ({ gatewayId }: { gatewayId: number }) => accepted(await gatewaysApi.getGatewaySignal(gatewayId)).data,
);

export const fetchSubGatewaySignal = installationsOperation(
  'FETCH_SUBGATEWAY_SIGNAL',
  'fetchSubGatewaySignal',
  async ({ subgatewayId }: { subgatewayId: number }) =>
    accepted(await gatewaysApi.getSubgatewaySignal(subgatewayId)).data,
);
