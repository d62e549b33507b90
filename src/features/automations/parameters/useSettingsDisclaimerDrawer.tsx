/*
 * Opens a locked warning sheet for a technician who is not in read-only mode, once the screen
 * allows it. The button silences it for as long as the component stays mounted, by way of a ref;
 * the link stores a flag for this device, which is checked before the sheet is opened again.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, GenericDrawer, useBottomSheet } from '../../../ui';
import { useReadOnlyModeAutomation } from '../status/useReadOnlyModeAutomation';
import { usePersistentDeviceFlags } from './usePersistentDeviceFlags';

export enum SettingsDisclaimerType {
  SETTINGS = 0,
  QUICK_SETUP = 1,
}

/**
 * Each type has its own flag, so hiding one disclaimer for good leaves the other in place.
 */
const FLAGS = {
  [SettingsDisclaimerType.SETTINGS]: 'showSettingsDisclaimer',
  [SettingsDisclaimerType.QUICK_SETUP]: 'showQuickSetupDisclaimer',
} as const;

/** Reminds a technician of their responsibility before they change any setting. */
export const useSettingsDisclaimerDrawer = (deviceId: number, type: SettingsDisclaimerType, mayShow = true) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { isTechnician } = useRoleProvider();
  const { isReadOnlyModeAutomation } = useReadOnlyModeAutomation();
  const { getPersistentDeviceFlags: flags, setPersistentDeviceFlags } = usePersistentDeviceFlags(deviceId);
  const isAcknowledged = useRef(false);

  // As an effect event this sees the latest role, mode and flags without being a dependency, so a
  // change in one of them does not open the sheet by itself.
  const showIfWanted = useEffectEvent(() => {
    // Just an explicit false hides the sheet; with no stored flags it is shown.
    if (!isTechnician || isReadOnlyModeAutomation || isAcknowledged.current || flags?.[FLAGS[type]] === false) return;
    open({
      id: BOTTOM_SHEET_ID.DISCLAIMER_DRAWER,
      locked: true,
      content: (
        <GenericDrawer
          circleIcon={{ name: 'warning-icon' }}
          title={t('DISCLAIMER.TITLE')}
          description={t('DISCLAIMER.DESCRIPTION_SETTINGS')}
          buttonText={t('GLOBAL.OK_UNDERSTOOD')}
          onButtonPress={() => {
            isAcknowledged.current = true;
            close();
          }}
          linkText={t('GLOBAL.DONT_SHOW_AGAIN')}
          onLinkPress={() => {
            // The other flags are passed along, so that a choice made for the other disclaimer is
            // sent with this one.
            setPersistentDeviceFlags({ ...flags, [FLAGS[type]]: false });
            close();
          }}
        />
      ),
    });
  });

  useEffect(() => {
    if (mayShow) showIfWanted();
  }, [mayShow]);
};
