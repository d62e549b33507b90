/*
 * Plays a single user against a simulated cloud: for each kind of record in ROWS it reads the
 * record, edits its form at random, saves it, reads it again and compares the two. The forty
 * rounds of a test work on the same record, so each save starts from the outcome of the one
 * before. Some rows save through hooks of a mounted component, which is remounted for every round;
 * the others dispatch thunks directly. The variables at module level are filled before each test,
 * so the functions in ROWS may read them only when they run.
 */
import { NavigationContext } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { useState } from 'react';
import type { Panel } from '../../simulator/cloud/panels';
import { authAsync, authSelectors } from '../account';
import { qiroHttpClient } from '../api/httpClients';
import { installationsSelectors } from '../domain/installations';
import type { VykaContactOfUnit, VykaRuleWithMembers, VykaTimesliceRequest } from '../domain/records/accessControl';
import type { Installation } from '../domain/records/installations';
import { useContact } from '../features/accesscontrol/contacts/useContact';
import { MAX_UNIT_NUMBER, vykaActions } from '../features/accesscontrol/data';
import { fetchList } from '../features/accesscontrol/data/fetchList';
import { idOf, type RecordId } from '../features/accesscontrol/data/recordIds';
import type { ListName, VykaState } from '../features/accesscontrol/data/vyka.state';
import { useKeypad } from '../features/accesscontrol/keypads/useKeypad';
import { getRulesWithMembers } from '../features/accesscontrol/planning/planning.selectors';
import { usePlanning } from '../features/accesscontrol/planning/usePlanning';
import { afterTap, type Item, SelectionType } from '../features/accesscontrol/selection/selection';
import {
  codeRequestOf,
  contactRequestOf,
  toneRequestOf,
  unitRequestOf,
} from '../features/accesscontrol/shared/requests';
import { useTag } from '../features/accesscontrol/tags/useTag';
import { useTone } from '../features/accesscontrol/tones/useTone';
import { useUnit } from '../features/accesscontrol/units/useUnit';
import { formOf as placeFormOf } from '../features/installations/editing/installationForm';
import { contactInfoOf } from '../features/profile/contacts/contactRules';
import { useContacts } from '../features/profile/contacts/useContacts';
import { timersAsync } from '../features/timers';
import { createBoardUserSaves, runSteps } from '../features/transmitters/editing/boardUserSaves';
import { technicianQiroKeyAsync } from '../local/qiroKey';
import { installationsAsync } from '../operations/installations';
import { connectCloud } from '../testing/cloudOfScreens';
import { renderWithServices } from '../testing/openScreen';
import { type Chance, createChance } from '../testing/randomRound/chance.node';
import { type Toast, ToastContext } from './toasts/ToastProvider';

// Each save merges the form with what others have changed since it was opened. Whoever is alone gets exactly what the
// form shows, whatever he edits and however often he saves.

const SAVES = 40;
/**
 * The simulated cloud has to hold records with these ids, because the rows look them up and create
 * none.
 */
const MAIN_ENTRANCE = 1021;
const FRONT_GATE = 1002;
const YARD_LIGHTS = 1014;
const OFFICE = 102;
const FARM = 201;
const CUSTOMER = 301;

/**
 * Each listed value must have the type of its own field. A row names just the fields that make
 * sense when changed alone; fields that depend on each other belong in `edits`.
 */
type Choices<Form> = { [Name in keyof Form]?: Form[Name][] };

/**
 * `Record` is what a read gives and `Form` what the user edits. In here the name hides
 * TypeScript's built-in `Record`. NoInfer leaves `formOf` to determine the type of the form, so a
 * wrong field in the choices is an error instead of widening that type.
 */
