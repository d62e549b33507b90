import { UserStates } from '../../../domain/enumerations/boardUsers';
import type { BoardUserEntry } from '../../../domain/records/boardUsers';
import { BoardUsers } from '../../../platform/boardServices';

/** Sets the flags for commands and dates in the board user's state: without them, the board ignores both. */
export const setTransmitterState = <BoardUser extends BoardUserEntry>(boardUser: BoardUser) => {
  const { state: given, autom1Cmd, autom2Cmd, autom3Cmd, autom4Cmd, dateFrom, dateTo } = boardUser;
  const flagCommands =
    autom1Cmd || autom2Cmd || autom3Cmd || autom4Cmd
      ? BoardUsers.setHasConnectedAutomationsCommandsAvailable
      : BoardUsers.unsetHasConnectedAutomationsCommandsAvailable;
  const flagDates = dateFrom && dateTo ? BoardUsers.setTemporary : BoardUsers.unsetTemporary;
  return { ...boardUser, state: flagDates(flagCommands(given ?? UserStates.STATE_ACTIVE)) };
};
