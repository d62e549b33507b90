/*
 * Builds the starting data of a simulated cloud: accounts, sites and devices, with a handful of
 * fixed installations and as many generated ones as wanted. Small factories fill in the usual
 * values, and each entry states only what differs. The entries refer to each other by number:
 * `ownerId` and `technicianId` name accounts, `siteId` names a site and `parentId` another device.
 * Numbers must therefore be changed together, also in the seeds for shares, phones, scenarios and
 * transfers. The seed functions build new objects on each call, so one world does not change the
 * accounts or sites of another.
 */
import type { AccountId, Board, Device, Site } from '../equipment';
import { frontGateMemory, garageDoorMemory, gardenGateMemory, yardControlMemory } from '../seedMemories';
import { createTerminal } from '../terminals';
import { BVQDefines } from '../wire/boardLibrary';
import { AutomationModelID } from '../wire/devices';
import { boardOfModel } from './models';

const { AutomationClass, AutomationStateId } = BVQDefines;

export type Account = {
  /**
   * Sites refer to this number as owner or technician, and shares and phones as `accountId`.
   */
  id: number;
  /** The e-mail address in lower case */
  username: string;
  /**
   * Kept as it was typed, because deleting the account and repeating a sign-up compare it
   * directly.
   */
  password: string;
  /** Whether the link in the registration mail was followed. Before that, nobody can sign in. */
  isConfirmed: boolean;
  firstName: string;
  lastName: string;
  phone: string;
  /**
   * Signing up demands two small letters, a hyphen and two capitals, such as `it-IT`.
   */
  language: string;
  /**
   * Free text. Signing up does not compare it with a list of countries.
   */
  countryName: string;
  /**
   * Empty, not undefined, if none was given.
   */
  companyName: string;
  birthDate: string | null;
  /**
   * `Value` is any string in this type, while the sign-up request admits only `accepted` and
   * `not_accepted`.
   */
  userTerms: { Id: number; Description: string; Value: string }[];
  /**
   * An ISO string, unlike the number in a share's `createdAt`. Signing up writes the same moment
   * here and into `updatedAt`.
   */
  createdAt: string;
  updatedAt: string;
  /**
   * Does not imply a technician code. Account 3 is a technician with an empty code, while signing
   * up as a technician assigns one.
   */
  isTechnician: boolean;
  /** The code by which owners find a technician. Empty without one. */
  technicianCode: string;
  /** The technician's point of sale */
  headQuarterId: number | null;
  /** The technicians that an owner has chosen */
  technicianIds: AccountId[];
};

/**
 * The fields without a sensible default, which every seeded account has to state.
 */
type NamedAccount = Pick<Account, 'id' | 'username' | 'password' | 'firstName' | 'lastName' | 'isTechnician'>;

/**
 * `known` is spread last, so a stated value replaces the default: account 3 gets `it-IT`, the
 * others keep `en-US`. The empty arrays are created on each call, so adding a technician to one
 * account leaves the others alone.
 */
const account = (known: NamedAccount & Partial<Account>): Account => ({
  isConfirmed: true,
  phone: '',
  language: 'en-US',
  countryName: 'Germany',
  companyName: '',
  birthDate: null,
  userTerms: [],
  createdAt: '2024-02-12T08:15:00.000Z',
  updatedAt: '2025-09-01T14:40:00.000Z',
  technicianCode: '',
  headQuarterId: null,
  technicianIds: [],
  ...known,
});

/**
 * Only the newsletter varies. The privacy policy is accepted in either case.
 */
const newsletter = (Value: 'accepted' | 'not_accepted') => [
  { Id: 1, Description: 'PrivacyPolicy', Value: 'accepted' },
  { Id: 4, Description: 'NewsletterSubscription', Value },
];

/** The accounts of a new world */
export const seedAccounts = (): Account[] => [
  account({
    id: 1,
    username: 'tina@example.com',
    password: 'Technician1',
    firstName: 'Tina',
    lastName: 'Keller',
    phone: '+4922155501',
    companyName: 'Keller Gates',
    birthDate: '1984-05-17T00:00:00.000Z',
    userTerms: newsletter('accepted'),
    isTechnician: true,
    technicianCode: 'TK48R2QX',
    headQuarterId: 2,
  }),
  account({
    id: 2,
    username: 'otto@example.com',
    password: 'Owner1234',
    firstName: 'Otto',
    lastName: 'Brandt',
    phone: '+4922155502',
    userTerms: newsletter('not_accepted'),
    isTechnician: false,
    technicianIds: [1, 3],
  }),
  account({
    id: 3,
    username: 'marco@example.com',
    password: 'Technician3',
    firstName: 'Marco',
    lastName: 'Rossi',
    language: 'it-IT',
    countryName: 'Italy',
    companyName: 'Rossi Automazioni',
    isTechnician: true,
  }),
  account({
    id: 4,
    username: 'carla@example.com',
    password: 'Owner5678',
    firstName: 'Carla',
    lastName: 'Jansen',
    // A country name that the app does not offer
    countryName: 'Holland',
    isTechnician: false,
    technicianIds: [1],
  }),
  account({
    id: 5,
    username: 'lena@example.com',
    password: 'Technician5',
    firstName: 'Lena',
    lastName: 'Moser',
    phone: '+431555050',
    countryName: 'Austria',
    companyName: 'Moser Doors',
    isTechnician: true,
    technicianCode: 'LM93WD7H',
  }),
];

