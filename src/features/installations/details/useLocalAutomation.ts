import { useEffect, useRef } from 'react';
import { useSupportTab } from '../../../app/navigation/mainStackRoutes';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppStore } from '../../../app/storeHooks';
import { type ToastText, useHelperToast } from '../../../app/toasts';
import { abortAllRequests, getAutomationState, getAutomationStatus } from '../../../devicelibs';
import type { SiteDevice } from '../../../domain/records/installations';
import { i18n, verbatim } from '../../../i18n/i18n';
import { useLocalQiroKeyFunctions } from '../../../local/joining/useLocalQiroKeyFunctions';
import { technicianQiroKeyAsync } from '../../../local/qiroKey';
import type { ThunkError } from '../../../operations/returnError';
import { markConnected, selectBoard } from '../../../operations/roadTo';
import { BVQDefines } from '../../../platform/boardServices';
import { error } from '../../../platform/logger';
import { useBottomSheet, useLoader } from '../../../ui';
import { getIsFwAutomationInPrograss } from '../../firmware/firmwares.selectors';
import type { InstallationDetailsContext } from './details.types';

const FILE = 'installation-details.hook';

/** Connects to the boards of a local installation through the QIRO KEY, and joins the KEY's Wi-Fi first if needed. */
export const useLocalAutomation = ({ siteId, impersonificationUser, navigation }: InstallationDetailsContext) => {
  const { dispatch, getState } = useAppStore();
  const toasts = useHelperToast();
  const { setLoader } = useLoader();
  const { close } = useBottomSheet();
  const openSupportTab = useSupportTab();

  // The automation to open once the KEY is joined; without `device`, a new one is detected. It is kept in a ref because
  // joining may lead through the phone's settings, and cleared on unmount because a board may answer after that.
  const wanted = useRef<{ device?: SiteDevice }>(undefined);
  useEffect(
    () => () => {
      wanted.current = undefined;
    },
    [],
  );

  const showError = (subtitle?: ToastText) => {
    toasts.open({ type: 'error', title: 'GLOBAL.STATUS_ERROR', subtitle });
    return false;
  };

  const boardOf = ({ automationClass, automationBoardId, bvqAddress = 1 }: SiteDevice) => {
    if (automationClass && automationBoardId) return { automationClass, automationBoardId, bvqAddress };
    showError(i18n.t('INSTALLATION_DETAIL_PAGE.LOCAL_AUTOMATION_DATA_ERROR', { automationClass, automationBoardId }));
    return undefined;
  };

  /** Whether the board at the QIRO KEY is the automation's, and answers. */
  const checkLocalAutomation = async (device: SiteDevice) => {
    const board = boardOf(device);
    if (!board) return false;
    if (!selectBoard(device.id, board, { dispatch }))
      return showError('INSTALLATION_DETAIL_PAGE.AUTOMATION_ERROR_CONNECTION');

    const found = await getAutomationState(BVQDefines.StateCategoryId.INFORMATION);
    if (!found.Success) return showError('INSTALLATION_DETAIL_PAGE.LOCAL_AUTOMATION_NO_CONNECTION');
    if (found.BoardId !== board.automationBoardId || found.BoardClass !== board.automationClass)
      return showError('INSTALLATION_DETAIL_PAGE.LOCAL_AUTOMATION_MISMATCH');

    const statuses = await getAutomationStatus(device.id);
    if (!statuses.length) return showError('INSTALLATION_DETAIL_PAGE.AUTOMATION_ERROR_CONNECTION');
    markConnected(device.id, { dispatch, getState });
    return true;
  };

  const addAutomation = async () => {
    const model = await dispatch(technicianQiroKeyAsync.autodetectQiroKey()).unwrap();
    if (!wanted.current) return;
    setLoader(false);
    navigation.replace(MainStackScreen.RESULTS_STACK, {
      screen: ResultsStackScreen.RESULT_CONNECTION_PAIR_LOCAL_QIRO_KEY,
      params: { isNewInstallation: true, siteId, autodetected: !!model, model },
    });
  };

  const openAutomation = async (device: SiteDevice) => {
    if (!(await checkLocalAutomation(device)) || !wanted.current) return;
    setLoader(false);
    navigation.navigate(MainStackScreen.AUTOMATION_DETAILS, { deviceId: device.id, impersonificationUser });
  };

  const connectToAutomation = async () => {
    try {
      // A cancelled upload runs on without its drawer until the board has stopped it.
      if (getIsFwAutomationInPrograss(getState()))
        return toasts.open({ type: 'warning', title: 'GLOBAL.WARNING', subtitle: 'GLOBAL.STATES.FW_RUNNING' });
      abortAllRequests();
      if (wanted.current?.device) await openAutomation(wanted.current.device);
      else if (wanted.current) await addAutomation();
    } catch (failure) {
      error({ file: FILE, functionName: 'connectToAutomation' }, failure);
      const { code, message } = failure as ThunkError;
      // The text of error code 0 says that there is no error.
      if (code) toasts.openErrorToast(code, message);
      else showError(message === undefined ? undefined : verbatim(message));
    } finally {
      wanted.current = undefined;
      setLoader(false);
    }
  };

  const { connectToExistentQiroKeysOrOpenDrawer } = useLocalQiroKeyFunctions({
    onAssistancePress: openSupportTab,
    onStartActionAfterConnection: connectToAutomation,
  });

  return {
    /** Joins the KEY, then opens the automation or, without `device`, detects a new one. */
    connect: (device?: SiteDevice) => {
      wanted.current = { device };
      if (!settingsSelectors.isLocalConnection(getState()))
        return connectToExistentQiroKeysOrOpenDrawer(async () => {
          wanted.current = undefined;
        });
      setLoader(true);
      close();
      return connectToAutomation();
    },
    /** Selects the device's board in the board library. False when the device's record does not name its board. */
    lookAt: (device: SiteDevice) => {
      const board = boardOf(device);
      if (!board) return false;
      try {
        selectBoard(device.id, board, { dispatch });
      } catch (failure) {
        // The stored data of the automation can be shown without its board.
        error({ file: FILE, functionName: 'lookAt' }, failure);
      }
      return true;
    },
  };
};
