import { baseVersionOf } from '../../domain/installations/offlineMarks';
import type { OperationContext } from '../operation';
import { inTurn } from '../session';
import { requireInstallation } from './requirements';

/**
 * Sends a change of a local installation once no upload or download is under way. A change that was based on the version
 * held goes with the one that they have left.
 */
export const changeSiteInCloud = <Result>(
  siteId: number,
  version: string,
  context: OperationContext,
  send: (version: string) => Promise<Result>,
) => {
  const held = () => requireInstallation(context.getState(), siteId);
  const isBasedOnHeld = version === (held().version ?? '');
  return inTurn(context, () => send(isBasedOnHeld ? (baseVersionOf(held()) ?? '') : version));
};
