import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { isDangerousAutomationCommand } from '../../../domain/automations/commands';
import { isKDO24230 } from '../../../domain/devices/deviceKinds';
import { AutomationCommandsEnum } from '../../../domain/enumerations/automations';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { useConfirmation, useLoader, useOneAtATime } from '../../../ui';
import { getModelOfAutomation } from '../status/automationStatus.selectors';
import { useAutomationStatus } from '../status/useAutomationStatus';
import { commandListOf } from './commandList';

const { CONNECTED_AUTOMS_DISCOVER } = AutomationCommandsEnum;

/** The commands of an automation or, with `bvqItemId`, of one connected to it. They are read from the store. */
export const useDeviceCommands = (automationId: number, bvqItemId?: number) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const { open, openErrorToast } = useHelperToast();
  const confirm = useConfirmation();
  const runAlone = useOneAtATime();
  const stored = useAppSelector((state) => installationsSelectors.getAutomationCommands(state, automationId));
  const productName = useAppSelector((state) => getModelOfAutomation(state, automationId)?.productName);
  const { automation, isSearchingConnectedAutoms, needsToUpdateConnectedAutoms } = useAutomationStatus(automationId);
  const connected = automation?.connectedAutomations ?? [];

  const scanText = t('AUTOMATION_COMMANDS.MANUAL_SCAN_AUTOMATION');
  const scanEntry = {
    id: CONNECTED_AUTOMS_DISCOVER,
    description: isSearchingConnectedAutoms ? `${scanText} - ${t('TICKET_DETAIL.PROGRESS')}` : scanText,
  };
  const canScan = isKDO24230(automation?.modelId) && !bvqItemId;

  const commandsGroups: { name?: string; bvqItemId?: number }[] = [
    { name: automation?.modelName || productName || t('ADD_NEW_DEVICE_DRAWER.AUTOMATION') },
    ...connected.map((entry) => ({ name: entry.name, bvqItemId: entry.bvqItemId })),
  ];

  const send = async (commandId: number, isVirtualAutomation?: boolean) => {
    if (commandId === CONNECTED_AUTOMS_DISCOVER) {
      if (!isSearchingConnectedAutoms)
        await dispatch(installationsAsync.connectedAutomationsDiscover(automationId)).unwrap();
      return;
    }
    // Found by its `bvqItemId`, not by its place in the list: the numbers may have gaps.
    const target = bvqItemId ? connected.find((entry) => entry.bvqItemId === bvqItemId) : undefined;
    await dispatch(
      installationsAsync.executeAutomationCommand({
        automationId,
        commandId,
        isVirtualAutomation,
        connectedAutomationClass: target?.class,
        connectedAutomationBoardId: target?.boardId,
      }),
    ).unwrap();
  };

  const executeAutomationCommand = (commandId: number, isVirtualAutomation?: boolean) =>
    runAlone(async () => {
      setLoader(true);
      dispatch(installationsActions.clearAutomationCommandsError());
      try {
        await send(commandId, isVirtualAutomation);
        open({ type: 'success', title: 'AUTOMATION_COMMANDS.SUCCESS' });
      } catch (failure) {
        openErrorToast((failure as ThunkError).code, undefined, 'AUTOMATION_COMMANDS.ERROR');
      }
      setLoader(false);
    });

  return {
    commands: commandListOf(stored ?? [], bvqItemId, canScan ? scanEntry : undefined),
    commandsGroups,
    executeAutomationCommand,
    /** Runs a command. A dangerous one asks for confirmation first. */
    onCommandPress: (commandId: number, isVirtualAutomation?: boolean) => {
      const run = () => executeAutomationCommand(commandId, isVirtualAutomation);
      if (isDangerousAutomationCommand(commandId)) confirm(run);
      else run();
    },
    isRefreshingConnectedAutomations: !!isSearchingConnectedAutoms || !!needsToUpdateConnectedAutoms,
    refreshConnectingAutomations: () => executeAutomationCommand(CONNECTED_AUTOMS_DISCOVER),
  };
};
