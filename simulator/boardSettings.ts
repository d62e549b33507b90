/*
 * Describes the settings of a simulated board and reads and writes their values. A catalogue of
 * categories, with controls and factory values, is built anew for each request, by one of two
 * functions depending on the board's class. The board itself stores only numbers, in
 * `board.settings` under the setting's `Id`. `readSettings` lays these numbers over the catalogue,
 * and `writeSetting` checks a new number against the same catalogue before it stores it.
 */
import type { Board } from './equipment';
import type { Say } from './texts';
import { AccessRightsEnum, ControlItemEnum, AutomationFeaturesEnum as Feature } from './wire/automations';
import { BVQDefines } from './wire/boardLibrary';

const { AutomationClass, CommandResult } = BVQDefines;

type Item = { Value: number; Description: string; Color?: string };

/**
 * The type decides which fields are filled: a slider has limits, a step and a scale, while the
 * other controls built here have `Items`.
 */
type Control = {
  Type: ControlItemEnum;
  Min?: number;
  Max?: number;
  StepSize?: number;
  /** The factor from the stored value to the displayed one */
  DisplayScale?: number;
  Items?: Item[];
};

/**
 * `Id` is the register under which the board stores the value. In the catalogue `Value` is the
 * factory value; after `readSettings` it is the stored one, or null if the board holds none.
 */
type Setting = {
  Id: number;
  Name: string;
  Description: string;
  AccessRights: string;
  Value: number | null;
  ControlItem: Control;
};

type Category = { Category: string; Description: string; Settings: Setting[] };

const setting = (Id: number, Name: string, Description: string, Value: number, ControlItem: Control): Setting => ({
  Id,
  Name,
  Description,
  AccessRights: AccessRightsEnum.READ_WRITE,
  Value,
  ControlItem,
});

/**
 * Object keys are strings, so `Number` turns them back into values. They may have gaps: the plant
 * type offers 1 and 3, and `takes` then refuses 2.
 */
const choice = (descriptions: Record<number, string>): Control => ({
  Type: ControlItemEnum.COMBO,
  Items: Object.entries(descriptions).map(([value, Description]) => ({ Value: Number(value), Description })),
});

/**
 * The limits and the step count in stored units. For the pause, `slider(0, 1800, 10, 0.1)` means
 * that a stored 300 is displayed as 30, and that the display runs from 0 to 180 in steps of 1.
 */
const slider = (Min: number, Max: number, StepSize = 1, DisplayScale = 1): Control => ({
  Type: ControlItemEnum.SLIDER,
  Min,
  Max,
  StepSize,
  DisplayScale,
});

/** A bitmask with one bit for each description */
const bits = (descriptions: string[]): Control => ({
  Type: ControlItemEnum.BITMASK,
  Items: descriptions.map((Description, bit) => ({ Value: 2 ** bit, Description })),
});

const FOUR = [1, 2, 3, 4];

/**
 * The `Id`s must differ across all categories, as they share one set of registers. The safety
 * inputs take 1 to 4 and the bus photocells 65 to 68. Only a barrier gets the category for lights.
 */
const gateSettings = (board: Board, say: Say): Category[] => {
  const onOff = choice({ 0: say('OFF'), 1: say('ON') });
  const safety = choice({ 0: say('OFF'), 1: say('PHOTOCELL'), 2: say('SAFETY_EDGE') });
  const motors = choice({ 0: say('OTHER_MOTOR'), 1: say('STANDARD_MOTOR'), 2: say('FAST_MOTOR') });
  const travel = choice({ 0: say('LEARNED_TIME'), 1: say('ENCODER'), 2: say('FIXED_TIME') });
  const barLight: Control = {
    Type: ControlItemEnum.COLOR_PICKER,
    Items: [
      { Value: 1, Description: say('RED'), Color: '#D32F2F' },
      { Value: 2, Description: say('GREEN'), Color: '#388E3C' },
      { Value: 3, Description: say('BLUE'), Color: '#1976D2' },
    ],
  };
  return [
    {
      Category: 'plant',
      Description: say('PLANT'),
      Settings: [
        setting(210, 'motor_type', say('MOTOR_TYPE'), 1, motors),
        setting(211, 'opening_side', say('OPENING_SIDE'), 1, choice({ 0: say('LEFT'), 1: say('RIGHT') })),
        setting(220, 'plant_type', say('PLANT_TYPE'), 3, choice({ 1: say('TWO_LEAVES'), 3: say('ONE_LEAF') })),
        setting(230, 'automatic_closing', say('AUTOMATIC_CLOSING'), 0, onOff),
        setting(11, 'travel_control', say('TRAVEL_CONTROL'), 1, travel),
        setting(
          16,
          'end_of_travel',
          say('END_OF_TRAVEL'),
          1,
          choice({ 1: say('LIMIT_SWITCHES'), 4: say('MECHANICAL_STOPS') }),
        ),
      ],
    },
    {
      Category: 'times',
      Description: say('TIMES'),
      Settings: [
        setting(20, 'pause', say('PAUSE'), 300, slider(0, 1800, 10, 0.1)),
        setting(21, 'courtesy_light', say('COURTESY_LIGHT'), 60, slider(0, 240)),
        setting(22, 'work_time', say('WORK_TIME'), 40, slider(5, 180)),
        setting(23, 'pre_flashing', say('PRE_FLASHING'), 0, slider(0, 20, 1, 0.5)),
      ],
    },
    {
      Category: 'motion',
      Description: say('MOTION'),
      Settings: [
        setting(30, 'speed', say('SPEED'), 70, slider(20, 100, 5)),
        setting(31, 'force', say('FORCE'), 45, slider(1, 99)),
      ],
    },
    {
      Category: 'safety',
      Description: say('SAFETY'),
      Settings: [
        ...FOUR.map((n) => setting(n, `safety_${n}`, `${say('SAFETY_INPUT')} ${n}`, n === 1 ? 1 : 0, safety)),
        ...FOUR.map((n) => setting(64 + n, `bus_safety_${n}`, `${say('BUS_PHOTOCELL')} ${n}`, 0, safety)),
        setting(90, 'safety_test', say('SAFETY_TEST'), 1, onOff),
        setting(92, 'reversal', say('REVERSAL'), 1, onOff),
      ],
    },
    ...(board.class === AutomationClass.BARRIER
      ? [
          {
            Category: 'lights',
            Description: say('LIGHTS'),
            Settings: [setting(40, 'bar', say('BAR_LIGHT'), 2, barLight)],
          },
        ]
      : []),
  ];
};

