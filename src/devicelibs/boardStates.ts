/*
 * Reads states, commands and features from the connected board and reshapes them with the
 * transformers of the cloud API, so that both sources give the app the same kind of records.
 * Failures are handled differently by function: some return them as an answer or as an offline
 * status, others let them through. Check which kind a function is before relying on its result.
 */
import {
  transformerExecuteAutomationCommand,
  transformerGetAutomationCommands,
  transformerGetAutomationFeatures,
  transformerGetDeviceStateGeneral,
} from '../api/devices/automations.transformers';
import { transformerAutomationsModelsErrors, transformerAutomationsModelsStates } from '../api/devices/catalogue';
import { fieldsOf } from '../api/devices/generic.transformers';
import { AutodiscoverStates } from '../domain/enumerations/devices';
import type { DeviceStatus } from '../domain/records/devices';
import { type BoardState, type BoardStatus, BVQDefines, boardServices } from '../platform/boardServices';
import { asAnswer, failureOf, INCOMPLETE } from './libraryAnswers';

/** Never throws. */
export const getAutomationState = async (
  category: Parameters<typeof boardServices.getState>[0],
): Promise<BoardState> => {
  try {
    // Without the `await` a rejection would pass the `catch` and reach the caller.
    return await boardServices.getState(category);
  } catch (thrown) {
    return asAnswer(thrown);
  }
};

/**
 * Unlike `getAutomationState`, this lets a failure of the library through to the caller.
 */
export const getAutomationStateGeneral = async () =>
  transformerGetDeviceStateGeneral(await boardServices.getState(BVQDefines.StateCategoryId.GENERAL));

/**
 * A report may lack `States` or any part of it. The missing values then become undefined, while
 * `state`, `error` and `maneuvers` themselves are always objects.
 */
const readStates = ({ States: states = {} }: BoardStatus) => ({
  state: {
    state: states.Automation?.AutomationState,
    description: states.Automation?.AutomationStateName,
    // Copied, because the store freezes its data and the library must be able to change its own lists.
    inputsBitmask: states.InputsBitmask?.slice(),
    outputsBitmask: states.OutputsBitmask?.slice(),
    connectedAutomations: states.ConnectedAutomations?.map((automation) =>
      fieldsOf(automation, 'Id', 'Connected', 'OpeningState', 'ErrorState'),
    ),
    connectedAutomationsFlags:
      states.ConnectedAutomationsFlags && fieldsOf(states.ConnectedAutomationsFlags, 'AutomsUpdate', 'AutomsSearch'),
  },
  error: { code: states.Error?.AutomationErrorCode, description: states.Error?.AutomationErrorCodeName },
  maneuvers: { opening: states.Maneuvers?.OpeningManeuvers, closing: states.Maneuvers?.ClosingManeuvers },
});

/** Empty when the board reports no status. A board that does not answer counts as offline. */
export const getAutomationStatus = async (id: number): Promise<DeviceStatus[]> => {
  // The fields that are the same whether the board answers or not. Both outcomes below spread it
  // first and then add what they know.
  const status = { id, configured: 0, limbo: false, autodiscover: AutodiscoverStates.AUTODISCOVER_OK, lastSeen: '' };
  try {
    // Only the last result counts. With an empty list `at(-1)` gives undefined, and the function
    // returns an empty list rather than an offline status.
    const last = (await boardServices.getStatus()).at(-1);
    return last ? [{ ...status, online: true, ...readStates(last) }] : [];
  } catch {
    // Anything thrown above ends here, including an error while reading the report. The three
    // empty objects keep the shape of an online status, so readers need no extra check.
    return [{ ...status, online: false, state: {}, error: {}, maneuvers: {} }];
  }
};

/**
 * Synchronous, unlike sending a command: no promise is awaited here.
 */
export const getAutomationCommands = () => transformerGetAutomationCommands(boardServices.getCommands());

/**
 * `boardClass` and `boardId` are those of the connected automation that the command is for; absent for the board
 * itself.
 */
export const sendAutomationCommand = async (command: number, boardClass?: number, boardId?: number) =>
  transformerExecuteAutomationCommand(await boardServices.executeCommand(command, boardClass, boardId));

export const getAutomationFeatures = () => {
  // `Data` is taken out so that the check below narrows its type, and is put back for the
  // transformer. Success without `Data` gives `INCOMPLETE`, and a refusal without it becomes a
  // failure built from the remaining fields.
  const { Data, ...answer } = boardServices.getFeatures();
  if (Data) return transformerGetAutomationFeatures({ ...answer, Data });
  return answer.Success ? INCOMPLETE : failureOf(answer);
};

export const getAvailableAutomationStates = () =>
  transformerAutomationsModelsStates(boardServices.getAvailableGateStates());

export const getAvailableAutomationErrors = () =>
  transformerAutomationsModelsErrors(boardServices.getAvailableGateErrors());
