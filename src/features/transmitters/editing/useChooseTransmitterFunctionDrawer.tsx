/*
 * Opens two bottom sheets for a board user: one for its function, one for the command meant for a
 * connected automation. Both first find the record that is being edited, a button of a remote
 * control or the accessory itself, and write the choice back to that same record through a change
 * function. The function sheet takes several outputs at once if the control item is a bitmask, and
 * otherwise a single value. The store is read when a sheet opens, not during render.
 */
import { useAppStore } from '../../../app/storeHooks';
import { AutomationCommandsEnum } from '../../../domain/enumerations/automations';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { BoardUserEntry } from '../../../domain/records/boardUsers';
import type { ConnectedAutomation } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { BVQDefines } from '../../../platform/boardServices';
import { BOTTOM_SHEET_ID, useBottomSheet, useChoiceDrawer } from '../../../ui';
import { commandOf, commandsFor, isBitmask, outputsOf, withCommand } from './boardFunctions';
import { MultiSelectDrawer } from './MultiSelectDrawer';
import { setTransmitterState } from './setTransmitterState';

const { CMD_DISABLED } = AutomationCommandsEnum;

type Change = <BoardUser extends BoardUserEntry>(boardUser: BoardUser) => BoardUser;

/**
 * Ids are text, so the current value is found by turning each id back into a number. An undefined
 * `current` matches no option and nothing is preselected.
 */
const choiceAmong = (items: { value: number; description: string }[], current?: number) => {
  const options = items.map(({ value, description }) => ({ id: String(value), description }));
  return { options, selected: options.find(({ id }) => Number(id) === current), isSearchable: false };
};

/** The drawers that choose a board user's function and commands. They change only the store, not the board. */
export const useChooseTransmitterFunctionDrawer = (automationId: number) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const openChoice = useChoiceDrawer();

  const controlItem = () => installationsSelectors.getTransmitterInfo(getState(), automationId)?.controlItem;

  /** The selected button of a remote control, or else the board user itself. */
  const findTarget = () => {
    const { accessory, radioControl, selected } = installationsSelectors.getAddAccessory(getState());
    const { buttons } = radioControl;
    // Besides the rolling type, a single button with a mode of 0 or more is enough to treat the
    // record as a remote control. Buttons with a negative mode do not count.
    const isButton = accessory.type === BVQDefines.BoardUsersCodeType.ROLLING || buttons.some(({ mode }) => mode >= 0);

    return {
      target: isButton ? buttons.find(({ id }) => id === selected) : accessory,
      // Works on the buttons as they were when the sheet opened, and replaces only the one with
      // the selected id.
      apply: (change: Change) => {
        const data = buttons.map((button) => (button.id === selected ? change(button) : button));
        dispatch(
          isButton
            ? installationsActions.setRadioControlInfo({ automationId, data })
            : installationsActions.setAccessoryData(change(accessory)),
        );
      },
    };
  };

  const openChooseFunctionDrawer = () => {
    const control = controlItem();
    const { target, apply } = findTarget();
    const setMode = (mode: number) => apply((boardUser) => ({ ...boardUser, mode }));
    const mode = target?.mode ?? 0;
    const sheet = {
      id: BOTTOM_SHEET_ID.CHOOSE_TRANSMITTER_FUNCTION,
      keepMaxHeight: true,
      title: t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.BUTTON_FUNCTION_DRAWER_TITLE'),
    };

    // A mode of 0 is passed on as undefined here, so it preselects nothing.
    if (!isBitmask(control)) {
      const functions = choiceAmong(control?.items ?? [], mode || undefined);
      return openChoice({ ...sheet, ...functions, onChoice: ({ id }) => setMode(Number(id)) });
    }
    // For a bitmask, the position of an output in the list becomes its `id`. The drawer returns
    // one number for all the chosen outputs, which is stored as the mode.
    open({
      ...sheet,
      content: (
        <MultiSelectDrawer
          dataSource={outputsOf(control).map((output, id) => ({ ...output, id }))}
          initialValue={mode}
          button={{ variant: 'primary' }}
          onButtonPress={(outputs) => {
            setMode(outputs);
            close();
          }}
        />
      ),
    });
  };

  const openChooseCommandToConnectedAutomationDrawer = ({ bvqItemId, name }: ConnectedAutomation) => {
    const { target, apply } = findTarget();
    const commands = commandsFor(controlItem(), bvqItemId);
    const none = { value: CMD_DISABLED, description: t('AUTOMATION_SAFETY_INPUTS.STATUS.DISABLED') };

    // Two commands give three options, with "disabled" last; no commands give an empty list. A
    // target without a command for this automation starts on "disabled".
    openChoice({
      id: BOTTOM_SHEET_ID.CHOOSE_TRANSMITTER_CMDTOCONNECTEDAUTOM,
      title: t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.BUTTON_CMDTOCONNECTEDAUTOM_DRAWER_TITLE', {
        connectedAutomName: name,
      }),
      ...choiceAmong(commands.length ? [...commands, none] : [], commandOf(target, bvqItemId) ?? CMD_DISABLED),
      onChoice: ({ id }) => apply((boardUser) => setTransmitterState(withCommand(boardUser, bvqItemId, Number(id)))),
    });
  };

  return { openChooseFunctionDrawer, openChooseCommandToConnectedAutomationDrawer };
};
