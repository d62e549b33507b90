import { getIsUserTechnician } from '../../account/auth.selectors';
import { sendChange } from '../../account/operations/versionedLists';
import { installationsApi } from '../../api';
import { installationsSelectors } from '../../domain/installations';
import type { TransferInstallationRequest } from '../../domain/records/installations';
import { accepted } from '../operation';
import { fetchInstallations } from './installations';
import { installationsOperation } from './installationsOperation';

export const fetchPendingTransferInstallation = installationsOperation(
  'FETCH_PENDING_TRANSFER_SITES',
  'fetchPendingTransferInstallation',
  async (_, { dispatch, getState }) => {
    const { data } = accepted(await installationsApi.getPendingTransferInstallation());
    const state = getState();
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

export const transferInstallation = installationsOperation(
  'TRANSFER_INSTALLATION',
  'transferInstallation',
  (transfer: TransferInstallationRequest, { dispatch }) =>
    sendChange(installationsApi.transferInstallation(transfer), () => dispatch(fetchPendingTransferInstallation())),
);

export const deleteTransfer = installationsOperation(
  'DELETE_TRANSFER',
  'deleteTransfer',
  async (transferId: number, { dispatch }) => {
    const request = installationsApi.deleteTransferInstallation(transferId);
    await sendChange(request, () => dispatch(fetchPendingTransferInstallation()));
    return transferId;
  },
);

export const assignTechnicianToInstallation = installationsOperation(
  'ASSINGN_TECHNICIAN_TO_INSTALLATION',
  'assignTechnicianToInstallation',
  async ({ siteId, technicianId }: { siteId: number; technicianId: number }) => {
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
