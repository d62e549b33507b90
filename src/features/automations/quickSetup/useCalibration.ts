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

/** The board has this long to report that it is calibrating. */
const START_TIMEOUT = 10_000;

const log = (functionName: string) => debug({ file: 'quick-setup-cmd', functionName });

/** Absent while contact is lost, which tells nothing of how the calibration goes. */
const getReportedState = (state: RootState, deviceId: number) => {
  const status = installationsSelectors.getInstallationDeviceStatus(state, deviceId);
  const reported = status?.online === false ? undefined : status?.state?.state;
  return reported === UNKNOWN ? undefined : (reported ?? undefined);
};

/** Runs a calibration and follows it by the polled state. The wizard holds it, so it goes on while another page shows. */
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
    // After a stop its answer decides.
    else if (!isStopRequested.current) moveTo(state === TO_CALIBRATE ? 'error' : 'success');
    // A late poll had told of the run once more after it was stopped.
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
    // The poll may not have told yet that the run before has been stopped: its end is not this run's outcome.
    wasCalibrating.current = false;
    setCalibrationStep('started');

    log('startCalibrationStartTimeoutTimer');
    startTimer.current = setTimeout(() => {
      // After a quick stop and start the polls see no change at all.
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
