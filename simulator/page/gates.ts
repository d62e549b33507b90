import { readSettings } from '../boardSettings';
import { carryOut, errorTexts, raiseError, stateTexts } from '../boards';
import type { Clock } from '../clock';
import type { Board, Terminal } from '../equipment';
import { sayIn } from '../texts';
import { AutomationCommandsEnum as Command } from '../wire/automations';
import type { Control, Row, Section } from './section';

const say = sayIn('en');
const ERRORS = errorTexts(say);

const stateText = (state: number) => stateTexts(say).find(({ Id }) => Id === state)?.Description ?? 'offline';

/** A control that acts on one of several things, chosen by name. Empty if there are none. */
const choosing = (label: string, name: string, things: [name: string, run: () => void][]): Control[] => {
  const options = things.map(([option]) => option);
  const run: Control['run'] = (values) => things[options.indexOf(values[name])][1]();
  return things.length ? [{ label, fields: [{ name, options }], run }] : [];
};

const flip = (bits: number[], position: number) => () => {
  bits[position] = bits[position] ? 0 : 1;
};

const describe = (board: Board) =>
  [
    board.inputs.length ? `inputs ${board.inputs.join('')}, outputs ${board.outputs.join('')}` : stateText(board.state),
    ...board.connected.map(({ name, state }) => `${name}: ${stateText(state)}`),
    ...board.errors.map((error) => ERRORS[error - 1]?.Description ?? `error ${error}`),
    ...board.safetyInputs.flatMap(({ names, states }) =>
      names.filter((_, at) => states[at]).map((name) => `${name} blocked`),
    ),
    ...board.lockedSettings.map((register) => `refuses register ${register}`),
    ...(board.failsNextCalibration ? ['will fail its calibration'] : []),
  ].join(', ');

const gateControls = (clock: Clock, board: Board): Control[] => [
  { label: 'Press the wall button', run: () => void carryOut(clock, board, Command.SEQUENTIAL) },
  {
    label: 'Fail the next calibration',
    run: () => {
      board.failsNextCalibration = true;
    },
  },
];

const boardRow = (clock: Clock, name: string, board: Board): Row => ({
  name,
  state: describe(board),
  controls: [
    ...(board.inputs.length ? [] : gateControls(clock, board)),
    ...choosing(
      'Cause the error',
      'Error',
      ERRORS.map(({ Id, Description }) => [Description, () => raiseError(clock, board, Id)]),
    ),
    ...choosing(
      'Block or clear',
      'Safety input',
      board.safetyInputs.flatMap(({ names, states }) =>
        names.map((input, position): [string, () => void] => [input, flip(states, position)]),
      ),
    ),
    ...choosing(
      'Switch the input',
      'Input',
      board.inputs.map((_, position) => [String(position + 1), flip(board.inputs, position)]),
    ),
    ...choosing(
      'Refuse or accept',
      'Setting',
      readSettings(board, say)
        .flatMap(({ Settings }) => Settings)
        .map(({ Id, Description }) => [
          `${Description} (${Id})`,
          () => {
            const others = board.lockedSettings.filter((register) => register !== Id);
            board.lockedSettings = board.lockedSettings.includes(Id) ? others : [...others, Id];
          },
        ]),
    ),
  ],
});

const terminalsRow = (name: string, terminals: Terminal[]): Row => ({
  name,
  state: terminals
    .map(
      ({ InputId, OutputId, isActive }) =>
        `${InputId ? 'input' : 'output'} ${InputId || OutputId} ${isActive ? 'on' : 'off'}`,
    )
    .join(', '),
  controls: choosing(
    'Switch the input',
    'Input',
    terminals
      .filter(({ InputId }) => InputId)
      .map((terminal) => [
        String(terminal.InputId),
        () => {
          terminal.isActive = !terminal.isActive;
        },
      ]),
  ),
});

export const gatesSection: Section = {
  title: 'Gates and terminals',
  rows: ({ clock, phone, clouds: { prod } }) => [
    ...(phone.host?.board ? [boardRow(clock, 'The board at the QIRO KEY', phone.host.board)] : []),
    ...prod.devices.flatMap(({ id, name, board, terminals }) => {
      if (board) return boardRow(clock, `${name} [${id}]`, board);
      return terminals ? terminalsRow(`${name} [${id}]`, terminals) : [];
    }),
  ],
};
