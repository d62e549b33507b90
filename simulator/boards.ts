/*
 * Builds simulated boards, works out what they answer when polled, and carries out the commands
 * sent to them. commandsOf derives the command list from the board's class, outputs and connected
 * automations, and carryOut looks a number up in that same list before it acts. Movements go
 * through move, which sets the passing state at once and leaves the final state to a timer on the
 * given clock. State lives in the Board object that the caller passes in, apart from the pending
 * ends of movements, which are kept in a WeakMap beside it.
 */
import { factoryValues } from './boardSettings';
import type { Clock } from './clock';
import type { Board, ConnectedBoard } from './equipment';
import type { Say, Text } from './texts';
import {
  AUTOMATION_CONNECTED_OFFLINE_STATE,
  SafetyInputsCategoriesList as Category,
  AutomationCommandsEnum as Command,
  AutomationFeaturesEnum as Feature,
  AccessRightsEnum as Rights,
  StateCategory,
} from './wire/automations';
import { BVQDefines } from './wire/boardLibrary';

// What boards can do. The cloud and a QIRO KEY use the same field names in their answers.

const { AutomationClass, AutomationStateId: State } = BVQDefines;

/** Durations on site, in milliseconds */
const TRAVEL = 12_000;
const CALIBRATION = 40_000;
const PULSE = 3_000;
const SEARCH = 12_000;

export const isIO = ({ class: boardClass }: { class: number }) => boardClass === AutomationClass.IO;

// States and errors

const CATEGORIES: Record<number, StateCategory> = {
  [State.CLOSED]: StateCategory.STATE_CATEGORY_CLOSED,
  [State.OPENING]: StateCategory.STATE_CATEGORY_MOVING,
  [State.OPENED]: StateCategory.STATE_CATEGORY_OPENED,
  [State.CLOSING]: StateCategory.STATE_CATEGORY_MOVING,
  [State.STOPPED]: StateCategory.STATE_CATEGORY_OPENED,
  [State.CALIBRATING]: StateCategory.STATE_CATEGORY_MOVING,
};

/**
 * A state without an entry in CATEGORIES, such as TO_CALIBRATE, counts as standing still.
 */
const isMoving = ({ state }: { state: number }) => CATEGORIES[state] === StateCategory.STATE_CATEGORY_MOVING;

/**
 * A numeric enum object also maps its numbers back to names, so its values are a mix of both; the
 * filter keeps the numbers.
 */
const STATES = Object.values(State).filter((state) => typeof state === 'number');

export const stateTexts = (say: Say) =>
  STATES.map((Id) => ({
    Id,
    Name: State[Id],
    Description: say(State[Id] as Text),
    ErrorLevel: 0,
    StatusCategory: CATEGORIES[Id] ?? StateCategory.STATE_CATEGORY_UNKNOWN,
  }));

const WARNING = 1;
const FAULT = 2;

/** The number of an error is its position in this list, from 1. */
const ERRORS: [Text, level: number][] = [
  ['PHOTOCELL_BLOCKED', WARNING],
  ['OBSTACLE', WARNING],
  ['ENCODER_FAULT', FAULT],
  ['MOTOR_HOT', FAULT],
  ['BATTERY_LOW', WARNING],
];

export const errorTexts = (say: Say) =>
  ERRORS.map(([text, ErrorLevel], index) => ({ Id: index + 1, Name: text, Description: say(text), ErrorLevel }));

/**
 * Error 1 is found at index 0. For 0, which statesOf uses when there is no error, and for numbers
 * past the end of the list, the name is empty.
 */
const errorName = (error: number) => ERRORS[error - 1]?.[0] ?? '';

const FLAGS = [
  'NeedMaintenance',
  'ReleaseHatchOpen',
  'AutomationMoving',
  'BatteryPowerSupply',
  'CommandInExecution',
  'MotorUnlocked',
  'BarNotInstalled',
  'GreenPowerActive',
  'IOModuleAvailable',
  'RTCUpdate',
  'EventsUpdate',
];

/**
 * AutomationMoving has to follow the spread, so that the value derived from the state wins over an
 * entry in board.flags.
 */
export const generalState = (board: Board): Record<string, boolean> => ({
  ...Object.fromEntries(FLAGS.map((flag) => [flag, board.flags.includes(flag)])),
  AutomationMoving: isMoving(board),
});

const isConnected = ({ state }: ConnectedBoard) => state !== AUTOMATION_CONNECTED_OFFLINE_STATE;

