/*
 * Walks through the screens for access rules, time slices and special periods, and compares what
 * the simulated panel has stored. The pickers of a rule open further forms, so a test goes down
 * from the rule to a new member and comes back with it ticked. The expectations read
 * `app.panel.lists` directly, once a toast or a screen shows that saving is over.
 */
import { atEntrance, type Entrance } from './atEntrance';
import { DONE } from './toasts';

let app: Entrance;
beforeEach(async () => {
  // In Nuuk, the clocks go forward at 23:00 on 28 March 2026. The panel has its own time.
  app = await atEntrance({ timezoneId: 'America/Nuuk' });
});
afterEach(() => app.close());

const NAME = 'VYKA_TIMESLICE_AND_SPECIAL_PERIODS.PLACEHOLDER_NAME';

/**
 * Returns no boolean: it waits for the ticked checkbox and fails on a timeout, so callers must
 * await it.
 */
const isTicked = (name: string) => app.page.getByRole('checkbox', { name, checked: true }).waitFor();

test('a rule is created with a new time slice and a new tag, and is assigned to its contact and tag', async () => {
  await app.tap('VYKA.MANAGEMENT_PLANNING.ACCESS_RULES');
  await app.sees('Staff');
  await app.tapIcon('add');
  await app.type(NAME, 'Cleaners');
  await app.offers('GLOBAL.SAVE', false);

  await app.tapIcon('picker-Timeslice');
  await app.offers('GLOBAL.CONFIRM', false);
  await app.tap('VYKA_TIMESLICE_AND_SPECIAL_PERIODS.ADD_TITLE');
  await app.tapInSheet('VYKA.MANAGEMENT_PLANNING.TIMESLOT');
  await app.type(NAME, 'Mornings');
  await app.tick('Sunday');
  await app.tick('Tuesday');
  // The label of the field includes its current value, so this line also relies on 09:00 being the
  // default.
  await app.setHour('from, 09:00', '07');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(DONE);
  await isTicked('Mornings');
  // Every day starts ticked, so the two `tick` calls above have unticked Sunday and Tuesday.
  await app.sees('Mon, Wed, Thu, Fri, Sat | 07:00 - 18:00');
  await app.tap('GLOBAL.CONFIRM');

  // Going back does not confirm the choice.
  await app.tapIcon('picker-Contact');
  await app.tap('Caretaker');
  await app.back();
  await app.sees('GLOBAL.NO_CONTACTS');
  await app.tapIcon('picker-Contact');
  await app.tap('Anna Weber');
  await app.tap('GLOBAL.CONFIRM');

  await app.tapIcon('picker-Tag');
  await app.tap('VYKA_TAG.ADD_TITLE');
  await app.tapInSheet('VYKA_TAG.ADD_LOCAL_DRAWER');
  await app.control('button', 'Access rule, Cleaners').waitFor();
  await app.type('VYKA_TAG.PLACEHOLDER_DESCRIPTION', 'Mop');
  await app.tap('GLOBAL.CONTINUE');
  await app.until(app.panel.reader.isWaiting);
  app.panel.reader.hold('0C000001');
  await app.tap('VYKA_TAG.ASSOCIATE_TAGS');
  const added = app.page.waitForRequest((request) => request.method() === 'POST' && request.url().endsWith('/tags'));
  await app.tap('VYKA_TAG.RECAP_BUTTON');
  // The tag is stored before the rule exists, so it can't name the rule yet and goes out with
  // `RuleId` 0. Saving the rule assigns it afterwards.
  expect((await added).postDataJSON()).toEqual({
    Description: 'Mop',
    Code: '0C000001',
    Actions: [255, 255],
    RuleId: 0,
  });
  await isTicked('Mop');
  await app.tap('GLOBAL.CONFIRM');

  // The rule is stored, but its members are not. An error says so, and saving again stores the members.
  app.cloud.faults.refuseNext('/titles', 50);
  await app.tap('GLOBAL.SAVE');
  await app.isTold('GLOBAL.ERRORS_MESSAGE.VYKA_RULE_MEMBERS_NOT_ASSIGNED');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(DONE);
  await app.control('button', /^Cleaners \D+1 \D+1 \D+0 \D+1$/).waitFor();

  const { Rules, Timeslices, Contacts, Tags } = app.panel.lists;
  // Bit 0 is Sunday and bit 6 is Saturday: 0b1111010 lacks bits 0 and 2, Sunday and Tuesday, which
  // leaves the five days shown above.
  expect(Timeslices[2]).toMatchObject({ Name: 'Mornings', Type: 1, Flags: 1, Weekdays: 0b1111010 });
  expect(Rules).toMatchObject([{ Name: 'Staff' }, { Name: 'Cleaners', Timeslices: [{ Name: 'Mornings' }] }]);
  // Two contacts, then two tags. The confirmed contact and the new tag have the new rule. The
  // caretaker still has rule 1, since that choice was left without confirming, and the older tag
  // has no rule.
  expect([...Contacts, ...Tags].map(({ RuleId }) => RuleId)).toEqual([Rules[1].Id, 1, undefined, Rules[1].Id]);

  await app.tap('Cleaners');
  await app.offers('GLOBAL.SAVE', false);
  await app.tapIcon('more');
  await app.tapInSheet('GLOBAL.DELETE');
  await app.isTold('GLOBAL.ERRORS_MESSAGE.VYKA_RULE_USED');
  await app.sees('VYKA_RULES.EDIT_TITLE');
});

