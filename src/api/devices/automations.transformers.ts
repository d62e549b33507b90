/*
 * Turns the PascalCase answers about devices and automations into the camelCase records of the
 * domain. Small `read...` functions convert one nested record each, and the exported transformers
 * join their results with the outcome of the call. The transformers for statuses, general state
 * and error lists can take a whole axios response and then judge success by HTTP status 200. The
 * others take a body with `Success` and `Data`, and mostly leave the outcome to
 * `transformerGeneric`. Fields that need more than a new name, such as ids sent as text, are left
 * out of the `fieldsOf` call and converted by hand beside it.
 */
import type { AxiosResponse } from 'axios';
import { type SafetyInputsCategoriesList, SafetyInputsEnabled } from '../../domain/enumerations/automations';
import { AutodiscoverStates } from '../../domain/enumerations/devices';
import type {
  AdditionalAutomationInfo,
  AutomationCommand,
  AutomationFeature,
  AutomationGeneralState,
  AutomationPasswordCheck,
  AutomationSetting,
  AutomationState,
  ConnectedAutomationState,
  DeviceStateError,
  DeviceStatus,
  SafetyInput,
  SafetyInputCategory,
  SettingControlItem,
  SettingsCategory,
  SettingWriteResult,
  SingleAutomationState,
  TerminalState,
  VirtualAutomationCommand,
  VirtualAutomationTerminal,
} from '../../domain/records/devices';
import { type Envelope, withData, withIdentifier } from '../answers';
import { type FullEnvelope, fieldsOf, listOrNone, transformerGeneric, type Wire } from './generic.transformers';

/**
 * `Wire` would derive `IoModuleAvailable` and `RtcUpdate` from the record's names, but the answer
 * writes `IOModuleAvailable` and `RTCUpdate`. The two keys are therefore replaced here, and
 * `readGeneralState` maps them by hand.
 */
type WireGeneralState = Omit<Wire<AutomationGeneralState>, 'IoModuleAvailable' | 'RtcUpdate'> & {
  IOModuleAvailable?: boolean;
  RTCUpdate?: boolean;
};

/**
 * Everything is optional, down to `States` itself, so `readStatus` has to give a result for a
 * device that reports nothing but its id.
 */
type WireStatus = {
  Id?: number;
  Configured?: number;
  Online?: boolean;
  Limbo?: boolean;
  Autodiscover?: AutodiscoverStates;
  FwUpdate?: DeviceStatus['fwUpdate'];
  LastSeen?: string;
  States?: {
    Automation?: { AutomationState?: number; AutomationStateName?: string };
    General?: WireGeneralState;
    Inputs?: Wire<TerminalState>[];
    Outputs?: Wire<TerminalState>[];
    InputsBitmask?: number[];
    OutputsBitmask?: number[];
    ConnectedAutomations?: Wire<ConnectedAutomationState>[];
    ConnectedAutomationsFlags?: Wire<NonNullable<AutomationState['connectedAutomationsFlags']>>;
    Error?: { AutomationErrorCode?: number; AutomationErrorCodeName?: string };
    Maneuvers?: { OpeningManeuvers?: number; ClosingManeuvers?: number };
  };
};

// Statuses are read every few seconds, thousands at a time. Their fields are written out, because `fieldsOf` is slower.

const readGeneralState = (state: WireGeneralState): AutomationGeneralState => ({
  needMaintenance: state.NeedMaintenance,
  releaseHatchOpen: state.ReleaseHatchOpen,
  automationMoving: state.AutomationMoving,
  batteryPowerSupply: state.BatteryPowerSupply,
  commandInExecution: state.CommandInExecution,
  motorUnlocked: state.MotorUnlocked,
  barNotInstalled: state.BarNotInstalled,
  greenPowerActive: state.GreenPowerActive,
  ioModuleAvailable: state.IOModuleAvailable,
  rtcUpdate: state.RTCUpdate,
  eventsUpdate: state.EventsUpdate,
});

const readTerminalState = ({ Id, State }: Wire<TerminalState>): TerminalState => ({ id: Id, state: State });

/**
 * Builds a complete status from a partial one. The nested `state`, `error` and `maneuvers` objects
 * are there even when the device sent no `States`, so callers can read `status.error.code` without
 * a check and get undefined. Missing `Inputs` and `Outputs` stay undefined, which differs from an
 * empty list.
 */
