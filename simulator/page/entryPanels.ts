import { gatewaysWithSim } from '../mobileNetwork';
import { type EntryPanel, type PanelFault, plugKeyIntoPanel } from '../onSite/entryPanel/entryPanel';
import type { Control, Section } from './section';

const FAULTS = ['silence', 'refusal', 'wrong checksum', 'hang-up'];
const SLOW_REPLY = 30;

const describe = (panel: EntryPanel) =>
  [
    panel.isInBootloader ? 'in its bootloader' : `firmware ${panel.identity.firmwareVersion}`,
    panel.firmware && `was loaded with ${panel.firmware.length} bytes`,
  ]
    .filter(Boolean)
    .join(', ');

const switchesOf = (panel: EntryPanel): Control[] => [
  {
    label: panel.isInBootloader ? 'Start the application' : 'Strand in the bootloader',
    run: () => {
      panel.isInBootloader = !panel.isInBootloader;
    },
  },
  {
    label: panel.replyDelay ? 'Reply at once' : 'Reply slowly',
    run: () => {
      panel.replyDelay = panel.replyDelay ? 0 : SLOW_REPLY;
    },
  },
  { label: 'Refuse the next session', run: () => panel.failAt('WELCOME', 'refusal') },
  {
    label: 'Fail in the next upload',
    fields: [{ name: 'Fault', options: FAULTS }],
    run: ({ Fault }) => panel.failAt('FIRMWARE_UPDATE_DATA', Fault as PanelFault, 100),
  },
];

export const entryPanelsSection: Section = {
  title: 'Entry panels on site',
  rows: (world) =>
    world.phone.networks
      .filter(({ ssid }) => /^QIRO_(KEY|GEQ)_/.test(ssid))
      .map(({ ssid, host }) => ({
        name: `Panel behind ${ssid}`,
        state: host?.entryPanel ? describe(host.entryPanel) : 'none',
        controls: [
          {
            label: 'Plug into',
            fields: [{ name: 'Keycode', options: gatewaysWithSim(world.clouds.prod).map(({ keycode }) => keycode) }],
            run: ({ Keycode }) => {
              const gateway = gatewaysWithSim(world.clouds.prod).find(({ keycode }) => keycode === Keycode);
              if (gateway) plugKeyIntoPanel(world, gateway, ssid);
            },
          },
          ...(host?.entryPanel ? switchesOf(host.entryPanel) : []),
        ],
      })),
};
