import { crc32 } from 'node:zlib';
import { commandsOf, isIO } from './boards';
import type { Board, BoardUser } from './equipment';
import type { Say, Text } from './texts';
import { AutomationCommandsEnum as Command, ControlItemEnum } from './wire/automations';
import { CodeBoardusersFromName as BoardUserType, UserStates } from './wire/boardUsers';

// What boards store: their board users and timers. The cloud and a QIRO KEY read and change the same data.

/** Adds an entry at the first free position. */
export const store = <Entry extends { Position: number }>(held: Entry[], entry: Omit<Entry, 'Position'>) => {
  let Position = 0;
  while (held.some((other) => other.Position === Position)) Position += 1;
  const stored = { ...entry, Position } as Entry;
  held.push(stored);
  held.sort((one, other) => one.Position - other.Position);
  return stored;
};

// Board users

export type Refusal = {
  ErrorCode: number;
  ErrorMessage: string;
  /** The board user that already has the code */
  ErrorParams?: Pick<BoardUser, 'Type' | 'Position'>;
};

/** Fills in the other fields of a board user. */
export const createBoardUser = (
  known: Pick<BoardUser, 'Code' | 'Type'> & Partial<BoardUser>,
): Omit<BoardUser, 'Position'> => ({
  TypeDescription: '',
  Mode: 0,
  State: UserStates.STATE_ACTIVE,
  Name: '',
  GroupName: '',
  Used: true,
  Autom1Cmd: null,
  Autom2Cmd: null,
  Autom3Cmd: null,
  Autom4Cmd: null,
  DateFrom: null,
  DateTo: null,
  ...known,
});

/** A Lestra board user survives the command that deletes all board users. */
export const isLestra = ({ State }: BoardUser) => (State & 0x0100) !== 0;

/** The refusal if a board user at another position than `place` already has the code */
export const clashOf = ({ boardUsers }: Board, code: string, place?: number): Refusal | undefined => {
  const holder = boardUsers.find(
    ({ Code, Position }) => Code.toUpperCase() === code.toUpperCase() && Position !== place,
  );
  return (
    holder && {
      ErrorCode: 132,
      ErrorMessage: 'code already stored',
      ErrorParams: { Type: holder.Type, Position: holder.Position },
    }
  );
};

/** The refusal if the board can't take a new board user with this code */
export const refusalOf = (board: Board, code: string): Refusal | undefined =>
  board.boardUsers.length < board.boardUserPlaces
    ? clashOf(board, code)
    : { ErrorCode: 131, ErrorMessage: 'memory full' };

const GATE_FUNCTIONS = [Command.SEQUENTIAL, Command.OPEN, Command.OPEN_PARTIAL, Command.CLOSE];

const gateFunctions = (say: Say) =>
  GATE_FUNCTIONS.map((command) => ({ Value: command, Description: say(Command[command] as Text) }));

/** The lowest four bits stand for the connected automations, the bits above them for the outputs. */
export const outputBit = (index: number) => 0b1_0000 << index;

/** A board user of an IO board can drive several outputs, and the automations behind them. */
const outputFunctions = (board: Board, say: Say) => [
  ...board.outputs.map((_, index) => ({ Value: outputBit(index), Description: `${say('OUTPUT')} ${index + 1}` })),
  ...commandsOf(board, say).ConnectedAutomations.flatMap(({ Commands }) =>
    Commands.map(({ Id, Description }) => ({ Value: Number(Id), Description })),
  ),
];

export const boardUsersInfo = (board: Board, say: Say) => ({
  Name: 'BoardUsers',
  MinFwVer: '1.0.0',
  ReverseTransponder: false,
  AccessRights: 'RW',
  ControlItem: {
    Description: say('FUNCTION'),
    ...(isIO(board)
      ? { Type: ControlItemEnum.BITMASK, Items: outputFunctions(board, say) }
      : { Type: ControlItemEnum.COMBO, Items: gateFunctions(say) }),
  },
  Max: board.boardUserPlaces,
  Used: board.boardUsers.length,
  Avail: board.boardUserPlaces - board.boardUsers.length,
  Version: board.hasVersions === false ? undefined : crc32(JSON.stringify(board.boardUsers)),
  Types: [
    { Id: BoardUserType['Rolling code'], Name: 'Rolling code', Items: ['VEX44DWL', 'VEX42DWL'] },
    { Id: BoardUserType['New Fixed Code'], Name: 'New Fixed Code', Items: ['VEX42MOJ', 'VEX44MOJ'] },
    { Id: BoardUserType.Vex, Name: 'VEX', Items: ['VEX-432KA'] },
    { Id: BoardUserType.Bik, Name: 'BIK', Items: ['VEX-432KA'] },
    { Id: BoardUserType.ZHW, Name: 'ZHW', Items: ['TOLVIK'] },
    { Id: BoardUserType.MelvanoZHW, Name: 'Melvano ZHW', Items: ['MELVANO'] },
    { Id: BoardUserType.Keyboard, Name: say('KEYPAD_CODE'), Items: [] },
    { Id: BoardUserType.Transponder, Name: say('TRANSPONDER'), Items: ['KWV01'] },
  ],
});

// Timers

export const TIMER_PLACES = 8;
export const SPECIAL_DAY_PLACES = 8;

export const timersInfo = ({ timers }: Board, say: Say) => ({
  Name: 'Timers',
  Max: TIMER_PLACES,
  Used: timers.length,
  ControlItem: {
    Type: ControlItemEnum.COMBO,
    Description: say('FUNCTION'),
    Min: Math.min(...GATE_FUNCTIONS),
    Max: Math.max(...GATE_FUNCTIONS),
    StepSize: 1,
    DisplayScale: 1,
    Items: gateFunctions(say),
  },
});

export const specialDaysInfo = ({ specialDays }: Board) => ({ Max: SPECIAL_DAY_PLACES, Used: specialDays.length });