const readStatus = (status: WireStatus): DeviceStatus => {
  // The empty object stands in for missing `States`, so the lookups below need to guard only the
  // level beneath it.
  const states = status.States ?? {};
  return {
    id: status.Id ?? 0,
    configured: status.Configured ?? undefined,
    online: status.Online,
    limbo: status.Limbo ?? false,
    autodiscover: status.Autodiscover ?? AutodiscoverStates.AUTODISCOVER_OK,
    fwUpdate: status.FwUpdate ?? undefined,
    state: {
      state: states.Automation?.AutomationState,
      description: states.Automation?.AutomationStateName,
      general: states.General ? readGeneralState(states.General) : undefined,
      inputsBitmask: listOrNone(states.InputsBitmask),
      outputsBitmask: listOrNone(states.OutputsBitmask),
      connectedAutomations: states.ConnectedAutomations?.map((automation) => ({
        id: automation.Id,
        connected: automation.Connected,
        openingState: automation.OpeningState,
        errorState: automation.ErrorState,
      })),
      connectedAutomationsFlags: states.ConnectedAutomationsFlags
        ? {
            automsUpdate: states.ConnectedAutomationsFlags.AutomsUpdate,
            automsSearch: states.ConnectedAutomationsFlags.AutomsSearch,
          }
        : undefined,
    },
    inputs: states.Inputs?.map(readTerminalState),
    outputs: states.Outputs?.map(readTerminalState),
    error: { code: states.Error?.AutomationErrorCode, description: states.Error?.AutomationErrorCodeName },
    maneuvers: { opening: states.Maneuvers?.OpeningManeuvers, closing: states.Maneuvers?.ClosingManeuvers },
    lastSeen: status.LastSeen,
  };
};

type Failure = { ErrorCode?: number; ErrorMessage?: string };

/**
 * The body must be a list, because `map` runs whatever the HTTP status is. `errorCode` and
 * `errorMessage` stay undefined when absent, whereas the two transformers below fill in 0 and an
 * empty text.
 */
export const transformerGetDeviceStatus = ({ status, data }: AxiosResponse<WireStatus[] & Failure>) => ({
  success: status === 200,
  states: data.map(readStatus),
  errorCode: data.ErrorCode,
  errorMessage: data.ErrorMessage,
});

/** The board library returns the flags beside `Success`; the cloud returns them as the whole body. */
export const transformerGetDeviceStateGeneral = (
  answer: AxiosResponse<(WireGeneralState & Failure) | undefined> | (WireGeneralState & Failure & { Success: boolean }),
) => {
  // An axios response has no `Success` key of its own, so the `in` test tells the two shapes
  // apart. An empty cloud body is replaced by `{}`: with status 200 the result is then a success
  // whose flags are all undefined and whose `errorCode` is 0.
  const [success, state] = 'Success' in answer ? [answer.Success, answer] : [answer.status === 200, answer.data || {}];
  return {
    success,
    data: readGeneralState(state),
    errorCode: state.ErrorCode ?? 0,
    errorMessage: state.ErrorMessage ?? '',
  };
};

/**
 * `ErrorsList` must be present, even if empty, since it is mapped without a check. An empty list
 * gives an empty `data`.
 */
export const transformerGetDeviceStateErrorsList = ({
  status,
  data,
}: AxiosResponse<{ ErrorsList: Wire<DeviceStateError>[] } & Failure>) => ({
  success: status === 200,
  data: data.ErrorsList.map((error): DeviceStateError => fieldsOf(error, 'Code', 'Name')),
  errorCode: data.ErrorCode ?? 0,
  errorMessage: data.ErrorMessage ?? '',
});

/**
 * Two error codes can occur here. The one inside `data` belongs to the operation, while the
 * outcome of the envelope is spread at the top level. `satisfies` makes the compiler refuse a key
 * that `SingleAutomationState` doesn't have, so the keys must be renamed there and here together.
 */
export const transformergGetSingleAutomationState = (
  body: FullEnvelope<{ OperationId?: number; CommandId?: number; ErrorCode?: number; Data?: unknown }>,
) => ({
  ...transformerGeneric(body),
  data: {
    operationId: body.Data.OperationId,
    commendId: body.Data.CommandId,
    errorCode: body.Data.ErrorCode,
    data: body.Data.Data,
  } satisfies SingleAutomationState,
});

/**
 * Command ids arrive as text. `BvqItemId` isn't part of a command on the wire: it stands once on
 * the connected automation that holds the commands, and is copied to each of them later.
 */
type WireCommand = Omit<Wire<AutomationCommand>, 'Id' | 'BvqItemId' | 'OutputId'> & { Id: string };

/**
 * The id is parsed as a decimal number, so "12" becomes 12. A text that doesn't start with a
 * number would become NaN.
 */
const readCommand = (command: WireCommand): AutomationCommand => ({
  ...fieldsOf(command, 'Name', 'Description', 'Default', 'Alias'),
  id: Number.parseInt(command.Id, 10),
});

