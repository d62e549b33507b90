/*
 * Holds the state of the entry panels in memory: their modules, lists, tag reader and the
 * programming of the gateway. The lists are plain data for callers to change, while the reader and
 * the programming keep their state in closures and depend on the clock. A change counts as
 * unwritten once noteChange raises the revision; a task started afterwards takes that revision
 * along, and when it is done, hasChanges turns false again. seedPanels builds two panels that
 * start in different states.
 */
import { randomBytes } from 'node:crypto';
import type { Clock } from '../clock';
import type { AccountId } from '../equipment';
import { VykaStatus, VykModuleType } from '../wire/accessControl';
import { AutomationCommandsEnum } from '../wire/automations';
import { newModule, type PanelModule } from './panelModules';

// The data of an access-control gateway in the cloud: the modules of its panel, who may enter, and when

/** A record in one of the lists, as the app sent it, with its identifier */
export type Entry = {
  /**
   * Seeded time slices and rules use the numeric Id instead.
   */
  ObjId?: string;
  Id?: number;
  Name?: string;
  Description?: string;
  Actions?: number[];
  RuleId?: number;
  /**
   * ContactId is the ObjId of a record in Contacts. The rule here belongs to the contact within
   * this unit and is separate from the contact's own RuleId.
   */
  Contacts?: { ContactId: string; RuleId?: number }[];
  Timeslices?: { Id: number }[];
  Fixed?: boolean;
  [field: string]: unknown;
};

export type ListName = 'DtmfTones' | 'Units' | 'Contacts' | 'Keypads' | 'Tags' | 'Timeslices' | 'Rules';

/**
 * Only the facts of a task are stored. Its status and progress are computed from the clock on
 * request, so no timer has to update it.
 */
type Task = {
  id: string;
  accountId: AccountId;
  startedAt: number;
  abortedAt?: number;
  duration: number;
  fails: boolean;
  /** The revision of the data that the task writes */
  revision: number;
};

/**
 * Twelve bytes give 24 hexadecimal digits, the form that the schemas for identifiers demand.
 */
export const newObjId = () => randomBytes(12).toString('hex');

const ACTIONS = [
  { Id: 255, Description: '{NoAction}', Contacts: true, DtmfTones: true, Keypads: true, Tags: true },
  { Id: 1, Description: '{OpenDoor}', Contacts: true, DtmfTones: true, Keypads: true, Tags: true },
  { Id: 2, Description: '{AuxRelayOn}', Contacts: true, DtmfTones: true, Keypads: true, Tags: true },
  { Id: 3, Description: '{AuxRelayOff}', Contacts: false, DtmfTones: true, Keypads: true, Tags: false },
  { Id: 4, Description: '{SpeakerVolume+}', Contacts: false, DtmfTones: true, Keypads: false, Tags: false },
];

/**
 * Created once when the module loads. newPanel copies the array but not the records, so all panels
 * share these two objects and their identifiers.
 */
const FIXED_TONES = [
  { ObjId: newObjId(), Description: 'Open the door', Code: '1#', Action: 1, Fixed: true },
  { ObjId: newObjId(), Description: 'Louder', Code: '9#', Action: 4, Fixed: true },
];

/** The tag reader waits for a tag until its time is up or it is stopped. */
const createReader = (clock: Clock) => {
  // Holds the function that ends each read still in progress, so that hold and stop can reach it.
  const waiting = new Set<(Aborted: boolean, Code?: string) => void>();
  // Infinitely long ago, so that the first read is not taken for one that was already stopped.
  let stoppedAt = Number.NEGATIVE_INFINITY;
  /** The codes of the tags that will be read, one after the other. Without any, the reader finds no tag. */
  const tags: string[] = [];

  return {
    tags,
    // Resolves in every case: with a code when a tag is read, with an empty one when time runs
    // out, and with Aborted set after a stop.
    read: (seconds: number) =>
      new Promise<{ Aborted: boolean; Code: string }>((resolve) => {
        // The request to stop may arrive before the request to start that it belongs to.
        if (clock.now() - stoppedAt < 1000) return resolve({ Aborted: true, Code: '' });
        // The single way out of a waiting read. Cancelling the timer and leaving the set together
        // keep a read that was held or stopped from taking a queued tag later.
        const end = (Aborted: boolean, Code = '') => {
          callOff();
          waiting.delete(end);
          resolve({ Aborted, Code });
        };
        // With tags queued the read takes 3 seconds, whatever time was asked for. The queue is
        // read again when the timer fires: a tag queued during a 20-second wait is found at its
        // end, and two overlapping reads get different tags.
        const callOff = clock.after((tags.length ? 3 : seconds) * 1000, () => end(false, tags.shift()));
        waiting.add(end);
      }),
    isWaiting: () => waiting.size > 0,
    /** Holds a tag to the reader now. Without effect unless the reader is waiting. */
    hold: (code: string) => {
      // Each waiting read gets the same code, and the queued tags stay untouched. The loop runs
      // over a copy because end removes entries from the set.
      for (const end of [...waiting]) end(false, code);
    },
    stop: () => {
      // Remembered only when no read was waiting; otherwise a stop that had already done its work
      // would also abort the next read. After an idle stop at 5000 ms, a read at 5400 is aborted
      // at once, while one at 6000 starts normally.
      if (!waiting.size) stoppedAt = clock.now();
      for (const end of waiting) end(true);
    },
  };
};

