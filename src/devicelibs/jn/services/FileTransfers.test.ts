import type { PanelFault } from '../../../../simulator/onSite/entryPanel/entryPanel';
import { files } from '../../../platform/files';
import { bytesOf, startTestPanel, type TestPanel, until } from '../../../testing/testPanel';
import { EntryPanel, JNServices, type ProgressCallback } from '..';

const FILE = 'image.bin';
// Three chunks with many bytes that have to be escaped
const IMAGE = Buffer.alloc(130, Buffer.of(0x1b, 0x83, 0x82, 0x1b, 0x1b, 7, 0));
const [START, DATA, REBOOT] = ['FIRMWARE_UPDATE_START', 'FIRMWARE_UPDATE_DATA', 'FIRMWARE_UPDATE_REBOOT'] as const;
const LOAD = [START, DATA, DATA, DATA, REBOOT];

let site: TestPanel;
let services: JNServices;
let progress: number[];

const onProgress: ProgressCallback = (percentage) => progress.push(percentage);
const update = (listener = onProgress) => services.entryPanelFwUpdate(new EntryPanel(), FILE, false, false, listener);
const failure = (ErrorMessage: string) => ({ Success: false, ErrorMessage });

beforeEach(async () => {
  site = await startTestPanel();
  services = new JNServices();
  progress = [];
  await files.write(FILE, Uint8Array.from(IMAGE));
});
afterEach(() => site.stop());

describe("the panel's firmware", () => {
  test.each([
    { mode: 'app', bootloader: false, recovery: false, before: ['WELCOME', 'TOOL_PROG_ENTER'] },
    {
      mode: 'bootloader',
      bootloader: true,
      recovery: false,
      before: ['WELCOME', 'Q5_COMMAND', 'Q5_SERIAL_NUMBER', 'Q5_COMMAND'],
    },
    { mode: 'recovery', bootloader: true, recovery: true, before: [] },
  ])('arrives whole in $mode mode, with replies that come byte by byte', async ({ bootloader, recovery, before }) => {
    Object.assign(site.panel, { isInBootloader: recovery, stammers: true });
    services.abortEntryPanelFwUpdate();
    const model = new EntryPanel(bytesOf(site.panel.serialNumber));
    expect(await services.entryPanelFwUpdate(model, FILE, bootloader, recovery, onProgress)).toEqual({ Success: true });
    expect(await site.receivedInTheEnd()).toEqual([...before, ...LOAD]);
    expect(site.panel.firmware).toEqual(IMAGE);
    expect(progress).toEqual([0, 49, 98, 100, 100]);
  });

  const noise = Uint8Array.from({ length: 5000 }, (_, index) => (index * 73) % 256);

  test.each<{ label: string; fault: PanelFault; timesOut?: boolean }>([
    { label: 'silence', fault: 'silence', timesOut: true },
    { label: 'a refusal', fault: 'refusal' },
    { label: 'a wrong checksum', fault: 'wrong checksum' },
    { label: 'a closed connection', fault: 'hang-up' },
    { label: 'a version in place of the receipt', fault: bytesOf('82 02 05 06 32 2E 31 30 83 CE') },
    { label: 'a welcome in place of the receipt', fault: bytesOf('82 02 01 02 83 05') },
    { label: 'half a receipt', fault: bytesOf('82 16 00 01 00 83'), timesOut: true },
    { label: 'a frame that never ends', fault: bytesOf(`82${'16'.repeat(200_000)}`), timesOut: true },
    { label: 'noise', fault: noise },
  ])('after $label the panel is restarted, and the next upload works', async ({ fault, timesOut }) => {
    const { panel, timers } = site;
    panel.failAt(DATA, fault, 1);
    const outcome = expect(update()).rejects.toEqual(failure('ERROR: sendFwUpdateDataPacket'));
    if (timesOut) await until(() => panel.received.length === 5).then(() => timers.timeOut());
    await outcome;
    await until(() => panel.received.includes(REBOOT));
    expect(await site.receivedInTheEnd()).toEqual(['WELCOME', 'TOOL_PROG_ENTER', START, DATA, DATA, REBOOT]);
    expect([progress, panel.firmware]).toEqual([[0, 49], undefined]);

    await update();
    await site.receivedInTheEnd();
    expect(panel.firmware).toEqual(IMAGE);
  });

  test('a receipt that arrives twice acknowledges only one chunk', async () => {
    site.panel.failAt(DATA, bytesOf('82 16 00 01 00 83 17  82 16 00 01 00 83 17  82 16'));
    site.panel.failAt(DATA, 'refusal');
    await expect(update()).rejects.toEqual(failure('ERROR: sendFwUpdateDataPacket'));
    expect(progress).toEqual([0, 49]);
  });

  test('an update succeeds even if the panel closes the connection as it restarts', async () => {
    site.panel.failAt(REBOOT, 'hang-up');
    site.timers.restore();
    expect(await update()).toEqual({ Success: true });
  });

  test('an abort ends the upload after the current chunk', async () => {
    const answers: boolean[] = [];
    const abortAtHalf = (percentage: number) => {
      if (percentage === 49) answers.push(services.abortEntryPanelFwUpdate(), services.abortEntryPanelFwUpdate());
    };
    await expect(update(abortAtHalf)).rejects.toEqual(failure('entryPanelFwUpdate aborted'));
    expect(answers).toEqual([true, false]);
    expect(await site.receivedInTheEnd()).toEqual(['WELCOME', 'TOOL_PROG_ENTER', START, DATA, REBOOT]);
  });

  test("the upload fails with the queue's error when not even the restart can be sent", async () => {
    site.panel.failAt(DATA, 'hang-up', 1);
    await expect(update(() => site.world.phone.leave())).rejects.toEqual({ Success: false, ErrorCode: -2 });
  });

  test('nothing is loaded after a wrong mode, a missing file, an early abort or a refused session', async () => {
    await expect(services.entryPanelFwUpdate(new EntryPanel(), FILE, false, true, onProgress)).rejects.toEqual(
      failure('ERROR: recoveryMode can be used only in bootloaderMode'),
    );
    await expect(services.entryPanelFwUpdate(new EntryPanel(), 'gone.bin', false, false, onProgress)).rejects.toEqual(
      failure('No such file: gone.bin'),
    );
    const aborted = update();
    services.abortAllRequests();
    await expect(aborted).rejects.toEqual(failure('entryPanelFwUpdate aborted'));
    site.panel.failAt('WELCOME', 'refusal');
    await expect(update()).rejects.toEqual(failure('ERROR: sessionProgramStart'));
    expect([await site.receivedInTheEnd(), progress]).toEqual([['WELCOME'], []]);
  });
});

