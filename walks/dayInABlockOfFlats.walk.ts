/*
 * Follows a technician and an owner through one shared simulated world, from claiming a gateway to
 * a closed support request. The technician's app is opened first and does the whole setup; the
 * owner's phone joins her world after the transfer. The helpers rely on the screen that the
 * previous one left open and on the data it created. Between the two halves, the test compares the
 * lists stored in the panel with what was entered, and at the end it searches the logs of both
 * apps for secrets.
 */
import { CONFIRMED, nameOf, WAITING } from './addGateway';
import { type AccessApp, openAccessApp } from './atEntrance';
import { button, showApp, untilIdle } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { timeOf } from './passTime';
import { drag, enter, OTTO, TINA } from './people';
import { watchLogs } from './secrets';
import { DONE, SUCCEEDED } from './toasts';

// A whole day as users experience it. The walk only uses the app and the simulated world's page, and never changes the
// cloud directly.

const HOUSE = 'Lindenhof';
const KEYCODE = 'VYKADARK00000000';
const SIM = '3330020502';
const PHONES = { 'Mia Berg': '+4922855571', 'Jon Berg': '+4922855572', 'Rosa Lind': '+4922855573' };
const TAGS = ['0C0FFEE1', '0C0FFEE2'];
const DOOR_CODE = '73915284';

const NAME = 'VYKA_TIMESLICE_AND_SPECIAL_PERIODS.PLACEHOLDER_NAME';
const OPEN_DOOR = 'VYKA_MODULE_SETTINGS.{OpenDoor}';

let tina: AccessApp;
let otto: WalkedApp | undefined;
let time: ReturnType<typeof timeOf>;
// Otto's phone is missing if the walk fails before the transfer, hence the optional call. It is
// closed first because it lives in the world of Tina's app.
afterEach(async () => {
  await otto?.close();
  await tina.close();
});

/**
 * Waits for the toast as well, so that the next step starts after the saving was confirmed. Time
 * slices and rules are confirmed with a different toast than contacts and keypad codes, so the
 * caller can pass the expected one.
 */
const save = async (told = SUCCEEDED) => {
  await tina.tap('GLOBAL.SAVE');
  await tina.isTold(told);
};

const connectBySms = async () => {
  await tina.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await tina.sees('Workshop');
  await tina.tapIcon('add');
  await tina.tap('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.CONNECTED_TITLE');
  await tina.type('MODIFY_INSTALLATION.NAME_PLACEHOLDER', HOUSE);
  await tina.tap('GLOBAL.NEXT');
  await tina.sees('CONFIGURATION_DEVICE.SCANNING_SECTION.TAB_QR');
  await tina.byHand(KEYCODE, 'Show to the camera');
  await tina.tap('GLOBAL.CONTINUE');
  await tina.type('SIGNUP.CREATE_ACCOUNT.PLACEHOLDER_TELEPHONE', SIM);
  await tina.type('APN', 'iot.example');

  // Listening starts before the tap; otherwise the page with the messages could open unnoticed and
  // the walk would wait in vain.
  const opened = tina.context.waitForEvent('page');
  await tina.tap('VYKA_ONBOARDING_SECOND_STEP.BUTTON');
  const messages = await opened;
  // The app is in the background while the messages page is in front, as on a real phone, and
  // returns once the message was received.
  await showApp(tina, 'hidden');
  await messages.getByRole('button', { name: 'Send' }).click();
  await messages.getByText('RECEIVED').waitFor();
  await messages.close();
  await showApp(tina, 'visible');
  await tina.tapInSheet('OK');
  await tina.sees(WAITING);
  await time.leap(30_000);
  await time.passUntil(CONFIRMED);
  await tina.tap('GLOBAL.GO_TO_DEVICE');
};

const addModules = async () => {
  await tina.sees('STATUS_SYSTEM.BUTTON');
  await tina.tapIcon('add');
  await tina.tapInSheet('GATEWAY_DETAILS.WHAT_DO_YOU_WANT_TO_ADD_DRAWER.MODULES');
  // The order counts: the final check expects the call buttons in modules[1]. The module with the
  // buttons is added first and comes after the one that is already at index 0.
  for (const module of ['VYK8C', 'VYKKB', 'VYKRFID']) {
    await tina.control('button', `Add ${module}`).click();
    await tina.tapInSheet('GLOBAL.ADD');
    await tina.isTold(SUCCEEDED);
  }
  await tina.back();
};

