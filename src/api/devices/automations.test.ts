/*
 * Exercises the calls for automations, boards and their settings through `createDevicesApi`,
 * against a simulated cloud that is started anew for each test. Most tests send a change, advance
 * the simulated clock if the board needs time, and read the result back through the API. Two
 * transformers are also called directly, with bodies that are hard to obtain from the cloud. After
 * each test the cloud is stopped, and complaints collected by the simulated world fail the test.
 */
import { startTestCloud, type TestCloud } from '../../../simulator/testCloud';
import { AutomationCommandsEnum as Command } from '../../domain/enumerations/automations';
import { createDevicesApi } from '../devices.api';
import { transformerGetAutomationCommands, transformerGetDeviceStateGeneral } from './automations.transformers';

const SITE = 102;
const OFFICE_GATEWAY = 1011;
const FRONT_GATE = 1002;
const GARAGE_DOOR = 1003;
const GARDEN_GATE = 1004;
const OFFLINE_BARRIER = 1013;
const YARD_LIGHTS = 1014;
const YARD_CONTROL = 1015;

let cloud: TestCloud;
let api: ReturnType<typeof createDevicesApi>;
beforeEach(async () => {
  cloud = await startTestCloud();
  api = createDevicesApi(cloud);
});
afterEach(async () => {
  await cloud.stop();
  expect(cloud.world.complaints).toEqual([]);
});

/**
 * Requests the status anew at each call, so it always shows the present moment. It gives undefined
 * for a device that the cloud does not know.
 */
const statusOf = async (deviceId: number) => (await api.getDevicesStatus([deviceId])).states[0];

describe('statuses', () => {
  test('come in the order asked for, without devices that the cloud does not know', async () => {
    // Four devices are requested and three states expected. The unknown one is dropped without
    // leaving a gap, so a caller must match states by `id` and not by position.
    const { success, states } = await api.getDevicesStatus([GARAGE_DOOR, OFFLINE_BARRIER, 999_999, FRONT_GATE]);
    expect(success).toBe(true);
    expect(states).toMatchObject([
      { id: GARAGE_DOOR, online: true, error: { code: 3, description: 'ENCODER_FAULT' } },
      { id: OFFLINE_BARRIER, online: false },
      { id: FRONT_GATE, online: true, state: { state: 1, description: 'Closed' }, error: { code: 0 } },
    ]);
  });

  test('include the terminals, and the automations behind a board', async () => {
    // The second automation is not connected but still listed, with an opening state of 255. A
    // caller must look at `connected` and not at the length of the list.
    expect((await statusOf(YARD_CONTROL)).state).toMatchObject({
      inputsBitmask: [0, 0, 0, 0],
      connectedAutomations: [
        { id: 1, connected: true, openingState: 1, errorState: 0 },
        { id: 2, connected: false, openingState: 255, errorState: 0 },
      ],
      connectedAutomationsFlags: { automsUpdate: false, automsSearch: false },
    });
    expect(await statusOf(YARD_LIGHTS)).toMatchObject({
      inputs: [{ id: 1, state: 'Bright' }],
      outputs: [{ id: 1, state: 'Off' }],
    });
  });

  // An entry without any field still gives a usable state: `state`, `error` and `maneuvers` are
  // empty objects, so reading a property of them does not throw.
  test.each([
    {
      answer: '[{}]',
      states: [{ id: 0, limbo: false, autodiscover: 3, state: {}, error: {}, maneuvers: {} }],
    },
    { answer: '[]', states: [] },
  ])('can be read from as little as $answer', async ({ answer, states }) => {
    cloud.cloud.faults.answerNextWith('v1/devices/status', 200, answer);
    expect(await api.getDevicesStatus([FRONT_GATE])).toEqual({ success: true, states });
  });

  test('include the general state and the errors of a single board', async () => {
    // A success is reported with code 0 and an empty message here, not with undefined as in the
    // calls for backups.
    expect(await api.getDeviceStateGeneral(GARAGE_DOOR)).toMatchObject({
      success: true,
      data: { needMaintenance: true, motorUnlocked: false, ioModuleAvailable: false, rtcUpdate: false },
      errorCode: 0,
      errorMessage: '',
    });
    // The list holds both errors of the garage door, while its status shows only the one with code
    // 3.
    expect(await api.getDeviceStateErrorsList(GARAGE_DOOR)).toEqual({
      success: true,
      data: [
        { code: 3, name: 'ENCODER_FAULT' },
        { code: 5, name: 'BATTERY_LOW' },
      ],
      errorCode: 0,
      errorMessage: '',
    });
    // The inner data keep the cloud's capitalized names, unlike the result of
    // `getDeviceStateGeneral`.
    expect(await api.getSingleAutomationState(GARAGE_DOOR, 1)).toMatchObject({
      success: true,
      data: { commendId: 1, data: { NeedMaintenance: true } },
    });
  });

  test('of one board may be empty, and come from the board library too', async () => {
    // The answer has status 200 and no body at all. It counts as a success with empty data.
    cloud.cloud.faults.answerNextWith('/states/1', 200);
    expect(await api.getDeviceStateGeneral(FRONT_GATE)).toEqual({
      success: true,
      data: {},
      errorCode: 0,
      errorMessage: '',
    });
    // The flags stand beside `Success` here and not under `Data`. They are still collected in
    // `data`, even though the call has failed.
    expect(transformerGetDeviceStateGeneral({ Success: false, ErrorCode: 120, MotorUnlocked: true })).toEqual({
      success: false,
      data: { motorUnlocked: true },
      errorCode: 120,
      errorMessage: '',
    });
  });
});

