import { BrokerInfoType, ResourceType } from './defines';
import * as Utils from './utils';

test.each<[string, unknown, unknown]>([
  ['16 bits are written low byte first', Utils.toBytesInt16(0x1abcd), [0xcd, 0xab]],
  ['32 bits can be written high byte first', Utils.toBytesInt32(0xfe000102, false), [0xfe, 0, 1, 2]],
  ['16 bits are read high byte first', Utils.bytesToInt16([0xab, 0xcd]), 0xabcd],
  ['32 bits are read with their sign', Utils.bytesToInt32([0xff, 0xff, 0xff, 0xfe]), -2],
  ['32 bits can be read low byte first', Utils.bytesToInt32([4, 3, 2, 1], true), 0x01020304],
  ['hexadecimal text is read in any case', [...Utils.fromHexString('0aFf')], [10, 255]],
  [
    'other texts are read as no bytes',
    ['abc', '', '0x', '0a\n', undefined].flatMap((text) => [...Utils.fromHexString(text)]),
    [],
  ],
  ['a number that is too wide is not cut', Utils.numberToHexString(256, 1), '100'],
  ['a text is written by its code units', Utils.stringToHexString('\n€'), '0a20ac'],
  ['the top bit', [Utils.setBit(0, 31), Utils.getBit(-1, 31), Utils.clearBit(-1, 31)], [-(2 ** 31), 1, 2 ** 31 - 1]],
  ['the members of an enumeration are its numbers', Utils.membersOf(BrokerInfoType), [0, 1, 2, 3, 4, 5, 6]],
  ['a number with two names is one member', Utils.membersOf(ResourceType), [-1, 0, 1, 2, 3, 4, 5, 6]],
  ['the later of two names is used', [ResourceType[3], ResourceType[5]], ['CLIENT_CERT', 'PROVISIONING_PACKAGE_END']],
])('%s', (_, actual, expected) => {
  expect(actual).toEqual(expected);
});

test('waitUntil checks its condition at once, and then at each step', async () => {
  const condition = jest.fn(() => condition.mock.calls.length === 3) as jest.Mock<boolean>;
  await Utils.waitUntil(condition, 1);
  expect(condition).toHaveBeenCalledTimes(3);
});