interface Row<Record, Form> {
  kind: string;
  /**
   * Runs before the first round and after every save. Its result is what the next form is opened
   * with.
   */
  read: () => Promise<Record>;
  /**
   * Has to return a new object, because the test writes its edits straight into the form while
   * `opened` must stay as it was read.
   */
  formOf: (record: Record) => Form;
  /** Some values for the fields that can be edited one by one */
  choices: Choices<NoInfer<Form>>;
  /** What else the user can do. Each edit returns the fields that it changes. */
  edits?: ((form: NoInfer<Form>) => Partial<NoInfer<Form>>)[];
  /** For a form that holds its input itself */
  fill?: (form: NoInfer<Form>) => void;
  /**
   * Gets the record as it was opened beside the form, so that a save can tell the user's own
   * changes from those of others.
   */
  save: (form: NoInfer<Form>, opened: Record) => Promise<unknown>;
  /** What has to be the same after the save, if this is not all of the form */
  shown?: (form: NoInfer<Form>) => unknown;
}

/**
 * Created anew before each test, so the choices of one row do not hang on the rows that ran
 * earlier.
 */
let chance: Chance;
const pick = <Choice,>(...choices: Choice[]) => choices[chance.below(choices.length)];

let connection: ReturnType<typeof connectCloud>;
let phone: ReturnType<typeof renderWithServices>['store'];
let failures: Toast[];
/**
 * The handle of the response interceptor, needed to remove it after the test.
 */
let rewriter: number;

/**
 * Assigned by Screen whenever it renders, so it has to be called through this variable and not
 * from a copy.
 */
let openForm: () => void;
/**
 * Holds the results of the latest render. Rows read it at the moment of saving, since an object
 * kept from an earlier render would still have the old state.
 */
let hooks: ReturnType<typeof useForms>;
/**
 * Hooks cannot be called conditionally, so all of them run in every test, whichever row it is
 * about.
 */
const useForms = () => {
  const panel = { deviceId: MAIN_ENTRANCE };
  return {
    unit: useUnit(panel),
    contact: useContact(panel),
    keypad: useKeypad(panel),
    tag: useTag(panel),
    tone: useTone(panel),
    planning: usePlanning(panel),
    customer: useContacts({ contactId: CUSTOMER, isEdit: true }),
  };
};
/**
 * Exists just to give the hooks a component to live in and to hand their results to the test.
 */
const Forms = () => {
  hooks = useForms();
  return null;
};
/**
 * The counter serves as the key of Forms. Going from 0 to 1 makes React drop the old component and
 * mount a new one, so any state inside the hooks starts afresh, as it does when a user opens a
 * form.
 */
const Screen = () => {
  const [opening, setOpening] = useState(0);
  openForm = () => setOpening(opening + 1);
  return <Forms key={opening} />;
};
/**
 * Going back does nothing here, so Forms stays mounted and the same form can be saved a second
 * time.
 */
const navigation = { isFocused: () => false, addListener: () => () => {}, goBack: () => {} } as never;

/** The cloud may write an empty field as null or as an empty text, or omit it, and do so differently each time. */
const rewriteEmpty = (answered: unknown): unknown => {
  // Lists keep their length and order. Fields inside the items are rewritten, but an item that is
  // itself null or an empty text comes back as it is.
  if (Array.isArray(answered)) return answered.map(rewriteEmpty);
  // Ends the recursion at plain values. Null needs its own check because its type is 'object' too,
  // and Object.entries would throw on it.
  if (typeof answered !== 'object' || !answered) return answered;
  return Object.fromEntries(
    Object.entries(answered).flatMap(([name, value]) => {
      // flatMap removes one level of nesting, so a list with one pair keeps the field and an empty
      // list drops it.
      if (value !== null && value !== '') return [[name, rewriteEmpty(value)]];
      // The field { name: '' } may thus vanish, become { name: null } or stay. A null stays null
      // or vanishes, but never turns into a text, as the field may not be one.
      return pick([], [[name, null]], [[name, value]]);
    }),
  );
};

