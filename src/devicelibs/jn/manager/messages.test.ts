import { bytesOf } from '../../../testing/testPanel';
import { createUsbSerialPortPacket } from '../codec';
import { J6JnMessageVariant, MainOperation as Operation } from '../defines';
import type { JNResult } from '../types';
import { JNManager } from './JNManager';

const TO_PANEL = '82 01 00 FE 00 00 00 00 00 00 01';
const FROM_PANEL = '82 01 00 00 00 00 00 FE 00 00 01';
const MCC_MNC = '0D 00 00 0E 00 07 00 00 00 5C 00 04 22 01 0A 00 83 AF';
const THREE_BYTES = [1, 2, 3];
const NO_REPLY = 100;

// biome-ignore format: one message a line
test.each<[string, number, (manager: JNManager) => unknown]>([
  ['82 02 01 00 83 03', 5000, (manager) => manager.sendWelcomePacket()],
  ['82 02 01 01 83 04', NO_REPLY, (manager) => manager.sendGoodbyePacket()],
  ['82 02 02 05 00 83 09', 5000, (manager) => manager.sendFwVersionReqPacket()],
  ['82 02 02 05 0A 83 13', 5000, (manager) => manager.sendFwVersionReqPacket(10)],
  ['82 02 01 03 83 06', 5000, (manager) => manager.sendStartAutotestPacket()],
  ['82 02 01 04 83 07', NO_REPLY, (manager) => manager.sendStopAutotestPacket()],
  ['82 02 01 08 83 0B', 5000, (manager) => manager.sendVideoSensorTypeReqPacket()],
  [`${TO_PANEL} 06 00 00 0D 00 00 00 00 00 83 13`, NO_REPLY, (manager) => manager.sendToolProgEnterPacket()],
  [`${TO_PANEL} 06 00 00 0F 00 00 00 00 00 83 15`, NO_REPLY, (manager) => manager.sendToolProgExitPacket()],
  [`${TO_PANEL} 0D 00 00 0E 00 07 00 00 00 13 00 04 04 03 02 00 83 42`, 8000, (manager) => manager.sendFwUpdateStartPacket(0x20304)],
  ['82 13 00 04 E8 03 00 00 83 02', 8000, (manager) => manager.sendFwUpdateStartPacket(1000, true)],
  ['82 14 00 08 40 00 00 00 06 01 02 03 83 68', 5000, (manager) => manager.sendFwUpdateDataPacket(THREE_BYTES, 64, true)],
  ['82 17 00 00 83 17', NO_REPLY, (manager) => manager.sendFwUpdateRebootPacket(true)],
  [`${TO_PANEL} 09 00 00 0E 00 03 00 00 00 17 00 00 83 31`, NO_REPLY, (manager) => manager.sendFwUpdateRebootPacket()],
  [`${TO_PANEL} 0D 00 00 0E 00 07 00 00 00 5D 00 04 77 65 62 00 83 C1`, 5000, (manager) => manager.sendJnApnPacket(J6JnMessageVariant.WRITE, 'web')],
  [`${TO_PANEL} 09 00 00 0E 00 03 00 00 00 5C 80 00 83 F6`, 5000, (manager) => manager.sendJnMccMncPacket(J6JnMessageVariant.READ)],
  ['82 05 91 33 2E 00 07 00 00 00 00 01 02 03 83 04', 5000, (manager) => manager.sendJnExtFlashPacket(THREE_BYTES, 0)],
  ['82 05 91 33 4D 00 08 0A 13 00 04 00 01 00 00 83 40', 8000, (manager) => manager.sendBtFwUpdateStartPacket(256)],
  ['82 00 1F 01 00 00 00 00 00 00 83 20', NO_REPLY, (manager) => manager.sendMacJ6IdCollectPacket(true)],
  ['82 00 1F 00 00 00 00 00 00 00 83 1F', NO_REPLY, (manager) => manager.sendMacJ6IdCollectPacket(false)],
  ['82 04 FF 00 00 05 00 05 83 0D', NO_REPLY, (manager) => manager.sendResetStateMachinePacket()],
  ['82 04 FF 00 00 7F 1B 1B 9A 83 37', NO_REPLY, (manager) => manager.sendRebootToBootloaderPacket()],
  ['82 04 FF 02 00 7F 08 89 83 15', NO_REPLY, (manager) => manager.sendSys01Packet(8, 2)],
  ['82 04 FF 02 01 7E 44 C5 83 8D', NO_REPLY, (manager) => manager.sendMoqCallsPacket(0x0102, 1, 4)],
  ['82 04 FE D1 00 56 78 9F 83 40', 5000, (manager) => manager.sendSerialNumberPacket(bytesOf('D1 00 56 78'))],
])('sends %s and waits %d ms', (frame, timeout, send) => {
  const manager = new JNManager();
  const sendData = jest.spyOn(manager, 'sendData').mockResolvedValue(new Uint8Array());
  send(manager);
  expect(sendData.mock.calls.map(([bytes, , waited]) => [bytes, waited])).toEqual([[bytesOf(frame), timeout]]);
});

