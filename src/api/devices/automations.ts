/*
 * Offers the calls that read device statuses and that read, command, configure, create, change or
 * delete automations. Each method builds its path with `QIRO_DEVICES_API`, sends the request
 * through the given client and hands the pending request to `answered` or `answeredBody` with the
 * transformer for that answer. `answered` serves transformers that need the axios response, such
 * as those that check the HTTP status, and `answeredBody` those that read the envelope. The
 * methods keep no state between calls, so they can run in any order.
 */
import { withNullTexts } from '../../domain/readable';
import type { VirtualAutomationTerminal } from '../../domain/records/devices';
import { info } from '../../platform/logger';
import { type ApiClient, answered, answeredBody } from '../answers';
import { REQUEST_MEDIUM_TIMEOUT } from '../httpClients';
import { transformerErrorV1 } from '../httpError';
import { QIRO_DEVICES_API } from '../paths';
import {
  transformerAutomationInfo,
  transformerCreateConnectedAutomation,
  transformerDeleteDevice,
  transformerExecuteAutomationCommand,
  transformerGetAutomationCommands,
  transformerGetAutomationFeatures,
  transformerGetAutomationParamsSettings,
  transformerGetAutomationSafetyInputs,
  transformerGetDeviceStateErrorsList,
  transformerGetDeviceStateGeneral,
  transformerGetDeviceStatus,
  transformergGetSingleAutomationState,
  transformerModifyDevice,
  transformerUpdateSettings,
  transformerVerifyAutomationPassword,
  transformerVirtualAutomationCommands,
} from './automations.transformers';
import { transformerGeneric, transformerGenericWithExecutedResponse, type Wire } from './generic.transformers';

/**
 * Sent as it is, hence the PascalCase names. `ParentId` and `RootId` are both required, even where
 * they are the same device.
 */
type ConnectedAutomationRequest = {
  Name: string;
  Description: string;
  SiteId: number;
  ModelId: number;
  ParentId: number;
  RootId: number;
  /** Empty for no icon */
  IconName: string;
  /** Null for a virtual automation */
  BvqItemId: number | null;
};

/**
 * All three fields are required, so a caller who changes just the name must also pass the current
 * description and icon.
 */
type DeviceChangeRequest = { Name: string; Description: string; IconName: string | null };

/** An empty name restores the input's original name. */
type SafetyInputsRequest = {
  /**
   * Inputs are grouped by category as in the answer of `getAutomationSafetyInputs`, and named by
   * `Position`. `State` and `Enabled` aren't part of the request, so this call edits names only.
   */
  SafetyInputsCategories: { Category: string; SafetyInputs: { Name: string; Position: number }[] }[];
};

/**
 * The ids are numbers here, as `readSetting` returns them, even if the cloud sent them as text.
 */
type SettingsRequest = { Settings: { Id: number; Value: number }[] };

/**
 * Request options that take the place of the client's own timeout. In axios they are the second
 * argument of `get` and `delete` but the third of `patch`, where the second is the body.
 */
const slowly = { timeout: REQUEST_MEDIUM_TIMEOUT };

/**
 * The reverse of `readTerminal`. The fields are written out, and the `Wire` return type makes the
 * compiler report a required one that is forgotten.
 */
const terminalRequest = (terminal: VirtualAutomationTerminal): Wire<VirtualAutomationTerminal> => ({
  InputId: terminal.inputId,
  CommandDuration: terminal.commandDuration,
  CommandLabelActivate: terminal.commandLabelActivate,
  CommandLabelDeactivate: terminal.commandLabelDeactivate,
  CommandLabelTimed: terminal.commandLabelTimed,
  CommandType: terminal.commandType,
  OutputId: terminal.outputId,
  StateActive: terminal.stateActive,
  StateLabelActive: terminal.stateLabelActive,
  StateLabelInactive: terminal.stateLabelInactive,
});

