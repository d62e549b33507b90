/*
 * Runs a table of operations against a test phone and its simulated cloud. A row says how to fetch
 * records, which part of the state holds them and how to change them. The first test makes the
 * change and compares what the phone holds with what a new fetch brings, unless the state itself
 * says that it is out of date. The second alters the cloud's record between building an edit and
 * dispatching it, then checks that both changes are in the cloud. The rows share one phone
 * variable that start assigns, so their parts are functions that run only after it.
 */
import { authAsync, authSelectors } from '../account';
import { installationsActions, installationsSelectors } from '../domain/installations';
import { backupConfigurationAsync, backupConfigurationSelectors } from '../features/backups';
import { firmwaresAsync } from '../features/firmware';
import { ticketsAsync, ticketsSelectors } from '../features/support';
import { timersAsync, timersSelectors } from '../features/timers';
import { localAsync } from '../local/localLink';
import { technicianQiroKeyActions, technicianQiroKeyAsync, technicianQiroKeySelectors } from '../local/qiroKey';
import { installationsAsync } from '../operations/installations';
import { startTestPhone, type TestPhone } from '../testing/testPhone';
import type { RootState } from './store';

// Drives every operation that changes something through two situations: somebody else has changed another field of the
// same record since the form was opened, and the fetch after the change fails. A new operation has to be added here, or
// the types fail. The entry panels' operations have a table of their own, in `features/accesscontrol`.

const OPERATIONS = {
  ...authAsync,
  ...backupConfigurationAsync,
  ...firmwaresAsync,
  ...localAsync,
  ...technicianQiroKeyAsync,
  ...ticketsAsync,
  ...timersAsync,
  ...installationsAsync,
};

type Name = keyof typeof OPERATIONS;
/**
 * An operation counts as a read by the start of its name and then needs no row, as with
 * fetchTickets or getTimers. One that changes something must not get such a name, or the types
 * would not ask for its row.
 */
type Read = Extract<Name, `${'autodetect' | 'check' | 'fetch' | 'get' | 'read' | 'search' | 'wifiScan'}${string}`>;
/**
 * Names that start with edit or modify, such as modifyTimer, need the fields of SharedChange too,
 * unless a text says why they are left out.
 */
type Edit = Extract<Name, `${'edit' | 'modify'}${string}`>;
type Operation = Parameters<TestPhone['outcomeOf']>[0];

type Change = {
  /** The user's account, by default the technician's */
  as?: string;
  /** Fetches the records, and what the phone holds of them */
  read: () => Operation;
  /**
   * Picks the part of the state that is compared before and after a new fetch. It has to include
   * what the change affects, or the comparison would pass without proving anything.
   */
  held: (state: RootState) => unknown;
  /**
   * Tells whether the state counts its copy as up to date. If it returns false, the comparison is
   * skipped; a row without it has to match the cloud.
   */
  isCurrent?: (state: RootState) => boolean;
  /** Runs after the first fetch */
  prepare?: () => void;
  /**
   * Builds the operation but does not dispatch it. It runs after the fetches, so it may look up
   * ids, versions and opened records in the state.
   */
  change: () => Operation;
};

/** Also changes another field of the same record in the cloud, after the form was opened. */
type SharedChange = Change & { meanwhile: () => void; inCloud: () => unknown; becomes: object };

/** A text is the reason why an operation is left out. */
type Cases = { [Key in Exclude<Name, Read>]: string | (Key extends Edit ? SharedChange : Change) };

/**
 * Assigned anew by start for each test. The helpers and rows read it only when they are called,
 * which lets the table be built before there is a phone.
 */
let phone: TestPhone;
afterEach(() => phone.stop());

const OTTO = 'otto@example.com';
const FRONT_GATE = 1002;
const YARD_LIGHTS = 1014;
const { getInstallations, getInstallationById, getTransmitters } = installationsSelectors;

/**
 * Gives the record itself and not a copy, so that a row can write into it to play the other user.
 * An unknown id gives undefined.
 */
