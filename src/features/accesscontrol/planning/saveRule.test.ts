/*
 * Runs the thunks that save rules against a simulated cloud and checks that no member or time
 * slice is lost or moved by accident. A typical test takes a form from the store, changes the
 * cloud or makes a request fail, saves, and looks at the cloud's own lists. Only the rules are
 * fetched beforehand. A test that needs codes and tags reads the modules before the members,
 * because `refetchMembers` skips them while their modules are not known.
 */
import type { VykaRuleWithMembers } from '../../../domain/records/accessControl';
import { startTestPhone, type TestPhone } from '../../../testing/testPhone';
import { vykaActions, vykaAsync } from '../data';
import type { RecordId } from '../data/recordIds';
import { getRulesWithMembers } from './planning.selectors';
import { refetchMembers, saveEditedRule, saveNewRule } from './saveRule';

const gatewayId = 1021;
const STAFF = 1;
/**
 * Caretaker is a contact, Post and Painter are keypad codes. The order is that of `membersOf`.
 */
const EVERYBODY = ['Caretaker', 'Post', 'Painter'];

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
  phone.dispatch(vykaActions.openGateway(gatewayId));
  await phone.dispatch(vykaAsync.fetchRules({ gatewayId }));
});
afterEach(() => phone.stop());

/**
 * Gives the cloud's live data, not a copy: a test that writes to it plays another user, and the
 * store does not notice until the next fetch.
 */
const panel = () => {
  const found = phone.cloud.panels.get(gatewayId);
  if (!found) throw new Error('The seed has no main entrance');
  return found;
};

const membersOf = (ruleId?: number) => {
  const { Contacts, Keypads, Tags } = panel().lists;
  return [...Contacts, ...Keypads, ...Tags]
    .filter(({ RuleId }) => RuleId === ruleId)
    .map(({ Name, Description }) => Name ?? Description);
};

const readModules = () => phone.dispatch(vykaAsync.fetchModules({ gatewayId }));
const readMembers = () => phone.dispatch(refetchMembers(gatewayId));
const openForm = () => getRulesWithMembers(phone.getState())[0];
/**
 * With no touched ids the name is the only edit, and members and time slices must come from the
 * cloud.
 */
const save = (form: VykaRuleWithMembers, touched: RecordId[] = []) =>
  phone.dispatch(saveEditedRule(gatewayId, STAFF, { ...form, Name: 'Team' }, new Set(touched)));

describe('a rule that is renamed keeps its members', () => {
  // In both cases the form lacks members that the rule has. Sending its lists as they are would
  // take those members out.
  test.each([
    { when: 'their lists were never fetched', before: [readModules] },
    { when: 'the modules are unknown, and the form hides codes and tags', before: [readMembers] },
  ])('when $when', async ({ before }) => {
    for (const step of before) await step();
    await save(openForm());
    expect(panel().lists.Rules[0].Name).toBe('Team');
    expect(membersOf(STAFF)).toEqual(EVERYBODY);
  });

  test('when others have added a member, deleted a code and removed a special period meanwhile', async () => {
    await readModules();
    await readMembers();
    const { Keypads, Rules, Tags } = panel().lists;
    Tags[0].RuleId = STAFF;
    Keypads.shift();
    Rules[0].Timeslices?.pop();
    await save(openForm());
    expect(membersOf(STAFF)).toEqual(['Caretaker', 'Painter', 'Anna Weber']);
    expect(panel().lists.Rules[0].Timeslices).toMatchObject([{ Name: 'Working hours' }]);
  });

  test('when the cloud omits a list that has become empty meanwhile', async () => {
    await readModules();
    await readMembers();
    // The answer below has no `Keypads` and no `Tags`. The store still has Post and Painter under
    // the rule, so the members are fetched again; the codes are now free, and the missing list
    // counts as empty.
    for (const code of panel().lists.Keypads) delete code.RuleId;
    const Contacts = [{ ObjId: panel().lists.Contacts[1].ObjId }];
    phone.cloud.faults.answerNextWith('/titles', 200, JSON.stringify({ Success: true, Data: { Contacts } }));
    await save(openForm());
    expect(membersOf(STAFF)).toEqual(['Caretaker']);
  });

  // In the second row even the new fetch still shows the codes under the rule, so the missing list
  // cannot be taken for an empty one.
  test.each([
    { how: 'is a refusal', body: { Success: false, ErrorMessage: 'busy' } },
    { how: 'lacks the codes that are in the store', body: { Success: true, Data: { Contacts: [], Tags: [] } } },
  ])('and is not saved when the answer with its members $how', async ({ body }) => {
    await readModules();
    await readMembers();
    phone.cloud.faults.answerNextWith('/titles', 200, JSON.stringify(body));
    await expect(save(openForm())).rejects.toHaveProperty('message');
    expect(phone.sent.filter((request) => request.startsWith('patch'))).toEqual([]);
  });
});

