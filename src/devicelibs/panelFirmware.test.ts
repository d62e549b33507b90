import { files } from '../platform/files';
import { startTestPanel, until } from '../testing/testPanel';
import { abortFwUpdateVyka, getFwVersion, updatedFirmwareVyka } from '.';
import { EntryPanel } from './jn';

const [WELCOME, START, REBOOT] = ['WELCOME', 'FIRMWARE_UPDATE_START', 'FIRMWARE_UPDATE_REBOOT'];

test('a new job waits for the end of a cancelled upload, which restarts the panel', async () => {
  const { panel, timers, receivedInTheEnd, stop } = await startTestPanel();
  await files.write('panel.bin', '1.9.7 '.repeat(20));
  const upload = () => updatedFirmwareVyka(new EntryPanel(), 'panel.bin', false, false, () => {});

  panel.failAt('FIRMWARE_UPDATE_START', 'silence');
  const unanswered = upload();
  await until(() => panel.received.includes('FIRMWARE_UPDATE_START'));
  abortFwUpdateVyka();
  const cancelledWhileWaiting = upload();
  abortFwUpdateVyka();
  const version = getFwVersion();
  const next = upload();
  timers.timeOut();

  expect((await Promise.all([unanswered, cancelledWhileWaiting, next])).map(({ success }) => success)).toEqual([
    false,
    false,
    true,
  ]);
  expect((await version).FwVersion).toBe('1.2.0 - 4711');
  const received: string[] = await receivedInTheEnd();
  expect(received.filter((name) => [WELCOME, START, REBOOT].includes(name))).toEqual([
    ...[WELCOME, START, REBOOT],
    WELCOME,
    ...[WELCOME, START, REBOOT],
  ]);
  await stop();
});

test('the screen stays awake during an upload to the panel, and may sleep after its abort or its end', async () => {
  const { world, panel, stop } = await startTestPanel();
  await files.write('panel.bin', '1.9.7 '.repeat(10_000));
  const upload = () => updatedFirmwareVyka(new EntryPanel(), 'panel.bin', false, false, () => {});

  panel.replyDelay = 20;
  const aborted = upload();
  await until(() => world.phone.isKeptAwake && panel.received.includes('FIRMWARE_UPDATE_DATA'));
  expect(abortFwUpdateVyka()).toBe(true);
  expect(await aborted).toEqual({ success: false, errorMessage: 'entryPanelFwUpdate aborted' });
  expect(world.phone.isKeptAwake).toBe(false);
  expect((await getFwVersion()).FwVersion).toBe('1.2.0 - 4711');

  panel.replyDelay = 0;
  expect(await upload()).toEqual({ success: true, data: true });
  expect(world.phone.isKeptAwake).toBe(false);
  expect((await getFwVersion()).FwVersion).toBe('1.9.7 - 4711');
  await stop();
});