/** The app finds the settings of a terminal by the words and the number in their names. */
const terminalSettings = (board: Board, say: Say): Category[] => {
  // The choices of a contact, shared by the polarization settings of inputs and outputs.
  const contact = choice({ 0: say('OFF'), 1: say('NORMALLY_OPEN'), 2: say('NORMALLY_CLOSED') });
  // With two outputs, OUT1 is 1 and OUT2 is 2, so a stored 3 selects both and 0 selects none.
  const outputs = bits(board.outputs.map((_, index) => `OUT${index + 1}`));
  const automations = bits(['A', 'B', 'C', 'D']);
  // Each kind of setting has a block of ten registers, to which the index is added: the second
  // input has 102, 112, 122 and 132. An eleventh input would get 111 for its polarization, which
  // is the delay of the first. The selectors follow from 170: the first uses 170 to 172 and 180 to
  // 182, the second 190 to 192 and 200 to 202. Their factory outputs are 1 and 2, which as bits
  // mean OUT1 and OUT2.
  return [
    {
      Category: Feature.INPUTS,
      Description: say('INPUTS'),
      Settings: board.inputs.flatMap((_, index) => [
        setting(101 + index, `input_${index + 1}_polarization`, say('POLARIZATION'), 1, contact),
        setting(111 + index, `input_${index + 1}_delay`, say('DELAY'), 0, slider(0, 100, 1, 0.1)),
        setting(121 + index, `input_${index + 1}_output`, say('OUTPUTS'), index % 2 ? 2 : 1, outputs),
        setting(131 + index, `input_${index + 1}_automation`, say('AUTOMATIONS'), 0, automations),
      ]),
    },
    {
      Category: Feature.OUTPUTS,
      Description: say('OUTPUTS'),
      Settings: board.outputs.flatMap((_, index) => [
        setting(141 + index, `output_${index + 1}_polarization`, say('POLARIZATION'), 1, contact),
        setting(151 + index, `output_${index + 1}_time`, say('DURATION'), 30, slider(1, 600, 1, 0.1)),
      ]),
    },
    {
      Category: Feature.BUS_SELECTORS,
      Description: say('BUS_SELECTORS'),
      Settings: [1, 2].flatMap((n) =>
        [`bus_selector_${n}`, `bus_selector_key_${n}_left`, `bus_selector_key_${n}_right`].flatMap(
          (selector, index) => [
            setting(150 + 20 * n + index, `dvu4_${n}_${selector}_output`, say('OUTPUTS'), n, outputs),
            setting(160 + 20 * n + index, `dvu4_${n}_${selector}_automation`, say('AUTOMATIONS'), 0, automations),
          ],
        ),
      ),
    },
  ];
};

const factorySettings = (board: Board, say: Say) =>
  (board.class === AutomationClass.IO ? terminalSettings : gateSettings)(board, say);

/**
 * `String` stands in for `say` and returns the text's key unchanged. That is enough here, as the
 * callers use only the registers, values and controls, not the descriptions.
 */
const allSettings = (board: Board) => factorySettings(board, String).flatMap(({ Settings }) => Settings);

/** The factory value of each register */
export const factoryValues = (board: Board): Board['settings'] =>
  Object.fromEntries(allSettings(board).map(({ Id, Value }) => [Id, Value ?? 0]));

/**
 * A stored 0 is kept, since `??` replaces only a missing value. The catalogue's factory value is
 * never shown in its place.
 */
export const readSettings = (board: Board, say: Say): Category[] =>
  factorySettings(board, say).map((category) => ({
    ...category,
    Settings: category.Settings.map((held) => ({ ...held, Value: board.settings[held.Id] ?? null })),
  }));

/**
 * Tells whether a control accepts a stored value, before any display scale. A control without
 * `Items` that is neither a slider nor a bitmask accepts nothing.
 */
const takes = ({ Type, Items = [], Min = 0, Max = Number.POSITIVE_INFINITY }: Control, value: number) => {
  if (Type === ControlItemEnum.SLIDER) return value >= Min && value <= Max;
  // Any combination of bits is accepted: with four items, 0 to 15.
  if (Type === ControlItemEnum.BITMASK) return value >= 0 && value < 2 ** Items.length;
  return Items.some(({ Value }) => Value === value);
};

/**
 * Changes the board in place. An unknown register, a locked one or a value that the control
 * doesn't accept gives an error and leaves the board as it was. The register must belong to the
 * board's own class, as only its catalogue is searched.
 */
export const writeSetting = (board: Board, register: number, value: number) => {
  const held = allSettings(board).find(({ Id }) => Id === register);
  if (!held || board.lockedSettings.includes(register) || !takes(held.ControlItem, value)) return CommandResult.ERROR;
  board.settings[register] = value;
  return CommandResult.OK;
};
