/*
 * Shows the models that fit the learnt board user or the given remote control in a bottom sheet,
 * and stores the chosen one as the accessory's `typeDescription`. The list is worked out from the
 * store each time the sheet opens.
 */
import { useAppStore } from '../../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { TransmitterGroup } from '../../../domain/records/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import { SingleChoice } from './SingleChoice';

/** The drawer that chooses the model of the board user that was just learnt, or of a remote control. */
export const useChooseTransmitterModelDrawer = (automationId: number, group?: TransmitterGroup) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();

  // The sheet does not close by itself after a choice, so this closes it once the model is stored.
  const choose = (model: string) => {
    dispatch(installationsActions.setAccessoryByKey({ key: 'typeDescription', value: model }));
    close();
  };

  const openChooseModelDrawer = () => {
    const state = getState();
    const { accessory } = installationsSelectors.getAddAccessory(state);
    const learnt = installationsSelectors.getCreatedLocalTransmitter(state);
    const types = [Number(learnt?.type), Number(group?.type)];
    // Without transmitter information the list is empty. A type without `items` adds nothing, and
    // several matching types are joined into one list.
    const models = (installationsSelectors.getTransmitterInfo(state, automationId)?.types ?? [])
      .filter(({ id }) => types.includes(Number(id)))
      .flatMap(({ items = [] }) => items);

    open({
      id: BOTTOM_SHEET_ID.CHOOSE_TRANSMITTER_MODEL,
      keepMaxHeight: true,
      title: t('CONFIGURATION_DEVICE.CHOOSE_RADIOCONTROL_DRAWER.TITLE'),
      content: (
        <SingleChoice
          items={models.map((model) => ({ id: model, description: model }))}
          initialId={accessory.typeDescription ?? learnt?.typeDescription ?? group?.typeDescription}
          onChoose={choose}
        />
      ),
    });
  };

  return { openChooseModelDrawer };
};
