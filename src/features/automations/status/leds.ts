export const LedStatusTypes = { ON: 'on', OFF: 'off', UNKNOWN: 'unknown' } as const;
export type LedStatusTypes = (typeof LedStatusTypes)[keyof typeof LedStatusTypes];

export const LedStatusSizeTypes = { SMALL: 'small', MEDIUM: 'medium', BIG: 'big' } as const;
export type LedStatusSizeTypes = (typeof LedStatusSizeTypes)[keyof typeof LedStatusSizeTypes];

/** The width and height of a light's cell */
export enum LedStatusSizeNum {
  SMALL = 16,
  MEDIUM = 22,
  BIG = 32,
}

/** The diameter of the dot in the cell */
export enum LedStatusCircleSizeNum {
  SMALL = 10,
  MEDIUM = 14,
  BIG = 20,
}
