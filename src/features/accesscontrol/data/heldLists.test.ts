/*
 * Runs the access-control operations against a simulated cloud and checks that a list which counts
 * as current equals what the cloud holds. `CHANGES` has an entry for each `Change`, and its
 * `Record` type makes the compiler demand one for a new operation. The table test fetches the
 * lists, makes one change and compares the store with a second fetch. The last test lets two
 * fetches of the same list be answered in the wrong order.
 */
import type { Panel } from '../../../../simulator/cloud/panels';
import { startTestPhone, type TestPhone } from '../../../testing/testPhone';
import { vykaActions, vykaAsync } from '.';
import { fetchList } from './fetchList';
import { type Change, FETCHES, type OperationCall } from './heldLists';
import type { ListName } from './vyka.state';

const main = { gatewayId: 1021 };

/**
 * Each test gets a new phone, since the tests alter the panel's lists. The gateway is opened
 * before the first fetch because `fetchList` takes the id from the store.
 */
let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
  phone.dispatch(vykaActions.openGateway(main.gatewayId));
});
afterEach(() => phone.stop());

const times = { DtFrom: '2025-01-01T20:00', DtTo: '2025-01-01T22:00' };
const timeslice = { Name: 'Late shift', Type: 1, Flags: 1, Weekdays: 127, ...times };
/**
 * 255 is `VykAction.NO_ACTION`: the record has action 1 and an empty second slot.
 */
const code = { Description: 'Late', Code: '99887766', Actions: [1, 255] };
const contact = { Name: 'Late', Description: '', Phone: '+4922855599', Actions: [1, 255] };
const unit = { Name: 'Late', Description: '', KeyboardCode: '77', Contacts: [] };
const tone = { Description: 'Late', Code: '5#', Action: 3 };

/**
 * Gives each record both kinds of id, so that a call can pick the one that its operation takes.
 * This holds for the compiler only, by the cast where the calls are made.
 */
type Lists = Record<keyof Panel['lists'], { ObjId: string; Id: number }[]>;

/** One call of every operation. A text tells why an operation is left out. */
const CHANGES: Record<Change, string | ((lists: Lists) => OperationCall)> = {
  ADD_MODULE: () => vykaAsync.addModule({ ...main, type: 7 }),
  EDIT_MODULE: () => vykaAsync.editModule({ ...main, moduleId: 2, body: { position: 3 } }),
  DELETE_MODULE: () => vykaAsync.deleteModule({ ...main, moduleId: 2 }),
  ADD_TONE: () => vykaAsync.addTone({ ...main, body: tone }),
  EDIT_TONE: ({ DtmfTones }) => vykaAsync.editTone({ ...main, dtmftoneId: DtmfTones[2].ObjId, body: tone }),
  DELETE_TONE: ({ DtmfTones }) => vykaAsync.deleteTone({ ...main, dtmftoneId: DtmfTones[2].ObjId }),
  ADD_UNIT: () => vykaAsync.addUnit({ ...main, body: unit }),
  EDIT_UNIT: ({ Units }) => vykaAsync.editUnit({ ...main, unitId: Units[0].ObjId, body: unit }),
  DELETE_UNIT: ({ Units }) => vykaAsync.deleteUnit({ ...main, unitId: Units[0].ObjId }),
  DELETE_UNITS: () => vykaAsync.deleteUnits(main),
  ADD_CONTACT: () => vykaAsync.addContact({ ...main, body: contact }),
  EDIT_CONTACT: ({ Contacts }) => vykaAsync.editContact({ ...main, contactId: Contacts[1].ObjId, body: contact }),
  DELETE_CONTACT: ({ Contacts }) => vykaAsync.deleteContact({ ...main, contactId: Contacts[1].ObjId }),
  DELETE_CONTACTS: () => vykaAsync.deleteContacts(main),
  ADD_KEYPAD: () => vykaAsync.addKeypad({ ...main, body: code }),
  EDIT_KEYPAD: ({ Keypads }) => vykaAsync.editKeypad({ ...main, keypadId: Keypads[1].ObjId, body: code }),
  DELETE_KEYPAD: ({ Keypads }) => vykaAsync.deleteKeypad({ ...main, keypadId: Keypads[1].ObjId }),
  DELETE_KEYPADS: () => vykaAsync.deleteKeypads(main),
  ADD_TAG: () => vykaAsync.addTag({ ...main, body: code }),
  EDIT_TAG: ({ Tags }) => vykaAsync.editTag({ ...main, tagId: Tags[0].ObjId, body: code }),
  DELETE_TAG: ({ Tags }) => vykaAsync.deleteTag({ ...main, tagId: Tags[0].ObjId }),
  DELETE_TAGS: () => vykaAsync.deleteTags(main),
  ADD_RULE: ({ Timeslices }) =>
    vykaAsync.addRule({
      ...main,
      body: { Name: 'Late', Flags: 0, Timeslices: [{ ...timeslice, Id: Timeslices[0].Id }] },
    }),
  EDIT_RULE: ({ Rules, Timeslices }) => {
    const body = { Name: 'Late', Flags: 0, Timeslices: [{ ...timeslice, Id: Timeslices[0].Id }] };
    return vykaAsync.editRule({ ...main, ruleId: Rules[0].Id, body });
  },
  // The three lists name the members that the rule is to have, so the empty ones take keypads and
  // tags out of it.
  EDIT_RULE_TITLES: ({ Rules, Contacts: [{ ObjId }] }) =>
    vykaAsync.editRuleTitles({ ...main, ruleId: Rules[0].Id, body: { Contacts: [{ ObjId }], Keypads: [], Tags: [] } }),
  // Index 1 is the unused rule that the test adds after `Staff`; a rule with records under it
  // could not be deleted.
  DELETE_RULE: ({ Rules }) => vykaAsync.deleteRule({ ...main, ruleId: Rules[1].Id }),
  CREATE_TIMESLICE: () => vykaAsync.createTimeslice({ ...main, body: timeslice }),
  EDIT_TIMESLICE: ({ Timeslices }) =>
    vykaAsync.editTimeslice({ ...main, timesliceId: Timeslices[0].Id, body: timeslice }),
  DELETE_TIMESLICE: ({ Timeslices }) => vykaAsync.deleteTimeslice({ ...main, timesliceId: Timeslices[2].Id }),
  WRITE_CONFIG: () => vykaAsync.writeConfig(main),
  ABORT_TASKS: () => vykaAsync.abortTasks(main),
  STOP_TAG_ACQUIRE: () => vykaAsync.stopTagAcquire(main),
  START_TAG_ACQUIRE: 'waits for a tag, and stores none',
};

