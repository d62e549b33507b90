/*
 * Drawer content with two ways on: the button opens the system settings of the app and leaves the
 * drawer open, while the close icon goes through the custom action of whoever opened the drawer.
 */
import { Linking } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { CloseIcon, GenericDrawer } from '../../ui';
import { useCustomAction } from './useCustomAction';

const ICON = { name: 'settings' };

// `openSettings` does not exist in browsers.
const openAppSettings = () => Linking.openSettings?.();

export const CameraSettingsNotEnabled = ({ onAbortPress }: { onAbortPress: () => void }) => {
  const { t } = useTranslation();
  // Wraps `onAbortPress`, so leaving by the icon also closes the drawer.
  const runCustomAction = useCustomAction(onAbortPress);

  return (
    <>
      <CloseIcon onPress={() => runCustomAction()} />
      <GenericDrawer
        circleIcon={ICON}
        title={t('CAMERA_SETTINGS_NOT_ENABLED.TITLE')}
        description={t('CAMERA_SETTINGS_NOT_ENABLED.DESCRIPTION')}
        buttonText={t('CAMERA_SETTINGS_NOT_ENABLED.BUTTON')}
        onButtonPress={openAppSettings}
      />
    </>
  );
};
