/*
 * Offers the models that fit the board user that was just learnt or the given remote control, and
 * stores the chosen one as the accessory's `typeDescription`. The store is read when the drawer
 * opens, so the list follows what has been learnt by then.
 */
import { useAppStore } from '../../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { TransmitterGroup } from '../../../domain/records/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, useChoiceDrawer } from '../../../ui';

/** The drawer that chooses the model of the board user that was just learnt, or of a remote control. */
export const useChooseTransmitterModelDrawer = (automationId: number, group?: TransmitterGroup) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const openChoice = useChoiceDrawer();

  const openChooseModelDrawer = () => {
    const state = getState();
    const { accessory } = installationsSelectors.getAddAccessory(state);
    const learnt = installationsSelectors.getCreatedLocalTransmitter(state);
    // `Number` lets a type held as text match one held as a number. A missing type becomes NaN,
    // which no numeric id equals.
    const types = [Number(learnt?.type), Number(group?.type)];
    const models = (installationsSelectors.getTransmitterInfo(state, automationId)?.types ?? [])
      .filter(({ id }) => types.includes(Number(id)))
      .flatMap(({ items = [] }) => items);
    const options = models.map((model) => ({ id: model, description: model }));
    // A choice already made wins over the learnt model, and that one over the model of the remote
    // control.
    const current = accessory.typeDescription ?? learnt?.typeDescription ?? group?.typeDescription;

    openChoice({
      id: BOTTOM_SHEET_ID.CHOOSE_TRANSMITTER_MODEL,
      title: t('CONFIGURATION_DEVICE.CHOOSE_RADIOCONTROL_DRAWER.TITLE'),
      options,
      selected: options.find(({ id }) => id === current),
      isSearchable: false,
      onChoice: ({ id }) => dispatch(installationsActions.setAccessoryByKey({ key: 'typeDescription', value: id })),
    });
  };

  return { openChooseModelDrawer };
};
