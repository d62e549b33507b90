/*
 * Exercises the calls for an entrance panel against a simulated cloud that is started for each
 * test: its lists, access rules, modules, tag reader and programming. Many checks change something
 * through the API and then read it back, or look directly into the simulated panel. Waiting is
 * done on the world's clock, which the tests move themselves. The last tables send sparse or
 * damaged answers to fix which calls fall back to defaults and which reject.
 */
import { FAILURES, startTestCloud, type TestCloud } from '../../simulator/testCloud';
import { VykModuleType } from '../domain/enumerations/accessControl';
import type { VykaRuleRequest } from '../domain/records/accessControl';
import { createVykaApi } from './vyka.api';

const MAIN_ENTRANCE = 1021;
/** This panel's list of contacts is full, and it has neither keypad nor reader. */
const SIDE_ENTRANCE = 1022;

let served: TestCloud;
let api: ReturnType<typeof createVykaApi>;
beforeEach(async () => {
  served = await startTestCloud();
  api = createVykaApi(served);
});
afterEach(async () => {
  await served.stop();
  expect(served.world.complaints).toEqual([]);
});

/**
 * Gives the simulated panel itself, so a test can prepare or check a state without going through
 * the API. It is looked up at each call, because beforeEach replaces the cloud.
 */
const panel = () => {
  const found = served.cloud.panels.get(MAIN_ENTRANCE);
  if (!found) throw new Error('The main entrance has no panel');
  return found;
};

const contact = (Name: string) => ({ Name, Description: '', Phone: '+4922855599', Actions: [1, 255] });
/**
 * The second parameter lets a test choose a code that is already taken; the default is one that
 * the panel accepts as new.
 */
const code = (Description: string, Code = '99887766') => ({ Description, Code, Actions: [1, 255] });
const unit = (Name: string) => ({ Name, Description: '', KeyboardCode: '77', Contacts: [] });
const tone = (Description: string) => ({ Description, Code: '5#', Action: 3 });
const timeslice = (Name: string) => ({
  Name,
  Type: 1,
  Flags: 1,
  Weekdays: 127,
  DtFrom: '2025-01-01T20:00',
  DtTo: '2025-01-01T22:00',
});
/**
 * Reads the panel's present time slices and puts all of them into the rule, so it needs a running
 * cloud and must be awaited.
 */
const rule = async (Name: string): Promise<VykaRuleRequest> => ({
  Name,
  Flags: 0,
  Timeslices: (await api.getTimeslices(MAIN_ENTRANCE)).data?.timeslices,
});

/**
 * The outcome without any further field. Tests compare with toEqual, so an unexpected id or
 * executed in the answer would fail.
 */
const accepted = { success: true, errorCode: 0, errorMessage: '' };

