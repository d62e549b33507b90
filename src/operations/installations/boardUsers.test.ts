import type { Automation } from '../../../simulator/cloud/access';
import { holdButton } from '../../../simulator/radio';
import { devicesApi } from '../../api';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { Transmitter } from '../../domain/records/boardUsers';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync } from '.';

const {
  acquireLocalTransmitter,
  createTransmitter,
  createTransmitterGroup,
  deleteAllTransmitters,
  deleteTransmitter,
  editTransmitter,
  editTransmitterGroup,
  fetchTransmitterInfo,
  getBoardusers,
  importBoardusersList,
} = installationsAsync;

const FRONT_GATE = 1002;
const GARAGE_DOOR = 1003;
const YARD_CONTROL = 1015;

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
});
afterEach(() => phone.stop());

const inCloud = (automationId: number) =>
  (phone.cloud.devices.find(({ id }) => id === automationId) as Automation).board.boardUsers;
const held = (automationId: number) => installationsSelectors.getTransmitters(phone.getState(), automationId);
const read = (automationId: number) => phone.dispatch(getBoardusers({ automationId, data: [] })).unwrap();

const POSTMAN: Transmitter = { code: '000000000001020304', type: 4, mode: 9 };

test('a board user is added, changed and deleted, in the cloud and in the store', async () => {
  await read(GARAGE_DOOR);
  const { data: added } = await phone
    .dispatch(createTransmitter({ automationId: GARAGE_DOOR, data: POSTMAN }))
    .unwrap();
  expect(inCloud(GARAGE_DOOR)[2]).toMatchObject({ Code: POSTMAN.code, Mode: 9, Name: '', State: 170, Position: 2 });

  const change = { ...added, automationId: GARAGE_DOOR, code: added.code?.toLowerCase(), name: 'Postman' };
  await phone.dispatch(editTransmitter(change)).unwrap();
  expect(inCloud(GARAGE_DOOR)[2]).toMatchObject({ Code: POSTMAN.code, Name: 'Postman' });
  expect(held(GARAGE_DOOR).map(({ name }) => name)).toEqual(['Otto', 'Postman']);
  expect(installationsSelectors.getSelectedTransmitter(phone.getState())).toMatchObject({
    automationId: GARAGE_DOOR,
    name: 'Postman',
  });

  const [otto] = held(GARAGE_DOOR);
  expect(otto.position).toBe(0);
  await phone.dispatch(deleteTransmitter(otto)).unwrap();
  expect(held(GARAGE_DOOR).map(({ name }) => name)).toEqual(['Postman']);
  expect(inCloud(GARAGE_DOOR).map(({ Name }) => Name)).toEqual(['', 'Postman']);
});

test('a new board user is sent without its missing commands, and an edited one with null for each', async () => {
  const requests = [jest.spyOn(devicesApi, 'createTransmitter'), jest.spyOn(devicesApi, 'editTransmitter')];
  const { data } = await phone
    .dispatch(createTransmitter({ automationId: YARD_CONTROL, data: { ...POSTMAN, autom1Cmd: 256 } }))
    .unwrap();
  await phone.dispatch(editTransmitter({ ...data, automationId: YARD_CONTROL, autom2Cmd: undefined })).unwrap();
  const [created, edited] = requests.map((request) => JSON.parse(JSON.stringify(request.mock.lastCall?.[1])));
  for (const request of requests) request.mockRestore();
  expect(created).toMatchObject({ Autom1Cmd: 256 });
  expect(created).not.toHaveProperty('Autom2Cmd');
  expect(edited).toMatchObject({ Autom1Cmd: 256, Autom2Cmd: null });
});

test('all board users of an automation are deleted at once, except those of Lestra in the cloud', async () => {
  await read(YARD_CONTROL);
  expect(await phone.dispatch(deleteAllTransmitters({ automationId: YARD_CONTROL })).unwrap()).toBe(YARD_CONTROL);
  expect(held(YARD_CONTROL)).toEqual([]);
  expect(inCloud(YARD_CONTROL).map(({ Name }) => Name)).toEqual(['Fire brigade']);
});

