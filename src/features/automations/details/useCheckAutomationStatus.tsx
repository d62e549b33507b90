import { useAppStore } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import type { Customer } from '../../../domain/records/people';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, GenericDrawer, useBottomSheet, useLoader, usePolling } from '../../../ui';
import { useBackToInstallation } from '../../installations/details/useBackToInstallation';
import { getIsAutomationOffline } from '../status/automationStatus.selectors';

const WATCH_INTERVAL = 5000;

/** Covers all screens of an automation with a locked drawer while the automation is offline. */
export const useCheckAutomationStatus = (deviceId: number, siteId?: number, impersonificationUser?: Customer) => {
  const { t } = useTranslation();
  const { getState } = useAppStore();
  const { setLoader } = useLoader();
  const { open, close, id: shownDrawer } = useBottomSheet();
  const backToInstallation = useBackToInstallation({ siteId, impersonificationUser });
  const isTold = shownDrawer === BOTTOM_SHEET_ID.AUTOMATION_OFFLINE;

  const tellOffline = () => {
    setLoader(false);
    open({
      id: BOTTOM_SHEET_ID.AUTOMATION_OFFLINE,
      locked: true,
      content: (
        <GenericDrawer
          circleIcon={{ name: 'error-icon' }}
          title={t('GLOBAL.WARNING')}
          description={t('AUTOMATION_OFFLINE_DRAWER.TITLE')}
          subDescription={t('AUTOMATION_OFFLINE_DRAWER.DESCRIPTION')}
          buttonText={t('AUTOMATION_OFFLINE_DRAWER.BUTTON')}
          onButtonPress={backToInstallation}
        />
      ),
    });
  };

  usePolling(() => {
    if (installationsSelectors.isReadOnlyMode(getState())) return;
    const isOffline = getIsAutomationOffline(getState(), deviceId);
    if (isOffline && !isTold) tellOffline();
    else if (!isOffline && isTold) close();
  }, WATCH_INTERVAL);
};
