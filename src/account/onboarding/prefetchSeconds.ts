/** A login is followed by more than a dozen requests, each of which may take 20 seconds. */
export const PREFETCH_SECONDS = 300;
