/*
 * Walks through contacts, keypad codes and tones as a user would, and compares what the panel's
 * lists hold afterwards. Each test opens its own `app` with `atEntrance`, and `afterEach` closes
 * it. Changing `app.panel.lists` directly plays the part of somebody else at the panel, and
 * `app.cloud.faults` makes requests fail. A list is read only after the app has shown the result,
 * since saving takes time.
 */
import { atEntrance, type Entrance } from './atEntrance';
import { drag } from './people';
import { SUCCEEDED } from './toasts';

let app: Entrance;
afterEach(() => app.close());

const END_BEFORE_START = 'VYKA_TIMESLICE_AND_SPECIAL_PERIODS.ERROR_STARTDATE_AFTER_ENDDATE';

test('a contact is saved with an action, a rule and a time window, and loses the window with its rule', async () => {
  app = await atEntrance();
  const { Rules } = app.panel.lists;
  // Differs from the first rule only in Id and name, so that the contact can change from rule 1 to
  // rule 2.
  Rules.push({ ...Rules[0], Id: 2, Name: 'Night shift' });
  await app.back();
  await app.openGateway('Main entrance');
  await app.tap('VYKA.CONTACT_MANAGEMENT.ADDRESS_BOOK');
  await app.sees('Anna Weber');
  await app.tapIcon('add');
  await app.type('VYKA_CONTACT.PLACEHOLDER_NAME', 'Plumber');
  await app.type('VYKA_CONTACT.PLACEHOLDER_PHONE', '0228555099');
  // A number starting with 0 is answered with a message and can't be saved; the one with a country
  // code, typed next, can.
  await app.sees('VYKA_CONTACT.MESSAGE_PHONE');
  await app.offers('GLOBAL.SAVE', false);
  await app.type('VYKA_CONTACT.PLACEHOLDER_PHONE', '+4922855599');

  await app.choose('Dial-to-open action 1', 'Underground car park - Open');
  await app.control('button', 'Dial-to-open action 2').click();
  // `count` doesn't wait, so the sheet must be open first: before that, 0 would be found in any
  // case. The entry chosen for action 1 must not be offered again for action 2.
  await app.control('radio', 'VYKA_MODULE_SETTINGS.{OpenDoor}').waitFor();
  expect(await app.page.getByRole('radio', { name: 'Underground car park' }).count()).toBe(0);
  await app.tapInSheet('GLOBAL.CHOOSE');

  await app.choose('VYKA_CONTACT.PLACEHOLDER_RULE', 'Staff');
  await app.control('switch', 'VYKA_KEYPAD.VALIDITY_FOREVER').click();
  // The window starts at 09:00, so an end at 09:00 is refused and one at 10:00 accepted. The
  // control's name contains its present hour, which is why the second call looks for 09:00 instead
  // of 18:00.
  await app.setHour('to, 18:00', '09');
  await app.sees(END_BEFORE_START);
  await app.offers('GLOBAL.SAVE', false);
  await app.setHour('to, 09:00', '10');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  await app.control('button', /Plumber.*Actions: 1/).waitFor();
  const contact = {
    ObjId: expect.any(String),
    Name: 'Plumber',
    Description: '',
    Phone: '+4922855599',
    Actions: [16, 255],
  };
  // Only the hours are compared; the day is left open.
  const window = { DtFrom: expect.stringMatching(/T09:00$/), DtTo: expect.stringMatching(/T10:00$/) };
  expect(app.panel.lists.Contacts.at(-1)).toEqual({ ...contact, RuleId: 1, ...window });

  await app.tap('Plumber');
  await app.offers('GLOBAL.SAVE', false);
  await app.choose('VYKA_CONTACT.PLACEHOLDER_RULE', 'Night shift');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  expect(app.panel.lists.Contacts.at(-1)).toEqual({ ...contact, RuleId: 2, ...window });

  await app.tap('Plumber');
  await app.choose('VYKA_CONTACT.PLACEHOLDER_RULE', 'VYKA_KEYPAD.ALWAYS_ENABLED_ACCESS');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  // `toEqual` overlooks keys that are undefined, but a RuleId, DtFrom or DtTo that still had a
  // value would fail here.
  expect(app.panel.lists.Contacts.at(-1)).toEqual(contact);
  expect(app.logs.join()).not.toContain('22855599');
});

// The first two zones lie 11 hours behind and 14 hours ahead of UTC, so a detour through UTC would
// change the day: 23:00 on the 1st in Pago Pago is 10:00 on the 2nd in UTC, and 00:00 on the 30th
// in Kiritimati is 10:00 on the 29th.
test.each([
  { timezoneId: 'Pacific/Pago_Pago', day: '1', hour: '23' },
  { timezoneId: 'Pacific/Kiritimati', day: '30', hour: '00' },
  // In Auckland, the clocks go forward from 02:00 to 03:00 on that day.
  { timezoneId: 'Pacific/Auckland', day: '28', hour: '02' },
])('in $timezoneId the day and the hour are stored as picked', async ({ timezoneId, day, hour }) => {
  app = await atEntrance({ timezoneId });
  await app.tap('VYKA.CONFIG_MODULE.KEYBOARD_CODE');
  await app.tap('Painter');
  await app.setHour('to, 17:00', hour);
  await app.control('button', 'End, Sep 12, 2025').click();
  await app.tapInSheet(day);
  await app.tapInSheet('GLOBAL.SELECT');
  await app.sees(`Sep ${day}, 2025`);
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  expect(app.panel.lists.Keypads[1]).toMatchObject({
    DtFrom: '2025-09-01T07:00',
    DtTo: `2025-09-${day.padStart(2, '0')}T${hour}:00`,
  });
});

