/*
 * Turns scanned texts into tags while the camera runs behind the step's controls. Each scan goes
 * through `read`, which extracts the code, passes it on to be stored and schedules the moment when
 * the scanner may report again. The tags themselves are in the store, where the recap finds them.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useHelperToast } from '../../../app/toasts';
import { CodeScanner } from '../../../platform/codeScanner';
import type { CodeScannerHandle } from '../../../platform/codeScanner.types';
import { COLORS, Icon } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { ReadingStep } from './ReadingStep';
import { codeOfTagLabel } from './tagReading';
import { useTag } from './useTag';
import { DELAY_SCAN_TAG } from './useTagAcquisition';
import { leaveForList, READING_STEP } from './wizard';

/** Reads the QR codes of tags with the camera. */
export const TagAddQrcode = ({ navigation, route }: VykaStackProps<VykaStackScreen.TAG_ADD_QRCODE>) => {
  const { tag, ...params } = route.params;
  const isFocused = useIsFocused();
  const { openErrorToast } = useHelperToast();
  const { tags, onReadCode, onAbortPress } = useTag({ deviceId: params.device.id });
  const scanner = useRef<CodeScannerHandle>(null);

  // `5_0A1B2C3D` gives the code `0A1B2C3D` and adds a tag. `17_0A1B2C3D` gives undefined, so the
  // error toast opens and an empty code is passed on. In both cases `rearm` is called 5000 ms
  // later; without that call after a bad scan too, the scanner would not be rearmed.
  const read = (text: string) => {
    const code = codeOfTagLabel(text);
    if (code === undefined) openErrorToast(undefined, undefined, undefined, 'VYKA_TAG.ERROR_QRCODE');
    // An empty code adds no tag, but starts the same pause before the next scan.
    onReadCode(true, code ?? '', tag, DELAY_SCAN_TAG, () => scanner.current?.rearm());
  };

  // The order is the stacking order: camera, veil, then the controls. The camera is active only
  // while the screen is focused, so it is off under the recap.
  return (
    <View style={styles.screen}>
      <CodeScanner ref={scanner} isActive={isFocused} onReadCode={read} />
      <View style={styles.veil} />
      <ReadingStep
        darkTheme
        count={tags.length}
        onBack={navigation.goBack}
        onAbort={() => onAbortPress(() => leaveForList(navigation, params, READING_STEP))}
        onDone={() => navigation.navigate(VykaStackScreen.TAG_ADD_RECAP, params)}
      >
        <Icon name="qr-outline" size={240} color="white" />
      </ReadingStep>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.BLACK },
  // Darkens the camera's picture, so that the white texts stay legible in front of a white wall.
  veil: { ...StyleSheet.absoluteFill, backgroundColor: COLORS.BLACK, opacity: 0.4, pointerEvents: 'none' },
});
