/*
 * Builds the press handlers of the setup cards, keyed by card. A card whose screen reads from the
 * store goes through `readFirst`, which waits for a fetch and then either navigates or shows an
 * error toast. Other cards navigate at once, open a backup drawer or hand over to the firmware
 * hook. The password card has its own path, because it combines the answer of a read with values
 * from the store. State read with `getState` is that of the moment of the press, while the
 * selected device and installation come from the last render.
 */
import { TimersStackScreen } from '../../../app/navigation/featureRoutes';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { isKDO24230 } from '../../../domain/devices/deviceKinds';
import { AutomationFeaturesEnum as Feature } from '../../../domain/enumerations/automations';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { Customer } from '../../../domain/records/people';
import { technicianQiroKeyAsync } from '../../../local/qiroKey';
import { installationsAsync } from '../../../operations/installations';
import type { Dispatched } from '../../../operations/operation';
import type { ThunkError } from '../../../operations/returnError';
import { getShowBackupInfo } from '../../backups/backupConfiguration.selectors';
import { useBackupConfigurationDrawers } from '../../backups/configurations/useBackupConfigurationDrawers';
import { leadingZeros } from '../password/boardPassword';
import { useAutomationPassword } from '../password/useAutomationPassword';
import { getInstallationOfAutomation, getModelOfAutomation } from '../status/automationStatus.selectors';
import type { CardId } from './setupCards';
import { useOpenFirmwareUpdate } from './useOpenFirmwareUpdate';

/** What a press on each card does. Most screens only show data from the store, so their cards fetch it first. */
export const useSetupCardActions = (
  deviceId: number,
  navigation: MainStackNavigation,
  impersonificationUser?: Customer,
): Record<CardId, () => void> => {
  const { dispatch, getState } = useAppStore();
  const { openErrorToast } = useHelperToast();
  const { selectedDevice } = useInstallation(deviceId);
  const selectedInstallation = useAppSelector((state) => getInstallationOfAutomation(state, deviceId));
  const { readPassword } = useAutomationPassword(deviceId);
  const openFirmwareUpdate = useOpenFirmwareUpdate(deviceId, navigation);
  // `useBackupConfigurationDrawers` also fetches the automation's features for the whole screen.
  const backups = useBackupConfigurationDrawers({ deviceId, navigation, impersonificationUser });

  const { navigate } = navigation;
  const automationId = deviceId;
  // Spread into the params of several screens, so that the customer on whose behalf the user works
  // goes along with the device.
  const onBehalf = { deviceId, impersonificationUser };

  // The failure is optional because the password card takes it from the store, where there may be
  // none. The toast then gets an undefined code along with the general message key.
  const tellFailure = (failure?: ThunkError) => openErrorToast(failure?.code, undefined, 'AUTOMATION_COMMANDS.ERROR');

  // `goOn` and `tellFailure` are the two arguments of one `then`, so exactly one of them runs.
  // With a `catch` after the `then`, an error thrown while navigating would also be reported as a
  // failed read.
  const readFirst = (read: Dispatched, goOn: () => void) => read.unwrap().then(goOn, tellFailure);

  const readSettings = () => dispatch(technicianQiroKeyAsync.fetchAutomationSettings({ automationId }));

  const managePassword = async () => {
    // The read may resolve to nothing. The empty object then leaves both answers undefined, which
    // leads to the failure branch below.
    const { localResponse, connectedResponse } = (await readPassword()) ?? {};
    // One answer is enough to go on. The reason for having neither is in the store rather than in
    // a rejection, so it is selected here, after the read has ended.
    if (!localResponse && !connectedResponse)
      return tellFailure(installationsSelectors.getReadWriteAutomationPasswordError(getState()));

    // Selected after the read instead of during render, so the size is the one the store holds
    // now. It sets how far a local password is padded with leading zeros, which a number cannot
    // carry itself.
    const size = installationsSelectors.getAutomationPasswordSize(getState(), deviceId);
    navigate(MainStackScreen.MANAGE_PASSWORD_AUTOMATION, {
      ...onBehalf,
      initialActivePasswordState: connectedResponse
        ? !!connectedResponse.enabled && !!connectedResponse.supported
        : !!localResponse?.Data?.Enabled,
      // While its protection is off, a board reports a number that is no password. Passing it on would disable Save.
      initialPasswordState: localResponse?.Data?.Enabled ? leadingZeros(localResponse.Data.Password, size) : undefined,
    });
  };

  // The return type is a `Record` over `CardId`, so a new card does not compile until it has an
  // entry here.
  return {
    [Feature.QUICK_SETUP]: () => {
      // The settings are not fetched without a selected device and a known board, and the press
      // then does nothing. The board is looked up at the press, so one that arrived after the last
      // render counts.
      if (!selectedDevice || !getModelOfAutomation(getState(), deviceId)?.boardId) return;
      readFirst(readSettings(), () =>
        navigate(MainStackScreen.QUICK_SETUP, { automationId, isNewInstallation: false }),
      );
    },
    [Feature.SETTINGS]: () => {
      if (selectedDevice) readFirst(readSettings(), () => navigate(MainStackScreen.CONFIG_AUTOMATION_PARAMS, onBehalf));
    },
    [Feature.BOARDUSERS]: () => {
      // The selection is shared state that outlives the screen. Both parts are cleared before
      // navigating, or the list would open with the group and transmitter of an earlier visit.
      dispatch(installationsActions.setSelectedTransmitterGroup(undefined));
      dispatch(installationsActions.clearSelectedTransmitter());
      navigate(MainStackScreen.TRANSMITTER_LIST, onBehalf);
    },
    [Feature.COMMANDS]: () =>
      readFirst(dispatch(installationsAsync.fetchAutomationCommands(deviceId)), () => {
        // The model decides between two command screens, but the fetch before it is the same for
        // both.
        if (isKDO24230(selectedDevice?.ModelId)) navigate(MainStackScreen.AUTOMATION_COMMANDS_KDO, { deviceId });
        else navigate(MainStackScreen.AUTOMATION_COMMANDS, { deviceId });
      }),
    [Feature.SAFETY_INPUTS]: () =>
      readFirst(dispatch(installationsAsync.fetchAutomationSafetyInputs(deviceId)), () =>
        navigate(MainStackScreen.AUTOMATION_SAFETY_INPUTS, { deviceId }),
      ),
    [Feature.ERROR_LIST]: () =>
      readFirst(dispatch(installationsAsync.fetchAutomationErrorsList({ automationId })), () =>
        navigate(MainStackScreen.ERRORS_LIST_AUTOMATION, { deviceId }),
      ),
    [Feature.CLOUD]: () => {
      // The screen needs the id of the installation, so the press does nothing until the store has
      // one for this automation.
      if (!selectedInstallation) return;
      const siteId = selectedInstallation.id;
      navigate(MainStackScreen.STATE_CLOUD_OPERATION, { ...onBehalf, siteId, taskRunningOnly: false });
    },
    [Feature.TIMERS]: () => {
      if (!selectedDevice) return;
      navigate(MainStackScreen.TIMERS_STACK, { screen: TimersStackScreen.TIMERS_CONFIGURE, params: { automationId } });
    },
    [Feature.FIRMWARE_UPDATE]: openFirmwareUpdate,
    [Feature.PASSWORD]: managePassword,
    [Feature.BACKUP]: () => {
      // Checked at each press, so a change in the store decides the next press without a new
      // render.
      if (getShowBackupInfo(getState())) backups.openInfoBackupDrawer();
      else backups.openActionsBackupDrawer();
    },
  };
};
