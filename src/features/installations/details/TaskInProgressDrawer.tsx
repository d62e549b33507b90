/*
 * Describes the first running task of a site by its kind, creation time and state, above a button
 * whose action the caller supplies. The task is selected from the store by the site's id, so the
 * text follows the progress while the sheet is open. The task's type picks the title and icon from
 * a table, and describeState puts the status into words. If the task ends before the sheet is
 * gone, the drawer still renders, with neutral content.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../../app/storeHooks';
import { TaskState, TaskType } from '../../../domain/enumerations/tasks';
import { installationsSelectors } from '../../../domain/installations';
import type { CloudTask } from '../../../domain/records/tasks';
import { type Translate, useTranslation } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { ButtonText, CircleIcon, COLORS, DrawerScroll, PADDING, Text } from '../../../ui';

interface TaskInProgressDrawerProps {
  siteId: number;
  onButtonPress: () => void;
}

/**
 * Only the two restores have a look of their own; other types, and a drawer without a task, get
 * OTHER.
 */
const LOOKS: Partial<Record<TaskType, { title: TranslationKey; icon: string }>> = {
  [TaskType.RESTORE_BACKUP]: { title: 'TASK_IN_PROGRESS_DRAWER.BACKUP_PROGRESS', icon: 'cloud-backup' },
  [TaskType.RESTORE_TEMPLATE]: { title: 'TASK_IN_PROGRESS_DRAWER.TEMPLATE_PROGRESS', icon: 'cloud-template' },
};
const OTHER = { title: 'GLOBAL.UNKNOWN', icon: 'cloud-sync' } as const;

/**
 * Any status besides the two tested here reads as running. A progress of 40 gives "( 40% )" before
 * the state, and 0 stays 0%, because ?? replaces only null and undefined, here with 100.
 */
const describeState = (t: Translate, { status, progress }: CloudTask) => {
  if (status === TaskState.PENDING) return t('GLOBAL.STATES.PENDING');
  if (status === TaskState.ABORTING) return t('GLOBAL.STATES.ABORTING');
  return `( ${progress ?? 100}% ) ${t('GLOBAL.STATES.RUNNING')}`;
};

/** Covers the screens of a device while the cloud restores it. */
export const TaskInProgressDrawer = memo(({ siteId, onButtonPress }: TaskInProgressDrawerProps) => {
  const { t } = useTranslation();
  // Undefined once no task runs. The code below then yields the OTHER look, an empty date, a dot
  // without colour and no state text.
  const task = useAppSelector((state) => installationsSelectors.getRunningTaskBySiteId(state, siteId)[0]);
  const { title, icon } = (task?.type && LOOKS[task.type]) || OTHER;
  const createdAt = task ? t('DATE_FORMAT.DATE_TIME', { date: task.createdAt }) : '';

  return (
    <DrawerScroll contentContainerStyle={styles.body}>
      <CircleIcon name={icon} size="statusBig" color="black" style={styles.icon} />
      <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
        {t(title)}
      </Text>
      <Text customStyle={styles.text}>{`${t('GLOBAL.CREATED')}: ${createdAt}`}</Text>
      <View style={styles.state}>
        <View style={[styles.dot, task && styles.active]} />
        <Text type="TEXT_L8">{task && describeState(t, task)}</Text>
      </View>
      <Text customStyle={styles.text}>{t('TASK_IN_PROGRESS_DRAWER.DESCRIPTION')}</Text>
      <ButtonText onPress={onButtonPress} style={styles.button}>
        {t('DELETE_TRANSFER_RESULT.BUTTON_ASSOCIATION')}
      </ButtonText>
    </DrawerScroll>
  );
});
// The function inside memo has no name of its own, so developer tools depend on this one.
TaskInProgressDrawer.displayName = 'TaskInProgressDrawer';

const styles = StyleSheet.create({
  // A locked sheet has no header above its content.
  body: { paddingTop: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
  icon: { alignSelf: 'center', width: 70, height: 70, marginBottom: 20 },
  title: { marginBottom: 8, textAlign: 'center' },
  text: { textAlign: 'center' },
  state: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, marginVertical: 16 },
  button: { marginTop: 24 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  active: { backgroundColor: COLORS.YELLOW_NORMAL },
});