/**
 * What a seeded device has to state. Everything else either has a default in `device` or may be
 * missing.
 */
type NamedDevice = Pick<Device, 'id' | 'siteId' | 'name' | 'modelId'> & Partial<Device>;

/**
 * Keycode and serial are derived from the identifier, so they differ between devices unless
 * stated: 1001 gives `KC001001` and `100003E9`. Stated fields are spread last and win, as with the
 * serial `20491` of device 1021.
 */
const device = ({ id, ...known }: NamedDevice): Device => ({
  id,
  description: '',
  keycode: `KC${String(id).padStart(6, '0')}`,
  serial: (0x10000000 + id).toString(16).toUpperCase(),
  isOnline: true,
  configured: 0,
  firmwareUpdate: 0,
  firmwareVersion: '2.4.0',
  ...known,
});

/**
 * `board` is taken out of the other fields because it may be incomplete. `boardOfModel` turns it,
 * together with the model, into the board that the device gets. Without a stated board, the model
 * alone decides.
 */
const automation = ({ board, ...known }: Omit<NamedDevice, 'board'> & { board?: Partial<Board> }) =>
  device({ ...known, board: boardOfModel(known.modelId, board) });

/** A few installations that together show every state. Sites and devices never have the same identifier. */
export const seedInstallations = (): { sites: Site[]; devices: Device[] } => ({
  sites: [
    {
      id: 101,
      name: 'Villa Brandt',
      description: 'Front gate and garage',
      address: 'Lindenallee 12, 50968 Köln',
      latitude: 50.905,
      longitude: 6.966,
      timezone: 'Europe/Berlin',
      ownerId: 2,
      technicianId: 1,
    },
    {
      id: 102,
      name: 'Autohaus Keller',
      description: 'Customer car park',
      address: 'Industriestraße 4, 50735 Köln',
      latitude: 50.975,
      longitude: 6.975,
      timezone: 'Europe/Berlin',
      ownerId: 1,
      localUserId: 302,
    },
    {
      id: 103,
      name: 'Residenz am Park',
      description: 'Entry panels of two staircases',
      address: 'Parkweg 1, 53113 Bonn',
      latitude: 50.723,
      longitude: 7.115,
      timezone: 'Europe/Berlin',
      ownerId: 1,
    },
    {
      id: 104,
      name: 'Workshop',
      description: '',
      address: 'Hafenstraße 30, 50678 Köln',
      latitude: 50.92,
      longitude: 6.967,
      timezone: 'Europe/Berlin',
      ownerId: 1,
    },
    {
      id: 105,
      name: 'Holiday cottage',
      description: 'No gateway yet',
      address: 'Seeufer 9, 53937 Schleiden',
      latitude: 50.605,
      longitude: 6.415,
      timezone: 'Europe/Berlin',
      ownerId: 2,
      technicianId: 1,
    },
    {
      id: 106,
      name: 'Brandt Bakery',
      description: 'Delivery entrance',
      address: 'Marktplatz 3, 50321 Brühl',
      latitude: 50.829,
      longitude: 6.905,
      timezone: 'Europe/Berlin',
      ownerId: 2,
      technicianId: 3,
    },
  ],
  devices: [
    device({ id: 1001, siteId: 101, name: 'Gateway', modelId: 15 }),
    automation({
      id: 1002,
      siteId: 101,
      parentId: 1001,
      name: 'Front gate',
      modelId: 210,
      board: frontGateMemory(),
    }),
    automation({
      id: 1003,
      siteId: 101,
      parentId: 1001,
      name: 'Garage door',
      modelId: 250,
      board: { ...garageDoorMemory(), errors: [3, 5], flags: ['NeedMaintenance'] },
    }),
    automation({
      id: 1004,
      siteId: 101,
      parentId: 1001,
      name: 'Garden gate',
      modelId: 221,
      board: { ...gardenGateMemory(), state: AutomationStateId.TO_CALIBRATE, password: 5823 },
    }),
    device({ id: 1011, siteId: 102, name: 'Office gateway', modelId: 11 }),
    device({ id: 1012, siteId: 102, parentId: 1011, name: 'Slave module', modelId: 10, isOnline: false }),
    automation({ id: 1013, siteId: 102, parentId: 1012, name: 'Barrier', modelId: 260, isOnline: false }),
    device({
      id: 1014,
      siteId: 102,
      parentId: 1011,
      name: 'Yard lights',
      modelId: 26,
      iconName: 'bulb',
      terminals: [
        createTerminal({ InputId: 1, StateLabelActive: 'Dark', StateLabelInactive: 'Bright' }),
        createTerminal({ OutputId: 1, StateLabelActive: 'Lit', StateLabelInactive: 'Off' }),
      ],
    }),
    automation({
      id: 1015,
      siteId: 102,
      parentId: 1011,
      name: 'Yard control',
      modelId: AutomationModelID.AUTOMATION_KDO24,
      board: {
        ...yardControlMemory(),
        connected: [
          { bvqItemId: 1, name: 'Yard gate', class: AutomationClass.SLIDING_GATE, boardId: 1, state: 1, error: 0 },
          {
            bvqItemId: 2,
            name: 'Workshop door',
            class: AutomationClass.TILTING_DOOR,
            boardId: 1,
            state: 255,
            error: 0,
          },
        ],
        notYetFound: [
          { bvqItemId: 3, name: 'Exit barrier', class: AutomationClass.BARRIER, boardId: 2, state: 1, error: 0 },
        ],
      },
    }),
    device({
      id: 1021,
      siteId: 103,
      name: 'Main entrance',
      modelId: 27,
      serial: '20491',
      firmwareVersion: '1.9.6',
      lteFirmwareVersion: '11.2.0',
    }),
    device({
      id: 1022,
      siteId: 103,
      name: 'Side entrance',
      modelId: 40,
      serial: '20492',
      firmwareVersion: '1.9.7',
      lteFirmwareVersion: '11.3.0',
    }),
    automation({ id: 1023, siteId: 103, parentId: 1021, name: 'Underground car park', modelId: 270 }),
    device({ id: 1031, siteId: 104, name: 'New gateway', modelId: 14, isOnline: false, configured: 255 }),
    device({ id: 1032, siteId: 104, name: 'Old gateway', modelId: 18 }),
    automation({ id: 1033, siteId: 104, parentId: 1032, name: 'Shutter', modelId: 300, configured: 1 }),
  ],
});

