import { files } from '../platform/files';
import { abortFwUpdateVyka, getFwVersion, updatedFirmwareVyka } from '.';
import { EntryPanel } from './jn';
import { startTestPanel, until } from './jn/testPanel';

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
