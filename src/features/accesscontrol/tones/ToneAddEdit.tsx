/*
 * Adds a DTMF tone or edits the one given in the route. The draft holds the code, the description
 * and the action; useTone checks the code and does the saving and deleting, and the screen goes
 * back through the callback it hands over. While a task of the gateway is in progress, both saving
 * and the delete menu are off.
 */
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes, useBottomSheet } from '../../../ui';
import { useGatewayTask } from '../../installations/useGatewayTask';
import { vykaSelectors } from '../data';
import { VykAction } from '../data/vyka.constants';
import type { VykaStackProps } from '../routes';
import { AccessForm, CheckedInput, FormSection } from '../shared/AccessForm';
import { useActionChoice } from '../shared/actions';
import { useDeleteMenu } from '../shared/useDeleteDrawers';
import { useDraft } from '../shared/useDraft';
import { useTone } from './useTone';

/**
 * Marks a draft without an action. It lies below 0, so the check for a greater value accepts an
 * action numbered 0.
 */
const NOT_CHOSEN = -1;

export const ToneAddEdit = ({ navigation, route }: VykaStackProps<VykaStackScreen.ADD_EDIT_TONE>) => {
  const { device, dtmfTone } = route.params;
  const { t } = useTranslation();
  const { close } = useBottomSheet();
  const openMenu = useDeleteMenu();
  const { isTaskInProgress } = useGatewayTask(device.id);
  // Saving without an opened tone adds one. With it, useTone compares the form with the opened
  // tone and the one now held, so that fields left alone here do not overwrite newer values.
  const { checkCode, onSavePress, deleteTone } = useTone({ deviceId: device.id });
  const { getTranslateActionLabel, onActionSelectionPress } = useActionChoice(vykaSelectors.action.getDtmfToneActions);
  // The nullish operator matters for the action: a stored 0 stays 0, where a plain "or" would turn
  // it into -1 and block saving.
  const { draft, edit } = useDraft({
    Action: dtmfTone?.action ?? NOT_CHOSEN,
    Code: dtmfTone?.code ?? '',
    Description: dtmfTone?.description ?? '',
  });

  // Closes the bottom sheet before the deletion starts; goBack is passed on instead of being
  // called here, so leaving is up to useTone. The menu is offered only for an existing tone, so
  // objId is set by then.
  const remove = () => {
    close();
    deleteTone(dtmfTone?.objId, navigation.goBack);
  };

  return (
    <AccessForm
      title={t(dtmfTone ? 'VYKA_MODULE_TONE.EDIT' : 'VYKA_MODULE_TONE.ADD')}
      onMore={dtmfTone && !isTaskInProgress ? () => openMenu(remove, 'VYKA_MODULE_TONE.DELETE') : undefined}
      canSave={!isTaskInProgress && checkCode(draft.Code) && draft.Action > NOT_CHOSEN}
      onSave={() => onSavePress(draft, dtmfTone, navigation.goBack)}
    >
      <FormSection title={t('VYKA_MODULE_TONE.FEATURE')}>
        <CheckedInput
          id="toneCode"
          placeholder={t('VYKA_MODULE_TONE.CODE_PLACEHOLDER')}
          supportingText={t('VYKA_MODULE_TONE.CODE_LENGHT')}
          showSupportingText
          maxLength={3}
          isValid={checkCode(draft.Code)}
          value={draft.Code}
          setValue={(Code) => edit({ Code })}
        />
        <Inputs
          id="toneDescription"
          placeholder={t('VYKA_MODULE_TONE.DESCRIPTION')}
          autoCapitalize="sentences"
          value={draft.Description}
          setValue={(Description) => edit({ Description })}
        />
      </FormSection>
      <FormSection title={t('VYKA_MODULE_TONE.ACTION')}>
        <Inputs
          id="toneActions"
          type={InputTypes.SELECT}
          placeholder={t('VYKA_MODULE_TONE.ACTION_PLACEHOLDER')}
          value={getTranslateActionLabel(draft.Action)}
          onPress={() => onActionSelectionPress(draft.Action, VykAction.NO_ACTION, (Action) => edit({ Action }))}
        />
      </FormSection>
    </AccessForm>
  );
};
