/** Whether the action that a dispatched operation ended with tells of its success. */
export const isRequestFulfilled = (action: { meta?: { requestStatus?: string } }) =>
  action.meta?.requestStatus === 'fulfilled';
