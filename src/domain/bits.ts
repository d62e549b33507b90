// Values and masks are signed integers of 32 bits; bit 0 is the least significant.

/** The position of the value's only bit; -1 when none or several are set. */
export const getIntToBitPosition = (value: number) => ((value & (value - 1)) === 0 ? 31 - Math.clz32(value) : -1);

export const getBitPositionToInt = (position: number) => 1 << position;

export const getBitAtBitValue = (value: number, mask: number) => (value & mask) !== 0;
export const setBitAtBitValue = (value: number, mask: number) => value | mask;
export const resetBitAtBitValue = (value: number, mask: number) => value & ~mask;

export const getBitAtPosition = (value: number, position: number) => getBitAtBitValue(value, 1 << position);
export const setBitAtBitPosition = (value: number, position: number) => setBitAtBitValue(value, 1 << position);
export const resetBitAtBitPosition = (value: number, position: number) => resetBitAtBitValue(value, 1 << position);
