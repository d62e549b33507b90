/*
 * Drives the form that names a transmitter which the board has just learnt, and either saves it or
 * undoes the learning. On opening, it reads the board mark, selects the learnt button and fills in
 * a model. Saving stores the transmitter first, then the name of its remote control, and then
 * opens the result page. Saving, cancelling and leaving share the `isUndoArmed` flag, which lets
 * the undo run at most once and keeps it away from a transmitter that has been saved.
 */
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { CLOUD_OUT_OF_REACH } from '../../../api/httpError';
import { ResponseCodes } from '../../../api/responseCodes';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { giveTypedescriptionToTransmitter, searchGroup } from '../../../domain/boardUsers/transmitterHelpers';
import { BOARD_USER_CHANGE_SECONDS } from '../../../domain/enumerations/boardUsers';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { installationsAsync } from '../../../operations/installations';
import { readBoardMark } from '../../../operations/installations/boardUserPlaces';
import type { ThunkError } from '../../../operations/returnError';
import { useLoader } from '../../../ui';
import { useAddingFlow } from '../acquisition/useAddingFlow';
import { useUndoLearning } from '../useUndoLearning';
import { commandsOf, functionText } from './boardFunctions';
import { buttonNumberOf } from './radioButtons';
import { setTransmitterState } from './setTransmitterState';
import { useAccessory } from './useAccessory';
import { useChooseTransmitterModelDrawer } from './useChooseTransmitterModelDrawer';
import { useHandleAddMultiButtons } from './useHandleAddMultiButtons';

/** The codes of a save that the cloud or the board may have carried out, because only the answer is missing. */
const UNANSWERED = [
  CLOUD_OUT_OF_REACH.code,
  ResponseCodes.RESP_CODE_REQ_TIMEOUT,
  ResponseCodes.RESP_CODE_REQ_ABORTED,
  ResponseCodes.RESP_CODE_FIELD_NO_REPLY,
];