test('a board user without a position is not deleted, and without an automation nothing is sent', async () => {
  const message = 'Position of boarduser cannot be undefined or < 0';
  for (const place of ['online', 'on a pocket device'] as const) {
    phone.goTo(place);
    for (const position of [undefined, -1]) {
      const nowhere = { ...POSTMAN, automationId: GARAGE_DOOR, position };
      expect(await phone.outcomeOf(deleteTransmitter(nowhere))).toEqual({ message, code: 400 });
    }
  }
  phone.goTo('online');
  expect(await phone.dispatch(deleteTransmitter({ ...POSTMAN, position: 0 })).unwrap()).toBeUndefined();
  expect(await phone.dispatch(editTransmitter(POSTMAN)).unwrap()).toBeUndefined();
  expect(phone.sent).toEqual([]);
});

const connectOnSite = (automationId: number) => {
  phone.hold({ id: 201, name: 'Schmitz Farm', isLocal: true, devices: [{ id: automationId }] });
  phone.goTo('on a pocket device');
  phone.connect(automationId);
};

test('on site a board user without a function is refused before the board is asked', async () => {
  connectOnSite(GARAGE_DOOR);
  const change = { ...POSTMAN, automationId: GARAGE_DOOR, name: 'Postman', position: 0 };
  expect(await phone.outcomeOf(editTransmitter({ ...change, mode: 0 }))).toEqual({ message: 'NO DATA' });
  expect(await phone.outcomeOf(editTransmitter(change))).toMatchObject({ code: 120 });
});

test('a board user whose code is missing in the answer has not been added', async () => {
  const before = held(GARAGE_DOOR);
  phone.cloud.faults.answerNextWith('/boardusers', 200, '{"Success":true}');
  const addition = createTransmitter({ automationId: GARAGE_DOOR, data: POSTMAN });
  expect(await phone.outcomeOf(addition)).toMatchObject({ message: 'INCOMPLETE ANSWER' });
  expect(held(GARAGE_DOOR)).toEqual(before);
});

describe('an acquisition', () => {
  const acquire = async () => {
    const { data: info } = await phone.dispatch(fetchTransmitterInfo(GARAGE_DOOR)).unwrap();
    return phone.outcomeOf(acquireLocalTransmitter({ automationId: GARAGE_DOOR, info }));
  };

  test('gives the learned remote control the first function that the board offers', async () => {
    holdButton(phone.boardOf(GARAGE_DOOR));
    const learned = { code: '00000000009C3F51E2', position: 2, type: 64, mode: 9 };
    expect(await acquire()).toMatchObject({ automationId: GARAGE_DOOR, data: learned });
    expect(held(GARAGE_DOOR)).toMatchObject([learned]);
    expect(installationsSelectors.getAddAccessory(phone.getState()).accessory).toMatchObject(learned);
  });

  test('of a code that is already stored fails with the position of its board user, as a creation does', async () => {
    const [{ Code: code, Type: type }] = inCloud(GARAGE_DOOR);
    const refusal = { message: 'code already stored', code: 132, position: 0, type };
    holdButton(phone.boardOf(GARAGE_DOOR), { Type: type, Code: code });
    expect(await acquire()).toEqual(refusal);
    const again = createTransmitter({ automationId: GARAGE_DOOR, data: { code, type, mode: 9 } });
    expect(await phone.outcomeOf(again)).toEqual(refusal);
  });
});

test('a board user that is added right after an automation is created goes to that automation', async () => {
  phone.dispatch({
    type: installationsAsync.createConnectedAutomation.fulfilled.type,
    payload: { automationId: FRONT_GATE },
  });
  const { automationId } = await phone.dispatch(createTransmitter({ automationId: 5, data: POSTMAN })).unwrap();
  expect(automationId).toBe(5);
  expect(inCloud(FRONT_GATE).map(({ Code }) => Code)).toContain(POSTMAN.code);
});

