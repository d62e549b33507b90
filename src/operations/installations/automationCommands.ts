/*
 * Reads and runs the commands of automations, and edits the terminals of virtual ones. For
 * ordinary automations `roadTo` decides on each call whether the board is asked through the device
 * library or the cloud through `devicesApi`. Answers of both pass through `accepted`, which hands
 * out their data, so the operations go on only with an answer that was taken. Clearing the errors
 * is itself a command and runs through `executeAutomationCommand`.
 */
import { devicesApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import { getAutomationCommands, sendAutomationCommand } from '../../devicelibs';
import { AutomationCommandsEnum } from '../../domain/enumerations/automations';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { keepUnedited } from '../../domain/keepUnedited';
import type { VirtualAutomationTerminal } from '../../domain/records/devices';
import { accepted, refuse } from '../operation';
import { refuseOnOtherNetwork, roadTo } from '../roadTo';
import { installationsOperation } from './installationsOperation';
import { hasEmail, requireWriteAccess } from './requirements';

const { getAppLanguageCodeFormattedBE } = settingsSelectors;

export const fetchAutomationCommands = installationsOperation(
  'FETCH_AUTOMATION_COMMANDS',
  'fetchAutomationCommands',
  async (id: number, { getState }) => {
    const state = getState();
    // In read-only mode nothing is requested: the commands already in the store are returned, or
    // an empty list if there are none.
    if (installationsSelectors.isReadOnlyMode(state)) {
      return { id, data: installationsSelectors.getAutomationCommands(state, id) ?? [] };
    }
    if (roadTo(state, id) === 'board') {
      const answer = getAutomationCommands();
      // On this road the answer counts as successful only if `hasEmail` holds as well, so commands
      // from the board alone are not enough.
      return { id, data: accepted({ ...answer, success: answer.success && hasEmail(state) }).data.commands };
    }
    const answer = await devicesApi.getAutomationCommands(id, getAppLanguageCodeFormattedBE(state));
    return { id, data: accepted(answer).data.commands };
  },
);

/**
 * Virtual automations have no board road here, so this goes to the cloud without asking `roadTo`.
 */
export const fetchCommandsForVirtualDevice = installationsOperation(
  'FETCH_COMMANDS_FOR_VIRTUAL_DEVICES',
  'fetchComandsForVirtualDevice',
  async (id: number) => ({ id, data: accepted(await devicesApi.getVirtualAutomationCommands(id)).commands }),
);

type Command = {
  automationId: number;
  commandId: AutomationCommandsEnum;
  /**
   * Matters on the cloud road only, where it chooses between two calls.
   */
  isVirtualAutomation?: boolean;
  // The connected automation that the command is for. Only a board needs it: the cloud knows it by the command.
  connectedAutomationClass?: number;
  connectedAutomationBoardId?: number;
};

export const executeAutomationCommand = installationsOperation(
  'EXECUTE_AUTOMATION_COMMAND',
  'executeAutomationCommand',
  async ({ automationId, commandId, isVirtualAutomation, ...connected }: Command, { getState }) => {
    const state = getState();
    // Comes before the choice of road, so that it holds for board and cloud alike.
    requireWriteAccess(state);
    if (roadTo(state, automationId) === 'board') {
      // Must be awaited before the command goes out, since a command that was sent can't be taken
      // back by a later refusal.
      await refuseOnOtherNetwork(state);
      const { connectedAutomationClass: boardClass, connectedAutomationBoardId: boardId } = connected;
      return accepted(await sendAutomationCommand(commandId, boardClass, boardId)).data;
    }
    // Both functions take the same arguments. They are called detached from `devicesApi`, so
    // neither may rely on `this`.
    const execute = isVirtualAutomation
      ? devicesApi.executeVirtualAutomationCommand
      : devicesApi.executeAutomationCommand;
    return accepted(await execute(automationId, commandId)).data;
  },
);

export const deleteAutomationErrorsList = installationsOperation(
  'DELETE_AUTOMATION_ERRORS_LIST',
  'deleteAutomationErrorsList',
  async ({ automationId }: { automationId: number }, { dispatch, getState }) => {
    requireWriteAccess(getState());
    // A dispatched operation resolves even when it was refused. `unwrap` turns that into a
    // rejection, so the id is returned only after the reset was accepted.
    await dispatch(executeAutomationCommand({ automationId, commandId: AutomationCommandsEnum.ERRORS_RESET })).unwrap();
    return automationId;
  },
);

export const editTerminalVirtualAutomation = installationsOperation(
  'EDIT_VIRTUAL_AUTOMATION_COMMAND',
  'editTerminalVirtualAutomation',
  /** With `opened`, the terminal as it was when its form was opened, changes that others have made since are kept. */
  async (
    {
      automationId,
      terminal: edited,
      opened,
    }: {
      automationId: number;
      terminal: VirtualAutomationTerminal;
      opened?: VirtualAutomationTerminal;
    },
    { dispatch },
  ) => {
    const readTerminal = async () => {
      const { terminals } = accepted(await devicesApi.getVirtualAutomationInfo(automationId)).info;
      // A terminal is identified by its input and output together; one of them alone could match
      // another terminal.
      const isEdited = ({ inputId, outputId }: VirtualAutomationTerminal) =>
        inputId === edited.inputId && outputId === edited.outputId;
      return terminals?.find(isEdited) ?? refuse({ message: 'NO DATA' });
    };
    // The current terminal is read just before the write, to merge in what changed since the form
    // was opened. Without `opened` there is nothing to compare with, so the edited terminal is
    // sent as it is and the extra request is saved.
    const terminal = opened ? keepUnedited(edited, opened, await readTerminal()) : edited;
    accepted(await devicesApi.editTerminalVirtualAutomation(automationId, terminal));
    // The store follows only after the cloud has accepted the change, and it gets the merged
    // terminal, not the one from the form.
    dispatch(installationsActions.updateTerminalAct({ automationId, terminal }));
    return true;
  },
);
