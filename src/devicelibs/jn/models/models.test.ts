import { bytesOf } from '../../../testing/testPanel';
import { Device } from './Device';
import { EntryPanel, VideoSensorType } from './EntryPanel';

test.each([
  { serial: 'D0000001', model: 'ZUVU/01', kind: 'supported panel' },
  { serial: 'D200000100', model: 'RAVO/01 PLUS', kind: 'supported panel' },
  { serial: 'CE000001', model: 'UNKNOWN', kind: 'panel' },
  { serial: 'C1000001', model: 'PANEL_193', kind: 'panel' },
  { serial: 'C9000001', model: 'INTERNAL_201', kind: 'internal' },
  { serial: '4C7F0001', model: 'INTERNAL_76', kind: 'internal' },
  { serial: '4C800001', model: 'INTERNAL_76_B', kind: 'internal' },
  { serial: '80800001', model: 'MODULE_128', kind: '' },
  { serial: 'D00000', model: 'UNKNOWN', kind: '' },
])('the serial number $serial is of a $model', ({ serial, model, kind }) => {
  const device = new Device(bytesOf(serial), '', '');
  const kinds = [
    EntryPanel.isSupportedDevice(device.serialNumber) && 'supported',
    device.isEntryPanel() && 'panel',
    device.isInternalDevice() && 'internal',
  ];
  expect([device.deviceModelName(), kinds.filter(Boolean).join(' ')]).toEqual([model, kind]);
});

test('a serial number is written as exactly eight digits', () => {
  const texts = ['d0000001', 'D0000001', 'd000001', 'd00000001', '0xd00001', ' d000001'];
  expect(texts.filter(Device.isValidSerialNumber)).toEqual(['d0000001', 'D0000001']);
});

test("a panel's buttons follow its layout, which can only be one of the four", () => {
  const panel = new EntryPanel();
  expect(panel.buttonsList()).toEqual({ Success: false, Buttons: [] });
  const buttonsOf = (index: number) => {
    panel.usedPanelLayoutIndex = index;
    return panel.buttonsList().Buttons.map(({ Address, Size, Position }) => `${Address}/${Size}/${Position}`);
  };
  expect([0, 1, 2].map(buttonsOf)).toEqual([['1/2/0'], ['1/2/0', '2/2/2'], ['1/1/0', '2/1/1']]);
  expect(() => buttonsOf(4)).toThrow('Setting an out of bounds usedPanelLayoutIndex');
  expect(panel.usedPanelLayoutIndex).toBe(2);
});

test('a video sensor that is not known counts as the first kind', () => {
  const panel = new EntryPanel();
  panel.setVideoSensorType('PCB030KA');
  expect(panel.videoSensorType()).toBe(VideoSensorType.PIXELPLUS);
  panel.setVideoSensorType('pcb030ka');
  expect(panel.videoSensorType()).toBe(VideoSensorType.APTINA);
});
