import type { authActions } from '../../account';
import { STORE_KEY } from '../../domain/storeKey';

type AuthActions = typeof authActions;

/** An action of the account slice. The slice imports these operations, so it can't be imported here. */
export const accountAction = <Name extends keyof AuthActions>(
  name: Name,
  payload: Parameters<AuthActions[Name]>[0],
) => ({ type: `${STORE_KEY.STATE_AUTH}/${name}`, payload });
