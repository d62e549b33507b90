/*
 * Provides the form bodies for editing an input or an output. They hold no values: each field
 * shows a part of `terminal` and reports an edit through `change` with only the fields that
 * differ, which the owner merges and passes down again. For an output, two switches decide the
 * command type, and that type in turn decides which fields are enabled.
 */
import { View } from 'react-native';
import {
  getCommandTypeFromToggle,
  isCommandTypeStable,
  isCommandTypeTimed,
} from '../../../domain/automations/commands';
import type { VirtualAutomationTerminal } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, RowSeparator, Slider, Text, ToggleSwitch } from '../../../ui';
import { screenStyles } from '../screenStyles';
import { ContactTypeField } from './ContactTypeField';

interface FormProps {
  terminal: VirtualAutomationTerminal;
  /**
   * Takes a partial terminal; fields left out must keep their values.
   */
  change: (fields: Partial<VirtualAutomationTerminal>) => void;
}

/**
 * Maps each editable text field of a terminal to its placeholder. The keys also form the type of
 * LabelField's `field`, so a new text needs an entry here before a form can show it.
 */
const LABELS = {
  stateLabelActive: 'VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.STATE_LABEL_INPUT.OPEN',
  stateLabelInactive: 'VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.STATE_LABEL_INPUT.CLOSED',
  commandLabelActivate: 'VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.LABEL_RELE_COMMAND.ON',
  commandLabelDeactivate: 'VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.LABEL_RELE_COMMAND.OFF',
  commandLabelTimed: 'VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.COMMAND_LABEL',
} as const;

/** The limits of a pulse's duration in seconds */
const PULSE = { shortest: 1, longest: 240 };

type FieldProps = FormProps & { disabled?: boolean };

/**
 * One text field for any key of LABELS. The key serves both to read the value and to write it
 * back, so typing in the field for stateLabelActive calls change with just stateLabelActive.
 */
const LabelField = ({ field, terminal, change, disabled }: FieldProps & { field: keyof typeof LABELS }) => {
  const { t } = useTranslation();
  return (
    <Inputs
      placeholder={t(LABELS[field])}
      autoCapitalize="sentences"
      value={terminal[field]}
      setValue={(text) => change({ [field]: text })}
      disabled={disabled}
    />
  );
};

/**
 * An input form gives no `disabled`, so there the contact type can be edited by default.
 */
const ContactField = ({ terminal, change, disabled = false }: FieldProps) => (
  <ContactTypeField
    value={terminal.stateActive}
    disabled={disabled}
    onChange={(stateActive) => change({ stateActive })}
  />
);

/**
 * The text is passed to the switch as well, because a screen reader would otherwise meet a switch
 * without a name.
 */
const SwitchRow = ({ text, isOn, onChange }: { text: string; isOn: boolean; onChange: (isOn: boolean) => void }) => (
  <View style={screenStyles.switchRow}>
    <Text type="TEXT_B2" customStyle={screenStyles.switchText}>
      {text}
    </Text>
    <ToggleSwitch aria-label={text} value={isOn} onValueChange={onChange} />
  </View>
);

export const InputForm = (form: FormProps) => (
  <>
    <ContactField {...form} />
    <LabelField {...form} field="stateLabelActive" />
    <LabelField {...form} field="stateLabelInactive" />
  </>
);

/** For an output of an access-control gateway, only the name of the command can be edited. */
export const OutputForm = ({ isOfAccessControl, ...form }: FormProps & { isOfAccessControl: boolean }) => {
  const { t } = useTranslation();
  const { terminal, change } = form;
  // Both flags are derived from the single commandType and are independent of each other. Each
  // switch below passes its own new position with the other's present flag, so turning on the
  // static command while the pulse is on asks for the type for (true, true) and keeps the pulse.
  const isStatic = isCommandTypeStable(terminal.commandType);
  const impulse = isCommandTypeTimed(terminal.commandType);
  // Built before the early return because both layouts use it: it is the whole form for access
  // control and one row of the full form otherwise. In both cases it can be edited only while the
  // command type includes a pulse.
  const pulseLabel = <LabelField {...form} field="commandLabelTimed" disabled={!impulse} />;
  if (isOfAccessControl) return pulseLabel;

  // Used twice, as the visible caption of the slider and as its accessibility label. Switching a
  // command off disables its fields but does not clear them, so their values are back when it is
  // switched on again.
  const duration = t('VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.IMPULSIVE_DURATION');
  return (
    <>
      <SwitchRow
        text={t('VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.SWITCH.STATIC')}
        isOn={isStatic}
        onChange={(isOn) => change({ commandType: getCommandTypeFromToggle(impulse, isOn) })}
      />
      <ContactField {...form} disabled={!isStatic} />
      <LabelField {...form} field="commandLabelActivate" disabled={!isStatic} />
      <LabelField {...form} field="commandLabelDeactivate" disabled={!isStatic} />
      <LabelField {...form} field="stateLabelActive" disabled={!isStatic} />
      <LabelField {...form} field="stateLabelInactive" disabled={!isStatic} />
      <RowSeparator />
      <SwitchRow
        text={t('VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.SWITCH.IMPULSIVE')}
        isOn={impulse}
        onChange={(isOn) => change({ commandType: getCommandTypeFromToggle(isOn, isStatic) })}
      />
      {pulseLabel}
      <Text type="TEXT_L8">{duration}</Text>
      <Slider
        accessibilityLabel={duration}
        value={terminal.commandDuration ?? 0}
        minimumValue={PULSE.shortest}
        maximumValue={PULSE.longest}
        step={1}
        customLabels={[String(PULSE.shortest), String(PULSE.longest)]}
        disabled={!impulse}
        onValueChange={(commandDuration) => change({ commandDuration })}
      />
    </>
  );
};
