const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The horizontal width of a stripe that is slanted by `angle`. */
export const hypotenuseWidthCalculation = (width: number, angle: number) => width / Math.cos(radians(angle));

/** The length at which a stripe slanted by `angle` crosses an area of this height. */
export const hypotenuseHeightCalculation = (height: number, angle: number) => height / Math.sin(radians(angle));
