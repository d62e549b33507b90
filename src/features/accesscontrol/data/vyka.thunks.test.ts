/*
 * Runs the access-control operations on a test phone with a simulated cloud and compares what an
 * operation returns, what the cloud then holds and what the store holds. Each test starts with a
 * new phone on which the main entrance is open. Tests prepare the cloud through its panel, its
 * faults and its clock, dispatch operations and read the result through the selectors. The order
 * of the calls often is the subject itself: an answer may arrive after a change or after another
 * gateway was opened.
 */
import { VykModuleType } from '../../../domain/enumerations/accessControl';
import type { VykaTimeslice } from '../../../domain/records/accessControl';
import { installationsAsync } from '../../../operations/installations';
import { startTestPhone, type TestPhone } from '../../../testing/testPhone';
import { firmwaresAsync } from '../../firmware';
import { vykaActions, vykaAsync, vykaSelectors } from '.';
import { isActive, taskInAborted, taskInAborting } from './programmingStatus';

const MAIN_ENTRANCE = 1021;
const SIDE_ENTRANCE = 1022;
const main = { gatewayId: MAIN_ENTRANCE };
const side = { gatewayId: SIDE_ENTRANCE };

let phone: TestPhone;
// The gateway has to be opened before anything is fetched, because the store ignores contacts that
// arrive for a gateway that is not open.
beforeEach(async () => {
  phone = await startTestPhone();
  phone.dispatch(vykaActions.openGateway(MAIN_ENTRANCE));
});
afterEach(() => phone.stop());

/**
 * Reads the state anew at each call. A result kept in a variable stays as it was, so tests can
 * compare it with a later one.
 */
const held = () => vykaSelectors.getCurrentState(phone.getState());
/**
 * Returns the cloud's own object, not a copy: tests change it to prepare an answer and read it to
 * see what an operation did. Throwing on a missing panel also spares the callers a check for
 * undefined.
 */
const panel = () => {
  const found = phone.cloud.panels.get(MAIN_ENTRANCE);
  if (!found) throw new Error('The main entrance has no panel');
  return found;
};

/**
 * Each of these builders puts its text into `Name` or `Description`, depending on the kind of
 * record. The shared test therefore looks for the text in the serialized record instead of in one
 * field.
 */
const unit = (Name: string) => ({ Name, Description: '', KeyboardCode: '77', Contacts: [] });
const contact = (Name: string) => ({ Name, Description: '', Phone: '+4922855599', Actions: [1, 255] });
const code = (Description: string) => ({ Description, Code: '99887766', Actions: [1, 255] });
const tone = (Description: string) => ({ Description, Code: '5#', Action: 3 });
const times = { DtFrom: '2025-01-01T20:00', DtTo: '2025-01-01T22:00' };
const timeslice = (Name: string) => ({ Name, Type: 1, Flags: 1, Weekdays: 127, ...times });
/**
 * Takes the time slices that the cloud has at the moment of the call, so it works only once the
 * phone has started, inside a test or a hook.
 */
const rule = (Name: string) => ({ Name, Flags: 0, Timeslices: panel().lists.Timeslices as VykaTimeslice[] });