// Runs one life cycle over seven kinds of record whose methods, id types and answers differ. The
// rows hold functions because the table is built before beforeEach has set api. `added` is what
// the answer to adding has beyond the common fields.
test.each([
  {
    record: 'tone',
    added: {},
    add: (name: string) => api.addTone(MAIN_ENTRANCE, tone(name)),
    edit: (id: string, name: string) => api.editTone(MAIN_ENTRANCE, id, tone(name)),
    remove: (id: string) => api.deleteTone(MAIN_ENTRANCE, id),
    list: async () => (await api.getTonesDTMF(MAIN_ENTRANCE)).data?.dtmfTones,
  },
  {
    record: 'unit',
    added: { id: expect.stringMatching(/^[\da-f]{24}$/) },
    add: (name: string) => api.addUnit(MAIN_ENTRANCE, unit(name)),
    edit: (id: string, name: string) => api.editUnit(MAIN_ENTRANCE, id, unit(name)),
    remove: (id: string) => api.deleteUnit(MAIN_ENTRANCE, id),
    list: async () => (await api.getUnits(MAIN_ENTRANCE)).data?.units,
  },
  {
    record: 'contact',
    added: { executed: true },
    add: (name: string) => api.addContact(MAIN_ENTRANCE, contact(name)),
    edit: (id: string, name: string) => api.editContact(MAIN_ENTRANCE, id, contact(name)),
    remove: (id: string) => api.deleteContact(MAIN_ENTRANCE, id),
    list: async () => (await api.getContacts(MAIN_ENTRANCE)).data?.contacts,
  },
  {
    record: 'keypad code',
    added: {},
    add: (name: string) => api.addKeypad(MAIN_ENTRANCE, code(name)),
    edit: (id: string, name: string) => api.editKeypad(MAIN_ENTRANCE, id, code(name)),
    remove: (id: string) => api.deleteKeypad(MAIN_ENTRANCE, id),
    list: async () => (await api.getkeypads(MAIN_ENTRANCE)).data?.keypads,
  },
  {
    record: 'tag',
    added: { id: expect.stringMatching(/^[\da-f]{24}$/) },
    add: (name: string) => api.addTag(MAIN_ENTRANCE, code(name)),
    edit: (id: string, name: string) => api.editTag(MAIN_ENTRANCE, id, code(name)),
    remove: (id: string) => api.deleteTag(MAIN_ENTRANCE, id),
    list: async () => (await api.getTags(MAIN_ENTRANCE)).data?.tags,
  },
  {
    record: 'time slice',
    added: { id: expect.any(Number) },
    add: (name: string) => api.addTimeslice(MAIN_ENTRANCE, timeslice(name)),
    // The shared test handles ids as texts, but time slices and rules have numeric ones, so these
    // rows convert them back.
    edit: (id: string, name: string) => api.editTimeslice(MAIN_ENTRANCE, Number(id), timeslice(name)),
    remove: (id: string) => api.deleteTimeslice(MAIN_ENTRANCE, Number(id)),
    list: async () => (await api.getTimeslices(MAIN_ENTRANCE)).data?.timeslices,
  },
  {
    record: 'rule',
    added: { executed: true },
    add: async (name: string) => api.addAcRule(MAIN_ENTRANCE, await rule(name)),
    edit: async (id: string, name: string) => api.editAcRule(MAIN_ENTRANCE, Number(id), await rule(name)),
    remove: (id: string) => api.deleteAcRule(MAIN_ENTRANCE, Number(id)),
    list: async () => (await api.getAcRules(MAIN_ENTRANCE)).data?.rules,
  },
])('a $record is added, changed and removed', async ({ added, add, edit, remove, list }) => {
  type Listed = {
    ObjId?: string;
    objId?: string;
    Id?: number;
    Name?: string;
    Description?: string;
    description?: string;
  };
  // Brings the different spellings of the lists to one id and one name. Name has to be tried
  // first: a contact has the Description '', and `??` would accept that empty text as its name.
  const entries = async () => {
    const listed: Listed[] = (await list()) ?? [];
    return listed.map(({ ObjId, objId, Id, Name, Description, description }) => ({
      id: String(ObjId ?? objId ?? Id),
      name: Name ?? Description ?? description,
    }));
  };
  const before = await entries();
  expect(await add('Late shift')).toEqual({ ...accepted, ...added });
  // Some answers to adding have no id, so it is taken from the list, where the new record is
  // expected last.
  const { id } = (await entries()).at(-1) ?? { id: '' };
  expect(await edit(id, 'Night shift')).toEqual({ ...accepted, executed: true });
  // The same id in the same place shows that the edit changed the record and did not add a second
  // one.
  expect(await entries()).toEqual([...before, { id, name: 'Night shift' }]);
  expect(await remove(id)).toEqual({ ...accepted, executed: true });
  expect(await entries()).toEqual(before);
});

