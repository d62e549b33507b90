/*
 * Checks that forms cope with other people changing the same panel between opening and saving. The
 * tests open a screen of the real stack on a simulated cloud, drive it by its visible texts and
 * labels, and play the other people by changing the panel's arrays and objects in place. Faults
 * set on the connection make chosen requests fail, before or after the change itself. The results
 * are read from the collected toasts, the open screens and the panel's records.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { act, configure, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Panel } from '../../../simulator/cloud/panels';
import { VykaStackScreen } from '../../app/navigation/featureRoutes';
import { type Toast, ToastContext } from '../../app/toasts/ToastProvider';
import { connectCloud } from '../../testing/cloudOfScreens';
import { renderWithServices } from '../../testing/openScreen';
import { TimesliceType } from './data';
import { fetchList } from './data/fetchList';
import type { Change } from './data/heldLists';
import type { ListName } from './data/vyka.state';
import { VykaStack } from './VykaStack';

// Several people look after one entry panel at the same time.

const MAIN_ENTRANCE = 1021;
/**
 * Serves the cases that need this panel's own set of modules: the welcome message and the adding
 * of a module.
 */
const SIDE_ENTRANCE = 1022;
const PANEL_MODEL = 27;

// On a busy machine a screen may take longer than the second for which the library waits.
configure({ asyncUtilTimeout: 20_000 });

/**
 * Replaced before each test, so the helpers below must be called inside a test. The rows of
 * `FORMS` are built earlier, when the module loads, and therefore take the panel as a parameter.
 */
let connection: ReturnType<typeof connectCloud>;
beforeEach(() => {
  // The navigation library warns about the callbacks in the parameters of the pickers.
  jest.spyOn(console, 'warn').mockImplementation();
  connection = connectCloud();
});
afterEach(() => connection.disconnect());

const panelOf = (gatewayId: number) => {
  // An unknown id stops the test here with its number instead of failing later on undefined.
  const panel = connection.cloud.panels.get(gatewayId);
  if (!panel) throw new Error(`${gatewayId} has no panel`);
  return panel;
};

/**
 * Starts the stack with `name` as its only route, so going back from a form ends on that screen.
 * Toasts are collected in an array instead of being shown, and `others` adds route parameters
 * beside the device.
 */
const open = (gatewayId: number, name: VykaStackScreen, others: object = {}) => {
  const toasts: Toast[] = [];
  const params = { device: { id: gatewayId, modelId: PANEL_MODEL }, ...others };
  const navigation = createNavigationContainerRef<ParamListBase>();
  const { store } = renderWithServices(
    <ToastContext.Provider value={{ open: (toast) => toasts.push(toast), close: () => {} }}>
      <NavigationContainer ref={navigation} initialState={{ routes: [{ name, params }] }}>
        <VykaStack />
      </NavigationContainer>
    </ToastContext.Provider>,
  );
  // `toasts` is the live array and `screens` a function, because both are read again after later
  // steps.
  return { toasts, store, screens: () => navigation.getRootState()?.routes.map((route) => route.name) };
};

/**
 * Waits until the text appears, and fails if several elements match it. The async `act` lets the
 * updates set off by the press run before the next step.
 */
const press = async (text: string) => {
  const control = await screen.findByText(text);
  await act(async () => fireEvent.press(control));
};
/**
 * Does not wait for the picker, so the form must already be on the screen.
 */
const openPicker = (kind: string) => act(async () => fireEvent.press(screen.getByTestId(`picker-${kind}`)));
/**
 * Replaces the whole content of the field, it does not append.
 */
const type = async (label: string, text: string) => fireEvent.changeText(await screen.findByLabelText(label), text);

/**
 * One case of the big test on saving. `others` and `mine` are compared with the same object that
 * `record` returns; where both name a field, the value in `mine` is the expected one.
 */
