import type { Panel } from '../cloud/panels';
import type { Phone } from '../phone';
import { VykModuleType } from '../wire/accessControl';
import type { Row, Section } from './section';

const TRANSPONDER = 5;
const TAG = [{ name: 'Tag', value: '04D5E6F708' }];

const readerRow = (gateway: string, { reader }: Panel, phone: Phone): Row => ({
  name: `${gateway}: reader`,
  state: reader.isWaiting() ? 'waits for a tag' : 'idle',
  controls: [
    {
      label: 'Hold to the reader',
      fields: TAG,
      run: ({ Tag }) => {
        if (!reader.isWaiting()) throw new Error('The reader was not asked to wait for a tag');
        reader.hold(Tag);
      },
    },
    {
      label: 'Show its QR code to the camera',
      fields: TAG,
      run: ({ Tag }) => {
        phone.codeInView = `${TRANSPONDER}_${Tag}`;
      },
    },
  ],
});

const programmingRow = (gateway: string, { programming }: Panel): Row => {
  const task = programming.active();
  const running = task && programming.describe(task);
  const atRest = programming.hasChanges() ? 'has changes to be programmed' : 'up to date';
  return {
    name: `${gateway}: programming`,
    state: running ? `${running.Status}, ${running.Progress} %` : atRest,
    controls: [
      {
        label: programming.next.fails ? 'Let it succeed' : 'Make it fail',
        run: () => {
          programming.next.fails = !programming.next.fails;
        },
      },
    ],
  };
};

export const accessControlSection: Section = {
  title: 'Access control',
  rows: ({ clouds: { prod }, phone }) =>
    prod.devices.flatMap(({ id, name }) => {
      const panel = prod.panels.get(id);
      if (!panel) return [];
      const gateway = `${name} (${id})`;
      const hasReader = panel.modules.some(({ Type }) => Type === VykModuleType.VYK_MODULE_TYPE_VYKRFID);
      return [...(hasReader ? [readerRow(gateway, panel, phone)] : []), programmingRow(gateway, panel)];
    }),
};