// The rewriting of empty fields is switched on last, so the setup itself works with the answers as
// the cloud gives them.
beforeEach(async () => {
  chance = createChance(7);
  connection = connectCloud();
  const { lists } = connection.cloud.panels.get(MAIN_ENTRANCE) as Panel;
  // chooseValidity also picks rule 2, so a second rule has to exist. The copy is shallow: nested
  // values are shared with the first rule.
  lists.Rules.push({ ...lists.Rules[0], Id: 2, Name: 'Night' });
  failures = [];
  // Keeps error toasts alone; a message of another type does not count as a failed save.
  const open = (toast: Toast) => {
    if (toast.type === 'error') failures.push(toast);
  };
  phone = renderWithServices(
    <NavigationContext.Provider value={navigation}>
      <ToastContext.Provider value={{ open, close: () => {} }}>
        <Screen />
      </ToastContext.Provider>
    </NavigationContext.Provider>,
  ).store;
  // `unwrap` turns a failed request into a rejection, so a broken setup ends the test here and not
  // in some later comparison.
  await act(async () => {
    phone.dispatch(vykaActions.openGateway(MAIN_ENTRANCE));
    await phone.dispatch(authAsync.fetchUserInfo('tina@example.com')).unwrap();
  });
  // Replaces the data in a copy of the answer and leaves its other fields alone.
  rewriter = qiroHttpClient.interceptors.response.use((answer) => ({ ...answer, data: rewriteEmpty(answer.data) }));
});
afterEach(() => {
  // The client is shared by all tests of the module. Without this, each test would put one more
  // rewriter on top of the earlier ones.
  qiroHttpClient.interceptors.response.eject(rewriter);
  connection.disconnect();
});

// The entry panel

const readList = async <Name extends ListName>(name: Name) => {
  // Failing here keeps the test from going on with old data, since the next line reads the store
  // and not the answer.
  await phone.dispatch(fetchList(name)).unwrap();
  return phone.getState().vyka[name].data as VykaState[Name]['data'][number][];
};

const [MORNING, NOON, EVENING] = ['2026-03-01T08:00', '2026-03-01T12:00', '2026-03-01T18:00'];
/**
 * Start and end are chosen as a pair, so no form gets an end before its start.
 */
const chooseWindow = () => pick({ DtFrom: MORNING, DtTo: NOON }, { DtFrom: NOON, DtTo: EVENING });
/**
 * Dates come only with a rule, and then in about half of the cases. Rule 2 with the first window
 * gives { RuleId: 2, DtFrom: MORNING, DtTo: NOON }.
 */
const chooseValidity = () => {
  const RuleId = pick(undefined, 1, 2);
  // The dates are set to undefined explicitly so that they overwrite those of an earlier edit;
  // left out, they would survive Object.assign. Spreading undefined or false adds nothing.
  return { RuleId, DtFrom: undefined, DtTo: undefined, ...(RuleId && chance.happens(0.5) && chooseWindow()) };
};
/**
 * Some pairs occur in both orders, so a save that swapped the two positions would fail the
 * comparison.
 */
const ACTIONS = [
  [255, 255],
  [1, 255],
  [255, 1],
  [1, 2],
  [2, 1],
];

/** Adds, removes, moves or changes one entry, or removes all. The same contact may be in the list more than once. */
const editCallList = ({ Contacts }: { Contacts: VykaContactOfUnit[] }) => {
  // Takes the contact from the store, so the contact list has to be read before this edit can run.
  const added = { ContactId: pick(...phone.getState().vyka.contact.data).ObjId };
  // In an empty list there is no entry at this place. The added contact then stands in for it, and
  // moving or changing an entry amounts to adding one.
  const place = chance.below(Contacts.length);
  const { [place]: entry = added } = Contacts;
  // toSpliced copies, so the given list stays unchanged. With contacts 1, 2, 3 and place 1,
  // `others` is 1, 3, and the outcomes are: nothing; 1, 3; a new entry before 2; 2 put back at
  // position 0, 1 or 2; or 2 with another validity. An addition beyond the maximum cuts off the
  // last entry.
  const others = Contacts.toSpliced(place, 1);
  return {
    Contacts: pick(
      [],
      others,
      Contacts.toSpliced(place, 0, added).slice(0, MAX_UNIT_NUMBER),
      others.toSpliced(chance.below(Contacts.length), 0, entry),
      others.toSpliced(place, 0, { ...entry, ...chooseValidity() }),
    ),
  };
};

