/*
 * Gives these thunks a shared `operation` and file name for warnings.
 */
import { operationsOf } from '../../operations/operation';

export const FILE = 'auth.thunks';

export const operation = operationsOf(FILE);
