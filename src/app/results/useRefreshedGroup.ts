import { useMemo } from 'react';
import { searchGroup } from '../../domain/boardUsers/transmitterHelpers';
import { installationsSelectors } from '../../domain/installations';
import { useAppSelector } from '../storeHooks';

/** The selected remote control with its current buttons from the automation's board users. */
export const useRefreshedGroup = (automationId: number) => {
  const group = useAppSelector(installationsSelectors.getSelectedGroup);
  const transmitters = useAppSelector((state) => installationsSelectors.getTransmitters(state, automationId));

  return useMemo(
    () => (group?.codeBase ? searchGroup(group.codeBase, group.type, transmitters) : undefined),
    [group, transmitters],
  );
};
