/*
 * Watches the store for the first running task of a site and shows its status as a card, or
 * nothing if no task runs. Pressing the card opens the screen of cloud operations for that site
 * with taskRunningOnly set.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { TaskState } from '../../../domain/enumerations/tasks';
import { installationsSelectors } from '../../../domain/installations';
import { TaskInProgressCard } from '../tasks/TaskInProgressCard';
import type { InstallationDetailsParams } from './details.types';

/** Shown while the cloud runs a task on a device of the installation. */
export const RunningTaskCard = ({ siteId, impersonificationUser }: InstallationDetailsParams) => {
  const { navigate } = useNavigation<MainStackNavigation>();
  // Selecting the bare status instead of the task keeps the card from rendering again when, say,
  // only the progress changes. Undefined means that no task runs, so a task without a status
  // becomes UNKNOWN to stay distinct from that.
  const status = useAppSelector((state) => {
    const [task] = installationsSelectors.getRunningTaskBySiteId(state, siteId);
    return task && (task.status ?? TaskState.UNKNOWN);
  });
  if (status === undefined) return null;

  const showTasks = () =>
    navigate(MainStackScreen.STATE_CLOUD_OPERATION, { siteId, impersonificationUser, taskRunningOnly: true });
  return <TaskInProgressCard status={status} onPress={showTasks} style={styles.card} />;
};

// The screen already has horizontal margins.
const styles = StyleSheet.create({ card: { paddingHorizontal: 0 } });