const ABORT_TIME = 2000;

/** Writes the cloud's data into the gateway. */
const createProgramming = (clock: Clock) => {
  const tasks: Task[] = [];
  let revision = 0;

  // An abort overrides the normal course. With a duration of 24 seconds, a task is NEW until 2.4
  // s, ERASING until 4.8 s and RUNNING until 24 s. If aborted at 10 s, it is ABORTING until 12 s
  // and then ABORTED.
  const statusOf = ({ startedAt, abortedAt, duration, fails }: Task) => {
    if (abortedAt !== undefined) return clock.now() < abortedAt + ABORT_TIME ? VykaStatus.ABORTING : VykaStatus.ABORTED;
    const done = (clock.now() - startedAt) / duration;
    if (done < 0.1) return VykaStatus.NEW;
    if (done < 0.2) return VykaStatus.ERASING;
    if (done < 1) return VykaStatus.RUNNING;
    return fails ? VykaStatus.ERROR : VykaStatus.DONE;
  };
  const endOf = ({ startedAt, duration, abortedAt }: Task) =>
    abortedAt === undefined ? startedAt + duration : abortedAt + ABORT_TIME;
  // Ended tasks stay in the array, so that find can still return them and hasChanges can look
  // back. A task that is still aborting counts as active.
  const active = () => tasks.find((task) => clock.now() < endOf(task));

  /**
   * The duration and outcome of tasks started from now on. A short task can end between two polls of the active task.
   */
  const next = { duration: 24_000, fails: false };

  return {
    next,
    // Copies the revision and the settings in next, so later changes to either do not affect a
    // running task. It does not check for an active task.
    start: (accountId: AccountId) => {
      tasks.push({ id: newObjId(), accountId, startedAt: clock.now(), revision, ...next });
    },
    active,
    find: (id: string) => tasks.find((task) => task.id === id),
    abort: () => {
      const task = active();
      // A repeated abort keeps the first time and so does not prolong the aborting phase. Without
      // an active task nothing happens.
      if (task) task.abortedAt ??= clock.now();
    },
    describe: (task: Task) => {
      const { id, accountId, startedAt, abortedAt, duration, revision: Version } = task;
      const now = clock.now();
      const Status = statusOf(task);
      // Progress freezes at the moment of the abort: a 24-second task aborted after 6 seconds
      // stays at 25 percent.
      const written = ((abortedAt ?? now) - startedAt) / duration;
      const hasFailed = Status === VykaStatus.ERROR;
      // While this lies in the future, UpdatedAt follows the clock and EndedAt is null. Afterwards
      // both show the end.
      const end = endOf(task);
      return {
        Id: id,
        UserId: accountId,
        Status,
        ErrorCode: hasFailed ? 120 : 0,
        ErrorMessage: hasFailed ? 'no reply from the gateway' : '',
        Progress: Math.round(100 * Math.min(1, Math.max(0, written))),
        CreatedAt: new Date(startedAt).toISOString(),
        UpdatedAt: new Date(Math.min(now, end)).toISOString(),
        EndedAt: now < end ? null : new Date(end).toISOString(),
        Version,
      };
    },
    // Changes to the lists or modules do not raise the revision by themselves; whoever makes them
    // has to call this.
    noteChange: () => {
      revision += 1;
    },
    // Compares with the last task that is done, so failed and aborted tasks leave the changes
    // unwritten. If revision 1 is written while another change makes it 2, the result stays true
    // after that task. Before any task is done, it compares with 0.
    hasChanges: () => revision > (tasks.findLast((task) => statusOf(task) === VykaStatus.DONE)?.revision ?? 0),
  };
};

export const newPanel = (clock: Clock) => ({
  modules: [newModule(1, VykModuleType.VYK_MODULE_TYPE_MAIN)],
  actions: [...ACTIONS] as { Id: number; Description: string; AutomationId?: number; Command?: number }[],
  lists: {
    DtmfTones: [...FIXED_TONES],
    Units: [],
    Contacts: [],
    Keypads: [],
    Tags: [],
    Timeslices: [],
    Rules: [],
  } as Record<ListName, Entry[]>,
  /** The maximum number of records in each list */
  places: { DtmfTones: 20, Units: 500, Contacts: 500, Keypads: 500, Tags: 1000, Timeslices: 30, Rules: 20 },
  reader: createReader(clock),
  programming: createProgramming(clock),
});

export type Panel = ReturnType<typeof newPanel>;

/**
 * Identifiers continue from the number of modules: the main module has 1, so four additions get 2
 * to 5. The result follows the order of the types, which lets callers pick modules by position.
 */
