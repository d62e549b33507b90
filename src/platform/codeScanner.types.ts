import type { Ref } from 'react';

export interface CodeScannerHandle {
  /** Lets the scanner report the next code. Calling it twice does no harm. */
  rearm: () => void;
}

/** A camera view that fills its container. It reports one QR code, and no other until it is re-armed. */
export interface CodeScannerProps {
  onReadCode: (text: string) => void;
  /** The last code was refused: the view shows it and reports nothing meanwhile. */
  errorScan?: boolean;
  /** False releases the camera, for a screen that is covered. The scanner is armed when it is active again. */
  isActive?: boolean;
  ref?: Ref<CodeScannerHandle>;
}
