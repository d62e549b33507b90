/*
 * Opens a locked sheet when an automation is offline and closes it once the automation answers
 * again. A round reads the last status from the store, confirms an offline one with a new request,
 * and compares the outcome with the sheet now shown. The outcome has three values: offline opens
 * the sheet, online closes it, and unknown changes nothing.
 */
import { isRejected } from '@reduxjs/toolkit';
import { useRef } from 'react';
import { useAppStore } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import type { Customer } from '../../../domain/records/people';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import { BOTTOM_SHEET_ID, GenericDrawer, useBottomSheet, useIsOpen, useLoader, usePolling } from '../../../ui';
import { getIsFwAutomationInPrograss } from '../../firmware/firmwares.selectors';
import { useBackToInstallation } from '../../installations/details/useBackToInstallation';
import { getIsAutomationOffline, getIsOutOfReach } from '../status/automationStatus.selectors';
import { canAskStatus } from './useAutomationUpdates';

const WATCH_INTERVAL = 5000;

/** Covers all screens of an automation with a locked drawer while the automation is offline. */
export const useCheckAutomationStatus = (deviceId: number, siteId?: number, impersonificationUser?: Customer) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const sheet = useBottomSheet();
  const backToInstallation = useBackToInstallation({ siteId, impersonificationUser });

  const tellOffline = () => {
    // Clears the loader so that it does not cover the button, which is the way out of a locked
    // sheet.
    setLoader(false);
    sheet.open({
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

  /** Whether the automation is still offline. Undefined when that can't be found out now. */
  const askAgain = async () => {
    if (canAskStatus(getState(), deviceId)) {
      const outcome = await dispatch(installationsAsync.fetchAllStatesForAllInstallations([deviceId]));
      // The state is read again after the wait, because the one from before the request holds the
      // old status.
      return isRejected(outcome) ? undefined : getIsAutomationOffline(getState(), deviceId);
    }
    // `|| undefined` turns false into unknown: being within reach does not prove that the
    // automation is online, and false would close the sheet.
    return getIsOutOfReach(getState(), deviceId) || undefined;
  };

  const isOpen = useIsOpen();
  // Makes a round return at once while an earlier one still waits for its answer.
  const isAsking = useRef(false);

  usePolling(async () => {
    const state = getState();
    if (isAsking.current || installationsSelectors.isReadOnlyMode(state) || getIsFwAutomationInPrograss(state)) return;
    // The last status may be an old one that was missed, because some screens pause the polling.
    isAsking.current = true;
    const isOffline = getIsAutomationOffline(state, deviceId) && (await askAgain());
    isAsking.current = false;
    // The request may outlast the screen, so this is checked after the wait.
    if (!isOpen.current) return;

    // Comparing the identifier keeps a repeated offline result from reopening the sheet, and an
    // online one from closing a different sheet.
    const isTold = sheet.id === BOTTOM_SHEET_ID.AUTOMATION_OFFLINE;
    if (isOffline && !isTold) tellOffline();
    else if (isOffline === false && isTold) sheet.close();
  }, WATCH_INTERVAL);
};
