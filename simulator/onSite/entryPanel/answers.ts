/*
 * Decides what the simulated panel replies to a message and how its state changes. A message first
 * has to suit the panel's mode: bootloader or application, session, tool programming, autotest.
 * Then its name or route selects the function that answers it. Uploads run through one shared
 * sequence: an announcement starts a load, pieces are appended in order, and a closing message
 * joins and checks them. All functions change the state object that they are given, so the caller
 * sees the results there. No reply is given as undefined, a breach of the protocol as an
 * exception.
 */
import { sumOf } from './frames';
import { busReply, demand, jnPacket, type Message, replyTo, serviceReply, u16 } from './messages';

// How the panel reacts to each message

/** A file that the panel is receiving. The parts must arrive in order. */
type Load = { size?: number; pieces: Buffer[]; length: number };

const startLoad = (size?: number): Load => ({ size, pieces: [], length: 0 });

/**
 * The offset must equal the number of bytes received so far. After two pieces of 64 bytes only
 * offset 128 is accepted, so a gap, a repetition or a swapped piece throws before the load
 * changes.
 */
const addPiece = (load: Load | undefined, offset: number, piece: Buffer) => {
  demand(load, 'data came before their announcement');
  demand(offset === load.length, `data for offset ${offset} came where ${load.length} was due`);
  demand(piece.length > 0 && piece.length <= 64, `a piece of ${piece.length} bytes came`);
  load.pieces.push(piece);
  load.length += piece.length;
};

/**
 * A load without an announced size never counts as whole, because its length cannot equal
 * undefined.
 */
const whole = (load?: Load) => (load && load.length === load.size ? Buffer.concat(load.pieces) : undefined);

/** The cloud's record of the gateway, which shows the firmware version that the panel is loaded with */
export type PanelIdentity = { firmwareVersion: string };

/**
 * The identity is kept by reference and not copied, so a new firmware version also shows in the
 * record that the caller passed in.
 */
export const createPanelState = (identity: PanelIdentity) => ({
  identity,
  /** A panel that needs a recovery stays in its bootloader, which only understands bare firmware packets. */
  isInBootloader: false,
  isInSession: false,
  isInToolProgramming: false,
  isInAutotest: false,
  isCollectingDevices: false,
  serialNumber: 'd1020304',
  /** The bus addresses of the devices in the dwellings, by serial number */
  internalDevices: {} as Record<string, number | undefined>,
  /** The command, sub-command and value of each Q5 command */
  busCommands: [] as number[][],
  /** The last files that were received completely */
  firmware: undefined as Buffer | undefined,
  bluetoothFirmware: undefined as Buffer | undefined,
  videoSensorConfiguration: undefined as Buffer | undefined,
  apn: '',
  sim: { status: 1, pin: '' },
  /** `broker` and `resources` by type number */
  broker: {} as Record<number, string>,
  resources: {} as Record<number, string>,
  loads: {} as { firmware?: Load; bluetooth?: Load; flash?: Load; resource?: Load & { type: number } },
});

type State = ReturnType<typeof createPanelState>;
type Reply = number[] | undefined;

const textOf = (data: Buffer) => {
  demand(data.at(-1) === 0, 'a text lacks its zero byte');
  return data.toString('utf8', 0, data.length - 1);
};

/**
 * Works like Adler-32, but the first sum starts at 0 instead of 1. The bytes 1 and 2 give the sums
 * 3 and 4, so the result is 4 * 65536 + 3 = 262147. Multiplying instead of shifting keeps the
 * result positive, as the comparison with an unsigned number needs.
 */
const adlerFromZero = (bytes: Buffer) => {
  let [first, second] = [0, 0];
  for (const byte of bytes) {
    first += byte;
    second += first;
  }
  return (second % 65521) * 65536 + (first % 65521);
};

/**
 * CRC-16 with the polynomial 0x1021 and the start value 0, a whole byte per step without a table.
 * The single byte 0x01 gives 0x1021. The mask keeps the value in 16 bits, so `crc >> 8` is a
 * single byte in the next step.
 */