/** What was ticked or unticked in the form of the rule */
let touchedIds: Set<RecordId>;
/**
 * Builds the edit for one member list of the rule: it taps a random item from the store's list,
 * which ticks or unticks it, and returns the new members under the name of that list.
 */
const tick =
  <Name extends 'Timeslices' | 'Contacts' | 'Keypads' | 'Tags'>(name: Name, list: ListName) =>
  (rule: VykaRuleWithMembers) => {
    const item = pick<unknown>(...phone.getState().vyka[list].data) as Item;
    const chosen = afterTap(rule[name] ?? [], item, SelectionType.CHECKBOX);
    // Unticking the last time slice is skipped, so the form never loses them all. Returning before
    // the next line also keeps the item from counting as touched.
    if (name === 'Timeslices' && !chosen.length) return {};
    // An item that is ticked and later unticked again remains in the set, once.
    touchedIds.add(idOf(item));
    return { [name]: chosen };
  };

// Installations and devices

const readSite = async () => {
  const sites = await phone.dispatch(installationsAsync.fetchInstallations(true)).unwrap();
  return sites.find(({ id }) => id === OFFICE) as Installation;
};

/**
 * The latest start is 7:30 and the earliest end 8:00, so any combination has its start before its
 * end.
 */
const chooseHours = () => ({
  StartHour: pick(0, 7),
  StartMinute: pick(0, 30),
  EndHour: pick(8, 23),
  EndMinute: pick(0, 59),
});

/**
 * Given to runSteps so that a failed step makes the save reject, which in turn fails the test.
 */
const fail = (failure: unknown) => {
  throw failure;
};

/**
 * Checks each row against its own record and form types, then hides these types so that rows of
 * different kinds fit into one array.
 */
const row = <Record, Form extends object>(given: Row<Record, Form>) => given as unknown as Row<unknown, object>;

const placeRow = (kind: string, siteId: number, read: () => Promise<Installation>) =>
  row({
    kind,
    // Turns the installation into a form at once, so `opened` is a form here too and is passed to
    // the save as such.
    read: async () => placeFormOf(await read()),
    formOf: (place) => ({ ...place }),
    choices: { name: ['Barn', 'Farm'], description: ['', 'Wide'], timezone: ['Europe/Rome', 'Europe/Berlin'] },
    edits: [
      () => ({ address: 'Feldweg 2', latitude: 50, longitude: 7 }),
      () => ({ address: 'Parkweg 1', latitude: 50, longitude: 8 }),
    ],
    save: (form, opened) => {
      // The address and its coordinates are edited together above, so a save never gets a new
      // address with the old position.
      const installationEdited = { ...form, siteId, opened };
      return phone.dispatch(technicianQiroKeyAsync.editInstallation({ installationEdited })).unwrap();
    },
  });

