import {
  ExtPacketType,
  J6VcMessageId,
  type L3ProtocolType,
  MACJ6_PKT_DATA_SIZE,
  MacAutotestMessageId,
  MacJ6MessageId,
  type ServiceMessageId,
} from '../defines';
import type { Bytes } from '../types';
import { concatBytes, toBytesInt16, toBytesInt32 } from '../utils';

export const createL3Packet = (type: ExtPacketType, packet: Bytes) => concatBytes([type], packet);

export const createL3ExtMacJ6Packet = (packet: Bytes) => createL3Packet(ExtPacketType.MACJ6, packet);
export const createL3ExtL3J6Packet = (packet: Bytes) => createL3Packet(ExtPacketType.L3J6, packet);
export const createL3ExtServicePacket = (packet: Bytes) => createL3Packet(ExtPacketType.SERVICE, packet);
export const createL3ExtQ5L3Packet = (packet: Bytes) => createL3Packet(ExtPacketType.Q5L3_MANCH, packet);
export const createL3ExtAutotestPacket = (packet: Bytes) => createL3Packet(ExtPacketType.AUTOTEST, packet);

export const createServicePacket = (id: ServiceMessageId, data: Bytes = []) => concatBytes([1 + data.length, id], data);

export const createL3J6Q5CAPacket = (protocol: L3ProtocolType, payload: Bytes, source: number, destination: number) =>
  concatBytes(toBytesInt32(source), toBytesInt32(destination), [protocol], payload);

const RESERVED = 0;

export const createL3J6Packet = (id: J6VcMessageId, data: Bytes = []) =>
  concatBytes(toBytesInt16(6 + data.length), [RESERVED], toBytesInt16(id), toBytesInt32(data.length), data);

export const createL3J6VCToolProgEnterPacket = () => createL3J6Packet(J6VcMessageId.TOOL_PROG_ENTER);
export const createL3J6VCToolProgExitPacket = () => createL3J6Packet(J6VcMessageId.TOOL_PROG_EXIT);
export const createL3J6VCProgDataExchangePacket = (jnPacket: Bytes) =>
  createL3J6Packet(J6VcMessageId.PROG_DATA_EXCHANGE, jnPacket);

export const createMacJ6Packet = (id: MacJ6MessageId, data: Bytes = []) =>
  concatBytes([id], data.length ? data : new Uint8Array(MACJ6_PKT_DATA_SIZE));

export const createAutotestPacket = (id: MacAutotestMessageId, data: Bytes) =>
  concatBytes([MacJ6MessageId.AUTOTEST, id], data);

export const createMacAutotestAppParamPacket = (jnPacket: Bytes) =>
  createAutotestPacket(MacAutotestMessageId.APP_PARAM, jnPacket);
