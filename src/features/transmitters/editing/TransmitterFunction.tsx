/*
 * Shows one form for three kinds of board user, both for adding and for editing.
 * `useTransmitterFunction` supplies everything in three parts: `data` holds the board user's own
 * values, `buttons` those of the remote control's selected button, and `helpers` facts such as the
 * length of the code. Choosing another button changes what the button's name, switch and function
 * fields show. The kind and the route's `isEdit` and `group` decide which part feeds a field and
 * which fields appear.
 */
import { StyleSheet, View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { TransmitterTypeEnum } from '../../../domain/enumerations/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, PADDING, SimpleHeader, Text, ToggleSwitch } from '../../../ui';
import { FormPage } from '../FormPage';
import { ConfirmationCode } from './ConfirmationCode';
import { FunctionFields } from './FunctionFields';
import { RemoteControlButtons } from './RemoteControlButtons';
import { type TransmitterForm, useTransmitterFunction } from './useTransmitterFunction';

const { RADIO_CONTROL, KEYBOARD } = TransmitterTypeEnum;

/**
 * The result is a part of a translation key: a keyboard gives `KEYBOARD_TITLE` and
 * `KEYBOARD_SUBTITLE`. Any kind other than a remote control or a keyboard gets the transponder
 * texts.
 */
const textsOf = (kind: TransmitterTypeEnum) => {
  if (kind === RADIO_CONTROL) return 'RADIO';
  return kind === KEYBOARD ? 'KEYBOARD' : 'TRANSPONDER';
};

/** With `isSingle`, the remote control is a single board user without a group, so its name is not that of a button. */
const RemoteControlFields = ({ form, isSingle }: { form: TransmitterForm; isSingle: boolean }) => {
  const { t } = useTranslation();
  // `data` has the list of all buttons, `buttons` only what belongs to the selected one.
  const { buttons, data } = form;
  const switchLabel = t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.ACTIVATE_BUTTON');

  // The switch follows `isReadOnly` while the names follow `isLocked`, so the two must not be
  // merged. For a single board user the name is read from and written to `data`; otherwise it
  // belongs to the selected button, and is undefined when there is no button info.
  return (
    <>
      <RemoteControlButtons
        buttonsInfo={data.radioControlInfo}
        selected={buttons.selectedButton}
        setSelected={form.selectButton}
      />
      <View style={styles.switchRow}>
        <Text type="TEXT_L7" customStyle={styles.switchLabel}>
          {switchLabel}
        </Text>
        <ToggleSwitch
          aria-label={switchLabel}
          value={buttons.isButtonActive}
          disabled={form.isReadOnly}
          onValueChange={buttons.setIsButtonActive}
        />
      </View>
      <Inputs
        id="group-name"
        placeholder={t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.GROUP_NAME')}
        isMandatory
        autoCapitalize="sentences"
        disabled={form.isLocked}
        value={form.groupName}
        setValue={form.setGroupName}
      />
      <Inputs
        id="button-name"
        placeholder={t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.BUTTON_NAME')}
        isMandatory
        autoCapitalize="sentences"
        disabled={form.isLocked}
        value={isSingle ? data.name : buttons.selectedButtonInfo?.name}
        setValue={isSingle ? data.setName : buttons.setNameInputValue}
      />
    </>
  );
};

/** Edits the name, the function and the code of a board user or of a remote control's buttons. */
export const TransmitterFunction = (screen: MainStackProps<MainStackScreen.TRANSMITTER_FUNCTION>) => {
  const { t } = useTranslation();
  // A missing `isEdit` means that a board user is being added. A new remote control has no group
  // either, so `isSingle` needs `isEdit` as well as the missing group.
  const { deviceId, group, isEdit = false, transmitterType: kind } = screen.route.params;
  const form = useTransmitterFunction(screen);
  const { buttons, data, helpers } = form;

  // The function's text comes from `helpers` only when a board user other than a remote control is
  // edited. The code is shown for every keyboard, and for other kinds only while editing one that
  // is not from a QR code. It can be typed only while adding: when editing, the cells just display
  // it in capitals, including letters that they would refuse as input.
  return (
    <FormPage
      header={
        <SimpleHeader
          onBackPress={screen.navigation.goBack}
          rightItems={{ text: t('GLOBAL.CANCEL'), onRightButtonPress: form.cancel }}
        />
      }
      title={t(`CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.${textsOf(kind)}_TITLE`)}
      subtitle={t(`CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.${textsOf(kind)}_SUBTITLE`)}
      button={{ text: t('GLOBAL.SAVE_AND_MOVE_ON'), disabled: form.isSaveDisabled, onPress: form.save }}
    >
      {kind === RADIO_CONTROL ? (
        <RemoteControlFields form={form} isSingle={isEdit && !group} />
      ) : (
        <Inputs
          id="button-name"
          placeholder={t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.NAME')}
          isMandatory
          autoCapitalize="sentences"
          disabled={form.isForbidden}
          value={data.name}
          setValue={data.setName}
        />
      )}
      <FunctionFields
        deviceId={deviceId}
        functionText={isEdit && kind !== RADIO_CONTROL ? helpers.fillMode : buttons.functionTypeValue}
        commandTextOf={buttons.connectedAutomationTypeValue}
        disabled={form.isLocked}
      />
      {(kind === KEYBOARD || (isEdit && !helpers.isFromQrCode)) && (
        <View style={styles.code}>
          <Text type="TEXT_L8">
            {t(isEdit ? 'TRANSMITTER_DETAILS.CODE' : 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.ADD_CODE_TITLE')}
          </Text>
          <ConfirmationCode
            numberOfCharacters={helpers.charOfCode}
            isOnlyNumber={kind === KEYBOARD}
            disabled={isEdit || helpers.isFromQrCode}
            code={data.code.toUpperCase()}
            setCode={data.setCode}
          />
        </View>
      )}
    </FormPage>
  );
};
// React's developer tools and warnings show this name instead of the function's own.
TransmitterFunction.displayName = 'AccessoryFunction';

/**
 * The label takes all the width that the switch leaves, which keeps the switch at the end of the
 * row.
 */
const styles = StyleSheet.create({
  switchRow: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  switchLabel: { flex: 1 },
  code: { gap: PADDING.SMALL },
});