interface Row {
  kind: string;
  list: ListName;
  /**
   * The main entrance if left out.
   */
  gateway?: number;
  /** The screen from which `edit` goes to the form */
  from: VykaStackScreen;
  params?: object;
  /**
   * Ends with the form open and changed but not saved, as the test itself presses Save.
   */
  edit: () => Promise<void>;
  /** The record in the cloud */
  record: (panel: Panel) => object;
  /** What others change after the form was opened */
  others: object;
  /**
   * The fields that the input of `edit` must leave in the record.
   */
  mine: object;
}

/** Renames a record in its form, which opens from a list. */
const renames = (name: string, label: 'Name' | 'Description') => ({
  // The label is also the name of the field: `renames('Weber', 'Name')` expects `{ Name: 'Renamed'
  // }`.
  edit: async () => {
    await press(name);
    await type(label, 'Renamed');
  },
  mine: { [label]: 'Renamed' },
});

/**
 * The menu button is looked up without waiting, so callers first wait for a text of the loaded
 * screen.
 */
const chooseInMenu = async (entry: string) => {
  await act(async () => fireEvent.press(screen.getByTestId('more')));
  await press(entry);
};

/** The forms of every operation that edits a record */
const FORMS: Record<Extract<Change, `EDIT_${string}`>, Row[]> = {
  EDIT_CONTACT: [
    {
      kind: 'a contact',
      list: 'contact',
      from: VykaStackScreen.CONTACT_MANAGEMENT,
      ...renames('Anna Weber', 'Name'),
      // The index must point to the record that is opened by name, here 'Anna Weber'; otherwise
      // the test would change one record and edit another.
      record: ({ lists }) => lists.Contacts[0],
      others: { Actions: [1, 2], RuleId: 1 },
    },
  ],
  EDIT_KEYPAD: [
    {
      kind: 'a keypad code',
      list: 'keypad',
      from: VykaStackScreen.KEYPAD_MANAGEMENT,
      ...renames('Painter', 'Description'),
      // 'Painter' is the second code, after 'Post'.
      record: ({ lists }) => lists.Keypads[1],
      others: { Code: '470012', DtTo: '2025-09-10T12:00' },
    },
  ],
  EDIT_TAG: [
    {
      kind: 'a tag',
      list: 'tag',
      from: VykaStackScreen.TAG_MANAGEMENT,
      ...renames('Anna Weber', 'Description'),
      record: ({ lists }) => lists.Tags[0],
      others: { RuleId: 1 },
    },
  ],
  EDIT_UNIT: [
    {
      kind: 'a unit',
      list: 'unit',
      from: VykaStackScreen.UNIT_MANAGEMENT,
      ...renames('Weber', 'Name'),
      record: ({ lists }) => lists.Units[0],
      others: { KeyboardCode: '12', Contacts: [] },
    },
  ],
  EDIT_TONE: [
    {
      kind: 'a tone',
      list: 'dtmfTones',
      from: VykaStackScreen.MANAGE_TONE_DTMF,
      ...renames('Car park', 'Description'),
      record: ({ lists }) => lists.DtmfTones[2],
      others: { Action: 2 },
    },
  ],
  EDIT_TIMESLICE: [
    {
      kind: 'a time slice',
      list: 'timeslice',
      from: VykaStackScreen.TIMESLICES_MANAGEMENT,
      params: { type: TimesliceType.Timeslice },
      ...renames('Working hours', 'Name'),
      record: ({ lists }) => lists.Timeslices[0],
      others: { DtTo: '2025-01-01T16:00', Weekdays: 0b0011110 },
    },
    {
      kind: 'a special period',
      list: 'timeslice',
      from: VykaStackScreen.TIMESLICES_MANAGEMENT,
      params: { type: TimesliceType.SpecialPeriod },
      ...renames('Christmas', 'Name'),
      // Time slices and special periods share one list in the panel and in the store. The `type`
      // parameter tells the screen which of them to show, while the indexes here count through
      // both.
      record: ({ lists }) => lists.Timeslices[1],
      others: { Flags: 0b1001 },
    },
  ],
  EDIT_RULE: [
    {
      kind: 'a rule',
      list: 'rule',
      from: VykaStackScreen.RULES_MANAGEMENT,
      ...renames('Staff', 'Name'),
      record: ({ lists }) => lists.Rules[0],
      others: { Flags: 1, Timeslices: [{ Id: 2 }] },
    },
  ],
  EDIT_MODULE: [
    {
      kind: 'the settings of a module',
      list: 'module',
      from: VykaStackScreen.MODULE_CONFIGURATION,
      params: { moduleId: 1 },
      edit: async () => {
        await screen.findByText('VYKAC');
        await chooseInMenu('Settings');
        await press('Speaker volume');
        // One step up has to give the 7 expected below, so the row depends on the volume with
        // which the simulated module starts.
        await act(async () => fireEvent.press(screen.getByTestId('slider-plus')));
      },
      // Returns the settings, not the module, because `others` and `mine` name fields of `Config`.
      record: ({ modules }) => modules[0].Config,
      others: { TLock: 50 },
      mine: { SpkLevel: 7 },
    },
    {
      kind: 'a page of the welcome message',
      list: 'module',
      gateway: SIDE_ENTRANCE,
      from: VykaStackScreen.MODULE_CONFIGURATION,
      params: { moduleId: 2 },
      edit: async () => {
        await screen.findByText('VYKDY');
        await chooseInMenu('Welcome message');
        await press('Page 1');
        await type('Row 2', 'Please ring');
      },
      // The message is a single array of 16 texts, and row 2 of page 1 is the entry at index 1.
      // Others and the form both set that entry, and the one typed here must win.
      record: ({ modules }) => modules[1].Config,
      others: { WelcomeMsg: ['Welcome', 'Side entrance', ...Array(14).fill('')] },
      mine: { WelcomeMsg: ['Welcome', 'Please ring', ...Array(14).fill('')] },
    },
  ],
  EDIT_RULE_TITLES: [
    {
      kind: 'a member of a rule',
      list: 'rule',
      from: VykaStackScreen.RULES_MANAGEMENT,
      edit: async () => {
        await press('Staff');
        await openPicker('Contact');
        await press('Anna Weber');
        await press('Confirm');
      },
      // A rule's member carries the rule's id in its own `RuleId`. The form belongs to the rule,
      // but the record that changes is the contact.
      record: ({ lists }) => lists.Contacts[0],
      others: { Name: 'Anna Maier' },
      mine: { RuleId: 1 },
    },
  ],
};

