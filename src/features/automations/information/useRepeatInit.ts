/*
 * Decides whether an automation may be initialised again and, if so, returns a function that opens
 * a drawer to confirm it. Confirming runs `repeat`, which picks the request that fits the
 * automation's place in the device tree, shows a toast on failure and then fetches the details
 * again. The offer is withdrawn while this is going on.
 */
import { useState } from 'react';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { checkIfDeviceIsGateway, checkIfDeviceIsSubGateway } from '../../../domain/devices/deviceKinds';
import { configurationInError, configurationUnconfigured } from '../../../domain/devices/deviceStates';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { installationsSelectors } from '../../../domain/installations';
import { installationsAsync } from '../../../operations/installations';
import { useOneAtATime } from '../../../ui';
import { useDoInitGateway } from './useDoInitGateway';
import { useRepeatInitDrawer } from './useRepeatInitDrawer';

const { getDeviceById, getInstallationDeviceStatus, isReadOnlyMode } = installationsSelectors;

/** A function that offers to initialise an automation again; undefined unless that is needed and possible. */
export const useRepeatInit = (automationId: number, icon: string) => {
  const { dispatch, getState } = useAppStore();
  const { genericErrorToast } = useHelperToast();
  const runAlone = useOneAtATime();
  const { doInitAutomationGateway, doInitAutomationSubGateway, doInitVirtualAutomation } = useDoInitGateway();
  const [isUnderWay, setUnderWay] = useState(false);
  const isPossible = useAppSelector((state) => {
    // Without a status both values are undefined, and the missing `online` alone rules the offer
    // out.
    const { online, configured } = getInstallationDeviceStatus(state, automationId) ?? {};
    const isNeeded = configurationUnconfigured(configured) || configurationInError(configured);
    return !!online && isNeeded && !settingsSelectors.isOffline(state) && !isReadOnlyMode(state);
  });

  const initialise = async () => {
    // Not from the additional information, which may be missing while the automation is not configured.
    const { modelId, parentId } = getDeviceById(getState(), automationId) ?? {};
    // A virtual automation is initialised directly, so this comes before the search for a parent.
    if (modelId === GatewayModelID.VIRTUAL_DEVICE) return doInitVirtualAutomation(automationId, { Terminals: [] });

    const parent = parentId ? getDeviceById(getState(), parentId) : undefined;
    // The route depends on the parent. Automation 7 under sub-gateway 5 of gateway 2 is sent as
    // (2, 5, 7); directly under gateway 2 it is sent as (2, 7).
    if (parent && checkIfDeviceIsGateway(parent.categoryId)) await doInitAutomationGateway(parent.id, automationId);
    else if (parent?.parentId && checkIfDeviceIsSubGateway(parent.categoryId))
      await doInitAutomationSubGateway(parent.parentId, parent.id, automationId);
  };

  const repeat = async () => {
    setUnderWay(true);
    // The `catch` sits on this step alone, so the fetch and the reset below also run after a
    // failure. Otherwise `isUnderWay` would stay true and the offer would not come back.
    await initialise().catch(genericErrorToast);
    dispatch(installationsAsync.fetchAdditionalAutomationInfo(automationId));
    setUnderWay(false);
  };

  const offer = useRepeatInitDrawer(icon, () => runAlone(repeat));

  return isPossible && !isUnderWay ? offer : undefined;
};
