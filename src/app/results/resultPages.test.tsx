/*
 * Opens result pages in a real navigator above a real store and checks their texts, the stack that
 * a button leaves behind and the state of the store afterwards. `openPage` fills the store with
 * one installation, dispatches the actions in `held` and only then opens the page. The
 * installation operations are fakes that use the real action types, so the store's reducers react
 * to them. A test makes one fail by adding its key to `mockRefused`, which is emptied before each
 * test.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { createAsyncThunk, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { CodeBoardusersFromName } from '../../domain/enumerations/boardUsers';
import { GatewayModelID } from '../../domain/enumerations/devices';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { INSTALLATION_ACTIONS } from '../../domain/installations/installations.actionTypes';
import type { DeviceTreeNode, Installation } from '../../domain/records/installations';
import { renderWithServices } from '../../testing/openScreen';
import { MainStackScreen } from '../navigation/routes';
import { StackNavigator } from '../navigation/StackNavigator';
import { AddAccessoryResult } from './AddAccessoryResult';
import { AddAutomationResult } from './AddAutomationResult';
import { CreateTicketResult } from './CreateTicketResult';
import { DeleteAutomationResult } from './DeleteAutomationResult';
import { DeleteInstallationResult } from './DeleteInstallationResult';
import { DeleteTransferOrAssociationResult } from './DeleteTransferOrAssociationResult';
import { DeleteTransmitterGroupResult } from './DeleteTransmitterGroupResult';
import { DeleteTransmitterResult } from './DeleteTransmitterResult';
import { EmailTransferResendResult } from './EmailTransferResendResult';
import { ExecuteBackupResult } from './ExecuteBackupResult';
import { RestoreBackupResult } from './RestoreBackupResult';
import { ShareDeviceResult } from './ShareDeviceResult';

type ActionKey = keyof typeof INSTALLATION_ACTIONS;

const REFUSED = { code: 66, message: 'refused' };
/**
 * The fakes read this set when they are called, so a test can let one attempt fail and the next
 * succeed.
 */
const mockRefused = new Set<ActionKey>();

/** A fake operation with the real action types, so that the store's reducers run. */
const operation = <Argument,>(key: ActionKey, answer: (argument: Argument) => unknown = () => undefined) =>
  createAsyncThunk(INSTALLATION_ACTIONS[key], async (argument: Argument, { rejectWithValue }) =>
    mockRefused.has(key) ? rejectWithValue(REFUSED) : answer(argument),
  );

/**
 * Deletions succeed without a payload, and `getBoardusers` returns what it was given. The features
 * list `boardUsers` for every automation, so differences between automations in these tests come
 * from the model.
 */
const mockOperations = {
  deleteDevice: operation('DELETE_DEVICE'),
  deleteInstallation: operation('DELETE_INSTALLATION'),
  fetchTransmitterInfo: operation('FETCH_TRANSMITTERS_INFO', (automationId) => ({ automationId })),
  getBoardusers: operation('GET_BOARDUSERS', (held) => held),
  fetchAutomationFeatures: operation('FETCH_FEATURES', ({ automationId }: { automationId: number }) => ({
    id: automationId,
    data: [{ name: 'boardUsers' }],
  })),
};

// Jest hoists this call, and the pages are imported before `mockOperations` has a value. The
// getter puts off reading it until a page uses the operations. The `mock` prefix is needed too,
// since Jest refuses other outer variables in a factory.
jest.mock('../../operations/installations', () => ({
  get installationsAsync() {
    return mockOperations;
  },
}));
// The rest of this module stays real. Both mocks give the same fakes, so a test need not care
// which of the two a page calls.
jest.mock('../../local/qiroKey', () => ({
  ...jest.requireActual('../../local/qiroKey'),
  get technicianQiroKeyAsync() {
    return mockOperations;
  },
}));

const SITE = 7;
const GATEWAY = 70;
const GATE = 71;
const CUSTOMER = { id: 3 };

const REMOTE = ['10A0B0C0D0', '11A0B0C0D0'].map((code, position) => ({
  code,
  position,
  name: `Button ${position}`,
  type: CodeBoardusersFromName['Rolling code'],
  automationId: GATE,
}));
const GROUP = { name: 'Remote', codeBase: REMOTE[0].code, type: REMOTE[0].type, items: REMOTE };

/**
 * The devices are held twice, as a flat list and as a tree. Their names are only in the tree, and
 * `modelId` belongs to the gate alone.
 */
