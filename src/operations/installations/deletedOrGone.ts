import type { HttpError } from '../../api/httpError';
import { ResponseCodes } from '../../api/responseCodes';
import { accepted } from '../operation';
import type { ThunkError } from '../returnError';

/**
 * Awaits a deletion in the cloud. If the cloud finds nothing to delete, another phone may have been first, or the answer
 * to an earlier try was lost. The deletion then fails only if the record `isStillThere`: the cloud gives the same answer
 * to those who may not delete it.
 */
export const deletedOrGone = async (
  deletion: Promise<Parameters<typeof accepted>[0]>,
  isStillThere?: () => Promise<boolean>,
) => {
  try {
    accepted(await deletion);
  } catch (failure) {
    const { error, reason } = failure as Partial<HttpError & { reason: ThunkError }>;
    const isNotFound = Number(error?.errorCode ?? reason?.code) === ResponseCodes.RESP_CODE_NOT_FOUND;
    if (!isNotFound || (await isStillThere?.())) throw failure;
  }
};