const xmodemCrc = (bytes: Buffer) =>
  bytes.reduce((crc, byte) => {
    let top = (crc >> 8) ^ byte;
    top ^= top >> 4;
    return ((crc << 8) ^ (top << 12) ^ (top << 5) ^ top) & 0xffff;
  }, 0);

/**
 * Changes the given object in place, because the caller holds on to it. Fresh loads mean that an
 * upload cut off by a restart has to be announced again.
 */
const restart = (state: State, isInBootloader: boolean) =>
  Object.assign(state, { isInBootloader, isInSession: false, isInToolProgramming: false, loads: {} });

const answerFirmware = (state: State, message: Message): Reply => {
  const { name, route, data } = message;
  // Firmware for the Bluetooth module has a load of its own, so its pieces never mix with those of
  // the panel's firmware.
  const target = route === 'bluetooth' ? 'bluetooth' : 'firmware';
  const status = replyTo(message, jnPacket(22, [0]));

  if (name === 'FIRMWARE_UPDATE_START') {
    state.loads[target] = startLoad(data.readUInt32LE(0));
    return route === 'bare' ? jnPacket(274, []) : status;
  }
  if (name === 'FIRMWARE_UPDATE_DATA') {
    // The data holds the offset in bytes 0 to 3, the sum of the piece in byte 4 and the piece
    // itself from byte 5.
    demand(sumOf(data.subarray(5)) === data[4], 'a piece of firmware has a wrong sum');
    addPiece(state.loads[target], data.readUInt32LE(0), data.subarray(5));
    return status;
  }

  // The image must be joined before the restart below, which discards the loads.
  const image = whole(state.loads[target]);
  if (target === 'bluetooth') {
    state.bluetoothFirmware = image;
    return status;
  }
  // A panel in its bootloader leaves it only with a complete image. A panel that runs its
  // application returns to it even after an incomplete upload and then keeps its old firmware.
  restart(state, state.isInBootloader && !image);
  if (!image) return undefined;
  state.firmware = image;
  // The files of the simulated catalogue contain their release number.
  const release = /\d+\.\d+\.\d+/.exec(image.toString('latin1', 0, 200));
  if (release) state.identity.firmwareVersion = release[0];
  return undefined;
};

const answerBus = (state: State, { name, data }: Message): Reply => {
  if (name === 'Q5_SERIAL_NUMBER') {
    const serialNumber = data.toString('hex');
    const address = serialNumber === state.serialNumber ? 1 : state.internalDevices[serialNumber];
    // An unknown serial number gets no reply at all, as if no such device were on the bus.
    return address === undefined ? undefined : busReply(0xff, [...u16(address), 0x85, 0]);
  }
  // Bytes 0 and 1 hold the value, byte 2 the command and byte 3 the sub-command. The pair 127 and
  // 27 sends the panel into its bootloader.
  const [command, subCommand] = data.subarray(2);
  state.busCommands.push([command, subCommand, data.readUInt16LE(0)]);
  if (command === 127 && subCommand === 27) restart(state, true);
  return undefined;
};

const answerSetting = (state: State, message: Message): Reply => {
  const { name, data } = message;
  const { loads } = state;
  const answer = (id: number, ...content: number[]) => replyTo(message, jnPacket(id, content));
  switch (name) {
    case 'MCC_MNC_READ':
      return answer(92, ...u16(262), ...u16(2));
    case 'APN':
      state.apn = textOf(data);
      return answer(93, 1);
    case 'SIM_PIN_READ':
      return answer(94, state.sim.status);
    case 'SIM_PIN_WRITE':
      state.sim = { status: data[0], pin: textOf(data.subarray(1)) };
      return answer(94, 1);
    case 'BROKER_INFO':
      state.broker[data[0]] = textOf(data.subarray(1));
      return answer(95, 1);
    case 'RESOURCE_INIT':
      loads.resource = { ...startLoad(data.readUInt32LE(0)), type: data[4] };
      return answer(83, 1);
    case 'RESOURCE_WRITE':
      addPiece(loads.resource, data.readUInt32LE(0), data.subarray(4));
      return answer(83, 1);
    case 'RESOURCE_END': {
      const resource = whole(loads.resource);
      // The announced size and the checksum must both match. Otherwise the answer carries 0 and
      // the resource stored before under this type stays.
      if (!loads.resource || !resource || adlerFromZero(resource) !== data.readUInt32LE(0)) return answer(84, 0);
      state.resources[loads.resource.type] = resource.toString();
      return answer(84, 1);
    }
    default:
      throw new Error(`${name} came through the tunnel`);
  }
};

