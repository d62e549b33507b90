/*
 * Builds the operation factory shared by this folder's thunks, bound to one file name.
 */
import { operationsOf } from '../../operations/operation';

export const FILE = 'technician-qiro-key.thunks';

export const operation = operationsOf(FILE);