/** The statuses of devices, and everything that can be read from automations or changed on them. */
export const createAutomationsApi = ({ client }: ApiClient) => ({
  // One request covers all the given ids. The answer is a bare list without an envelope, and
  // failures go through `transformerErrorV1`, which the other calls here don't pass.
  getDevicesStatus: (deviceIds: number[]) =>
    answered(
      client.get(QIRO_DEVICES_API.GET_DEVICES_STATUS(deviceIds)),
      transformerGetDeviceStatus,
      transformerErrorV1,
    ),

  // The transformer also accepts the board library's shape, but this call gives it an axios
  // response, so success means HTTP status 200.
  getDeviceStateGeneral: (deviceId: number) =>
    answered(client.get(QIRO_DEVICES_API.GET_DEVICE_STATE_GENERAL(deviceId)), transformerGetDeviceStateGeneral),

  getDeviceStateErrorsList: (deviceId: number) =>
    answered(client.get(QIRO_DEVICES_API.GET_DEVICE_STATE_ERRORS_LIST(deviceId)), transformerGetDeviceStateErrorsList),

  // `category` goes into the path. The `data` field inside the result stays untyped, so the caller
  // must know what the chosen category returns.
  getSingleAutomationState: (automationId: number, category: number) =>
    answeredBody(
      client.get(QIRO_DEVICES_API.GET_SINGLE_AUTOMATION_STATE(automationId, category)),
      transformergGetSingleAutomationState,
    ),

  getAutomationCommands: (automationId: number, language: string) =>
    answeredBody(
      client.get(QIRO_DEVICES_API.GET_AUTOMATION_COMMANDS(automationId, language)),
      transformerGetAutomationCommands,
    ),

  // Takes a command as a number, the type to which `readCommand` converts the ids sent as text.
  executeAutomationCommand: (automationId: number, command: number) =>
    answeredBody(
      client.post(QIRO_DEVICES_API.EXECUTE_AUTOMATION_COMMAND(automationId, command)),
      transformerExecuteAutomationCommand,
    ),

  // Virtual automations have a path of their own, but the answer is read in the same way as for
  // `executeAutomationCommand`.
  executeVirtualAutomationCommand: (automationId: number, command: number) =>
    answeredBody(
      client.post(QIRO_DEVICES_API.EXECUTE_VIRTUAL_AUTOMATION_COMMAND(automationId, command)),
      transformerExecuteAutomationCommand,
    ),

  // The caller passes the whole terminal, not just what changed, because `terminalRequest` copies
  // each of its fields into the patch. `withNullTexts` must come last, as it works on the finished
  // request.
  editTerminalVirtualAutomation: (automationId: number, terminal: VirtualAutomationTerminal) =>
    answeredBody(
      client.patch(
        QIRO_DEVICES_API.EDIT_TERMINAL_VIRTUAL_AUTOMATION(automationId),
        withNullTexts(terminalRequest(terminal)),
      ),
      transformerGeneric,
    ),

  // Differs from `getAutomationInfo` in the path alone; both give the same record.
  getVirtualAutomationInfo: (automationId: number) =>
    answeredBody(client.get(QIRO_DEVICES_API.GET_VIRTUAL_AUTOMATION_INFO(automationId)), transformerAutomationInfo),

  getVirtualAutomationCommands: (automationId: number) =>
    answeredBody(
      client.get(QIRO_DEVICES_API.GET_VIRTUAL_AUTOMATION_COMMANDS(automationId)),
      transformerVirtualAutomationCommands,
    ),

  getAutomationInfo: (automationId: number) =>
    answeredBody(client.get(QIRO_DEVICES_API.GET_AUTOMATION_INFO(automationId)), transformerAutomationInfo),

  getAutomationFeatures: (automationId: number) =>
    answeredBody(client.get(QIRO_DEVICES_API.GET_AUTOMATION_FEATURES(automationId)), transformerGetAutomationFeatures),

  startConnectedAutomationsDiscover: (automationId: number) =>
    answeredBody(
      client.post(QIRO_DEVICES_API.START_CONNECTED_AUTOMATIONS_DISCOVER(automationId)),
      transformerGenericWithExecutedResponse,
    ),

  getAutomationSafetyInputs: (automationId: number) =>
    answeredBody(
      client.get(QIRO_DEVICES_API.GET_AUTOMATION_SAFETY_INPUTS(automationId)),
      transformerGetAutomationSafetyInputs,
    ),

  // Reading and editing share one path and differ in the HTTP method, so the `GET_` in its name
  // doesn't limit it to reading.
  editAutomationSafetyInputs: (automationId: number, body: SafetyInputsRequest) =>
    answeredBody(client.patch(QIRO_DEVICES_API.GET_AUTOMATION_SAFETY_INPUTS(automationId), body), transformerGeneric),

  // Without a category, undefined is passed on to the path builder. Reading settings uses the
  // timeout of `slowly`, as writing them does.
  getAutomationParamsSettings: (automationId: number, language: string, category?: string) =>
    answeredBody(
      client.get(QIRO_DEVICES_API.SETTINGS(automationId, language, category), slowly),
      transformerGetAutomationParamsSettings,
    ),

  // The result of each setting is in `data.Settings`, beside the `success` of the whole request,
  // so one call can report different codes for different settings.
  updateSettings: (automationId: number, body: SettingsRequest) =>
    answeredBody(client.patch(QIRO_DEVICES_API.UPDATE_SETTINGS(automationId), body, slowly), transformerUpdateSettings),

  // An undefined password is dropped when the body becomes JSON, so the request then has no
  // `Password` key at all.
  verifyAutomationPassword: (automationId: number, password?: string) =>
    answeredBody(
      client.post(QIRO_DEVICES_API.PASSWORD_VERIFY(automationId), { Password: password }),
      transformerVerifyAutomationPassword,
    ),

  // `PasswordOld` gets a text even when the caller has no old password, which keeps the key in the
  // JSON body. `PasswordNew` has no such fallback, and its key is dropped when it is undefined.
  updateAutomationPassword: (automationId: number, oldPassword?: string, newPassword?: string) =>
    answeredBody(
      client.patch(QIRO_DEVICES_API.PASSWORD_CHANGE(automationId), {
        PasswordOld: oldPassword ?? '',
        PasswordNew: newPassword,
      }),
      transformerGenericWithExecutedResponse,
    ),

  createConnectedAutomation: (body: ConnectedAutomationRequest) => {
    // Logged before the request is sent, so the attempt leaves a trace even if the call fails. The
    // message holds the ids alone, not the name or description.
    info({
      file: 'devices.api',
      functionName: 'createConnectedAutomation',
      message: `Create connected automation: rootId: ${body.RootId}, parentId: ${body.ParentId}, modelId: ${body.ModelId}`,
    });
    // A success yields the new id as `data`, and a refusal its reason as `error`.
    return answeredBody(
      client.post(QIRO_DEVICES_API.CREATE_CONNECTED_AUTOMATION, body),
      transformerCreateConnectedAutomation,
    );
  },

  // Sent with PUT to the path that `deleteDevice` uses too. The result carries the device's id,
  // not the changed record, so a caller who needs the new values must read them again.
  modifyAutomation: (deviceId: number, body: DeviceChangeRequest) =>
    answeredBody(client.put(QIRO_DEVICES_API.DEVICE(deviceId), body), transformerModifyDevice),

  // The options are the second argument because a deletion has no body here.
  deleteDevice: (deviceId: number) =>
    answeredBody(client.delete(QIRO_DEVICES_API.DEVICE(deviceId), slowly), transformerDeleteDevice),
});