/** The states that the app polls, in one answer */
export const statesOf = (board: Board, say: Say) => {
  // raiseError puts the newest error first, so this is the latest one, or 0 when the list is
  // empty.
  const [error = 0] = board.errors;
  return {
    Automation: { AutomationState: board.state, AutomationStateName: say(State[board.state] as Text) },
    General: generalState(board),
    Error: { AutomationErrorCode: error, AutomationErrorCodeName: errorName(error) },
    Maneuvers: { OpeningManeuvers: board.openings, ClosingManeuvers: board.closings },
    InputsBitmask: board.inputs,
    OutputsBitmask: board.outputs,
    ConnectedAutomations: board.connected.map((automation) => ({
      Id: automation.bvqItemId,
      Connected: isConnected(automation),
      OpeningState: automation.state,
      ErrorState: automation.error,
    })),
    ConnectedAutomationsFlags: { AutomsSearch: board.isSearching, AutomsUpdate: !!board.hasNewList },
  };
};

export const errorsList = ({ errors }: Board) => errors.map((Code) => ({ Code, Name: errorName(Code) }));

// Commands

const GATE_COMMANDS = [
  Command.OPEN,
  Command.OPEN_PARTIAL,
  Command.CLOSE,
  Command.SEQUENTIAL,
  Command.STOP,
  Command.CALIBRATE,
  Command.SW_RESET,
  Command.COUNTERS_RESET,
  Command.ERRORS_RESET,
];

/** What the four commands of a connected automation do, in the order of their numbers */
const CONNECTED_COMMANDS = [Command.OPEN, Command.CLOSE, Command.SEQUENTIAL, Command.STOP];

/**
 * The id must be a member of Command, because Name and Alias come from the enum's reverse mapping:
 * toLowerCase would throw for a number without a name. This limits how many outputs and connected
 * automations a board can have.
 */
const describe = (id: Command, description: string) => ({
  Id: String(id),
  Name: Command[id],
  Description: description,
  Default: id === Command.SEQUENTIAL,
  Alias: Command[id].toLowerCase(),
});

/**
 * An IO board has one command for each output in place of the gate commands. The numbers for
 * connected automations follow from bvqItemId, which counts from 1, with four numbers each: item 2
 * gets AUTOM1_CMD1 + 4 to AUTOM1_CMD1 + 7. carryOut reverses this sum, so the two must change
 * together.
 */
export const commandsOf = (board: Board, say: Say) => ({
  Commands: isIO(board)
    ? [
        ...board.outputs.map((_, index) => describe(Command.OUT1 + index, `${say('OUTPUT')} ${index + 1}`)),
        describe(Command.SW_RESET, say('SW_RESET')),
        describe(Command.ERRORS_RESET, say('ERRORS_RESET')),
      ]
    : GATE_COMMANDS.map((id) => describe(id, say(Command[id] as Text))),
  ConnectedAutomations: board.connected.map(({ bvqItemId }) => ({
    BvqItemId: bvqItemId,
    Commands: CONNECTED_COMMANDS.map((command, index) =>
      describe(
        Command.AUTOM1_CMD1 + (bvqItemId - 1) * CONNECTED_COMMANDS.length + index,
        say(Command[command] as Text),
      ),
    ),
  })),
});

/**
 * The gate is in the state "through" until the time is up, and then in "to". A partial opening
 * also ends in OPENED, but after 4 seconds instead of 12. A command without an entry, such as
 * STOP, starts no movement.
 */
const JOURNEYS: Partial<Record<Command, { through: number; to: number; time: number }>> = {
  [Command.OPEN]: { through: State.OPENING, to: State.OPENED, time: TRAVEL },
  [Command.OPEN_PARTIAL]: { through: State.OPENING, to: State.OPENED, time: TRAVEL / 3 },
  [Command.CLOSE]: { through: State.CLOSING, to: State.CLOSED, time: TRAVEL },
  [Command.CALIBRATE]: { through: State.CALIBRATING, to: State.CLOSED, time: CALIBRATION },
};

type Gate = Board | ConnectedBoard;

/**
 * Resolves SEQUENTIAL from the current state. Pressed again and again during movements, it gives
 * open, stop, close, stop, close: a gate that was stopped on its way closes next, as does one in
 * TO_CALIBRATE.
 */
const nextStep = (gate: Gate) => {
  if (isMoving(gate)) return Command.STOP;
  return gate.state === State.CLOSED ? Command.OPEN : Command.CLOSE;
};

