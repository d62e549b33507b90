import { Q5UpCommandId, Q5UpStartByte, Q5UpSys01CommandId, type Q5UpWxCommandId } from '../defines';
import type { Bytes } from '../types';
import { concatBytes, toBytesInt16 } from '../utils';
import { calculateCheckSum } from './checksums';

export const createQ5L3Packet = (startByte: Q5UpStartByte, data: Bytes) =>
  concatBytes([startByte], data, [calculateCheckSum(data)]);

export const createQ5L3DefaultPacket = (value: number, command: Q5UpCommandId, subCommand = 0) =>
  createQ5L3Packet(Q5UpStartByte.MANCH_CMD, [...toBytesInt16(value), command, subCommand]);

export const createQ5ResetPacket = () => createQ5L3DefaultPacket(0, Q5UpCommandId.RES);

export const createQ5ProgPacket = (address: number) => createQ5L3DefaultPacket(address, Q5UpCommandId.PROG);

export const createQ5CvpgPacket = (address: number) => createQ5L3DefaultPacket(address, Q5UpCommandId.CVPG);

export const createQ5Wx10Packet = (command: Q5UpWxCommandId, value: number) =>
  createQ5L3DefaultPacket(value, Q5UpCommandId.WX10, command);

export const createQ5Wx01Packet = (command: Q5UpWxCommandId, value: number) =>
  createQ5L3DefaultPacket(value, Q5UpCommandId.WX01, command);

export const createQ5MoqCallsPacket = (callAddress: number, buttonByte: number) =>
  createQ5L3DefaultPacket(callAddress, Q5UpCommandId.MOQ_CALLS, buttonByte);

export const createQ5Sys01Packet = (command: Q5UpSys01CommandId, value: number) =>
  createQ5L3DefaultPacket(value, Q5UpCommandId.SYS01, command);

export const createQ5Moq01WrPacket = (value: number) => createQ5Sys01Packet(Q5UpSys01CommandId.MOQ01_WR, value);

export const createQ5SerialNumberPacket = (serialNumber: Bytes) => createQ5L3Packet(Q5UpStartByte.SN, serialNumber);