const siteInCloud = (siteId: number) => phone.cloud.sites.find(({ id }) => id === siteId);
const deviceInCloud = (deviceId: number) => phone.cloud.devices.find(({ id }) => id === deviceId);
/**
 * This has to be the scenario that the phone lists first, because editScenario edits the first of
 * the list and then checks this one.
 */
const scenarioInCloud = () => phone.cloud.scenarios[2];
/**
 * The index has to be the same as in editTerminalVirtualAutomation, which takes the terminal at
 * index 1 from the phone's state.
 */
const terminalInCloud = () => deviceInCloud(YARD_LIGHTS)?.terminals?.[1];

/**
 * Has to be called after the phone has started, as the argument depends on who is logged in there.
 */
const readSites = () => installationsAsync.fetchInstallations(authSelectors.getIsUserTechnician(phone.getState()));
const sites = {
  read: readSites,
  // Sorted, so that the order in which the phone keeps the sites does not matter. The pairs are
  // compared as texts, which is enough to bring both sides into the same order.
  held: (state: RootState) =>
    getInstallations(state)
      .map(({ name, address }) => [name, address])
      .sort(),
};
/**
 * Narrows the comparison to one field of one site, because assigning a technician or a contact
 * would not show in the names and addresses that the rows with sites compare. A site that is not
 * held gives undefined.
 */
const site = (siteId: number, field: 'technicianId' | 'localUserId') => ({
  read: readSites,
  held: (state: RootState) => getInstallationById(state, siteId)?.[field],
});
const devices = {
  read: readSites,
  // Not sorted, so the order of the devices has to match as well.
  held: (state: RootState) =>
    installationsSelectors.getAllUserDevices(state).map(({ name, description }) => [name, description]),
};
const tickets = {
  read: ticketsAsync.fetchTickets,
  // A closed or seen ticket shows in its flags, and a new one as a further entry with its site.
  held: (state: RootState) =>
    ticketsSelectors.getTickets(state).map(({ siteId, flagClosed, seen }) => [siteId, flagClosed, seen]),
  isCurrent: ticketsSelectors.areTicketsCurrent,
};
const transfers = {
  read: installationsAsync.fetchPendingTransferInstallation,
  held: ({ installations }: RootState) => installations.transferRequest.data.map(({ invitedEmail }) => invitedEmail),
  isCurrent: installationsSelectors.areTransfersCurrent,
};
const scenarios = {
  read: () => installationsAsync.fetchScenariosList({}),
  held: installationsSelectors.getScenariosList,
};
const timers = { read: () => timersAsync.getTimers(FRONT_GATE), held: timersSelectors.getTimerList };
const specialDays = {
  read: () => timersAsync.getTimersSpecialDays(FRONT_GATE),
  held: timersSelectors.getSpecialDayList,
};
const backups = {
  read: () => backupConfigurationAsync.fetchBackups({ deviceId: FRONT_GATE }),
  held: (state: RootState) => backupConfigurationSelectors.getCurrentState(state).backup.data.map(({ name }) => name),
};
const boardUsers = {
  read: () => installationsAsync.getBoardusers({ automationId: FRONT_GATE, data: [] }),
  held: (state: RootState) =>
    getTransmitters(state, FRONT_GATE)
      .map(({ code, name, mode }) => [code, name, mode])
      .sort(),
};
const finalUsers = {
  read: () => installationsAsync.getFinalUsers(1011),
  held: ({ installations }: RootState) => installations.sharedUsersOnDevice[1011]?.map(({ email }) => email),
};
const technicians = {
  as: OTTO,
  read: authAsync.fetchTechnicianList,
  held: (state: RootState) =>
    authSelectors
      .getTechnicians(state)
      ?.map(({ email }) => email)
      .sort(),
};
const profile = {
  read: () => authAsync.fetchUserInfo('tina@example.com'),
  // Takes only a few fields of the profile, among them the name that editUserProfile changes. The
  // field phone is renamed to number, as it would otherwise hide the test phone within this
  // function.
  held: (state: RootState) => {
    const { firstName, phone: number, userTerms } = authSelectors.getUserInfo(state) ?? {};
    return { firstName, number, userTerms };
  },
};

