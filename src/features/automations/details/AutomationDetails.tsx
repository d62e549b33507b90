import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { MainStackNavigation, MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { TaskState } from '../../../domain/enumerations/tasks';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, ScreenContainer } from '../../../ui';
import { InstallationHeader } from '../../installations/InstallationHeader';
import { TaskInProgressCard } from '../../installations/tasks/TaskInProgressCard';
import { LockedContent } from '../password/LockedContent';
import { screenStyles } from '../screenStyles';
import { AutomationStatus } from '../status/AutomationStatus';
import { SetupSections } from './SetupSections';
import { useAutomationScreen } from './useAutomationScreen';
import { VirtualActions } from './VirtualActions';

/** The main screen of an automation. The automation's other screens open above it and rely on its polling. */
export const AutomationDetails = ({ route }: MainStackProps<MainStackScreen.AUTOMATION_DETAILS>) => {
  const { deviceId, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const navigation = useNavigation<MainStackNavigation>();
  const { automation, sectionList, isLocked, hasFailed, openMenu } = useAutomationScreen(route.params, navigation);
  const { selectedInstallation: installation, selectedDevice, isVirtualDevice, isFinalUser } = automation;
  const taskStatus = useAppSelector((state) => {
    const task = installationsSelectors.getRunningTaskByDeviceId(state, deviceId);
    return task && (task.status ?? TaskState.UNKNOWN);
  });

  const showTasks = () => {
    if (!installation) return;
    const params = { deviceId, siteId: installation.id, impersonificationUser, taskRunningOnly: false };
    navigation.navigate(MainStackScreen.STATE_CLOUD_OPERATION, params);
  };

  return (
    <ScreenContainer
      darkTheme
      needKeyboardAvoiding={false}
      header={
        <>
          <InstallationHeader
            title={selectedDevice?.Name}
            description={selectedDevice?.Description || undefined}
            subDescription={t('AUTOMATION_DETAILS.SUBDESCRIPTION')}
            isLocal={installation?.isLocal}
            automationDetails={automation.automationDetails}
            isVirtualDevice={isVirtualDevice}
            onPressBack={navigation.goBack}
            hasDots={openMenu}
          />
          <AutomationStatus
            automationId={deviceId}
            loaderNotificationLinkPressed={automation.loaderResetAutomation}
            style={styles.banner}
          />
        </>
      }
    >
      {isLocked ? (
        <LockedContent hasFailed={hasFailed} />
      ) : (
        <View style={screenStyles.page}>
          {taskStatus !== undefined && (
            <TaskInProgressCard status={taskStatus} onPress={showTasks} style={styles.task} />
          )}
          {isVirtualDevice ? (
            <VirtualActions deviceId={deviceId} isFinalUser={isFinalUser} />
          ) : (
            <SetupSections sections={sectionList} />
          )}
        </View>
      )}
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  banner: { backgroundColor: COLORS.WHITE },
  // The screen already has horizontal margins.
  task: { paddingHorizontal: 0 },
});
