/*
 * Lists the terminals of one kind for a device as cards, with a separator between them. The route
 * params choose the device and the kind. Details and status come from useAutomationDetails, and
 * each card gets the whole status and finds its own terminal's state in it. A press on a card
 * leads to the edit screen, unless the user is a final user, for whom the cards are disabled.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { VirtualAutomationActionType } from '../../../domain/enumerations/automations';
import type { VirtualAutomationTerminal } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { RowSeparator, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import { useAutomationDetails } from '../details/useAutomationDetails';
import { HelpRow } from '../HelpRow';
import { screenStyles } from '../screenStyles';
import { terminalNumber } from './terminals';
import { VirtualAutomationIOCard } from './VirtualAutomationIOCard';

/** The inputs or the outputs of a virtual automation. */
export const ConfigVirtualAutomationParams = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.CONFIG_VIRTUAL_AUTOMATION_PARAMS>) => {
  const { deviceId, type, isFinalUser } = route.params;
  const { t } = useTranslation();
  const { automationAdditionalInfo, automationStatus } = useAutomationDetails(deviceId);
  // A terminal belongs to the list when its number for this type is truthy. With type INPUT, a
  // terminal with inputId 2 and outputId 0 stays; with type OUTPUT, its 0 drops it. Details
  // without terminals give an empty list.
  const terminals = automationAdditionalInfo.terminals?.filter((terminal) => terminalNumber(type, terminal)) ?? [];

  // The terminal itself travels in the route params, so the edit screen starts from the values
  // shown here at the time of the press.
  const edit = (terminal: VirtualAutomationTerminal) =>
    navigation.navigate(MainStackScreen.CONFIG_VIRTUAL_AUTOMATION_EDIT_PARAMS, { deviceId, type, terminal });

  return (
    <ScreenContainer
      needKeyboardAvoiding={false}
      header={<SimpleHeader title={automationAdditionalInfo.name} onBackPress={navigation.goBack} />}
    >
      <View style={screenStyles.page}>
        <Text type="TEXT_H4" role="heading">
          {type === VirtualAutomationActionType.INPUT && t('AUTOMATION_DETAILS.ACTION_INPUT')}
          {type === VirtualAutomationActionType.OUTPUT && t('AUTOMATION_DETAILS.ACTION_OUTPUT')}
        </Text>
        <View>
          {terminals.map((terminal, position) => (
            <Fragment key={terminalNumber(type, terminal)}>
              {position > 0 && <RowSeparator />}
              <VirtualAutomationIOCard
                type={type}
                terminal={terminal}
                status={automationStatus}
                disabled={isFinalUser}
                onPress={edit}
              />
            </Fragment>
          ))}
        </View>
        <HelpRow />
      </View>
    </ScreenContainer>
  );
};