/**
 * A list is out of date while the user's data names it in listsToFetch. Without user data, or
 * without that field, the optional chain gives undefined and the list counts as current.
 */
const isListCurrent =
  (list: 'contacts' | 'templates' | 'boardusersLists') =>
  ({ auth }: RootState) =>
    !auth.user.data?.listsToFetch?.includes(list);
const contacts = {
  read: authAsync.fetchContactsList,
  held: (state: RootState) =>
    authSelectors.getContacts(state)?.map(({ firstName, phone: number }) => [firstName, number]),
  isCurrent: isListCurrent('contacts'),
};
const templates = {
  read: authAsync.fetchAllTemplates,
  held: (state: RootState) => authSelectors.getTemplates(state)?.map(({ name }) => name),
  isCurrent: isListCurrent('templates'),
};
/**
 * Read when the change is built, so that it is the version that came with the last fetch; an older
 * one would be refused. Without a version in the user's data it is an empty text.
 */
const version = (list: 'contactsVersion' | 'templatesVersion' | 'boardusersListsVersion') =>
  phone.getState().auth.user.data?.[list] ?? '';

/**
 * Joins the settings of all groups into one list, so that index 0 is the first setting that the
 * phone holds, whichever group it is in.
 */
const settingsOf = (state: RootState) =>
  technicianQiroKeySelectors.getAutomationParamsSettings(state, FRONT_GATE).flatMap(({ settings }) => settings);

/**
 * Sent as it is by createInstallation, and used by editConnectedInstallation to fill the fields of
 * its opened form.
 */
const PLACE = {
  name: 'Barn',
  description: 'Wide',
  address: 'Feldweg 2',
  latitude: 50,
  longitude: 7,
  timezone: 'Europe/Berlin',
};
const TIMER = { StartHour: 8, StartMinute: 15, EndHour: 12, EndMinute: 30, State: 1, Mode: 2, WeekMask: 159 };
const DAY = { StartHour: 8, StartMinute: 15, EndHour: 12, EndMinute: 30, Mode: 2, Year: 2028, Month: 2, Day: 29 };
const IDA = { FirstName: 'Ida', LastName: 'Moser', Email: 'ida@example.com', Phone: '+4922155511', Address: '' };
const NEW_TICKET = {
  FlagClosed: false as const,
  Note: 'The gate is stuck.',
  SiteId: 105,
  StartDate: '2026-12-26T09:00:00.000Z',
  TotalAccess: true as const,
  TotalAccessExpDate: '2027-01-09T09:00:00.000Z',
};
const INES = { code: '0000000000A90B62F8', name: 'Ines', type: 64, mode: 1, typeDescription: 'VEX44DWL' };

// Why operations are left out
const NOTHING_HELD = 'the phone holds nothing of what it changes, or reads it each time';
const VERSIONED = 'the cloud refuses a change that is based on an old version';
const PHONE_ONLY = 'it changes only the phone, and an upload is refused if it is based on an old version';
const PASSES_ON = 'it passes the change on to an operation of this table';

/**
 * An operation without a row fails to compile, unless it counts as a read. A row that is a text
 * runs no test, so the text is the only trace of the decision to leave it out.
 */
