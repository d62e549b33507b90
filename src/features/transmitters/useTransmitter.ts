import { useMemo } from 'react';
import type { RootState } from '../../app/store';
import { useAppSelector, useAppStore } from '../../app/storeHooks';
import { TaskType } from '../../domain/enumerations/tasks';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { useTranslation } from '../../i18n/i18n';
import { getInstallationOfAutomation } from '../automations/status/automationStatus.selectors';
import { useGatewayTask } from '../installations/useGatewayTask';
import { kindOf, typeLabel } from './transmitterKinds';

/** Whether the board and the cloud have different numbers of board users and no task is synchronising them. */
const needsSync = (state: RootState, automationId: number) => {
  if (installationsSelectors.getTransmittersInfoLoader(state)) return false;
  if (installationsSelectors.getRunningTaskByDeviceId(state, automationId)?.type === TaskType.SYNC_BOARDUSERS) {
    return false;
  }
  if (getInstallationOfAutomation(state, automationId)?.isLocal) return false;
  const info = installationsSelectors.getTransmitterInfo(state, automationId);
  return info?.used !== info?.usedDb;
};

/** Changes which board user or remote control is selected in the store for all screens. */
export const useTransmitterSelection = () => {
  const { dispatch, getState } = useAppStore();

  return useMemo(() => {
    const clearGroup = () => void dispatch(installationsActions.resetSelectedGroup());
    const clearSelectedTransmitter = () => void dispatch(installationsActions.clearSelectedTransmitter());
    return {
      clearGroup,
      clearSelectedTransmitter,
      /** Clears the selection and the data of the board user that is being added or edited. */
      clearSelection: () => {
        clearSelectedTransmitter();
        clearGroup();
        dispatch(installationsActions.resetAddAccessory());
      },
      /** Passes the selected board user, or a button of the selected remote control, to the editor in the store. */
      setTransmitterDataOnRedux: (button?: number) => {
        const selected = installationsSelectors.getSelectedTransmitter(getState());
        if (selected) dispatch(installationsActions.setAccessoryData(selected));
        if (button) dispatch(installationsActions.setSelectedButton(button));
      },
    };
  }, [dispatch, getState]);
};

/** An automation's board users, the selected one, and the state of their synchronisation. */
export const useTransmitter = (automationId: number) => {
  const { t } = useTranslation();
  const transmittersInfo = useAppSelector((state) => installationsSelectors.getTransmitterInfo(state, automationId));
  const selectedTransmitter = useAppSelector(installationsSelectors.getSelectedTransmitter);
  const group = useAppSelector(installationsSelectors.getSelectedGroup);
  const { createTask, currentTask, taskStates, isTaskTerminated, styleTransmitterSyncInProgress, waitForInfo } =
    useGatewayTask(automationId);

  const transmitters = useAppSelector((state) => installationsSelectors.getTransmitters(state, automationId));
  const isReadOnly = useAppSelector(installationsSelectors.isReadOnlyMode);
  const isLocal = useAppSelector((state) => !!getInstallationOfAutomation(state, automationId)?.isLocal);

  const totalTransmitter = transmittersInfo?.max ?? 0;
  // The board's own count may be older than the list of a local installation. On site, an empty list may be unread.
  const isCounted = isReadOnly || (isLocal && transmitters.length > 0);
  const activeTransmitter = isCounted ? transmitters.length : (transmittersInfo?.used ?? 0);

  return {
    t,
    transmittersInfo,
    transmitters,
    /** Despite the name, also true while the list is fetched or a board user is changed */
    loaderDeleteTransmitter: useAppSelector(installationsSelectors.getTransmittersLoader),
    transmittersInfoLoader: useAppSelector(installationsSelectors.getTransmittersInfoLoader),
    transmitterError: useAppSelector((state) => !!installationsSelectors.getTransmittersError(state)),
    selectedTransmitter,
    group,
    transmitterType: kindOf(selectedTransmitter?.type),
    type: typeLabel(transmittersInfo, selectedTransmitter, group?.type),
    totalTransmitter,
    activeTransmitter,
    percentage: totalTransmitter ? (activeTransmitter * 100) / totalTransmitter : 0,
    needSyncBoardusers: useAppSelector((state) => needsSync(state, automationId)),
    ...useTransmitterSelection(),
    createTask,
    currentTask,
    taskStates,
    isTaskTerminated,
    styleTransmitterSyncInProgress,
    waitForInfo,
  };
};