const answerAutotest = (state: State, message: Message): Reply => {
  const { name, data } = message;
  if (name === 'EXT_FLASH') {
    addPiece(state.loads.flash, data.readUInt32LE(0), data.subarray(4));
    return replyTo(message, []);
  }
  demand(name === 'PILL_CRC' && state.loads.flash, `${name} came in autotest`);
  // The load began without a size, since only this closing message tells it. The copy adds the
  // size for the comparison and leaves the stored load unchanged.
  const file = whole({ ...state.loads.flash, size: data.readUInt32LE(0) });
  const isRight = file !== undefined && xmodemCrc(file) === data.readUInt16LE(4);
  if (isRight) state.videoSensorConfiguration = file;
  return replyTo(message, [...u16(90), isRight ? 1 : 0]);
};

const answerService = (state: State, { name, data }: Message): Reply => {
  switch (name) {
    case 'WELCOME':
      state.isInSession = true;
      // The serial number goes out with its last byte first: d1020304 is sent as 04 03 02 d1.
      return serviceReply(2, Buffer.from(state.serialNumber, 'hex').reverse());
    case 'FW_VERSION_REQ':
      return serviceReply(6, Buffer.from(data[0] === 10 ? '3.1.0' : `${state.identity.firmwareVersion} - 4711`));
    case 'VIDEO_SENSOR_TYPE_REQ':
      return serviceReply(9, Buffer.from('PCB030KA'));
    case 'START_AUTOTEST':
      state.isInAutotest = true;
      state.loads.flash = startLoad();
      return serviceReply(3);
    case 'STOP_AUTOTEST':
      state.isInAutotest = false;
      return undefined;
    // Only GOODBYE gets here. A new service name without a case of its own would end the session
    // too.
    default:
      state.isInSession = false;
      return undefined;
  }
};

/** The payload of the reply, if there is one. Throws if the phone should never have sent the message. */
export const answer = (state: State, message: Message): Reply => {
  const { name, route, data } = message;
  // The bootloader and the application each understand only their own packets.
  if (state.isInBootloader !== (route === 'bare')) return undefined;

  // These two messages and ID_COLLECT are handled before the session check, so they also work
  // without WELCOME.
  if (name === 'TOOL_PROG_ENTER' || name === 'TOOL_PROG_EXIT') {
    state.isInToolProgramming = name === 'TOOL_PROG_ENTER';
    return undefined;
  }
  if (name === 'ID_COLLECT') {
    state.isCollectingDevices = data[0] === 1;
    return undefined;
  }
  demand(
    state.isInSession || ['WELCOME', 'GOODBYE'].includes(name) || route === 'bare',
    `${name} came without WELCOME`,
  );
  demand(route !== 'tunnel' || state.isInToolProgramming, `${name} came outside tool programming`);
  demand(!['autotest', 'bluetooth'].includes(route) || state.isInAutotest, `${name} came outside autotest`);

  // The name decides before the route does, because firmware comes bare, through the tunnel or for
  // the Bluetooth module.
  if (name.startsWith('FIRMWARE_UPDATE')) return answerFirmware(state, message);
  if (route === 'service') return answerService(state, message);
  if (route === 'bus') return answerBus(state, message);
  return route === 'tunnel' ? answerSetting(state, message) : answerAutotest(state, message);
};
