/*
 * Picks the icon that represents a device, a gateway or a firmware entry when the caller may know
 * just part of what identifies it. Three lookup tables translate board classes, gateway models and
 * cloud icon names into icons. staticBoardClassIcon tries the clues in a fixed order and stops at
 * the first that applies, so an earlier clue hides the later ones. Each path ends in a fallback
 * icon, so the result is never undefined.
 */
import { GatewayModelID } from '../../domain/enumerations/devices';
import { FirmwareCategory, FirmwareGateway } from '../../domain/enumerations/firmware';
import { AutomationIcon, CCRValue } from '../../domain/enumerations/icons';
import { BVQDefines } from '../../platform/boardServices';
import type { ICONS } from '../../ui/icons/icons';

const { AutomationClass } = BVQDefines;

/**
 * Partial, because a class may lack an entry; staticBoardClassIcon then supplies the unknown icon.
 */
const BOARD_CLASS_ICONS: Partial<Record<number, AutomationIcon>> = {
  [AutomationClass.SLIDING_GATE]: AutomationIcon.SLIDINGGATE,
  [AutomationClass.SWING_GATE]: AutomationIcon.SWINGGATE,
  [AutomationClass.TILTING_DOOR]: AutomationIcon.GARAGE,
  [AutomationClass.BARRIER]: AutomationIcon.BARRIER,
  [AutomationClass.INDUSTRIAL_CLOSURE]: AutomationIcon.INDUSTRIALCLOSURES,
  [AutomationClass.AUTOMATIC_DOOR]: AutomationIcon.AUTOMATIC_DOOR,
  [AutomationClass.TURNSTILE]: AutomationIcon.TURNSTILE,
  [AutomationClass.SHUTTER]: AutomationIcon.SHUTTER,
  [AutomationClass.IO]: AutomationIcon.VIRTUALDEVICE,
};

/**
 * Several models share one icon, so an icon cannot be turned back into a model.
 */
const GATEWAY_ICONS: Partial<Record<number, ICONS>> = {
  [GatewayModelID.PUNQ001]: 'gateway-slave',
  [GatewayModelID.PYXE001]: 'gateway-ethernet',
  [GatewayModelID.DWAX001]: 'gateway-gsm',
  [GatewayModelID.DWAX001S]: 'gateway-gsm',
  [GatewayModelID.GATEWAY_4G_RADIO]: 'gateway-gsm',
  [GatewayModelID.GATEWAY_4G_STANDALONE]: 'gateway-gsm',
  [GatewayModelID.VYKAC]: 'video-itercom',
  [GatewayModelID.QIROKEY_SLAVE]: 'qiro-key',
  [GatewayModelID.QIROKEY_GATEWAY]: 'qiro-key',
};

/**
 * A full Record: a value added to CCRValue does not compile until it has an icon here. Names and
 * icons do not always pair by word, as DEVICE_SHUTTER_0 gives GARAGE while TAPPARELLA gives
 * SHUTTER.
 */
const CLOUD_ICONS: Record<CCRValue, AutomationIcon> = {
  [CCRValue.VIRTUALDEVICE]: AutomationIcon.VIRTUALDEVICE,
  [CCRValue.ALLARME]: AutomationIcon.ALARM,
  [CCRValue.AUDIO]: AutomationIcon.AUDIO,
  [CCRValue.BULB]: AutomationIcon.BULB,
  [CCRValue.CAMERATVCC]: AutomationIcon.CAMERATVCC,
  [CCRValue.CARICHI]: AutomationIcon.LOAD,
  [CCRValue.CARICHI2]: AutomationIcon.LOAD,
  [CCRValue.RELE]: AutomationIcon.RELE,
  [CCRValue.TAPPARELLA]: AutomationIcon.SHUTTER,
  [CCRValue.TERMO]: AutomationIcon.TERMO,
  [CCRValue.TIMERS]: AutomationIcon.TIMER,
  [CCRValue.DEVICE_AUTOMATICDOOR_1]: AutomationIcon.AUTOMATIC_DOOR,
  [CCRValue.DEVICE_BARRIER_0]: AutomationIcon.BARRIER,
  [CCRValue.DEVICE_SLIDINGGATE_0]: AutomationIcon.SLIDINGGATE,
  [CCRValue.DEVICE_SWINGGATE_0]: AutomationIcon.SWINGGATE,
  [CCRValue.DEVICE_SWINGGATE_1]: AutomationIcon.SWINGGATE,
  [CCRValue.DEVICE_SHUTTER_0]: AutomationIcon.GARAGE,
  [CCRValue.DEVICE_TURNSTILE_1]: AutomationIcon.TURNSTILE,
  [CCRValue.DEVICE_INDUSTRIALCLOSURES]: AutomationIcon.INDUSTRIALCLOSURES,
};

export const getIconGatewayByModelId = (modelId: number): ICONS => GATEWAY_ICONS[modelId] ?? 'gateway-general';

/** The icon of a device or of an entry of the firmware catalogue, by whatever the caller knows of it. */
export const staticBoardClassIcon = (
  modelId: number = GatewayModelID.UNKNOWN,
  boardClass: number = AutomationClass.UNKNOWN,
  cloudIconName = '',
  firmwareCategory = '',
  productName = '',
): ICONS => {
  // A known class settles the matter, even when it has no entry in the table: the model is not
  // tried after it.
  if (boardClass > AutomationClass.UNKNOWN) return BOARD_CLASS_ICONS[boardClass] ?? AutomationIcon.UNKNOWN;
  // The range check alone would let through numbers that are not keys of GatewayModelID. A listed
  // model without its own icon gets the general gateway icon.
  if (modelId > GatewayModelID.UNKNOWN && modelId in GatewayModelID) return getIconGatewayByModelId(modelId);
  // Only the product name is lowered, so the enumeration's value has to be in lower case for a
  // match.
  if (productName.toLowerCase() === FirmwareGateway.QIROKEY) return 'qiro-key';
  if (firmwareCategory === FirmwareCategory.VIDEOENTRYSYSTEMS) return 'video-itercom';
  // The cast checks nothing at run time. A name outside the table yields undefined and ends as the
  // unknown icon.
  return CLOUD_ICONS[cloudIconName as CCRValue] ?? AutomationIcon.UNKNOWN;
};
