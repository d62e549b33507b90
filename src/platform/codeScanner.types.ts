import type { Ref } from 'react';

export interface CodeScannerHandle {
  /** Lets the scanner report the next code. Calling it twice does no harm. */
  rearm: () => void;
}

/** A camera view that fills its container. It reports one QR code, and no other until `rearm` is called. */
export interface CodeScannerProps {
  onReadCode: (text: string) => void;
  /** The last code was refused: the view turns red and reports no codes. */
  errorScan?: boolean;
  /** False releases the camera while another screen covers this one. When it is true again, the scanner is armed. */
  isActive?: boolean;
  ref?: Ref<CodeScannerHandle>;
}