const ROWS = [
  row({
    kind: 'a unit with its call list',
    // editCallList picks from the contacts in the store, so they are read first. Listed three
    // times beside three single fields, it makes up half of the possible edits.
    read: async () => {
      await readList('contact');
      return (await readList('unit'))[0];
    },
    formOf: unitRequestOf,
    choices: { Name: ['Weber', 'Maier'], Description: ['', 'Left'], KeyboardCode: ['', '12'] },
    edits: [editCallList, editCallList, editCallList],
    save: (form, opened) => hooks.unit.onSavePress(form, opened),
  }),
  row({
    kind: 'a contact',
    // The next round takes the first item again, so this relies on the saved contact keeping its
    // place in the list.
    read: async () => (await readList('contact'))[0],
    formOf: contactRequestOf,
    choices: {
      Name: ['Anna', 'Berta'],
      Description: ['', 'Left'],
      Phone: ['+49221555', '+49221666'],
      Actions: ACTIONS,
    },
    edits: [chooseValidity],
    save: (form, opened) => hooks.contact.onSavePress(form, opened),
  }),
  row({
    kind: 'a keypad code',
    read: async () => (await readList('keypad'))[0],
    formOf: codeRequestOf,
    choices: { Description: ['Post', 'Milk'], Code: ['1234', '4321'], Actions: ACTIONS },
    edits: [chooseValidity],
    save: (form, opened) => hooks.keypad.onSavePress(form, opened),
  }),
  row({
    kind: 'a tag',
    read: async () => (await readList('tag'))[0],
    formOf: codeRequestOf,
    choices: { Description: ['Post', 'Milk'], Actions: ACTIONS },
    edits: [chooseValidity],
    save: (form, opened) => hooks.tag.onSavePress(form, opened),
  }),
  row({
    kind: 'a tone',
    read: async () => (await readList('dtmfTones'))[2],
    formOf: toneRequestOf,
    choices: { Description: ['', 'Post'], Code: ['5#', '6#'], Action: [2, 3] },
    save: (form, opened) => hooks.tone.onSavePress(form, opened),
  }),
  row({
    kind: 'a time slice',
    read: async () => (await readList('timeslice'))[0],
    // Leaves the id out of the form; the save learns it only from `opened`.
    formOf: ({ Id, ...form }): VykaTimesliceRequest => form,
    choices: { Name: ['Day', 'Work'], Flags: [0, 1], Weekdays: [1, 2, 62, 127] },
    edits: [chooseWindow],
    save: (form, opened) => hooks.planning.onAddEditTimeslicePress(form, opened),
  }),
  row({
    kind: 'a rule with its members',
    read: async () => {
      // Starts over with each read, so the set covers exactly the edits made since the form was
      // opened. A repeated save gets the same set again.
      touchedIds = new Set();
      // The selector joins the rule with its members from the store, so all five lists have to be
      // there before it runs.
      for (const name of ['rule', 'timeslice', 'contact', 'keypad', 'tag'] as const) await readList(name);
      return getRulesWithMembers(phone.getState()).find(({ Id }) => Id === 1) as VykaRuleWithMembers;
    },
    formOf: (rule) => ({ ...rule }),
    choices: { Name: ['Staff', 'Team'] },
    edits: [
      tick('Timeslices', 'timeslice'),
      tick('Contacts', 'contact'),
      tick('Keypads', 'keypad'),
      tick('Tags', 'tag'),
    ],
    save: (form, opened) => hooks.planning.onAddEditRulePress(form, touchedIds, opened),
    // Compares the name and the ids of the members. Sorting them makes the order in which they
    // were ticked irrelevant.
    shown: ({ Name, Timeslices = [], Contacts, Keypads, Tags }) => [
      Name,
      ...[...Timeslices, ...Contacts, ...Keypads, ...Tags].map(idOf).sort(),
    ],
  }),
  row({
    kind: 'a timer',
    read: async () => (await phone.dispatch(timersAsync.getTimers(FRONT_GATE)).unwrap())[0],
    // Both sides of the comparison pass through here and no edit changes State, so it is 1 on both
    // and cannot make them differ.
    formOf: (timer) => ({ ...timer, State: 1 }),
    choices: { Mode: [1, 2], WeekMask: [0, 1, 31, 255] },
    edits: [chooseHours],
    save: (payload, opened) =>
      phone.dispatch(timersAsync.modifyTimer({ automationId: FRONT_GATE, payload, opened })).unwrap(),
  }),
  row({
    kind: 'a special day',
    read: async () => (await phone.dispatch(timersAsync.getTimersSpecialDays(FRONT_GATE)).unwrap())[0],
    // Mode is missing from the single choices because it changes only together with the hours: all
    // zero for mode 1, chosen ones for mode 2.
    formOf: (day) => ({ ...day }),
    choices: { Year: [2027, 2028], Month: [1, 12], Day: [1, 31] },
    edits: [
      () => ({ Mode: 1, StartHour: 0, StartMinute: 0, EndHour: 0, EndMinute: 0 }),
      () => ({ Mode: 2, ...chooseHours() }),
    ],
    save: (payload, opened) =>
      phone.dispatch(timersAsync.modifyTimersSpecialDay({ automationId: FRONT_GATE, payload, opened })).unwrap(),
  }),
  row({
    kind: 'a board user',
    read: async () => {
      const reading = phone.dispatch(installationsAsync.getBoardusers({ automationId: FRONT_GATE, data: [] }));
      const { data = [] } = await reading.unwrap();
      return data[0];
    },
    formOf: (boardUser) => ({ ...boardUser }),
    choices: { name: ['', 'Anna'], mode: [1, 2], autom1Cmd: [undefined, null, 3], autom2Cmd: [undefined, null, 4] },
    edits: [
      () => ({ dateFrom: null, dateTo: null }),
      () => ({ dateFrom: '2027-01-01T00:00:00.000Z', dateTo: '2027-01-31T00:00:00.000Z' }),
    ],
    // The one save besides the customer's that makes no use of `opened`: the steps are built from
    // the form alone.
    save: (form) => runSteps(createBoardUserSaves(phone, FRONT_GATE).editTransmitter(form), fail),
    // The flags for commands and dates follow from the other fields.
    shown: ({ state, ...form }) => form,
  }),
  placeRow('the place of an installation', OFFICE, readSite),
  placeRow('the place of a local installation', FARM, async () => {
    // Only the success of the request matters here; the installation itself is taken from the
    // store.
    await phone.dispatch(installationsAsync.getLocalInstallationDataById(FARM)).unwrap();
    return installationsSelectors.getInstallationById(phone.getState(), FARM) as Installation;
  }),
  row({
    kind: 'the texts of a device',
    read: async () => {
      const device = (await readSite()).devices?.find(({ id }) => id === YARD_LIGHTS);
      // Missing texts become empty ones, so the form always has a name and a description, while a
      // missing icon stays undefined.
      return { name: device?.name ?? '', description: device?.description ?? '', iconName: device?.iconName };
    },
    formOf: (texts) => ({ ...texts }),
    choices: { name: ['Yard', 'Lights'], description: ['', 'Wide'], iconName: [undefined, 'bulb', 'gate'] },
    save: (form, opened) => {
      // The ids are added at saving and are therefore no part of the form that is compared.
      const edit = { ...form, deviceId: YARD_LIGHTS, siteId: OFFICE, opened };
      return phone.dispatch(installationsAsync.modifyAutomation(edit)).unwrap();
    },
  }),
  row({
    kind: 'an output of a virtual automation',
    read: async () => {
      // Called for its effect alone; the result is dropped.
      await readSite();
      const { data } = await phone.dispatch(installationsAsync.fetchAdditionalAutomationInfo(YARD_LIGHTS)).unwrap();
      // Works on the second output, or on an empty form if there is none.
      return data.terminals?.[1] ?? {};
    },
    formOf: (terminal) => ({ ...terminal }),
    choices: {
      commandType: [1, 2, 3],
      commandDuration: [1, 20],
      commandLabelTimed: ['', 'Flash'],
      stateActive: [0, 1],
      stateLabelActive: ['', 'Bright'],
    },
    save: (terminal, opened) => {
      const edit = { automationId: YARD_LIGHTS, terminal, opened };
      return phone.dispatch(installationsAsync.editTerminalVirtualAutomation(edit)).unwrap();
    },
  }),
  row({
    kind: 'a routine',
    read: async () => (await phone.dispatch(installationsAsync.fetchScenariosList({})).unwrap())[0],
    formOf: (scenario) => ({ ...scenario }),
    choices: { name: ['Home', 'Away'], descr: ['', 'Opens both'] },
    save: (form, opened) => phone.dispatch(installationsAsync.editScenario({ ...form, opened })).unwrap(),
  }),
  row({
    kind: 'a customer in the address book',
    read: async () => {
      await phone.dispatch(authAsync.fetchContactsList()).unwrap();
      return authSelectors.getContacts(phone.getState())?.find(({ id }) => id === CUSTOMER);
    },
    formOf: contactInfoOf,
    choices: {
      firstName: ['Ida', 'Ina'],
      lastName: ['Moser', 'Maier'],
      email: ['', 'ida@example.com'],
      cellphone: ['', '+49221555'],
    },
    // This form lives in the hook, so the edited values have to be put there before the save.
    fill: (form) => hooks.customer.setContactInfo(form),
    save: () => {
      // Ignores the form it is given and sends what the hook has made of it. `hooks.customer` has
      // to be read here, after the render that followed `fill`.
      const edit = { contactId: CUSTOMER, contact: hooks.customer.request };
      return phone.dispatch(authAsync.editContact(edit)).unwrap();
    },
  }),
  row({
    kind: 'the profile',
    read: () => phone.dispatch(authAsync.fetchUserInfo('tina@example.com')).unwrap(),
    formOf: (user = { id: 0 }) => ({ ...user }),
    choices: {
      firstName: ['Tina', 'Martina'],
      phone: ['', '+49221555'],
      companyName: ['', 'Gates'],
      countryName: ['Italy', 'Germany'],
      birthDate: ['', '1990-05-04T00:00:00.000Z'],
    },
    save: (user, opened) => phone.dispatch(authAsync.editUserProfile({ user, opened })).unwrap(),
    // The form offers no way to edit updatedAt, so it does not take part in the comparison.
    shown: ({ updatedAt, ...user }) => user,
  }),
];

