/*
 * Card for one cloud task, with a button to abort it or one to ask why it failed, where these
 * apply. The state shown can differ from the task's own: after an abort was sent, a running task
 * reads as aborting before its own status says so. The card keeps no state, so a list cell that is
 * reused for another task carries nothing over.
 */
import { StyleSheet, View } from 'react-native';
import { TaskState } from '../../../domain/enumerations/tasks';
import type { CloudTask } from '../../../domain/records/tasks';
import { canTaskBeStopped } from '../../../domain/tasks/taskStates';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, CircleIcon, COLORS, MARGIN, PADDING, Text } from '../../../ui';
import { StateLine } from '../StateLine';

/**
 * UNKNOWN is listed with undefined so that a lookup with it passes type checking and yields no
 * state line.
 */
const STATES = {
  [TaskState.ERROR]: { color: COLORS.RED_DARK, label: 'GLOBAL.STATES.ERROR' },
  [TaskState.ABORTED]: { color: COLORS.RED_DARK, label: 'GLOBAL.STATES.ABORTED' },
  [TaskState.OK]: { color: COLORS.GREEN_NORMAL, label: 'GLOBAL.STATES.OK' },
  [TaskState.ABORTING]: { color: COLORS.YELLOW_LIGHT, label: 'GLOBAL.STATES.ABORTING' },
  [TaskState.RUNNING]: { color: COLORS.YELLOW_LIGHT, label: 'GLOBAL.STATES.RUNNING' },
  [TaskState.PENDING]: { color: COLORS.YELLOW_LIGHT, label: 'GLOBAL.STATES.PENDING' },
  [TaskState.UNKNOWN]: undefined,
} as const;

interface TaskCardProps {
  /** With `createdAt` formatted as the text to show */
  task: CloudTask;
  icon: string;
  title: string;
  descriptionDevice: string;
  /**
   * Hides the abort button whatever the status, so the same task cannot be aborted twice from the
   * card.
   */
  isAbortSent: boolean;
  onAbortPress: () => void;
  onInfoPress: () => void;
}

export const TaskCard = ({
  task,
  icon,
  title,
  descriptionDevice,
  isAbortSent,
  onAbortPress,
  onInfoPress,
}: TaskCardProps) => {
  const { t } = useTranslation();
  // Only RUNNING is replaced. A pending task keeps its own label after the abort was sent, and a
  // task that has ended in the meantime, for example with OK, shows how it really ended.
  const status = isAbortSent && task.status === TaskState.RUNNING ? TaskState.ABORTING : task.status;
  // A task without a status counts as UNKNOWN.
  const state = STATES[status ?? TaskState.UNKNOWN];
  // This tests the replaced status, so the percentage disappears together with the running label:
  // a task at 40 has "( 40% ) " before its label, and only the label once its abort was sent.
  const progress = status === TaskState.RUNNING ? `( ${task.progress}% ) ` : '';

  // The info button needs a recorded operation with `success` exactly false; a failed task without
  // one has no details to open, so it gets no button.
  return (
    <View testID="task" style={styles.card}>
      <CircleIcon name={icon} size="small" color="black" backgroundColor={COLORS.WHITE} style={styles.icon} />
      <View style={styles.texts}>
        <Text type="TEXT_B5">{title}</Text>
        <Text numberOfLines={2}>{descriptionDevice}</Text>
        <Text type="TEXT_L11" customStyle={styles.created}>{`${t('GLOBAL.CREATED')}: ${task.createdAt}`}</Text>
        {state && <StateLine color={state.color} text={`${progress}${t(state.label)}`} />}
      </View>
      {canTaskBeStopped(task) && !isAbortSent && (
        <ButtonIcon
          testID="abort-task"
          aria-label={t('GLOBAL.CANCEL')}
          iconName="close"
          backgroundColor={COLORS.YELLOW_NORMAL}
          onPress={onAbortPress}
        />
      )}
      {task.status === TaskState.ERROR && task.result?.lastTaskOpFailed?.success === false && (
        <ButtonIcon
          testID="task-info"
          aria-label={t('GLOBAL.INFO')}
          iconName="info"
          backgroundColor={COLORS.PRIMARY_DARK_BLUE_2}
          onPress={onInfoPress}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: MARGIN.SMALL,
    marginBottom: MARGIN.SMALL,
    padding: PADDING.DEFAULT,
    borderRadius: 8,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  icon: { width: 36, height: 36 },
  texts: { flex: 1, gap: 2 },
  created: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});
