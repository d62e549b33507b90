/*
 * Holds the buttons of a remote control in the store and derives from them what the form shows and
 * whether it can be saved. The list is built from the stored remote control or a scanned model,
 * and later input changes the selected button in it. Local state records which buttons this edit
 * has switched on, measured against those that were on when the list was built. A single board
 * user has no such list, so its accessory data is compared with the stored transmitter instead.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { RadioControlButton, Transmitter, TransmitterGroup } from '../../../domain/records/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { BVQDefines } from '../../../platform/boardServices';
import { commandText, functionText, haveSameCommands } from './boardFunctions';
import { buildButtons } from './radioButtons';

/**
 * A missing mode counts as -1 and so as unfinished, while a mode of 0 is accepted.
 */
const isUnfinished = ({ name, mode = -1 }: Transmitter) => !name || mode < 0;

/** The buttons of the remote control that is being added or edited, and whether an edit has changed anything. */
export const useHandleAddMultiButtons = (
  isEdit: boolean,
  automationId: number,
  group?: TransmitterGroup,
  transmitter?: Transmitter,
) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const addAccessoryValues = useAppSelector(installationsSelectors.getAddAccessory);
  const control = useAppSelector(
    (state) => installationsSelectors.getTransmitterInfo(state, automationId)?.controlItem,
  );
  const connected = useAppSelector(
    (state) => installationsSelectors.getDeviceById(state, automationId)?.connectedAutomations,
  );
  // The `id`s that were on when the list was last built. They only guide later decisions and are
  // not shown, so a ref avoids a render.
  const initiallyOn = useRef<number[]>([]);
  const [newTransmitters, setNewTransmitters] = useState<number[]>([]);

  const { accessory, isScannedByQr, radioControl, selected } = addAccessoryValues;
  const { buttons } = radioControl;
  const selectedButtonInfo = buttons.find(({ id }) => id === selected);

  const store = (data: RadioControlButton[]) =>
    dispatch(installationsActions.setRadioControlInfo({ automationId, data }));
  const changeSelected = (change: Partial<RadioControlButton>) =>
    store(buttons.map((button) => (button.id === selected ? { ...button, ...change } : button)));

  const rebuild = useEffectEvent((group?: TransmitterGroup, model = '') => {
    // The model counts only after a scan. If no buttons can be built, the list in the store stays
    // as it is.
    const built = buildButtons(group, isScannedByQr ? model : undefined);
    if (!built) return;
    store(built);
    initiallyOn.current = built.filter(({ activated }) => activated).map(({ id }) => id);
    // Scanning the label of a stored remote control activates its first button, which is new if it has no code yet.
    const switchedOn = built.filter(({ activated, code }) => group && activated && !code).map(({ id }) => id);
    // Such a button has to count as new although it was on from the start, so it moves from one
    // list to the other. The set prevents a double entry if the buttons are built again.
    if (isEdit && switchedOn.length) {
      initiallyOn.current = initiallyOn.current.filter((id) => !switchedOn.includes(id));
      setNewTransmitters((held) => [...new Set([...held, ...switchedOn])]);
    }
  });
  // Undefined for a stored remote control, which has its own model: rebuilding its buttons would lose the user's input.
  const scannedModel = isScannedByQr && !group ? (accessory.typeDescription ?? '') : undefined;
  useEffect(() => rebuild(group, scannedModel), [group, scannedModel]);

  // If buttons 1 and 2 were on at the start, switching 3 on lists it as new and switching it off
  // again removes it. Switching 1 off and on lists nothing, because it was on before.
  const setIsButtonActive = () => {
    if (!selectedButtonInfo) return;
    const activated = !selectedButtonInfo.activated;
    if (isEdit && newTransmitters.includes(selected))
      setNewTransmitters(newTransmitters.filter((id) => id !== selected));
    else if (isEdit && activated && !initiallyOn.current.includes(selected)) {
      setNewTransmitters([...newTransmitters, selected]);
    }
    changeSelected({ activated });
  };

  const hasButtons = accessory.type === BVQDefines.BoardUsersCodeType.ROLLING || !!group;
  const shown = hasButtons ? selectedButtonInfo : accessory;

  // Without a stored transmitter there is nothing to compare with, so this stays false.
  const isSingleEdited =
    !!transmitter &&
    (accessory.name !== transmitter.name ||
      accessory.mode !== transmitter.mode ||
      !haveSameCommands(accessory, transmitter));
  // An edited button that is switched off is left out, so its missing name or mode does not block
  // the save.
  const toBeSaved = buttons.filter(
    ({ id, activated, edited }) => newTransmitters.includes(id) || (edited && activated),
  );

  return {
    /** The `id`s of the buttons that this edit has switched on */
    newTransmitters,
    activeButtons: buttons.filter(({ activated }) => activated),
    addAccessoryValues,
    radioControlInfo: radioControl,
    selectedButton: selected,
    selectedButtonInfo,
    isButtonActive: selectedButtonInfo?.activated,
    setIsButtonActive,
    setNameInputValue: (name: string) => changeSelected({ name }),
    functionTypeValue: functionText(control, shown?.mode),
    // Undefined means that the automation is not connected. A connected one without a command
    // reads as disabled.
    connectedAutomationTypeValue: (bvqItemId: number) => {
      if (!connected?.some((automation) => automation.bvqItemId === bvqItemId)) return undefined;
      return commandText(control, shown, bvqItemId) ?? t('AUTOMATION_SAFETY_INPUTS.STATUS.DISABLED');
    },
    edited: group ? buttons.some(({ edited }) => edited) : isSingleEdited,
    editButtonDisabled: group ? toBeSaved.some(isUnfinished) : isUnfinished(accessory),
  };
};