describe('commands', () => {
  test('move a gate, which is open after 15 seconds', async () => {
    expect((await api.executeAutomationCommand(FRONT_GATE, Command.OPEN)).success).toBe(true);
    expect(cloud.cloud.commandsReceived).toEqual([Command.OPEN]);
    // Read while the gate is moving and compared again at the end, so the test also shows that
    // arriving does not count as another maneuver.
    const { maneuvers } = await statusOf(FRONT_GATE);
    expect((await statusOf(FRONT_GATE)).state.description).toBe('Opening');
    // The simulated gate needs 15 seconds to open, and its state changes only when this clock is
    // advanced.
    cloud.world.clock.advance(15_000);
    expect(await statusOf(FRONT_GATE)).toMatchObject({ state: { description: 'Open' }, maneuvers });
  });

  test('are those of the board, then those of the automations behind it', async () => {
    const { data } = await api.getAutomationCommands(YARD_CONTROL, 'it-IT');
    expect(data.language).toBe('it-IT');
    // The board's own commands have no `bvqItemId`. Those of the automations are numbered by `252
    // + 4 * item + index`, which gives 256 to 259 for item 1 and 260 to 263 for item 2.
    expect(data.commands.map(({ id, description, bvqItemId }) => [id, description, bvqItemId])).toEqual([
      [Command.OUT1, 'Uscita 1', undefined],
      [Command.OUT2, 'Uscita 2', undefined],
      [Command.SW_RESET, 'Riavvia', undefined],
      [Command.ERRORS_RESET, 'Cancella errori', undefined],
      ...[1, 2].flatMap((item) =>
        ['Apri', 'Chiudi', 'Passo passo', 'Ferma'].map((text, index) => [252 + 4 * item + index, text, item]),
      ),
    ]);

    // The command is sent to the board, which passes it to its first automation. The result is
    // therefore found in the list of connected automations and not in the state of the board.
    await api.executeAutomationCommand(YARD_CONTROL, Command.AUTOM1_CMD1);
    cloud.world.clock.advance(15_000);
    expect((await statusOf(YARD_CONTROL)).state.connectedAutomations?.[0].openingState).toBe(3);
  });

  test('can be missing, as can an automation behind the board', () => {
    // The null stands for a missing automation and must be skipped without losing the one after
    // it. The text `012` has to be read as the decimal number 12.
    const Data = { Commands: [], ConnectedAutomations: [null, { BvqItemId: 2, Commands: [{ Id: '012' }] }] };
    expect(transformerGetAutomationCommands({ Success: true, Data }).data.commands).toEqual([{ id: 12, bvqItemId: 2 }]);
    // A refusal has no `Data`, yet the list of commands is empty and not undefined.
    expect(transformerGetAutomationCommands({ Success: false, ErrorCode: 64 })).toMatchObject({
      success: false,
      data: { commands: [] },
      errorCode: 64,
    });
  });

  // Both refusals resolve with `success: false`, so a caller that waits only for a rejection would
  // miss them.
  test.each([
    { when: 'the board is offline', automation: OFFLINE_BARRIER, command: Command.OPEN, errorCode: 120 },
    { when: 'the board does not know them', automation: FRONT_GATE, command: Command.OUT1, errorCode: 127 },
  ])('are refused when $when', async ({ automation, command, errorCode }) => {
    expect(await api.executeAutomationCommand(automation, command)).toMatchObject({ success: false, errorCode });
  });

  test('start a search that finds a newly connected automation', async () => {
    expect((await api.startConnectedAutomationsDiscover(YARD_CONTROL)).success).toBe(true);
    expect((await statusOf(YARD_CONTROL)).state.connectedAutomationsFlags?.automsSearch).toBe(true);
    // The cloud accepts a second request while the board is still searching, but the board does not carry it out.
    expect((await api.startConnectedAutomationsDiscover(YARD_CONTROL)).success).toBe(false);
    // Before this step the board lists two automations. The third appears only when the search has
    // ended.
    cloud.world.clock.advance(15_000);
    expect((await statusOf(YARD_CONTROL)).state.connectedAutomations).toHaveLength(3);
  });
});

