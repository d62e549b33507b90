import { useMemo } from 'react';
import type { RootState } from '../../app/store';
import { useAppSelector, useAppStore } from '../../app/storeHooks';
import { TaskType } from '../../domain/enumerations/tasks';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { useTranslation } from '../../i18n/i18n';
import { getInstallationOfAutomation } from '../automations/status/automationStatus.selectors';
import { useGatewayTask } from '../installations/useGatewayTask';
import { kindOf, typeLabel } from './transmitterKinds';

/** The board holds board users that the cloud does not know, or the other way round, and nothing is mending that. */
const needsSync = (state: RootState, automationId: number) => {
  if (installationsSelectors.getTransmittersInfoLoader(state)) return false;
  if (installationsSelectors.getRunningTaskByDeviceId(state, automationId)?.type === TaskType.SYNC_BOARDUSERS) {
    return false;
  }
  if (getInstallationOfAutomation(state, automationId)?.isLocal) return false;
  const info = installationsSelectors.getTransmitterInfo(state, automationId);
  return info?.used !== info?.usedDb;
};

/** Which board user, or which remote control, the screens are about. */
export const useTransmitterSelection = () => {
  const { dispatch, getState } = useAppStore();

  return useMemo(() => {
    const clearGroup = () => void dispatch(installationsActions.resetSelectedGroup());
    const clearSelectedTransmitter = () => void dispatch(installationsActions.clearSelectedTransmitter());
    return {
      clearGroup,
      clearSelectedTransmitter,
      /** Nothing is selected, and nothing is being added or edited. */
      clearSelection: () => {
        clearSelectedTransmitter();
        clearGroup();
        dispatch(installationsActions.resetAddAccessory());
      },
      /** Hands the selected board user, or this button of the selected remote control, to the editor. */
      setTransmitterDataOnRedux: (button?: number) => {
        const selected = installationsSelectors.getSelectedTransmitter(getState());
        if (selected) dispatch(installationsActions.setAccessoryData(selected));
        if (button) dispatch(installationsActions.setSelectedButton(button));
      },
    };
  }, [dispatch, getState]);
};

/** What screens know of an automation's board users. */
export const useTransmitter = (automationId: number) => {
  const { t } = useTranslation();
  const transmittersInfo = useAppSelector((state) => installationsSelectors.getTransmitterInfo(state, automationId));
  const selectedTransmitter = useAppSelector(installationsSelectors.getSelectedTransmitter);
  const group = useAppSelector(installationsSelectors.getSelectedGroup);
  const { createTask, currentTask, taskStates, isTaskTerminated, styleTransmitterSyncInProgress, waitForInfo } =
    useGatewayTask(automationId);

  const totalTransmitter = transmittersInfo?.max ?? 0;
  const activeTransmitter = transmittersInfo?.used ?? 0;

  return {
    t,
    transmittersInfo,
    transmitters: useAppSelector((state) => installationsSelectors.getTransmitters(state, automationId)),
    /** Also while the list is read, or a board user is changed */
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
