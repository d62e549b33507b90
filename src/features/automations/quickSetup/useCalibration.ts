import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { RootState } from '../../../app/store';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { AutomationCommandsEnum } from '../../../domain/enumerations/automations';
import { installationsSelectors } from '../../../domain/installations';
import { installationsAsync } from '../../../operations/installations';
import { BVQDefines } from '../../../platform/boardServices';
import { debug } from '../../../platform/logger';
import { useOneAtATime } from '../../../ui';

export type CalibrationStep = 'stopped' | 'started' | 'in-progress' | 'success' | 'error';

const { UNKNOWN, CALIBRATING, TO_CALIBRATE } = BVQDefines.AutomationStateId;

/** The time within which the board must report that it is calibrating */
const START_TIMEOUT = 10_000;

const log = (functionName: string) => debug({ file: 'quick-setup-cmd', functionName });

/** Undefined while the board is offline: then its state says nothing about the calibration. */
const getReportedState = (state: RootState, deviceId: number) => {
  const status = installationsSelectors.getInstallationDeviceStatus(state, deviceId);
  const reported = status?.online === false ? undefined : status?.state?.state;
  return reported === UNKNOWN ? undefined : (reported ?? undefined);
};

/** Runs a calibration and follows the polled state. The wizard owns this hook, so the calibration outlasts its page. */
export const useCalibration = (deviceId: number) => {
  const { dispatch, getState } = useAppStore();
  const [calibrationStep, setCalibrationStep] = useState<CalibrationStep>('stopped');
  const reported = useAppSelector((state) => getReportedState(state, deviceId));
  const wasCalibrating = useRef(false);
  const isStopRequested = useRef(false);
  const isStopAccepted = useRef(false);
  const isStarted = useRef(false);
  const startTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stopOnce = useOneAtATime();

  useEffect(() => () => clearTimeout(startTimer.current), []);

  const moveTo = (step: CalibrationStep) => {
    log('stopCalibrationStartTimeoutTimer');
    clearTimeout(startTimer.current);
    isStarted.current = step === 'in-progress';
    setCalibrationStep(step);
  };

  const follow = useEffectEvent((state: number) => {
    const isCalibrating = state === CALIBRATING;
    if (isCalibrating === wasCalibrating.current) return;
    wasCalibrating.current = isCalibrating;
    if (isCalibrating) moveTo('in-progress');
    // After a stop, the answer to the stop command decides on the step.
    else if (!isStopRequested.current) moveTo(state === TO_CALIBRATE ? 'error' : 'success');
    // A late poll has shown the stopped calibration as running once more.
    else if (isStopAccepted.current) moveTo('stopped');
  });
  useEffect(() => {
    if (reported !== undefined) follow(reported);
  }, [reported]);

  const send = (commandId: number) =>
    dispatch(installationsAsync.executeAutomationCommand({ automationId: deviceId, commandId })).unwrap();

  const start = (commandId: number) => {
    if (isStarted.current) return;
    isStarted.current = true;
    isStopRequested.current = false;
    isStopAccepted.current = false;
    // The polls may still report the end of an earlier, stopped calibration: it must not count as this one's result.
    wasCalibrating.current = false;
    setCalibrationStep('started');

    log('startCalibrationStartTimeoutTimer');
    startTimer.current = setTimeout(() => {
      // After a quick stop and start, the polled state may not have changed at all.
      wasCalibrating.current = getReportedState(getState(), deviceId) === CALIBRATING;
      moveTo(wasCalibrating.current ? 'in-progress' : 'error');
    }, START_TIMEOUT);
    send(commandId).catch(() => moveTo('error'));
  };

  const stop = () =>
    stopOnce(() => {
      isStopRequested.current = true;
      return send(AutomationCommandsEnum.STOP).then(
        () => {
          isStopAccepted.current = true;
          moveTo('stopped');
        },
        () => moveTo('error'),
      );
    });

  return { calibrationStep, start, stop };
};

export type Calibration = ReturnType<typeof useCalibration>;