/**
 * Fills in a form that is already open, so it serves both the address book and the creation of a
 * flat. The name also selects the phone number, which is why only keys of PHONES are accepted.
 */
const fillContact = async (name: keyof typeof PHONES) => {
  await tina.type('VYKA_CONTACT.PLACEHOLDER_NAME', name);
  await tina.type('VYKA_CONTACT.PLACEHOLDER_PHONE', PHONES[name]);
  await tina.choose('Dial-to-open action 1', OPEN_DOOR);
  await save();
};

/** The Bergs are added to the address book before their flat is created. Mrs Lind is added while hers is created. */
const putFlatsOnButtons = async () => {
  await tina.tap('VYKA.CONTACT_MANAGEMENT.ADDRESS_BOOK');
  await tina.sees('VYKA_CONTACT.EMPTY_LIST');
  for (const name of ['Mia Berg', 'Jon Berg'] as const) {
    await tina.tapIcon('add');
    await fillContact(name);
  }
  await tina.back();

  // Slots count from 0, as in the panel's list of buttons. The callback runs while the contact
  // list is open and has to leave the wanted contacts ticked, because the confirmation follows
  // directly.
  const addFlat = async (slot: number, name: string, chooseContacts: () => Promise<void>) => {
    const place = tina.page.getByTestId(`slot-${slot}`).filter({ visible: true });
    await place.click();
    await tina.tapInSheet('VYKA_UNIT.NEW_UNIT');
    await tina.type('VYKA_UNIT.PLACEHOLDER_NAME', name);
    await tina.tap('GLOBAL.NO_CONTACTS');
    await tina.tap('VYKA_UNIT.ADD_CONTACT_TO_UNIT');
    await chooseContacts();
    await tina.tap('GLOBAL.CONFIRM');
    await tina.tap('VYKA_UNIT.BACK_TO_THE_UNIT_BUTTON_LINK');
    await tina.tap('GLOBAL.SAVE');
    await place.getByText(name).waitFor();
    // The toast for the button may replace the toast for the unit.
    await untilIdle(tina);
    // One toast or two may arrive, so they are taken until none is left. A leftover toast could
    // pass for the confirmation of a later step.
    while (tina.timesTold(SUCCEEDED)) await tina.isTold(SUCCEEDED);
  };
  await tina.tap('VYKA.CONFIG_MODULE.MANAGE_MODULE');
  await tina.tap('VYK8C');
  await addFlat(0, 'Berg', async () => {
    await tina.tap('Mia Berg');
    await tina.tap('Jon Berg');
  });
  await addFlat(1, 'Lind', async () => {
    await tina.tap('VYKA_CONTACT.ADD_TITLE');
    await fillContact('Rosa Lind');
    // A contact created from this list is ticked by the app itself. Tapping it, as for the Bergs,
    // would untick it.
    await tina.page.getByRole('checkbox', { name: 'Rosa Lind', checked: true }).waitFor();
  });
  await tina.back();
  await tina.back();
};

