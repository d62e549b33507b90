/** Whether a dispatched operation has succeeded. `action` is the one that it resolves with. */
export const isRequestFulfilled = (action: { meta?: { requestStatus?: string } }) =>
  action.meta?.requestStatus === 'fulfilled';
