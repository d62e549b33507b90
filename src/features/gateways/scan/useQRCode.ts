import { useEffect } from 'react';
import { handleQrTransmitterData, type TransmitterQrData } from '../../../domain/boardUsers/qrLabel';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { type GatewayQrData, handlerQrGateway } from '../../../domain/gateways/qrLabel';
import type { Transmitter } from '../../../domain/records/boardUsers';
import { checkCameraPermission } from '../../../platform/permissions';

type ReadLabel = { gateway: GatewayQrData } | { transmitter: TransmitterQrData };

interface QRCodeOptions {
  type?: DeviceEnum;
  /** The transmitters that the automation already has */
  transmitters: Transmitter[];
  onReadCodeCB: (label: ReadLabel) => void;
}

/** Makes the phone ask for the camera permission. The screens check the answer themselves. */
const checkScanQR = () => void checkCameraPermission();

/** Turns the text of a QR code into the label of a gateway or of a transmitter. */
export const useQRCode = ({ type, transmitters, onReadCodeCB }: QRCodeOptions) => {
  useEffect(checkScanQR, []);

  const onReadCode = (text?: string) => {
    if (!text) return;
    onReadCodeCB(
      type === DeviceEnum.TRANSMITTER
        ? { transmitter: handleQrTransmitterData(text, transmitters) }
        : { gateway: handlerQrGateway(text) },
    );
  };

  return { onReadCode };
};
