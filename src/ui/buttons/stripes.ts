const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** How wide a stripe of this width stands in a row once it is slanted by the angle. */
export const hypotenuseWidthCalculation = (width: number, angle: number) => width / Math.cos(radians(angle));

/** How long a stripe slanted by the angle must be to cross an area of this height. */
export const hypotenuseHeightCalculation = (height: number, angle: number) => height / Math.sin(radians(angle));
