import { createReducer } from '@reduxjs/toolkit';
import { authActions } from '../../account';
import { installationsActions } from '../../domain/installations';

/** A record has another identifier now: the cloud has given it one, or needs its old one for something else. */
export type NewId = {
  from: number;
  to: number;
  /** Names of the routes' parameters that hold the identifier, or the record */
  params: string[];
};

/** The last one, for the pages that are open. */
export const newIdReducer = createReducer<NewId | null>(null, (builder) =>
  builder
    .addCase(installationsActions.updateInstallationAndId, (_, { payload: { previousId, installation } }) => ({
      from: previousId,
      to: installation.id,
      // A new automation is added to an installation as to a gateway.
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
