import { createReducer } from '@reduxjs/toolkit';
import { authActions } from '../../account';
import { installationsActions } from '../../domain/installations';

/** The change of a record's identifier: the cloud has assigned a new one, or uses the old one for another record. */
export type NewId = {
  from: number;
  to: number;
  /** The route parameters that contain the identifier or the record */
  params: string[];
};

/** The last change of an identifier, which the open screens have to follow. */
export const newIdReducer = createReducer<NewId | null>(null, (builder) =>
  builder
    .addCase(installationsActions.updateInstallationAndId, (_, { payload: { previousId, installation } }) => ({
      from: previousId,
      to: installation.id,
      // The screens for a new automation have the installation's identifier in `deviceId`, like a gateway's.
      params: ['siteId', 'deviceId'],
    }))
    .addCase(installationsActions.updateDeviceId, (_, { payload: { previousId, id } }) => ({
      from: previousId,
      to: id,
      params: ['deviceId', 'automationId', 'device'],
    }))
    .addCase(authActions.editOfflineContactById, (_, { payload: { offlineId, contact } }) => ({
      from: offlineId,
      to: contact.id,
      params: ['contactId'],
    }))
    .addCase(authActions.editOfflineTemplateById, (_, { payload: { offlineId, template } }) => ({
      from: offlineId,
      to: template.id,
      params: ['template', 'templates'],
    }))
    .addCase(authActions.editOfflineBoardusersListById, (_, { payload: { offlineId, buList } }) => ({
      from: offlineId,
      to: buList.id,
      params: ['buList'],
    })),
);
