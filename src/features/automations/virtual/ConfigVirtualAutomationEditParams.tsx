/*
 * Lays out the edit page for one terminal and holds no state of its own. The route params go into
 * the hook, which returns the title, the form as a ready element, whether Save is allowed and the
 * function that saves. The form reports its changes inside the hook, so this component only places
 * the results and redraws when the hook's state changes.
 */
import { View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonText, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import { HelpRow } from '../HelpRow';
import { screenStyles } from '../screenStyles';
import { useConfigVirtualAutomationEditParams } from './useConfigVirtualAutomationEditParams';

/** Edits one terminal of a virtual automation: its contact type, its texts and, for an output, its commands. */
export const ConfigVirtualAutomationEditParams = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.CONFIG_VIRTUAL_AUTOMATION_EDIT_PARAMS>) => {
  const { t } = useTranslation();
  const { title, automationAdditionalInfo, render, saveButtonEnabled, sendData } = useConfigVirtualAutomationEditParams(
    route.params,
  );

  // The header carries the automation's name and the heading below it the terminal's title.
  return (
    <ScreenContainer
      header={<SimpleHeader title={automationAdditionalInfo.name} onBackPress={navigation.goBack} />}
      stickyFooter={
        <ButtonFooter>
          <ButtonText disabled={!saveButtonEnabled} onPress={sendData}>
            {t('VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.SAVE')}
          </ButtonText>
          <HelpRow />
        </ButtonFooter>
      }
    >
      <View style={screenStyles.page}>
        <Text type="TEXT_H4" role="heading">
          {title}
        </Text>
        {render}
      </View>
    </ScreenContainer>
  );
};
