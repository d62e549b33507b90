import { AuxCommandIndex, Wib2CommandId, WxFlags } from '../defines';
import type { EntryPanel } from '../models/EntryPanel';
import type { InternalDevice } from '../models/InternalDevice';
import type { Bytes } from '../types';
import { bytesToInt16, getBit, setBit } from '../utils';

// The 16-bit values of the Q5 commands that program a panel and its internal devices.

export const composeRingCallToutValue = (ringTime: number, conversationTime: number) =>
  (ringTime << 8) | conversationTime;

export const composeAuxEtcValue = (intercomEnabled: number) => (intercomEnabled ? 0x08 : 0);

export const composeOsdDoorAlarmValue = (doorStatusContact: number) => (doorStatusContact ? 0x4000 : 0);

export const composeModularLedValue = (ledIntensity: number) => (ledIntensity << 1) & 0x0e;

export const composeModularIOValue = (doorStatus: number) => doorStatus & 0x07;

export const composeTonesSetValue = (callRing: number, keyboardTone: number, doorOpenTone: number) =>
  ((callRing << 4) & 0x30) | (keyboardTone ? 0x01 : 0) | (doorOpenTone ? 0x04 : 0);

/** The panel's own relays are marked by bit 4 of their id, which is sent as bit 9. */
export const composeWib2RelayProgValue = (relayId: number, relayTime: number) =>
  (getBit(relayId, 4) << 9) | ((relayTime & 0x1f) << 4) | (relayId & 0x0f);

export const composeWibCommandValue = (latchEnabled: boolean) =>
  ((latchEnabled ? AuxCommandIndex.LATCH : AuxCommandIndex.AUX2) << 8) | 0xf0 | Wib2CommandId.AUX;

/** A single last byte is followed by 0. */
export const composeReleRfidCodeHighValue = (tagBytes: Bytes) => bytesToInt16([tagBytes[0], tagBytes[1] ?? 0]);

export const composeReleRfidCodeLowValue = () => 0;

/** With `success: false` the device does not have this setting, and nothing is sent. */
export type WxValue = { success: boolean; value: number };

const NOT_APPLICABLE: WxValue = { success: false, value: 0 };

export const getWxFlagsValue = (device: InternalDevice): WxValue => {
  if (!device.supportsLatch() && !device.canBeMasterSlave()) return NOT_APPLICABLE;
  let value = 0;
  if (device.master) value = setBit(value, WxFlags.MASTER_STATUS);
  if (device.enableLatch) value = setBit(value, WxFlags.LATCH_STATUS);
  if (!device.enableAutoDoorOpen) value = setBit(value, WxFlags.AUTO_DOOR_DISABLE_STATUS);
  return { success: true, value };
};

export const getWxLatchValue = (panel: EntryPanel, device: InternalDevice): WxValue =>
  device.supportsLatch() ? { success: true, value: device.enableLatch ? panel.moqAddress : 0 } : NOT_APPLICABLE;
