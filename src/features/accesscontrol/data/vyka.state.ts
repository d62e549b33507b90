import type {
  VykaAction,
  VykaContact,
  VykaContactOfUnit,
  VykaContactRequest,
  VykaCounters,
  VykaDtmfTone,
  VykaKeypad,
  VykaKeypadRequest,
  VykaModule,
  VykaModuleSettingsSchema,
  VykaRule,
  VykaTag,
  VykaTagRequest,
  VykaTask,
  VykaTimeslice,
  VykaTimesliceRequest,
  VykaUnit,
} from '../../../domain/records/accessControl';
import type { FwComponentVersion } from '../../../domain/records/firmware';
import type { CloudPaging } from '../../../domain/records/paging';
import type { ThunkError } from '../../../operations/returnError';

/** The stored data of one kind of record. All operations on it share `loader` and `error`. */
type Held<Data> = {
  data: Data;
  loader?: boolean;
  error?: ThunkError;
  /**
   * Whether the data are those of the cloud, as far as the phone knows: true from a successful fetch until a failed one
   * or a change. Undefined until the first fetch has ended.
   */
  isCurrent?: boolean;
  /** The last fetch that has started, until it ends or a change overtakes it */
  fetchId?: string;
};

/** A list that the cloud counts and sends in pages. */
export type HeldPages<Item> = Held<Item[]> & { counters?: VykaCounters; paging?: CloudPaging };

/** The phone's copy of one access-control gateway. */
export type VykaState = {
  /** The gateway that the data belongs to */
  gatewayId?: number;
  module: Held<VykaModule[]> & {
    /** The settings schema of each type of module, the same for all gateways */
    config: VykaModuleSettingsSchema[];
  };
  dtmfTones: Held<VykaDtmfTone[]> & { counters?: VykaCounters };
  actions: Held<VykaAction[]>;
  unit: HeldPages<VykaUnit> & {
    /** The call list of the unit that is being edited */
    tempContactsOfUnit: VykaContactOfUnit[];
  };
  contact: HeldPages<VykaContact>;
  rule: HeldPages<VykaRule>;
  /** Time slices and special periods together */
  timeslice: HeldPages<VykaTimeslice>;
  keypad: HeldPages<VykaKeypad>;
  /** The gateway's active programming task; null when the cloud knows of none */
  taskActive: Partial<Held<VykaTask | null>>;
  /** The status of the programming task that the app follows until its end */
  taskStatus: Partial<Held<VykaTask | null>>;
  /** Whether the cloud holds changes that the gateway was not programmed with */
  changes: Held<{ changes: boolean }>;
  tag: HeldPages<VykaTag> & {
    /** Tags that were read and are not saved yet */
    tempTags: VykaTagRequest[];
  };
  /** The firmware versions of the gateway's components, installed and available */
  versionUpdate: FwComponentVersion[];
  /**
   * The records that the cloud has accepted since the gateway was opened, oldest first. The cloud does not tell the
   * identifier of each, so that only their content tells which records of a list they are.
   */
  added: (VykaContactRequest | VykaKeypadRequest | VykaTimesliceRequest)[];
};

/** The entries that hold a list of the gateway */
export type ListName =
  'module' | 'dtmfTones' | 'actions' | 'unit' | 'contact' | 'keypad' | 'tag' | 'rule' | 'timeslice';

export const initialState: VykaState = {
  module: { data: [], config: [] },
  dtmfTones: { data: [] },
  actions: { data: [] },
  unit: { data: [], tempContactsOfUnit: [] },
  contact: { data: [] },
  rule: { data: [] },
  timeslice: { data: [] },
  keypad: { data: [] },
  taskActive: {},
  taskStatus: {},
  changes: { data: { changes: false } },
  tag: { data: [], tempTags: [] },
  versionUpdate: [],
  added: [],
};
