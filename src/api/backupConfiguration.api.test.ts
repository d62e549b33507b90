/*
 * Checks backups and templates against a simulated cloud that is started anew for each test.
 * Changes go through `api`, and their effect is read either through `api` again or directly from
 * the simulated board. Restoring takes time, so those tests advance the simulated clock before
 * they look at the board. Irregular answers are produced by telling the cloud what to answer next
 * for a path.
 */
import { FAILURES, startTestCloud, type TestCloud } from '../../simulator/testCloud';
import { createBackupConfigurationApi } from './backupConfiguration.api';

const FRONT_GATE = 1002;
const BACKUP = 801;
const TEMPLATE = 851;
const OTTO = 2;

let served: TestCloud;
let api: ReturnType<typeof createBackupConfigurationApi>;
beforeEach(async () => {
  served = await startTestCloud();
  api = createBackupConfigurationApi(served);
});
afterEach(async () => {
  await served.stop();
  expect(served.world.complaints).toEqual([]);
});

/**
 * Reads the board itself and not an answer of the API, so it shows what really arrived there. It
 * looks the board up at each call, and throws so that a missing board is not mistaken for a wrong
 * setting.
 */
const frontGate = () => {
  const board = served.cloud.devices.find(({ id }) => id === FRONT_GATE)?.board;
  if (!board) throw new Error('The front gate has no board');
  return board;
};

describe('backups', () => {
  // Reads the list again at each call, so it can be used before and after a change. The result is
  // undefined if the answer had no list.
  const names = async () => (await api.getBackups(FRONT_GATE, OTTO)).data?.map(({ name }) => name);

  test('contain the board users and the settings of the board', async () => {
    const { data: created } = await api.exportBackup({ Name: 'Before winter', DeviceId: FRONT_GATE }, OTTO);
    // The default is needed because `data` is undefined when the cloud sends null. The list is
    // requested without a user, although the backup was made with one.
    const { success, data = [] } = await api.getBackups(FRONT_GATE);
    expect(success).toBe(true);
    expect(data).toMatchObject([{ id: BACKUP }, { id: created.id, name: 'Before winter', deviceId: FRONT_GATE }]);

    // Only the first board user is taken, so the front gate must have at least one at the start.
    const [{ Code, Name, TypeDescription }] = frontGate().boardUsers;
    expect(data[1].boardusersData?.[0]).toMatchObject({ code: Code, name: Name, typeDescription: TypeDescription });
    // The cloud calls the content of a register `Data` in backups. It appears here as `value`.
    expect(data[1].settingsData).toContainEqual({ regId: 31, value: frontGate().settings[31] });
    expect(data[0]).toMatchObject({
      date: Date.UTC(2025, 3, 11, 15, 20),
      safetyinputsData: { wiredLabels: ['Photocells at the street', 'Safety edge'], busLabels: [], tioLabels: [] },
    });
  });

  test('are renamed and deleted', async () => {
    expect(await api.renameBackup(BACKUP, { Name: 'Spring' }, OTTO)).toMatchObject({ success: true });
    // A single name shows that the backup was renamed in place and no second one was added.
    expect(await names()).toEqual(['Spring']);
    expect(await api.deleteBackup(BACKUP, OTTO)).toMatchObject({ success: true });
    expect(await names()).toEqual([]);
  });

  test('are restored to the board by a task', async () => {
    const { success, data } = await api.restoreBackup(BACKUP, OTTO);
    expect(success).toBe(true);
    // The returned `id` belongs to the task and not to the backup, so it must match the newest
    // task in the cloud.
    expect(served.cloud.tasks.at(-1)).toMatchObject({ id: data.id, type: 8 });
    // The board changes only when the task is carried out, for which a minute of simulated time is
    // enough.
    served.world.clock.advance(60_000);
    // The expected empty list shows that restoring replaces the board users: those present before
    // are gone.
    expect(frontGate()).toMatchObject({ settings: { 20: 600, 30: 50 }, boardUsers: [] });
  });

  test('are dated with the moment of reading when the cloud gives no date', async () => {
    // The first record lacks the date and the second has an empty one. They take different ways
    // through `momentOf`, the default parameter and the failed parse, and both end at the current
    // time.
    served.cloud.faults.answerNextWith('/v1/devices/backups', 200, '[{"Id":1},{"Id":2,"CreatedAt":""}]');
    const before = Date.now();
    const { data = [] } = await api.getBackups(FRONT_GATE);
    for (const { date } of data) expect(date).toBeGreaterThanOrEqual(before);
    // The loop above would pass without checking anything if the list were empty, so the number of
    // records is checked too.
    expect(data).toHaveLength(2);
  });

  test('are left out of the result when the cloud sends null', async () => {
    served.cloud.faults.answerNextWith('/v1/devices/backups', 200, 'null');
    // `data` is present but undefined, which `toEqual` treats like a missing property.
    expect(await api.getBackups(FRONT_GATE)).toEqual({ success: true });
  });

  test.each(FAILURES)('cannot be read when the request is $failure', async ({ cause, error }) => {
    cause(served, '/v1/devices/backups');
    await expect(api.getBackups(FRONT_GATE)).rejects.toMatchObject({ error });
  });
});

