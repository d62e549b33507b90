/**
 * Every asynchronous operation rejects with this. `position` and `type` belong to the board user that caused the
 * failure.
 */
export type ThunkError = { message?: string; code?: number; position?: number; type?: number };
