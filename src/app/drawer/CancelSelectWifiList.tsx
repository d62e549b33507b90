/*
 * Offers two ways out: the button goes through the custom action that the opener has set, whereas
 * the link just closes the drawer and leaves the Wi-Fi list as it is.
 */
import { useTranslation } from '../../i18n/i18n';
import { GenericDrawer } from '../../ui';
import { useCustomAction } from './useCustomAction';

export const CancelSelectWifiList = ({ onAbortPress }: { onAbortPress: () => void }) => {
  const { t } = useTranslation();
  const runCustomAction = useCustomAction(onAbortPress);

  return (
    <GenericDrawer
      title={t('CANCEL_SELECT_DRAWER.TITLE')}
      buttonText={t('GLOBAL.CANCEL')}
      onButtonPress={() => runCustomAction()}
      linkText={t('CANCEL_SELECT_DRAWER.LINK')}
      onLinkPress={onAbortPress}
    />
  );
};
