/*
 * Builds the packet of each message and sends it through the route for its layer. A method that
 * needs an answer first sets `awaitedReplies`, which the readers compare with what arrives;
 * `JNManager` clears it after the command. A method that needs none uses NO_RESPONSE_TIMEOUT, and
 * silence then counts as success. Since `awaitedReplies` is shared, two of these methods must not
 * run at the same time, which the queue ensures. Data that must stay out of the log is marked by
 * its size, counted from the end of the packet.
 */
import * as JNCodec from '../codec';
import {
  BrokerInfoType,
  DEFAULT_CMD_TIMEOUT,
  type J6JnMessageVariant,
  LONG_CMD_TIMEOUT,
  MACJ6_PKT_DATA_SIZE,
  MacJ6MessageId,
  ModularBusDevType,
  Q5UpSys01CommandId,
  type Q5UpWxCommandId,
  ResourceType,
  ServiceMessageId,
  SimStatus,
} from '../defines';
import type { Bytes, ProvisioningPackage } from '../types';
import type { ReplyName } from './ReplyReaders';
import { Routes } from './Routes';
import { NO_RESPONSE_TIMEOUT } from './transport';

/**
 * Takes the place of a command that is not needed. The queue treats the empty result as success
 * and makes no pause, as the panel received nothing.
 */
export const sendNothing = async (): Promise<Uint8Array> => new Uint8Array();

/**
 * Either name passes this check, but the readers accept FIRMWARE_UPDATE_REQ only during a
 * bootloader update.
 */
const FIRMWARE_REPLIES: ReplyName[] = ['FIRMWARE_UPDATE_STATUS', 'FIRMWARE_UPDATE_REQ'];

/** The part of `JNManager` with one method for each message. Call them only through the command queue. */
export abstract class Senders extends Routes {
  /**
   * The type of the resource being uploaded. The chunks do not carry it, yet it decides whether
   * they may be logged.
   */
  private announcedResource?: ResourceType;

  // Service messages

  sendWelcomePacket() {
    // Set before sending, so that the list is in place when the reply is read.
    this.awaitedReplies = ['WELCOME_OK'];
    return this.sendServicePacket(ServiceMessageId.WELCOME, 'sendWelcomePacket');
  }

  sendGoodbyePacket() {
    // No reply is awaited, so the command ends with the "no response" marker and the queue pauses
    // before the next one.
    return this.sendServicePacket(ServiceMessageId.GOODBYE, 'sendGoodbyePacket', [], NO_RESPONSE_TIMEOUT);
  }

  /**
   * Asks for the version of one module; without an argument, that of the main one.
   */
  sendFwVersionReqPacket(moduleType = ModularBusDevType.MAIN) {
    this.awaitedReplies = ['FW_VERSION_VALUE'];
    return this.sendServicePacket(ServiceMessageId.FW_VERSION_REQ, 'sendFwVersionReqPacket', [moduleType]);
  }

  sendVideoSensorTypeReqPacket() {
    this.awaitedReplies = ['VIDEO_SENSOR_TYPE_VALUE'];
    return this.sendServicePacket(ServiceMessageId.VIDEO_SENSOR_TYPE_REQ, 'sendVideoSensorTypeReqPacket');
  }

  sendStartAutotestPacket() {
    this.awaitedReplies = ['START_AUTOTEST'];
    return this.sendServicePacket(ServiceMessageId.START_AUTOTEST, 'sendStartAutotestPacket');
  }

  sendStopAutotestPacket() {
    return this.sendServicePacket(ServiceMessageId.STOP_AUTOTEST, 'sendStopAutotestPacket', [], NO_RESPONSE_TIMEOUT);
  }

  // The panel's firmware

  sendFwUpdateStartPacket(fileSize: number, bootloaderMode = false) {
    this.awaitedReplies = FIRMWARE_REPLIES;
    const packet = JNCodec.createJnFirmwareUpdateStartPacket(fileSize);
    // The start gets 8 seconds for its reply, while a chunk gets 5.
    return this.sendFirmwarePacket(packet, 'sendFwUpdateStartPacket', bootloaderMode, LONG_CMD_TIMEOUT);
  }

  sendFwUpdateDataPacket(chunk: Bytes, offset: number, bootloaderMode = false) {
    this.awaitedReplies = FIRMWARE_REPLIES;
    const packet = JNCodec.createJnFirmwareUpdateDataPacket(chunk, offset);
    return this.sendFirmwarePacket(packet, 'sendFwUpdateDataPacket', bootloaderMode, DEFAULT_CMD_TIMEOUT);
  }

  /**
   * Success only means that the packet was sent, as no reply is awaited.
   */
  sendFwUpdateRebootPacket(bootloaderMode = false) {
    const packet = JNCodec.createJnFirmwareUpdateRebootPacket();
    return this.sendFirmwarePacket(packet, 'sendFwUpdateRebootPacket', bootloaderMode, NO_RESPONSE_TIMEOUT);
  }