const installationWith = (modelId: number): Installation => {
  const node = (Id: number, Name: string, Children: DeviceTreeNode[] = []) => ({ Id, Name, SiteId: SITE, Children });
  return {
    id: SITE,
    name: 'Home',
    devices: [
      { id: GATEWAY, siteId: SITE },
      { id: GATE, siteId: SITE, modelId },
    ],
    devicesTree: node(GATEWAY, 'Gateway', [node(GATE, 'Front gate')]),
  };
};

const { Navigator, Screen } = createNativeStackNavigator<ParamListBase>();

/** Replaces the tabs and the features' own stacks. */
const Inner = () => (
  <Navigator>
    {['Home', 'Installations', 'Support', 'EnabledFinalUser', 'ContactsList', 'BackupConfigurationInProgress'].map(
      (name) => (
        <Screen key={name} name={name}>
          {() => null}
        </Screen>
      ),
    )}
  </Navigator>
);

/** Opens the page as the app does: in the results stack, above the details of an installation. */
const openPage = async (
  Page: unknown,
  params: object,
  held: UnknownAction[] = [],
  modelId = 200,
  below: { name: MainStackScreen; params?: object }[] = [
    { name: MainStackScreen.BOTTOM_TAB_STACK },
    { name: MainStackScreen.INSTALLATION_DETAILS, params: { siteId: SITE } },
  ],
) => {
  const navigation = createNavigationContainerRef<ParamListBase>();
  // The page gets its parameters as `initialParams`, because the reset below opens the results
  // stack without naming a page.
  const Results = () => (
    <Navigator>
      <Screen name="Page" component={Page as ComponentType} initialParams={params} />
    </Navigator>
  );
  // Each main screen exists under its real name but is empty, apart from the results stack, which
  // holds the page, and the other screens whose name ends in `Stack`, which hold `Inner`.
  const { store, services } = renderWithServices(
    <NavigationContainer ref={navigation}>
      <StackNavigator>
        {Object.values(MainStackScreen).map((name) => (
          <Screen key={name} name={name}>
            {() => (name === MainStackScreen.RESULTS_STACK ? <Results /> : name.endsWith('Stack') && <Inner />)}
          </Screen>
        ))}
      </StackNavigator>
    </NavigationContainer>,
  );
  // The store is filled before the reset, so the page finds the outcome on its first render. The
  // installation comes first, so that an action in `held` can change or delete it.
  await act(async () => {
    for (const action of [installationsActions.addInstallation(installationWith(modelId)), ...held])
      store.dispatch(action);
    // The results stack goes on top, and the index points to it: with two screens below, it is 2.
    navigation.reset({ index: below.length, routes: [...below, { name: MainStackScreen.RESULTS_STACK }] });
  });

  return {
    store,
    services,
    navigation,
    /** The names and parameters of the open screens. For a stack inside the main stack, those of its top screen. */
    openScreens: () =>
      navigation.getRootState()?.routes.map((route) => {
        // Of a nested stack the last route counts, so the tabs appear as `['Home', undefined]` and
        // not under their own name. A screen without nested state stands for itself.
        const { name, params } = route.state?.routes.at(-1) ?? route;
        return [name, params];
      }) ?? [],
  };
};

const press = (text: string) => fireEvent.press(screen.getByText(text));
/**
 * Dispatched by hand, these actions put the store in the state after an operation that ended
 * before the page opened.
 */
const failed = (key: ActionKey) => ({ type: `${INSTALLATION_ACTIONS[key]}/rejected`, payload: REFUSED });
const done = (key: ActionKey, payload?: unknown) => ({ type: `${INSTALLATION_ACTIONS[key]}/fulfilled`, payload });

beforeEach(() => {
  mockRefused.clear();
});

const onBehalf = { impersonificationUser: CUSTOMER };
const gate = { deviceId: GATE, ...onBehalf };
/**
 * A rebuilt stack has the `Installations` tab open, while a stack that was kept still has `Home`,
 * the first screen of `Inner`. The two constants thus tell whether a button rebuilt the stack.
 */
const TABS = ['Installations', undefined];
const OPEN_TABS = ['Home', undefined];
const HOME = ['InstallationDetails', { siteId: SITE }];
const CUSTOMERS_HOME = ['InstallationDetails', { siteId: SITE, ...onBehalf }];
const GATE_DETAILS = ['AutomationDetails', gate];
const contact = { firstName: 'Ada', lastName: 'Rossi', email: 'ada@example.com' };
const newAutomation = done('CREATE_CONNECTED_AUTOMATION', { automationId: GATE, installationId: SITE });
/**
 * The first action stores the buttons and the second selects the group. `slice(1)` leaves out the
 * first, which gives a selected group without stored buttons.
 */
