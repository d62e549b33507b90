/*
 * Reads and changes backups and templates in the cloud, and converts between its capitalized
 * fields and the app's records. Every call pairs a request with a transformer, which judges
 * success first by the status and then, where needed, by an identifier, a list or the envelope.
 * Backup calls may name a user. Template calls do not, but changing the list of templates requires
 * its current version.
 */
import type { AxiosResponse } from 'axios';
import type { CloudBackup, ConfigurationTemplate, RegisterSetting } from '../domain/records/backups';
import type { BoardUserEntry } from '../domain/records/boardUsers';
import {
  type ApiClient,
  answered,
  answeredByStatus,
  type Envelope,
  outcomeByStatus,
  type VersionedBody,
  withIdentifier,
  withListOrVersion,
} from './answers';
import { fieldsOf, type Wire } from './devices/generic.transformers';
import { QIRO_DEVICES_API } from './paths';

/** Made from an automation in the cloud, from one of a local installation, or from a template that was made offline. */
export type TemplateRequest = { Name: string; Version: string } & (
  | { DeviceId: number }
  | { LocaldeviceId: number; SettingsData: Wire<RegisterSetting>[] }
  | { BvqClassName: string; SettingsData: Wire<RegisterSetting>[] }
);

/**
 * The omitted fields are those that look different in the cloud's answer: the date is text, the
 * labels lie directly in the record, and settings have other names.
 */
type WireBackup = Wire<Omit<CloudBackup, 'date' | 'boardusersData' | 'safetyinputsData' | 'settingsData'>> & {
  CreatedAt?: string;
  BoardusersData?: Wire<BoardUserEntry>[];
  BusLabels?: string[];
  TioLabels?: string[];
  WiredLabels?: string[];
  /**
   * Backups name the content `Data`, while templates use `Value`. The two lists of settings
   * therefore need different conversions.
   */
  SettingsData?: { RegId: number; Data: number | string }[];
};

/**
 * Everything is optional because `transformerTemplate` must cope with an entry as bare as `{}`.
 */
type WireTemplate = {
  Id?: number;
  Name?: string;
  CreatedAt?: string;
  BvqClassName?: string;
  SettingsData?: Wire<RegisterSetting>[];
};

type Answer<Body = unknown> = AxiosResponse<VersionedBody<Body>>;

/** A record without a date counts as made now. */
const momentOf = (createdAt = '') => Date.parse(createdAt) || Date.now();

/**
 * Only the fields named here are copied, so a new field of the cloud stays invisible until it is
 * added to the list. Missing lists of board users or settings stay undefined and do not become
 * empty.
 */
const transformerBackup = (backup: WireBackup): CloudBackup => ({
  ...fieldsOf(backup, 'Id', 'Name', 'Note', 'BvqClassId', 'BvqBoardId', 'DeviceId', 'LocaldeviceId', 'ModelId'),
  date: momentOf(backup.CreatedAt),
  boardusersData: backup.BoardusersData?.map((boardUser) =>
    fieldsOf(boardUser, 'Code', 'Name', 'Mode', 'Type', 'Used', 'State', 'Position', 'TypeDescription', 'GroupName'),
  ),
  safetyinputsData: fieldsOf(backup, 'BusLabels', 'TioLabels', 'WiredLabels'),
  settingsData: backup.SettingsData?.map(({ RegId, Data }) => ({ regId: RegId, value: Data })),
});

/**
 * A body of null gives `data: undefined`, which callers can tell from an empty list.
 */
const transformerGetBackups = (answer: Answer<WireBackup[]>) => ({
  ...outcomeByStatus(answer),
  data: answer.data ? answer.data.map(transformerBackup) : undefined,
});

const transformerDeleteBackups = (answer: Answer<{ Data?: unknown }>) => ({
  ...outcomeByStatus(answer),
  data: answer.data.Data,
});
/**
 * An alias, so a change to the transformer for deleting also changes renaming.
 */
const transformerRenameBackup = transformerDeleteBackups;

/**
 * Without an `Id` the outcome is turned into a failure even at status 200. `data` is still filled
 * with what there is.
 */
const transformerExportBackup = (answer: Answer<{ Id: number }>) => ({
  ...withIdentifier(outcomeByStatus(answer), answer.data.Id),
  data: { id: answer.data.Id, version: answer.data.Version, updatedAt: answer.data.UpdatedAt },
});
/**
 * For a template the returned `version` matters: it is the one that the next change must send.
 */
