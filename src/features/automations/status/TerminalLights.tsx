/*
 * Renders the output and input states of a live automation as two labelled rows of lights. A row
 * is left out when its array is empty, as it is when the model counts no such terminals.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { StatusLedGroup } from './StatusLedGroup';
import type { LiveAutomation } from './useAutomationStatus';

interface TerminalLightsProps extends Pick<LiveAutomation, 'inputsStatus' | 'outputsStatus'> {
  style?: StyleProp<ViewStyle>;
}

/** The status lights of a board's outputs, and below them those of its inputs. */
export const TerminalLights = ({ inputsStatus, outputsStatus, style }: TerminalLightsProps) => {
  const { t } = useTranslation();
  // Returns before the styled View, so the caller's margins take no room on a board without
  // terminals.
  if (!inputsStatus.length && !outputsStatus.length) return null;

  return (
    <View style={style}>
      {outputsStatus.length > 0 && (
        <StatusLedGroup label={t('AUTOMATION_DETAILS.ACTION_OUTPUT')} statusArray={outputsStatus} />
      )}
      {inputsStatus.length > 0 && (
        <StatusLedGroup label={t('AUTOMATION_DETAILS.ACTION_INPUT')} statusArray={inputsStatus} />
      )}
    </View>
  );
};
