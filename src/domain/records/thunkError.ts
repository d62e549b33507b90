/** What every asynchronous operation rejects with. Board-user operations add which board user clashes. */
export type ThunkError = { message?: string; code?: number; position?: number; type?: number };