/** Null and an empty text both stand for nothing. */
const known = (form: unknown) =>
  JSON.parse(JSON.stringify(form, (_, value) => (value === null || value === '' ? undefined : value)));

test.each(ROWS)('whoever is alone gets $kind as the form shows it', async (row) => {
  const { read, formOf, choices, edits = [], fill, save, shown = (form) => form } = row;
  // Makes one edit for each single field, in the same shape as those in `edits`, so both can be
  // drawn from one pot. A contact has four such fields and one further edit, thus five to choose
  // from.
  const chooseOne = Object.entries(choices).map(([name, values]) => () => ({ [name]: pick(...(values as unknown[])) }));

  let opened = await act(read);
  for (let saved = 0; saved < SAVES; saved += 1) {
    // Comes after the read, so that the new hooks start with the data just loaded.
    await act(openForm);
    const form = formOf(opened);
    // Counts down to 0 inclusive, which makes one to four edits: starting at 2, it runs for 2, 1
    // and 0. Each edit sees the changes of those before it.
    for (let edited = chance.below(4); edited >= 0; edited -= 1)
      Object.assign(form, pick(...chooseOne, ...edits)(form));
    if (fill) await act(() => fill(form));
    // The cloud's answer may get lost on its way, and the user then saves again.
    for (let tries = pick(1, 2); tries > 0; tries -= 1) await act(() => save(form, opened));
    // Catches saves that report a failure by a toast without rejecting. The list is not emptied
    // between rounds, as it has to be empty in each.
    expect(failures).toEqual([]);
    opened = await act(read);
    // Both sides go through the same functions, so a field that was saved as '' and comes back as
    // null or not at all still counts as equal.
    expect(known(shown(formOf(opened)))).toEqual(known(shown(form)));
  }
});