/** The board's own commands, then those of its connected automations. Also reads the board library's answer. */
export const transformerGetAutomationCommands = (
  body: Envelope<{
    Language?: string;
    Commands: WireCommand[];
    /**
     * An entry of this list may be null, and it then adds no commands. As an example, one board
     * command "1" and an automation with `BvqItemId` 7 that has a command "1" give `{ id: 1 }`
     * followed by `{ id: 1, bvqItemId: 7 }`. Ids can thus repeat, and `bvqItemId` tells such
     * commands apart.
     */
    ConnectedAutomations?: ({ BvqItemId: number; Commands: WireCommand[] } | null)[];
  }>,
) => ({
  ...withData(transformerGeneric(body), body.Data),
  data: {
    language: body.Data?.Language,
    commands: [
      ...(body.Data?.Commands.map(readCommand) ?? []),
      ...(body.Data?.ConnectedAutomations ?? []).flatMap(
        (automation) =>
          automation?.Commands.map((command) => ({ ...readCommand(command), bvqItemId: automation.BvqItemId })) ?? [],
      ),
    ],
  },
});

/** Also reads the board library's answer. */
export const transformerExecuteAutomationCommand = (body: Envelope) => ({
  ...transformerGeneric(body),
  data: body.Data,
});

/**
 * The list is returned as `commands`, not as `data`, and is undefined when the answer has no
 * `Data`.
 */
export const transformerVirtualAutomationCommands = (
  body: Envelope<{ Commands: Wire<VirtualAutomationCommand>[] }>,
) => ({
  ...transformerGeneric(body),
  commands: body.Data?.Commands.map(
    (command): VirtualAutomationCommand => fieldsOf(command, 'Description', 'Id', 'OutputId'),
  ),
});

/**
 * `terminalRequest` in the API module does the reverse for edits. A field added to the terminal
 * has to be added in both places, or it is read but not sent back.
 */
const readTerminal = (terminal: Wire<VirtualAutomationTerminal>): VirtualAutomationTerminal =>
  fieldsOf(
    terminal,
    'InputId',
    'OutputId',
    'CommandType',
    'CommandDuration',
    'CommandLabelActivate',
    'CommandLabelDeactivate',
    'CommandLabelTimed',
    'StateActive',
    'StateLabelActive',
    'StateLabelInactive',
  );

/**
 * Serves both real and virtual automations. `Terminals` is taken out of the wire type because its
 * entries are records that need renaming themselves, which `readTerminal` does. Without terminals
 * in the answer, `terminals` is undefined.
 */
export const transformerAutomationInfo = (
  body: Envelope<Omit<Wire<AdditionalAutomationInfo>, 'Terminals'> & { Terminals?: Wire<VirtualAutomationTerminal>[] }>,
) => ({
  ...withData(transformerGeneric(body), body.Data),
  info: {
    ...fieldsOf(
      body.Data,
      'BvqAddress',
      'FwVersion',
      'Description',
      'IconName',
      'Id',
      'ModelId',
      'Name',
      'ParentId',
      'RootId',
      'SiteId',
      'RemotesMax',
    ),
    terminals: body.Data?.Terminals?.map(readTerminal),
  } satisfies AdditionalAutomationInfo,
});

/** Also reads the board library's answer. */
export const transformerGetAutomationFeatures = (body: FullEnvelope<{ Features: Wire<AutomationFeature>[] }>) => ({
  ...transformerGeneric(body),
  data: body.Data.Features.map(
    (feature): AutomationFeature => fieldsOf(feature, 'AccessRights', 'Name', 'MinFwVer', 'Inputs', 'Outputs', 'Size'),
  ),
});

/**
 * On the wire `Enabled` is a number, while the record has an enumeration. The transformer below
 * maps 1 and above to `ENABLED`, so 2 counts as enabled and 0 as disabled.
 */
type WireSafetyInput = Omit<Wire<SafetyInput>, 'Enabled'> & { Enabled: number };

/** Also reads the board library's answer. */
export const transformerGetAutomationSafetyInputs = (
  body: FullEnvelope<{
    /**
     * Both lists are required: a category without inputs must carry an empty `SafetyInputs`,
     * because the inner `map` has no fallback. The order of categories and inputs is kept.
     */
    SafetyInputsCategories: { Category: SafetyInputsCategoriesList; SafetyInputs: WireSafetyInput[] }[];
  }>,
) => ({
  ...transformerGeneric(body),
  data: body.Data.SafetyInputsCategories.map(
    ({ Category, SafetyInputs }): SafetyInputCategory => ({
      category: Category,
      safetyInputs: SafetyInputs.map((input) => ({
        ...fieldsOf(input, 'Name', 'Position', 'State'),
        enabled: input.Enabled >= 1 ? SafetyInputsEnabled.ENABLED : SafetyInputsEnabled.DISABLED,
      })),
    }),
  ),
});