/**
 * A board has a list of errors and a connected automation a single number, which is how the two
 * are told apart here. Call it once for each calibration, since it uses up failsNextCalibration.
 */
const failsCalibration = (gate: Gate) => {
  if (!('errors' in gate)) return gate.error > 0;
  const isToFail = gate.failsNextCalibration;
  gate.failsNextCalibration = false;
  return isToFail || gate.errors.length > 0;
};

/**
 * Holds the function that calls off the pending end of a gate's movement. Entries stay after the
 * movement has ended, which is harmless: cancelling an appointment that was already kept does
 * nothing.
 */
const endOfJourney = new WeakMap<Gate, () => void>();

/** A new command ends the movement under way. A calibration fails while there are errors. */
const move = (clock: Clock, gate: Gate, command: Command) => {
  // Without this, the earlier timer would still fire: a CLOSE sent 5 seconds after an OPEN would
  // show OPENED at 12 seconds, in the middle of the closing.
  endOfJourney.get(gate)?.();
  // SEQUENTIAL is resolved before the state changes. On a moving gate it becomes STOP, which has
  // no journey and so ends up in the branch below.
  const journey = JOURNEYS[command === Command.SEQUENTIAL ? nextStep(gate) : command];
  if (journey) {
    gate.state = journey.through;
    const callOff = clock.after(journey.time, () => {
      // Errors are looked at when the time is up, not at the start, so an ERRORS_RESET during the
      // calibration can still let it succeed. The command is tested first so that other movements
      // don't use up failsNextCalibration.
      const isFailure = command === Command.CALIBRATE && failsCalibration(gate);
      gate.state = isFailure ? State.TO_CALIBRATE : journey.to;
    });
    endOfJourney.set(gate, callOff);
  } else if (isMoving(gate)) {
    // A calibration that is cut short has to be done again, while other movements just stop. A
    // gate at rest keeps its state.
    gate.state = gate.state === State.CALIBRATING ? State.TO_CALIBRATE : State.STOPPED;
  }
};

/** Starts a command. Returns whether the board has this command. */
export const carryOut = (clock: Clock, board: Board, command: Command) => {
  // Only the ids matter here, so String stands in for the translation and returns the keys of the
  // texts.
  const { Commands, ConnectedAutomations } = commandsOf(board, String);
  const known = [Commands, ...ConnectedAutomations.map((automation) => automation.Commands)].flat();
  if (!known.some(({ Id }) => Id === String(command))) return false;

  // The branches rely on the order of the enum: numbers for connected automations lie above those
  // for outputs, which lie above the other commands.
  if (command >= Command.AUTOM1_CMD1) {
    const index = command - Command.AUTOM1_CMD1;
    // Index 6, for example, is item 2, since 6 / 4 rounds down to 1, and its remainder of 2
    // selects SEQUENTIAL.
    const item = Math.floor(index / CONNECTED_COMMANDS.length) + 1;
    const automation = board.connected.find(({ bvqItemId }) => bvqItemId === item);
    // An offline automation doesn't move, but the result is still true because the command exists.
    if (automation && isConnected(automation))
      move(clock, automation, CONNECTED_COMMANDS[index % CONNECTED_COMMANDS.length]);
  } else if (command >= Command.OUT1) {
    const output = command - Command.OUT1;
    board.outputs[output] = 1;
    clock.after(PULSE, () => {
      board.outputs[output] = 0;
    });
  } else if (command === Command.ERRORS_RESET) {
    board.errors = [];
  } else if (command === Command.COUNTERS_RESET) {
    board.openings = 0;
    board.closings = 0;
  } else {
    move(clock, board, command);
    // Counted from the state that move has just set, so a SEQUENTIAL counts as whatever it turned
    // into, and a movement counts from its start even if it is stopped later.
    if (board.state === State.OPENING) board.openings += 1;
    if (board.state === State.CLOSING) board.closings += 1;
  }
  return true;
};

/** The board reports an error, given by its number from 1, and stops moving. */
export const raiseError = (clock: Clock, board: Board, error: number) => {
  // An error that is already held moves to the front instead of appearing twice: error 1 on [2, 1]
  // gives [1, 2].
  board.errors = [error, ...board.errors.filter((held) => held !== error)];
  move(clock, board, Command.STOP);
};