// `kind` forms the names of the operations: Tone gives addTone, fetchTones, editTone and
// deleteTone. `list` is the key in the cloud, `entry` the one in the store, and `id` the argument
// that carries the identifier. `as const` keeps the literal types, without which the composed
// names would not be accepted as keys of `vykaAsync`.
test.each([
  { kind: 'Tone', list: 'DtmfTones', entry: 'dtmfTones', id: 'dtmftoneId', record: tone },
  { kind: 'Unit', list: 'Units', entry: 'unit', id: 'unitId', record: unit },
  { kind: 'Contact', list: 'Contacts', entry: 'contact', id: 'contactId', record: contact },
  { kind: 'Keypad', list: 'Keypads', entry: 'keypad', id: 'keypadId', record: code },
  { kind: 'Tag', list: 'Tags', entry: 'tag', id: 'tagId', record: code },
  { kind: 'Timeslice', list: 'Timeslices', entry: 'timeslice', id: 'timesliceId', record: timeslice },
  { kind: 'Rule', list: 'Rules', entry: 'rule', id: 'ruleId', record: rule },
] as const)(
  'a $kind is added, edited and deleted in the cloud, and the store has the same entries and count',
  async (row) => {
    const { kind, list, entry, id, record } = row;
    /** The cast is needed because the operations take different arguments. */
    const run = (operation: unknown, argument?: object) =>
      phone.outcomeOf((operation as typeof vykaAsync.fetchTones)({ ...main, ...argument }));
    // Time slices are the one kind whose operation does not follow the `add` pattern.
    const add = kind === 'Timeslice' ? vykaAsync.createTimeslice : vykaAsync[`add${kind}`];
    const inCloud = () => panel().lists[list];

    // The cloud appends new records, so the old length is the index of the new one: after two
    // contacts, it is at index 2. The identifier is read there because adding returns it only for
    // units and tags. Records without an `ObjId` are addressed by `Id`.
    const before = inCloud().length;
    const added = await run(add, { body: record('Late shift') });
    const identifier = inCloud()[before].ObjId ?? inCloud()[before].Id;
    expect(added).toBe(kind === 'Unit' || kind === 'Tag' ? identifier : undefined);

    await run(vykaAsync[`fetch${kind}s`]);
    expect(await run(vykaAsync[`edit${kind}`], { [id]: identifier, body: record('Night shift') })).toBeUndefined();
    // The store has the accepted change before the list is fetched again.
    expect(JSON.stringify(held()[entry].data[before])).toContain('Night shift');
    await run(vykaAsync[`fetch${kind}s`]);
    // `rest` is everything in the entry except the records. Tones have counters but no paging, so
    // paging is expected of the other kinds only.
    const { data, ...rest } = held()[entry];
    expect(JSON.stringify(data[before])).toContain('Night shift');
    expect(rest).toMatchObject({
      loader: false,
      counters: { current: before + 1, max: panel().places[list] },
      ...(kind !== 'Tone' && { paging: { totalCount: before + 1, totalPages: 1 } }),
    });

    // No fetch follows, so the deletion itself has to take the record out of the store and lower
    // the count.
    expect(await run(vykaAsync[`delete${kind}`], { [id]: identifier })).toBe(kind === 'Rule' ? identifier : undefined);
    expect(inCloud()).toHaveLength(before);
    expect(held()[entry].data).toHaveLength(before);
    expect(held()[entry].counters?.current).toBe(before);
  },
);

test('deleting a unit without an identifier is refused, because the cloud would delete all units', async () => {
  // Drops the requests recorded so far. Only then does an empty list at the end prove that the
  // refused deletion sent nothing.
  phone.sent.length = 0;
  expect(await phone.outcomeOf(vykaAsync.deleteUnit({ ...main, unitId: '' }))).toEqual({ message: 'NO DATA' });
  expect(phone.sent).toEqual([]);
});

test('modules are added, edited and deleted, and their settings depend on their type', async () => {
  const { VYK_MODULE_TYPE_VYKDY: type, VYK_MODULE_TYPE_VYKBFVS: withoutSettings } = VykModuleType;
  await phone.dispatch(vykaAsync.addModule({ ...main, type })).unwrap();
  const moduleId = panel().modules.at(-1)?.Id ?? 0;
  await phone.dispatch(vykaAsync.fetchModules(main)).unwrap();
  // Needs no gateway, because the schemas belong to the types of module. A type without settings
  // yields an empty array below, not undefined.
  await phone.dispatch(vykaAsync.fetchModulesConfig()).unwrap();
  // The store has the accepted change, and later the deletion, before the modules are fetched again.
  await phone.dispatch(vykaAsync.editModule({ ...main, moduleId, body: { name: 'Hall' } })).unwrap();

  const { getModuleById, getModuleConfigByType } = vykaSelectors.module;
  expect(getModuleById(phone.getState(), moduleId)).toMatchObject({ name: 'Hall', type });
  expect(getModuleConfigByType(phone.getState(), type)[0]).toMatchObject({ name: 'Lang', type: 'intset' });
  expect(getModuleConfigByType(phone.getState(), withoutSettings)).toEqual([]);

  await phone.dispatch(vykaAsync.deleteModule({ ...main, moduleId })).unwrap();
  expect(panel().modules.map(({ Id }) => Id)).not.toContain(moduleId);
  expect(getModuleById(phone.getState(), moduleId)).toBeUndefined();
});

