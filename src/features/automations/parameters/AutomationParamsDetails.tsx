/*
 * Shows the controls for one settings category and lets the user save or drop the edits. The route
 * parameters choose the category and automation; `useSetting` turns them into items and change
 * handlers, which go straight on to `SettingItems`. `useSettingsEdits` tells whether anything was
 * changed and supplies both ways out, saving from the footer and undoing from the header.
 */
import { View } from 'react-native';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { ControlItemEnum } from '../../../domain/enumerations/automations';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonText, ScreenContainer, Text } from '../../../ui';
import { screenStyles } from '../screenStyles';
import { SimpleHeaderWithAutomationStatus } from '../status/SimpleHeaderWithAutomationStatus';
import { useReadOnlyModeAutomation } from '../status/useReadOnlyModeAutomation';
import { SettingItems } from './SettingItems';
import { useSetting } from './useSetting';
import { useSettingsEdits } from './useSettingsEdits';
import { useTemplates } from './useTemplates';

/** The settings of a category or, with `filterParams`, of one terminal in it. */
export const AutomationParamsDetails = ({ route }: MainStackProps<MainStackScreen.AUTOMATION_PARAMS_DETAILS>) => {
  const { setting, automationId, impersonificationUser, filterParams } = route.params;
  const { t } = useTranslation();
  const { isReadOnlyModeAutomation } = useReadOnlyModeAutomation();
  // `filterParams` narrows the items to one terminal. The category list opens this screen without
  // it, the preview of terminals with it.
  const { items, onPressCombo, onSliderChange, onBitmaskChange } = useSetting({
    settingSelected: setting,
    deviceId: automationId,
    filterParams,
  });
  // Going back calls `leaveAndUndo` with the category of this screen, so it must replace a plain
  // `goBack` in the header, which would skip the undoing.
  const { isEdited, save, leaveAndUndo } = useSettingsEdits(automationId);
  // `save` is passed to `explainBefore` as a callback and not called in the press handler, so
  // `explainBefore` decides when it runs.
  const { explainBefore } = useTemplates(automationId, impersonificationUser);

  return (
    <ScreenContainer
      header={
        <SimpleHeaderWithAutomationStatus
          automationId={automationId}
          title={setting.description}
          onBackPress={() => leaveAndUndo(setting.category)}
        />
      }
      stickyFooter={
        <ButtonFooter>
          <ButtonText disabled={isReadOnlyModeAutomation || !isEdited} onPress={() => explainBefore(save)}>
            {t('GLOBAL.SAVE')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <View style={screenStyles.page}>
        {filterParams?.controlTypes?.includes(ControlItemEnum.BITMASK) && (
          <Text>{t('AUTOMATION_DETAILS.BITMASK_HINT')}</Text>
        )}
        <SettingItems
          settings={items?.settings ?? []}
          onPressCombo={onPressCombo}
          onSliderChange={onSliderChange}
          onBitmaskChange={onBitmaskChange}
          isReadOnlyModeAutomation={isReadOnlyModeAutomation}
        />
      </View>
    </ScreenContainer>
  );
};
