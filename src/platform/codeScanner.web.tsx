import { useEffect, useEffectEvent } from 'react';
import type { CodeScannerProps } from './codeScanner.types';
import { CodeScannerFrame, useFirstSighting } from './codeScannerFrame';
import { askSimulatedPhone } from './simulatedPhone';

const INTERVAL = 250;

/** Reads the code that the simulated world's page holds in front of the simulated phone's camera. */
export const CodeScanner = (props: CodeScannerProps) => {
  const { errorScan, isActive = true } = props;
  const onSighting = useEffectEvent(useFirstSighting(props));

  useEffect(() => {
    if (!isActive) return;
    let isOver = false;
    let seen: string | null = null;
    const timer = setInterval(async () => {
      const text = await askSimulatedPhone<string | null>('camera').catch(() => null);
      if (isOver) return;
      seen = text;
      onSighting(text);
    }, INTERVAL);
    return () => {
      isOver = true;
      clearInterval(timer);
      // Else the next scanner would read the label of the device before.
      if (seen) askSimulatedPhone('camera/take-away', { code: seen }).catch(() => {});
    };
  }, [isActive]);

  return <CodeScannerFrame errorScan={errorScan} />;
};