describe.each([
  {
    name: 'entryPanelVideoSensorCfgUpdate',
    abort: 'abortEntryPanelVideoSensorCfgUpdate',
    kept: 'videoSensorConfiguration',
    messages: ['EXT_FLASH', 'EXT_FLASH', 'EXT_FLASH', 'PILL_CRC'],
    last: 'PILL_CRC',
    lastFailure: 'ERROR: sendJnPillCrcPacket',
  },
  {
    name: 'entryPanelBtFwUpdate',
    abort: 'abortEntryPanelBtFwUpdate',
    kept: 'bluetoothFirmware',
    messages: LOAD,
    last: REBOOT,
    lastFailure: 'ERROR: entryPanelBtFwUpdateEnd',
  },
] as const)('$name', ({ name, abort, kept, messages, last, lastFailure }) => {
  test('sends the whole file despite the abort of another upload, and GOODBYE even in a manual session', async () => {
    await services.entryPanelToolProgEnterManual();
    await services[name](FILE, (percentage) => {
      onProgress(percentage);
      services.abortEntryPanelFwUpdate();
    });
    await until(() => site.panel.received.includes('GOODBYE'));
    expect(site.panel.received.slice(2)).toEqual(['START_AUTOTEST', ...messages, 'STOP_AUTOTEST', 'GOODBYE']);
    expect([site.panel[kept], progress]).toEqual([IMAGE, [0, 49, 98, 100, 100]]);
    await services.entryPanelToolProgExitManual();
  });

  test('sends nothing more after a refusal or its abort', async () => {
    site.panel.failAt(last, 'refusal');
    await expect(services[name](FILE, onProgress)).rejects.toEqual(failure(lastFailure));
    expect((await site.receivedInTheEnd()).at(-1)).toBe(last);
    await expect(services[name](FILE, () => services[abort]())).rejects.toEqual(failure(`${name} aborted`));
    expect((await site.receivedInTheEnd()).at(-1)).toBe(messages[1]);
  });
});
