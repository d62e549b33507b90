import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useThunkDispatch } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { TaskState, TaskType } from '../../domain/enumerations/tasks';
import type { CloudTask, TaskStateDescription } from '../../domain/records/tasks';
import { isTaskEnded, isTaskRunning, taskInAborting } from '../../domain/tasks/taskStates';
import { useTranslation } from '../../i18n/i18n';
import { installationsAsync } from '../../operations/installations';
import {
  BOTTOM_SHEET_ID,
  LONG_VISIBLE_DURATION,
  ProgressButton,
  ProgressButtonVariant,
  useBottomSheet,
} from '../../ui';
import { SyncBoardusersAbortDrawer } from './SyncBoardusersAbortDrawer';

export interface SyncBoardUsersProps {
  /** Starts a synchronisation, and shows its own toast when that fails. */
  createTask?: () => Promise<unknown>;
  /** The automation's task, of whatever type */
  task?: CloudTask;
  taskStates: TaskStateDescription[];
  /** The board's list of users seems to differ from the cloud's. */
  needSync?: boolean;
  /** It is not known yet whether a task runs. */
  waitForInfo?: boolean;
  onAssistanceDrawerPress?: () => void;
}

const SYNC_TASKS: (TaskType | undefined)[] = [TaskType.SYNC_BOARDUSERS, TaskType.ADD_BOARDUSERS];

const VARIANTS: Partial<Record<TaskState, ProgressButtonVariant>> = {
  [TaskState.PENDING]: ProgressButtonVariant.PENDING,
  [TaskState.RUNNING]: ProgressButtonVariant.PROGRESS,
  [TaskState.ABORTING]: ProgressButtonVariant.PENDING,
};

/**
 * Synchronises an automation's board users with the cloud's, and shows the progress. Not a `memo`: inside one,
 * React 19.2 leaves effect events with the props of the first render.
 */
export const SyncBoardUsers = ({
  createTask,
  task,
  taskStates,
  needSync = false,
  waitForInfo = false,
  onAssistanceDrawerPress,
}: SyncBoardUsersProps) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const isFocused = useIsFocused();
  const { open, close } = useBottomSheet();
  const toasts = useHelperToast();
  const hasOffered = useRef(false);

  const syncTask = SYNC_TASKS.includes(task?.type) ? task : undefined;

  const press = () => {
    if (!syncTask || isTaskEnded(syncTask)) return createTask?.();
    if (taskInAborting(syncTask.status)) return;

    const abort = () => {
      if (!syncTask.id) return;
      dispatch(installationsAsync.abortTasks({ taskIds: [syncTask.id] }));
      close();
    };
    open({
      id: BOTTOM_SHEET_ID.SYNC_BOARDUSERS_ABORT,
      content: (
        <SyncBoardusersAbortDrawer
          taskType={syncTask.type}
          onButtonTextPress={abort}
          onButtonLinkPress={onAssistanceDrawerPress}
        />
      ),
    });
  };

  // An effect event, because the toast outlives this render and its link must call the latest `press`.
  const acceptSync = useEffectEvent(() => {
    toasts.close();
    press();
  });
  const offerSync = useEffectEvent(() => {
    if (hasOffered.current) return;
    hasOffered.current = true;
    toasts.open({
      type: 'info',
      subtitle: 'SYNC_TASK.NEED_SYNC_TOAST.DESCRIPTION',
      linkText: 'SYNC_TASK.NEED_SYNC_TOAST.LINK',
      onLinkPress: () => acceptSync(),
      customVisibleDuration: LONG_VISIBLE_DURATION,
    });
  });
  useEffect(() => {
    if (needSync && isFocused) offerSync();
  }, [needSync, isFocused]);

  if (waitForInfo) return null;
  const text =
    syncTask && isTaskRunning(syncTask)
      ? taskStates.find(({ id }) => id === syncTask.status)?.description
      : t('SYNC_TASK.BUTTON_START_SYNC');
  return (
    <ProgressButton
      fixedWidth={130}
      warning={needSync}
      variant={VARIANTS[syncTask?.status as TaskState] ?? ProgressButtonVariant.DEFAULT}
      currentStep={syncTask?.progress}
      text={text}
      // In several languages the label is a single long word, which would not fit on a line in `TEXT_L10`.
      textType={text && /\S{13}/.test(text) ? 'TEXT_L13' : 'TEXT_L10'}
      onPressed={press}
    />
  );
};
