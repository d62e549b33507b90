import { useTranslation } from '../../../i18n/i18n';
import { COLORS, GenericDrawer, useBottomSheet } from '../../../ui';

const ICON = { name: 'error-icon', color: 'white', backgroundColor: COLORS.RED_NORMAL };

/** Shows in the bottom sheet that the gateway could not scan for Wi-Fi networks. */
export const useWifiScanFailure = () => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();

  return () =>
    open({
      content: (
        <GenericDrawer
          circleIcon={ICON}
          title={t('GLOBAL.STATUS_ERROR')}
          description={t('SHOW_ERROR_TEXT.WIFI_SCAN')}
          buttonText={t('GLOBAL.CLOSE')}
          onButtonPress={close}
        />
      ),
    });
};