  /**
   * The application gets the packet inside J6, L3 and a type byte. The bootloader gets it bare,
   * just as its own replies come without a type byte.
   */
  private sendFirmwarePacket(packet: Uint8Array, label: string, bootloaderMode: boolean, timeout: number) {
    return this.sendL3J6Packet(bootloaderMode ? packet : this.overJ6(packet), label, bootloaderMode, timeout);
  }

  // In autotest: the Bluetooth module and the video sensor

  sendBtFwUpdateStartPacket(fileSize: number) {
    return this.sendToBluetoothModule(JNCodec.createJnFirmwareUpdateStartPacket(fileSize), LONG_CMD_TIMEOUT);
  }

  sendBtFwUpdateDataPacket(chunk: Bytes, offset: number) {
    return this.sendToBluetoothModule(JNCodec.createJnFirmwareUpdateDataPacket(chunk, offset));
  }

  /**
   * Unlike the reboot of the panel itself, this one awaits a FIRMWARE_UPDATE_STATUS and fails
   * without it.
   */
  sendBtFwUpdateRebootPacket() {
    return this.sendToBluetoothModule(JNCodec.createJnFirmwareUpdateRebootPacket());
  }

  /**
   * An undefined `timeout` falls back to the default of `sendJnModularBusPacket`, 5 seconds.
   */
  private sendToBluetoothModule(packet: Uint8Array, timeout?: number) {
    this.awaitedReplies = ['FIRMWARE_UPDATE_STATUS'];
    return this.sendJnModularBusPacket(ModularBusDevType.BT, packet, timeout);
  }

  sendJnExtFlashPacket(chunk: Bytes, offset: number) {
    // The receipt is an APP_PARAM without data, which the readers accept only while the video
    // sensor is being configured.
    this.awaitedReplies = ['APP_PARAM'];
    const packet = JNCodec.createMacAutotestAppParamPacket(JNCodec.createJnExtFlashPacket(chunk, offset));
    return this.sendAutotestPacket(packet, 'sendJnExtFlashPacket');
  }

  /**
   * The reply is accepted only if it reports a matching checksum, so a damaged upload makes this
   * command fail.
   */
  sendJnPillCrcPacket(totalSize: number, crc: number) {
    this.awaitedReplies = ['PILL_CRC'];
    const packet = JNCodec.createMacAutotestAppParamPacket(JNCodec.createJnPillCrcPacket(totalSize, crc));
    return this.sendAutotestPacket(packet, 'sendJnPillCrcPacket');
  }

  // In tool programming: the mobile network and the broker

  sendToolProgEnterPacket(toolProgManualSessionIsStarted = false) {
    // In a manual session tool programming is left as it is: it is neither entered here nor ended
    // by `sendToolProgExitPacket`.
    if (toolProgManualSessionIsStarted) return sendNothing();
    const packet = this.inL3(JNCodec.createL3J6VCToolProgEnterPacket());
    return this.sendL3J6Packet(packet, 'sendToolProgEnterPacket', false, NO_RESPONSE_TIMEOUT);
  }

  sendToolProgExitPacket(toolProgManualSessionIsStarted = false) {
    if (toolProgManualSessionIsStarted) return sendNothing();
    const packet = this.inL3(JNCodec.createL3J6VCToolProgExitPacket());
    return this.sendL3J6Packet(packet, 'sendToolProgExitPacket', false, NO_RESPONSE_TIMEOUT);
  }

  sendJnMccMncPacket(variant: J6JnMessageVariant) {
    return this.sendSetting(JNCodec.createJnMccMncPacket(variant), 'sendJnMccMncPacket', 'MCC_MNC');
  }

  sendJnApnPacket(variant: J6JnMessageVariant, apn: string) {
    return this.sendSetting(JNCodec.createJnApnPacket(variant, apn), 'sendJnApnPacket', 'APN');
  }

  /**
   * Everything after the JN header is kept out of the log, the status as well as the PIN, even if
   * the PIN is empty.
   */
  sendJnSimPinPacket(variant: J6JnMessageVariant, status = SimStatus.UNKNOWN, pin = '') {
    const packet = JNCodec.createJnSimPinPacket(variant, status, pin);
    return this.sendSetting(packet, 'sendJnSimPinPacket', 'SIM_PIN', { isSecret: true });
  }

  sendJnBrokerInfoPacket(variant: J6JnMessageVariant, provisioning: ProvisioningPackage, type: BrokerInfoType) {
    const packet = JNCodec.createJnBrokerInfoPacket(variant, provisioning, type);
    // Of the broker's settings only the password is hidden; the other types are logged in full.
    const isSecret = type === BrokerInfoType.PASSWORD;
    return this.sendSetting(packet, 'sendJnBrokerInfoPacket', 'BROKER_INFO', { isSecret });
  }

  sendJnResourceInitPacket(size: number, type: ResourceType, language = 0, voiceId = 0) {
    // Has to run before the chunks of the resource, because `sendJnResourceWritePacket` relies on
    // this value. It stays set until the next resource is announced.
    this.announcedResource = type;
    const packet = JNCodec.createJnResourceInitPacket(size, type, language, voiceId);
    return this.sendSetting(packet, 'sendJnResourceInitPacket', 'RESOURCE');
  }