/**
 * The items are retyped as wire records, since they too have PascalCase fields that `readSetting`
 * must rename one by one.
 */
type WireControlItem = Omit<Wire<SettingControlItem>, 'Items'> & {
  Items?: Wire<NonNullable<SettingControlItem['items']>[number]>[];
};

/**
 * The id may come as a number or as text, and `readSetting` makes both a number: 7 and "7" each
 * give 7. `SettingsRequest` needs that number when the setting is written back.
 */
type WireSetting = Omit<Wire<AutomationSetting>, 'Id' | 'ControlItem'> & {
  Id: number | string;
  ControlItem?: WireControlItem;
};

/**
 * `controlItem` is an object even for a setting without `ControlItem`, but its `items` are then
 * undefined. An item without a description gets an empty text, so a list of choices can show it
 * without a check.
 */
const readSetting = (setting: WireSetting): AutomationSetting => ({
  ...fieldsOf(setting, 'Value', 'Name', 'Description', 'AccessRights', 'Function', 'Offset'),
  id: Number(setting.Id),
  controlItem: {
    ...fieldsOf(setting.ControlItem, 'Type', 'Min', 'Max', 'StepSize', 'DisplayScale'),
    items: setting.ControlItem?.Items?.map((item) => ({
      ...fieldsOf(item, 'Value', 'Color'),
      description: item.Description ?? '',
    })),
  },
});

/** Also reads the board library's answer. */
export const transformerGetAutomationParamsSettings = (
  body: Envelope<{
    /**
     * Categories and settings may both be missing, and each then becomes an empty list. `withData`
     * is given the categories instead of `Data`, so an answer that has `Data` but no categories
     * hands it undefined. A missing `Success` counts as false.
     */
    SettingsCategories?: { Category: string; Description?: string; Settings?: WireSetting[] }[];
  }>,
) => ({
  ...withData({ ...transformerGeneric(body), success: body.Success ?? false }, body.Data?.SettingsCategories),
  data: (body.Data?.SettingsCategories ?? []).map(
    ({ Category, Description, Settings }): SettingsCategory => ({
      category: Category,
      description: Description,
      settings: (Settings ?? []).map(readSetting),
    }),
  ),
});

/** `errorCode` and `errorMessage` are the board's, not the envelope's. */
export const transformerUpdateSettings = (
  body: Envelope<{ ErrorCode?: number; ErrorMessage?: string; Settings: Wire<SettingWriteResult>[] }>,
) => ({
  success: body.Success,
  data: {
    Settings: body.Data?.Settings.map(
      (setting): SettingWriteResult => fieldsOf(setting, 'Id', 'ErrorCode', 'ResponseCode'),
    ),
  },
  errorCode: body.Data?.ErrorCode,
  errorMessage: body.Data?.ErrorMessage,
});

/**
 * `fieldsOf` is given `Data` even when the envelope has none, so whether the call succeeded has to
 * be read from the outcome, not from `data`.
 */
export const transformerVerifyAutomationPassword = (body: Envelope<Wire<AutomationPasswordCheck>>) => ({
  ...transformerGeneric(body),
  data: fieldsOf(body.Data, 'Supported', 'Enabled', 'Valid') satisfies AutomationPasswordCheck,
});

/**
 * `Data` is destructured in the parameter, so an answer without it throws instead of giving a
 * result. The reason for a failure is `Data.Error`, not the message of the envelope.
 */
export const transformerCreateConnectedAutomation = ({
  Success,
  Data: { Id, Error: reason },
}: FullEnvelope<{ Id: number; Error?: string }>) => {
  // `withIdentifier` gets the new id together with the outcome, and its `success` and message are
  // the ones returned, not the raw `Success`. The message leaves under the name `error`, as in
  // `transformerModifyDevice`.
  const { success, errorMessage } = withIdentifier({ success: Success, errorMessage: reason }, Id);
  return { success, data: Id, error: errorMessage };
};

/**
 * `data` is the bare id of the device, and undefined when the answer has no `Data`.
 */
export const transformerModifyDevice = (body: Envelope<{ Id: number }>) => ({
  success: body.Success,
  data: body.Data?.Id,
  error: body.ErrorMessage,
});

/**
 * A deletion is answered in the same shape as a change, so one reader serves both. Anything
 * changed in it affects both calls.
 */
export const transformerDeleteDevice = transformerModifyDevice;
