/*
 * Sends the changes of owner and technician to the cloud and returns what the store needs to
 * follow them. An answer passes through `accepted`, which throws on a refusal, so a value is
 * returned only after the cloud has agreed. Both changes of an offer share one path that fetches
 * the offers again when they fail, and that fetch in turn reloads the installations if one of them
 * has gone to a new owner.
 */
import { getIsUserTechnician } from '../../account/auth.selectors';
import { installationsApi } from '../../api';
import { CLOUD_OUT_OF_REACH, type ErrorRecord, HttpError } from '../../api/httpError';
import { installationsSelectors } from '../../domain/installations';
import type { TransferInstallationRequest } from '../../domain/records/installations';
import { accepted, type StoreAccess } from '../operation';
import { fetchInstallations } from './installations';
import { installationsOperation } from './installationsOperation';

export const fetchPendingTransferInstallation = installationsOperation(
  'FETCH_PENDING_TRANSFER_SITES',
  'fetchPendingTransferInstallation',
  async (_, { dispatch, getState }) => {
    const { data } = accepted(await installationsApi.getPendingTransferInstallation());
    const state = getState();
    // This is still the list of the previous fetch, as the new one reaches the store only when the
    // operation returns. An accepted request counts as news if this list doesn't have it as
    // accepted and the store still shows the old owner. Once the list is stored, the same request
    // no longer triggers a reload.
    const known = installationsSelectors.getRequest(state).data;
    // An installation that was accepted meanwhile has a new owner, whom only the list of installations tells.
    const hasNewOwner = data.some(
      ({ id, siteId = 0, ownerId, accepted: isAccepted }) =>
        isAccepted &&
        !known.some((request) => request.id === id && request.accepted) &&
        installationsSelectors.getInstallationById(state, siteId)?.userId === ownerId,
    );
    if (hasNewOwner) await dispatch(fetchInstallations(getIsUserTechnician(state)));
    return data;
  },
);

/**
 * Fetches the requests again after a refusal: the invited person may have accepted meanwhile. `versionedLists.ts` has a
 * similar function, but the app loads that file only after the login.
 */
const sendTransferChange = async (request: Promise<ErrorRecord>, { dispatch }: StoreAccess) => {
  try {
    return accepted(await request);
  } catch (failure) {
    const isOutOfReach = failure instanceof HttpError && failure.error.errorCode === CLOUD_OUT_OF_REACH.code;
    // Not awaited, so the caller gets the refusal at once. If the cloud is out of reach, a further
    // request would only fail as well.
    if (!isOutOfReach) dispatch(fetchPendingTransferInstallation());
    throw failure;
  }
};

export const transferInstallation = installationsOperation(
  'TRANSFER_INSTALLATION',
  'transferInstallation',
  async (transfer: TransferInstallationRequest, context) =>
    sendTransferChange(installationsApi.transferInstallation(transfer), context),
);

export const deleteTransfer = installationsOperation(
  'DELETE_TRANSFER',
  'deleteTransfer',
  async (transferId: number, context) => {
    await sendTransferChange(installationsApi.deleteTransferInstallation(transferId), context);
    // The answer is dropped in favour of the id, which tells which offer to take off the list.
    return transferId;
  },
);

export const assignTechnicianToInstallation = installationsOperation(
  'ASSINGN_TECHNICIAN_TO_INSTALLATION',
  'assignTechnicianToInstallation',
  async ({ siteId, technicianId }: { siteId: number; technicianId: number }) => {
    // Throws on a refusal, so the ids below aren't returned and the technician in the store stays.
    accepted(await installationsApi.assignTechnicianToInstallation(siteId, technicianId));
    return { siteId, technicianId };
  },
);

export const unassignTechnicianToInstallation = installationsOperation(
  'UNASSIGN_TECHNICIAN_TO_INSTALLATION',
  'unassignTechnicianToInstallation',
  async (siteId: number) => {
    accepted(await installationsApi.unassignTechnicianToInstallation(siteId));
    return siteId;
  },
);