  sendJnResourceWritePacket(offset: number, data: Bytes) {
    const packet = JNCodec.createJnResourceWritePacket(offset, data);
    // The chunks of a private key are logged without their data. Those of other resources, such as
    // certificates, appear in full.
    const isSecret = this.announcedResource === ResourceType.CLIENT_PRIVATE_KEY;
    return this.sendSetting(packet, 'sendJnResourceWritePacket', 'RESOURCE', { isSecret });
  }

  sendJnResourceEndPacket(checksum: number) {
    return this.sendSetting(JNCodec.createJnResourceEndPacket(checksum), 'sendJnResourceEndPacket', 'RESOURCE_END');
  }

  /**
   * Sends a JN packet over J6 and L3 and awaits one kind of reply. Everything after the JN header
   * can be hidden.
   */
  private sendSetting(packet: Uint8Array, label: string, reply: ReplyName, { isSecret = false } = {}) {
    this.awaitedReplies = [reply];
    // Counted from the end of the packet: with 8 bytes after the header, the last 8 bytes of the
    // payload are left out of the log. This requires that the outer layers add their bytes only in
    // front. A size of 0 hides nothing.
    const secretSize = isSecret ? packet.length - JNCodec.JN_HEADER_SIZE : 0;
    return this.sendL3J6Packet(this.overJ6(packet), label, false, DEFAULT_CMD_TIMEOUT, secretSize);
  }

  // The Q5 bus behind the panel

  sendMacJ6IdCollectPacket(start: boolean) {
    // The array is filled with zeros, so only the first byte differs between start and stop. The
    // serial numbers found do not answer this command; they reach the events callback.
    const data = new Uint8Array(MACJ6_PKT_DATA_SIZE);
    data[0] = start ? 1 : 0;
    const packet = JNCodec.createMacJ6Packet(MacJ6MessageId.ID_COLLECT, data);
    return this.sendMacJ6Packet(packet, `sendMacJ6IdCollectPacket ${start ? 'START' : 'STOP'}`, NO_RESPONSE_TIMEOUT);
  }

  sendSerialNumberPacket(serialNumber: Bytes) {
    // A device may answer with its address or with its serial number. The record then holds
    // `Address` or `SerialNumber`, and both count as success.
    this.awaitedReplies = ['PGRQ', 'SN'];
    return this.sendQ5L3Packet(JNCodec.createQ5SerialNumberPacket(serialNumber), 'sendSerialNumberPacket');
  }

  sendMoqCallsPacket(callAddress: number, buttonSize: number, buttonCount: number) {
    // The size takes the upper two bits and the count the lower six: size 1 with 5 buttons gives
    // 0x45. Larger values are cut off, so a count of 64 would be sent as 0.
    const packet = JNCodec.createQ5MoqCallsPacket(callAddress, ((buttonSize << 6) | (buttonCount & 0x3f)) & 0xff);
    return this.sendQ5L3Packet(packet, 'sendMoqCallsPacket', NO_RESPONSE_TIMEOUT);
  }

  /**
   * For a tag's code, all bytes of the packet but the first are left out of the log; other
   * commands are logged in full.
   */
  sendSys01Packet(command: Q5UpSys01CommandId, value = 0) {
    const packet = JNCodec.createQ5Sys01Packet(command, value);
    // A tag's code opens the door, so it must not be logged.
    const secretSize = command === Q5UpSys01CommandId.RELE_RFIDCODE_HIGH ? packet.length - 1 : 0;
    return this.sendQ5L3Packet(packet, 'sendSys01Packet', NO_RESPONSE_TIMEOUT, secretSize);
  }

  sendWx10Packet(command: Q5UpWxCommandId, value: number) {
    return this.sendQ5L3Packet(JNCodec.createQ5Wx10Packet(command, value), 'sendWx10Packet', NO_RESPONSE_TIMEOUT);
  }

  sendWx01Packet(command: Q5UpWxCommandId, value: number) {
    return this.sendQ5L3Packet(JNCodec.createQ5Wx01Packet(command, value), 'sendWx01Packet', NO_RESPONSE_TIMEOUT);
  }

  sendResetStateMachinePacket() {
    return this.sendQ5L3Packet(JNCodec.createQ5ResetPacket(), 'sendResetStateMachinePacket', NO_RESPONSE_TIMEOUT);
  }

  sendProgPacket(address: number) {
    return this.sendQ5L3Packet(JNCodec.createQ5ProgPacket(address), 'sendProgPacket', NO_RESPONSE_TIMEOUT);
  }

  /** A device that answered with its serial number has reported no address: it gets 0. */
  sendCvpgPacket(address = 0) {
    return this.sendQ5L3Packet(JNCodec.createQ5CvpgPacket(address), 'sendCvpgPacket', NO_RESPONSE_TIMEOUT);
  }

  sendRebootToBootloaderPacket() {
    // The restart is an ordinary SYS01 command without a reply, so its success does not show that
    // the bootloader is running.
    return this.sendSys01Packet(Q5UpSys01CommandId.RESET, 0);
  }
}
