/*
 * Keeps named sets of board settings per user and writes them to boards on request. Contents come
 * from a managed device, or from the request for a local device or a named board. Each change of
 * the list must carry the list's current version, and its answer brings the new version for the
 * next change. Restoring leaves the list as it is: it checks the board name, then hands the
 * writing to `startTask`, so the settings reach the board only when that task ends.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import type { AccountId, Board } from '../equipment';
import { removeFrom } from '../removeFrom';
import { ResponseCodes } from '../wire/codes';
import { TaskType } from '../wire/tasks';
import { managesDevice, needsBoard } from './access';
import { answerWith, notFound, outdated, readBody, readQuery, refused } from './answers';
import { entriesOf, writeSettings } from './backups';
import type { Cloud } from './cloud';
import { findModel } from './models';
import type { Account } from './seed';
import { startTask } from './tasks';

/** Settings that can be written to every board with the same name */
export type Template = Pick<Board, 'settings'> & {
  id: number;
  ownerId: AccountId;
  name: string;
  createdAt: string;
  boardName: string;
};

export const seedTemplates = (): { templates: Template[] } => ({
  templates: [
    {
      id: 851,
      ownerId: 1,
      name: 'Sliding gates, quiet',
      createdAt: '2025-05-20T09:05:00.000Z',
      boardName: 'SLG24',
      settings: { 30: 45, 31: 30 },
    },
  ],
});

const versioned = { Name: z.string().min(1), Version: z.string() };
const settingsData = z.array(z.strictObject({ RegId: z.int(), Value: z.int() }));
/**
 * Strict objects keep the three forms apart: a request names exactly one source, and settings may
 * accompany only the last two.
 */
const newTemplate = z.union([
  z.strictObject({ ...versioned, DeviceId: z.int() }),
  z.strictObject({ ...versioned, LocaldeviceId: z.int(), SettingsData: settingsData }),
  z.strictObject({ ...versioned, BvqClassName: z.string(), SettingsData: settingsData }),
]);

const boardNameOf = (modelId: number) => findModel(modelId)?.BoardName ?? '';

/** All templates of a user have one version. A change based on an older version is refused. */
export const templateRoutes = (cloud: Cloud) => {
  const { clock, devices, listVersions, localSites, templates } = cloud;

  // Versions are compared for equality only, so any other string counts as outdated, not just an
  // earlier one.
  const isOutdated = ({ id }: Account, version: string) => version !== listVersions.current(id, 'templates').Version;
  // Call this only after a change has succeeded, since it renews the version and makes the one the
  // client holds outdated.
  const changed = ({ id }: Account, more = {}) => answerWith({ ...more, ...listVersions.renew(id, 'templates') });

  // A template of another user is treated like an unknown one. The routes admit only digits as the
  // id, so the conversion gives a number.
  const templateOf = (account: Account, templateId: string) =>
    templates.find(({ id, ownerId }) => id === Number(templateId) && ownerId === account.id);

  /** The settings of the automation in the request, or the settings in the request itself */
  const contentsOf = (account: Account, sent: z.infer<typeof newTemplate>) => {
    if ('DeviceId' in sent) {
      const device = devices.find(({ id }) => id === sent.DeviceId);
      if (!device?.board || !managesDevice(cloud, account, device)) return undefined;
      // The settings are copied, so that later changes on the board don't alter the template.
      return { boardName: boardNameOf(device.modelId), settings: { ...device.board.settings } };
    }
    // If a register occurs twice, its last value wins: 30 with 45 and then 30 with 50 gives { 30:
    // 50 }.
    const settings = Object.fromEntries(sent.SettingsData.map(({ RegId, Value }) => [RegId, Value]));
    // The board name is taken as sent, without looking for a model that has it.
    if ('BvqClassName' in sent) return { boardName: sent.BvqClassName, settings };
    // Only the local sites of this account are searched. A site without a device list counts as
    // empty.
    const devicesOnSites = localSites
      .filter(({ OwnerId }) => OwnerId === account.id)
      .flatMap(({ LocalDevices = [] }) => LocalDevices);
    const device = devicesOnSites.find(({ Id }) => Id === sent.LocaldeviceId);
    // An unknown local device gives undefined, which the route answers with not found, as it does
    // for an unknown or unmanaged device above.
    return device && { boardName: boardNameOf(device.ModelId), settings };
  };

  return new Hono()
    .get('/v1/devices/templates', (context) => {
      const { bvq } = readQuery(context, z.strictObject({ bvq: z.string().optional() }));
      const { id } = context.var.account;
      return answerWith({
        Templates: templates
          .filter(({ ownerId, boardName }) => ownerId === id && (bvq === undefined || boardName === bvq))
          .map((template) => ({
            Id: template.id,
            Name: template.name,
            CreatedAt: template.createdAt,
            BvqClassName: template.boardName,
            SettingsData: entriesOf(template.settings).map(({ RegId, value }) => ({ RegId, Value: value })),
          })),
        ...listVersions.current(id, 'templates'),
      });
    })
    .post('/v1/devices/templates', async (context) => {
      const { account } = context.var;
      const sent = await readBody(context, newTemplate);
      // The version is checked before the contents are looked up, so an outdated request is
      // reported as such even if its device is unknown. Renaming and deleting look for the
      // template first.
      if (isOutdated(account, sent.Version)) return outdated();
      const contents = contentsOf(account, sent);
      if (!contents) return notFound();
      const id = cloud.newId();
      templates.push({ id, ownerId: account.id, name: sent.Name, createdAt: clock.iso(), ...contents });
      return changed(account, { Id: id });
    })
    .patch('/v1/devices/templates/:id{[0-9]+}', async (context) => {
      const { account } = context.var;
      const { Name, Version } = await readBody(context, z.strictObject(versioned));
      const template = templateOf(account, context.req.param('id'));
      if (!template) return notFound();
      if (isOutdated(account, Version)) return outdated();
      template.name = Name;
      return changed(account);
    })
    .delete('/v1/devices/templates/:id{[0-9]+}', (context) => {
      const { account } = context.var;
      const { version } = readQuery(context, z.strictObject({ version: z.string() }));
      const template = templateOf(account, context.req.param('id'));
      if (!template) return notFound();
      if (isOutdated(account, version)) return outdated();
      // `templates` is the array shared through the cloud, so the entry is taken out of it in
      // place and not filtered into a new array.
      removeFrom(templates, (held) => held === template);
      return changed(account);
    })
    .post('/automations/:automationId/templates/:id{[0-9]+}/restore', needsBoard, (context) => {
      const { account, automation } = context.var;
      const template = templateOf(account, context.req.param('id'));
      if (!template) return notFound();
      // Registers are only written to a board of the same name. This is checked before the task
      // exists, so a mismatch is refused at once and leaves no failed task behind.
      if (template.boardName !== boardNameOf(automation.modelId)) {
        return refused(ResponseCodes.RESP_CODE_NOT_ACCEPTABLE, 'template of another board');
      }
      // The function holds the template object itself, so deleting the template while the task
      // waits or runs doesn't stop the restore. Whatever `writeSettings` returns decides whether
      // the task fails.
      return startTask(cloud, { account, device: automation, type: TaskType.RESTORE_TEMPLATE }, () =>
        writeSettings(automation.board, template.settings),
      );
    });
};
