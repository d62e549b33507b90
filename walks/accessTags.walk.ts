/*
 * Walks through adding, editing and deleting tags, with codes from the panel's reader, the phone's
 * camera or the keyboard. `begin` opens an acquisition for the reader or the camera. The codes
 * then gather in the app and reach the panel at the recap step, after which `stored` shows what
 * the panel has. Every test starts at the tag list, with one tag stored.
 */
import { atEntrance, type Entrance } from './atEntrance';
import { SUCCEEDED } from './toasts';

let app: Entrance;
beforeEach(async () => {
  app = await atEntrance();
  await app.tap('VYKA.CONFIG_MODULE.MANAGE_CARD');
  await app.sees('Code: 04A1B2C3D4');
});
afterEach(() => app.close());

/**
 * Sorted, so that the expectations don't depend on the order in which the panel got the tags.
 */
const stored = () => app.panel.lists.Tags.map(({ Description, Code }) => `${Description}: ${Code}`).sort();

const begin = async (source: string) => {
  await app.tapIcon('add');
  await app.tapInSheet(source);
  await app.type('VYKA_TAG.PLACEHOLDER_DESCRIPTION', 'Gym');
  await app.tap('GLOBAL.CONTINUE');
  await app.offers('VYKA_TAG.ASSOCIATE_TAGS', false);
};

test('tags are read at the panel, renamed and removed; a refused tag shows an error, others are stored', async () => {
  const { reader } = app.panel;
  // Waits for the reader first, since it has to be started again after a code. The wait for the
  // toast ensures that one code is dealt with before the next is held.
  const hold = async (code: string, told = 'VYKA_TAG.SUCCESS_ACQUIRE_RFID') => {
    await app.until(reader.isWaiting);
    reader.hold(code);
    await app.isTold(told);
  };
  await begin('VYKA_TAG.ADD_LOCAL_DRAWER');

  // The reader's time runs out, and the app starts the reader again.
  await app.until(reader.isWaiting);
  // Moves the simulated world alone, unlike `pass`, which moves the phone's clock too.
  app.world.clock.advance(20_000);
  await app.until(reader.isWaiting);
  await app.byHand('Main entrance (1021): reader', 'Hold to the reader', { Tag: '0A000001' });
  await app.isTold('VYKA_TAG.SUCCESS_ACQUIRE_RFID');
  await hold('0A000001', 'GLOBAL.ERRORS_MESSAGE.VYKA_TAG_CODE_SAME');
  // The panel has this code already, but the refusal comes only when the tags are stored. The code
  // before it repeats one of this acquisition, so it is refused at once and gets no number: four
  // tags remain, up to `Gym - 4`.
  await hold('04A1B2C3D4');
  await hold('0A000003');
  await hold('0A000004');

  await app.until(reader.isWaiting);
  await app.tap('VYKA_TAG.ASSOCIATE_TAGS');
  await app.until(() => !reader.isWaiting());
  await app.sees('Gym - 4');
  await app.tapIcon('delete');
  await app.tapInSheet('VYKA_TAG.DELETE');
  await app.misses('Gym - 4');
  await app.page.getByTestId('edit').first().click();
  await app.page.getByRole('dialog').getByRole('textbox').fill('Coach');
  await app.tapInSheet('GLOBAL.SAVE_CHANGES');

  await app.tap('VYKA_TAG.RECAP_BUTTON');
  await app.isTold('GLOBAL.ERRORS_MESSAGE.VYKA_TAG_CODE_SAME');
  expect(app.timesTold(SUCCEEDED)).toBe(0);
  // The refused tag stays on the screen, and the stored ones are not added again.
  await app.misses('Coach');
  await app.sees('Gym - 2');
  await app.tap('GLOBAL.CANCEL');
  await app.tapInSheet('GLOBAL.CONFIRM');
  await app.sees('3 stored');
  expect(stored()).toEqual(['Anna Weber: 04A1B2C3D4', 'Coach: 0A000001', 'Gym - 3: 0A000003']);
  // The pattern covers all the codes held above: none of them may get into the logs.
  expect(app.logs.join()).not.toMatch(/0A00000|04A1B2C3D4/);
  await app.back();
  await app.sees('STATUS_SYSTEM.BUTTON');
});

