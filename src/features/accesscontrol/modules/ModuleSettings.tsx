/*
 * Shows a module's settings as a form with a Save button below it. `useModuleSettings` holds the
 * state: the button takes `canSave` and `save`, and `save` gets `navigation.goBack` as its
 * callback.
 */
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, DEFAULT_BUTTON_STICKY_VIEW_STYLE, ScreenContainer, SimpleHeader } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { ModuleSettingItems } from './settings/ModuleSettingItems';
import { useModuleSettings } from './settings/useModuleSettings';

export const ModuleSettings = ({ navigation, route }: VykaStackProps<VykaStackScreen.MODULE_SETTINGS>) => {
  const { device, moduleId } = route.params;
  const { t } = useTranslation();
  // Whatever else the hook returns is spread into `ModuleSettingItems`, so a new field there
  // becomes a prop of the form. With an empty `settings` the form is not mounted.
  const { canSave, save, ...form } = useModuleSettings(device, moduleId);

  return (
    <ScreenContainer
      header={<SimpleHeader title={t('VYKA_MODULE_CONFIGURATION.SETTINGS')} onBackPress={navigation.goBack} />}
      stickyFooter={
        <ButtonText
          disabled={!canSave}
          onPress={() => save(navigation.goBack)}
          style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
        >
          {t('GLOBAL.SAVE')}
        </ButtonText>
      }
    >
      {form.settings.length > 0 && <ModuleSettingItems moduleId={moduleId} {...form} />}
    </ScreenContainer>
  );
};