const CASES: Cases = {
  // Session and account
  followOwner: NOTHING_HELD,
  loginWithCredentials: NOTHING_HELD,
  loginWithToken: NOTHING_HELD,
  normalizeUsername: NOTHING_HELD,
  sendLogout: NOTHING_HELD,
  deleteUser: NOTHING_HELD,
  resetPassword: NOTHING_HELD,
  sendSignUp: NOTHING_HELD,
  assignTechnicianToUser: {
    ...technicians,
    // The cast to never makes the compiler accept these few fields as the technician's data.
    change: () =>
      authAsync.assignTechnicianToUser({
        technicianCode: 'LM93WD7H',
        technicianData: {
          id: 5,
          email: 'lena@example.com',
          firstName: 'Lena',
          lastName: 'Moser',
          technicianCode: 'LM93WD7H',
        } as never,
      }),
  },
  unassignTechnicianToUser: { ...technicians, change: () => authAsync.unassignTechnicianToUser(1) },
  editUserProfile: {
    ...profile,
    // The form's first state goes along with the edited copy, and the two differ only in
    // firstName. The phone number in the copy is therefore the old one, and must not overwrite the
    // number that meanwhile puts into the cloud.
    change: () => {
      const opened = authSelectors.getUserInfo(phone.getState()) ?? {};
      return authAsync.editUserProfile({ user: { ...opened, firstName: 'Martina' }, opened });
    },
    meanwhile: () => {
      phone.cloud.accounts[0].phone = '+49221999';
    },
    // A function, because the record has to be looked at after the change and not when the table
    // is built.
    inCloud: () => phone.cloud.accounts[0],
    becomes: { firstName: 'Martina', phone: '+49221999' },
  },

  // Lists with a version
  createContact: {
    ...contacts,
    change: () =>
      authAsync.createContact({ payload: { ...IDA, Version: version('contactsVersion') }, onlyOnlineMode: false }),
  },
  editContact: `${VERSIONED}, and the next try keeps what came with the new one: see customers.walk.ts`,
  deleteContact: {
    ...contacts,
    change: () => authAsync.deleteContact({ contactId: 301, version: version('contactsVersion') }),
  },
  createTemplate: {
    ...templates,
    change: () =>
      authAsync.createTemplate({
        payload: { Name: 'Gate', DeviceId: FRONT_GATE, Version: version('templatesVersion') },
        onlyOnlineMode: false,
      }),
  },
  renameTemplate: {
    ...templates,
    change: () =>
      authAsync.renameTemplate({ templateId: 851, payload: { Name: 'Gate', Version: version('templatesVersion') } }),
  },
  deleteTemplate: {
    ...templates,
    change: () => authAsync.deleteTemplate({ templateId: 851, version: version('templatesVersion') }),
  },
  createExportedBoardusersList: VERSIONED,
  renameExportedBuList: VERSIONED,
  renameExportedBuListAsUser: VERSIONED,
  deleteExportedBoardusersList: VERSIONED,
  deleteExportedBoardusersListAsUser: VERSIONED,

  // Installations and devices
  createInstallation: { ...sites, change: () => installationsAsync.createInstallation(PLACE) },
  deleteInstallation: { ...sites, change: () => installationsAsync.deleteInstallation(104) },
  editConnectedInstallation: {
    ...sites,
    change: () => {
      const opened = { ...PLACE, name: 'Autohaus Keller', description: 'Customer car park' };
      // The new name comes after the spread and so replaces the one from opened; the other way
      // round, nothing would be edited.
      return installationsAsync.editConnectedInstallation({ ...opened, siteId: 102, name: 'Barn', opened });
    },
    meanwhile: () => Object.assign(siteInCloud(102) ?? {}, { address: 'Feldweg 2' }),
    inCloud: () => siteInCloud(102),
    becomes: { name: 'Barn', address: 'Feldweg 2' },
  },
  modifyGateway: {
    ...devices,
    // The description is empty both in the form and in opened, so it counts as untouched. The text
    // that arrives meanwhile has to stay, although the payload carries an empty one.
    change: () =>
      installationsAsync.modifyGateway({
        deviceId: 1011,
        siteId: 102,
        name: 'Attic',
        description: '',
        opened: { name: 'Office gateway', description: '' },
      }),
    meanwhile: () => Object.assign(deviceInCloud(1011) ?? {}, { description: 'Under the roof' }),
    inCloud: () => deviceInCloud(1011),
    becomes: { name: 'Attic', description: 'Under the roof' },
  },
  modifyAutomation: {
    ...devices,
    // An undefined icon in both places also means untouched, so the icon set meanwhile has to
    // survive together with the description.
    change: () =>
      installationsAsync.modifyAutomation({
        deviceId: FRONT_GATE,
        siteId: 101,
        name: 'Main gate',
        description: '',
        iconName: undefined,
        opened: { name: 'Front gate', description: '', iconName: undefined },
      }),
    meanwhile: () => Object.assign(deviceInCloud(FRONT_GATE) ?? {}, { description: 'At the road', iconName: 'gate' }),
    inCloud: () => deviceInCloud(FRONT_GATE),
    becomes: { name: 'Main gate', description: 'At the road', iconName: 'gate' },
  },
  deleteDevice: {
    ...devices,
    // Set up in prepare and not earlier, because the fetches in start have to succeed first.
    prepare: () => phone.cloud.faults.refuseNext('/sites-ext', 50),
    change: () => installationsAsync.deleteDevice({ device: { Id: 1013, SiteId: 102 }, isTechnician: true }),
  },
  createGateway: 'its scanner fetches the installations again before it judges a code: see gatewayCodes.walk.ts',
  createSubGateway: 'as for createGateway',
  createConnectedAutomation: 'the new automation is in the store at once: see connectedAutomations.test.ts',
  assignTechnicianToInstallation: {
    ...site(106, 'technicianId'),
    as: OTTO,
    change: () => installationsAsync.assignTechnicianToInstallation({ siteId: 106, technicianId: 1 }),
  },
  unassignTechnicianToInstallation: {
    ...site(106, 'technicianId'),
    as: OTTO,
    change: () => installationsAsync.unassignTechnicianToInstallation(106),
  },
  associateContactToInstallation: {
    ...site(103, 'localUserId'),
    change: () => installationsAsync.associateContactToInstallation({ payload: { SiteId: 103, LocaluserId: 301 } }),
  },
  removeAssociateContactToInstallation: {
    ...site(102, 'localUserId'),
    change: () => installationsAsync.removeAssociateContactToInstallation(102),
  },

  // People
  createTicket: { ...tickets, as: OTTO, change: () => ticketsAsync.createTicket(NEW_TICKET) },
  closeTicket: { ...tickets, change: () => ticketsAsync.closeTicket({ ticketId: 403, closingNote: '' }) },
  seenTicket: { ...tickets, change: () => ticketsAsync.seenTicket(402) },
  transferInstallation: {
    ...transfers,
    change: () =>
      installationsAsync.transferInstallation({
        Email: 'carla@example.com',
        FirstName: 'Carla',
        LastName: 'Jansen',
        SiteId: 103,
      }),
  },
  deleteTransfer: {
    ...transfers,
    change: () => installationsAsync.deleteTransfer(702),
  },
  shareDeviceToFinalUser: {
    ...finalUsers,
    change: () =>
      installationsAsync.shareDeviceToFinalUser({
        Email: 'ida@example.com',
        FirstName: 'Ida',
        LastName: 'Moser',
        RemotesMax: 2,
        DeviceId: 1011,
      }),
  },
  deletePendingShareRequest: {
    ...finalUsers,
    change: () => installationsAsync.deletePendingShareRequest({ deviceId: 1011, email: 'nina@example.com' }),
  },
  deleteShareDeviceToFinalUser: {
    ...finalUsers,
    change: () => installationsAsync.deleteShareDeviceToFinalUser({ deviceId: 1011, userId: 2 }),
  },
  editRemoteClient: NOTHING_HELD,
  deleteRemoteClient: NOTHING_HELD,
  manageRemoteMaxEnabled: NOTHING_HELD,

  // Automations
  editAutomationSafetyInput: {
    read: () => installationsAsync.fetchAutomationSafetyInputs(FRONT_GATE),
    held: (state) => installationsSelectors.getAutomationSafetyInputs(state, FRONT_GATE),
    // The operation is given a name but not which input it is for, so an input has to be selected
    // in the state before. This takes the second input of the first category, and it needs the
    // fetched data: without it the destructuring would throw.
    prepare: () => {
      const [{ category, safetyInputs }] = phone.getState().installations.automationSafetyInputs.data[FRONT_GATE];
      phone.dispatch(installationsActions.setAutomationSelectedSafetyinput({ category, input: safetyInputs[1] }));
    },
    change: () => installationsAsync.editAutomationSafetyInput({ automationId: FRONT_GATE, inputName: 'Driveway' }),
    // Renames the neighbour of the selected input. Both names sit in one list of the same record,
    // so the edit may replace only index 1: Pillar stays at index 0 and Driveway comes to index 1.
    meanwhile: () => {
      phone.boardOf(FRONT_GATE).safetyInputs[0].names[0] = 'Pillar';
    },
    inCloud: () => phone.boardOf(FRONT_GATE).safetyInputs[0],
    becomes: { names: ['Pillar', 'Driveway'] },
  },
  editTerminalVirtualAutomation: {
    read: () => installationsAsync.fetchAdditionalAutomationInfo(YARD_LIGHTS),
    held: (state) => installationsSelectors.getAdditionalAutomationInfo(state, YARD_LIGHTS)?.terminals,
    // The phone's terminals have fields that start in lower case, the cloud's start in upper case:
    // commandLabelActivate here is CommandLabelActivate in becomes.
    change: () => {
      const opened =
        installationsSelectors.getAdditionalAutomationInfo(phone.getState(), YARD_LIGHTS)?.terminals?.[1] ?? {};
      return installationsAsync.editTerminalVirtualAutomation({
        automationId: YARD_LIGHTS,
        terminal: { ...opened, commandLabelActivate: 'Light up' },
        opened,
      });
    },
    meanwhile: () => Object.assign(terminalInCloud() ?? {}, { StateLabelActive: 'Bright' }),
    inCloud: terminalInCloud,
    becomes: { CommandLabelActivate: 'Light up', StateLabelActive: 'Bright' },
  },
  editScenario: {
    ...scenarios,
    // The opened scenario is both the base of the edit and its point of comparison. Only the name
    // differs, so the description written meanwhile has to remain.
    change: () => {
      const opened = installationsSelectors.getScenariosList(phone.getState())[0];
      return installationsAsync.editScenario({ ...opened, name: 'Home', opened });
    },
    meanwhile: () => {
      scenarioInCloud().description = 'Opens both';
    },
    inCloud: () => scenarioInCloud(),
    becomes: { name: 'Home', description: 'Opens both' },
  },
  removeScenario: { ...scenarios, change: () => installationsAsync.removeScenario(501) },
  executeScenario: NOTHING_HELD,
  executeAutomationCommand: NOTHING_HELD,

  // Timers
  addTimer: { ...timers, change: () => timersAsync.addTimer({ automationId: FRONT_GATE, payload: TIMER }) },
  modifyTimer: {
    ...timers,
    // Only EndMinute differs from the opened timer. The payload still carries the old WeekMask,
    // yet the 3 that the board gets meanwhile has to be there at the end.
    change: () => {
      const opened = timersSelectors.getTimerList(phone.getState())[0];
      return timersAsync.modifyTimer({ automationId: FRONT_GATE, payload: { ...opened, EndMinute: 45 }, opened });
    },
    meanwhile: () => {
      phone.boardOf(FRONT_GATE).timers[0].WeekMask = 3;
    },
    inCloud: () => phone.boardOf(FRONT_GATE).timers[0],
    becomes: { EndMinute: 45, WeekMask: 3 },
  },
  removeTimers: { ...timers, change: () => timersAsync.removeTimers({ automationId: FRONT_GATE, payload: 0 }) },
  addTimersSpecialDay: {
    ...specialDays,
    change: () => timersAsync.addTimersSpecialDay({ automationId: FRONT_GATE, payload: DAY }),
  },
  modifyTimersSpecialDay: {
    ...specialDays,
    // As with modifyTimer, the payload repeats the opened record except for one field. Day has to
    // become 11, while Mode has to end as the 2 that was set on the board.
    change: () => {
      const opened = timersSelectors.getSpecialDayList(phone.getState())[0];
      return timersAsync.modifyTimersSpecialDay({ automationId: FRONT_GATE, payload: { ...opened, Day: 11 }, opened });
    },
    meanwhile: () => {
      phone.boardOf(FRONT_GATE).specialDays[0].Mode = 2;
    },
    inCloud: () => phone.boardOf(FRONT_GATE).specialDays[0],
    becomes: { Day: 11, Mode: 2 },
  },
  removeTimersSpecialDays: {
    ...specialDays,
    change: () => timersAsync.removeTimersSpecialDays({ automationId: FRONT_GATE, payload: 0 }),
  },
  setCurrentClock: NOTHING_HELD,

  // Backups
  exportAutomationBackup: {
    ...backups,
    // The drawers of the backups read them each time.
    isCurrent: () => false,
    // As the comparison is skipped for this row, it shows only that the operation is fulfilled.
    // The other rows with backups have to match the cloud.
    change: () => backupConfigurationAsync.exportAutomationBackup({ payload: { Name: 'New', DeviceId: FRONT_GATE } }),
  },
  renameBackup: {
    ...backups,
    // The id comes from the cloud's data, since there is none before the phone has started.
    change: () =>
      backupConfigurationAsync.renameBackup({ backupId: phone.cloud.backups[0].id, payload: { Name: 'New' } }),
  },
  deleteBackup: {
    ...backups,
    change: () => backupConfigurationAsync.deleteBackup({ backupId: phone.cloud.backups[0].id }),
  },

  // Board users
  createTransmitter: {
    ...boardUsers,
    change: () => installationsAsync.createTransmitter({ automationId: FRONT_GATE, data: INES }),
  },
  deleteTransmitter: {
    ...boardUsers,
    // Spreads the first transmitter that the phone holds. This relies on the board users having
    // been read: with an empty list there would be nothing to spread, and only the automation's id
    // would be sent.
    change: () =>
      installationsAsync.deleteTransmitter({
        automationId: FRONT_GATE,
        ...getTransmitters(phone.getState(), FRONT_GATE)[0],
      }),
  },
  deleteAllTransmitters: {
    ...boardUsers,
    change: () => installationsAsync.deleteAllTransmitters({ automationId: FRONT_GATE }),
  },
  editTransmitter: 'its form reads the board users first, see boardUserSaves.test.ts',
  createTransmitterGroup: PASSES_ON,
  editTransmitterGroup: 'the cloud takes the name and the model of a remote control only together',
  acquireLocalTransmitter: 'somebody has to press a transmitter: see boardUsersAdding.walk.ts',
  importBoardusersList:
    'in the cloud it is a task, whose end makes the list be read; on site see boardUserListsOnKey.walk.ts',

  writeAutomationSettings: {
    read: () => technicianQiroKeyAsync.fetchAutomationSettings({ automationId: FRONT_GATE }),
    // Pairs of id and value, so that a value that ended up at the wrong setting is noticed too.
    held: (state) => settingsOf(state).map(({ id, value }) => [id, value]),
    // The write is given only the automation and takes no values, so the edit has to be in the
    // state before it. The id is looked up in the fetched settings, which is why this cannot run
    // before the read.
    prepare: () => {
      const edit = { automationId: FRONT_GATE, settingId: settingsOf(phone.getState())[0].id, settingValue: 1 };
      phone.dispatch(technicianQiroKeyActions.updateSettingAutomationValue(edit));
    },
    change: () => technicianQiroKeyAsync.writeAutomationSettings(FRONT_GATE),
  },
  writeLocalBackup: 'on site a board has no other user; for failed fetches see boardRestore.test.ts',
  writeLocalSettings: 'as for writeLocalBackup',

  // The phone's copy of a local installation
  createLocalInstallation: PHONE_ONLY,
  editLocalInstallation: VERSIONED,
  deleteLocalInstallation: VERSIONED,
  startLocalDataMigration: VERSIONED,
  uploadLocalInstallationData: VERSIONED,
  createLocalBackup: PHONE_ONLY,
  renameLocalBackup: PHONE_ONLY,
  deleteLocalBackup: PHONE_ONLY,

  createAutomation: PASSES_ON,
  deleteAutomationErrorsList: NOTHING_HELD,
  editAutomation: PASSES_ON,
  editGateway: PASSES_ON,
  editInstallation: PASSES_ON,
  writeAutomationPassword: NOTHING_HELD,
  connectedAutomationsDiscover: NOTHING_HELD,
  restoreBackup: NOTHING_HELD,
  restoreTemplate: NOTHING_HELD,
  abortTasks: NOTHING_HELD,
  startFwUpdate: NOTHING_HELD,

  // The settings of a gateway itself, which the phone reads from it each time
  factoryReset: NOTHING_HELD,
  reboot: NOTHING_HELD,
  setApPassword: NOTHING_HELD,
  setCloudEnv: NOTHING_HELD,
  setEthConfig: NOTHING_HELD,
  setStationMode: NOTHING_HELD,
};

