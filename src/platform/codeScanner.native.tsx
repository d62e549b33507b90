import { type BarcodeSettings, CameraView } from 'expo-camera';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { CodeScannerProps } from './codeScanner.types';
import { CodeScannerFrame, useFirstSighting } from './codeScannerFrame';
import { checkCameraPermission } from './permissions';

const QR_CODES: BarcodeSettings = { barcodeTypes: ['qr'] };

export const CodeScanner = (props: CodeScannerProps) => {
  const { errorScan, isActive = true } = props;
  const { onSighting } = useFirstSighting(props);
  // A camera that is opened before the permission is given stays black.
  const [isAllowed, setAllowed] = useState(false);

  useEffect(() => {
    if (isActive) checkCameraPermission().then(setAllowed);
  }, [isActive]);

  return (
    <CodeScannerFrame errorScan={errorScan}>
      {isActive && isAllowed && (
        <CameraView
          barcodeScannerSettings={QR_CODES}
          // Android's `data` is a text for display, which may lack parts of the code.
          onBarcodeScanned={({ raw, data }) => onSighting(raw ?? data)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </CodeScannerFrame>
  );
};
