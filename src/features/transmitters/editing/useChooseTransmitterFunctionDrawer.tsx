import { useAppStore } from '../../../app/storeHooks';
import { AutomationCommandsEnum } from '../../../domain/enumerations/automations';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { BoardUserEntry } from '../../../domain/records/boardUsers';
import type { ConnectedAutomation } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { BVQDefines } from '../../../platform/boardServices';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import { commandOf, commandsFor, isBitmask, outputsOf, withCommand } from './boardFunctions';
import { MultiSelectDrawer } from './MultiSelectDrawer';
import { SingleChoice } from './SingleChoice';
import { setTransmitterState } from './setTransmitterState';

const { CMD_DISABLED } = AutomationCommandsEnum;

type Change = <BoardUser extends BoardUserEntry>(boardUser: BoardUser) => BoardUser;

const toItem = ({ value, description }: { value: number; description: string }) => ({ id: String(value), description });

/** The drawers that choose what a board user does. They change the one being added or edited, and nothing on the board. */
export const useChooseTransmitterFunctionDrawer = (automationId: number) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();

  const controlItem = () => installationsSelectors.getTransmitterInfo(getState(), automationId)?.controlItem;

  /** Of a remote control its selected button; else the board user itself. */
  const findTarget = () => {
    const { accessory, radioControl, selected } = installationsSelectors.getAddAccessory(getState());
    const { buttons } = radioControl;
    const isButton = accessory.type === BVQDefines.BoardUsersCodeType.ROLLING || buttons.some(({ mode }) => mode >= 0);

    return {
      target: isButton ? buttons.find(({ id }) => id === selected) : accessory,
      apply: (change: Change) => {
        const data = buttons.map((button) => (button.id === selected ? change(button) : button));
        dispatch(
          isButton
            ? installationsActions.setRadioControlInfo({ automationId, data })
            : installationsActions.setAccessoryData(change(accessory)),
        );
        close();
      },
    };
  };

  const openChooseFunctionDrawer = () => {
    const control = controlItem();
    const { target, apply } = findTarget();
    const setMode = (mode: number) => apply((boardUser) => ({ ...boardUser, mode }));
    const mode = target?.mode ?? 0;

    open({
      id: BOTTOM_SHEET_ID.CHOOSE_TRANSMITTER_FUNCTION,
      keepMaxHeight: true,
      title: t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.BUTTON_FUNCTION_DRAWER_TITLE'),
      content: isBitmask(control) ? (
        <MultiSelectDrawer
          dataSource={outputsOf(control).map((output, id) => ({ ...output, id }))}
          initialValue={mode}
          button={{ variant: 'primary' }}
          onButtonPress={setMode}
        />
      ) : (
        <SingleChoice
          items={control?.items?.map(toItem) ?? []}
          initialId={mode ? String(mode) : undefined}
          onChoose={(id) => setMode(Number(id))}
        />
      ),
    });
  };

  const openChooseCommandToConnectedAutomationDrawer = ({ bvqItemId, name }: ConnectedAutomation) => {
    const { target, apply } = findTarget();
    const commands = commandsFor(controlItem(), bvqItemId);
    const none = { value: CMD_DISABLED, description: t('AUTOMATION_SAFETY_INPUTS.STATUS.DISABLED') };

    open({
      id: BOTTOM_SHEET_ID.CHOOSE_TRANSMITTER_CMDTOCONNECTEDAUTOM,
      keepMaxHeight: true,
      title: t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.BUTTON_CMDTOCONNECTEDAUTOM_DRAWER_TITLE', {
        connectedAutomName: name,
      }),
      content: (
        <SingleChoice
          items={commands.length ? [...commands, none].map(toItem) : []}
          initialId={String(commandOf(target, bvqItemId) ?? CMD_DISABLED)}
          onChoose={(id) => apply((boardUser) => setTransmitterState(withCommand(boardUser, bvqItemId, Number(id))))}
        />
      ),
    });
  };

  return { openChooseFunctionDrawer, openChooseCommandToConnectedAutomationDrawer };
};
