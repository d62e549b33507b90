/*
 * Shows a form with a remote control's name and model, and leaves the values and the saving to
 * `useEditGroupTransmitter`. The page itself only decides when saving is possible and whether the
 * model can be changed.
 */
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes, ProgressHeader } from '../../../ui';
import { FormPage } from '../FormPage';
import { useEditGroupTransmitter } from './useEditGroupTransmitter';

/** Changes the name and the model of the selected remote control. */
export const EditGroupTransmitter = (screen: MainStackProps<MainStackScreen.EDIT_GROUP_TRANSMITTER>) => {
  const { t } = useTranslation();
  // Serves both the back button and the cancel button, so neither of them calls `save`.
  const { goBack } = screen.navigation;
  const { name, setName, model, chooseModel, save } = useEditGroupTransmitter(screen);

  // Saving needs a name and a model, so an emptied name disables the button. Without `chooseModel`
  // the model field is disabled but still shows its value.
  return (
    <FormPage
      header={
        <ProgressHeader step={0} totalStep={10} onPressBack={goBack} abortText="GLOBAL.CANCEL" onPressAbort={goBack} />
      }
      title={t('EDIT_GROUP_TRANSMITTERS.TITLE')}
      button={{ text: t('GLOBAL.SAVE'), disabled: !name || !model, onPress: save }}
    >
      <Inputs
        id="button-name"
        placeholder={t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.GROUP_NAME')}
        autoCapitalize="sentences"
        value={name}
        setValue={setName}
      />
      <Inputs
        id="mode-type"
        type={InputTypes.SELECT}
        placeholder={t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.TYPE_PLACEHOLDER')}
        value={model}
        disabled={!chooseModel}
        onPress={chooseModel}
      />
    </FormPage>
  );
};