const letCleanersIn = async () => {
  await tina.tap('VYKA.MANAGEMENT_PLANNING.ACCESS_RULES');
  await tina.sees('VYKA_RULES.EMPTY_LIST');
  await tina.tapIcon('add');
  await tina.type(NAME, 'Cleaners');

  await tina.tapIcon('picker-Timeslice');
  await tina.tap('VYKA_TIMESLICE_AND_SPECIAL_PERIODS.ADD_TITLE');
  await tina.tapInSheet('VYKA.MANAGEMENT_PLANNING.TIMESLOT');
  await tina.type(NAME, 'Working days');
  // A new time slice starts with all days ticked, so these two taps remove the weekend. What
  // remains is 0b0111110 in the final check: five bits set, with the first and the last one
  // cleared.
  await tina.tick('Saturday');
  await tina.tick('Sunday');
  await save(DONE);
  await tina.tap('GLOBAL.CONFIRM');

  await tina.tapIcon('picker-Keypad');
  await tina.tap('VYKA_KEYPAD.ADD_TITLE');
  await tina.type('VYKA_KEYPAD.PLACEHOLDER_DESCRIPTION', 'Cleaning firm');
  await tina.type('VYKA_KEYPAD.PLACEHOLDER_KEYBOARDCODE', DOOR_CODE);
  await tina.choose(read('VYKA_KEYPAD.PLACEHOLDER_ACTION', { num: '1' }), OPEN_DOOR);
  await save();
  await tina.tap('GLOBAL.CONFIRM');

  await tina.tapIcon('picker-Tag');
  await tina.tap('VYKA_TAG.ADD_TITLE');
  await tina.tapInSheet('VYKA_TAG.ADD_LOCAL_DRAWER');
  await tina.type('VYKA_TAG.PLACEHOLDER_DESCRIPTION', 'Cleaner');
  await tina.choose(read('VYKA_TAG.PLACEHOLDER_ACTION', { num: '1' }), OPEN_DOOR);
  await tina.tap('GLOBAL.CONTINUE');
  for (const Tag of TAGS) {
    // A tag is held to the reader only while the reader waits for one. The toast after each tag
    // keeps the second from being presented before the first is stored.
    await tina.until(panel().reader.isWaiting);
    await tina.byHand(`${nameOf(KEYCODE)} (${gateway().id}): reader`, 'Hold to the reader', { Tag });
    await tina.isTold('VYKA_TAG.SUCCESS_ACQUIRE_RFID');
  }
  await tina.tap('VYKA_TAG.ASSOCIATE_TAGS');
  await tina.tap('VYKA_TAG.RECAP_BUTTON');
  await tina.isTold(SUCCEEDED);
  await tina.tap('GLOBAL.CONFIRM');
  // Both tags were given one description, and the app numbers the second itself.
  await tina.sees('Cleaner, Cleaner - 2');
  await save(DONE);
  await tina.back();
};

const program = async () => {
  await tina.tap('STATUS_SYSTEM.BUTTON');
  await tina.tapInSheet('STATUS_SYSTEM.CONFIRM_DRAWER.BUTTON');
  // The button for programming is also visible before the programming starts. Waiting for the
  // cancel button first proves that it is running, so the second wait really means its end.
  await time.passUntil('GLOBAL.CANCEL');
  await time.passUntil('STATUS_SYSTEM.BUTTON');
  await tina.isTold(DONE);
  await tina.back();
};

const handOver = async () => {
  await tina.tap('USER_CARD.NO_ASSOCIATE');
  await tina.tap('Otto Brandt');
  await tina.tap('GLOBAL.CONTINUE');
  await tina.tap('CONTACT_DETAIL.BUTTON_TRANSFER');
  await tina.sees('CONTACT_DETAIL.TRANSFER_PENDING');
  for (let screens = 3; screens > 0; screens -= 1) await tina.back();
  // Accepts the transfer on the simulated world's page, before Otto's phone is opened.
  await tina.byHand(`1. to ${OTTO.username}`, 'Accept transfer');
};

const askForSupport = async (owner: WalkedApp) => {
  // An installation that was transferred has no technician until its new owner assigns one.
  await owner.tap('TECHNICIAN_LIST.TITLE');
  await owner.tap('Tina Keller');
  await owner.tap('TECHNICIAN_DETAIL.BUTTON');
  // Looking for the switch in its off state makes sure that the click assigns the technician and
  // doesn't remove her. The next line waits until the switch has turned.
  await owner.page.getByRole('switch', { name: HOUSE, checked: false }).click();
  await owner.page.getByRole('switch', { name: HOUSE, checked: true }).waitFor();
  await untilIdle(owner);
  for (let screens = 3; screens > 0; screens -= 1) await owner.tapIcon('arrow-left');

  await owner.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await owner.tap(HOUSE);
  await owner.sees(nameOf(KEYCODE));
  await owner.tapIcon('more');
  await owner.tap('EDIT_INSTALLATION.ASK_SUPPORT');
  await owner.type('CREATE_TICKET_FIRST_STEP.DESCRIPTION', 'The bell of the Linds is too quiet.');
  await owner.tap('GLOBAL.NEXT');
  await owner.tap('CREATE_TICKET_SECOND_STEP.BUTTON');
  await owner.tap('CREATE_TICKET_RESULT.BUTTON');
};