describe('virtual automations', () => {
  test('are switched on permanently or for five seconds', async () => {
    const { commands = [] } = await api.getVirtualAutomationCommands(YARD_LIGHTS);
    // The second command is skipped: the first switches on permanently, and the third for five
    // seconds.
    const [on, , pulse] = commands;
    expect(on).toEqual({ id: expect.any(Number), outputId: 1, description: 'Switch on' });
    // Reads the label of the output, which is `Lit` or `Off`, and so checks the labels along with
    // the switching.
    const light = async () => (await statusOf(YARD_LIGHTS)).outputs?.[0].state;

    await api.executeVirtualAutomationCommand(YARD_LIGHTS, pulse.id);
    expect(await light()).toBe('Lit');
    cloud.world.clock.advance(5_000);
    expect(await light()).toBe('Off');
    await api.executeVirtualAutomationCommand(YARD_LIGHTS, on.id);
    // The same five seconds that ended the pulse above must leave the permanent command untouched.
    cloud.world.clock.advance(5_000);
    expect(await light()).toBe('Lit');
  });

  test('keep the changes to a terminal', async () => {
    const { info } = await api.getVirtualAutomationInfo(YARD_LIGHTS);
    expect(info).toMatchObject({ id: YARD_LIGHTS, modelId: 26, rootId: OFFICE_GATEWAY, iconName: 'bulb' });
    // The terminal is sent whole, with two fields replaced. The comparison below thus also shows
    // that the other fields survive the change.
    const changed = { ...info.terminals?.[1], commandType: 1, stateLabelActive: 'Shining' };
    expect((await api.editTerminalVirtualAutomation(YARD_LIGHTS, changed)).success).toBe(true);
    expect((await api.getVirtualAutomationInfo(YARD_LIGHTS)).info.terminals?.[1]).toEqual(changed);
  });
});

