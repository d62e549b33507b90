import type { Board } from '../equipment';
import { KEY_SSID } from '../onSite/joinKey';
import { isListening, NEW_REMOTE, pressButton, type Signal } from '../radio';
import { CodeBoardusersFromName as BoardUserType } from '../wire/boardUsers';
import type { World } from '../world';
import type { Row, Section } from './section';

/** Transmitters that no board knows in a new world */
const NEW_TRANSMITTERS: Record<string, Signal> = {
  ...Object.fromEntries(
    [1, 2, 3, 4].map((button) => [
      `New remote control, button ${button}`,
      { ...NEW_REMOTE, Code: `0${button - 1}${NEW_REMOTE.Code.slice(2)}` },
    ]),
  ),
  'New remote control with a fixed code': {
    Type: BoardUserType['New Fixed Code'],
    TypeDescription: 'VEX42MOJ',
    Code: '00000000006E35C920',
  },
  'New VEX remote control': { Type: BoardUserType.Vex, TypeDescription: 'VEX-432KA', Code: '00000000001F84D035' },
  'New BIK remote control': { Type: BoardUserType.Bik, TypeDescription: 'VEX-432KA', Code: '0000000000A25B7C18' },
  'New ZHW remote control': { Type: BoardUserType.ZHW, TypeDescription: 'TOLVIK', Code: '0000000000D90E4467' },
  'New transponder': { Type: BoardUserType.Transponder, TypeDescription: 'KWV01', Code: '000000000B61F83D95' },
  'New keypad code 4711': { Type: BoardUserType.Keyboard, Code: '000000000004070101' },
};

const LABELS: Record<string, string> = {
  'New remote control with four buttons': '9C3F51E2_4_VEX44DWL',
  'New remote control with two buttons': '40_71AD08B6_2_VEX42DWL',
  'Remote control of Otto Brandt': '5C1E07A3_4_VEX44DWL',
  'New transponder': '05_0B61F83D95_1_KWV01',
};

const OUTCOMES = {
  heard: 'The board has heard it.',
  obeyed: 'The board obeys.',
  ignored: 'The board does not know it, and is not learning.',
};

const boardRow = ({ clock }: World, name: string, board: Board): Row => {
  const signals: Record<string, Signal> = {
    ...NEW_TRANSMITTERS,
    ...Object.fromEntries(
      board.boardUsers.map((known) => [`Place ${known.Position + 1}: ${known.Name}`.trim(), known]),
    ),
  };
  return {
    name: `Radio of ${name}`,
    state: `${board.boardUsers.length} board users${isListening(board) ? ', learning' : ''}`,
    controls: [
      {
        label: 'Press',
        fields: [{ name: 'Transmitter', options: Object.keys(signals) }],
        run: ({ Transmitter }) => OUTCOMES[pressButton(clock, board, signals[Transmitter])],
      },
    ],
  };
};

export const boardUsersSection: Section = {
  title: 'Remote controls, keypads and transponders',
  rows: (world) => {
    const { clouds, phone } = world;
    const plugged = phone.networks.find(({ ssid }) => ssid === KEY_SSID)?.host?.board;
    return [
      {
        name: 'Label of a transmitter',
        controls: [
          {
            label: 'Show to the camera',
            fields: [{ name: 'Label', options: Object.keys(LABELS) }],
            run: ({ Label }) => {
              phone.codeInView = LABELS[Label];
            },
          },
        ],
      },
      ...(plugged ? [boardRow(world, 'the board behind the KEY', plugged)] : []),
      ...clouds.prod.devices.flatMap(({ id, name, board }) =>
        board ? [boardRow(world, `${name} (${id})`, board)] : [],
      ),
    ];
  },
};