export const useEditLocalTransmitter = ({
  navigation,
  route,
}: MainStackProps<MainStackScreen.EDIT_LOCAL_TRANSMITTER>) => {
  const { deviceId: automationId } = route.params;
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const { genericErrorToast } = useHelperToast();
  const undoLearning = useUndoLearning(automationId);
  const { isSettingUp, backToAutomation } = useAddingFlow(route.params);
  const transmitters = useAppSelector((state) => installationsSelectors.getTransmitters(state, automationId));
  const { data, helpers } = useAccessory(automationId);
  const { accessory, localAcquired: learnt, model, name } = data;

  // Undefined if the learnt code belongs to no known remote control. The form then takes its
  // choices from the accessory instead of a button.
  const group = useMemo(
    () => (learnt?.code && learnt.type ? searchGroup(learnt.code, learnt.type, transmitters) : undefined),
    [learnt, transmitters],
  );
  // Kept from the first render: fetching the board users again must not reset the choices for the button.
  const [groupOnOpening] = useState(group);
  // The stored name is read on the first render only, so fetching the board users again leaves the
  // typed name alone.
  const [groupName, setGroupName] = useState(group?.name ?? '');
  const { connectedAutomationTypeValue, selectedButtonInfo } = useHandleAddMultiButtons(
    false,
    automationId,
    groupOnOpening,
  );
  const { openChooseModelDrawer } = useChooseTransmitterModelDrawer(automationId, group);

  const chosen = group ? selectedButtonInfo : accessory;
  // A negative mode means that nothing is chosen yet, so the learnt mode applies: -1 with a learnt
  // mode of 2 gives 2.
  const mode = chosen?.mode !== undefined && chosen.mode >= 0 ? chosen.mode : learnt?.mode;

  // The mark as it was when the screen opened, kept for the undo. Nothing on the screen shows it,
  // so a ref is enough.
  const boardMark = useRef<ReturnType<typeof readBoardMark>>(undefined);

  const prepare = useEffectEvent(() => {
    boardMark.current = readBoardMark(getState(), automationId);
    const button = learnt && buttonNumberOf(learnt, group);
    if (button) dispatch(installationsActions.setSelectedButton(button));
    const usualModel = giveTypedescriptionToTransmitter(group?.type ?? learnt?.type);
    // `||` lets an empty stored model fall back to the usual model of the type, which `??` would
    // not do.
    helpers.setAccessoryData('typeDescription', group?.typeDescription || usualModel || '');
  });
  useEffect(() => {
    prepare();
    // The add-accessory state is shared with other screens and drawers. Without this reset, the
    // next one would start with the choices made here.
    return () => void dispatch(installationsActions.resetAddAccessory());
  }, [dispatch]);

  // The board stored the transmitter when it learnt it, so leaving deletes it, unless it was saved or deleted before.
  const isUndoArmed = useRef(true);

  const undo = async () => {
    if (!isUndoArmed.current || !learnt) return;
    // Disarmed before anything is awaited: `cancel` navigates after this, and the `beforeRemove`
    // listener would otherwise undo a second time.
    isUndoArmed.current = false;
    dispatch(installationsActions.resetAddAccessory());
    await undoLearning(learnt, boardMark.current);
  };
  const leave = useEffectEvent(undo);
  // Also when a drawer leads away, such as the one for an automation that is offline.
  useEffect(() => navigation.addListener('beforeRemove', () => void leave()), [navigation]);

  // The request is given only the automation and the new values, so the remote control is selected
  // in the store first. A failure ends here with a toast, and `save` still goes on to the result
  // page because the transmitter itself is stored by then.
  const renameGroup = async () => {
    if (!group || !groupName) return;
    dispatch(installationsActions.setSelectedTransmitterGroup(group));
    const info = { name: groupName, typeDescription: model ?? group.typeDescription ?? '' };
    await dispatch(installationsAsync.editTransmitterGroup({ automationId, info })).unwrap().catch(genericErrorToast);
  };

  const save = async () => {
    if (!learnt || !name || !mode) return;
    // Later entries win, so the user's commands, mode, name and dates replace those that came with
    // the learnt transmitter.
    const boardUser = setTransmitterState({
      ...learnt,
      ...commandsOf(chosen),
      code: learnt.code?.toUpperCase(),
      typeDescription: model,
      automationId,
      mode,
      name,
      dateFrom: chosen?.dateFrom,
      dateTo: chosen?.dateTo,
    });
    setLoader(true, BOARD_USER_CHANGE_SECONDS);
    const wasArmed = isUndoArmed.current;
    // Disarmed while the request runs, so that leaving in the meantime does not delete a
    // transmitter that is being saved.
    isUndoArmed.current = false;
    try {
      await dispatch(installationsAsync.editTransmitter(boardUser)).unwrap();
      await renameGroup();
      navigation.navigate(MainStackScreen.RESULTS_STACK, {
        screen: ResultsStackScreen.ADD_ACCESSORY_RESULT,
        params: { ...route.params, isEdit: false },
      });
    } catch (failure) {
      const { code } = failure as ThunkError;
      // Armed again only if the failure has a code that proves an answer came. After a timeout the
      // transmitter may have been saved, and an undo would delete it. An undo that was already
      // used up stays so.
      isUndoArmed.current = wasArmed && !!code && !UNANSWERED.includes(Number(code));
      genericErrorToast();
    } finally {
      setLoader(false);
    }
  };

  const cancel = async () => {
    await undo();
    backToAutomation();
  };

  return {
    hasGroup: !!group,
    groupName,
    setGroupName,
    name,
    setName: data.setName,
    functionText: functionText(data.transmitterInfo?.controlItem, mode),
    connectedAutomationTypeValue,
    model,
    openChooseModelDrawer,
    isSaveDisabled: !name || !mode || mode < 0 || (!!group && !groupName),
    save,
    cancel: isSettingUp ? cancel : undefined,
  };
};
