import { installationsApi } from '../../api';
import type { TransferInstallationRequest } from '../../domain/records/installations';
import { accepted } from '../operation';
import { installationsOperation } from './installationsOperation';

export const transferInstallation = installationsOperation(
  'TRANSFER_INSTALLATION',
  'transferInstallation',
  async (transfer: TransferInstallationRequest) => accepted(await installationsApi.transferInstallation(transfer)),
);

export const fetchPendingTransferInstallation = installationsOperation(
  'FETCH_PENDING_TRANSFER_SITES',
  'fetchPendingTransferInstallation',
  async () => accepted(await installationsApi.getPendingTransferInstallation()).data,
);

export const deleteTransfer = installationsOperation(
  'DELETE_TRANSFER',
  'deleteTransfer',
  async (transferId: number) => {
    accepted(await installationsApi.deleteTransferInstallation(transferId));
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