describe('a group', () => {
  const namesInCloud = () => inCloud(FRONT_GATE).map(({ GroupName }) => GroupName);
  const edit = (name: string, payloadNewGroup?: Parameters<typeof editTransmitterGroup>[0]['payloadNewGroup']) =>
    editTransmitterGroup({ automationId: FRONT_GATE, info: { name, typeDescription: 'VEX42MOJ' }, payloadNewGroup });
  const ROLLING = { type: 64, typeDescription: 'VEX44DWL', code: '01000000005C1E07A3' };
  const UNNAMED = 'Unnamed remote control';
  const FIXED = { type: 128, typeDescription: 'VEX42MOJ', code: '00000000007d20b413' };

  test.each([
    { label: 'rolling', accessory: ROLLING, groupName: 'Otto', CodeBase: '000000005C1E07A3', GroupName: 'Otto' },
    { label: 'fixed', accessory: FIXED, groupName: undefined, CodeBase: '000000007D20B410', GroupName: UNNAMED },
  ])('is made of a remote control with $label codes', async ({ accessory, groupName, CodeBase, GroupName }) => {
    const request = jest.spyOn(devicesApi, 'createTransmitterGroup');
    await read(FRONT_GATE);
    phone.dispatch(installationsActions.setAccessoryData(accessory));
    await phone.dispatch(createTransmitterGroup({ automationId: FRONT_GATE, groupName })).unwrap();

    const { type: Type, typeDescription: TypeDescription } = accessory;
    expect(request).toHaveBeenLastCalledWith(FRONT_GATE, { CodeBase, GroupName, Type, TypeDescription });
    request.mockRestore();
    expect(held(FRONT_GATE).filter((transmitter) => transmitter.groupName === GroupName)).toHaveLength(2);
    expect(namesInCloud().filter((name) => name === GroupName)).toHaveLength(2);
  });

  test('that is selected is renamed, even when the data of another group are given', async () => {
    await read(FRONT_GATE);
    phone.dispatch(
      installationsActions.setSelectedTransmitterGroup({
        name: 'Neighbours',
        codeBase: '000000007d20b410',
        items: [],
        type: 128,
      }),
    );
    const other = { CodeBase: '000000005C1E07A3', GroupName: 'Other', Type: 64 };
    await phone.dispatch(edit('Next door', other)).unwrap();
    expect(held(FRONT_GATE).map(({ groupName }) => groupName ?? '')).toEqual(namesInCloud());
    expect(namesInCloud().slice(0, 4)).toEqual(['Otto Brandt', 'Otto Brandt', 'Next door', 'Next door']);
  });

  test('that is created on site is only in the store, and its installation is marked for upload', async () => {
    await read(FRONT_GATE);
    phone.dispatch(installationsActions.setAccessoryData(FIXED));
    connectOnSite(FRONT_GATE);
    phone.sent.length = 0;
    await phone.dispatch(createTransmitterGroup({ automationId: FRONT_GATE, groupName: 'Next door' })).unwrap();
    expect(held(FRONT_GATE).slice(2, 4)).toMatchObject([{ groupName: 'Next door' }, { groupName: 'Next door' }]);
    expect(phone.held(201)?.editedOffline).toBe(true);
    expect(phone.sent).toEqual([]);
  });

  test('is not created without the type of its remote control, nor renamed when none is selected', async () => {
    phone.dispatch(installationsActions.setAccessoryData({ ...FIXED, typeDescription: '' }));
    expect(await phone.outcomeOf(createTransmitterGroup({ automationId: FRONT_GATE }))).toEqual({ message: 'NO DATA' });
    phone.dispatch(installationsActions.setReadOnlyMode(true));
    expect(await phone.outcomeOf(edit('Next door'))).toEqual({ message: 'GROUP IS UNDEFINED', code: 0 });
    expect(phone.sent).toEqual([]);
  });
});

test('a list of board users in the cloud is imported by a task', async () => {
  const task = await phone
    .dispatch(importBoardusersList({ automationId: GARAGE_DOOR, buList: { id: 602 }, userId: 2 }))
    .unwrap();
  expect(phone.cloud.tasks).toContainEqual(expect.objectContaining({ id: task, deviceId: GARAGE_DOOR }));
  expect(phone.getState().installations.importBuList.taskImportId).toBe(task);
});
