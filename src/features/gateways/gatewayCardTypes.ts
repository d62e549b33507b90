/** How a device's card presents it. */
export const GatewayCardType = {
  /** In the device tree */
  NONE: 'NONE',
  /** To choose from, in a drawer */
  DRAWER: 'DRAWER',
  /** With what is wrong with it */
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
