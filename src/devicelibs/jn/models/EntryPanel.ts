import { Wib2RelayId } from '../defines';
import type { Bytes } from '../types';
import { Device } from './Device';
import { DeviceModel } from './deviceModels';
import * as defaults from './entryPanelDefaults';
import type { InternalDevice } from './InternalDevice';
import { isWib2RelayId, RfidUserArray } from './RfidUserArray';

/** The values of a layout's slot that are no call address. */
export enum PanelLayoutSpecialItem {
  UNKNOWN = -1,
  BUTTON_DISABLED = 0,
  PLUG = 65536,
  RFID_READER = 65537,
}

export enum VideoSensorType {
  UNKNOWN = -1,
  APTINA = 0,
  PIXELPLUS = 1,
}

type PanelButton = { Address: number; Size: number; Position: number };

const { BUTTON_DISABLED, PLUG, RFID_READER } = PanelLayoutSpecialItem;

const SUPPORTED_MODELS = [DeviceModel.WEQA, DeviceModel.WEQV, DeviceModel.WEQV_PLUS];

const VIDEO_SENSORS = new Map([
  [defaults.VIDEO_SENSOR_TYPE_STR_APTINA, VideoSensorType.APTINA],
  [defaults.VIDEO_SENSOR_TYPE_STR_PIXELPLUS, VideoSensorType.PIXELPLUS],
]);

const isButton = (slot: number) => slot > BUTTON_DISABLED && slot < PLUG;

/** An outdoor panel with its whole configuration. It only holds data, and sends nothing. */
export class EntryPanel extends Device {
  internalDevices: InternalDevice[] = [];
  rfidUsers = new RfidUserArray();
  /** Each layout has four slots, from left to right. A double button has the same call address in two slots. */
  readonly availablePanelLayouts: number[][] = [
    [1, 1, PLUG, PLUG],
    [1, 1, 2, 2],
    [1, 2, RFID_READER, RFID_READER],
    [1, 2, 3, 4],
  ];
  private layoutIndex: number;
  private sensorType = VideoSensorType.UNKNOWN;

  constructor(
    serialNumber: Uint8Array = new Uint8Array(),
    name = '',
    descr = '',
    modified = true,
    public moqAddress = defaults.DEFAULT_MOQ_ADDRESS,
    public conversationTime = defaults.DEFAULT_CONVERSATION_TIME,
    public ringTime = defaults.DEFAULT_RING_TIME,
    public auxRelayTime = defaults.DEFAULT_AUX_RELAY_TIME,
    public doorOpenTime = defaults.DEFAULT_DOOR_OPEN_TIME,
    public doorStatusContact = defaults.DEFAULT_DOOR_STATUS_CONTACT,
    public doorStatus = defaults.DEFAULT_DOOR_STATUS,
    public ledIntensity = defaults.DEFAULT_LED_INTENSITY,
    public intercomEnabled = defaults.DEFAULT_INTERCOM_ENABLED,
    public customTones = defaults.DEFAULT_CUSTOM_TONES,
    public keyboardTone = defaults.DEFAULT_KEYBOARD_TONE,
    public doorOpenTone = defaults.DEFAULT_DOOR_OPEN_TONE,
    public callRing = defaults.DEFAULT_CALL_RING,
    public wib2Configuration = defaults.DEFAULT_WIB2_CONFIGURATION,
    public wib2Relay1Time = defaults.DEFAULT_WIB2_RELAY_TIME,
    public wib2Relay2Time = defaults.DEFAULT_WIB2_RELAY_TIME,
    usedPanelLayoutIndex = -1,
  ) {
    super(serialNumber, name, descr, modified);
    this.layoutIndex = usedPanelLayoutIndex;
  }

  static isSupportedDevice(serialNumber: Bytes) {
    return SUPPORTED_MODELS.includes(Device.staticDeviceModel(serialNumber));
  }

  get usedPanelLayoutIndex() {
    return this.layoutIndex;
  }

  set usedPanelLayoutIndex(index: number) {
    if (index < 0 || index > this.availablePanelLayouts.length - 1) {
      throw new Error('Setting an out of bounds usedPanelLayoutIndex');
    }
    this.layoutIndex = index;
  }

  videoSensorType() {
    return this.sensorType === VideoSensorType.UNKNOWN ? VideoSensorType.APTINA : this.sensorType;
  }

  setVideoSensorType(sensorName: string) {
    this.sensorType = VIDEO_SENSORS.get(sensorName) ?? VideoSensorType.UNKNOWN;
  }

  usedPanelLayout() {
    const layout: number[] | undefined = this.availablePanelLayouts[this.layoutIndex];
    return { Success: layout !== undefined, Layout: layout ?? [] };
  }

  /** The layout to program: buttons whose address no device has are disabled. */
  fixedUsedPanelLayout() {
    const { Success, Layout } = this.usedPanelLayout();
    const called = this.internalDevices.flatMap((device) => [
      device.mainCallAddress,
      device.callAddress2,
      device.callAddress3,
    ]);
    return {
      Success,
      Layout: Layout.map((slot) => (isButton(slot) && called.includes(slot) ? slot : BUTTON_DISABLED)),
    };
  }

  buttonsList() {
    const { Success, Layout } = this.usedPanelLayout();
    const Buttons: PanelButton[] = [];
    Layout.forEach((slot, position) => {
      if (!isButton(slot)) return;
      if (slot === Layout[position - 1]) Buttons[Buttons.length - 1].Size++;
      else Buttons.push({ Address: slot, Size: 1, Position: position });
    });
    return { Success, Buttons };
  }

  isValidRelayId(relayId: number) {
    return relayId >= Wib2RelayId.FIRST && relayId <= Wib2RelayId.PLATE_RELAY;
  }

  isWib2RelayId(relayId: number) {
    return isWib2RelayId(relayId);
  }

  checkSendWib2Conf(relayId: number) {
    return this.isValidRelayId(relayId) && (this.wib2Configuration || !this.isWib2RelayId(relayId));
  }
}