test('a list is outdated after a change until it is fetched again, even if an older fetch is answered last', async () => {
  const isCurrent = () => held().unit.isCurrent;
  const [{ ObjId: contactId = '' }] = panel().lists.Contacts;
  await phone.dispatch(vykaAsync.fetchUnits(main)).unwrap();
  expect(isCurrent()).toBe(true);
  phone.cloud.faults.delayAnswerTo('/units', 1000);
  // Deliberately not awaited: the fetch has to start before the deletion and be answered after it.
  // Its answer may then predate the change, so its success must not mark the units as current.
  const older = phone.dispatch(vykaAsync.fetchUnits(main));
  // A deleted contact leaves the call lists of the units, too.
  await phone.dispatch(vykaAsync.deleteContact({ ...main, contactId })).unwrap();
  // The delayed answer waits for the cloud's clock, so a real timer moves that clock while the
  // test awaits the fetch.
  const hurry = setInterval(() => phone.cloud.clock.advance(1000), 5);
  await older.unwrap();
  // A timer left running would go on into the next tests and move the clock of their phone, since
  // it reads `phone` at each tick.
  clearInterval(hurry);
  expect(isCurrent()).toBe(false);
  await phone.dispatch(vykaAsync.fetchUnits(main)).unwrap();
  expect(isCurrent()).toBe(true);
});

describe('an answer for a gateway that is not open', () => {
  test('does not change the contacts in the store, even if it arrives late or is an error', async () => {
    // The delay has to be set before the fetch, so that the gateway can be switched while its
    // answer is still pending.
    phone.cloud.faults.delayNext('/1021/contacts', 1000);
    const late = phone.dispatch(vykaAsync.fetchContacts(main));
    phone.dispatch(vykaActions.openGateway(SIDE_ENTRANCE));
    await phone.dispatch(vykaAsync.fetchContacts(side)).unwrap();
    // Kept for the identity check at the end. That the state is still this very object shows that
    // neither the late answer nor the refusal touched it, not even its loader or error.
    const ofSide = held();
    expect(ofSide.contact.data).toMatchObject([{ Name: 'Jonas Falk' }, { Name: 'Night porter' }]);

    const hurry = setInterval(() => phone.cloud.clock.advance(1000), 5);
    // The caller still receives the late contacts; only the store ignores them.
    expect((await late.unwrap())?.contacts).toMatchObject([{ Name: 'Anna Weber' }, { Name: 'Caretaker' }]);
    clearInterval(hurry);
    phone.cloud.faults.refuseNext('/1021/contacts', 53);
    // Not unwrapped, because the refusal would then throw and end the test.
    await phone.dispatch(vykaAsync.fetchContacts(main));
    expect(held()).toBe(ofSide);
  });

  test('does not change the firmware updates in the store', async () => {
    const fetchUpdates = (deviceId: number) =>
      phone.dispatch(firmwaresAsync.fetchFwUpdateAvailability({ deviceId })).unwrap();
    // The side entrance is not open here, so its versions must not show up in the list. Those of
    // the main entrance are then stored as the very array that the operation returned.
    await fetchUpdates(SIDE_ENTRANCE);
    expect(vykaSelectors.versionUpdate.getVersionUpdateList(phone.getState())).toEqual([]);
    const { versions } = await fetchUpdates(MAIN_ENTRANCE);
    expect(versions).not.toEqual([]);
    expect(vykaSelectors.versionUpdate.getVersionUpdateList(phone.getState())).toBe(versions);
  });
});

