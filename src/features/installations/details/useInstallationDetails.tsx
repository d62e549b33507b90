/*
 * Gathers the handlers and data that an installation's screen needs, by wiring narrower hooks
 * together: the user card, the local connection, the device press, the menu and the add-device
 * drawer. The screen's context goes to several of them unchanged, and handlers made here are
 * passed into the menu's configuration. Most menu actions close the bottom sheet before they
 * navigate, since the sheet does not close by itself after a press. Refreshing dispatches three
 * fetches side by side and reports at most one failure.
 */
import { isRejected } from '@reduxjs/toolkit';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { isMarked } from '../../../domain/installations/offlineMarks';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { useLocalDataSyncCommands } from '../../../operations/sync/LocalDataSyncProvider';
import { BOTTOM_SHEET_ID, GenericInfoDrawer, useBottomSheet } from '../../../ui';
import { useAddNewDeviceDrawer } from '../../gateways/addDevice/useAddNewDeviceDrawer';
import { ticketsAsync } from '../../support';
import { useTicket } from '../../support/useTicket';
import { DeleteInstallationAndDevices, DeviceToDelete } from '../DeleteInstallationAndDevices';
import { useOpenScenarios } from '../useOpenScenarios';
import type { InstallationDetailsContext } from './details.types';
import { useCloudFailures } from './useCloudFailures';
import { useDevicePress } from './useDevicePress';
import { useDrawersListPressable } from './useDrawersListPressable';
import { useInstallationDetailsConfig } from './useInstallationDetailsConfig';
import { useLocalAutomation } from './useLocalAutomation';
import { useUserCard } from './useUserCard';

/** What the presses on an installation's screen do. */
export const useInstallationDetails = (params: InstallationDetailsContext) => {
  const { siteId, impersonificationUser, navigation } = params;
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { isTechnician } = useRoleProvider();
  const { open, close } = useBottomSheet();
  const { onOpenDrawer } = useDrawersListPressable();
  const { onAskSupportPress } = useTicket({ navigation });
  const { openAddDeviceDrawer } = useAddNewDeviceDrawer({
    deviceId: siteId,
    isInstallation: true,
    navigation,
    impersonificationUser,
  });
  const { tellFailure } = useCloudFailures(navigation);
  const openScenarios = useOpenScenarios(navigation);
  const { checkOnRestartLocalDataSyncProcess } = useLocalDataSyncCommands();
  const { installation, userInfo, details, onUserCardAction } = useUserCard(params);
  const localAutomation = useLocalAutomation(params);
  // The card press and the add button share this one `localAutomation`, and with it the record of
  // which automation is wanted. A second call of `useLocalAutomation` would keep a separate
  // record.
  const onCardPress = useDevicePress(params, localAutomation);

  // Serves both the menu's edit entry and the time zone warning, so the sheet that is open may be
  // either of the two.
  const onModifyPress = () => {
    close();
    // If the installation already has changes to upload, saving the form starts the upload.
    const upload = (isSaved: boolean) => isSaved && checkOnRestartLocalDataSyncProcess(installation);
    // `onSaveResult` stays undefined for an installation without an offline mark, so saving the
    // form then triggers no upload from here. With a mark, a save that reports false does not
    // start one either.
    navigation.navigate(MainStackScreen.MODIFY_INSTALLATION, {
      siteId,
      onSaveResult: isMarked(installation) ? upload : undefined,
    });
  };

  // Opened from the menu, this content uses the same bottom sheet. `customAction` leads to the
  // result screen and passes the name along, with an empty text when the installation is not
  // loaded.
  const openDeleteInstallationDrawer = () =>
    open({
      id: BOTTOM_SHEET_ID.DELETE_INSTALLATION_AND_DEVICES,
      content: (
        <DeleteInstallationAndDevices
          deviceId={siteId}
          deviceType={DeviceToDelete.INSTALLATION}
          closeAction={close}
          customAction={async () =>
            navigation.navigate(MainStackScreen.RESULTS_STACK, {
              screen: ResultsStackScreen.DELETE_INSTALLATION_RESULT,
              params: { siteId, installationName: installation?.name ?? '' },
            })
          }
        />
      ),
    });

  // The transfer entry runs the user card's own action, so the menu and the card lead to the same
  // place for the installation's current state.
  const { installationDetailDrawerData } = useInstallationDetailsConfig(siteId, {
    onModifyPress,
    onTransferPress: onUserCardAction,
    onAskSupportPress,
    onRequestHistoryPress: () => {
      close();
      const screen = TicketsStackScreen.REQUEST_HISTORY;
      navigation.navigate(MainStackScreen.TICKETS_STACK, { screen, params: { siteId } });
    },
    onScenariosPress: () => {
      close();
      // The user is undefined unless the screen was opened on behalf of someone else.
      openScenarios({ userId: impersonificationUser?.id, siteId });
    },
    openDeleteInstallationDrawer,
  });

  // The sheet is locked because both ways out are meant to be explicit: the button leads to the
  // edit form, where the time zone can be set, and the link closes the sheet and leaves the
  // screen.
  const openNeedToSetTimezoneDrawer = () =>
    open({
      id: BOTTOM_SHEET_ID.TIMEZONE_NOT_SET,
      locked: true,
      content: (
        <GenericInfoDrawer
          title={t('GLOBAL.WARNING')}
          description={t('GLOBAL.TIMEZONE_MANDATORY_WARNING')}
          icon="warning-icon"
          buttonText={t('GLOBAL.SET_TIMEZONE')}
          onCloseAction={onModifyPress}
          buttonLinkText={t('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.BUTTON_INSTALLATION')}
          onPressButtonLink={() => {
            close();
            navigation.goBack();
          }}
        />
      ),
    });

  // Being local is checked first, so a local installation is never asked for a time zone here.
  // `connect` without a device detects a new automation. A cloud installation without a time zone
  // gets the warning, and the rest, including one that is not loaded yet, get the add-device
  // drawer.
  const onAddButtonPress = () => {
    if (installation?.isLocal) localAutomation.connect();
    else if (installation && !installation.timezone) openNeedToSetTimezoneDrawer();
    else openAddDeviceDrawer();
  };

  // A dispatched async thunk resolves even when its request fails, with a rejected action as the
  // outcome. `Promise.all` therefore waits for all three, and a failed ticket fetch does not cut
  // the others short.
  const onRefresh = async () => {
    const outcomes = await Promise.all([
      dispatch(installationsAsync.fetchInstallations(isTechnician)),
      dispatch(ticketsAsync.fetchTickets()),
      dispatch(installationsAsync.fetchPendingTransferInstallation()),
    ]);
    // `find` follows the order of the array, not the order in which the requests finish: if the
    // tickets and the pending transfer both fail, the tickets' failure is the one shown.
    const failure = outcomes.find(isRejected);
    if (failure) tellFailure(failure.payload as ThunkError);
  };

  return {
    installation,
    userInfo,
    details,
    onUserCardAction,
    onCardPress,
    onAddButtonPress,
    // The entries are handed over at the moment of the press, so the menu opens with the texts and
    // disabled flags of the latest render.
    onOpenDrawer: () => onOpenDrawer(installationDetailDrawerData),
    onRefresh,
    openNeedToSetTimezoneDrawer,
  };
};
