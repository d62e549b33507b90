/*
 * Builds the drawer that `useNetwork` opens when a join fails because of the location permission
 * or the location services.
 */
import { useCallback } from 'react';
import { i18n } from '../../i18n/i18n';
import { openLocationSettings } from '../../platform/settingsPages';
import { GenericDrawer, useBottomSheet } from '../../ui';

export const useLocation = () => {
  const { open, close } = useBottomSheet();

  /** Explains that Wi-Fi needs the phone's location, and links to the settings. */
  const openGeolocationDrawerOff = useCallback(() => {
    const goToSettings = async () => {
      // The sheet is closed first, so that it is gone when the user comes back from the settings.
      close();
      await openLocationSettings();
    };

    open({
      content: (
        <GenericDrawer
          circleIcon={{ name: 'location' }}
          title={i18n.t('LOCATION_SETTINGS_NOT_ENABLED.TITLE')}
          description={i18n.t('LOCATION_SETTINGS_NOT_ENABLED.DESCRIPTION')}
          buttonText={i18n.t('LOCATION_SETTINGS_NOT_ENABLED.BUTTON')}
          onButtonPress={goToSettings}
          linkText={i18n.t('GLOBAL.CANCEL')}
          onLinkPress={close}
        />
      ),
    });
  }, [open, close]);

  // The function changes only with `open` and `close`, and `useNetwork` relies on that for its own
  // memo.
  return { openGeolocationDrawerOff };
};
