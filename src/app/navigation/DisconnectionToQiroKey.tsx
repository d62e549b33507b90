/*
 * Fills the general drawer with the texts for leaving a device's network and passes both choices
 * on to the caller. It neither disconnects nor closes anything itself.
 */
import { useTranslation } from '../../i18n/i18n';
import { GenericDrawer } from '../../ui';

/**
 * The main button confirms the disconnection, the link below asks for support instead.
 */
interface DisconnectionToQiroKeyProps {
  ssid: string;
  onButtonTextPress: () => void;
  onButtonLinkPress: () => void;
}

/** Asks whether to leave the Wi-Fi of a pocket device or a gateway. */
export const DisconnectionToQiroKey = ({ ssid, onButtonTextPress, onButtonLinkPress }: DisconnectionToQiroKeyProps) => {
  const { t } = useTranslation();

  // The network name follows the translated verb in the title, so the user sees which network is
  // meant.
  return (
    <GenericDrawer
      title={`${t('DISCONNECTION_TO_QIRO_KEY.DISCONNECT')} ${ssid}`}
      description={t('DISCONNECTION_TO_QIRO_KEY.DESCRIPTION')}
      leftButtonIcon="connect"
      buttonText={t('DISCONNECTION_TO_QIRO_KEY.DISCONNECT')}
      onButtonPress={onButtonTextPress}
      linkText={t('GLOBAL.CONTACT_ASSISTANCE')}
      onLinkPress={onButtonLinkPress}
    />
  );
};
