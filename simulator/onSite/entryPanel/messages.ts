/*
 * Translates between the bytes of a payload and named messages. Reading peels off one layer after
 * another, checks lengths, heads and sums, and notes the route by which the message came. Replying
 * uses that route to put the matching layers around a packet again. A payload that breaks a rule
 * throws, so the code behind it sees only messages with known names.
 */
import { sumOf } from './frames';

const SERVICE_NAMES = {
  0: 'WELCOME',
  1: 'GOODBYE',
  3: 'START_AUTOTEST',
  4: 'STOP_AUTOTEST',
  5: 'FW_VERSION_REQ',
  8: 'VIDEO_SENSOR_TYPE_REQ',
} as const;

const TUNNEL_NAMES = { 13: 'TOOL_PROG_ENTER', 15: 'TOOL_PROG_EXIT' } as const;

/**
 * The keys are whole 16-bit ids. Some differ only in their high bits: 94 writes the SIM PIN, while
 * 0x8000 + 94 = 32862 reads it.
 */
const JN_NAMES = {
  19: 'FIRMWARE_UPDATE_START',
  20: 'FIRMWARE_UPDATE_DATA',
  23: 'FIRMWARE_UPDATE_REBOOT',
  46: 'EXT_FLASH',
  77: 'MODULAR_BUS_MSG',
  83: 'RESOURCE_WRITE',
  84: 'RESOURCE_END',
  90: 'PILL_CRC',
  93: 'APN',
  94: 'SIM_PIN_WRITE',
  95: 'BROKER_INFO',
  [0x4000 + 83]: 'RESOURCE_INIT',
  [0x8000 + 92]: 'MCC_MNC_READ',
  [0x8000 + 94]: 'SIM_PIN_READ',
} as const;

const Q5_NAMES = { 254: 'Q5_SERIAL_NUMBER', 255: 'Q5_COMMAND' } as const;

type NamesIn<Table> = Table[keyof Table];

export type MessageName =
  | NamesIn<typeof SERVICE_NAMES>
  | NamesIn<typeof TUNNEL_NAMES>
  | NamesIn<typeof JN_NAMES>
  | NamesIn<typeof Q5_NAMES>
  | 'ID_COLLECT';

export type Route = 'service' | 'tunnel' | 'bare' | 'autotest' | 'bluetooth' | 'bus';

export type Message = { name: MessageName; route: Route; data: Buffer };

export function demand(condition: unknown, complaint: string): asserts condition {
  if (!condition) throw new Error(complaint);
}

const named = (names: Record<number, MessageName | undefined>, id: number, route: Route, data: Buffer): Message => {
  const name = names[id];
  demand(name, `there is no ${route} message ${id}`);
  return { name, route, data };
};

const BLUETOOTH_MODULE = 10;

const readJn = (packet: Buffer, route: Route): Message => {
  // The id takes two bytes and the length one, so the length byte must equal the packet's size
  // minus 3.
  demand(packet[2] === packet.length - 3, 'a JN packet has a wrong length');
  const message = named(JN_NAMES, packet.readUInt16LE(0), route, packet.subarray(3));
  if (message.name !== 'MODULAR_BUS_MSG') return message;
  demand(route === 'autotest' && message.data[0] === BLUETOOTH_MODULE, 'no such module takes a packet');
  // The data is a module number followed by a complete JN packet, which is read in turn. With the
  // new route, a second such wrapping inside it is refused.
  return readJn(message.data.subarray(1), 'bluetooth');
};

const readTunnel = (packet: Buffer) => {
  demand(packet.toString('hex', 0, 9) === '00fe0000' + '00000000' + '01', 'an L3 packet has a wrong head');
  const data = packet.subarray(18);
  // The first length counts the id (2 bytes) and the second length field (4 bytes) besides the
  // data, but not the zero at offset 11. Five bytes of data need 11 at offset 9 and 5 at offset
  // 14.
  const hasRightLengths = packet.readUInt16LE(9) === 6 + data.length && packet.readUInt32LE(14) === data.length;
  demand(hasRightLengths && packet[11] === 0, 'a J6 packet has a wrong head');
  const id = packet.readUInt16LE(12);
  return id === 14 ? readJn(data, 'tunnel') : named(TUNNEL_NAMES, id, 'tunnel', data);
};

/** Unwraps the protocol layers of a frame's payload. Throws if the protocol does not allow the message. */
export const readMessage = (payload: Buffer): Message => {
  const packet = payload.subarray(1);
  switch (payload[0]) {
    case 0:
      demand(packet.length === 8, 'a MAC packet has a wrong length');
      return named({ 31: 'ID_COLLECT' }, packet[0], 'bus', packet.subarray(1));
    case 1:
      return readTunnel(packet);
    case 2:
      demand(packet[0] === packet.length - 1, 'a service packet has a wrong length');
      return named(SERVICE_NAMES, packet[1], 'service', packet.subarray(2));
    case 4:
      demand(packet.length === 6 && sumOf(packet.subarray(1, 5)) === packet[5], 'a Q5 packet is malformed');
      return named(Q5_NAMES, packet[0], 'bus', packet.subarray(1, 5));
    case 5:
      demand(packet[0] === 0x91 && packet[1] === 51, 'an autotest packet has a wrong head');
      return readJn(packet.subarray(2), 'autotest');
    default:
      // A bare packet has no layer byte, so its first byte already belongs to the id and the whole
      // payload is read.
      return readJn(payload, 'bare');
  }
};

/**
 * Low byte first: 262 becomes 6 and 1. The value must lie between 0 and 65535 to give two bytes.
 */
export const u16 = (value: number) => [value % 256, value >> 8];

/**
 * The length byte counts the id as well, so a reply with id 3 and no data is 2, 1, 3.
 */
export const serviceReply = (id: number, data: Iterable<number> = []) => [2, 1 + [...data].length, id, ...data];

/**
 * The sum covers the data but not the start byte, just as in the Q5 packets that are read above.
 */
export const busReply = (startByte: number, data: number[]) => [3, startByte, ...data, sumOf(data)];

/** Wraps a JN packet in the same layers as the message that it answers. */
export const replyTo = ({ route }: Message, packet: number[]) => {
  if (route === 'bare') return packet;
  if (route !== 'tunnel') return [5, 0x91, 51, ...packet];
  // Compared with the head that readTunnel demands, the first two groups of four bytes have
  // changed places.
  const l3Head = [0, 0, 0, 0, 0x00, 0xfe, 0, 0, 1];
  return [1, ...l3Head, ...u16(6 + packet.length), 0, ...u16(14), ...u16(packet.length), 0, 0, ...packet];
};

export const jnPacket = (id: number, data: number[]) => [...u16(id), data.length, ...data];
