import * as JNCodec from '../codec';
import { DEFAULT_CMD_TIMEOUT, L3ProtocolType, type ModularBusDevType, type ServiceMessageId } from '../defines';
import type { Bytes } from '../types';
import { ReplyReaders } from './ReplyReaders';

/** The part of `JNManager` that wraps packets in the layers of the protocol. */
export abstract class Routes extends ReplyReaders {
  /** `logged` is the part of the frame that is written to the log. */
  abstract sendData(
    frame: Uint8Array,
    label: string,
    timeout?: number,
    keepConnectionAlive?: boolean,
    logged?: Uint8Array,
  ): Promise<Uint8Array>;

  sendServicePacket(id: ServiceMessageId, label: string, data: Bytes = [], timeout = DEFAULT_CMD_TIMEOUT) {
    return this.sendServicePacketBasic(JNCodec.createServicePacket(id, data), label, timeout);
  }

  sendServicePacketBasic(packet: Bytes, label: string, timeout = DEFAULT_CMD_TIMEOUT) {
    return this.sendPayload(JNCodec.createL3ExtServicePacket(packet), label, timeout);
  }

  sendL3J6Packet(
    packet: Uint8Array,
    label: string,
    bootloaderMode = false,
    timeout = DEFAULT_CMD_TIMEOUT,
    secretSize = 0,
  ) {
    return this.sendPayload(
      bootloaderMode ? packet : JNCodec.createL3ExtL3J6Packet(packet),
      label,
      timeout,
      secretSize,
    );
  }

  sendAutotestPacket(packet: Bytes, label: string, timeout = DEFAULT_CMD_TIMEOUT) {
    return this.sendPayload(JNCodec.createL3ExtAutotestPacket(packet), label, timeout);
  }

  sendJnModularBusPacket(moduleType: ModularBusDevType, innerPacket: Bytes, timeout = DEFAULT_CMD_TIMEOUT) {
    const packet = JNCodec.createMacAutotestAppParamPacket(JNCodec.createJnModularBusPacket(moduleType, innerPacket));
    return this.sendAutotestPacket(packet, 'sendJnModularBusPacket', timeout);
  }

  sendMacJ6Packet(packet: Bytes, label: string, timeout = DEFAULT_CMD_TIMEOUT) {
    return this.sendPayload(JNCodec.createL3ExtMacJ6Packet(packet), label, timeout);
  }

  sendQ5L3Packet(packet: Bytes, label: string, timeout = DEFAULT_CMD_TIMEOUT, secretSize = 0) {
    return this.sendPayload(JNCodec.createL3ExtQ5L3Packet(packet), label, timeout, secretSize);
  }

  /** Wraps a J6 VC packet in L3, which takes it to the panel. */
  protected inL3(j6Packet: Bytes) {
    return JNCodec.createL3J6Q5CAPacket(L3ProtocolType.J6, j6Packet, this.l3SourceAddress, this.l3DestinationAddress);
  }

  /** Wraps a JN packet in J6 and L3, which take it to the panel's application. */
  protected overJ6(jnPacket: Bytes) {
    return this.inL3(JNCodec.createL3J6VCProgDataExchangePacket(jnPacket));
  }

  /** The last `secretSize` bytes are not logged, and the logged checksum does not include them either. */
  private sendPayload(payload: Uint8Array, label: string, timeout: number, secretSize = 0) {
    const frame = JNCodec.createUsbSerialPortPacket(payload);
    const logged = secretSize ? JNCodec.createUsbSerialPortPacket(payload.subarray(0, -secretSize)) : frame;
    return this.sendData(frame, label, timeout, true, logged);
  }
}
