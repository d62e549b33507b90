/*
 * Simulates slow jobs on devices with timed steps on the cloud's clock, and serves their progress
 * over HTTP. `startTask` puts a pending task in the shared `tasks` list and answers with its id at
 * once. Two scheduled steps later mark the task as running and finish it, and the caller's work
 * runs in the second. The routes read the same task objects, so a listing shows the state at the
 * moment of the request. An abort calls those steps off and schedules its own ending.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import type { Refusal } from '../boardMemory';
import type { AccountId, BoardUser, Device } from '../equipment';
import { sayIn, type Text } from '../texts';
import { TaskState, TaskType } from '../wire/tasks';
import { isWithin, managesDevice, usesDevice } from './access';
import { accepted, cloudLanguage, numeric, readBody, readQuery, refused } from './answers';
import type { Cloud } from './cloud';
import type { Account } from './seed';

/** Why a task has failed, with the board user that was being written at that moment */
type TaskFailure = Refusal & { boardUser?: Omit<BoardUser, 'Position'> };

export type Task = {
  id: number;
  accountId: AccountId;
  deviceId: number;
  type: TaskType;
  status: TaskState;
  createdAt: number;
  endedAt?: number;
  /** The final progress in percent */
  progress?: number;
  failure?: TaskFailure;
  /**
   * Cancels the scheduled steps. Seeded tasks have none, as they have already ended.
   */
  callOff?: () => void;
};

/** How long a task waits, runs and takes to abort, in milliseconds */
const WAITING = 2_000;
const WORKING = 12_000;
const STOPPING = 3_000;

/** The outcomes of earlier tasks on one gate */
export const seedTasks = (): { tasks: Task[] } => ({
  tasks: [
    {
      id: 501,
      accountId: 1,
      deviceId: 1002,
      type: TaskType.RESTORE_BACKUP,
      status: TaskState.OK,
      createdAt: Date.UTC(2025, 2, 3, 8, 12),
      endedAt: Date.UTC(2025, 2, 3, 8, 13),
      progress: 100,
    },
    {
      id: 502,
      accountId: 1,
      deviceId: 1002,
      type: TaskType.RESTORE_TEMPLATE,
      status: TaskState.ABORTED,
      createdAt: Date.UTC(2025, 3, 21, 15, 40),
      endedAt: Date.UTC(2025, 3, 21, 15, 41),
      progress: 35.4,
    },
    {
      id: 503,
      accountId: 1,
      deviceId: 1002,
      type: TaskType.ADD_BOARDUSERS,
      status: TaskState.ERROR,
      createdAt: Date.UTC(2025, 4, 6, 10, 2),
      endedAt: Date.UTC(2025, 4, 6, 10, 3),
      progress: 57.9,
      failure: { ErrorCode: 120, ErrorMessage: 'no reply from the device' },
    },
  ],
});

/**
 * Starts a task on a device, and answers with the task. `work` runs at the end, unless the task is aborted or the
 * device is offline by then. It returns the reason for a failure.
 */
export const startTask = (
  cloud: Cloud,
  { account, device, type }: { account: Account; device: Device; type: TaskType },
  work: () => TaskFailure | undefined,
) => {
  const { clock, tasks } = cloud;
  const task: Task = {
    id: cloud.newId(),
    accountId: account.id,
    deviceId: device.id,
    type,
    status: TaskState.PENDING,
    createdAt: clock.now(),
  };
  // Both delays count from the start of the task, so the second step includes the waiting time and
  // comes 14 seconds after the request.
  const steps = [
    clock.after(WAITING, () => {
      task.status = TaskState.RUNNING;
    }),
    clock.after(WAITING + WORKING, () => {
      // The connection is checked here and not at the start, so a device that goes offline during
      // the task makes it fail. The status below is derived from this result, so the failure has
      // to be set first.
      task.failure = device.isOnline ? work() : { ErrorCode: 120, ErrorMessage: 'no reply from the device' };
      task.progress = 100;
      task.status = task.failure ? TaskState.ERROR : TaskState.OK;
      task.endedAt = clock.now();
    }),
  ];
  task.callOff = () => {
    for (const callOff of steps) callOff();
  };
  tasks.push(task);
  return accepted({ Id: task.id });
};

const STATE_TEXTS: [TaskState, Text][] = [
  [TaskState.ERROR, 'TASK_ERROR'],
  [TaskState.OK, 'TASK_OK'],
  [TaskState.PENDING, 'TASK_PENDING'],
  [TaskState.RUNNING, 'TASK_RUNNING'],
  [TaskState.ABORTING, 'TASK_ABORTING'],
  [TaskState.ABORTED, 'TASK_ABORTED'],
  [TaskState.UNKNOWN, 'UNKNOWN'],
];

/**
 * `reverseorder` and `size` are required with exactly these values, and a strict object rejects
 * any other parameter.
 */
