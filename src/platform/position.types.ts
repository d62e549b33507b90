export type Position = { latitude: number; longitude: number };

/** Rejects if the phone's location is off or the app may not read it. */
export type GetCurrentPosition = (options?: { enableHighAccuracy?: boolean }) => Promise<Position>;