describe('the data of a board', () => {
  test('include its information and its features', async () => {
    expect((await api.getAutomationInfo(GARDEN_GATE)).info).toMatchObject({
      id: GARDEN_GATE,
      bvqAddress: 1,
      fwVersion: '2.4.0',
      parentId: 1001,
      rootId: 1001,
      siteId: 101,
    });
    // Only this feature is checked, wherever it stands in the list. Its `size` of 4 fits the
    // password test below, where `7` is accepted as `0007`.
    expect((await api.getAutomationFeatures(GARDEN_GATE)).data).toContainEqual({
      name: 'password',
      accessRights: 'RW',
      minFwVer: '1.0.0',
      size: 4,
    });
  });

  test('safety inputs have names that can be changed and restored', async () => {
    const firstInput = async () => (await api.getAutomationSafetyInputs(FRONT_GATE)).data[0];
    // The empty name is not stored as such but brings back the original one, as the end of this
    // test shows.
    const rename = (Name: string) =>
      api.editAutomationSafetyInputs(FRONT_GATE, {
        SafetyInputsCategories: [{ Category: 'wired', SafetyInputs: [{ Name, Position: 0 }] }],
      });
    const photocells = { name: 'Photocells', position: 0, enabled: 1, state: 0 };

    // The array must have exactly two inputs, and for the second only the position is checked.
    expect(await firstInput()).toMatchObject({ category: 'wired', safetyInputs: [photocells, { position: 1 }] });
    await rename('Driveway');
    expect((await firstInput()).safetyInputs[0].name).toBe('Driveway');
    await rename('');
    // Compares the whole record, so restoring the name must not have changed `enabled` or `state`
    // either.
    expect((await firstInput()).safetyInputs[0]).toEqual(photocells);
  });

  test('a category without settings does not hide the next one', async () => {
    // The first category has null in place of a list. It must come out as an empty list, and
    // reading must go on to the second.
    const categories = [
      { Category: 'empty', Settings: null },
      { Category: 'times', Settings: [{ Id: 20 }] },
    ];
    const answer = { Success: true, Data: { SettingsCategories: categories } };
    cloud.cloud.faults.answerNextWith('/settings', 200, JSON.stringify(answer));
    expect(await api.getAutomationParamsSettings(FRONT_GATE, 'en-EN')).toMatchObject({
      success: true,
      data: [
        { category: 'empty', settings: [] },
        { category: 'times', settings: [{ id: 20 }] },
      ],
    });
  });

  test('settings are written one by one, each with its own outcome', async () => {
    // Reads the pause anew at each call. The checks inside also make sure that asking for `times`
    // returns this category alone, so that index 0 is the right one.
    const pause = async () => {
      const { success, data } = await api.getAutomationParamsSettings(FRONT_GATE, 'en-EN', 'times');
      expect({ success, categories: data.map(({ category }) => category) }).toEqual({
        success: true,
        categories: ['times'],
      });
      return data[0].settings[0];
    };
    expect(await pause()).toMatchObject({
      id: 20,
      description: 'Pause',
      value: 300,
      controlItem: { type: 'slider', max: 1800, displayScale: 0.1 },
    });
    // The first value is accepted and the second refused, which gives both outcomes in a single
    // request.
    const values = [
      { Id: 20, Value: 450 },
      { Id: 30, Value: 101 },
    ];
    // The call as a whole succeeds although setting 30 was refused with code 126. Callers have to
    // look at the entry of each setting, where `errorCode` is null for those that were written.
    expect(await api.updateSettings(FRONT_GATE, { Settings: values })).toEqual({
      success: true,
      data: {
        Settings: [
          { id: 20, errorCode: null, responseCode: 0 },
          { id: 30, errorCode: 126, responseCode: 1 },
        ],
      },
      errorCode: 0,
      errorMessage: '',
    });
    // The refused setting did not undo the accepted one: the pause went from 300 to 450.
    expect((await pause()).value).toBe(450);
  });

  test('the password is verified, changed and removed, and not changed with a wrong one', async () => {
    const check = async (password?: string) => (await api.verifyAutomationPassword(GARDEN_GATE, password)).data;
    // Asking without a password tells whether one is set. While it is enabled, the answer is not
    // valid.
    expect(await check()).toEqual({ supported: true, enabled: true, valid: false });
    expect(await check('5823')).toMatchObject({ valid: true });

    // The second argument is the present password and the third the new one. The wrong first
    // password must leave the old one in force, which the next line depends on.
    expect((await api.updateAutomationPassword(GARDEN_GATE, '4321', '7')).success).toBe(false);
    expect((await api.updateAutomationPassword(GARDEN_GATE, '5823', '7')).success).toBe(true);
    // A password shorter than four digits is filled up with zeros on the left, so `7` and `0007`
    // are the same.
    expect(await check('0007')).toMatchObject({ valid: true });
    // Leaving out the new password removes the present one.
    expect((await api.updateAutomationPassword(GARDEN_GATE, '7')).success).toBe(true);
    // With no password set, `valid` is true even though none was given, so `enabled` must be read
    // along with it.
    expect(await check()).toEqual({ supported: true, enabled: false, valid: true });
    // Once the password is removed there is no present one to prove, hence undefined.
    expect((await api.updateAutomationPassword(GARDEN_GATE, undefined, '55')).success).toBe(true);
  });
});