describe('the rules', () => {
  const fetchRules = () => phone.dispatch(vykaAsync.fetchRules(main)).unwrap();
  // Runs after the outer hook, so the phone exists and the main entrance is open. Each test starts
  // with Staff at index 0 and Cleaners at index 1, both in the cloud and in the store.
  beforeEach(async () => {
    await phone.dispatch(vykaAsync.addRule({ ...main, body: rule('Cleaners') })).unwrap();
    await fetchRules();
  });

  test('stay the same objects in the store until they change, while their counters are always updated', async () => {
    const { data } = held().rule;
    // Changes nothing but the number of places, so the next answer has the same rules with another
    // counter. The array must then stay identical, while `max` becomes 30.
    panel().places.Rules = 30;
    await fetchRules();
    expect(held().rule.data).toBe(data);
    expect(held().rule.counters).toEqual({ current: 2, max: 30 });

    await phone.dispatch(vykaAsync.editRule({ ...main, ruleId: data[1].Id, body: rule('Cleaning') })).unwrap();
    await fetchRules();
    expect(held().rule.data).toMatchObject([{ Name: 'Staff' }, { Name: 'Cleaning' }]);
  });

  test('are updated in the list when fetched singly, but not added to it', async () => {
    const [staff, cleaners] = held().rule.data;
    // This is the cloud's own keypad record, so its `RuleId` can be checked after the operation
    // without fetching the keypads.
    const [post] = panel().lists.Keypads;
    const body = { Contacts: [], Keypads: [{ ObjId: String(post.ObjId) }], Tags: [] };
    await phone.dispatch(vykaAsync.editRuleTitles({ ...main, ruleId: cleaners.Id, body })).unwrap();
    expect(post.RuleId).toBe(cleaners.Id);

    await phone.dispatch(vykaAsync.editRule({ ...main, ruleId: staff.Id, body: rule('Everybody') })).unwrap();
    await phone.dispatch(vykaAsync.fetchRule({ ...main, ruleId: staff.Id })).unwrap();
    expect(held().rule.data).toEqual([{ ...staff, Name: 'Everybody' }, cleaners]);

    await phone.dispatch(vykaAsync.addRule({ ...main, body: rule('Unseen') })).unwrap();
    // The new rule is the third in the cloud, hence index 2, but the store's list still has two
    // because it was not fetched again. A single fetch replaces a rule that is in the list and
    // appends none.
    await phone.dispatch(vykaAsync.fetchRule({ ...main, ruleId: panel().lists.Rules[2].Id ?? 0 })).unwrap();
    expect(held().rule.data).toHaveLength(2);
  });

  test('are removed from the list and its count when deleted, and kept when the cloud refuses', async () => {
    const [staff, cleaners] = held().rule.data;
    await phone.dispatch(vykaAsync.deleteRule({ ...main, ruleId: cleaners.Id })).unwrap();
    // The count falls from 2 to 1 without a fetch, while the number of places stays 20.
    expect(held().rule).toMatchObject({ data: [staff], counters: { current: 1, max: 20 } });

    expect(await phone.outcomeOf(vykaAsync.deleteRule({ ...main, ruleId: staff.Id }))).toEqual({
      message: 'VYKA_RULE_USED',
    });
    // A refused deletion leaves the rule in the list, ends the loader and keeps the error until a
    // fetch succeeds.
    expect(held().rule).toMatchObject({ data: [staff], loader: false, error: { message: 'VYKA_RULE_USED' } });
    await fetchRules();
    expect(held().rule.error).toBeUndefined();
  });
});

