/*
 * Shows a contact type in a select field and lets the user change it in a bottom sheet. A tap on a
 * row only records the choice in a ref shared by the field and the list. The button of the sheet
 * then closes it and passes the content of the ref to the owner, so nothing reaches onChange
 * before that press.
 */
import { type RefObject, useRef, useState } from 'react';
import { View } from 'react-native';
import { VirtualAutomationStateActiveValue as ContactType } from '../../../domain/enumerations/automations';
import { useTranslation } from '../../../i18n/i18n';
import {
  BOTTOM_SHEET_ID,
  ButtonFooter,
  ButtonText,
  Inputs,
  InputTypes,
  RadioText,
  RowSeparator,
  useBottomSheet,
} from '../../../ui';
import { screenStyles } from '../screenStyles';

/**
 * Only NC gets its own text; every other value, undefined included, reads as NO.
 */
const textOf = (type?: ContactType) =>
  type === ContactType.STATE_ACTIVE_NC
    ? 'VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.CONTACT_TYPE.NC'
    : 'VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.CONTACT_TYPE.NO';

/** The button of the bottom sheet is outside this list and reads the choice from `inputRefSelect`. */
const VirtualContactTypeList = ({ inputRefSelect }: { inputRefSelect: RefObject<ContactType | undefined> }) => {
  const { t } = useTranslation();
  // Starts from the ref, so the sheet opens with the pending choice marked. While that is
  // undefined, neither row is selected.
  const [chosen, setChosen] = useState(inputRefSelect.current);

  const rowOf = (type: ContactType) => (
    <RadioText
      text={t(textOf(type))}
      selected={type === chosen}
      onPress={() => {
        // Both writes are needed: the ref is what the button reads, but changing it redraws
        // nothing, and the state moves the mark to the tapped row.
        inputRefSelect.current = type;
        setChosen(type);
      }}
    />
  );

  return (
    <View style={screenStyles.list}>
      {rowOf(ContactType.STATE_ACTIVE_NC)}
      <RowSeparator />
      {rowOf(ContactType.STATE_ACTIVE_NO)}
    </View>
  );
};

interface ContactTypeFieldProps {
  value?: ContactType;
  disabled: boolean;
  onChange: (type?: ContactType) => void;
}

/** The field to choose whether a terminal's contact is normally closed or normally open. */
export const ContactTypeField = ({ value, disabled, onChange }: ContactTypeFieldProps) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  // Takes `value` on the first render only; after that, just the rows of the list write to it.
  const pending = useRef(value);
  const label = t('VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.CONTACT_TYPE.LABEL');

  const confirm = () => {
    close();
    // Reads the ref at the time of the press. A plain value would be the one from when the sheet
    // was opened, because the button is created then, before any row is tapped.
    onChange(pending.current);
  };

  const choose = () =>
    open({
      id: BOTTOM_SHEET_ID.VIRTUAL_CONTACT_TYPE_LIST,
      title: label,
      content: <VirtualContactTypeList inputRefSelect={pending} />,
      stickyFooter: (
        <ButtonFooter>
          <ButtonText onPress={confirm}>{t('VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.CONTACT_TYPE.BUTTON_PRESS')}</ButtonText>
        </ButtonFooter>
      ),
    });

  return (
    <Inputs
      type={InputTypes.SELECT}
      placeholder={label}
      value={t(textOf(value))}
      disabled={disabled}
      onPress={disabled ? undefined : choose}
    />
  );
};
