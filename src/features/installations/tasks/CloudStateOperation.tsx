/*
 * Screen that shows the tasks chosen by `useCloudStateOperation` for the route's parameters, one
 * card for each, or an empty message. The hook supplies the tasks and the actions, while the
 * screen adds the texts: creation date, title of the task's kind and device name. An abort press
 * goes back to the hook with the task, and the id that the hook then keeps in `abortedIds` returns
 * to the card as `isAbortSent`.
 */
import { StyleSheet } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList } from '../../../platform/flashList';
import { EmptySearch, PADDING, ScreenContainer } from '../../../ui';
import { SimpleHeaderWithAutomationStatus } from '../../automations/status/SimpleHeaderWithAutomationStatus';
import { TaskCard } from './TaskCard';
import { kindOf, useCloudStateOperation } from './useCloudStateOperation';

/** The cloud's tasks, running and ended, on a device or in a whole installation. */
export const CloudStateOperation = ({ route, navigation }: MainStackProps<MainStackScreen.STATE_CLOUD_OPERATION>) => {
  const { t } = useTranslation();
  const { tasks, abortedIds, abort, explain } = useCloudStateOperation(route.params);
  const devices = useAppSelector(installationsSelectors.getDevicesById);
  // The default of 0 serves the header only; the hook gets the route's own parameters and takes a
  // missing device as the whole installation.
  const { deviceId = 0, taskRunningOnly } = route.params;

  // The device name is empty when the task has no device or when its id is not in `devices`. The
  // final `|| ''` also turns an id of 0, which `&&` would pass on as a number, into text.
  return (
    <ScreenContainer
      disableScroll
      header={
        <SimpleHeaderWithAutomationStatus
          automationId={deviceId}
          title={t(taskRunningOnly ? 'CLOUD_OPERATIONS.TITLE_TASK_RUNNING' : 'CLOUD_OPERATIONS.TITLE')}
          onBackPress={navigation.goBack}
        />
      }
    >
      {tasks.length ? (
        <FlashList
          data={tasks}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item: task }) => (
            <TaskCard
              task={{ ...task, createdAt: task.createdAt ? t('DATE_FORMAT.DATE_TIME', { date: task.createdAt }) : '' }}
              icon={kindOf(task).icon}
              title={t(kindOf(task).title)}
              descriptionDevice={(task.deviceId && devices.get(task.deviceId)?.name) || ''}
              isAbortSent={abortedIds.includes(task.id)}
              onAbortPress={() => abort(task)}
              onInfoPress={() => explain(task)}
            />
          )}
          bounces={false}
          maintainVisibleContentPosition={{ disabled: true }}
          contentContainerStyle={styles.list}
        />
      ) : (
        <EmptySearch text={t('CLOUD_OPERATIONS.EMPTY')} />
      )}
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ list: { padding: PADDING.DEFAULT } });
