/*
 * Follows a board's update flag as it rises and falls. When it rises, a refresh is marked as
 * pending and, on site, the fetch of the list starts at once. When it falls, the outstanding data
 * is fetched, the mark is cleared and a toast reports the outcome. The mark belongs to the live
 * status that is passed in, so other code holding that object sees it too.
 */
import { isRejectedWithValue } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { isKDO24230 } from '../../../domain/devices/deviceKinds';
import { installationsActions } from '../../../domain/installations';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { info } from '../../../platform/logger';
import type { LiveAutomation } from './useAutomationStatus';

const log = (message: string) =>
  info({ file: 'automation-status', functionName: 'refreshConnectedAutomationsList', message });

/**
 * A board sets `needsToUpdateConnectedAutoms` while its list of connected automations changes. When it clears the flag,
 * this hook fetches the list and the commands again.
 */
export const useConnectedAutomationsRefresh = (automationId: number, live: LiveAutomation, isFocused: boolean) => {
  const dispatch = useThunkDispatch();
  const { isTechnician } = useRoleProvider();
  const { open, openErrorToast } = useHelperToast({ comesByItself: true });
  const { automation, installation, needsToUpdateConnectedAutoms, needToRefreshSiteRef, setNeedToRefreshSite } = live;
  const hasConnectedAutomations = isKDO24230(automation?.modelId);
  // Keeps the request begun by markPending, so that fetchAnew can wait for that one instead of
  // sending another. As a ref it outlasts renders without causing any.
  const listOnSite = useRef<Promise<unknown>>(undefined);

  const markPending = async () => {
    // Set before the await, because the board may clear its flag in the meantime.
    setNeedToRefreshSite(true);
    // On site, the list is part of the board's information.
    if (installation?.isLocal) {
      listOnSite.current = dispatch(installationsAsync.fetchAdditionalAutomationInfo(automationId));
      await listOnSite.current;
    }
    log('Need to update connected automations');
  };

  const fetchAnew = async () => {
    // The elements are evaluated in order, so the commands are requested only once the list is
    // there. On site the first outcome is that of the request already under way; otherwise the
    // list comes with the installations.
    const outcomes = [
      installation?.isLocal
        ? await listOnSite.current
        : await dispatch(installationsAsync.fetchInstallations(isTechnician)),
      await dispatch(installationsAsync.fetchAutomationCommands(automationId)),
    ];
    // A rejected thunk resolves to an action instead of throwing, so this line is also reached
    // after a failure and the refresh does not stay pending.
    setNeedToRefreshSite(false);
    dispatch(installationsActions.connectedAutomationsDiscoverCompleted());

    // The first failure wins, the list before the commands, so there is one toast at most.
    const failure = outcomes.find((outcome) => isRejectedWithValue(outcome))?.payload as ThunkError | undefined;
    if (failure) return openErrorToast(failure.code, undefined, 'AUTOMATION_COMMANDS.ERROR');
    open({ type: 'success', title: 'AUTOMATION_COMMANDS.MANUAL_SCAN_AUTOMATION_OK' });
    log('Get connected automations completed');
  };

  // An effect event sees the latest installation, role and toasts without their being
  // dependencies, so a change in them does not run the effect again.
  const refreshConnectedAutomationsList = useEffectEvent((isFlagRaised: boolean) => {
    // Read from the ref, which is already right before the next render.
    const isPending = needToRefreshSiteRef.current;
    if (isFlagRaised) {
      // The same raised flag is seen again when the screen regains focus, and must not start a
      // second fetch.
      if (!isPending) markPending();
    } else if (isPending) fetchAnew();
    else {
      // The flag is down and no rise was noted, so there is nothing to fetch and the discovery is
      // only marked as completed.
      log('No need to update reset connectedAutomationsDiscoverCompleted!');
      dispatch(installationsActions.connectedAutomationsDiscoverCompleted());
    }
  });

  useEffect(() => {
    // An undefined flag means that the board has not reported one yet. Passed on, it would be
    // taken for a cleared flag and complete the discovery too early.
    if (isFocused && hasConnectedAutomations && needsToUpdateConnectedAutoms !== undefined)
      refreshConnectedAutomationsList(needsToUpdateConnectedAutoms);
  }, [isFocused, hasConnectedAutomations, needsToUpdateConnectedAutoms]);
};