// Takes every row of `FORMS`. Its key type demands an entry for each change named `EDIT_...`, so a
// new one does not compile until it has a case here.
test.each(Object.values(FORMS).flat())(
  'saving $kind keeps what others have changed meanwhile, and a failed save keeps the form with its input',
  async (row) => {
    const { list, gateway = MAIN_ENTRANCE, from, params, edit, record, others, mine } = row;
    const panel = panelOf(gateway);
    const { toasts, store, screens } = open(gateway, from, params);
    await edit();
    // Remembered with the form on top, to tell below whether the form stayed or closed.
    const opened = screens();
    // The first save has to fail: an error toast, and the same screens as before.
    connection.loseNextChange();
    await press('Save');
    // Toast and screens are compared together, so both must be right at the same moment.
    await waitFor(() => expect([toasts.at(-1)?.type, screens()]).toEqual(['error', opened]));

    // The others' change comes after the form was opened and after the failed save, so the second
    // save starts from values that are out of date.
    Object.assign(record(panel), others);
    // The change arrives but the read after it fails. The user must still be told of success,
    // since the record was saved.
    connection.loseReadAfterChange();
    await press('Save');
    // A successful save closes just the form: a list with a form on top becomes the list alone.
    await waitFor(() => expect([toasts.at(-1)?.type, screens()]).toEqual(['success', opened?.slice(0, -1)]));
    // `mine` is spread last, so the user's input wins in a field that both have changed.
    expect(record(panel)).toMatchObject({ ...others, ...mine });
    // The screen below shows the list, and fetches it again.
    await waitFor(() => expect(store.getState().vyka[list].isCurrent).toBe(true));
  },
);

