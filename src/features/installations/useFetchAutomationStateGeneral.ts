/*
 * Fetches the general state of one automation at once and then at an interval, as long as polling
 * applies. The interval doubles as the switch: it is undefined when polling is off, and both the
 * effect and `usePolling` go by it. The hook returns nothing.
 */
import { useEffect, useEffectEvent } from 'react';
import { useThunkDispatch } from '../../app/storeHooks';
import { POLLING } from '../../domain/enumerations/polling';
import { installationsAsync } from '../../operations/installations';
import { BVQDefines } from '../../platform/boardServices';
import { debug } from '../../platform/logger';
import { usePolling } from '../../ui';

const { AutomationClass } = BVQDefines;

/** Polls an automation's general state while `enabled`. Virtual automations have neither that nor a board class. */
export const useFetchAutomationStateGeneral = (automationId: number, boardClass?: number, enabled = false) => {
  const dispatch = useThunkDispatch();
  // The type check, unlike a truth test, would let a class numbered 0 pass.
  const hasState = typeof boardClass === 'number' && boardClass !== AutomationClass.IO;
  const interval = enabled && hasState ? POLLING.AUTOMATIONS_GENERAL_STATE_UPDATE_INTERVAL : undefined;

  // The class only serves the log message; the request carries the identifier alone.
  const fetchState = (id: number, ofClass: number = AutomationClass.UNKNOWN) => {
    debug({
      file: 'useFetchAutomationStateGeneral',
      functionName: 'fetchAutomationStateGeneral',
      message: `Fetching general state for automation: ${id} ${AutomationClass[ofClass]}`,
    });
    dispatch(installationsAsync.fetchAutomationStateGeneral({ automationId: id }));
  };

  // `fetchState` is new on every render. Listed as a dependency, it would make the effect fetch on
  // every render.
  const fetchAtOnce = useEffectEvent(fetchState);
  useEffect(() => {
    if (interval) fetchAtOnce(automationId, boardClass);
  }, [interval, automationId, boardClass]);

  usePolling(() => fetchState(automationId, boardClass), interval);
};
