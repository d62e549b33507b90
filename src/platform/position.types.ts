export type Position = { latitude: number; longitude: number };

/** Raises when the phone's location is off, or the app may not know it. */
export type GetCurrentPosition = (options?: { enableHighAccuracy?: boolean }) => Promise<Position>;