test('a rule loses the members that the user unticks, also one that others added after the form opened', async () => {
  await readModules();
  await readMembers();
  const form = openForm();
  const { Contacts, Keypads, Tags } = panel().lists;
  Tags[0].RuleId = STAFF;
  // Every id counts as touched, so the tag added above goes too, although the form never showed
  // it.
  const all = [...Contacts, ...Keypads, ...Tags].flatMap(({ ObjId }) => ObjId ?? []);
  await save({ ...form, Contacts: [], Keypads: [] }, all);
  expect(membersOf(STAFF)).toEqual([]);
});

test('a rule that others have renamed keeps its new name when only its members are edited', async () => {
  await readModules();
  await readMembers();
  const form = openForm();
  panel().lists.Rules[0].Name = 'Everybody';
  const { ObjId } = form.Contacts[0];
  // `form` is also the `opened` rule here: its name equals the one being saved, so it counts as
  // unedited and the cloud's name stays.
  await phone.dispatch(saveEditedRule(gatewayId, STAFF, { ...form, Contacts: [] }, new Set([ObjId]), form));
  expect(panel().lists.Rules[0].Name).toBe('Everybody');
  expect(membersOf(STAFF)).toEqual(['Post', 'Painter']);
});

test('a rule keeps its last time slice when two people have each unticked one of two', async () => {
  const form = openForm();
  const [mine, others] = form.Timeslices ?? [];
  // The other person has unticked `others`, so only `mine` is left in the cloud. The user unticks
  // `mine`; `others` is not touched and does not come back, which leaves nothing.
  panel().lists.Rules[0].Timeslices = [{ Id: mine.Id }];
  await expect(save({ ...form, Timeslices: [others] }, [mine.Id])).rejects.toEqual({
    message: 'VYKA_NOTHING_SELECTED',
  });
  expect(panel().lists.Rules[0].Timeslices).toHaveLength(1);
  // The form follows the store, and shows what is left.
  expect(openForm().Timeslices).toMatchObject([{ Id: mine.Id }]);
});

test('a contact added to a rule is its member in the store even if the next fetch of contacts fails', async () => {
  await readModules();
  await readMembers();
  const form = openForm();
  const [anna] = phone.getState().vyka.contact.data;
  phone.cloud.faults.refuseNext('/contacts', 50);
  // Anna is ticked and the caretaker unticked. As the contacts cannot be fetched, the store can
  // have this only from the save itself.
  await save({ ...form, Contacts: [anna] }, [anna.ObjId, form.Contacts[0].ObjId]);
  expect(openForm()).toMatchObject({ Name: 'Team', Contacts: [{ Name: 'Anna Weber', RuleId: STAFF }] });
});

test('the members of a new rule are not assigned to an older rule of the same name', async () => {
  await readMembers();
  const [anna] = phone.getState().vyka.contact.data;
  const rule = { ...openForm(), Id: 0, Contacts: [anna] };
  // The simulated cloud refuses a second rule of the same name, so the older one has another name until the new one is
  // stored.
  const { Rules } = panel().lists;
  Object.defineProperty(Rules[0], 'Name', { enumerable: true, get: () => (Rules.length > 1 ? 'Staff' : 'Other') });

  await phone.dispatch(saveNewRule(gatewayId, rule));
  expect(membersOf(Rules[1].Id)).toEqual(['Anna Weber']);
  expect(membersOf(STAFF)).toEqual(EVERYBODY);
});

test('a new rule is created only once even if the rules cannot be fetched afterwards', async () => {
  await readMembers();
  const [anna] = phone.getState().vyka.contact.data;
  const rule = { ...openForm(), Id: 0, Contacts: [], Keypads: [], Tags: [] };
  const failFetch = () => {
    // The empty delay is used up by the request that adds the rule, so the refusal meets the fetch
    // after it.
    phone.cloud.faults.delayNext('/acrules', 0);
    phone.cloud.faults.refuseNext('/acrules', 50);
  };
  failFetch();
  await phone.dispatch(saveNewRule(gatewayId, { ...rule, Name: 'Nobody yet' }));

  failFetch();
  let findId = () => Promise.resolve(0);
  const saving = saveNewRule(gatewayId, { ...rule, Name: 'Tenants', Contacts: [anna] }, (find) => {
    findId = find;
  });
  await expect(phone.dispatch(saving)).rejects.toEqual({ message: 'VYKA_RULE_MEMBERS_NOT_ASSIGNED' });
  const { Rules } = panel().lists;
  expect(Rules.map(({ Name }) => Name)).toEqual(['Staff', 'Nobody yet', 'Tenants']);
  // The first search failed and stored no id, so this one fetches the rules again.
  expect(await findId()).toBe(Rules[2].Id);
});
