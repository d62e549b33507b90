import { INSTALLATION_ACTIONS } from '../../domain/installations/installations.actionTypes';
import type { OperationResults } from '../../domain/installations/installations.results';
import { type OperationContext, operationsOf } from '../operation';

type ActionKey = keyof typeof INSTALLATION_ACTIONS;

/** The result that the reducers expect from an operation. Without a result the store keeps its data. */
type StoredResult<Key extends ActionKey> = Key extends keyof OperationResults
  ? OperationResults[Key] | undefined
  : unknown;

export const FILE = 'installations.thunks';

const operation = operationsOf(FILE);

/** Makes an operation on installations and devices. Its result must be what the reducers expect for its type. */
export const installationsOperation = <Key extends ActionKey, Result extends StoredResult<Key>, Argument = void>(
  key: Key,
  name: string,
  run: (argument: Argument, context: OperationContext) => Promise<Result>,
) => operation<Result, Argument>(INSTALLATION_ACTIONS[key], name, run);
