/*
 * Lists the settings categories of one automation and sends the user on to the screen that fits
 * the pressed one. The categories and the model are read from the store by the device id in the
 * route, and the model helps to decide the destination. Users who may see templates also get a
 * footer with a button that opens them.
 */
import { FlatList } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { isKDO24230 } from '../../../domain/devices/deviceKinds';
import { installationsSelectors } from '../../../domain/installations';
import type { SettingsCategory } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { technicianQiroKeySelectors } from '../../../local/qiroKey';
import { ButtonFooter, ButtonText, OperationPressableCard, RowSeparator, ScreenContainer } from '../../../ui';
import { HelpRow } from '../HelpRow';
import { screenStyles } from '../screenStyles';
import { SimpleHeaderWithAutomationStatus } from '../status/SimpleHeaderWithAutomationStatus';
import { isTerminalCategory } from '../status/terminalSettings';
import { SettingsDisclaimerType, useSettingsDisclaimerDrawer } from './useSettingsDisclaimerDrawer';
import { useTemplates } from './useTemplates';

/** The categories of an automation's settings. They were fetched before the screen opened. */
export const ConfigAutomationParams = ({
  route,
  navigation,
}: MainStackProps<MainStackScreen.CONFIG_AUTOMATION_PARAMS>) => {
  const { deviceId, impersonificationUser } = route.params;
  const { t } = useTranslation();
  // The selector only reads what is already stored; nothing in this component requests the
  // categories, so opening it without the earlier fetch would leave the list without its data.
  const categories = useAppSelector((state) => technicianQiroKeySelectors.getAutomationParamsSettings(state, deviceId));
  const modelId = useAppSelector((state) => installationsSelectors.getDeviceById(state, deviceId)?.modelId);
  const { canSeeTemplates, openTemplates } = useTemplates(deviceId, impersonificationUser);
  // Called for its effect; no result is used here. As a hook it must stay at the top level and run
  // on every render.
  useSettingsDisclaimerDrawer(deviceId, SettingsDisclaimerType.SETTINGS);

  // Both conditions must hold for the preview. A terminal category on a model that `isKDO24230`
  // accepts opens the list of terminals first, while the same category on another model, or a
  // different category on this model, goes directly to the details. The parameters are the same
  // for both, without `filterParams`, so the details then cover the whole category.
  const openCategory = (setting: SettingsCategory) => {
    const params = { setting, automationId: deviceId, impersonificationUser };
    if (isKDO24230(modelId) && isTerminalCategory(setting))
      navigation.navigate(MainStackScreen.AUTOMATION_PARAMS_PREVIEW, params);
    else navigation.navigate(MainStackScreen.AUTOMATION_PARAMS_DETAILS, params);
  };

  // The container's own scrolling is off because the `FlatList` scrolls by itself. Inside another
  // vertical scroll view it could no longer limit rendering to the visible rows. The category is
  // the key of a row, so it must not occur twice.
  return (
    <ScreenContainer
      disableScroll
      needKeyboardAvoiding={false}
      header={
        <SimpleHeaderWithAutomationStatus
          automationId={deviceId}
          title={t('CONFIG_AUTOMATION_PARAMS.TITLE')}
          onBackPress={navigation.goBack}
        />
      }
      stickyFooter={
        canSeeTemplates && (
          <ButtonFooter>
            <ButtonText leftIcon="display-settings" onPress={openTemplates}>
              {t('CONFIG_AUTOMATION_PARAMS.BUTTON')}
            </ButtonText>
            <HelpRow />
          </ButtonFooter>
        )
      }
    >
      <FlatList
        data={categories}
        keyExtractor={({ category }) => category}
        renderItem={({ item }) => (
          <OperationPressableCard
            text={item.description}
            textType="TEXT_L7"
            onPress={() => openCategory(item)}
            style={screenStyles.row}
          />
        )}
        ItemSeparatorComponent={RowSeparator}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={screenStyles.list}
      />
    </ScreenContainer>
  );
};