const chosenGroup = [
  installationsActions.addTransmittersAct([{ deviceId: GATE, transmitters: REMOTE }]),
  installationsActions.setSelectedTransmitterGroup(GROUP),
];

// Each row gives the whole stack after the press, from bottom to top, so a screen left open by
// mistake fails the test. `HOME` and `CUSTOMERS_HOME` differ in whether the customer is passed on.
// Support closes all the other screens, while the last row, after a scan by QR, keeps the result
// page below the list.
test.each([
  {
    page: CreateTicketResult,
    params: { siteId: SITE, email: contact.email },
    button: 'Back to installation',
    leadsTo: [TABS, HOME],
  },
  {
    page: EmailTransferResendResult,
    params: { siteId: SITE, contact },
    button: 'Go to installation',
    leadsTo: [OPEN_TABS, HOME],
  },
  {
    page: DeleteTransferOrAssociationResult,
    params: { siteId: SITE, contact, isTransfer: false },
    button: 'Associate another customer',
    leadsTo: [OPEN_TABS, HOME, ['ContactsList', { siteId: SITE }]],
  },
  {
    page: ShareDeviceResult,
    params: { deviceId: GATEWAY, email: contact.email, ...onBehalf },
    button: 'List of enabled users',
    leadsTo: [TABS, CUSTOMERS_HOME, ['EnabledFinalUser', { deviceId: GATEWAY, ...onBehalf }]],
  },
  {
    page: ExecuteBackupResult,
    params: gate,
    button: 'Back to automation',
    leadsTo: [TABS, CUSTOMERS_HOME, GATE_DETAILS],
  },
  {
    page: RestoreBackupResult,
    params: { ...gate, backupId: 5, isError: true },
    button: 'Retry',
    leadsTo: [OPEN_TABS, HOME, ['BackupConfigurationInProgress', { ...gate, type: 'RESTORE_BACKUP', id: 5 }]],
  },
  {
    page: RestoreBackupResult,
    params: { ...gate, backupId: 5, isError: true },
    button: 'Contact support',
    leadsTo: [['Support', undefined]],
  },
  {
    page: AddAccessoryResult,
    params: { ...gate, isEdit: true },
    held: [...chosenGroup, newAutomation],
    button: 'Continue',
    leadsTo: [
      TABS,
      CUSTOMERS_HOME,
      GATE_DETAILS,
      ['TransmitterList', gate],
      ['TransmitterDetails', { ...gate, group: expect.objectContaining({ items: REMOTE }) }],
    ],
  },
  {
    page: AddAccessoryResult,
    params: { ...gate, isEdit: false, isNewInstallation: true },
    held: chosenGroup,
    button: 'Continue',
    leadsTo: [TABS, CUSTOMERS_HOME, GATE_DETAILS, ['TransmitterList', gate]],
  },
  {
    page: AddAccessoryResult,
    params: { ...gate, isEdit: true },
    held: [...chosenGroup, installationsActions.setIsScannedByQr(true)],
    button: 'Continue',
    leadsTo: [OPEN_TABS, HOME, ['Page', { ...gate, isEdit: true }], ['TransmitterList', gate]],
  },
])('"$button" of $page.name leads to the right stack', async ({ page, params, held, button, leadsTo }) => {
  const { openScreens } = await openPage(page, params, held);
  press(button);
  expect(openScreens()).toEqual(leadsTo);
});

const { BOTTOM_TAB_STACK, TICKETS_STACK, TRANSMITTER_LIST, TRANSMITTER_DETAILS, TRANSMITTER_FUNCTION } =
  MainStackScreen;

