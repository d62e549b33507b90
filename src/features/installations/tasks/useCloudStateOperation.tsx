/*
 * Selects the cloud tasks to show and offers the actions on them. The tasks come from the store
 * and pass two filters, by device and by running state, while `useFetchTasks` polls for new ones
 * when the screen is focused, the phone is online and only running tasks are wanted. Aborts are
 * remembered here in `abortedIds`, ahead of the status in the store, and a failure is explained in
 * a bottom sheet.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useSupportTab } from '../../../app/navigation/mainStackRoutes';
import type { MainStackParams } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { TaskType } from '../../../domain/enumerations/tasks';
import { installationsSelectors } from '../../../domain/installations';
import type { CloudTask } from '../../../domain/records/tasks';
import { isTaskRunning } from '../../../domain/tasks/taskStates';
import type { TranslationKey } from '../../../i18n/resources';
import { installationsAsync } from '../../../operations/installations';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import { useFetchTasks } from '../useFetchTasks';
import { ErrorTaskDrawer } from './ErrorTaskDrawer';
import { failureTextOf } from './failureText';

type Kind = { icon: string; title: TranslationKey };

const KINDS: Partial<Record<TaskType, Kind>> = {
  [TaskType.ADD_BOARDUSERS]: { icon: 'cloud', title: 'TASK_TYPE_DESCRIPTIONS.ADD_BOARDUSERS' },
  [TaskType.REMOVE_BOARDUSERS]: { icon: 'cloud', title: 'TASK_TYPE_DESCRIPTIONS.REMOVE_BOARDUSERS' },
  [TaskType.SYNC_BOARDUSERS]: { icon: 'cloud-sync', title: 'TASK_TYPE_DESCRIPTIONS.SYNC_BOARDUSERS' },
  [TaskType.RESTORE_BACKUP]: { icon: 'cloud-backup', title: 'TASK_TYPE_DESCRIPTIONS.RESTORE_BACKUP' },
  [TaskType.RESTORE_TEMPLATE]: { icon: 'cloud-template', title: 'TASK_TYPE_DESCRIPTIONS.RESTORE_TEMPLATE' },
};
const OTHER_KIND: Kind = { icon: 'cloud', title: 'TASK_TYPE_DESCRIPTIONS.GENERIC_TASK' };

/**
 * A missing type and a type without an entry both end at `OTHER_KIND`, so callers can read `icon`
 * and `title` without a check. The comparison with undefined, rather than a test for truth, lets a
 * type of 0 reach the table.
 */
export const kindOf = ({ type }: CloudTask) => (type === undefined ? undefined : KINDS[type]) ?? OTHER_KIND;

export const useCloudStateOperation = ({
  deviceId,
  siteId,
  impersonificationUser,
  taskRunningOnly,
}: MainStackParams[MainStackScreen.STATE_CLOUD_OPERATION]) => {
  const dispatch = useThunkDispatch();
  const { open, close } = useBottomSheet();
  const { openErrorToast } = useHelperToast();
  const openSupportTab = useSupportTab();
  const isFocused = useIsFocused();
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  const held = useAppSelector(installationsSelectors.getSyncTask);
  // Not kept in the cards, because the list recycles them for other tasks.
  const [abortedIds, setAbortedIds] = useState<number[]>([]);

  // Without `taskRunningOnly`, the device's screen below this one already polls the tasks.
  useFetchTasks(
    isFocused && !isOffline && taskRunningOnly,
    siteId,
    impersonificationUser?.id,
    deviceId,
    taskRunningOnly,
  );

  // The id is noted before the request goes out, so the card hides its abort button without
  // waiting for the answer. After a success the id stays; after a rejection it is taken out again,
  // which brings the button back for another try.
  const abort = async ({ id }: CloudTask) => {
    setAbortedIds((ids) => [...ids, id]);
    const outcome = await dispatch(installationsAsync.abortTasks({ taskIds: [id] }));
    // A dispatched async thunk resolves even when it fails, so the failure has to be read from the
    // outcome; a `try` and `catch` would not see it.
    if (!installationsAsync.abortTasks.rejected.match(outcome)) return;
    // The updater works on the current list, not on the one from when the button was pressed,
    // since other aborts may have been added during the wait. If 5 fails while the list is [5, 8],
    // then [8] remains.
    setAbortedIds((ids) => ids.filter((other) => other !== id));
    openErrorToast(outcome.payload?.code);
  };

  // The failed operation may be absent; `failureTextOf` then uses its default argument, and the
  // drawer gets no board user.
  const explain = (task: CloudTask) => {
    const failed = task.result?.lastTaskOpFailed;
    open({
      id: BOTTOM_SHEET_ID.ERROR_TASK,
      content: (
        <ErrorTaskDrawer
          icon={kindOf(task).icon}
          error={failureTextOf(failed)}
          boardUser={failed?.data}
          onClosePress={close}
          onSupportPress={() => {
            // The sheet is closed before the navigation, so that it does not stay open over the
            // support tab.
            close();
            openSupportTab();
          }}
        />
      ),
    });
  };

  // With a `deviceId`, the tasks of that device pass whatever their status; without one, tasks of
  // any device pass if their status is set and not 0. For device 7 with one ended and one running
  // task, and device 9 with a running one, the result is two tasks, or one with `taskRunningOnly`.
  return {
    tasks: held
      .filter((task) => (deviceId ? task.deviceId === deviceId : !!task.status))
      .filter((task) => !taskRunningOnly || isTaskRunning(task)),
    abortedIds,
    abort,
    explain,
  };
};
