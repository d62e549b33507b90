/*
 * Holds what the scanners share: the frame they draw in, and the rule for when a code is passed
 * on. A sighting counts only while the scanner is armed and no refusal is shown.
 */
import { type ReactNode, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CodeScannerProps } from './codeScanner.types';

/** A camera sees the same code many times a second: only its first sighting is reported, until the scanner is re-armed. */
export const useFirstSighting = ({ onReadCode, errorScan, isActive = true, ref }: CodeScannerProps) => {
  // A ref, because sightings can follow each other faster than React renders.
  const isArmed = useRef(true);

  useImperativeHandle(
    ref,
    () => ({
      rearm: () => {
        isArmed.current = true;
      },
    }),
    [],
  );

  useEffect(() => {
    isArmed.current = isActive;
  }, [isActive]);

  const isWaiting = () => !errorScan && isArmed.current;

  return {
    isWaiting,
    onSighting: (text?: string | null) => {
      if (!text || !isWaiting()) return;
      // Disarms before the callback, so that a `rearm` called within `onReadCode` isn't undone.
      isArmed.current = false;
      onReadCode(text);
    },
  };
};

export const CodeScannerFrame = ({ errorScan, children }: { errorScan?: boolean; children?: ReactNode }) => (
  <View testID="code-scanner" style={styles.frame}>
    {children}
    {errorScan && <View style={styles.refused} />}
  </View>
);

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, backgroundColor: '#222E3E' },
  refused: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(186, 51, 18, 0.35)' },
});