const scan = async (Tag: string) => {
  // The scanner pauses after each code. If the pause ended later, this tag would be read twice.
  await app.pass(5000);
  await app.byHand('Main entrance (1021): reader', 'Show its QR code to the camera', { Tag });
  await app.offers('VYKA_TAG.ASSOCIATE_TAGS');
  app.phone.codeInView = undefined;
  await app.isTold('VYKA_TAG.SUCCESS_ACQUIRE_QRCODE');
  await app.tap('VYKA_TAG.ASSOCIATE_TAGS');
  await app.tap('VYKA_TAG.RECAP_BUTTON');
  await app.isTold(SUCCEEDED);
};

test('the camera reads only tag codes, cancelling adds no tag, and an invalid window blocks the scan', async () => {
  await begin('VYKA_TAG.ADD_QRCODE_DRAWER');
  // With this prefix, the text is no tag code. `scan` shows the same digits without it below, and
  // they are accepted.
  app.phone.codeInView = '17_0A1B2C3D';
  await app.sees('VYKA_TAG.ERROR_QRCODE');
  app.phone.codeInView = undefined;
  await app.isTold('VYKA_TAG.ERROR_QRCODE');
  await scan('0A1B2C3D');
  expect(stored()).toEqual(['Anna Weber: 04A1B2C3D4', 'Gym: 0A1B2C3D']);

  // The next acquisition starts with an empty list, and aborting it stores no tags.
  await begin('VYKA_TAG.ADD_QRCODE_DRAWER');
  await app.tap('GLOBAL.CANCEL');
  await app.tapInSheet('GLOBAL.CONFIRM');
  await app.sees('2 stored');

  // An acquisition can't start for tags that would never open the door.
  await app.tapIcon('add');
  await app.tapInSheet('VYKA_TAG.ADD_QRCODE_DRAWER');
  await app.type('VYKA_TAG.PLACEHOLDER_DESCRIPTION', 'Guest');
  await app.choose('VYKA_CONTACT.PLACEHOLDER_RULE', 'Staff');
  await app.control('switch', 'VYKA_KEYPAD.VALIDITY_FOREVER').click();
  await app.offers('GLOBAL.CONTINUE');
  // From 18:00 to 18:00 is an empty window. With the start at 08:00 it is valid again, up to the
  // default end at 18:00.
  await app.setHour('from, 09:00', '18');
  await app.offers('GLOBAL.CONTINUE', false);

  await app.setHour('from, 18:00', '08');
  await app.tap('GLOBAL.CONTINUE');
  await scan('0A1B2C3E');
  expect(app.panel.lists.Tags.at(-1)).toMatchObject({
    Description: 'Guest',
    RuleId: 1,
    DtFrom: expect.stringMatching(/T08:00$/),
    DtTo: expect.stringMatching(/T18:00$/),
  });
});

test('deleting a tag without an identifier fails and deletes no other tag', async () => {
  // The list is on the screen already, without this tag. Storing another one below makes the app
  // fetch the list again, and then this one can be tapped.
  app.panel.lists.Tags.push({ Description: 'Nameless', Code: '0B000001', Actions: [255, 255] });
  await app.tapIcon('add');
  await app.tapInSheet('VYKA_TAG.ADD_MANUAL_DRAWER');
  await app.type('VYKA_TAG.PLACEHOLDER_DESCRIPTION', 'Typed');
  // G is not a hexadecimal digit. The valid code that follows is stored as typed, in lower case.
  await app.type('VYKA_TAG.PLACEHOLDER_CODE', '0b00000G');
  await app.offers('VYKA_TAG.RECAP_BUTTON', false);
  await app.type('VYKA_TAG.PLACEHOLDER_CODE', '0b000002');
  await app.tap('VYKA_TAG.RECAP_BUTTON');
  await app.isTold(SUCCEEDED);

  await app.tap('Nameless');
  await app.sees('VYKA_TAG.EDIT_TITLE');
  await app.tapIcon('more');
  await app.tapInSheet('VYKA_TAG.DELETE');
  await app.isTold('GLOBAL.STATUS_ERROR');
  expect(stored()).toEqual(['Anna Weber: 04A1B2C3D4', 'Nameless: 0B000001', 'Typed: 0b000002']);
});