test('the toast tells that others have deleted the record in the form', async () => {
  const { toasts, screens } = open(MAIN_ENTRANCE, VykaStackScreen.RULES_MANAGEMENT);
  await renames('Staff', 'Name').edit();
  // 'Staff' is the panel's only rule, so `pop` removes the very one in the form.
  panelOf(MAIN_ENTRANCE).lists.Rules.pop();
  const opened = screens();
  await press('Save');
  const failure = { type: 'error', subtitle: expect.stringContaining('no longer exists') };
  // The array must match in length too, so a second toast would fail the test.
  await waitFor(() => expect(toasts).toMatchObject([failure]));
  expect(screens()).toEqual(opened);
});

test('a contact that others have deleted leaves the call list after the refused save, and the next one succeeds', async () => {
  // These are the panel's own arrays. They are changed in place below, and later reads see what
  // the app has saved.
  const { Contacts, Units } = panelOf(MAIN_ENTRANCE).lists;
  const { toasts } = open(MAIN_ENTRANCE, VykaStackScreen.UNIT_MANAGEMENT);
  // The first 'Caretaker' opens the unit, the second its call list, which is labelled with the
  // names of its contacts.
  for (const text of ['Caretaker', 'Caretaker', 'Add contacts', 'Anna Weber', 'Confirm', 'Back to unit'])
    await press(text);
  await type('Name', 'Janitor');
  // Removes 'Anna Weber', who has just been added to the call list but not yet saved there.
  Contacts.shift();
  await press('Save');
  await waitFor(() => expect(toasts.at(-1)?.type).toBe('error'));
  // Two contacts were in the call list. After the refused save one is left of the five that fit.
  await screen.findByText('1/5');
  await press('Save');
  await waitFor(() => expect(toasts.at(-1)?.type).toBe('success'));
  // After the `shift`, index 0 is the contact that remained.
  expect(Units[1]).toMatchObject({ Name: 'Janitor', Contacts: [{ ContactId: Contacts[0].ObjId }] });
});

test('a code that others have deleted leaves a new rule after the refused save, and the next one succeeds', async () => {
  const { Keypads, Rules } = panelOf(MAIN_ENTRANCE).lists;
  const { store, toasts } = open(MAIN_ENTRANCE, VykaStackScreen.RULES_MANAGEMENT);
  // `unwrap` makes a failed fetch end the test here instead of passing unnoticed.
  await act(() => store.dispatch(fetchList('module')).unwrap());
  await screen.findByText('Staff');
  await act(async () => fireEvent.press(screen.getByTestId('add')));
  await type('Name', 'Craftsmen');
  await openPicker('Timeslice');
  for (const text of ['Working hours', 'Confirm']) await press(text);
  await openPicker('Keypad');
  for (const text of ['Post', 'Painter', 'Confirm']) await press(text);
  // Takes away 'Post' and moves 'Painter' to index 0. Both were chosen for the new rule, so the
  // first save names a code that is gone.
  Keypads.shift();
  await press('Save');
  await waitFor(() => expect(toasts.at(-1)?.type).toBe('error'));
  await screen.findByText('Painter');
  await press('Save');
  await waitFor(() => expect(toasts.at(-1)?.type).toBe('success'));
  // `Rules[1]` is the new rule, behind 'Staff'. The one-element array also checks that no other
  // code is left in the panel.
  expect(Keypads).toMatchObject([{ Description: 'Painter', RuleId: Rules[1].Id }]);
});

test('a rule that others have deleted is not offered again after the refused save', async () => {
  const { Rules } = panelOf(MAIN_ENTRANCE).lists;
  // A copy of 'Staff' with its own id and name, so that a second rule can be chosen and then
  // removed.
  Rules.push({ ...Rules[0], Id: 7, Name: 'Craftsmen' });
  const { toasts } = open(MAIN_ENTRANCE, VykaStackScreen.KEYPAD_MANAGEMENT);
  await press('Post');
  // Only the start of the label is matched, whatever follows it.
  const openDrawer = () => act(async () => fireEvent.press(screen.getByLabelText(/^Access rule/)));
  await openDrawer();
  await press('Craftsmen');
  await press('Select');
  // Removes 'Craftsmen', the last one pushed, while it is chosen in the form.
  Rules.pop();
  await press('Save');
  await waitFor(() => expect(toasts.at(-1)?.type).toBe('error'));
  await openDrawer();
  // Waiting for 'Staff' proves that the rules are shown. Without it, the next check would also
  // pass on a drawer that is still empty.
  await screen.findByRole('radio', { name: 'Staff' });
  expect(screen.queryByRole('radio', { name: 'Craftsmen' })).toBeNull();
});

