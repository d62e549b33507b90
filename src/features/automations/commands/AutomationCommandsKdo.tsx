import { useIsFocused } from '@react-navigation/native';
import { FlatList } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import { RefreshControl } from '../../../platform/refreshControl';
import { OperationPressableCard, RowSeparator, ScreenContainer } from '../../../ui';
import { HelpRow } from '../HelpRow';
import { screenStyles } from '../screenStyles';
import { SimpleHeaderWithAutomationStatus } from '../status/SimpleHeaderWithAutomationStatus';
import { useAutomationStatus } from '../status/useAutomationStatus';
import { useDeviceCommands } from './useDeviceCommands';

/** Lists a board and its connected automations, to choose whose commands to show. Pulling the list scans for more. */
export const AutomationCommandsKdo = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.AUTOMATION_COMMANDS_KDO>) => {
  const { deviceId } = route.params;
  const { t } = useTranslation();
  const { commandsGroups, isRefreshingConnectedAutomations, refreshConnectingAutomations } =
    useDeviceCommands(deviceId);
  const { getAutomationConnectedStatusLabel } = useAutomationStatus(deviceId);
  const isRefreshing = useIsFocused() && isRefreshingConnectedAutomations;

  return (
    <ScreenContainer
      disableScroll
      needKeyboardAvoiding={false}
      header={
        <SimpleHeaderWithAutomationStatus
          automationId={deviceId}
          title={t('AUTOMATION_COMMANDS.TITLE')}
          onBackPress={navigation.goBack}
        />
      }
      stickyFooter={<HelpRow />}
      stickyFooterNotInScrollable
    >
      <FlatList
        data={commandsGroups}
        keyExtractor={({ bvqItemId }) => String(bvqItemId)}
        renderItem={({ item: { name, bvqItemId } }) => (
          <OperationPressableCard
            text={name}
            textType="TEXT_L7"
            label={bvqItemId ? getAutomationConnectedStatusLabel(bvqItemId) : undefined}
            disabled={!!bvqItemId && isRefreshing}
            onPress={() => navigation.navigate(MainStackScreen.AUTOMATION_COMMANDS, { deviceId, bvqItemId })}
            style={screenStyles.row}
          />
        )}
        ItemSeparatorComponent={RowSeparator}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refreshConnectingAutomations} />}
        contentContainerStyle={screenStyles.list}
      />
    </ScreenContainer>
  );
};