const taskQuery = z.strictObject({
  running: z.literal('true').optional(),
  reverseorder: z.literal('true'),
  size: z.literal('0'),
  userid: numeric.optional(),
  siteid: numeric.optional(),
  deviceid: numeric.optional(),
});

/**
 * The board user is taken out of the refusal, so that it appears only under `Data`, and only if
 * the failure has one.
 */
const failedOperation = ({ boardUser, ...refusal }: TaskFailure, deviceId: number) => ({
  Ended: true,
  Success: false,
  ...refusal,
  ...(boardUser && { Data: { ...boardUser, TypeDesc: boardUser.TypeDescription, DeviceId: deviceId } }),
});

const isStoppable = ({ status }: Task) => status === TaskState.PENDING || status === TaskState.RUNNING;
/**
 * A task that is being aborted still counts as running in the listing, but cannot be aborted a
 * second time.
 */
const isUnderWay = (task: Task) => isStoppable(task) || task.status === TaskState.ABORTING;

export const taskRoutes = (cloud: Cloud) => {
  const { clock, devices, sites, tasks } = cloud;
  const asText = (time: number) => new Date(time).toISOString();
  // A stored progress wins, which freezes the value of ended and aborted tasks. Otherwise it
  // follows from the clock: 8 seconds after creation it is (8000 - 2000) / 12000, thus 50 percent.
  // During the waiting time the result would be negative, so it is held at 0.
  const progressNow = ({ createdAt, progress }: Task) =>
    progress ?? Math.min(100, Math.max(0, ((clock.now() - createdAt - WAITING) / WORKING) * 100));

  // Pairs each task with its device. A task whose device is no longer in the list drops out, and
  // can then be neither listed nor aborted.
  const tasksOnSite = () =>
    tasks.flatMap((task) => devices.filter(({ id }) => id === task.deviceId).map((device) => ({ task, device })));

  // `EndedAt` and `Result` are present only after the end. Until then `UpdatedAt` is the current
  // time. An aborted task has `Success: false` without an error code, because no failure was
  // stored.
  const describe = ({ task, device }: { task: Task; device: Device }) => ({
    Id: task.id,
    UserId: task.accountId,
    DeviceId: device.id,
    SiteId: device.siteId,
    Type: task.type,
    Status: task.status,
    Progress: progressNow(task),
    CreatedAt: asText(task.createdAt),
    UpdatedAt: asText(task.endedAt ?? clock.now()),
    ...(task.endedAt && {
      EndedAt: asText(task.endedAt),
      Result: {
        Ended: true,
        Success: task.status === TaskState.OK,
        ...(task.failure && {
          ErrorCode: task.failure.ErrorCode,
          ErrorMessage: task.failure.ErrorMessage,
          LastTaskOpFailed: failedOperation(task.failure, device.id),
        }),
      },
    }),
  });

  return new Hono()
    .get('/tasks', (context) => {
      const { running, userid, siteid, deviceid } = readQuery(context, taskQuery);
      // `userid` selects by the owner of the device's site, whereas `UserId` in the answer is the
      // account that started the task.
      const asked = tasksOnSite().filter(
        ({ task, device }) =>
          usesDevice(cloud, context.var.account, device) &&
          (!running || isUnderWay(task)) &&
          (!siteid || device.siteId === siteid) &&
          (!deviceid || isWithin(devices, device, deviceid)) &&
          (!userid || sites.some((site) => site.id === device.siteId && site.ownerId === userid)),
      );
      // Tasks are appended as they start, so reversing puts the latest first. `filter` has made a
      // new array, so the shared list keeps its order.
      return accepted({ Items: asked.reverse().map(describe) });
    })
    .get('/tasks/states', (context) => {
      const { language } = readQuery(context, z.strictObject({ language: cloudLanguage }));
      const say = sayIn(language);
      return accepted({
        Items: STATE_TEXTS.map(([state, text]) => ({ Id: state, Name: TaskState[state], Description: say(text) })),
      });
    })
    .post('/tasks/abort', async (context) => {
      readQuery(context, z.strictObject({ userid: numeric.optional() }));
      const { Tasks } = await readBody(context, z.strictObject({ Tasks: z.array(z.int()).min(1) }));
      const stopped = tasksOnSite().filter(
        ({ task, device }) =>
          Tasks.includes(task.id) && isStoppable(task) && managesDevice(cloud, context.var.account, device),
      );
      // All or nothing: one id that is unknown, ended or not managed by the account refuses the
      // whole request before any task is touched. A repeated id counts twice in the request but
      // once among the matches, so [7, 7] is refused too.
      if (stopped.length < Tasks.length) return refused(66, 'not running');
      for (const { task } of stopped) {
        task.callOff?.();
        // Stored now because the calculated value would go on rising while the task is aborting. A
        // task aborted 5 seconds after its creation stays at 25 percent.
        task.progress = progressNow(task);
        task.status = TaskState.ABORTING;
        clock.after(STOPPING, () => {
          task.status = TaskState.ABORTED;
          task.endedAt = clock.now();
        });
      }
      return accepted();
    });
};