test.each<{ kind: string; from: VykaStackScreen; path: string[]; record: (panel: Panel) => { RuleId?: number } }>([
  {
    kind: 'a contact',
    from: VykaStackScreen.CONTACT_MANAGEMENT,
    path: ['Anna Weber'],
    // Returns the record whose `RuleId` the test sets, and which `path` must lead to.
    record: ({ lists }) => lists.Contacts[0],
  },
  {
    kind: 'a keypad code',
    from: VykaStackScreen.KEYPAD_MANAGEMENT,
    path: ['Post'],
    record: ({ lists }) => lists.Keypads[0],
  },
  {
    kind: 'a tag',
    from: VykaStackScreen.TAG_MANAGEMENT,
    path: ['Anna Weber'],
    record: ({ lists }) => lists.Tags[0],
  },
  {
    kind: 'an entry of a call list',
    from: VykaStackScreen.UNIT_MANAGEMENT,
    path: ['Weber', 'Anna Weber, Caretaker', 'Caretaker'],
    // In a call list the rule belongs to the entry within the unit, not to the contact. The empty
    // object only satisfies the type for a unit without contacts.
    record: ({ lists }) => lists.Units[0].Contacts?.[1] ?? {},
  },
])(
  'the drawer of the rules marks the rule that others have just made for $kind, and stays closed until it is read',
  async (row) => {
    const { Rules } = panelOf(MAIN_ENTRANCE).lists;
    // The record already points to rule 7, which does not exist in the panel until a few lines
    // below.
    row.record(panelOf(MAIN_ENTRANCE)).RuleId = 7;
    const { store, toasts } = open(MAIN_ENTRANCE, row.from);
    // Fetched before the new rule is added, so the store holds a list without it. In the other
    // order the drawer would have nothing to catch up on.
    await act(() => store.dispatch(fetchList('rule')).unwrap());
    Rules.push({ ...Rules[0], Id: 7, Name: 'Craftsmen' });
    for (const text of row.path) {
      // Clears what the previous step left unused, so that refusals do not pile up. Refusing the
      // reads on the way keeps the outdated list in the store until the drawer opens.
      connection.cloud.faults.clear();
      connection.cloud.faults.refuseNext('/acrules', 50);
      await press(text);
    }
    const openDrawer = () => act(async () => fireEvent.press(screen.getByLabelText(/^Access rule/)));

    connection.cloud.faults.refuseNext('/acrules', 50);
    await openDrawer();
    // Exactly one toast: the refused reads on the way here must not have shown any.
    await waitFor(() => expect(toasts).toHaveLength(1));
    expect(screen.queryAllByRole('radio')).toEqual([]);
    // No refusal was set for this attempt, so the rules are read and the drawer can mark the new
    // one.
    await openDrawer();
    expect(await screen.findByRole('radio', { name: 'Craftsmen', checked: true })).toBeTruthy();
    // Guards against a second mark beside the right one.
    expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1);
  },
);