const read = (operation: Operation, bytes: Uint8Array) => {
  const manager = new JNManager();
  manager.setCurrMainOperation(operation);
  const result: JNResult = {};
  manager.parsePacket(bytes, result);
  return result;
};

const YES = { Success: true };
const NO = { Success: false };
const VERSION = Operation.ENTRY_PANEL_FW_VERSION_GET;

// biome-ignore format: one reply a line
const REPLIES: [string, Operation, string, JNResult][] = [
  ['a welcome', VERSION, '82 02 01 02 83 05', YES],
  ['a welcome outside a session', Operation.UNKNOWN, '82 02 01 02 83 05', NO],
  ['a welcome with the serial number', Operation.ENTRY_PANEL_AUTODETECT, '82 02 05 02 04 03 02 D1 83 E3', { ...YES, SerialNumber: 'd1020304' }],
  ['a refused welcome', VERSION, '82 02 01 07 83 0A', NO],
  ['a version', VERSION, '82 02 05 06 32 2E 31 30 83 CE', { ...YES, FwVersion: '2.10' }],
  ['an escaped checksum', VERSION, '82 02 02 06 79 83 1B 83', { ...YES, FwVersion: 'y' }],
  ['a wrong service length', VERSION, '82 02 02 02 83 06', NO],
  ['a wrong checksum', VERSION, '82 02 01 02 83 06', NO],
  ['autotest where none was started', VERSION, '82 02 01 03 83 06', NO],
  ['a bare status', Operation.ENTRY_PANEL_APP_FW_UPDATE, '82 16 00 01 00 83 17', YES],
  ['a status outside an update', VERSION, '82 16 00 01 00 83 17', NO],
  ["the bootloader's request", Operation.ENTRY_PANEL_BOOTLOADER_FW_UPDATE, '82 12 01 00 83 13', YES],
  ["the bootloader's request in app mode", Operation.ENTRY_PANEL_APP_FW_UPDATE, '82 12 01 00 83 13', NO],
  ['the network codes', Operation.ENTRY_PANEL_MCC_MNC_GET, `${FROM_PANEL} ${MCC_MNC}`, { ...YES, Mcc: 290, Mnc: 10 }],
  ['addresses that are not swapped', Operation.ENTRY_PANEL_MCC_MNC_GET, `${TO_PANEL} ${MCC_MNC}`, NO],
  ['network codes cut short', Operation.ENTRY_PANEL_MCC_MNC_GET, '82 5C 00 04 22 01 83 1B 83', NO],
  ['a SIM status', Operation.ENTRY_PANEL_SIM_PIN_GET, '82 5E 00 01 02 83 61', { ...YES, Status: 2 }],
  ['no SIM status', Operation.ENTRY_PANEL_SIM_PIN_GET, '82 5E 00 00 83 5E', { ...YES, Status: -1 }],
  ['a refused PIN', Operation.ENTRY_PANEL_SIM_PIN_SET, '82 5E 00 01 00 83 5F', NO],
  ['an id with variant bits', Operation.ENTRY_PANEL_SIM_PIN_SET, '82 5E 80 01 01 83 E0', NO],
  ['a CRC refused behind a length byte', Operation.ENTRY_PANEL_VIDEO_SENSOR_CFG_UPDATE, '82 05 91 33 5A 00 01 00 83 24', NO],
  ['a device on the bus', Operation.PLANT_PROGRAM, '82 03 67 D1 00 56 78 9F 83 A8', { ...YES, SerialNumber: 'd1005678' }],
  ['a program request', Operation.PLANT_PROGRAM, '82 03 FF 42 03 05 00 4A 83 96', { ...YES, Address: 0x0342 }],
  ['a wrong Q5 sum', Operation.PLANT_PROGRAM, '82 03 FF 42 03 05 00 4B 83 97', NO],
];

test.each(REPLIES)('reads %s', (_, operation, frame, result) => {
  expect(read(operation, bytesOf(frame))).toEqual(result);
});

test('a truncated frame is never accepted, and a truncated payload causes no exception', () => {
  for (const [, operation, text] of REPLIES) {
    const frame = bytesOf(text);
    for (let cut = 1; cut < frame.length; cut++) {
      expect([read(operation, frame.subarray(0, cut)), read(operation, frame.subarray(cut))]).toEqual([NO, NO]);
      read(operation, createUsbSerialPortPacket(frame.subarray(1, cut)));
    }
  }
});

test('a tag is put together from its three frames', () => {
  const frames = '82 03 FF BB AA 7F 21 05 83 0C  82 03 FF DD CC 7F 23 4B 83 98  82 03 FF 00 00 7D EE 6B 83 D8';
  const result: JNResult = {};
  expect(new JNManager().findAndParseGoodPackets(bytesOf(frames), result)).toBe(true);
  expect(result.Code).toBe('aabbccddee');
});
