/*
 * Checks the frames received from the panel and copies their data into result records.
 * `parsePacket` takes the payload out of a frame, and its type byte selects the reader of the next
 * layer; J6, autotest and bootloader packets all end in `parseJnPacket`. Two pieces of state
 * decide whether a message is accepted: the main operation and the replies that the current
 * command awaits. The bytes of a tag's code are kept from one frame to the next, so those frames
 * have to be read in order.
 */
import { calculateCheckSum, readPayload } from '../codec';
import {
  CRCResult,
  ExtPacketType,
  J6JnMessageId,
  J6VcMessageId,
  L3_DST_ADDR,
  L3_SRC_ADDR,
  L3ProtocolType,
  MacAutotestMessageId,
  MacJ6MessageId,
  MainOperation,
  Q5DownCommandId,
  Q5DownStartByte,
  Q5UpCommandId,
  Q5UpSys01CommandId,
  ServiceMessageId,
} from '../defines';
import type { JNResult } from '../types';
import { bytesToInt16, bytesToInt32, decodeText, toHexString } from '../utils';

/** `APP_PARAM` is the autotest reply without data; `SN` and `PGRQ` are replies from the Q5 bus. */
export type ReplyName = keyof typeof ServiceMessageId | keyof typeof J6JnMessageId | 'APP_PARAM' | 'SN' | 'PGRQ';

/**
 * Operations in which a WELCOME_OK is refused.
 */
const NOT_WELCOMED = [
  MainOperation.UNKNOWN,
  MainOperation.ENTRY_PANEL_TOOL_PROG_EXIT_MANUAL,
  MainOperation.ID_COLLECT_ONGOING,
  MainOperation.RFID_COLLECT_ONGOING,
];
/**
 * Operations in which the panel may confirm the start of the autotest and may answer with a JN
 * packet inside an autotest packet.
 */
const IN_AUTOTEST = [MainOperation.ENTRY_PANEL_VIDEO_SENSOR_CFG_UPDATE, MainOperation.ENTRY_PANEL_BT_FW_UPDATE];
/**
 * Operations in which a FIRMWARE_UPDATE_STATUS is accepted.
 */
const FIRMWARE_UPDATES = [
  MainOperation.ENTRY_PANEL_BOOTLOADER_FW_UPDATE,
  MainOperation.ENTRY_PANEL_APP_FW_UPDATE,
  MainOperation.ENTRY_PANEL_BT_FW_UPDATE,
];

/**
 * A start byte, four data bytes and a checksum.
 */
const Q5_PACKET_SIZE = 6;

// Undefined for a truncated field, which then equals no expected value.
const u16At = (bytes: Uint8Array, at: number) =>
  bytes.length < at + 2 ? undefined : bytesToInt16(bytes.subarray(at), true);
const u32At = (bytes: Uint8Array, at: number) =>
  bytes.length < at + 4 ? undefined : bytesToInt32(bytes.subarray(at), true);

/**
 * The part of `JNManager` that reads the panel's messages. Each reader unwraps one layer, copies the message's data
 * into the record, and returns whether the message is accepted for the current operation. No reader throws.
 */
export class ReplyReaders {
  protected readonly l3SourceAddress = L3_SRC_ADDR;
  protected readonly l3DestinationAddress = L3_DST_ADDR;
  /**
   * The replies to the current command. Without this check, a late version text would pass for the receipt of a chunk.
   */
  protected awaitedReplies?: ReplyName[];
  private mainOperation = MainOperation.UNKNOWN;
  /** The bytes of a tag's code, which arrives in several frames. */
  private rfidBytes: number[] = [];

  currMainOperation() {
    return this.mainOperation;
  }

  setCurrMainOperation(operation: MainOperation) {
    this.mainOperation = operation;
  }

  /**
   * `Success` is overwritten for each frame. Other fields may be filled even when it is false,
   * since some readers store the data before they check whether the message is awaited.
   */
  parsePacket(frame: Uint8Array, result: JNResult) {
    const payload = readPayload(frame);
    result.Success = payload !== undefined && this.parsePayload(payload, result);
    return result.Success;
  }

