import { View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { AutomationCommandsEnum } from '../../../domain/enumerations/automations';
import { installationsSelectors } from '../../../domain/installations';
import type { AutomationCommand } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { Grid, IconTextCard, ScreenContainer } from '../../../ui';
import { HelpRow } from '../HelpRow';
import { screenStyles } from '../screenStyles';
import { SimpleHeaderWithAutomationStatus } from '../status/SimpleHeaderWithAutomationStatus';
import { useAutomationStatus } from '../status/useAutomationStatus';
import { useDeviceCommands } from './useDeviceCommands';

// Boards send the names of their commands in capitals.
const captionOf = ({ description = '' }: AutomationCommand) =>
  description.charAt(0) + description.slice(1).toLowerCase();

export const AutomationCommands = ({ route, navigation }: MainStackProps<MainStackScreen.AUTOMATION_COMMANDS>) => {
  const { deviceId, bvqItemId } = route.params;
  const { t } = useTranslation();
  const { commands, commandsGroups, onCommandPress } = useDeviceCommands(deviceId, bvqItemId);
  const { isAutomationOffline, isAutomationConnectedOffline, isSearchingConnectedAutoms } =
    useAutomationStatus(deviceId);
  const isScanStarted = useAppSelector(installationsSelectors.connectedAutomationsDiscoverInProgress);
  const group = bvqItemId ? commandsGroups.find((entry) => entry.bvqItemId === bvqItemId) : undefined;

  const isDisabled = (command: AutomationCommand) =>
    isAutomationOffline ||
    isAutomationConnectedOffline(command.bvqItemId) ||
    (command.id === AutomationCommandsEnum.CONNECTED_AUTOMS_DISCOVER && (isSearchingConnectedAutoms || isScanStarted));

  return (
    <ScreenContainer
      needKeyboardAvoiding={false}
      header={
        <SimpleHeaderWithAutomationStatus
          automationId={deviceId}
          bvqItemId={bvqItemId}
          title={group?.name || t('AUTOMATION_COMMANDS.TITLE')}
          onBackPress={navigation.goBack}
        />
      }
    >
      <View style={screenStyles.page}>
        <Grid
          dataSource={commands}
          renderItem={(command) => (
            <IconTextCard
              iconName="touch-app"
              text={captionOf(command)}
              disabled={isDisabled(command)}
              onCardPress={() => onCommandPress(command.id)}
            />
          )}
        />
        <HelpRow />
      </View>
    </ScreenContainer>
  );
};
