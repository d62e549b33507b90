/*
 * Builds the board users, timers, special days and clock error with which some boards start. Each
 * exported function returns a partial memory that holds just the parts it sets, and makes new
 * lists on each call, so two worlds don't share them. The helpers at the top fill in what the
 * entries have in common: the position, a default command, the state bits and the times.
 */
import { createBoardUser, TIMER_PLACES } from './boardMemory';
import type { Board, BoardUser } from './equipment';
import { AutomationCommandsEnum as Command } from './wire/automations';
import { BVQDefines } from './wire/boardLibrary';
import { CodeBoardusersFromName as BoardUserType, UserStates } from './wire/boardUsers';
import type { Timer } from './wire/timers';

// The data that some boards have stored in a new world

type Memory = Partial<Pick<Board, 'boardUsers' | 'timers' | 'specialDays' | 'clockError'>>;

const { BoardUserStateByteMSBBits: Flag, SpecialDaysMode, TimersState } = BVQDefines;

/**
 * A flag is a bit number within the second byte of the state, hence the shift by 8: flag 2 would
 * set bit 10, which is 1024. The bits are added to the active state, so the user stays active.
 */
const flagged = (...flags: number[]) =>
  flags.reduce((state, flag) => state | (1 << (8 + flag)), UserStates.STATE_ACTIVE as number);

/**
 * The order of the spreads matters: an entry may replace the default SEQUENTIAL by its own Mode,
 * while Position comes last and is always the place in the list, counted from 0.
 */
const boardUsers = (...known: Parameters<typeof createBoardUser>[0][]): BoardUser[] =>
  known.map((boardUser, Position) => ({
    ...createBoardUser({ Mode: Command.SEQUENTIAL, ...boardUser }),
    Position,
  }));

/**
 * Sets the five low bits, 31 in decimal, and leaves the two bits for the other days clear.
 */
const WEEKDAYS = 0b0011111;

/**
 * Starts at half past and ends on the full hour, so `timer(0, 7, 9)` lasts from 7:30 to 9:00. The
 * end hour must be later than the start hour for the span to lie within one day.
 */
const timer = (Position: number, StartHour: number, EndHour: number): Timer => ({
  Position,
  State: TimersState.ACTIVE,
  Mode: Command.OPEN,
  StartHour,
  StartMinute: 30,
  EndHour,
  EndMinute: 0,
  WeekMask: WEEKDAYS,
});

/** Board users of every kind, and a clock that is slow */
export const frontGateMemory = (): Memory => {
  // Buttons of one remote control share the GroupName and differ in the first byte of the code, 00
  // for the first button and 01 for the second.
  const remote = { Type: BoardUserType['Rolling code'], TypeDescription: 'VEX44DWL', GroupName: 'Otto Brandt' };
  const fixed = { Type: BoardUserType['New Fixed Code'], TypeDescription: 'VEX42MOJ', GroupName: 'Neighbours' };
  // Entries that spread this may override parts of it afterwards, as "Spare" does with its type
  // and group.
  const vex = { Type: BoardUserType.Vex, TypeDescription: 'VEX-432KA', GroupName: 'Gardener' };
  return {
    boardUsers: boardUsers(
      { ...remote, Code: '00000000005C1E07A3', Name: 'Gate' },
      { ...remote, Code: '01000000005C1E07A3', Name: 'On foot', Mode: Command.OPEN_PARTIAL },
      { ...fixed, Code: '00000000007D20B410', Name: 'Left button' },
      { ...fixed, Code: '01000000007D20B411', Name: 'Right button', Mode: Command.OPEN },
      { ...vex, Code: '0000000000412C8A04', Name: 'Gardener' },
      { ...vex, Type: BoardUserType.Bik, Code: '0000000000632D1908', Name: 'Spare', GroupName: 'Spare' },
      { Type: BoardUserType.Keyboard, Code: '00000000000205080A', Name: 'Parcel service' },
      { Type: BoardUserType.Transponder, TypeDescription: 'KWV01', Code: '0000000004A7719C3E', Name: 'Cleaning' },
    ),
    timers: [timer(0, 7, 9), timer(1, 16, 18)],
    specialDays: [
      {
        Position: 0,
        Mode: SpecialDaysMode.DISABLED,
        StartHour: 0,
        StartMinute: 0,
        EndHour: 0,
        EndMinute: 0,
        Year: 2026,
        Month: 12,
        Day: 25,
      },
    ],
    clockError: -420_000,
  };
};

/** One board user was added on site, and the timers are full. */
export const garageDoorMemory = (): Memory => {
  // Otto's code is the same as that of "Gate" in `frontGateMemory`, so one button is known to both
  // memories. The timers below fill all TIMER_PLACES, each lasting half an hour: position 0 from
  // 6:30 to 7:00, position 1 from 7:30 to 8:00.
  const remote = { Type: BoardUserType['Rolling code'], TypeDescription: 'VEX42DWL' };
  return {
    boardUsers: boardUsers(
      { ...remote, Code: '00000000005C1E07A3', Name: 'Otto', GroupName: 'Otto Brandt' },
      { ...remote, Code: '0000000000B8D14F26', Name: '', isOnlyOnBoard: true },
    ),
    timers: Array.from({ length: TIMER_PLACES }, (_, position) => timer(position, 6 + position, 7 + position)),
  };
};

/** Remote controls from other manufacturers, whose buttons form no groups */
export const gardenGateMemory = (): Memory => ({
  boardUsers: boardUsers(
    { Type: BoardUserType.ZHW, TypeDescription: 'TOLVIK', Code: '00000000003B77E1C0', Name: 'Old remote' },
    { Type: BoardUserType.MelvanoZHW, TypeDescription: 'MELVANO', Code: '0000000000C4019AF2', Name: 'Key ring' },
  ),
});

/** The board users control the connected automations. One of them survives the command that deletes all board users. */
export const yardControlMemory = (): Memory => {
  // Mode is a bit mask here, not a single command. Where `isIO` holds, `commandsOf` in the radio
  // code sends Autom1Cmd for bit 0 and Autom2Cmd for bit 1: 0b0001 gives one automation command
  // and 0b0011 gives both. The fire brigade's 0b0001_0000 has just bit 4 set, which lies beyond
  // the four automation commands.
  const remote = { Type: BoardUserType['Rolling code'], TypeDescription: 'VEX44DWL', GroupName: 'Front desk' };
  return {
    boardUsers: boardUsers(
      {
        ...remote,
        Code: '0000000000E2907B15',
        Name: 'Yard gate',
        Mode: 0b0001,
        State: flagged(Flag.CONNECTED_AUTOMATIONS_COMMANDS_AVAILABLE),
        Autom1Cmd: Command.AUTOM1_CMD1,
      },
      {
        ...remote,
        Code: '0100000000E2907B15',
        Name: 'Both',
        Mode: 0b0011,
        State: flagged(Flag.CONNECTED_AUTOMATIONS_COMMANDS_AVAILABLE, Flag.TEMPORARY_USER),
        Autom1Cmd: Command.AUTOM1_CMD3,
        Autom2Cmd: Command.AUTOM2_CMD1,
        DateFrom: '2025-01-01T00:00:00.000Z',
        DateTo: '2035-12-31T23:59:00.000Z',
      },
      {
        Type: BoardUserType.Transponder,
        TypeDescription: 'KWV01',
        Code: '0000000002F5D80C77',
        Name: 'Fire brigade',
        Mode: 0b0001_0000,
        State: flagged(Flag.LESTRA_USER),
      },
    ),
  };
};
