import * as JNCodec from '../codec';
import { RFID_TAG_BYTES_NUM, Q5UpSys01CommandId as Sys01, Wib2RelayId, Q5UpWxCommandId as Wx } from '../defines';
import type { EntryPanel } from '../models/EntryPanel';
import type { InternalDevice } from '../models/InternalDevice';
import { chunksOf, membersOf } from '../utils';
import type { JNRequest } from './JNRequest';

/** A step with a `relayId` is skipped when the panel does not need that relay's configuration. */
type Sys01Step = { cmdId: Sys01; relayId?: Wib2RelayId };

export const SYS01_SEQUENCE: Sys01Step[] = [
  { cmdId: Sys01.MOQ01_WR },
  { cmdId: Sys01.DOOR_TOUT },
  { cmdId: Sys01.OSD_DOORALARM },
  { cmdId: Sys01.MODULAR_LED },
  { cmdId: Sys01.MODULAR_IO },
  { cmdId: Sys01.TONES_SET },
  { cmdId: Sys01.RING_CALL_TOUT },
  { cmdId: Sys01.WIB2_RELE_PROG, relayId: Wib2RelayId.PLATE_RELAY },
  { cmdId: Sys01.WIB2_COMMAND, relayId: Wib2RelayId.PLATE_RELAY },
  { cmdId: Sys01.WIB2_ADDRESS, relayId: Wib2RelayId.PLATE_RELAY },
  { cmdId: Sys01.WIB2_RELE_PROG, relayId: Wib2RelayId.FIRST },
  { cmdId: Sys01.WIB2_RELE_PROG, relayId: Wib2RelayId.SECOND },
  { cmdId: Sys01.AUX_ETC },
];

/** Undefined for a relay without a configured time. */
const relayValue = (panel: EntryPanel, relayId: number) => {
  const times: Partial<Record<number, number>> = {
    [Wib2RelayId.PLATE_DOOR]: panel.doorOpenTime,
    [Wib2RelayId.PLATE_RELAY]: panel.auxRelayTime,
    [Wib2RelayId.FIRST]: panel.wib2Relay1Time,
    [Wib2RelayId.SECOND]: panel.wib2Relay2Time,
  };
  const time = times[relayId];
  return time === undefined ? undefined : JNCodec.composeWib2RelayProgValue(relayId, time);
};

const sys01Value = (panel: EntryPanel, { cmdId, relayId }: Sys01Step) => {
  const values: Partial<Record<Sys01, number>> = {
    [Sys01.MOQ01_WR]: panel.moqAddress,
    [Sys01.DOOR_TOUT]: panel.doorOpenTime,
    [Sys01.OSD_DOORALARM]: JNCodec.composeOsdDoorAlarmValue(panel.doorStatusContact),
    [Sys01.MODULAR_LED]: JNCodec.composeModularLedValue(panel.ledIntensity),
    [Sys01.MODULAR_IO]: JNCodec.composeModularIOValue(panel.doorStatus),
    [Sys01.TONES_SET]: JNCodec.composeTonesSetValue(panel.callRing, panel.keyboardTone, panel.doorOpenTone),
    [Sys01.RING_CALL_TOUT]: JNCodec.composeRingCallToutValue(panel.ringTime, panel.conversationTime),
    [Sys01.WIB2_RELE_PROG]: relayId === undefined ? undefined : relayValue(panel, relayId),
    [Sys01.WIB2_COMMAND]: JNCodec.composeWibCommandValue(panel.internalDevices.some((device) => device.enableLatch)),
    [Sys01.WIB2_ADDRESS]: 0,
    [Sys01.AUX_ETC]: JNCodec.composeAuxEtcValue(panel.intercomEnabled),
  };
  return values[cmdId];
};

const always = (value: number): JNCodec.WxValue => ({ success: true, value });

const wxValues = (panel: EntryPanel, device: InternalDevice): Record<Wx, JNCodec.WxValue> => ({
  [Wx.CALL_ADDR_1]: always(device.mainCallAddress),
  [Wx.CALL_ADDR_2]: always(device.callAddress2),
  [Wx.CALL_ADDR_3]: always(device.callAddress3),
  [Wx.INTERCOM_ADDR_OR_LEGACY_FLAGS]: always(device.supportsIntercom() ? device.intercomAddress : 0),
  [Wx.CALLP_ADDR]: always(device.callFwdAddress),
  [Wx.FLAGS]: JNCodec.getWxFlagsValue(device),
  [Wx.LATCH_ADDR]: JNCodec.getWxLatchValue(panel, device),
});

/** False when the device does not answer to its serial number. */
export const programInternalDevice = async (request: JNRequest, panel: EntryPanel, device: InternalDevice) => {
  const answer = await request.commandAside('sendSerialNumberPacket', device.serialNumber).catch(() => undefined);
  if (!answer) return false;

  // biome-ignore lint/correctness/useHookAtTopLevel: a question to the device, not a hook
  if (device.useOldStyleProgramming()) {
    await request.step('sendCvpgPacket', answer.Address);
    await request.step('sendProgPacket', device.mainCallAddress);
  } else {
    const values = wxValues(panel, device);
    for (const command of membersOf(Wx)) {
      const { success, value } = values[command];
      if (success) await request.step(device.supportsIntercom() ? 'sendWx10Packet' : 'sendWx01Packet', command, value);
    }
  }
  device.modified = false;
  return true;
};

const DOUBLE_BUTTON = 2;

/**
 * The panel takes buttons in groups: `count` buttons of `size` slots each, with consecutive addresses from `address`.
 */
export const buttonGroups = (layout: number[]) => {
  const groups: { address: number; size: number; count: number }[] = [];
  layout.forEach((address, place) => {
    const group = groups.at(-1);
    const previous = layout[place - 1];
    const goesOn = [group?.address, previous, previous + 1].includes(address);
    if (!group || group.size === DOUBLE_BUTTON || !goesOn) groups.push({ address, size: 1, count: 1 });
    else if (address === group.address) group.size++;
    else if (address === previous + 1) group.count++;
  });
  return groups;
};

const programTags = async (request: JNRequest, panel: EntryPanel) => {
  for (const action of panel.rfidUsers.getRfidTagUsedActions(panel.wib2Configuration)) {
    const relay = relayValue(panel, action);
    if (relay === undefined) continue;
    await request.step('sendSys01Packet', Sys01.WIB2_RELE_PROG, relay);
    for (const tag of panel.rfidUsers.getActionRfidTags(action)) {
      for (const { chunk } of chunksOf(tag.subarray(0, RFID_TAG_BYTES_NUM), 2)) {
        await request.step('sendSys01Packet', Sys01.RELE_RFIDCODE_HIGH, JNCodec.composeReleRfidCodeHighValue(chunk));
      }
      await request.step('sendSys01Packet', Sys01.RELE_RFIDCODE_LOW, JNCodec.composeReleRfidCodeLowValue());
    }
  }
};

export const programPanel = async (request: JNRequest, panel: EntryPanel, sequence: Sys01Step[]) => {
  await request.stepAside('sendSerialNumberPacket', panel.serialNumber);
  for (const { address, size, count } of buttonGroups(panel.fixedUsedPanelLayout().Layout)) {
    await request.step('sendMoqCallsPacket', address, size, count);
  }
  for (const step of sequence) {
    if (step.relayId !== undefined && !panel.checkSendWib2Conf(step.relayId)) continue;
    await request.step('sendSys01Packet', step.cmdId, sys01Value(panel, step));
  }
  await programTags(request, panel);
};