// The target depends on the page, the screens below and the store. A request made from the tabs
// returns to them as they were; without tabs below, the `Installations` tab opens. An edited
// remote control leads to its details, or to the list if the store has no buttons for it.
test.each([
  {
    label: 'a request for support',
    page: CreateTicketResult,
    below: [BOTTOM_TAB_STACK, TICKETS_STACK],
    place: 'Home',
  },
  { label: 'a request without a tab below', page: CreateTicketResult, below: [TICKETS_STACK], place: 'Installations' },
  {
    label: 'an edited remote control',
    page: AddAccessoryResult,
    held: chosenGroup,
    below: [TRANSMITTER_LIST, TRANSMITTER_DETAILS, TRANSMITTER_FUNCTION],
    place: TRANSMITTER_DETAILS,
  },
  {
    label: 'a remote control without buttons',
    page: AddAccessoryResult,
    held: chosenGroup.slice(1),
    below: [TRANSMITTER_LIST, TRANSMITTER_DETAILS, TRANSMITTER_FUNCTION],
    place: TRANSMITTER_LIST,
  },
])('going back after $label leads to $place, and skips the steps', async ({ page, held, below, place }) => {
  const { navigation, openScreens } = await openPage(
    page,
    { ...gate, isEdit: true },
    held,
    200,
    below.map((name) => ({ name })),
  );
  act(() => navigation.goBack());
  expect(openScreens().at(-1)?.[0]).toBe(place);
});

// All three automations have the same features, so the model alone decides: the virtual device and
// model 241 go straight to the details, model 200 to the choice of a transmitter.
test.each([
  {
    label: 'a virtual automation',
    modelId: GatewayModelID.VIRTUAL_DEVICE,
    button: 'Go to automation',
    opens: 'AutomationDetails',
  },
  { label: 'an automation with board users', modelId: 200, button: 'Configure automation', opens: 'ChooseTransmitter' },
  { label: 'an output board', modelId: 241, button: 'Go to automation', opens: 'AutomationDetails' },
])('after adding $label the next step is $opens', async ({ modelId, button, opens }) => {
  const { openScreens } = await openPage(AddAutomationResult, gate, [], modelId);
  press(button);
  expect(openScreens().at(-1)?.[0]).toBe(opens);
  expect(screen.queryByText('Skip')).toBeNull();
});

test('the busy overlay closes with the page of a new automation, even while its features are fetched', async () => {
  const { store, navigation, services } = await openPage(AddAutomationResult, gate);
  // The pending fetch never ends in this test, so only the closing of the page can turn the
  // overlay off.
  act(() => {
    store.dispatch({ type: `${INSTALLATION_ACTIONS.FETCH_FEATURES}/pending` });
  });
  expect(services.loader.loader).toBe(true);
  act(() => navigation.reset({ routes: [{ name: MainStackScreen.BOTTOM_TAB_STACK }] }));
  expect(services.loader.loader).toBe(false);
});

