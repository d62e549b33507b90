/** Where a device's card is shown. */
export const GatewayCardType = {
  /** In the device tree */
  NONE: 'NONE',
  /** In a drawer, to choose a device */
  DRAWER: 'DRAWER',
  /** In the list of errors, with the device's error */
  ERROR: 'ERROR',
} as const;
export type GatewayCardType = (typeof GatewayCardType)[keyof typeof GatewayCardType];

/** The tools that a gateway offers on its own access point. */
export const SectionTools = {
  WIFI: 'WIFI',
  MAINTENANCE: 'MAINTENANCE',
  LOG: 'LOG',
} as const;
export type SectionTools = (typeof SectionTools)[keyof typeof SectionTools];

export const TOOL_TITLES = {
  [SectionTools.WIFI]: 'GATEWAY_INFO.NETWORK_CONFIGURATION',
  [SectionTools.MAINTENANCE]: 'GATEWAY_INFO.MAINTENANCE',
  [SectionTools.LOG]: 'GATEWAY_INFO.EVENT_LOG',
} as const;