  private parsePayload(payload: Uint8Array, result: JNResult) {
    // An empty payload has no type byte. It takes the default branch, where it is refused because
    // it has no message id.
    const packet = payload.subarray(1);
    switch (payload[0]) {
      case ExtPacketType.L3J6:
        return this.parseL3J6Packet(packet, result);
      case ExtPacketType.SERVICE:
        return this.parseServicePacket(packet, result);
      case ExtPacketType.L3Q5:
        return this.parseL3Q5Packet(packet, result);
      case ExtPacketType.AUTOTEST:
        return this.parseAutotestPacket(packet, result);
      default:
        // The bootloader sends frames without the type byte.
        return this.parseJnPacket(payload, result);
    }
  }

  parseL3J6Packet(packet: Uint8Array, result: JNResult) {
    // The panel's address comes first in a reply and the phone's second. With four bytes each and
    // one for the protocol, the J6 packet starts at 9.
    return (
      u32At(packet, 0) === this.l3DestinationAddress &&
      u32At(packet, 4) === this.l3SourceAddress &&
      packet[8] === L3ProtocolType.J6 &&
      this.parseJ6Packet(packet.subarray(9), result)
    );
  }

  /**
   * The message id is at bytes 3 and 4, and the JN packet starts at 9. Other J6 messages are
   * refused.
   */
  parseJ6Packet(packet: Uint8Array, result: JNResult) {
    return u16At(packet, 3) === J6VcMessageId.PROG_DATA_EXCHANGE && this.parseJnPacket(packet.subarray(9), result);
  }

  parseServicePacket(packet: Uint8Array, result: JNResult) {
    const [length, id] = packet;
    // The length byte does not count itself: a packet of 5 bytes has to begin with 4.
    if (length !== packet.length - 1 || !this.isAwaited(ServiceMessageId[id])) return false;
    const data = packet.subarray(2);
    switch (id) {
      case ServiceMessageId.WELCOME_OK:
        // The serial number arrives with its last byte first, so 04 03 02 01 is read as 01 02 03
        // 04. It is copied before `reverse`, which would otherwise change the received frame
        // itself.
        if (this.mainOperation === MainOperation.ENTRY_PANEL_AUTODETECT) {
          result.SerialNumber = toHexString([...data].reverse());
        }
        return !NOT_WELCOMED.includes(this.mainOperation);
      case ServiceMessageId.FW_VERSION_VALUE:
        result.FwVersion = decodeText(data);
        return true;
      case ServiceMessageId.VIDEO_SENSOR_TYPE_VALUE:
        result.VideoSensorType = decodeText(data);
        return true;
      case ServiceMessageId.START_AUTOTEST:
        return IN_AUTOTEST.includes(this.mainOperation);
      default:
        return false;
    }
  }

  /**
   * The checksum covers only the four data bytes, not the start byte. After the start byte SN
   * these four bytes are the serial number itself; after ASK_CMD they hold a command.
   */
  parseL3Q5Packet(packet: Uint8Array, result: JNResult) {
    const data = packet.subarray(1, 5);
    if (packet.length < Q5_PACKET_SIZE || calculateCheckSum(data) !== packet[packet.length - 1]) return false;
    if (packet[0] === Q5DownStartByte.ASK_CMD) return this.parseQ5Command(data, result);
    if (packet[0] !== Q5DownStartByte.SN || !this.isAwaited('SN')) return false;
    result.SerialNumber = toHexString(data);
    return true;
  }

