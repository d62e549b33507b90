/*
 * Decides when the board users of an automation are fetched, and shows the loading overlay
 * meanwhile. Once `waitForInfo` is false, a first check compares the board's version and count
 * with the store and reads the list only if needsReading says so. When a task that changes board
 * users ends, and whenever the returned function is called, the list is read without that
 * comparison.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppStore } from '../../../app/storeHooks';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { BOARD_READING_SECONDS } from '../../../domain/enumerations/boardUsers';
import { TaskType } from '../../../domain/enumerations/tasks';
import { installationsSelectors } from '../../../domain/installations';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { debug, describeFailure, info } from '../../../platform/logger';
import { useLoader } from '../../../ui';
import type { useTransmitter } from '../useTransmitter';
import { needsReading } from './needsReading';

export const FILE = 'transmitter-list';

const BOARD_USER_TASKS: (TaskType | undefined)[] = [TaskType.SYNC_BOARDUSERS, TaskType.ADD_BOARDUSERS];

type Progress = Pick<
  ReturnType<typeof useTransmitter>,
  'currentTask' | 'isTaskTerminated' | 'waitForInfo' | 'loaderDeleteTransmitter'
>;

/** Keeps an automation's board users up to date while their list is open. The returned function fetches them again. */
export const useBoardUsersReading = (
  automationId: number,
  isLocal: boolean,
  { currentTask, isTaskTerminated, waitForInfo, loaderDeleteTransmitter }: Progress,
) => {
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const tellFailure = useTellFailure();
  const isFocused = useIsFocused();
  // True only while a reading on site is under way. Being a ref it causes no render; the overlay
  // effect looks at it the next time it runs.
  const isReadingOnSite = useRef(false);
  const isBoardUserTask = BOARD_USER_TASKS.includes(currentTask?.type);

  // Reads the store at the moment of the call, so code after an `await` gets the current list and
  // not that of an earlier render.
  const held = () => installationsSelectors.getTransmitters(getState(), automationId);

  const readBoardUsers = async () => {
    isReadingOnSite.current = isLocal;
    try {
      await dispatch(installationsAsync.getBoardusers({ automationId, data: held() })).unwrap();
    } finally {
      isReadingOnSite.current = false;
    }
  };

  const firstRefreshBoardusers = useEffectEvent(async () => {
    // While such a task runs, the list is about to change; the effect on `isTaskTerminated` reads
    // it afterwards.
    if (isBoardUserTask) return;
    const log = (message: string) => debug({ file: FILE, functionName: 'firstRefreshBoardusers', message });
    // Version and count are taken before the request, so the answer is compared with what the
    // store held until then.
    const version = installationsSelectors.getTransmittersVersion(getState(), automationId);
    const count = held().length;
    try {
      const { data } = await dispatch(installationsAsync.fetchTransmitterInfo(automationId)).unwrap();
      log(`appBuVersion: ${version}, buVersion: ${data.version}, used: ${data.used}, buNumber: ${count}`);
      if (!needsReading({ version, count }, data)) return;
      log('getBoardusers');
      await readBoardUsers();
    } catch (failure) {
      log(`fwtchtransmitterinfo error ${describeFailure(failure)}`);
      tellFailure(failure as ThunkError);
    }
  });

  const refresh = async () => {
    // Not unwrapped, so a failed request for the info does not keep the list from being read.
    await dispatch(installationsAsync.fetchTransmitterInfo(automationId));
    await readBoardUsers().catch(tellFailure);
  };
  const refreshAfterTask = useEffectEvent(refresh);

  useEffect(() => {
    if (!waitForInfo) firstRefreshBoardusers();
  }, [waitForInfo]);

  // Both conditions must hold, so the end of a task of another type fetches nothing.
  useEffect(() => {
    if (isBoardUserTask && isTaskTerminated) refreshAfterTask();
  }, [isBoardUserTask, isTaskTerminated]);

  useEffect(() => {
    // Without focus the overlay is left alone, as another screen may be using it.
    if (!isFocused) return;
    if (isReadingOnSite.current) {
      setLoader(loaderDeleteTransmitter, BOARD_READING_SECONDS);
      info({
        file: FILE,
        functionName: 'setLoader',
        message: `Loader set with duration ${BOARD_READING_SECONDS} seconds`,
      });
    } else setLoader(loaderDeleteTransmitter || waitForInfo, isLocal ? BOARD_READING_SECONDS : undefined);
    // The loading and the focus may end in the same render: only this cleanup hides the overlay then.
    if (loaderDeleteTransmitter || waitForInfo) return () => setLoader(false);
  }, [isFocused, isLocal, loaderDeleteTransmitter, waitForInfo, setLoader]);

  return refresh;
};