test('whole lists are deleted, and no unit or button refers to a deleted record', async () => {
  const { data: contacts } = await api.getContacts(MAIN_ENTRANCE);
  expect(contacts).toMatchObject({ counters: { current: 2, max: 500 }, paging: { totalCount: 2 } });
  expect(await api.deleteContacts(MAIN_ENTRANCE)).toMatchObject({ executed: true });
  // Both units still exist and have only lost their contacts, so this has to be checked before the
  // units are deleted.
  expect((await api.getUnits(MAIN_ENTRANCE)).data?.units).toMatchObject([{ Contacts: [] }, { Contacts: [] }]);

  // The methods are called detached from api, which works only as long as they do not use `this`.
  for (const empty of [api.deleteUnits, api.deleteKeypads, api.deleteTags]) {
    expect(await empty(MAIN_ENTRANCE)).toMatchObject({ executed: true });
  }
  expect(panel().lists).toMatchObject({ Contacts: [], Units: [], Keypads: [], Tags: [] });
  // A button without a record holds an id of 24 zeros. The list keeps its eight places, so the
  // positions of the buttons do not shift.
  expect((await api.getVYKAModules(MAIN_ENTRANCE)).data[1].config.Buttons).toEqual(Array(8).fill('0'.repeat(24)));
});

// These refusals resolve with success false and a reason in errorMessage; a caller that only
// catches errors would miss them.
test.each([
  {
    why: 'a name is taken',
    refuse: () => api.addContact(MAIN_ENTRANCE, contact('Caretaker')),
    by: 'VYKA_CONTACT_NAME_SAME',
  },
  {
    why: 'a tag is known',
    refuse: () => api.addTag(MAIN_ENTRANCE, code('New', '04A1B2C3D4')),
    by: 'VYKA_TAG_CODE_SAME',
  },
  { why: 'a rule is in use', refuse: () => api.deleteAcRule(MAIN_ENTRANCE, 1), by: 'VYKA_RULE_USED' },
  { why: 'the list is full', refuse: () => api.addContact(SIDE_ENTRANCE, contact('One more')), by: 'memory full' },
])('a change is refused when $why', async ({ refuse, by }) => {
  expect(await refuse()).toMatchObject({ success: false, errorMessage: by });
});

test('another user cannot read the panel', async () => {
  // The cloud from beforeEach must be stopped here, because afterEach stops only the one that
  // `served` holds at the end. The shared api still belongs to the old cloud, hence the new one
  // below.
  await served.stop();
  served = await startTestCloud({ username: 'otto@example.com' });
  await expect(createVykaApi(served).getkeypads(MAIN_ENTRANCE)).rejects.toMatchObject({ error: { errorCode: 64 } });
});

test('a rule applies to its given members, and a code that is edited without the rule loses it', async () => {
  const { data: found } = await api.getAcRule(MAIN_ENTRANCE, 1);
  expect(found).toMatchObject({ Name: 'Staff', Timeslices: [{ Name: 'Working hours' }, { Name: 'Christmas' }] });
  // Taken from the panel's own lists by position: the first two contacts and the first two keypad
  // codes.
  const [anna, caretaker] = panel().lists.Contacts;
  const [post, painter] = panel().lists.Keypads;
  expect((await api.getAcRuleTitles(MAIN_ENTRANCE, 1)).data).toEqual({
    contacts: [{ ObjId: caretaker.ObjId }],
    keypads: [{ ObjId: post.ObjId }, { ObjId: painter.ObjId }],
    tags: [],
  });

  // The lists replace the members and do not add to them: the caretaker and the painter are left
  // out here and so lose the rule.
  const members = { Contacts: [{ ObjId: String(anna.ObjId) }], Keypads: [{ ObjId: String(post.ObjId) }], Tags: [] };
  expect(await api.editAcRuleTitles(MAIN_ENTRANCE, 1, members)).toMatchObject({ executed: true });
  expect((await api.getContact(MAIN_ENTRANCE, String(anna.ObjId))).data).toMatchObject({ RuleId: 1 });
  expect((await api.getContact(MAIN_ENTRANCE, String(caretaker.ObjId))).data).not.toHaveProperty('RuleId');

  // The record from code() has no RuleId. An edit writes the whole record, so leaving the rule out
  // removes it, and the rule has no keypad code left.
  await api.editKeypad(MAIN_ENTRANCE, String(post.ObjId), code('Post', '0815'));
  expect((await api.getAcRuleTitles(MAIN_ENTRANCE, 1)).data.keypads).toEqual([]);
});

