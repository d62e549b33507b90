/*
 * Turns the polled autodiscover state into a text key and one delayed call of `onOver`. Nothing
 * starts before `isInitDone`. After that, a completed or failed search, or 30 seconds without
 * either, sets `isOver`, and `onOver` runs 2 seconds later. Neither flag is set back, so a later
 * state cannot reopen the search.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { AutodiscoverStates } from '../../../domain/enumerations/devices';
import { debug, warning } from '../../../platform/logger';

const file = 'gateway-wifi-connection';
const LONGEST_SEARCH = 30_000;
const TIME_TO_READ = 2000;

const log = (message: string) => debug({ file, functionName: '', message });

/** Follows an initialised gateway's search for automations. It also ends when the search fails or takes too long. */
export const useAutodetect = (isInitDone: boolean, state: AutodiscoverStates | undefined, onOver: () => void) => {
  const [isRunning, setRunning] = useState(false);
  const [isOver, setOver] = useState(false);
  // Lets the last timer call the newest `onOver` without being restarted when a render passes a
  // new function.
  const goOn = useEffectEvent(onOver);

  useEffect(() => {
    if (!isInitDone) return;
    if (state === AutodiscoverStates.AUTODISCOVER_RUNNING) {
      log('autodiscover is running!');
      setRunning(true);
    } else if (state === AutodiscoverStates.AUTODISCOVER_OK || state === AutodiscoverStates.AUTODISCOVER_FAILED) {
      log('autodiscover completed!');
      setOver(true);
    }
  }, [isInitDone, state]);

  useEffect(() => {
    // The limit counts from `isInitDone`, and a change to the running state does not extend it.
    // When the search ends earlier, the cleanup clears the timer.
    if (!isInitDone || isOver) return;
    const functionName = 'onGatewayInitSuccess';
    debug({ file, functionName, message: 'gateway init ok!' });
    const timer = setTimeout(() => {
      warning({ file, functionName, message: 'timeout waiting for autodetect elapsed!' });
      setOver(true);
    }, LONGEST_SEARCH);
    return () => clearTimeout(timer);
  }, [isInitDone, isOver]);

  useEffect(() => {
    if (!isOver) return;
    log('set timeout to go to success page!');
    const timer = setTimeout(() => goOn(), TIME_TO_READ);
    return () => clearTimeout(timer);
  }, [isOver]);

  if (isOver) return 'CONFIGURATION_DEVICE.LOADING_SCAN.AUTODETECT_COMPLETED';
  return isRunning
    ? 'CONFIGURATION_DEVICE.LOADING_SCAN.AUTODETECT_IN_PROGRESS'
    : 'CONFIGURATION_DEVICE.LOADING_SCAN.WAIT_FOR_AUTODETECT';
};