const addModules = ({ modules }: Panel, ...types: VykModuleType[]): PanelModule[] =>
  types.map((type) => {
    const added = newModule(modules.length + 1, type);
    modules.push(added);
    return added;
  });

/** Two entrances: one with everything set up, and one with a full contact list and neither keypad nor tag reader */
export const seedPanels = (clock: Clock): { panels: Map<number, Panel> } => {
  const main = newPanel(clock);
  const [buttons] = addModules(
    main,
    VykModuleType.VYK_MODULE_TYPE_VYK8C,
    VykModuleType.VYK_MODULE_TYPE_VYKKB,
    VykModuleType.VYK_MODULE_TYPE_VYKRFID,
    VykModuleType.VYK_MODULE_TYPE_VYKBFVS,
  );
  // Builds on the action that opens the door; Id and Description come after the spread so that
  // they replace the copied ones. The caretaker's contact and the car park tone below refer to
  // this action by its number, 16.
  main.actions.push({
    ...ACTIONS[1],
    Id: 16,
    Description: 'Device 1023, command 2',
    AutomationId: 1023,
    Command: AutomationCommandsEnum.OPEN,
  });

  const workingHours = {
    Id: 1,
    Name: 'Working hours',
    Type: 1,
    Flags: 1,
    Weekdays: 0b0111110,
    DtFrom: '2025-01-01T07:30',
    DtTo: '2025-01-01T18:00',
  };
  const christmas = {
    Id: 2,
    Name: 'Christmas',
    Type: 2,
    Flags: 0b1000,
    Weekdays: 0,
    DtFrom: '2025-12-24T14:00',
    DtTo: '2025-12-27T06:00',
  };
  main.lists.Timeslices.push(workingHours, christmas);
  // The rule holds the same time slice objects as the list, so an edit made in place shows in
  // both.
  main.lists.Rules.push({ Id: 1, Name: 'Staff', Flags: 0, Timeslices: [workingHours, christmas] });

  // Identifiers are created ahead of the records because units refer to contacts and a button
  // refers to a unit.
  const weber = newObjId();
  const caretaker = newObjId();
  main.lists.Contacts.push(
    { ObjId: weber, Name: 'Anna Weber', Description: '', Phone: '+4922855501', Actions: [1, 255] },
    {
      ObjId: caretaker,
      Name: 'Caretaker',
      Description: 'Ground floor',
      Phone: '+4922855502',
      Actions: [1, 16],
      RuleId: 1,
    },
  );
  const apartment = newObjId();
  main.lists.Units.push(
    {
      ObjId: apartment,
      Name: 'Weber',
      Description: 'First floor, left',
      KeyboardCode: '11',
      Contacts: [{ ContactId: weber }, { ContactId: caretaker, RuleId: 1 }],
    },
    { ObjId: newObjId(), Name: 'Caretaker', Description: '', KeyboardCode: '', Contacts: [{ ContactId: caretaker }] },
  );
  // Replaces the first empty button with the apartment. Removing one entry and inserting one keeps
  // the length at the 8 that configChange requires.
  buttons.Config.Buttons?.splice(0, 1, apartment);
  main.lists.Keypads.push(
    { ObjId: newObjId(), Description: 'Post', Code: '0815', Actions: [1, 255], RuleId: 1 },
    {
      ObjId: newObjId(),
      Description: 'Painter',
      Code: '470011',
      Actions: [1, 255],
      RuleId: 1,
      DtFrom: '2025-09-01T07:00',
      DtTo: '2025-09-12T17:00',
    },
  );
  main.lists.Tags.push({ ObjId: newObjId(), Description: 'Anna Weber', Code: '04A1B2C3D4', Actions: [1, 255] });
  main.lists.DtmfTones.push({
    ObjId: newObjId(),
    Description: 'Car park',
    Code: '7#',
    Action: 16,
    Fixed: false,
  });

  const side = newPanel(clock);
  const [display] = addModules(side, VykModuleType.VYK_MODULE_TYPE_VYKDY);
  // Fills the first two of the 16 rows and leaves the number of rows unchanged.
  display.Config.WelcomeMsg?.splice(0, 2, 'Residenz am Park', 'Side entrance');
  side.lists.Contacts.push(
    { ObjId: newObjId(), Name: 'Jonas Falk', Description: '', Phone: '+4922855511', Actions: [1, 255] },
    { ObjId: newObjId(), Name: 'Night porter', Description: '', Phone: '+4922855512', Actions: [1, 2] },
  );
  // Two contacts are already in the list, so none is free. The limits are created per panel, and
  // the main entrance keeps its 500.
  side.places.Contacts = 2;
  // Makes this panel start with unwritten changes: revision 1 against 0. The main panel's records
  // are added without a note, so it starts with none.
  side.programming.noteChange();

  return {
    panels: new Map([
      [1021, main],
      [1022, side],
    ]),
  };
};