describe('modules', () => {
  // The order of the answer is the order of the modules, so their ids are enough to check a move.
  const order = async () => (await api.getVYKAModules(MAIN_ENTRANCE)).data.map(({ id }) => id);

  test('are added, moved, named, set and removed', async () => {
    const { data: display } = await api.addVYKAModule(MAIN_ENTRANCE, { Type: VykModuleType.VYK_MODULE_TYPE_VYKDY });
    // The 0 is there for the type only; a missing id would fail the next comparison.
    const id = display.id ?? 0;
    expect(await order()).toEqual([1, 2, 3, 4, 5, id]);
    // Each change is sent alone, and the checks below show that a later one keeps what an earlier
    // one has set.
    for (const change of [{ position: 2 }, { name: 'Hall' }, { config: { LcdLevel: 3, WelcomeMsg: ['Hello'] } }]) {
      expect(await api.editVYKAModule(MAIN_ENTRANCE, id, change)).toMatchObject({ success: true, executed: true });
    }
    // Positions count from 0: the new module moves from index 5 to index 2, behind modules 1 and
    // 2.
    expect(await order()).toEqual([1, 2, id, 3, 4, 5]);
    const { data: modules } = await api.getVYKAModules(MAIN_ENTRANCE);
    // LcdColor was never sent and reads as 0, so settings that are left out still appear.
    expect(modules[2]).toMatchObject({ name: 'Hall', config: { LcdLevel: 3, LcdColor: 0, WelcomeMsg: ['Hello'] } });
    expect(await api.deleteVYKAModule(MAIN_ENTRANCE, id)).toMatchObject({ executed: true });
    expect(await order()).toEqual([1, 2, 3, 4, 5]);
  });

  test('show only the settings that the app knows', async () => {
    // The empty place skips the second module.
    const [main, , keypad] = (await api.getVYKAModules(MAIN_ENTRANCE)).data;
    expect(main).toMatchObject({ fwVersion: '1.9.6', fwVersionLTE: '11.2.0' });
    expect(main.config).not.toHaveProperty('EnableLogSystem');
    // toEqual fixes the full set of settings, so a new one that is let through has to be added
    // here.
    expect(keypad.config).toEqual({ Buttons: [], WelcomeMsg: [], UseMode: 0, CodeLen: 6, LedLevel: 3 });
  });

  test('have settings by their kind', async () => {
    const { data } = await api.getModulesConfig();
    const [main] = data;
    expect(main.moduleType).toBe(VykModuleType.VYK_MODULE_TYPE_MAIN);
    // Settings are found by name, so their order in the answer does not matter.
    expect(main.listSettings.find(({ name }) => name === 'TLock')).toMatchObject({ type: 'int', displayScale: 0.1 });
    expect(main.listSettings.find(({ name }) => name === 'LedColor')?.values).toMatchObject([
      { label: '{White}', value: 0 },
      { label: '{Blue}', value: 1 },
    ]);
  });
});

test('an action can be the command of an automation', async () => {
  const { data } = await api.getActions(MAIN_ENTRANCE);
  expect(data?.at(-1)).toMatchObject({ id: 16, automationId: 1023, command: 2, tags: true });
});