/**
 * Rows that are texts are dropped here, and the operation's name is added for the test titles. The
 * fields of SharedChange are partial in the cast, because only the edits have to have them.
 */
const rows = Object.entries(CASES).flatMap(([name, given]) =>
  typeof given === 'string' ? [] : [{ name, ...(given as Change & Partial<SharedChange>) }],
);

/** Empty fields may be missing, null or empty texts. */
const known = (value: unknown) => JSON.parse(JSON.stringify([value], (_, member) => member || undefined));

/**
 * A dispatched operation that fails still resolves, with the failure in its result. Without this
 * check of the status, a refused fetch or change would go unnoticed and the later comparison would
 * mean nothing.
 */
const succeed = async (operation: Operation) =>
  expect(await phone.dispatch(operation)).toMatchObject({ meta: { requestStatus: 'fulfilled' } });

/**
 * The order matters: the readers use the phone, so it is assigned first, and prepare looks up what
 * the fetches brought, so it comes last. The sites are fetched for each row, even if the row reads
 * something else.
 */
const start = async ({ as, read, prepare }: Change) => {
  phone = await startTestPhone(as);
  await succeed(readSites());
  await succeed(read());
  prepare?.();
};

const expectToHoldWhatIsInCloud = async ({ read, held, isCurrent }: Change) => {
  // The deletion of a device does not wait for the fetch after it.
  while (phone.getState().installations.installations.loader) await new Promise((resolve) => setTimeout(resolve, 5));
  // Has to be taken before the fetch below. Afterwards both sides would come from the same state
  // and would match whatever the change had done.
  const before = held(phone.getState());
  // A phone that knows its copy is out of date may hold old records. Only an explicit false ends
  // the test here; a row without isCurrent gives undefined and goes on to the comparison.
  if (isCurrent?.(phone.getState()) === false) return;
  await succeed(read());
  // The cleaning also treats false and 0 as empty, and within a list an empty member becomes null.
  // A ticket held as [105, false, false] is compared as [105, null, null], so a flag that is false
  // on one side and missing on the other makes no difference.
  expect(known(before)).toEqual(known(held(phone.getState())));
};

// The change is built only after start, when its lookups find fetched records, and it has to be
// accepted before the phone's copy is judged.
test.each(rows)('$name: the phone holds what was accepted, or knows that it has to fetch it', async (row) => {
  await start(row);
  await succeed(row.change());
  await expectToHoldWhatIsInCloud(row);
});

// Only rows with a meanwhile take part, which are the edits that are not left out by a text.
test.each(rows.filter(({ meanwhile }) => meanwhile))('$name: others keep what they changed meanwhile', async (row) => {
  await start(row);
  // Built first, so that the operation carries the record as the form opened it. The other user's
  // change comes next, and only the dispatch after it sends the edit.
  const change = row.change();
  row.meanwhile?.();
  await succeed(change);
  // Compares just the fields in becomes: the user's own edit and the one made meanwhile. Other
  // fields of the record may have any value.
  expect(row.inCloud?.()).toMatchObject(row.becomes ?? {});
});
