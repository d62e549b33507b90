import { useTranslation } from '../../i18n/i18n';
import { openWifiSettings } from '../../platform/settingsPages';
import { CloseIcon, GenericDrawer } from '../../ui';

/** Content of the global drawer. Offline, only a user whose data is stored on this phone can sign in. */
export const LoginOfflineError = ({ onClosePress }: { onClosePress: () => void }) => {
  const { t } = useTranslation();

  return (
    <>
      <CloseIcon onPress={onClosePress} />
      <GenericDrawer
        title={t('LOGIN.LOGIN_OFFLINE_ERROR_TITLE')}
        description={t('LOGIN.LOGIN_OFFLINE_ERROR_SUBTITLE')}
        buttonText={t('LOGIN.LOGIN_OFFLINE_WIFI_SETTINGS')}
        onButtonPress={() => openWifiSettings()}
        linkText={t('GLOBAL.CLOSE')}
        onLinkPress={onClosePress}
      />
    </>
  );
};
