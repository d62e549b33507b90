import type { authActions } from '../../account';
import { STORE_KEY } from '../../domain/storeKey';

type AuthActions = typeof authActions;

/** A plain action of the account, which imports these operations and therefore cannot be imported here. */
export const accountAction = <Name extends keyof AuthActions>(
  name: Name,
  payload: Parameters<AuthActions[Name]>[0],
) => ({ type: `${STORE_KEY.STATE_AUTH}/${name}`, payload });