test('contacts hidden by a search are not added to a rule, and only unticked members are removed', async () => {
  const { Contacts, Keypads } = app.panel.lists;
  // The cloud sends null for an empty text.
  Keypads[0].Code = '';
  // None of these has a rule. If saving took in contacts that the search hides, they would turn up
  // among the members at the end.
  for (const number of [1, 2, 3, 4]) {
    const ObjId = String(number).repeat(24);
    Contacts.push({
      ObjId,
      Name: `Tenant ${number}`,
      Description: '',
      Phone: `+492285560${number}`,
      Actions: [1, 255],
    });
  }
  await app.tap('VYKA.MANAGEMENT_PLANNING.ACCESS_RULES');
  await app.tap('Staff');
  await app.tapIcon('picker-Contact');
  await app.type('GLOBAL.SEARCH', 'CARE');
  await app.misses('Tenant 1');
  // This contact is a member already, so the tap unticks it.
  await app.tap('Caretaker');
  const makeContact = async (name: string, phone: string) => {
    await app.tap('VYKA_CONTACT.ADD_TITLE');
    await app.type('VYKA_CONTACT.PLACEHOLDER_NAME', name);
    await app.type('VYKA_CONTACT.PLACEHOLDER_PHONE', phone);
    await app.tap('GLOBAL.SAVE');
    await isTicked(name);
  };
  await makeContact('Successor', '+4922855609');
  await app.tap('GLOBAL.CONFIRM');
  await app.tap('GLOBAL.SAVE');
  await app.sees('VYKA_RULES.TITLE');

  // The cloud assigns a new contact to the stored rule at once, even if the choice is not confirmed.
  await app.tap('Staff');
  await app.tapIcon('picker-Contact');
  await makeContact('Visitor', '+4922855610');
  expect(Contacts.at(-1)).toMatchObject({ Name: 'Visitor', RuleId: 1 });
  await app.back();
  await app.sees('Successor, Visitor');
  await app.tapIcon('picker-Keypad');
  await app.tap('VYKA_KEYPAD.ADD_TITLE');
  await app.type('VYKA_KEYPAD.PLACEHOLDER_DESCRIPTION', 'Courier');
  await app.type('VYKA_KEYPAD.PLACEHOLDER_KEYBOARDCODE', '00731999');
  await app.tap('GLOBAL.SAVE');
  await isTicked('Courier');
  await app.back();
  // Both new members are already stored with the rule, so the form has nothing left to save.
  await app.offers('GLOBAL.SAVE', false);
  await app.tapIcon('picker-Contact');
  await app.tap('Visitor');
  await app.tap('GLOBAL.CONFIRM');
  await app.tap('GLOBAL.SAVE');
  await app.sees('VYKA_RULES.TITLE');

  expect(Contacts.filter(({ RuleId }) => RuleId).map(({ Name }) => Name)).toEqual(['Successor']);
  expect(Keypads.map(({ RuleId }) => RuleId)).toEqual([1, 1, 1]);
});