describe('templates', () => {
  // The version belongs to the whole list of templates and not to one of them, so it is read again
  // before each change.
  const version = async () => (await api.getTemplates()).data.version;

  test('are created from cloud, local and offline automations, and listed by board', async () => {
    const settings = [{ RegId: 30, Value: 55 }];
    // A template from a cloud automation needs no settings in the request. The other two kinds
    // send their own.
    await api.createTemplate({ Name: 'Cloud', DeviceId: FRONT_GATE, Version: await version() });
    await api.createTemplate({
      Name: 'Local',
      LocaldeviceId: 2001,
      Version: await version(),
      SettingsData: settings,
    });
    const made = await api.createTemplate({
      Name: 'Offline',
      BvqClassName: 'SWG24',
      Version: await version(),
      SettingsData: settings,
    });
    // `version()` runs after the creation, so this proves that the answer carries the version that
    // is now current.
    expect(made).toMatchObject({ success: true, data: { version: await version() } });

    const { data } = await api.getTemplates();
    expect(data.templates.map(({ name, bvqClassName }) => [name, bvqClassName])).toEqual([
      ['Sliding gates, quiet', 'SLG24'],
      ['Cloud', 'SLG24'],
      ['Local', 'SLG24'],
      ['Offline', 'SWG24'],
    ]);
    // The filter leaves one of four templates, the only one of class `SWG24`.
    expect((await api.getTemplates('SWG24')).data.templates).toMatchObject([
      { id: made.data.id, settingsData: [{ regId: 30, value: 55 }] },
    ]);
  });

  test('are changed only with the current version of the cloud', async () => {
    // Kept on purpose: it is right for the renaming and outdated for the first attempt to delete.
    const older = await version();
    const renamed = await api.renameTemplate(TEMPLATE, { Name: 'Quiet', Version: older });
    expect(renamed).toMatchObject({ success: true, version: await version() });
    await expect(api.deleteTemplate(TEMPLATE, older)).rejects.toMatchObject({ error: { errorCode: 330 } });
    expect((await api.getTemplates()).data.templates).toMatchObject([{ id: TEMPLATE, name: 'Quiet' }]);
    expect(await api.deleteTemplate(TEMPLATE, await version())).toMatchObject({ success: true });
    expect((await api.getTemplates()).data.templates).toEqual([]);
  });

  test('are written only to boards of their kind', async () => {
    // The refusal resolves with `success: false` and does not reject, because the transformer has
    // already taken the envelope's `Success` into account.
    expect(await api.restoreTemplate({ deviceId: 1003, templateId: TEMPLATE })).toMatchObject({
      success: false,
      errorCode: 66,
    });
    expect(await api.restoreTemplate({ deviceId: FRONT_GATE, templateId: TEMPLATE })).toMatchObject({ success: true });
    served.world.clock.advance(60_000);
    expect(frontGate().settings).toMatchObject({ 30: 45, 31: 30 });
  });

  // A template without an id gets its place in the list, so `[{}, {Id: 9}, {}]` gives 0, 9 and 2.
  // The other two rows fail for different reasons: status 200 without list or version, and a
  // status other than 200.
  test.each([
    { answer: 'that lacks ids', status: 200, body: '{"Templates":[{},{"Id":9},{}]}', success: true, ids: [0, 9, 2] },
    { answer: 'without a list or a version', status: 200, body: '{}', success: false, ids: [] },
    { answer: 'with another status', status: 202, body: '{}', success: false, ids: [] },
  ])('an answer $answer is read', async ({ status, body, success, ids }) => {
    served.cloud.faults.answerNextWith('/v1/devices/templates', status, body);
    const result = await api.getTemplates();
    expect(result).toMatchObject({ success, data: { version: '', updatedAt: '' } });
    expect(result.data.templates.map(({ id }) => id)).toEqual(ids);
  });
});
