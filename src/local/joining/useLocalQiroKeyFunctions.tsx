import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { getUserInfo } from '../../account/auth.selectors';
import { useNetwork } from '../../app/network';
import { useAppProvider } from '../../app/providers/AppProvider';
import { useAppStore } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { i18n } from '../../i18n/i18n';
import { error } from '../../platform/logger';
import { isAppComingToForeground } from '../../platform/phone';
import { openWifiSettings } from '../../platform/settingsPages';
import { BOTTOM_SHEET_ID, useBottomSheet, useLatest, useLoader } from '../../ui';
import { getKnownSsids, getLocalQiroKeys } from '../qiroKey/qiroKey.selectors';
import { isWrongPassword, joinFailureToast } from './joinFailure';
import { KeyGatewayList } from './KeyGatewayList';
import { NewQiroKey } from './NewQiroKey';

interface Actions {
  onAssistancePress: () => void;
  /** Runs when the phone is connected to a KEY. It has to report its own failures. */
  onStartActionAfterConnection: () => Promise<void>;
}

/** Connects the phone to a QIRO KEY: a known one, or a new one that the user joins in the phone's settings. */
export const useLocalQiroKeyFunctions = (actions: Actions) => {
  const { getState } = useAppStore();
  const { prevAppState, currentAppState, isLocalConnection, resetAppStates } = useAppProvider();
  const { connectToProtectedSSID, forceWifiUsageWithOptions } = useNetwork();
  const { setLoader } = useLoader();
  const toasts = useHelperToast();
  const sheet = useBottomSheet();
  const wentToSettings = useRef(false);

  // The sheets keep the callbacks from the render in which they were opened.
  const latest = useLatest(actions);

  const clearVariables = useCallback(() => {
    setLoader(false);
    resetAppStates();
    wentToSettings.current = false;
  }, [setLoader, resetAppStates]);
  useEffect(() => clearVariables, [clearVariables]);

  const joinKnownKey = async (ssid: string, onFailure: () => Promise<void>) => {
    const password: string | undefined = getLocalQiroKeys(getState())[ssid]?.password;
    setLoader(true);
    try {
      await connectToProtectedSSID(ssid, password);
      await latest.current.onStartActionAfterConnection();
    } catch (failure) {
      if (password && isWrongPassword(failure)) toasts.open(joinFailureToast(ssid));
      await onFailure();
    } finally {
      clearVariables();
    }
  };

  const offerNewKey = () => {
    const goToSettings = () => {
      sheet.close();
      wentToSettings.current = true;
      return openWifiSettings();
    };
    sheet.open({
      id: BOTTOM_SHEET_ID.NEW_QIRO_KEY,
      content: (
        <NewQiroKey
          onAbortPress={sheet.close}
          onSettingsPress={goToSettings}
          onSupportPress={() => latest.current.onAssistancePress()}
        />
      ),
    });
  };

  const connectToExistentQiroKeysOrOpenDrawer = async (onFailure: () => Promise<void>) => {
    if (!getUserInfo(getState())) return;
    if (!getKnownSsids(getState()).length) return offerNewKey();

    // If the phone's location is off, joining has replaced the list by another sheet, which must stay open.
    const closeList = () => {
      if (sheet.id === BOTTOM_SHEET_ID.QIRO_KEY_LIST) sheet.close();
    };
    sheet.open({
      id: BOTTOM_SHEET_ID.QIRO_KEY_LIST,
      title: i18n.t('CONFIGURATION_DEVICE.CHOOSE_CONNECTION_DRAWER.TITLE_QIRO_KEY'),
      content: (
        <KeyGatewayList
          onAbortPress={closeList}
          onLinkPress={offerNewKey}
          onConnectPress={(ssid) => joinKnownKey(ssid, onFailure)}
        />
      ),
    });
  };

  const returnedFromSettings = isAppComingToForeground(prevAppState, currentAppState) && isLocalConnection;

  const goOnAfterSettings = useEffectEvent(async () => {
    // Reset at once: a second return to the app must not start the action again while it runs.
    wentToSettings.current = false;
    setLoader(true);
    try {
      await forceWifiUsageWithOptions(true);
      await actions.onStartActionAfterConnection();
    } catch (failure) {
      error({ file: 'use-local-qiro-key-functions', functionName: 'goOnAfterSettings' }, failure);
    } finally {
      clearVariables();
    }
  });
  useEffect(() => {
    if (returnedFromSettings && wentToSettings.current) goOnAfterSettings();
  }, [returnedFromSettings]);

  return { connectToExistentQiroKeysOrOpenDrawer, returnedFromSettings, clearVariables, forceWifiUsageWithOptions };
};