describe('a deletion page', () => {
  const automation = { automationId: GATE, siteId: SITE, ...onBehalf };
  const FAILURE = 'Deletion unsuccessful';
  const SUCCESS = 'You have correctly deleted the Front gate automation. You can now return to the device list';

  test('shows the outcome of its own deletion, whatever other operations do', async () => {
    // A successful fetch after the refused deletion must not turn the page into a success, just as
    // a failed fetch after a deletion must not turn it into a failure.
    await openPage(DeleteAutomationResult, automation, [failed('DELETE_DEVICE'), done('FETCH_INSTALLATIONS', [])]);
    expect(screen.getByText(FAILURE)).toBeTruthy();

    await openPage(DeleteAutomationResult, automation, [
      installationsActions.setDeletedDevice(GATE),
      failed('FETCH_INSTALLATIONS'),
    ]);
    expect(screen.getByText(SUCCESS)).toBeTruthy();
  });

  test('shows the outcome of each retry, and removes the device from the store when the user leaves', async () => {
    const { store, openScreens } = await openPage(DeleteAutomationResult, automation, [failed('DELETE_DEVICE')]);
    // The failure on arrival was an action made by hand; from here on the fake itself refuses the
    // retry.
    mockRefused.add('DELETE_DEVICE');
    await act(async () => press('Retry'));
    expect(screen.getByText(FAILURE)).toBeTruthy();

    mockRefused.clear();
    await act(async () => press('Retry'));
    act(() => {
      store.dispatch(failed('FETCH_INSTALLATIONS'));
    });
    expect(screen.getByText(SUCCESS)).toBeTruthy();
    // Both devices are still in the store while the page is open. The gate goes when the page
    // unmounts.
    expect(store.getState().installations.installations.data[0].devices).toHaveLength(2);

    press('Back to installation');
    expect(openScreens()).toEqual([TABS, CUSTOMERS_HOME]);
    expect(store.getState().installations.installations.data[0].devices).toEqual([{ id: GATEWAY, siteId: SITE }]);
  });

  // Cancelling closes the page after a failure, and its cleanup resets the mode while the device
  // stays.
  test('ends the read-only mode of the automation when the deletion is cancelled', async () => {
    const { store } = await openPage(DeleteAutomationResult, automation, [
      installationsActions.setReadOnlyMode(true),
      failed('DELETE_DEVICE'),
    ]);
    press('Cancel deletion');
    expect(installationsSelectors.isReadOnlyMode(store.getState())).toBe(false);
  });

  test('marks a local installation for upload when its device is removed', async () => {
    const { store } = await openPage(DeleteAutomationResult, automation, [
      installationsActions.updateInstallation({ ...installationWith(200), isLocal: true, editedOffline: false }),
      installationsActions.setDeletedDevice(GATE),
    ]);
    press('Back to installation');
    // Arrays must match in length here, so this also proves that the gate is gone. `editedOffline`
    // changes from false to true.
    expect(store.getState().installations.installations.data[0]).toMatchObject({
      devices: [{ id: GATEWAY }],
      editedOffline: true,
    });
  });

  // Success here means that the installation is gone from the store. The failed fetch in the
  // second row must not change that.
  test.each([
    { label: 'is still in the store', held: [], text: FAILURE },
    {
      label: 'is no longer in the store',
      held: [installationsActions.deleteInstallationAct(SITE), failed('FETCH_INSTALLATIONS')],
      text: 'You have correctly deleted the Home installation',
    },
    {
      label: 'was deleted offline',
      held: [installationsActions.deleteInstallationOfflineAct(SITE)],
      text: 'You have correctly deleted the Home installation',
    },
  ])('of an installation that $label shows "$text"', async ({ held, text }) => {
    await openPage(DeleteInstallationResult, { siteId: SITE, installationName: 'Home' }, held);
    expect(screen.getByText(text)).toBeTruthy();
  });

  // The page fetches the board users on opening, and the fake answers with success. The refusal
  // must still be on the page afterwards.
  test('shows a refused deletion of a remote control even after the board users were fetched', async () => {
    await openPage(DeleteTransmitterGroupResult, { ...automation, groupName: 'Remote' }, [
      failed('DELETE_TRANSMITTER'),
    ]);
    expect(screen.getByText('Remote control deletion unsuccessful')).toBeTruthy();
  });

  // Only the first row has details left to show: without button 0 the remote control keeps button
  // 1. Code `0A` is not in the selected group, and after the deletion of all board users the group
  // no longer matters, though it is still selected.
  test.each([
    { label: 'a button of a remote control', deleted: REMOTE[0], leadsTo: 'TransmitterDetails', buttons: [REMOTE[1]] },
    { label: 'a board user of no remote control', deleted: { code: '0A' }, leadsTo: 'TransmitterList' },
    { label: 'all board users', deleted: REMOTE[0], deletedAllTransmitters: true, leadsTo: 'TransmitterList' },
  ])('of $label shows success despite a failed refresh, and leads to $leadsTo', async (row) => {
    const { deleted, deletedAllTransmitters, leadsTo, buttons } = row;
    // The refresh runs as the page opens, so the refusal must be set before.
    mockRefused.add('GET_BOARDUSERS');
    const { store, openScreens } = await openPage(DeleteTransmitterResult, { ...automation, deletedAllTransmitters }, [
      ...chosenGroup,
      installationsActions.setSelectedTransmitter(deleted),
    ]);
    // This makes sure that the refresh did fail and left its error in the store, or the success
    // text would prove nothing.
    expect(store.getState().installations.allTransmittersData.transmitters.error).toEqual(REFUSED);
    expect(screen.getByText(/deleted successfully/i)).toBeTruthy();

    press('Continue');
    expect(openScreens().at(-1)).toEqual([leadsTo, buttons ? { ...gate, group: { ...GROUP, items: buttons } } : gate]);
  });

  test('of a button that was refused leads to the remote control, which still has the button', async () => {
    const { openScreens } = await openPage(DeleteTransmitterResult, automation, [
      ...chosenGroup,
      installationsActions.setSelectedTransmitter(REMOTE[0]),
      failed('DELETE_TRANSMITTER'),
    ]);
    // After a failure the code is not filtered out, so the group arrives with both buttons.
    press('Continue');
    expect(openScreens().at(-1)).toEqual(['TransmitterDetails', { ...gate, group: GROUP }]);
  });
});