/** Looks for automations that were connected to the board since the last search. */
export const search = (clock: Clock, board: Board) => {
  board.isSearching = true;
  // The new automations appear after 6 seconds, halfway through the search, and the flag for a new
  // list stays up until the search ends at 12 seconds. splice empties notYetFound, so a later
  // search doesn't add them again.
  clock.after(SEARCH / 2, () => {
    board.connected.push(...board.notYetFound.splice(0));
    board.hasNewList = true;
  });
  clock.after(SEARCH, () => {
    board.isSearching = false;
    board.hasNewList = false;
  });
};

// Features and safety inputs

const feature = (
  Name: Feature,
  AccessRights: Rights,
  more: { Size?: number; Inputs?: number; Outputs?: number } = {},
) => ({
  Name,
  AccessRights,
  MinFwVer: '1.0.0',
  ...more,
});

export const PASSWORD_DIGITS = 4;

export const featuresOf = (board: Board) => [
  feature(Feature.SETTINGS, Rights.READ_WRITE),
  feature(Feature.BOARDUSERS, Rights.READ_WRITE),
  feature(Feature.COMMANDS, Rights.WRITE),
  ...(isIO(board)
    ? [
        feature(Feature.INPUTS, Rights.READ, { Inputs: board.inputs.length }),
        feature(Feature.OUTPUTS, Rights.READ_WRITE, { Outputs: board.outputs.length }),
        feature(Feature.BUS_SELECTORS, Rights.READ_WRITE),
      ]
    : [
        feature(Feature.SAFETY_INPUTS, Rights.READ),
        feature(Feature.PASSWORD, Rights.READ_WRITE, { Size: PASSWORD_DIGITS }),
      ]),
  feature(Feature.ERROR_LIST, Rights.READ),
  feature(Feature.TIMERS, Rights.READ_WRITE),
  feature(Feature.FIRMWARE_UPDATE, Rights.WRITE),
];

/** The board's own names of its safety inputs, by category */
const SAFETY_INPUTS: Record<Category, string[]> = {
  [Category.WIRED]: ['Photocells', 'Safety edge'],
  [Category.RIO]: ['Radio edge'],
  [Category.BUS]: ['Bus photocells 1', 'Bus photocells 2'],
};

/**
 * An input's position is its index in names, enabled and states, so these three arrays must stay
 * equally long.
 */
export const safetyInputsOf = ({ safetyInputs }: Board) =>
  safetyInputs.map(({ category, names, enabled, states }) => ({
    Category: category,
    SafetyInputs: names.map((Name, Position) => ({
      Name,
      Position,
      Enabled: enabled[Position],
      State: states[Position],
    })),
  }));

/** An empty name restores the board's own name. */
export const renameSafetyInput = (board: Board, category: string, position: number, name: string) => {
  const held = board.safetyInputs.find((inputs) => inputs.category === category);
  // Covers an unknown category as well as a position outside the list.
  if (held?.names[position] === undefined) return false;
  held.names[position] = name || SAFETY_INPUTS[category as Category][position];
  return true;
};

/** A board with its factory settings, and some wear */
export const createBoard = (
  kind: { class: number; boardId: number; inputs: number; outputs: number },
  changes: Partial<Board> = {},
): Board => {
  // The board is built in full first because factoryValues takes it as its argument. The names are
  // copied so that renaming an input leaves SAFETY_INPUTS, the source of the original names,
  // unchanged.
  const board: Board = {
    class: kind.class,
    boardId: kind.boardId,
    state: State.CLOSED,
    errors: [],
    flags: [],
    openings: 1520,
    closings: 1518,
    inputs: Array(kind.inputs).fill(0),
    outputs: Array(kind.outputs).fill(0),
    boardUsers: [],
    boardUserPlaces: 500,
    timers: [],
    specialDays: [],
    clockError: 0,
    settings: {},
    lockedSettings: [],
    safetyInputs: isIO(kind)
      ? []
      : Object.entries(SAFETY_INPUTS).map(([category, names]) => ({
          category,
          names: [...names],
          enabled: names.map(() => 1),
          states: names.map(() => 0),
        })),
    bvqAddress: 1,
    connected: [],
    notYetFound: [],
    isSearching: false,
    versions: { firmware: '2.4.0', hardware: 0, guiResources: 11, languageResources: 7 },
    hasClock: true,
  };
  // The changes come last and replace whole fields: settings given there take the place of all
  // factory values. The factory values are worked out from the board without the changes.
  return { ...board, settings: factoryValues(board), ...changes };
};
