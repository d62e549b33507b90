/*
 * Shows a tone as a pressable row with its description as the title and its code below.
 */
import { StyleSheet } from 'react-native';
import type { VykaDtmfTone } from '../../../domain/records/accessControl';
import { ItemWithChip } from '../shared/ItemWithChip';

interface ToneItemProps {
  tone: VykaDtmfTone;
  /**
   * Handed to ItemWithChip and also fades the row; left out, the row looks normal.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** A tone that the installer has added. */
export const ToneItem = ({ tone, disabled, onPress }: ToneItemProps) => (
  <ItemWithChip
    title={tone.description}
    titleLines={2}
    description={`Codice: ${tone.code}`}
    disabled={disabled}
    onPress={onPress}
    style={disabled && styles.faded}
  />
);

const styles = StyleSheet.create({ faded: { opacity: 0.5 } });
