/*
 * Holds the state and the save action of the terminal edit screen. The terminal from the route
 * becomes a working copy, the forms change it through `change`, and the result decides the Save
 * button and is sent on a press. The copy lives twice: in state, to draw the form, and in a ref,
 * to give save the latest values. A second ref keeps the terminal from which the edit started,
 * which is sent along with the new one.
 */
import { useRef, useState } from 'react';
import type { MainStackParams } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import {
  getCommandTypeFromToggle,
  isCommandTypeStable,
  isCommandTypeTimed,
} from '../../../domain/automations/commands';
import { VirtualAutomationActionType } from '../../../domain/enumerations/automations';
import { isVYKACGateway } from '../../../domain/gateways/gatewayModels';
import type { VirtualAutomationTerminal } from '../../../domain/records/devices';
import { installationsAsync } from '../../../operations/installations';
import { endTyping, useOneAtATime } from '../../../ui';
import { useAutomationDetails } from '../details/useAutomationDetails';
import { InputForm, OutputForm } from './TerminalForms';
import { isTerminalComplete } from './terminals';
import { useTerminalHelper } from './useTerminalHelper';

type Params = MainStackParams[MainStackScreen.CONFIG_VIRTUAL_AUTOMATION_EDIT_PARAMS];

/** Gives an output a command type if it has none, because the cloud must always receive one. */
const workingCopyOf = ({ type, terminal }: Params): VirtualAutomationTerminal => {
  // An input has no command type to fill in, so it is returned as it is. Sharing the object does
  // no harm, because `change` builds a new one for each edit.
  if (type !== VirtualAutomationActionType.OUTPUT) return terminal;
  // The type is split into its two flags and put together again, which yields a type even when the
  // terminal came without one.
  const given = terminal.commandType;
  return { ...terminal, commandType: getCommandTypeFromToggle(isCommandTypeTimed(given), isCommandTypeStable(given)) };
};

/** Edits a copy of a terminal. Save sends all its fields, also those of a command that is switched off. */
export const useConfigVirtualAutomationEditParams = (params: Params) => {
  const { deviceId, type } = params;
  const { getTerminalTitle } = useTerminalHelper();
  const dispatch = useThunkDispatch();
  const awaitOperation = useAwaitedOperation({ byCodeOnly: true });
  const { open } = useHelperToast();
  const runAlone = useOneAtATime();
  const { automationAdditionalInfo, selectedDeviceRootGw } = useAutomationDetails(deviceId);
  // The function form runs workingCopyOf on the first render only, so later renders do not
  // overwrite the user's edits.
  const [terminal, setShown] = useState(() => workingCopyOf(params));
  // A ref, because a duration that is still being typed is set only after the press on Save.
  const current = useRef(terminal);
  // Holds the terminal as the route gave it, before workingCopyOf filled in a command type.
  const opened = useRef(params.terminal);

  const change = (fields: Partial<VirtualAutomationTerminal>) => {
    // Merges into the ref and not into `terminal`, which stays the same until the next render. Two
    // calls in a row, one with a label and one with a duration, thus both survive, where merging
    // into `terminal` would lose the first.
    current.current = { ...current.current, ...fields };
    setShown(current.current);
  };

  const save = async () => {
    // Must come before the ref is read, or the value still being typed would be missing from what
    // is sent.
    await endTyping();
    // Kept in a constant, because the user may edit further while the request runs, and `opened`
    // must then become what was sent and not what is on screen.
    const sent = current.current;
    const edit = { automationId: deviceId, terminal: sent, opened: opened.current };
    await awaitOperation(dispatch(installationsAsync.editTerminalVirtualAutomation(edit)), () => {
      // Moves the starting point forward, so a second save from the same screen names the last
      // saved terminal and not the one from the route.
      opened.current = sent;
      open({ type: 'success', title: 'GENERIC_MESSAGE_TOAST.TITLE.SUCCESS' });
    });
    // Not awaited, so save ends without waiting for the new details.
    dispatch(installationsAsync.fetchAdditionalAutomationInfo(deviceId));
  };

  const isOfAccessControl = isVYKACGateway(selectedDeviceRootGw?.modelId);
  // Both elements are created on each render, but only the one returned as `render` is mounted.
  const renderInput = <InputForm terminal={terminal} change={change} />;
  const renderOutput = <OutputForm terminal={terminal} change={change} isOfAccessControl={isOfAccessControl} />;

  return {
    title: getTerminalTitle(type, terminal),
    automationAdditionalInfo,
    render: type === VirtualAutomationActionType.INPUT ? renderInput : renderOutput,
    saveButtonEnabled: isTerminalComplete(type, terminal),
    // Goes through runAlone because two overlapping saves would both send the same `opened`, which
    // moves on only once a save has succeeded.
    sendData: () => runAlone(save),
  };
};