test('edits keep the flags of a special period and the day of a time slice; a full gateway adds no more', async () => {
  const { Timeslices } = app.panel.lists;
  // Two entries exist, so there is room for one more.
  app.panel.places.Timeslices = 3;
  // The start at 23:30 falls into the hour that the phone's time zone skips. The texts must come
  // through unchanged, which a conversion to the phone's local time would not ensure.
  Object.assign(Timeslices[1], { DtFrom: '2026-03-28T23:30', DtTo: '2026-03-29T23:59' });
  await app.tap('VYKA.MANAGEMENT_PLANNING.SPECIAL_PERIODS');
  await app.sees('28/03/2026, 23:30 - 29/03/2026, 23:59');
  await app.tap('Christmas');
  await app.offers('GLOBAL.SAVE', false);
  await app.control('button', /^End, /).click();
  await app.tapInSheet('28');
  await app.tapInSheet('GLOBAL.SELECT');
  await app.choose('VYKA_TIMESLICE_AND_SPECIAL_PERIODS.PLACEHOLDER_ACCESS_MODE', 'Access allowed');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(DONE);
  // Bit 0 follows the access mode, and bit 3 has to survive the edit: 0b1001 is 9 with access
  // allowed, and the period added below goes from 9 to 8 when access is denied.
  expect(Timeslices[1]).toMatchObject({ Flags: 0b1001, DtFrom: '2026-03-28T23:30', DtTo: '2026-03-28T23:59' });

  await app.tapIcon('add');
  await app.type(NAME, 'Christmas');
  await app.tap('GLOBAL.SAVE');
  await app.isTold('GLOBAL.ERRORS_MESSAGE.VYKA_TIMESLICES_NAME_SAME');
  await app.type(NAME, 'Fair');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(DONE);
  await app.sees('1 weekly + 2 non-standard');
  expect(Timeslices[2]).toMatchObject({ Name: 'Fair', Type: 2, Flags: 9, Weekdays: 0 });
  await app.tap('Fair');
  await app.choose('VYKA_TIMESLICE_AND_SPECIAL_PERIODS.PLACEHOLDER_ACCESS_MODE', 'Access denied');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(DONE);
  expect(Timeslices[2]).toMatchObject({ Name: 'Fair', Flags: 8 });
  expect(await app.page.getByTestId('add').filter({ visible: true }).count()).toBe(0);

  await app.back();
  await app.tap('VYKA.MANAGEMENT_PLANNING.TIMESLOT');
  await app.tap('Working hours');
  await app.control('switch', 'TIMER.ALL_DAY').click();
  // Saving reads the time slices and changes one. Then they can't be fetched.
  app.cloud.faults.delayNext('/timeslices', 0);
  // Each fault takes up one request. The two with a delay of 0 let the read and the change
  // through, so the refusal meets the fetch that follows.
  app.cloud.faults.delayNext('/timeslices', 0);
  app.cloud.faults.refuseNext('/timeslices', 50);
  await app.tap('GLOBAL.SAVE');
  await app.isTold(DONE);
  await app.sees('TIMER.ALL_DAY');
  // All day is stored as 00:00 to 23:59 on the day that the slice already had. Putting in the
  // current day would break this.
  expect(Timeslices[0]).toMatchObject({ DtFrom: '2025-01-01T00:00', DtTo: '2025-01-01T23:59' });
});