const transformerCreateTemplate = transformerExportBackup;

/** `id` identifies the task that restores the backup. */
const transformerRestoreBackup = (answer: AxiosResponse<Envelope<{ Id: number }>>) => ({
  ...outcomeByStatus(answer),
  success: answer.status === 200 && answer.data.Success,
  data: { id: answer.data.Data?.Id },
});
/**
 * Status 200 is not enough for either kind of restoring, as the envelope must report `Success`
 * too. A template for the wrong kind of board thus resolves with `success: false` and the cloud's
 * code.
 */
const transformerRestoreTemplate = transformerRestoreBackup;

/**
 * `place` is the index that `map` passes as its second argument, so the order of the parameters
 * matters. It replaces an `Id` that is missing, but not an `Id` of 0.
 */
const transformerTemplate = (template: WireTemplate, place: number): ConfigurationTemplate => ({
  id: template.Id ?? place,
  name: template.Name,
  date: momentOf(template.CreatedAt),
  bvqClassName: template.BvqClassName,
  settingsData: template.SettingsData?.map((setting) => fieldsOf(setting, 'RegId', 'Value')),
});

/**
 * `templates` is a list even after a failure, so callers must look at `success` before they take
 * it for the user's templates.
 */
const transformerGetTemplates = (answer: Answer<{ Templates?: WireTemplate[] }>) => ({
  ...withListOrVersion(outcomeByStatus(answer), answer.data.Templates, answer.data.Version),
  data: {
    templates: (answer.data.Templates ?? []).map(transformerTemplate),
    version: answer.data.Version ?? '',
    updatedAt: answer.data.UpdatedAt ?? '',
  },
});

/**
 * The version is passed on because the one sent with the request is outdated after the change.
 */
const transformerDeleteTemplates = (answer: Answer) => ({
  ...outcomeByStatus(answer),
  version: answer.data.Version,
  updatedAt: answer.data.UpdatedAt,
});
const transformerRenameTemplate = transformerDeleteTemplates;

/**
 * Backups of an automation, and the user's templates, which share one version. A technician passes the identifier of
 * the user for whom he works.
 */
export const createBackupConfigurationApi = ({ client }: ApiClient) => ({
  getBackups: (deviceId: number, userId?: number) =>
    answered(client.get(QIRO_DEVICES_API.GET_BACKUPS(deviceId, userId)), transformerGetBackups),

  // Deleting and renaming go through `answeredByStatus`, since a body such as "OK" would otherwise
  // be rejected as no JSON.
  deleteBackup: (backupId: number, userId?: number) =>
    answeredByStatus(client.delete(QIRO_DEVICES_API.DELETE_BACKUPS(backupId, userId)), transformerDeleteBackups),

  // Uses `answered`, because the task's identifier has to be read from the body.
  restoreBackup: (backupId: number, userId?: number) =>
    answered(client.post(QIRO_DEVICES_API.RESTORE_BACKUP(backupId, userId)), transformerRestoreBackup),

  exportBackup: (body: { Name: string; DeviceId: number }, userId?: number) =>
    answered(client.post(QIRO_DEVICES_API.EXPORT_BACKUP(userId), body), transformerExportBackup),

  renameBackup: (backupId: number, body: { Name: string }, userId?: number) =>
    answeredByStatus(client.patch(QIRO_DEVICES_API.RENAME_BACKUP(backupId, userId), body), transformerRenameBackup),

  createTemplate: (body: TemplateRequest) =>
    answered(client.post(QIRO_DEVICES_API.CREATE_TEMPLATE, body), transformerCreateTemplate),

  getTemplates: (boardClass?: number | string) =>
    answered(client.get(QIRO_DEVICES_API.GET_TEMPLATES(boardClass)), transformerGetTemplates),

  // The version travels in the path, while renaming and creating send it in the body.
  deleteTemplate: (templateId: number, version: string) =>
    answeredByStatus(client.delete(QIRO_DEVICES_API.DELETE_TEMPLATES(templateId, version)), transformerDeleteTemplates),

  restoreTemplate: ({ deviceId, templateId }: { deviceId: number; templateId: number }) =>
    answered(client.post(QIRO_DEVICES_API.RESTORE_TEMPLATE(deviceId, templateId)), transformerRestoreTemplate),

  renameTemplate: (templateId: number, body: { Name: string; Version: string }) =>
    answeredByStatus(client.patch(QIRO_DEVICES_API.RENAME_TEMPLATE(templateId), body), transformerRenameTemplate),
});
