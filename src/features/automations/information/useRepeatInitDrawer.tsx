/*
 * Returns a function that opens a bottom sheet with two ways out: the button runs the caller's
 * `repeat`, the link leads to support. Whether the offer makes sense, and what repeating involves,
 * is left to the caller.
 */
import { useSupportTab } from '../../../app/navigation/mainStackRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, GenericDrawer, useBottomSheet } from '../../../ui';

/** Asks whether to initialise a gateway or an automation again. `icon` is the icon of the device. */
export const useRepeatInitDrawer = (icon: string | undefined, repeat: () => void) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const openSupport = useSupportTab();

  return () =>
    open({
      id: BOTTOM_SHEET_ID.REPEAT_GATEWAY_INIT,
      title: t('GATEWAY_INFO.REPEAT_INIT_TITLE'),
      content: (
        <GenericDrawer
          description={t('GATEWAY_INFO.REPEAT_INIT_DESCRIPTION')}
          buttonText={t('GATEWAY_INFO.REPEAT_INIT_BUTTON')}
          leftButtonIcon={icon}
          onButtonPress={() => {
            // `repeat` is typed as returning nothing, so the sheet closes without waiting for it,
            // and the caller has to handle any failure itself.
            repeat();
            close();
          }}
          linkText={t('GLOBAL.CONTACT_ASSISTANCE')}
          onLinkPress={() => {
            close();
            openSupport();
          }}
        />
      ),
    });
};
