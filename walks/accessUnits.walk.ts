/*
 * Walks through the units and the lists of contacts that they call. The order of a list matters,
 * so `dragAbove` moves rows with real mouse events, and `callListOf` reads the stored order from
 * the simulated panel. The second test changes the panel's lists behind the app's back, to see
 * that saving neither drops entries the app can't show nor restores removed ones.
 */
import { atEntrance, type Entrance } from './atEntrance';
import { SUCCEEDED } from './toasts';

let app: Entrance;
beforeEach(async () => {
  app = await atEntrance();
});
afterEach(() => app.close());

/**
 * Replaces each contact id by the contact's name and keeps the other fields, so an unexpected rule
 * or window makes `toEqual` fail.
 */
const callListOf = (unit: string) => {
  const { Units, Contacts } = app.panel.lists;
  return Units.find(({ Name }) => Name === unit)?.Contacts?.map(({ ContactId, ...validity }) => ({
    calls: Contacts.find(({ ObjId }) => ObjId === ContactId)?.Name,
    ...validity,
  }));
};

const middleOf = async (name: string) => {
  const row = app.control('button', name);
  // A trial click doesn't press anything: it waits until the row stands still and nothing covers
  // it, so that the measured box is its final place.
  await row.click({ trial: true });
  const box = await row.boundingBox();
  if (!box) throw new Error(`${name} does not show`);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
};

const dragAbove = async (below: string, dragged: string) => {
  await app.pass(1000);
  const [to, from] = [await middleOf(below), await middleOf(dragged)];
  await app.page.mouse.move(from.x, from.y);
  await app.page.mouse.down();
  // The button is disabled while a row is held, so this shows that the drag has begun before the
  // mouse moves on. Once it is enabled again, the drop is over.
  await app.offers('VYKA_UNIT.ADD_CONTACT_TO_UNIT', false);
  // Ends 20 px above the middle of the upper row, with ten moves on the way rather than one jump.
  await app.page.mouse.move(to.x, to.y - 20, { steps: 10 });
  await app.page.mouse.up();
  await app.offers('VYKA_UNIT.ADD_CONTACT_TO_UNIT');
};

test('a unit calls its contacts in the order into which they are dragged', async () => {
  await app.tap('VYKA.CONTACT_MANAGEMENT.UNIT_MANAGMENT');
  await app.sees('Weber');
  await app.tapIcon('add');
  await app.type('VYKA_UNIT.PLACEHOLDER_NAME', 'Office');
  await app.type('VYKA_UNIT.PLACEHOLDER_KEYBOARDCODE', '123456789');
  await app.sees('VYKA_UNIT.MESSAGE_KEYBOARDCODE');
  await app.offers('GLOBAL.SAVE', false);
  await app.type('VYKA_UNIT.PLACEHOLDER_KEYBOARDCODE', '12');

  await app.tap('GLOBAL.NO_CONTACTS');
  await app.tap('VYKA_UNIT.ADD_CONTACT_TO_UNIT');
  await app.tap('Caretaker');
  await app.tap('Anna Weber');
  await app.tap('GLOBAL.CONFIRM');
  await app.sees('2/5');

  await app.tap('Caretaker');
  await app.offers('GLOBAL.EDIT', false);
  await app.choose('VYKA_CONTACT.PLACEHOLDER_RULE', 'Staff');
  await app.control('switch', 'VYKA_KEYPAD.VALIDITY_FOREVER').click();
  await app.tap('GLOBAL.EDIT');
  await app.control('button', /Caretaker.*Staff/).waitFor();

  await dragAbove('Caretaker', 'Anna Weber');
  await app.tap('VYKA_UNIT.BACK_TO_THE_UNIT_BUTTON_LINK');
  await app.sees('Anna Weber, Caretaker');

  // The back key asks as the arrow does, and then closes the question.
  await app.goBack();
  await app.sees('VYKA_UNIT.UNIT_CHANGES_ABORT_DRAWER_DESCRIPTION');
  await app.goBack();
  await app.misses('VYKA_UNIT.UNIT_CHANGES_ABORT_DRAWER_DESCRIPTION');
  await app.back();
  // Despite its key, this button stores the unit, as the toast and the stored list confirm.
  await app.tapInSheet('VYKA_UNIT.UNIT_CHANGES_ABORT_LINK_BUTTON');
  await app.isTold(SUCCEEDED);
  const window = { DtFrom: expect.stringMatching(/T09:00$/), DtTo: expect.stringMatching(/T18:00$/) };
  expect(callListOf('Office')).toEqual([{ calls: 'Anna Weber' }, { calls: 'Caretaker', RuleId: 1, ...window }]);

  // A contact that is added to a stored list may come first as well, and stays there.
  await app.tap('Caretaker');
  // The tap before opens the unit. This one opens its call list, whose button shows the name of
  // its one contact.
  await app.tap('Caretaker');
  await app.tap('VYKA_UNIT.ADD_CONTACT_TO_UNIT');
  await app.tap('Anna Weber');
  await app.tap('GLOBAL.CONFIRM');
  await dragAbove('Caretaker', 'Anna Weber');
  await app.tap('VYKA_UNIT.BACK_TO_THE_UNIT_BUTTON_LINK');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  expect(callListOf('Caretaker')).toEqual([{ calls: 'Anna Weber' }, { calls: 'Caretaker' }]);
  await app.tap('Caretaker');
  await app.type('VYKA_UNIT.PLACEHOLDER_DESCRIPTION', 'Ground floor');
  await app.tap('GLOBAL.SAVE');
  await app.sees('Ground floor');
  expect(callListOf('Caretaker')).toEqual([{ calls: 'Anna Weber' }, { calls: 'Caretaker' }]);
});

test('deleting a call list entry removes the tapped one, even behind an entry that is not shown', async () => {
  const { Units, Contacts } = app.panel.lists;
  const unknown = { ObjId: 'f'.repeat(24), Name: 'Added meanwhile', Phone: '+4922855577', Actions: [1, 255] };
  Units[0].Contacts?.unshift({ ContactId: unknown.ObjId });
  await app.tap('VYKA.CONTACT_MANAGEMENT.UNIT_MANAGMENT');
  await app.tap('First floor, left');
  // Comes after the app has fetched the contacts, so the app can't name the first entry of the
  // list and leaves it out, while `callListOf` can resolve it.
  Contacts.push(unknown);
  await app.offers('GLOBAL.SAVE', false);

  await app.tap('Anna Weber, Caretaker');
  // Shown second but stored third, behind the hidden entry. Deleting by the position on the screen
  // would remove the wrong contact.
  await app.tap('Caretaker');
  await app.sees('VYKA_CONTACT.EDIT_TITLE');
  await app.tapIcon('more');
  await app.tapInSheet('GLOBAL.DELETE');
  await app.sees('1/5');
  await app.back();
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  expect(callListOf('Weber')).toEqual([{ calls: 'Added meanwhile' }, { calls: 'Anna Weber' }]);

  await app.tap('First floor, left');
  // Meanwhile somebody else removes an entry from the call list.
  Units[0].Contacts?.pop();
  await app.type('VYKA_UNIT.PLACEHOLDER_DESCRIPTION', 'First floor, right');
  // Only the description has changed. Sending the list as it was when the form opened would bring
  // the removed entry back.
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  await app.sees('First floor, right');
  expect(callListOf('Weber')).toEqual([{ calls: 'Added meanwhile' }]);
});