/**
 * An entry with a text becomes an empty array, which `flatMap` drops.
 */
const calls = Object.entries(CHANGES).flatMap(([change, call]) => (typeof call === 'string' ? [] : { change, call }));

test.each(calls)('after $change, every list that has changed in the cloud counts as outdated', async ({ call }) => {
  const { lists } = phone.cloud.panels.get(main.gatewayId) ?? {};
  if (!lists) throw new Error('The main entrance has no panel');
  // Gives the deletions a time slice and a rule that no other record refers to. The added rule
  // contains the first time slice, so editing that slice has to outdate the rules as well.
  lists.Timeslices.push({ ...timeslice, Name: 'Unused', Id: 71 });
  lists.Rules.push({ Name: 'Unused', Flags: 0, Timeslices: [lists.Timeslices[0] as { Id: number }], Id: 72 });
  const names = Object.keys(FETCHES) as ListName[];
  const fetchAll = () => Promise.all(names.map((name) => phone.dispatch(fetchList(name)).unwrap()));

  await fetchAll();
  await phone.dispatch(call(lists as unknown as Lists)).unwrap();
  // Taken after the change and before the second fetch. The store replaces its state instead of
  // altering it, so this snapshot stays as it was.
  const before = phone.getState().vyka;
  await fetchAll();
  const now = phone.getState().vyka;
  // A needless outdated mark passes, a missing one fails. After `DELETE_UNIT`, for example, units
  // and modules are outdated, and those of the other seven lists that are current must equal the
  // second fetch.
  for (const name of names) if (before[name].isCurrent) expect(before[name].data).toEqual(now[name].data);
});

test('an answer that comes after that of a newer fetch does not bring back the older list', async () => {
  phone.cloud.faults.delayAnswerTo('/acrules', 60_000);
  const late = phone.dispatch(fetchList('rule'));
  // Waits until the cloud has met the delayed request. Otherwise the rule pushed next could
  // already be part of the older answer, and the test would prove nothing.
  while (!phone.cloud.faults.haveMet()) await new Promise(setImmediate);
  phone.cloud.panels.get(main.gatewayId)?.lists.Rules.push({ Name: 'Night', Flags: 0, Timeslices: [], Id: 72 });
  await phone.dispatch(fetchList('rule')).unwrap();
  // Releases the older answer only now, when the newer list is stored and current.
  phone.world.clock.advance(60_000);
  await late;
  expect(phone.getState().vyka.rule).toMatchObject({ data: [{ Name: 'Staff' }, { Name: 'Night' }], isCurrent: true });
});