const closeRequest = async () => {
  await tina.tap('BOTTOM_TAB_BAR.HOME');
  await button(tina, 'User profile').click();
  await tina.tap('HOME.DASHBOARD_CARD.ANSWERED_TICKETS');
  await tina.tap(HOUSE);
  await tina.tap('INSTALLATION_DETAILS_REQUEST_STATUS.TECHNICIAN_PENDING');
  await tina.sees('The bell of the Linds is too quiet.');
  await tina.tap('TICKET_DETAIL.BUTTON');
  await tina.type('CLOSE_TICKET.INPUT', 'Volume raised.');
  // This button opens a sheet whose own button has the same text, so the second tap is confined to
  // the sheet.
  await button(tina, 'CLOSE_TICKET.BUTTON').click();
  await tina.tapInSheet('CLOSE_TICKET.BUTTON');
  await tina.sees('HEADERS.TITLE_INSTALLATION');
};

/**
 * Searches anew at each call and throws until connectBySms has claimed the gateway. The panel
 * below is found by the id of this device.
 */
const gateway = () => {
  const found = tina.cloud.devices.find(({ keycode }) => keycode === KEYCODE);
  if (!found) throw new Error('The gateway was not claimed');
  return found;
};

const panel = () => {
  const found = tina.cloud.panels.get(gateway().id);
  if (!found) throw new Error('The gateway has no panel');
  return found;
};

test('a technician sets up a block of flats, transfers it to its owner and answers a support request', async () => {
  const logs = watchLogs();
  tina = await openAccessApp();
  time = timeOf(tina);
  logs.add(tina);
  await enter(tina, TINA);
  await connectBySms();
  await addModules();
  await putFlatsOnButtons();
  await letCleanersIn();
  await program();

  const { Units, Contacts, Keypads, Tags, Rules } = panel().lists;
  // Follows a call button to phone numbers: the slot holds the ObjId of a unit, the unit lists
  // ContactIds, and each of these leads to a contact's Phone. Slot 0 leads to the Berg flat and so
  // to the numbers of Mia and Jon, in that order. A slot without a unit gives undefined and fails
  // the comparison.
  const calledBy = (slot: number) =>
    Units.find(({ ObjId }) => ObjId === (panel().modules[1].Config.Buttons as string[])[slot])?.Contacts?.map(
      ({ ContactId }) => Contacts.find(({ ObjId }) => ObjId === ContactId)?.Phone,
    );
  expect([calledBy(0), calledBy(1)]).toEqual([[PHONES['Mia Berg'], PHONES['Jon Berg']], [PHONES['Rosa Lind']]]);
  expect(Rules).toMatchObject([{ Name: 'Cleaners', Timeslices: [{ Weekdays: 0b0111110 }] }]);
  // Sorting makes the result independent of the order in the panel, but the expected list is not
  // sorted. It matches because both tags start with 0 and the door code with 7; new codes have to
  // keep that order.
  expect([...Keypads, ...Tags].map(({ Code, Actions, RuleId }) => [Code, Actions, RuleId]).sort()).toEqual(
    [...TAGS, DOOR_CODE].map((code) => [code, [1, 255], Rules[0].Id]),
  );
  // After the programming, nothing may be left that the panel has yet to receive.
  expect(panel().programming.hasChanges()).toBe(false);

  await handOver();
  otto = await openApp({ secondPhoneIn: tina.world });
  logs.add(otto);
  await enter(otto, OTTO);
  await askForSupport(otto);
  await closeRequest();
  await otto.tapIcon('more');
  await otto.tap('EDIT_INSTALLATION.REQUESTS');
  await drag(otto, 'SUPPORT_REQUEST_DRAWER.PENDING', { down: 150 });
  await otto.tap('SUPPORT_REQUEST_DRAWER.CLOSED');
  await otto.sees('Volume raised.');

  // The last eight digits are searched for, so that a number is also found without its prefix:
  // +4922855571 becomes 22855571.
  const numbers = [SIM, ...Object.values(PHONES)].map((number) => number.slice(-8));
  // Networks without a password give an empty list here and drop out, so no empty value reaches
  // the search.
  const wifiKeys = tina.phone.networks.flatMap(({ password }) => password || []);
  logs.expectNoSecret(TINA.password, OTTO.password, ...wifiKeys, ...numbers, DOOR_CODE, ...TAGS);
}, 300_000);