  private parseQ5Command(data: Uint8Array, result: JNResult) {
    const [low, high, command, value] = data;
    // The top bit of the command byte is ignored, so 0x81 and 0x01 select the same case.
    switch (command & 0x7f) {
      case Q5DownCommandId.PGRQ:
        // The first two data bytes are the address that the device reports.
        result.Address = u16At(data, 0);
        return this.isAwaited('PGRQ');
      case Q5UpCommandId.SYS01:
        // Only this frame starts a new code; the others add to what is there. The high byte goes
        // first, although the low one arrives first.
        if (value === Q5UpSys01CommandId.CV_RFIDCODE_SEND_FIRST) this.rfidBytes = [high, low];
        if (value === Q5UpSys01CommandId.CV_RFIDCODE_SEND_EXT) this.rfidBytes.push(high, low);
        return this.isAwaited('SYS01');
      case Q5DownCommandId.CV_RFID_EXT:
        // The last frame brings a single byte and completes the code: 12 34 from the first, 56 78
        // from the second and 9a from this one give the five bytes 12 34 56 78 9a.
        this.rfidBytes.push(value);
        result.Code = toHexString(this.rfidBytes);
        return this.isAwaited('CV_RFID_EXT');
      default:
        return false;
    }
  }

  parseAutotestPacket(packet: Uint8Array, result: JNResult) {
    if (packet[0] !== MacJ6MessageId.AUTOTEST || packet[1] !== MacAutotestMessageId.APP_PARAM) return false;
    const rest = packet.subarray(2);
    // A reply without data is a receipt and counts only for the video sensor. In the Bluetooth
    // update it goes on to `parseJnPacket`, which refuses it for lack of an id.
    if (!rest.length && this.mainOperation === MainOperation.ENTRY_PANEL_VIDEO_SENSOR_CFG_UPDATE) {
      return this.isAwaited('APP_PARAM');
    }
    return IN_AUTOTEST.includes(this.mainOperation) && this.parseJnPacket(rest, result);
  }

  /**
   * The id is in the first two bytes. A message has to be awaited by the command and must also fit
   * the operation or carry a good result.
   */
  parseJnPacket(packet: Uint8Array, result: JNResult) {
    const id = u16At(packet, 0);
    if (id === undefined || !this.isAwaited(J6JnMessageId[id])) return false;
    switch (id) {
      case J6JnMessageId.FIRMWARE_UPDATE_REQ:
        return this.mainOperation === MainOperation.ENTRY_PANEL_BOOTLOADER_FW_UPDATE;
      case J6JnMessageId.FIRMWARE_UPDATE_STATUS:
        return FIRMWARE_UPDATES.includes(this.mainOperation);
      case J6JnMessageId.PILL_CRC:
        // The result should follow the id. In case a length byte comes first, the byte after it must not be an error.
        return packet[2] === CRCResult.OK && packet[3] !== CRCResult.ERROR;
      case J6JnMessageId.MCC_MNC:
        // Two bytes for the id, one for the length and two for each of the codes make 7.
        if (packet.length < 7 || packet[2] < 4) return false;
        result.Mcc = u16At(packet, 3);
        result.Mnc = u16At(packet, 5);
        return true;
      case J6JnMessageId.SIM_PIN:
        // When the status is being read, every value is a valid answer, even the -1 for a missing
        // one. In other operations the byte tells whether the request succeeded.
        if (this.mainOperation !== MainOperation.ENTRY_PANEL_SIM_PIN_GET) return this.jnResponseOk(packet).ok;
        result.Status = this.jnResponseOk(packet).result;
        return true;
      case J6JnMessageId.APN:
      case J6JnMessageId.BROKER_INFO:
      case J6JnMessageId.RESOURCE:
      case J6JnMessageId.RESOURCE_END:
        return this.jnResponseOk(packet).ok;
      default:
        return false;
    }
  }

  /**
   * After the id come a length and the result. A length of 1 with result 1 is accepted, result 0
   * is not, and a length of 0 gives -1.
   */
  jnResponseOk(packet: Uint8Array) {
    const result = packet.length > 3 && packet[2] >= 1 ? packet[3] : -1;
    return { ok: result === 1, result };
  }

  /**
   * Without a list every name passes, as in a collection, where reports arrive unasked. With a
   * list, an id that has no name is refused.
   */
  private isAwaited(name: string) {
    return this.awaitedReplies?.some((awaited) => awaited === name) ?? true;
  }
}
