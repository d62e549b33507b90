/*
 * Keeps copies of what boards store and lets a technician list, create, rename, delete and restore
 * them. Every route goes through `automationOf`, so a backup of a device that the sender may not
 * manage looks like one that does not exist. Board users are copied deeply both when a backup is
 * made and when it is restored, so later changes to the board do not reach the backup. Restoring
 * runs as a task, while the other routes do their work directly.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { writeSetting } from '../boardSettings';
import { renameSafetyInput } from '../boards';
import type { Board } from '../equipment';
import { removeFrom } from '../removeFrom';
import { SafetyInputsCategoriesList } from '../wire/automations';
import { BVQDefines } from '../wire/boardLibrary';
import { ResponseCodes } from '../wire/codes';
import { TaskType } from '../wire/tasks';
import { type Automation, managesDevice, ownerMeant } from './access';
import { answerWith, forCustomer, notFound, numeric, readBody, readQuery } from './answers';
import type { Cloud } from './cloud';
import type { Account } from './seed';
import { startTask } from './tasks';
import { newVersion } from './versions';

/** A copy of what a board stored at one moment */
export type Backup = Pick<Board, 'boardUsers' | 'settings'> & {
  id: number;
  deviceId: number;
  name: string;
  createdAt: string;
  /**
   * The index of a name is the position of its input, and `restore` relies on this order.
   */
  safetyInputs: Pick<Board['safetyInputs'][number], 'category' | 'names'>[];
};

/**
 * This backup can be reached only while device 1002 exists and has a board. The keys of the
 * settings are register numbers.
 */
export const seedBackups = (): { backups: Backup[] } => ({
  backups: [
    {
      id: 801,
      deviceId: 1002,
      name: 'After the installation',
      createdAt: '2025-04-11T15:20:00.000Z',
      boardUsers: [],
      safetyInputs: [
        { category: SafetyInputsCategoriesList.WIRED, names: ['Photocells at the street', 'Safety edge'] },
      ],
      settings: { 20: 600, 30: 50, 230: 1 },
    },
  ],
});

/**
 * Shared by creating and renaming, so that both refuse an empty name.
 */
const name = { Name: z.string().min(1) };

/**
 * Object keys are texts, so the register is turned back into a number. Such keys come out in
 * ascending order: { 230: 1, 20: 600 } gives register 20 first, then 230.
 */
export const entriesOf = (settings: Board['settings']) =>
  Object.entries(settings).map(([register, value]) => ({ RegId: Number(register), value }));

/** Returns a refusal if the board refuses to change one of the settings. */
export const writeSettings = (board: Board, settings: Board['settings']) =>
  entriesOf(settings).every(
    ({ RegId, value }) =>
      board.settings[RegId] === value || writeSetting(board, RegId, value) === BVQDefines.CommandResult.OK,
  )
    ? undefined
    : { ErrorCode: ResponseCodes.RESP_CODE_FIELD_CMD_NOT_EXECUTED, ErrorMessage: 'setting refused' };

/**
 * Returns undefined on success and otherwise the refusal from `writeSettings`.
 */
const restore = (board: Board, { boardUsers, safetyInputs, settings }: Backup) => {
  // Replaces the content but keeps the array itself, so whoever holds the board's list sees the
  // restored users. Without the clone, a later change to a user would also change the backup.
  board.boardUsers.splice(0, board.boardUsers.length, ...structuredClone(boardUsers));
  // Only positions that the backup contains are renamed. Two names are written to positions 0 and
  // 1, and an input at position 2 keeps its present name.
  for (const { category, names } of safetyInputs) {
    for (const [position, name] of names.entries()) renameSafetyInput(board, category, position, name);
  }
  // Values that the board already has are not written again. Writing stops at the first refused
  // setting, and nothing done before it is undone.
  return writeSettings(board, settings);
};

