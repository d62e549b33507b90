/*
 * Draws the two drawers that ask before the phone joins or leaves an access point. They differ
 * only in their texts and share one layout. Nothing here closes the drawer or touches the Wi-Fi:
 * that is up to the callbacks.
 */
import { useTranslation } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { GenericDrawer } from '../../ui';

interface ConnectionDrawerProps {
  ssid: string;
  onButtonTextPress: () => void;
  /**
   * Runs from the link to the assistance, which takes the place that a cancel link has in other
   * drawers.
   */
  onButtonLinkPress: () => void;
}

/**
 * `verb` is used twice, as the button text and as the start of the title, where the SSID follows
 * it after a space.
 */
const ConnectionDrawer = ({
  verb,
  description,
  ssid,
  onButtonTextPress,
  onButtonLinkPress,
}: ConnectionDrawerProps & { verb: TranslationKey; description: TranslationKey }) => {
  const { t } = useTranslation();

  return (
    <GenericDrawer
      title={`${t(verb)} ${ssid}`}
      description={t(description)}
      leftButtonIcon="connect"
      buttonText={t(verb)}
      onButtonPress={onButtonTextPress}
      linkText={t('GLOBAL.CONTACT_ASSISTANCE')}
      onLinkPress={onButtonLinkPress}
    />
  );
};

/** Asks whether to join the Wi-Fi of a QIRO KEY. */
export const ConnectionToQiroKey = (props: ConnectionDrawerProps) => (
  <ConnectionDrawer verb="CONNECTION_TO_QIRO_KEY.CONNECT" description="CONNECTION_TO_QIRO_KEY.DESCRIPTION" {...props} />
);

/** Asks whether to leave the Wi-Fi of a QIRO KEY or a gateway. */
export const DisconnectionToQiroKey = (props: ConnectionDrawerProps) => (
  <ConnectionDrawer
    verb="DISCONNECTION_TO_QIRO_KEY.DISCONNECT"
    description="DISCONNECTION_TO_QIRO_KEY.DESCRIPTION"
    {...props}
  />
);
