import { useEffect, useEffectEvent } from 'react';
import type { CodeScannerProps } from './codeScanner.types';
import { CodeScannerFrame, useFirstSighting } from './codeScannerFrame';
import { askSimulatedPhone } from './simulatedPhone';

const INTERVAL = 250;

/** Reads the code that the simulated world's page holds in front of the simulated phone's camera. */
export const CodeScanner = (props: CodeScannerProps) => {
  const { errorScan, isActive = true } = props;
  const scanner = useFirstSighting(props);
  const isWaiting = useEffectEvent(scanner.isWaiting);
  const onSighting = useEffectEvent(scanner.onSighting);

  useEffect(() => {
    if (!isActive) return;
    let isOver = false;
    let timer: ReturnType<typeof setTimeout>;
    let seen: string | null = null;
    // One request at a time, and none while no code is awaited: a late answer could hold a code that is long out of view.
    const look = async () => {
      const text = isWaiting() ? await askSimulatedPhone<string | null>('camera').catch(() => null) : null;
      if (isOver) return;
      seen = text ?? seen;
      onSighting(text);
      timer = setTimeout(look, INTERVAL);
    };
    timer = setTimeout(look, INTERVAL);
    return () => {
      isOver = true;
      clearTimeout(timer);
      // Otherwise the next scanner would read this code again.
      if (seen) askSimulatedPhone('camera/take-away', { code: seen }).catch(() => {});
    };
  }, [isActive]);

  return <CodeScannerFrame errorScan={errorScan} />;
};
