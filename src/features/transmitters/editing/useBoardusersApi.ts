import { useEffect, useState } from 'react';
import { QIRO_DEVICES_API } from '../../../api/paths';
import type { MainStackNavigation, OnBehalf } from '../../../app/navigation/routeParams';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { cancelFetch } from '../../../app/requests/fetch.slice';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { acquisitionModeOf, searchGroup } from '../../../domain/boardUsers/transmitterHelpers';
import {
  BOARD_USER_CHANGE_SECONDS,
  TransmitterTypeEnum,
  WAITING_TRANSMITTER_SECONDS,
} from '../../../domain/enumerations/boardUsers';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { Transmitter, TransmitterGroup } from '../../../domain/records/boardUsers';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { error } from '../../../platform/logger';
import { useIsOpen, useLoader } from '../../../ui';
import { useUndoLearning } from '../useUndoLearning';
import { createBoardUserSaves, runSteps, type Step } from './boardUserSaves';

const FILE = 'use-boardusers-api';

/** Saves changes to an automation's board users. Each save ends on the result page or with the error drawer. */
export const useBoardusersApi = (
  navigation: Pick<MainStackNavigation, 'navigate' | 'replace'>,
  deviceId: number,
  showError: () => void,
  /** Keeps a failure for the screen's error drawer */
  recordError: (failure: ThunkError) => void,
  transmitterType: TransmitterTypeEnum,
  isEdit?: boolean,
  isNewInstallation?: boolean,
  /** The remote control that is being edited */
  group?: TransmitterGroup,
  impersonificationUser?: OnBehalf['impersonificationUser'],
) => {
  const params = { deviceId, transmitterType, isNewInstallation, impersonificationUser };
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const undoLearning = useUndoLearning(deviceId);
  const [saves] = useState(() => createBoardUserSaves({ dispatch, getState }, deviceId, group));

  const isOpen = useIsOpen();

  // The effect depends on the request, not on the transmitter information: fetching that again must not cancel the
  // acquisition.
  const mode = useAppSelector((state) => acquisitionModeOf(installationsSelectors.getTransmitterInfo(state, deviceId)));
  const acquisitionRequest = QIRO_DEVICES_API.LOCAL_ACQUISITION(deviceId, mode, WAITING_TRANSMITTER_SECONDS);
  useEffect(() => () => void dispatch(cancelFetch(acquisitionRequest)), [dispatch, acquisitionRequest]);

  const fail = (functionName: string, failure: unknown) => {
    error({ file: FILE, functionName }, failure);
    // The drawer's buttons act on this screen, so the drawer must not open after the screen has closed.
    if (!isOpen.current) return;
    recordError(failure as ThunkError);
    showError();
  };

  const save =
    <Given extends unknown[]>(functionName: string, stepsFor: (...given: Given) => Step[]) =>
    async (...given: Given) => {
      setLoader(true, BOARD_USER_CHANGE_SECONDS);
      try {
        if (!(await runSteps(stepsFor(...given), recordError))) return showError();
        navigation.navigate(MainStackScreen.RESULTS_STACK, {
          screen: ResultsStackScreen.ADD_ACCESSORY_RESULT,
          params: { ...params, isEdit },
        });
      } catch (failure) {
        fail(functionName, failure);
      } finally {
        setLoader(false);
      }
    };

  /** Adds a learnt button to its remote control. After a failure, the user can still name the button. */
  const joinRemoteControl = async ({ code, type }: Transmitter, known: Transmitter[]) => {
    const found = code && type ? searchGroup(code, type, known) : undefined;
    if (found) {
      dispatch(installationsActions.setSelectedTransmitterGroup(found));
      await runSteps([saves.rename()], recordError);
    } else if (!settingsSelectors.isLocalConnection(getState())) await runSteps([saves.createGroup()], recordError);
  };

  /** Lets the board learn the next transmitter that it receives, then opens the screen that names it. */
  const acquireLocalTransmitter = async () => {
    const info = installationsSelectors.getTransmitterInfo(getState(), deviceId);
    if (!info) {
      return error({ file: FILE, functionName: 'acquireLocalTransmitter', message: 'transmitterInfo is missing' });
    }
    const known = installationsSelectors.getTransmitters(getState(), deviceId);
    try {
      const { data } = await dispatch(
        installationsAsync.acquireLocalTransmitter({ automationId: deviceId, info }),
      ).unwrap();
      if (isOpen.current && transmitterType === TransmitterTypeEnum.RADIO_CONTROL) await joinRemoteControl(data, known);
      if (isOpen.current) navigation.replace(MainStackScreen.EDIT_LOCAL_TRANSMITTER, params);
      else await undoLearning(data);
    } catch (failure) {
      fail('acquireLocalTransmitter', failure);
    }
  };

  return {
    createTransmitter: save('createTransmitter', saves.createTransmitter),
    editTransmitter: save('editTransmitter', saves.editTransmitter),
    createMultiTransmitter: save('createMultiTransmitter', saves.createMultiTransmitter),
    createMultiTransmitterInExistingGroup: save(
      'createMultiTransmitterInExistingGroup',
      saves.createMultiTransmitterInExistingGroup,
    ),
    editMultiTransmitter: save('editMultiTransmitter', saves.editMultiTransmitter),
    deleteMultiTransmitter: save('deleteMultiTransmitter', saves.deleteMultiTransmitter),
    editOnlyGroupName: save('editOnlyGroupName', saves.editOnlyGroupName),
    editAndCreateMultiTransmitter: save('editAndCreateMultiTransmitter', saves.editAndCreateMultiTransmitter),
    acquireLocalTransmitter,
    /** Whether an earlier save of this screen has created the board user before it failed */
    hasCreated: saves.hasCreated,
  };
};