test('a new rule gets the code made from its picker, even if the codes cannot be read, and none that others make', async () => {
  const { Keypads, Rules } = panelOf(MAIN_ENTRANCE).lists;
  const { store, toasts } = open(MAIN_ENTRANCE, VykaStackScreen.RULES_MANAGEMENT);
  await act(() => store.dispatch(fetchList('module')).unwrap());
  await screen.findByText('Staff');
  await act(async () => fireEvent.press(screen.getByTestId('add')));
  await type('Name', 'Couriers');
  await openPicker('Timeslice');
  await press('Working hours');
  await press('Confirm');

  await openPicker('Keypad');
  await press('Add keypad code');
  await type('Description', 'Courier');
  await type('Keypad code', '123456');
  // Made by others while the form for the new code is open. It has no `RuleId`, so it turns up in
  // the last check only if the rule form takes it for its own.
  Keypads.push({ ObjId: 'f'.repeat(24), Description: 'Neighbour', Code: '654321', Actions: [1, 255] });
  connection.loseReadAfterChange();
  connection.cloud.faults.delayNext('/keypads', 0);
  connection.cloud.faults.refuseNext('/keypads', 50);
  await press('Save');
  // An error is shown although the code was made, because the codes could not be read afterwards.
  await waitFor(() => expect(toasts.at(-1)?.type).toBe('error'));
  await press('Confirm');
  // The code must be among the chosen ones by its description, despite the failed read.
  expect(await screen.findByText('Courier')).toBeTruthy();
  await press('Save');
  // The rule has to exist before its id can be used in the filter below.
  await waitFor(() => expect(Rules).toHaveLength(2));
  await waitFor(() =>
    expect(Keypads.filter(({ RuleId }) => RuleId === Rules[1].Id)).toMatchObject([{ Code: '123456' }]),
  );
});

// The steps are functions, as they may only run once the test has opened its screen.
test.each([
  { unit: 'Caretaker', steps: [() => press('Caretaker'), () => press('Select')] },
  { unit: 'Office', steps: [() => press('New unit'), () => type('Name', 'Office'), () => press('Save')] },
])('a button gets the unit $unit, and the others keep what others have assigned to them meanwhile', async (row) => {
  const { lists, modules } = panelOf(MAIN_ENTRANCE);
  // `Config` is kept as an object and its `Buttons` are read from it anew, because the array is
  // replaced below and again by the save.
  const { Config } = modules[1];
  open(MAIN_ENTRANCE, VykaStackScreen.MODULE_CONFIGURATION, { moduleId: 2 });
  const button = await screen.findByTestId('slot-5');
  await act(async () => fireEvent.press(button));
  // Others assign slot 3 after slot 5 was pressed here. `with` makes a copy, so an array that was
  // handed out earlier stays unchanged.
  Config.Buttons = Config.Buttons?.with(3, lists.Units[0].ObjId ?? '');
  for (const step of row.steps) await step();

  // Turns the ids into names in slot order, with '-' for a slot without a known unit. Expected are
  // slot 0 as before, slot 3 from the others and slot 5 from this user.
  const names = () => Config.Buttons?.map((id) => lists.Units.find(({ ObjId }) => ObjId === id)?.Name ?? '-');
  await waitFor(() => expect(names()).toEqual(['Weber', '-', '-', 'Weber', '-', row.unit, '-', '-']));
});

test('a module that fits only once cannot be added again while the modules cannot be read', async () => {
  const { modules } = panelOf(SIDE_ENTRANCE);
  // Leaves one module, so the 2 at the end stands for that one and a single addition.
  modules.pop();
  const { toasts } = open(SIDE_ENTRANCE, VykaStackScreen.MODULE_ADD);
  const addKeypad = () => act(async () => fireEvent.press(screen.getByLabelText('Add VYKKB')));
  await screen.findByText('Can be added: 12');
  await addKeypad();
  // The module is added, but the list of modules in the app does not learn of it.
  connection.loseReadAfterChange();
  await press('Add');
  await waitFor(() => expect(toasts.at(-1)?.type).toBe('success'));

  // The next attempt cannot read the modules either. It must show an error and offer nothing,
  // rather than count with the outdated list.
  connection.cloud.faults.refuseNext('/modules', 50);
  await addKeypad();
  await waitFor(() => expect(toasts.at(-1)?.type).toBe('error'));
  expect(screen.queryByText('Add')).toBeNull();
  await addKeypad();
  // This time the read succeeds, and the module added before uses up the only place.
  await screen.findByText('Can be added: 0');
  expect([screen.queryByText('Add'), modules.length]).toEqual([null, 2]);
});
