import type { Bytes } from '../types';
import { getBit, printLog, toHexString } from '../utils';
import { DeviceId, DeviceModel, DISPLAY_NAMES, SECOND_MODELS } from './deviceModels';

const SERIAL_NUMBER_LENGTH = 4;
const FIRST_EXTERNAL_ID = 128;
const LAST_ID_BELOW_PANELS = 192;
const INTERNAL_IDS_AMONG_PANELS = [DeviceId.INTERNAL_201, DeviceId.INTERNAL_202];

/** A device of the door-entry system. The first byte of its serial number is its `DeviceId`. */
export class Device {
  constructor(
    public serialNumber: Uint8Array,
    public name: string,
    public descr: string,
    /** Whether the device has changes that are not programmed yet */
    public modified = true,
  ) {
    printLog('New device', toHexString(serialNumber));
  }

  static isValidSerialNumber(text: string) {
    return /^[0-9a-f]{8}$/i.test(text);
  }

  static staticSerialNumberLengthIsOk(serialNumber: Bytes) {
    return serialNumber.length >= SERIAL_NUMBER_LENGTH;
  }

  static staticDeviceModel(serialNumber: Bytes): DeviceModel {
    const identity = DeviceId[serialNumber[0]] as keyof typeof DeviceId | undefined;
    if (!identity || !Device.staticSerialNumberLengthIsOk(serialNumber)) return DeviceModel.UNKNOWN;
    const secondModel = getBit(serialNumber[1], 7) ? SECOND_MODELS[serialNumber[0]] : undefined;
    return secondModel ?? DeviceModel[identity];
  }

  static staticIsInternalDevice(serialNumber: Bytes) {
    const id = serialNumber[0];
    return (
      Device.staticSerialNumberLengthIsOk(serialNumber) &&
      (id < FIRST_EXTERNAL_ID || INTERNAL_IDS_AMONG_PANELS.includes(id))
    );
  }

  static staticIsEntryPanel(serialNumber: Bytes) {
    const id = serialNumber[0];
    return (
      Device.staticSerialNumberLengthIsOk(serialNumber) &&
      id > LAST_ID_BELOW_PANELS &&
      !INTERNAL_IDS_AMONG_PANELS.includes(id)
    );
  }

  deviceModel() {
    return Device.staticDeviceModel(this.serialNumber);
  }

  deviceModelName() {
    const model = this.deviceModel();
    return DISPLAY_NAMES[model] ?? DeviceModel[model];
  }

  isInternalDevice() {
    return Device.staticIsInternalDevice(this.serialNumber);
  }

  isEntryPanel() {
    return Device.staticIsEntryPanel(this.serialNumber);
  }
}