// `hasToBeDone` marks operations that also fail when the answer reports success but carries an
// error: editUnit rejects both answers, addContact only the first. `code` is given where the
// rejection passes on the error code besides the message. Identifiers such as 'a' need not exist,
// since the prepared answer takes the place of the cloud's own.
test.each([
  { name: 'editUnit', run: () => vykaAsync.editUnit({ ...main, unitId: 'a', body: unit('A') }), hasToBeDone: true },
  { name: 'deleteUnits', run: () => vykaAsync.deleteUnits(main), hasToBeDone: true },
  { name: 'deleteTags', run: () => vykaAsync.deleteTags(main), hasToBeDone: true },
  { name: 'stopTagAcquire', run: () => vykaAsync.stopTagAcquire(main), hasToBeDone: true },
  {
    name: 'deleteTimeslice',
    run: () => vykaAsync.deleteTimeslice({ ...main, timesliceId: 1 }),
    hasToBeDone: true,
    code: 66,
  },
  { name: 'createTimeslice', run: () => vykaAsync.createTimeslice({ ...main, body: timeslice('A') }), code: 66 },
  { name: 'addTag', run: () => vykaAsync.addTag({ ...main, body: code('A') }), code: 66 },
  { name: 'addContact', run: () => vykaAsync.addContact({ ...main, body: contact('A') }) },
  { name: 'deleteContacts', run: () => vykaAsync.deleteContacts(main) },
  { name: 'deleteKeypads', run: () => vykaAsync.deleteKeypads(main) },
])('$name fails when refused, some operations also when not executed', async ({ run, hasToBeDone, ...refusal }) => {
  const runAnswered = (Success: boolean) => {
    const answer = { Success, ErrorMessage: 'not now', ErrorCode: 66 };
    // The HTTP status is 200 in both cases, so the operation can learn of the refusal from the
    // body only.
    phone.cloud.faults.answerNextWith('/1021/', 200, JSON.stringify(answer));
    return phone.outcomeOf(run());
  };
  // `refusal` holds what a row has besides `run` and `hasToBeDone`, so `code` is missing from
  // some. It is then undefined, which `toEqual` treats like an absent property.
  const rejection = { message: 'not now', code: 'code' in refusal ? refusal.code : undefined };
  expect(await runAnswered(false)).toEqual(rejection);
  expect(await runAnswered(true)).toEqual(hasToBeDone ? rejection : undefined);
});

describe('an action that is the command of an automation', () => {
  // The cloud's own text, shown as long as the phone does not know automation 1023 or cannot get
  // its commands.
  const AS_SENT = 'Device 1023, command 2';
  const description = async () => {
    const actions = await phone.dispatch(vykaAsync.fetchActions(main)).unwrap();
    return actions.find(({ automationId }) => automationId)?.description;
  };

  test('is described by the automation and its command once the automation is known', async () => {
    expect(await description()).toBe(AS_SENT);
    await phone.dispatch(installationsAsync.fetchInstallations(true)).unwrap();
    // Leaves only the requests of the next fetch, to show that the better description costs one
    // more request, for the commands of that automation.
    phone.sent.length = 0;
    expect(await description()).toBe('Underground car park - Open');
    expect(phone.sent).toEqual(['get v1/vyka/1021/actions', 'get /automations/1023/commands?language=en-EN']);
  });

  test('keeps the description of the cloud if the commands cannot be fetched', async () => {
    await phone.dispatch(installationsAsync.fetchInstallations(true)).unwrap();
    // Refused twice, the second time with status 400 and another message. Neither may fail the
    // fetch of the actions, as the commands only improve a description.
    phone.cloud.faults.refuseNext('/commands', 53);
    expect(await description()).toBe(AS_SENT);
    phone.cloud.faults.refuseNext('/commands', 53, 'invalid parameter', 400);
    expect(await description()).toBe(AS_SENT);
    const { data } = held().actions;

    // A refusal of the actions themselves does fail the operation. The list fetched before stays
    // in the store, but is no longer current.
    phone.cloud.faults.refuseNext('/actions', 53, 'invalid parameter', 400);
    const refusal = { message: 'invalid parameter', code: 53 };
    expect(await phone.outcomeOf(vykaAsync.fetchActions(main))).toEqual(refusal);
    expect(held().actions).toEqual({ data, loader: false, error: refusal, isCurrent: false });
  });
});

