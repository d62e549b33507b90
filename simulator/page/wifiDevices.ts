/*
 * Shows the devices found behind the access points in the phone's reach, and lets a person reboot
 * or reset them, make requests fail, disturb their uploads and swap the board behind a KEY. A
 * network without a device gives no row, and a device of kind `key` gives a second row for its
 * board. The controls change the host, its device and its TFTP server in place, so the next
 * drawing of the rows shows the effect.
 */
import { boardOfModel, MODELS } from '../cloud/models';
import type { Board } from '../equipment';
import type { Host } from '../onSite/host';
import type { Fate } from '../onSite/tftpServer';
import type { WifiDevice } from '../onSite/wifiDevice';
import type { Control, Row, Section } from './section';

/**
 * Leaves out models without a BoardId and those with an Id outside 200 to 799.
 */
const BOARD_MODELS = MODELS.filter(({ BoardId, Id }) => BoardId && Id >= 200 && Id < 800);
const UNKNOWN_BOARD = 'A board that the catalogue lacks';

const nameOf = ({ ProductName, BoardName }: (typeof MODELS)[number]) => `${ProductName} (${BoardName})`;

const describe = (board?: Board) => {
  if (!board) return 'none';
  // Class and BoardId are compared together; a board that matches no listed model is shown as
  // "unknown" with its firmware.
  const model = BOARD_MODELS.find(({ BoardClass, BoardId }) => BoardClass === board.class && BoardId === board.boardId);
  return `${model?.BoardName ?? 'unknown'}, firmware ${board.versions.firmware}`;
};

// A board that is plugged in again is the same board, with all data written to it before.
const unplugged = new WeakMap<Host, Board>();

const boardRow = (ssid: string, host: Host): Row => ({
  name: `Board behind ${ssid}`,
  state: describe(host.board),
  controls: [
    {
      label: 'Plug into a new board',
      fields: [{ name: 'Board', options: [...BOARD_MODELS.map(nameOf), UNKNOWN_BOARD] }],
      run: ({ Board }) => {
        const model = BOARD_MODELS.find((offered) => nameOf(offered) === Board);
        // The last option matches no model name, so it takes a copy of the first model's board
        // with BoardId 999. This relies on no model of that class using 999.
        host.board = model ? boardOfModel(model.Id) : { ...boardOfModel(BOARD_MODELS[0].Id), boardId: 999 };
      },
    },
    {
      label: host.board ? 'Unplug' : 'Plug in again',
      run: () => {
        // The board must be stored before the next line clears it. If none was ever unplugged from
        // this host, the lookup gives undefined and the host stays without a board.
        if (host.board) unplugged.set(host, host.board);
        host.board = host.board ? undefined : unplugged.get(host);
      },
    },
  ],
});

/**
 * Undefined lets a datagram pass. With every fifth lost, counts 1 to 4 give a remainder and pass,
 * while 5 and 10 give 0 and are lost.
 */
const RADIO: Record<string, (count: number) => Fate> = {
  'loses nothing': () => undefined,
  'loses every fifth datagram': (count) => (count % 5 ? undefined : 'lost'),
  'loses every datagram': () => 'lost',
};

const uploadControls = ({ tftp }: WifiDevice): Control[] => [
  {
    label: 'Set',
    fields: [{ name: 'Radio', options: Object.keys(RADIO) }],
    // The keys of RADIO serve as options, as lookup keys and as the end of the sentence that is
    // returned: "The radio loses nothing."
    run: ({ Radio }) => {
      tftp.fateOf = RADIO[Radio];
      return `The radio ${Radio}.`;
    },
  },
  { label: 'Tell the TFTP port', run: async () => `It takes files at tftp://127.0.0.1:${await tftp.listen()}` },
];

const deviceRow = (ssid: string, device: WifiDevice): Row => ({
  name: `Device of ${ssid}`,
  state: [
    `firmware ${device.identity.firmwareVersion} on partition ${device.partition}`,
    ...device.tftp.files.slice(-1).map(({ name, content }) => `was sent ${name}, ${content.length} bytes`),
  ].join('\n'),
  controls: [
    { label: 'Reboot', run: device.reboot },
    { label: 'Factory reset', run: device.factoryReset },
    { label: 'Refuse the next request', run: () => device.faults.answerNextWith('command', 500) },
    ...(device.kind === 'hyl' ? [] : uploadControls(device)),
  ],
});

export const wifiDevicesSection: Section = {
  title: 'KEYs and Wi-Fi gateways on site',
  rows: ({ phone }) =>
    phone.networks.flatMap(({ ssid, host }) => {
      if (!host?.device) return [];
      return [deviceRow(ssid, host.device), ...(host.device.kind === 'key' ? [boardRow(ssid, host)] : [])];
    }),
};