describe('devices', () => {
  // Shared by the tests below, which add the gateway and the model or replace the site.
  const request = { Name: 'Side door', Description: 'Deliveries', SiteId: SITE, IconName: '' };
  const place = { ParentId: OFFICE_GATEWAY, RootId: OFFICE_GATEWAY };
  let log: jest.SpyInstance;
  beforeEach(() => {
    // Keeps the log of the creation out of the test output, while the spy still records it for the
    // check below.
    log = jest.spyOn(console, 'log').mockReturnValue();
  });
  afterEach(() => log.mockRestore());

  // The two kinds differ in `BvqItemId`: a board has a number, a virtual automation sends null.
  test.each([
    { kind: 'a board', body: { ...request, ...place, ModelId: 280, BvqItemId: 2 } },
    { kind: 'a virtual automation', body: { ...request, ...place, ModelId: 26, BvqItemId: null } },
  ])('are made, changed and deleted: $kind', async ({ body }) => {
    const { success, data: id } = await api.createConnectedAutomation(body);
    // The arguments are joined first, so the check does not depend on how the message is split
    // among them.
    expect(log.mock.lastCall?.join(' ')).toContain(
      `Create connected automation: rootId: 1011, parentId: 1011, modelId: ${body.ModelId}`,
    );
    expect(success).toBe(true);
    expect(await statusOf(id)).toMatchObject({ id, configured: 255 });

    const change = { Name: 'Back door', Description: '', IconName: null };
    // `data` is the identifier of the device itself, and `error` is an empty text after a success.
    expect(await api.modifyAutomation(id, change)).toEqual({ success: true, data: id, error: '' });
    expect(cloud.cloud.devices.find((device) => device.id === id)?.name).toBe('Back door');
    expect(await api.deleteDevice(id)).toEqual({ success: true, data: id, error: '' });
    // The cloud leaves unknown devices out of its answer, so the first state is undefined once the
    // device is gone.
    expect(await statusOf(id)).toBeUndefined();
  });

  test('are refused when the gateway is full', async () => {
    // The later properties replace the site from `request`, so that the device is meant for
    // gateway 1032, which has no room left.
    const full = { ...request, SiteId: 104, ParentId: 1032, RootId: 1032, ModelId: 210, BvqItemId: 1 };
    const { success, error } = await api.createConnectedAutomation(full);
    expect({ success, error }).toEqual({ success: false, error: 'The gateway takes no further automation' });
  });

  test('are deleted with everything connected below them, and their key codes are free again', async () => {
    await api.deleteDevice(OFFICE_GATEWAY);
    expect((await api.getRegistry('KC001011')).data.hasOwner).toBe(false);
    // Only the gateway was deleted, but the barrier and the lights below it must have disappeared
    // as well.
    expect((await api.getDevicesStatus([OFFICE_GATEWAY, OFFLINE_BARRIER, YARD_LIGHTS])).states).toEqual([]);
  });

  test('of other users cannot be deleted', async () => {
    // A second cloud with a world of its own, signed in as another user. The common `afterEach`
    // knows only `cloud`, so this one has to be stopped by the test.
    const stranger = await startTestCloud({ username: 'lena@example.com' });
    // `catch` keeps just the `error` of the rejection. If the deletion succeeded, its result would
    // fail the comparison below.
    const refusal = await createDevicesApi(stranger)
      .deleteDevice(FRONT_GATE)
      .catch(({ error }) => error);
    // Stopped before the checks, because a failing one would end the test and leave this cloud
    // running.
    await stranger.stop();
    expect(refusal).toMatchObject({ success: false, errorCode: 64 });
    // Looks into the stranger's own cloud, where the deletion was attempted. The devices of
    // `cloud` would prove nothing.
    expect(stranger.cloud.devices.some(({ id }) => id === FRONT_GATE)).toBe(true);
  });
});
