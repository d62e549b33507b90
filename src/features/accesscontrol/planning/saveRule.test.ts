import type { VykaRuleWithMembers } from '../../../domain/records/accessControl';
import { startTestPhone, type TestPhone } from '../../../operations/installations/testPhone';
import { vykaActions, vykaAsync } from '../data';
import { getRulesWithMembers } from './planning.selectors';
import { refetchMembers, saveEditedRule, saveNewRule } from './saveRule';

const gatewayId = 1021;
const STAFF = 1;
const EVERYBODY = ['Caretaker', 'Post', 'Painter'];

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
  phone.dispatch(vykaActions.openGateway(gatewayId));
  await phone.dispatch(vykaAsync.fetchRules({ gatewayId }));
});
afterEach(() => phone.stop());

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
const save = (shown: VykaRuleWithMembers, change: Partial<VykaRuleWithMembers> = {}) =>
  phone.dispatch(saveEditedRule(gatewayId, STAFF, { ...shown, Name: 'Team', ...change }, shown));

describe('a rule that is renamed keeps its members', () => {
  test.each([
    { when: 'their lists were never read', before: [readModules], meanwhile: [] },
    { when: 'their lists came while the form was open', before: [readModules], meanwhile: [readMembers] },
    { when: 'the modules are unknown, and the form hides codes and tags', before: [readMembers], meanwhile: [] },
  ])('when $when', async ({ before, meanwhile }) => {
    for (const step of before) await step();
    const shown = openForm();
    for (const step of meanwhile) await step();
    await save(shown);
    expect(panel().lists.Rules[0].Name).toBe('Team');
    expect(membersOf(STAFF)).toEqual(EVERYBODY);
  });

  test('when one was put under it and its list could not be fetched afterwards', async () => {
    await readModules();
    await readMembers();
    panel().lists.Tags[0].RuleId = STAFF;
    phone.cloud.faults.refuseNext('/tags', 50);
    await readMembers();
    await save(openForm());
    expect(membersOf(STAFF)).toEqual([...EVERYBODY, 'Anna Weber']);
  });

  test.each([
    { how: 'is refused', body: { Success: false, ErrorMessage: 'busy' } },
    { how: 'lacks the codes it counts', body: { Success: true, Data: { Counters: { Current: 2, Max: 500 } } } },
  ])('and is not saved at all when the answer with its codes $how', async ({ body }) => {
    await readModules();
    phone.cloud.faults.answerNextWith('/keypads', 200, JSON.stringify(body));
    await expect(save(openForm())).rejects.toHaveProperty('message');
    expect(phone.sent.filter((request) => request.startsWith('patch'))).toEqual([]);
  });
});

test('a rule loses those whom the user takes out, also all', async () => {
  await readModules();
  await readMembers();
  await save(openForm(), { Contacts: [], Keypads: [] });
  expect(membersOf(STAFF)).toEqual([]);
});

test('the members of a new rule do not go to an older one of the same name', async () => {
  await readMembers();
  const [anna] = phone.getState().vyka.contact.data;
  const rule = { ...openForm(), Id: 0, Contacts: [anna] };
  // This cloud allows no two of a name. The older rule gets its name back once the new one is stored.
  const { Rules } = panel().lists;
  Object.defineProperty(Rules[0], 'Name', { enumerable: true, get: () => (Rules.length > 1 ? 'Staff' : 'Other') });

  await phone.dispatch(saveNewRule(gatewayId, rule));
  expect(membersOf(Rules[1].Id)).toEqual(['Anna Weber']);
  expect(membersOf(STAFF)).toEqual(EVERYBODY);
});