/**
 * Well above the fixed installations, whose highest identifier is 1033, so generated sites and
 * devices cannot collide with them.
 */
export const FIRST_GENERATED_ID = 100_000;

/**
 * Eight kinds and seven places have no common factor, so a pair of kind and place returns only
 * after 56 sites.
 */
const KINDS = ['Villa', 'Residence', 'Workshop', 'Farm', 'Car park', 'Warehouse', 'School', 'Hotel'];
const PLACES = ['Lindenallee', 'Parkweg', 'Hafenstraße', 'Marktplatz', 'Seeufer', 'Mühlenweg', 'Am Alten Bahnhof'];
/**
 * The fixed installations use the same four models, for devices 1002, 1004, 1003 and 1013.
 */
const AUTOMATION_MODELS = [210, 221, 250, 260];

/**
 * Further installations, each with a gateway and four automations. The first technician sees all of them, and manages
 * every fourth for its owner.
 */
export const generateInstallations = (count: number): { sites: Site[]; devices: Device[] } => {
  const generated: { sites: Site[]; devices: Device[] } = { sites: [], devices: [] };
  // A count of 0 leaves both lists empty. The same count yields the same installations again,
  // because everything derives from `index`.
  for (let index = 0; index < count; index += 1) {
    // Each site reserves ten numbers and uses six. The first is site 100000 with gateway 100001
    // and automations 100002 to 100005, and the next site is 100010. More than nine devices per
    // site would run into the following block.
    const siteId = FIRST_GENERATED_ID + index * 10;
    const place = PLACES[index % PLACES.length];
    // The running number keeps names distinct even when kind and place repeat. Index 0 gives
    // `Villa Lindenallee 1` and index 8 gives `Villa Parkweg 9`. Indexes 0, 4, 8 and so on belong
    // to account 2 with account 1 as the technician, and the rest belong to account 1 itself.
    generated.sites.push({
      id: siteId,
      name: `${KINDS[index % KINDS.length]} ${place} ${index + 1}`,
      description: '',
      address: `${place} ${index + 1}, 50667 Köln`,
      latitude: 50.94,
      longitude: 6.96,
      timezone: 'Europe/Berlin',
      ...(index % 4 ? { ownerId: 1 } : { ownerId: 2, technicianId: 1 }),
    });
    // The four automations all hang directly below the gateway. Their identifiers follow it in the
    // order of `AUTOMATION_MODELS`, so `Gate 1` has model 210 and `Gate 4` has model 260.
    generated.devices.push(
      device({ id: siteId + 1, siteId, name: 'Gateway', modelId: 15 }),
      ...AUTOMATION_MODELS.map((modelId, position) =>
        automation({ id: siteId + 2 + position, siteId, parentId: siteId + 1, name: `Gate ${position + 1}`, modelId }),
      ),
    );
  }
  return generated;
};