export const backupRoutes = (cloud: Cloud) => {
  const { backups, clock, devices } = cloud;

  /** The automation, if the sender manages it and may act for the customer in `userId` */
  const automationOf = (account: Account, deviceId?: number, userId?: number) => {
    // An undefined id matches no device, so callers may pass the id of a backup that was not
    // found.
    const device = devices.find(({ id }) => id === deviceId);
    const isOpen = device && managesDevice(cloud, account, device) && ownerMeant(cloud, account, userId);
    // The check for a board is what justifies the cast, because an Automation is used as a device
    // that has one.
    return isOpen && device.board ? (device as Automation) : undefined;
  };

  // Class, board id and model come from the automation as it is now, since a backup does not store
  // them. A category that the backup lacks gives an empty list of labels.
  const describe = (backup: Backup, { board, modelId }: Automation) => {
    const namesOf = (category: SafetyInputsCategoriesList) =>
      backup.safetyInputs.find((inputs) => inputs.category === category)?.names ?? [];
    return {
      Id: backup.id,
      Name: backup.name,
      Note: '',
      CreatedAt: backup.createdAt,
      BvqClassId: board.class,
      BvqBoardId: board.boardId,
      DeviceId: backup.deviceId,
      ModelId: modelId,
      BoardusersData: backup.boardUsers.map(
        ({ Code, Name, Mode, Type, Used, State, Position, TypeDescription, GroupName }) => ({
          Code,
          Name,
          Mode,
          Type,
          Used,
          State,
          Position,
          TypeDescription,
          GroupName,
        }),
      ),
      BusLabels: namesOf(SafetyInputsCategoriesList.BUS),
      TioLabels: namesOf(SafetyInputsCategoriesList.RIO),
      WiredLabels: namesOf(SafetyInputsCategoriesList.WIRED),
      SettingsData: entriesOf(backup.settings).map(({ RegId, value }) => ({ RegId, Data: value })),
    };
  };

  /** The backup in the path, and its automation */
  const backupNamed = (context: Context) => {
    // Reads the query strictly, so a route that uses this function accepts no key besides userId.
    const { userId } = readQuery(context, forCustomer);
    const backup = backups.find(({ id }) => id === Number(context.req.param('id')));
    const automation = automationOf(context.var.account, backup?.deviceId, userId);
    // Gives both or neither, so a caller that has checked the backup can rely on the automation
    // too.
    return backup && automation ? { backup, automation } : {};
  };

  return new Hono()
    .get('/v1/devices/backups', (context) => {
      const { page, size, deviceId, userId } = readQuery(
        context,
        forCustomer.extend({ page: numeric, size: numeric, deviceId: numeric }),
      );
      const automation = automationOf(context.var.account, deviceId, userId);
      if (!automation) return notFound();
      const held = backups.filter((backup) => backup.deviceId === deviceId);
      // Pages count from 1: page 2 with size 10 takes the entries from index 10 up to 19. A page
      // beyond the end is an empty list.
      return answerWith(held.slice((page - 1) * size, page * size).map((backup) => describe(backup, automation)));
    })
    .post('/v1/devices/backups', async (context) => {
      const { userId } = readQuery(context, forCustomer);
      const { Name, DeviceId } = await readBody(context, z.strictObject({ ...name, DeviceId: z.int() }));
      const automation = automationOf(context.var.account, DeviceId, userId);
      if (!automation) return notFound();
      // The deep copy separates the backup from the live board, whose users, names and settings go
      // on changing.
      const { boardUsers, safetyInputs, settings } = structuredClone(automation.board);
      const id = cloud.newId();
      backups.push({ id, deviceId: DeviceId, name: Name, createdAt: clock.iso(), boardUsers, safetyInputs, settings });
      return answerWith({ Id: id, ...newVersion(clock) });
    })
    .patch('/v1/devices/backups/:id{[0-9]+}', async (context) => {
      const { Name } = await readBody(context, z.strictObject(name));
      const { backup } = backupNamed(context);
      if (!backup) return notFound();
      backup.name = Name;
      return answerWith({ Data: { Id: backup.id } });
    })
    .delete('/v1/devices/backups/:id{[0-9]+}', (context) => {
      const { backup } = backupNamed(context);
      if (!backup) return notFound();
      removeFrom(backups, (held) => held === backup);
      return answerWith({ Data: { Id: backup.id } });
    })
    .post('/automations/backups/:id{[0-9]+}/restore', (context) => {
      const { backup, automation } = backupNamed(context);
      if (!backup) return notFound();
      const { account } = context.var;
      // The callback holds the backup itself, so removing it from the list does not take it away
      // from a task that has been started. What `restore` returns is handed to the task.
      return startTask(cloud, { account, device: automation, type: TaskType.RESTORE_BACKUP }, () =>
        restore(automation.board, backup),
      );
    });
};