test('each kind of record offers only its own actions, and a tone shows the action that it runs', async () => {
  // Has to be in the cloud before the tones are fetched. Its action 255 resolves to no action, so
  // the tone appears below with undefined.
  panel().lists.DtmfTones.push({ ObjId: 'f'.repeat(24), Description: 'Idle', Code: '8#', Action: 255 });
  await phone.dispatch(vykaAsync.fetchActions(main)).unwrap();
  await phone.dispatch(vykaAsync.fetchTones(main)).unwrap();
  const state = phone.getState();
  const ids = (records: { id: number }[]) => records.map(({ id }) => id);

  const { getDtmfToneActions, getFilteredActions } = vykaSelectors.action;
  expect(ids(getFilteredActions(state, 'contacts'))).toEqual([255, 1, 2, 16]);
  // The last argument leaves out 255; the other actions keep their order.
  expect(ids(getFilteredActions(state, 'contacts', true))).toEqual([1, 2, 16]);
  expect(ids(getDtmfToneActions(state))).toEqual([1, 2, 3, 4, 16]);

  const { getToneActions, getToneList } = vykaSelectors.tone;
  expect(getToneActions(state).map(({ code, action }) => [code, action?.id])).toEqual([
    ['1#', 1],
    ['9#', 4],
    ['7#', 16],
    ['8#', undefined],
  ]);
  // Without the argument all four tones are returned; true and false split them into two and two.
  expect([undefined, true, false].map((fixed) => getToneList(state, fixed).length)).toEqual([4, 2, 2]);
});

test('reading a tag returns its code, or that the reading was aborted', async () => {
  // This tag serves the first reading. The second finds none and waits until it is stopped.
  panel().reader.tags.push('04D5E6F708');
  const read = () => phone.dispatch(vykaAsync.startTagAcquire({ ...main, body: { Timeout: 30 } })).unwrap();
  const hurry = setInterval(() => phone.cloud.clock.advance(1000), 5);
  expect(await read()).toEqual({ aborted: false, code: '04D5E6F708', timeout: 30 });
  // The clock is no longer driven during the second reading, so that the stop ends it and not its
  // timeout.
  clearInterval(hurry);
  // Awaiting the reading here would block the test, because the stop that ends it comes
  // afterwards.
  const waiting = read();
  await phone.dispatch(vykaAsync.stopTagAcquire(main)).unwrap();
  expect(await waiting).toMatchObject({ aborted: true });
});

test('an aborted programming task stays active until it has ended', async () => {
  const { getChanges } = vykaSelectors.changes;
  // Fetches the active task and the pending changes together, so `getChanges` is up to date after
  // each look, too.
  const look = async () => {
    await phone.dispatch(vykaAsync.fetchTasksActive(main)).unwrap();
    await phone.dispatch(vykaAsync.fetchChanges(main)).unwrap();
    return vykaSelectors.taskActive.getTasksActiveList(phone.getState());
  };
  panel().programming.noteChange();
  expect(await look()).toBeNull();
  expect(getChanges(phone.getState())).toBe(true);

  await phone.dispatch(vykaAsync.writeConfig(main)).unwrap();
  await phone.dispatch(vykaAsync.abortTasks(main)).unwrap();
  const task = await look();
  // Right after the abort the task is still ending: it counts as aborting and as active at once.
  expect(taskInAborting(task?.status ?? '')).toBe(true);
  expect(isActive(task?.status ?? '')).toBe(true);

  phone.cloud.clock.advance(5000);
  expect(await look()).toBeNull();
  // An ended task is no longer reported as active, so its final status has to be fetched with the
  // identifier kept from the earlier look.
  await phone.dispatch(vykaAsync.fetchTaskStatus({ ...main, taskId: task?.id ?? '' })).unwrap();
  const { status = '' } = vykaSelectors.taskStatus.getTaskStatus(phone.getState()) ?? {};
  expect([taskInAborted(status), isActive(status)]).toEqual([true, false]);
});
