import { operationsOf } from '../../operations/operation';

export const FILE = 'auth.thunks';

/** Makes an operation on the account. */
export const operation = operationsOf(FILE);
