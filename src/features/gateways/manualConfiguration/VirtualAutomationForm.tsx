/*
 * Builds the form of a virtual automation from an icon field, the texts of `Registry` and one
 * switch per free terminal. All of them read and write the same form in the store, where the
 * chosen terminals are kept as two lists of numbers. The order inside these lists matters, because
 * `terminalsOf` later pairs inputs and outputs by their place.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { PADDING, Text, ToggleSwitch } from '../../../ui';
import { VirtualIconField } from '../../installations/editing/VirtualIconField';
import { readsAsNonZeroNumber, toggled } from './newAutomation';
import { Registry } from './Registry';
import { useDeviceInfo } from './useDeviceInfo';

/**
 * The keys are also the names of the form's fields, so one `kind` selects both the label and the
 * list that a switch changes.
 */
const LABELS = { inputs: 'VIRTUAL_DEVICE_PAGE.INPUT', outputs: 'VIRTUAL_DEVICE_PAGE.OUTPUT' } as const;

const TerminalSwitch = ({ kind, terminal }: { kind: keyof typeof LABELS; terminal: number }) => {
  const { t } = useTranslation();
  const { deviceInfo, setDeviceInfo } = useDeviceInfo();
  const label = t(LABELS[kind], { count: terminal });

  // The new value reported by the switch is ignored; the stored list decides. With [1, 3] stored,
  // pressing terminal 1 gives [3], and pressing it again gives [3, 1], so it moves to the end.
  return (
    <View style={styles.row}>
      <Text type="TEXT_B2" customStyle={styles.label}>
        {label}
      </Text>
      <ToggleSwitch
        aria-label={label}
        value={deviceInfo[kind].includes(terminal)}
        onValueChange={() => setDeviceInfo({ [kind]: toggled(deviceInfo[kind], terminal) })}
      />
    </View>
  );
};

interface VirtualAutomationFormProps {
  /** The terminals that the gateway still has free */
  inputs?: number[];
  /**
   * Without a list, no switches are shown for that kind.
   */
  outputs?: number[];
  isDescriptionOptional?: boolean;
}

/** The form of a virtual automation, which consists of terminals of its gateway. */
export const VirtualAutomationForm = ({ inputs, outputs, isDescriptionOptional }: VirtualAutomationFormProps) => {
  // The name may not read as a number other than zero: '12' is refused, whereas 'Lamp 2' gives NaN
  // and is stored.
  const { deviceInfo, setDeviceInfo } = useDeviceInfo();

  return (
    <>
      <VirtualIconField iconName={deviceInfo.iconName} onChoose={(iconName) => setDeviceInfo({ iconName })} />
      <Registry isDescriptionOptional={isDescriptionOptional} refusesName={readsAsNonZeroNumber} />
      {inputs?.map((terminal) => (
        <TerminalSwitch key={terminal} kind="inputs" terminal={terminal} />
      ))}
      {outputs?.map((terminal) => (
        <TerminalSwitch key={terminal} kind="outputs" terminal={terminal} />
      ))}
    </>
  );
};

const styles = StyleSheet.create({
  row: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: PADDING.DEFAULT },
  label: { flex: 1 },
});