describe('the reader', () => {
  /** Moves the world's clock on until the reader answers. */
  const soon = <Answer>(answer: Promise<Answer>) => {
    // Every 5 real milliseconds the world moves on by one second, so a wait of 20 seconds takes
    // about a tenth of a second. The interval is cleared on failure too; otherwise it would go on
    // moving the clock after the test.
    const hurry = setInterval(() => served.world.clock.advance(1000), 5);
    return answer.finally(() => clearInterval(hurry));
  };

  test('gives the code of a tag, or none when its time is up', async () => {
    // Only one tag is presented. The first call takes it, so the second waits its full 40 seconds
    // and gets the code null, which is still a success.
    panel().reader.tags.push('04D5E6F708');
    expect(await soon(api.startTagAcquire(MAIN_ENTRANCE))).toEqual({
      success: true,
      errorMessage: '',
      data: { aborted: false, code: '04D5E6F708', timeout: 20 },
    });
    const { data } = await soon(api.startTagAcquire(MAIN_ENTRANCE, { Timeout: 40 }));
    expect(data).toEqual({ aborted: false, code: null, timeout: 40 });
  });

  test('is stopped, even before it has started', async () => {
    // Not awaited, because the stop has to be sent while this request is open. The clock stands
    // still in this test, so only the stop can end the wait.
    const waiting = api.startTagAcquire(MAIN_ENTRANCE);
    expect(await api.stopTagAcquire(MAIN_ENTRANCE)).toMatchObject({ success: true, executed: true });
    expect((await waiting).data.aborted).toBe(true);
    // A stop without a running wait is remembered, and the next start ends at once as aborted.
    // Callers must expect this when the two requests overtake each other.
    await api.stopTagAcquire(MAIN_ENTRANCE);
    expect((await api.startTagAcquire(MAIN_ENTRANCE)).data.aborted).toBe(true);
  });

  // The request must outlive the reader's wait, or the client would give up before the answer
  // comes. The default of 20 seconds gives 25,000 ms, and 40 seconds give 45,000 ms.
  test('has a request time-out five seconds longer than its waiting time', async () => {
    const timeouts: (number | undefined)[] = [];
    // Only notes the time-out; the config has to be returned for the request to go on.
    served.client.interceptors.request.use((config) => {
      timeouts.push(config.timeout);
      return config;
    });
    // This panel has no reader, so the refusal comes at once and no clock needs to be moved.
    expect(await api.startTagAcquire(SIDE_ENTRANCE)).toMatchObject({ success: false });
    expect(await api.startTagAcquire(SIDE_ENTRANCE, { Timeout: 40 })).toMatchObject({ success: false });
    expect(timeouts).toEqual([25_000, 45_000]);
  });
});

describe('programming', () => {
  const hasChanges = async () => (await api.getChanges(MAIN_ENTRANCE)).data?.changes;
  // Null means that no task is running; a finished task is no longer found here, but still by its
  // id.
  const active = async () => (await api.getTasksActive(MAIN_ENTRANCE)).data;

  test('is a task after which no changes are pending', async () => {
    expect([await hasChanges(), await active()]).toEqual([false, null]);
    await api.addTag(MAIN_ENTRANCE, code('New'));
    expect(await hasChanges()).toBe(true);

    // The answer does not name the task it has started, so its id comes from the active task.
    expect(await api.writeConfig(MAIN_ENTRANCE)).toEqual(accepted);
    const { id = '', ...started } = (await active()) ?? {};
    expect(started).toMatchObject({ status: 'new', deviceId: MAIN_ENTRANCE, endedAt: null });
    // Programming takes at most 24 seconds of the world's clock, so 12 seconds are about half of
    // it.
    served.world.clock.advance(12_000);
    const halfway = await active();
    expect(halfway).toMatchObject({ id, status: 'running' });
    // With a precision of -1 the progress may differ from 50 by less than 5.
    expect(halfway?.progress).toBeCloseTo(50, -1);
    served.world.clock.advance(12_000);
    expect(await active()).toBeNull();
    expect((await api.getTaskStatus(MAIN_ENTRANCE, id)).data).toMatchObject({ status: 'done', progress: 100 });
    // Changes count as written only when the task is done.
    expect(await hasChanges()).toBe(false);
  });

  test('can be aborted, and the changes are still pending', async () => {
    // Marks a change as pending directly in the panel, without adding a record.
    panel().programming.noteChange();
    await api.writeConfig(MAIN_ENTRANCE);
    const { id = '' } = (await active()) ?? {};
    expect(await api.abortTasks(MAIN_ENTRANCE)).toEqual(accepted);
    // Aborting is not immediate: the task stays active in this state until the clock has moved on,
    // so the status has to be read again.
    expect(await active()).toMatchObject({ id, status: 'aborting' });
    served.world.clock.advance(5000);
    expect((await api.getTaskStatus(MAIN_ENTRANCE, id)).data).toMatchObject({ status: 'aborted' });
    expect(await hasChanges()).toBe(true);
  });
});

