import { useEffect, useState } from 'react';
import { installationsSelectors } from '../../domain/installations';
import { installationsAsync } from '../../operations/installations';
import { useAppSelector, useThunkDispatch } from '../storeHooks';

/** Reads an automation's board users again when a page opens. A failure is only recorded in the store. */
export const useBoardUsersRefresh = (automationId: number) => {
  const dispatch = useThunkDispatch();
  const [heldOnArrival] = useState(
    useAppSelector((state) => installationsSelectors.getTransmitters(state, automationId)),
  );

  useEffect(() => {
    const refresh = async () => {
      await dispatch(installationsAsync.fetchTransmitterInfo(automationId));
      await dispatch(installationsAsync.getBoardusers({ automationId, data: heldOnArrival }));
    };
    refresh();
  }, [dispatch, automationId, heldOnArrival]);
};
