import { Fragment } from 'react';
import { View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { isDeviceOffline } from '../../../domain/devices/deviceStatus';
import { useTranslation } from '../../../i18n/i18n';
import { Grid, IconTextCard, ScreenContainer, Text } from '../../../ui';
import { useAutomationDetails } from '../details/useAutomationDetails';
import { HelpRow } from '../HelpRow';
import { screenStyles } from '../screenStyles';
import { SimpleHeaderWithAutomationStatus } from '../status/SimpleHeaderWithAutomationStatus';
import { useDeviceCommands } from './useDeviceCommands';

/** The commands of a virtual automation, by the output that they drive. */
export const VirtualAutomationCommands = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.VIRTUAL_AUTOMATION_COMMANDS>) => {
  const { deviceId } = route.params;
  const { t } = useTranslation();
  const { automationAdditionalInfo, automationStatus } = useAutomationDetails(deviceId);
  const { commands, onCommandPress } = useDeviceCommands(deviceId);

  const outputs = (automationAdditionalInfo.terminals ?? [])
    .map(({ outputId }) => ({ outputId, own: commands.filter((command) => command.outputId === outputId) }))
    .filter(({ outputId, own }) => outputId && own.length);

  return (
    <ScreenContainer
      needKeyboardAvoiding={false}
      header={
        <SimpleHeaderWithAutomationStatus
          removePadding
          automationId={deviceId}
          title={automationAdditionalInfo.name}
          onBackPress={navigation.goBack}
        />
      }
      stickyFooter={<HelpRow />}
      stickyFooterNotInScrollable
    >
      <View style={screenStyles.page}>
        <Text type="TEXT_H4" role="heading">
          {t('AUTOMATION_COMMANDS.TITLE')}
        </Text>
        {outputs.map(({ outputId, own }) => (
          <Fragment key={outputId}>
            <Text type="TEXT_B2">{t('AUTOMATION_COMMANDS.OUTPUT_NUMBER', { count: outputId })}</Text>
            <Grid
              dataSource={own}
              renderItem={({ id, description = '' }) => (
                <IconTextCard
                  iconName="on-off"
                  text={description}
                  disabled={isDeviceOffline(automationStatus)}
                  onCardPress={() => onCommandPress(id, true)}
                />
              )}
            />
          </Fragment>
        ))}
      </View>
    </ScreenContainer>
  );
};