// These calls replace missing parts by defaults. With only { Current: 3 } in the answer, the
// counters become { current: 3, max: 0 } and the list is empty. A missing Success reads as false.
test.each([
  { what: 'a unit', body: {}, call: () => api.getUnit(MAIN_ENTRANCE, 'a'), read: { data: [] } },
  { what: 'a change', body: {}, call: () => api.deleteUnits(MAIN_ENTRANCE), read: { executed: false } },
  {
    what: 'a list of tones',
    body: { Data: { Counters: { Current: 3 } } },
    call: () => api.getTonesDTMF(MAIN_ENTRANCE),
    read: { success: false, errorMessage: '', data: { dtmfTones: [], counters: { current: 3, max: 0 } } },
  },
  {
    what: 'a task',
    body: { Data: {} },
    // An empty object is not the same as no task: it gives a task with empty fields, while no task
    // gives null.
    call: () => api.getTasksActive(MAIN_ENTRANCE),
    read: { success: false, data: { id: '', status: '', progress: 0, endedAt: null } },
  },
  {
    what: 'changes',
    body: { Data: {} },
    call: () => api.getChanges(MAIN_ENTRANCE),
    read: { success: false, data: { changes: false } },
  },
])('an answer with little data about $what is read', async ({ body, call, read }) => {
  served.cloud.faults.answerNextWith('/v1/vyka/', 200, JSON.stringify(body));
  expect(await call()).toMatchObject(read);
});

// These calls need Data and reject without it, even though the answer itself claims success. The
// error then carries success false.
test.each([
  { what: 'modules', call: () => api.getVYKAModules(MAIN_ENTRANCE) },
  { what: 'the settings of modules', call: () => api.getModulesConfig() },
  { what: 'actions', call: () => api.getActions(MAIN_ENTRANCE) },
  { what: 'rules', call: () => api.getAcRules(MAIN_ENTRANCE) },
  { what: 'the members of a rule', call: () => api.getAcRuleTitles(MAIN_ENTRANCE, 1) },
])('a request for $what fails when the answer has no data', async ({ call }) => {
  served.cloud.faults.answerNextWith('/v1/vyka/', 200, '{"Success":true}');
  await expect(call()).rejects.toMatchObject({ error: { success: false } });
});

test.each([
  { list: 'Actions', call: () => api.getTags(MAIN_ENTRANCE) },
  { list: 'Timeslices', call: () => api.getAcRules(MAIN_ENTRANCE) },
  { list: 'Buttons', call: () => api.getVYKAModules(MAIN_ENTRANCE) },
])('an answer whose $list are no list fails the request', async ({ list, call }) => {
  // Replaces the value of the named field by a text wherever it occurs in the answer, so the
  // transformer fails when it treats it as a list.
  served.cloud.faults.damageAnswers((name, value) => (name === list ? 'text' : value));
  await expect(call()).rejects.toMatchObject({ error: { success: false } });
  served.cloud.faults.damageAnswers();
});

// An empty body is treated differently from a body without Data, which rejects: the list is empty
// and success stays undefined, so a check for success still fails.
test('an answer without a body holds no modules, and is no success', async () => {
  served.cloud.faults.answerNextWith('/modules', 200);
  expect(await api.getVYKAModules(MAIN_ENTRANCE)).toEqual({ data: [] });
});

// The failure is set up for the path before the call, and each kind has to reach the caller as its
// own error.
test.each(FAILURES)('tags cannot be read when the request is $failure', async ({ cause, error }) => {
  cause(served, '/tags');
  await expect(api.getTags(MAIN_ENTRANCE)).rejects.toMatchObject({ error });
});
