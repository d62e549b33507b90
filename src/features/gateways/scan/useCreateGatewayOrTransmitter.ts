/*
 * Connects the camera, the typed code and the creating hooks for a scan screen. Text from the
 * camera is parsed by `useQRCode` and sent on as a gateway label or a transmitter label; a typed
 * code skips the parsing and enters the gateway path as a plain string. Claims of gateways and
 * sub-gateways run one at a time under the loader, and their failures go to `useScanErrors`, which
 * re-arms the scanner after the message is closed.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import type { TransmitterQrData } from '../../../domain/boardUsers/qrLabel';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import type { GatewayCode } from '../../../domain/gateways/qrLabel';
import { installationsSelectors } from '../../../domain/installations';
import type { Transmitter } from '../../../domain/records/boardUsers';
import type { CodeScannerHandle } from '../../../platform/codeScanner.types';
import { error } from '../../../platform/logger';
import { useLoader, useOneAtATime } from '../../../ui';
import { SCAN_LOG_FILE, type ScanPurpose } from './scan.types';
import { useCreateGateway } from './useCreateGateway';
import { useCreateSubGateway } from './useCreateSubGateway';
import { useCreateTransmitter } from './useCreateTransmitter';
import { useQRCode } from './useQRCode';
import { useScanErrors } from './useScanErrors';

/**
 * One shared array, so that the fallback keeps its identity from render to render.
 */
const NO_TRANSMITTERS: Transmitter[] = [];

/**
 * A typed code is a string and passes unchecked. A parsed label needs both `mi` and `kc`; with
 * only one of them it is refused before any request is made.
 */
const isForeign = (code: GatewayCode) => typeof code === 'object' && !(code.mi && code.kc);

/** Starts adding the device that a scanned or typed code names. */
export const useCreateGatewayOrTransmitter = ({
  onErrorCallback,
  ...purpose
}: ScanPurpose & { /** Re-arms the scanner. */ onErrorCallback?: () => void }) => {
  const { type, siteId, deviceId } = purpose;
  const { getState } = useAppStore();
  const { setLoader } = useLoader();
  const transmitters =
    useAppSelector((state) => (deviceId ? installationsSelectors.getTransmitters(state, deviceId) : undefined)) ??
    NO_TRANSMITTERS;
  const [manualCodeInsert, setManualCodeInsert] = useState('');
  const cameraRef = useRef<CodeScannerHandle>(null);
  // The busy overlay hides after a minute, but a claim may take longer.
  const runAlone = useOneAtATime();

  const { errorScan, readAgain, showUnknownCode, showFailure } = useScanErrors(onErrorCallback);
  const createGateway = useCreateGateway(purpose, readAgain);
  const createSubGateway = useCreateSubGateway(purpose);
  const createTransmitter = useCreateTransmitter(purpose, transmitters, onErrorCallback);

  // Leaving the screen during a claim must not leave the loader over the next screen.
  useEffect(() => () => setLoader(false), [setLoader]);

  const runClaim = (functionName: string, claim: () => Promise<void>) =>
    runAlone(async () => {
      setLoader(true);
      // The rejection is caught here, so the next line hides the loader after a failure as well.
      await claim().catch((failure) => showFailure(functionName, failure));
      setLoader(false);
    });

  const onCreateGateway = (code: GatewayCode) => {
    if (isForeign(code)) showUnknownCode();
    else if (siteId) runClaim('onCreateGateway', () => createGateway(code, siteId));
    else error({ file: SCAN_LOG_FILE, functionName: 'onCreateGateway', message: 'SiteId is undefined!' });
  };

  const onCreateSubGateway = (code: GatewayCode) => {
    // The parent given to the screen wins over the gateway created earlier. The store is read at
    // the time of the scan, not at the last render.
    const parentId = deviceId ?? installationsSelectors.getCreatedGatewayId(getState());
    if (isForeign(code)) showUnknownCode();
    else if (parentId) runClaim('onCreateSubGateway', () => createSubGateway(code, parentId));
  };

  const onCreateTransmitter = ({ code, type: codeType, typeDescription }: TransmitterQrData) => {
    if (!code || !codeType || !typeDescription) {
      showUnknownCode();
      return onErrorCallback?.();
    }
    // `createTransmitter` is synchronous, so a plain try block catches its errors and no loader is
    // needed.
    try {
      createTransmitter({ code, type: codeType, typeDescription });
    } catch (failure) {
      showFailure('onCreateTransmitter', failure);
    }
  };

  const onGatewayCode = (code: GatewayCode) => {
    if (type === DeviceEnum.GATEWAY) onCreateGateway(code);
    if (type === DeviceEnum.SUB_GATEWAY) onCreateSubGateway(code);
  };

  const { onReadCode } = useQRCode({
    type,
    transmitters,
    onReadCodeCB: (label) =>
      'gateway' in label ? onGatewayCode(label.gateway) : onCreateTransmitter(label.transmitter),
  });

  const onManualSubmit = () => {
    Keyboard.dismiss();
    // Typed letters are raised to upper case first: "ab12" goes on as "AB12".
    onGatewayCode(manualCodeInsert.toUpperCase());
  };

  return { onReadCode, manualCodeInsert, setManualCodeInsert, onManualSubmit, errorScan, cameraRef };
};