test('keypad codes: a duplicate is refused, deleting one keeps the others, and deleting all asks first', async () => {
  app = await atEntrance();
  // A function, so that each call reads the list as it is by then.
  const codes = () => app.panel.lists.Keypads.map(({ Code }) => Code);
  await app.tap('VYKA.CONFIG_MODULE.KEYBOARD_CODE');
  await app.sees('Painter');
  await app.tapIcon('add');
  await app.type('VYKA_KEYPAD.PLACEHOLDER_DESCRIPTION', 'Cleaner');
  await app.type('VYKA_KEYPAD.PLACEHOLDER_KEYBOARDCODE', '0815');
  await app.tap('GLOBAL.SAVE');
  await app.isTold('GLOBAL.ERRORS_MESSAGE.VYKA_KEYPAD_CODE_SAME');
  // The form keeps its input. Then the code is stored, but the list can't be fetched afterwards.
  app.cloud.faults.delayNext('/keypads', 0);
  app.cloud.faults.refuseNext('/keypads', 50);
  // Eleven digits are typed, but the list below is expected to hold only the first eight.
  await app.type('VYKA_KEYPAD.PLACEHOLDER_KEYBOARDCODE', '00731999123');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  await app.sees('Cleaner');
  expect(codes()).toEqual(['0815', '470011', '00731999']);

  await app.tap('Cleaner');
  await app.sees('VYKA_KEYPAD.EDIT_TITLE');
  // Meanwhile somebody else gives the code a rule.
  Object.assign(app.panel.lists.Keypads[2], { RuleId: 1, Actions: [1, 255] });
  await app.type('VYKA_KEYPAD.PLACEHOLDER_DESCRIPTION', 'Cleaners');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  // Writing back everything that the form had loaded would take the rule away again; only the
  // description may change.
  expect(app.panel.lists.Keypads[2]).toMatchObject({ Description: 'Cleaners', RuleId: 1, Actions: [1, 255] });

  await app.tap('Post');
  await app.sees('VYKA_KEYPAD.EDIT_TITLE');
  await app.tapIcon('more');
  await app.tapInSheet('GLOBAL.DELETE');
  await app.isTold(SUCCEEDED);
  expect(codes()).toEqual(['470011', '00731999']);

  app.panel.lists.Keypads[0].Description = 'Decorator';
  // The new name was set in the panel alone, so pulling the list down must fetch it again.
  await drag(app, 'Painter', { down: 150 });
  await app.sees('Decorator');

  // The search ignores case and hides Decorator, but the count stays at 2, and deleting all
  // removes the hidden code as well.
  await app.type('GLOBAL.SEARCH', 'CLEAN');
  await app.misses('Decorator');
  await app.sees('2 stored');
  await app.tapIcon('more');
  await app.tapInSheet('VYKA_KEYPAD.DELETE_ALL');
  await app.sees('VYKA_KEYPAD.DELETE_ALL_CONFIRM');
  // Nothing may be deleted before the question is answered.
  expect(codes()).toHaveLength(2);
  await app.tapInSheet('GLOBAL.DELETE');
  await app.sees('VYKA_KEYPAD.EMPTY_LIST');
  expect(codes()).toEqual([]);
  expect(app.logs.join()).not.toMatch(/00731999|470011/);
});

test('a tone is added and deleted, and the other tones are kept', async () => {
  app = await atEntrance();
  await app.tap('VYKA.CONFIG_MODULE.TONE_DTMF');
  await app.sees('codice 1#');
  await app.tapIcon('add');
  await app.type('VYKA_MODULE_TONE.CODE_PLACEHOLDER', '12#');
  // A code without an action can't be saved yet.
  await app.offers('GLOBAL.SAVE', false);
  await app.choose('VYKA_MODULE_TONE.ACTION_PLACEHOLDER', 'VYKA_MODULE_SETTINGS.{AuxRelayOn}');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  expect(app.panel.lists.DtmfTones.at(-1)).toMatchObject({ Code: '12#', Action: 2, Description: '' });

  await app.tap('Codice: 12#');
  await app.sees('VYKA_MODULE_TONE.EDIT');
  await app.tapIcon('more');
  await app.tapInSheet('VYKA_MODULE_TONE.DELETE');
  await app.isTold(SUCCEEDED);
  expect(app.panel.lists.DtmfTones.map(({ Code }) => Code)).toEqual(['1#', '9#', '7#']);
});

test('what could not be fetched while the panel opened is offered, and fetched when it is needed', async () => {
  app = await atEntrance();
  await app.back();
  // Opening another panel removes the data of this one.
  await app.openGateway('Side entrance');
  await app.back();
  // Changed after the app first opened this panel, so the name Craftsmen can only come from a
  // later fetch.
  app.panel.lists.Keypads[1].RuleId = 7;
  app.panel.lists.Rules.push({ ...app.panel.lists.Rules[0], Id: 7, Name: 'Craftsmen' });
  for (const list of ['modules', 'actions', 'acrules']) app.cloud.faults.refuseNext(`/1021/${list}`, 50);
  await app.openGateway('Main entrance');
  await app.tap('VYKA.CONFIG_MODULE.KEYBOARD_CODE');
  await app.tap('Painter');
  await app.control('button', 'Access rule, Craftsmen').waitFor();
  await app.choose('Action 2', 'VYKA_MODULE_SETTINGS.{AuxRelayOn}');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  expect(app.panel.lists.Keypads[1]).toMatchObject({ RuleId: 7, Actions: [1, 2] });
  await app.back();

  await app.tapIcon('add');
  await app.tapInSheet('GATEWAY_DETAILS.WHAT_DO_YOU_WANT_TO_ADD_DRAWER.MODULES');
  // The modules were refused too while the panel opened, so this count depends on fetching them
  // now.
  await app.sees('Can be added: 5');
  await app.offers('Add VYKKB', false);
});
