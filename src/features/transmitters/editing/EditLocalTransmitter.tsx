/*
 * Lays out the form for a newly learnt board user, with fields that depend on its kind and on
 * whether it belongs to a group. All values, setters and the rule for when saving is allowed come
 * from `useEditLocalTransmitter`. The function and the commands to connected automations are drawn
 * by `FunctionFields`, which gets the texts from here but opens its own drawers.
 */
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { TransmitterTypeEnum } from '../../../domain/enumerations/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { Inputs, InputTypes, SimpleHeader } from '../../../ui';
import { FormPage } from '../FormPage';
import { titleOfKind } from '../transmitterKinds';
import { FunctionFields } from './FunctionFields';
import { useEditLocalTransmitter } from './useEditLocalTransmitter';

const { RADIO_CONTROL, KEYBOARD, TRANSPONDER } = TransmitterTypeEnum;

/**
 * Partial on purpose of the lookup below: a kind without an entry, such as a keyboard, gets the
 * keyboard subtitle through the `??` fallback. A new kind would show that text too until it is
 * added here.
 */
const SUBTITLES: Partial<Record<TransmitterTypeEnum, TranslationKey>> = {
  [RADIO_CONTROL]: 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.RADIO_LOCAL_SUBTITLE',
  [TRANSPONDER]: 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.TRANSPONDER_SUBTITLE',
};

/** Completes the board user that the board has just learnt. Going back without saving deletes it from the board. */
export const EditLocalTransmitter = (screen: MainStackProps<MainStackScreen.EDIT_LOCAL_TRANSMITTER>) => {
  const { t } = useTranslation();
  // The kind comes from the route, not from the form, and picks the title, the subtitle, the label
  // of the name and whether a model is asked for.
  const { deviceId, transmitterType: kind } = screen.route.params;
  const form = useEditLocalTransmitter(screen);

  // The header has a cancel button only when the form provides `cancel`. The group name appears
  // only with `hasGroup`, and a keyboard has no model field. With the mark "*", a connected
  // automation named "Gate" is labelled "*Gate".
  return (
    <FormPage
      header={
        <SimpleHeader
          hasBottomBorder
          onBackPress={screen.navigation.goBack}
          rightItems={form.cancel && { text: t('GLOBAL.CANCEL'), onRightButtonPress: form.cancel }}
        />
      }
      title={t(titleOfKind(kind))}
      subtitle={t(SUBTITLES[kind] ?? 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.KEYBOARD_SUBTITLE')}
      button={{ text: t('GLOBAL.SAVE_AND_MOVE_ON'), disabled: form.isSaveDisabled, onPress: form.save }}
    >
      {form.hasGroup && (
        <Inputs
          id="group-name"
          placeholder={t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.GROUP_NAME')}
          isMandatory
          autoCapitalize="sentences"
          value={form.groupName}
          setValue={form.setGroupName}
        />
      )}
      <Inputs
        id="button-name"
        placeholder={t(
          kind === RADIO_CONTROL
            ? 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.BUTTON_NAME'
            : 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.NAME',
        )}
        isMandatory
        autoCapitalize="sentences"
        value={form.name}
        setValue={form.setName}
      />
      <FunctionFields
        deviceId={deviceId}
        functionText={form.functionText}
        commandTextOf={form.connectedAutomationTypeValue}
        commandMark="*"
      />
      {kind !== KEYBOARD && (
        <Inputs
          id="model"
          type={InputTypes.SELECT}
          placeholder={t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.TYPE_PLACEHOLDER')}
          value={form.model}
          onPress={form.openChooseModelDrawer}
        />
      )}
    </FormPage>
  );
};
