/*
 * Checks the backup and list files through their public functions, with the platform's `files` as
 * the store underneath. Some tests write damaged files directly or make `write` and `rename` fail,
 * to imitate an app that was stopped midway. All tests share the two file sets of user 1, so the
 * folder is emptied before each test.
 */
import type { RootState } from '../../app/store';
import { files } from '../../platform/files';
import { backupFilesOf } from './backupFiles';
import { listFilesOf } from './listFiles';
import { eraseUserFiles } from './userFolder';

/**
 * Holds just the fields that the user's folder is made from: `stateOf(1)` leads to users/prod.1,
 * and without an id there is no folder.
 */
const stateOf = (id?: number, qiro_env = 'prod') =>
  ({ auth: { user: { data: { id } } }, env: { qiro_env } }) as RootState;
const backups = backupFilesOf(stateOf(1));
const lists = listFilesOf(stateOf(1));
const FOLDER = 'users/prod.1/backups/7';

/**
 * The id equals the date, so `backup(200)` is found in backup.200.json.
 */
const backup = (date: number) => ({ id: date, date, name: `Of ${date}` });

beforeEach(() => files.delete('users'));
afterEach(() => jest.restoreAllMocks());

test('backups are read oldest first, and their files hold the date as a text', async () => {
  // The newer one is written first, so the expected order can't come from the order of writing.
  for (const date of [1000, 200]) await backups.createBackupFile(7, backup(date));
  expect(await backups.getBackups(7)).toEqual([backup(200), backup(1000)]);
  expect(await backups.getBackups(8)).toEqual([]);
  expect(await files.readText(`${FOLDER}/backup.200.json`)).toBe(
    '{"id":200,"date":"1970-01-01T00:00:00.200Z","name":"Of 200"}',
  );
});

// In turn: JSON that is cut off, a record without an id, a date that can't be parsed, and a list
// that is a number.
test.each(['{"id":3,"da', 'null', '{"id":3,"date":"never"}', '{"id":3,"date":"2020","boardusersData":4}'])(
  'a backup file that holds %s is skipped, and the others are read',
  async (text) => {
    await backups.createBackupFile(7, backup(1));
    await files.write(`${FOLDER}/backup.3.json`, text);
    // A draft without its final file would normally be renamed into place. This one is damaged, so
    // `readAllBackups` must leave it alone.
    await files.write(`${FOLDER}/backup.4.json.tmp`, text);
    expect(await backups.getBackups(7)).toEqual([backup(1)]);
    expect(await backups.readAllBackups(7)).toEqual([backup(1)]);
    expect(await backups.renameBackupName(3, 'New', 7)).toBe(false);
  },
);

test('a failed write leaves the old file unchanged', async () => {
  await backups.createBackupFile(7, backup(1));
  // Taken before the spy replaces it, so that the mock can still write for real.
  const { write } = files;
  jest.spyOn(files, 'write').mockImplementationOnce(async (path, text) => {
    await write(path, text.slice(0, 5));
    throw new Error('The disk is full');
  });
  expect(await backups.renameBackupName(1, 'New', 7)).toBe(false);
  // Backup 2 has no file, so this fails without any write.
  expect(await backups.renameBackupName(2, 'New', 7)).toBe(false);
  expect(await backups.getBackups(7)).toEqual([backup(1)]);
});

test('a backup whose replacement was interrupted is still read, but not one that the user deleted', async () => {
  for (const date of [1, 2]) await backups.createBackupFile(7, backup(date));
  jest
    .spyOn(files, 'rename')
    .mockImplementationOnce(async (_, to) => {
      // For backup 1 the old file is gone and only the draft with the new name is left. For backup
      // 2 the old file and a draft both remain.
      await files.delete(to);
      throw new Error('Ended after the deletion');
    })
    .mockRejectedValueOnce(new Error('Ended before it'));
  for (const date of [1, 2]) await backups.renameBackupName(date, 'New', 7);
  // This must remove the draft too, otherwise the read below would turn it back into backup 2.
  await backups.deleteBackupFile('backup.2.json', 7);
  expect(await backups.readAllBackups(7)).toEqual([{ ...backup(1), name: 'New' }]);
});

test('a list of board users is renamed in its file, and a list without a file cannot be renamed or read', async () => {
  const list = { id: 17, name: 'Crew', createdAt: 'then', updatedAt: 'then', boardusers: [] };
  await lists.createExportedBuList(list);
  expect([await lists.renameBuListName(17, 'Staff'), await lists.renameBuListName(18, 'Staff')]).toEqual([true, false]);
  expect(await lists.getExportedbuList()).toEqual([{ ...list, name: 'Staff', updatedAt: expect.stringMatching(/Z$/) }]);
  expect(await lists.getExportedbuListFileName()).toEqual(['17']);
  expect(await lists.getSingleExportedbuList(18)).toBeUndefined();
  expect(await lists.deleteExportedBuListFile(18)).toBe(true);
});

test('files can be read and erased only by their own user in their own environment', async () => {
  await backups.createBackupFile(7, backup(1));
  // Another user, the same user in another environment, and nobody signed in. Erasing their files
  // must leave users/prod.1 as it is.
  for (const other of [stateOf(2), stateOf(1, 'test'), stateOf()]) {
    expect(await backupFilesOf(other).getBackups(7)).toEqual([]);
    await eraseUserFiles(other);
  }
  expect(await backupFilesOf(stateOf()).createBackupFile(7, backup(2))).toBe(false);
  expect(await backups.getBackups(7)).toHaveLength(1);

  await eraseUserFiles(stateOf(1));
  expect(await backups.getBackups(7)).toEqual([]);
});
