/*
 * Reads and changes the user's configuration templates, in the cloud or, when that is not
 * possible, on the phone. Changes that are sent go through one helper tied to the list's name and
 * its fetch operation. A template is created on the phone when there is no connection, and also
 * online when it belongs to a device that the cloud does not know yet. Renaming and deleting ask
 * first whether the entry stays on the phone, and return the same result in either case.
 */
import { backupConfigurationApi } from '../../api';
import type { TemplateRequest } from '../../api/backupConfiguration.api';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { installationsSelectors } from '../../domain/installations';
import type { ConfigurationTemplate } from '../../domain/records/backups';
import type { DataVersion } from '../../domain/records/versions';
import { refuseOffline } from '../../operations/installations/requirements';
import { accepted } from '../../operations/operation';
import { BACKUP_CONFIGURATION_ACTIONS } from '../auth.actionTypes';
import { getTemplates, getTemplatesVersion } from '../auth.selectors';
import { operation } from './authOperation';
import { changesOf, entryCreatedOffline, isUnknownToCloud, staysOnPhone } from './versionedLists';

const { isOffline } = settingsSelectors;

type Templates = { templates: ConfigurationTemplate[]; offline: boolean } & DataVersion;

export const fetchAllTemplates = operation<Templates>(
  BACKUP_CONFIGURATION_ACTIONS.FETCH_TEMPLATES,
  'fetchAllTemplates',
  async (_, { getState }) => {
    const state = getState();
    if (isOffline(state)) {
      // Repeats the list and version from the store; a list that was never received counts as
      // empty.
      return { templates: getTemplates(state) ?? [], version: getTemplatesVersion(state), offline: true };
    }
    const { data } = accepted(await backupConfigurationApi.getTemplates());
    return { ...data, offline: false };
  },
);

const change = changesOf('templates', fetchAllTemplates);

/**
 * Builds the record that the list shows until the template is uploaded, translating the request's
 * field names into those of the store: { RegId: 11, Value: 3 } becomes { regId: 11, value: 3 }.
 */
const offlineTemplate = (state: RootState, payload: TemplateRequest): ConfigurationTemplate => {
  // Read once, so that ID and date are the same moment.
  const now = Date.now();
  // Not every kind of request has a device or settings; without them, the device is 0 and the
  // settings are empty.
  const localdeviceId = 'LocaldeviceId' in payload ? payload.LocaldeviceId : 0;
  const settings = 'SettingsData' in payload ? payload.SettingsData : [];
  return {
    id: now,
    date: now,
    name: payload.Name,
    localdeviceId,
    bvqClassName: installationsSelectors.getBoardNameOfDevice(state, localdeviceId),
    settingsData: settings.map(({ RegId, Value }) => ({ regId: RegId, value: Value })),
    createdOffline: true,
  };
};

/** Online, the template is not added to the list in the store: the caller has to fetch the list. */
export const createTemplate = operation<
  { id: number } & DataVersion,
  { payload: TemplateRequest; onlyOnlineMode: boolean }
>(BACKUP_CONFIGURATION_ACTIONS.CREATE_TEMPLATE, 'createTemplate', async ({ payload, onlyOnlineMode }, context) => {
  const state = context.getState();
  // The cloud cannot attach a template to a device it has never received, so even an online phone
  // has to keep this one for now.
  const waitsForSite = 'LocaldeviceId' in payload && isUnknownToCloud(state, payload.LocaldeviceId);
  if (!isOffline(state) && !waitsForSite)
    return (await change(backupConfigurationApi.createTemplate(payload), context)).data;
  // Also reached online when the device is unknown to the cloud, so an online-only creation is
  // refused in that case too.
  if (onlyOnlineMode) refuseOffline();

  const entry = offlineTemplate(state, payload);
  context.dispatch(entryCreatedOffline({ list: 'templates', entry }));
  // The version is the one from the request, since nothing was changed in the cloud.
  return { id: entry.id, version: payload.Version, updatedAt: '' };
});

export const renameTemplate = operation<
  { name: string; templateId: number },
  { templateId: number; payload: { Name: string; Version: string } }
>(BACKUP_CONFIGURATION_ACTIONS.RENAME_TEMPLATE, 'renameTemplate', async ({ templateId, payload }, context) => {
  // An entry that stays on the phone needs no request; the returned name is then the whole change.
  if (!staysOnPhone(context.getState(), 'templates', templateId)) {
    await change(backupConfigurationApi.renameTemplate(templateId, payload), context);
  }
  return { name: payload.Name, templateId };
});

export const deleteTemplate = operation<number, { templateId: number; version: string }>(
  BACKUP_CONFIGURATION_ACTIONS.DELETE_TEMPLATES,
  'deleteTemplate',
  async ({ templateId, version }, context) => {
    if (!staysOnPhone(context.getState(), 'templates', templateId)) {
      await change(backupConfigurationApi.deleteTemplate(templateId, version), context);
    }
    return templateId;
  },
);
