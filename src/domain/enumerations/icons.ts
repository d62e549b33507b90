/** The icon names that the cloud keeps for devices. */
export const CCRValue = {
  VIRTUALDEVICE: 'virtualdevice',
  ALLARME: 'allarme',
  AUDIO: 'audio',
  BULB: 'bulb',
  CAMERATVCC: 'cameratvcc',
  CARICHI: 'carichi',
  CARICHI2: 'carichi2',
  RELE: 'rele',
  TAPPARELLA: 'tapparella',
  TERMO: 'termo',
  TIMERS: 'timers',
  DEVICE_AUTOMATICDOOR_1: 'device-automaticdoor-1',
  DEVICE_BARRIER_0: 'device-barrier-0',
  DEVICE_SLIDINGGATE_0: 'device-slidinggate-0',
  DEVICE_SWINGGATE_0: 'device-swinggate-0',
  DEVICE_SWINGGATE_1: 'device-swinggate-1',
  DEVICE_SHUTTER_0: 'device-shutter-0',
  DEVICE_TURNSTILE_1: 'device-turnstile-1',
  DEVICE_INDUSTRIALCLOSURES: 'device-industrialclosures',
} as const;
export type CCRValue = (typeof CCRValue)[keyof typeof CCRValue];

/** The app's own icons for automations. */
export const AutomationIcon = {
  VIRTUALDEVICE: 'virtualdevice',
  ALARM: 'alarm',
  AUDIO: 'audio',
  BULB: 'question',
  CAMERATVCC: 'cameratvcc',
  LOAD: 'question',
  RELE: 'virtualdevice',
  SHUTTER: 'shutter',
  TERMO: 'termo',
  TIMER: 'timer',
  AUTOMATIC_DOOR: 'automatic-door',
  BARRIER: 'barrier',
  SLIDINGGATE: 'device-slidinggate',
  SWINGGATE: 'device-swinggate',
  GARAGE: 'garage',
  TURNSTILE: 'turnstile',
  INDUSTRIALCLOSURES: 'industrial-closures',
  UNKNOWN: 'question',
} as const;
export type AutomationIcon = (typeof AutomationIcon)[keyof typeof AutomationIcon];
