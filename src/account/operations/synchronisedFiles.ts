import { installationsActions, installationsSelectors } from '../../domain/installations';
import { areDevicesKnownToCloud, deviceIdsOf } from '../../domain/installations/offlineMarks';
import { backupFilesOf } from '../../operations/files/backupFiles';
import { listFilesOf } from '../../operations/files/listFiles';
import type { OperationContext } from '../../operations/operation';
import { inTurn } from '../../operations/session';
import { getBoardusersList } from '../auth.selectors';
import { listVersionChanged } from './versionedLists';

/**
 * At a logout, deletes the files that the cloud has too; offline work stays for the next login. Installations and lists
 * that lose their files lose their version first, so that they are fetched again.
 */
export const deleteSynchronisedFiles = async (context: OperationContext) => {
  const { dispatch, getState, extra } = context;
  const [backups, lists] = [backupFilesOf(getState()), listFilesOf(getState())];
  // Ends all requests and waits for the running tasks, so that no download restores a deleted file.
  getState().fetch.session.abort();
  await inTurn(context, async () => {});

  const sites = installationsSelectors.getInstallations(getState()).filter(({ isLocal }) => isLocal);
  const offlineLists = getBoardusersList(getState())?.filter(({ createdOffline }) => createdOffline) ?? [];
  for (const { version, ...site } of sites.filter(areDevicesKnownToCloud)) {
    if (version) dispatch(installationsActions.updateInstallation({ ...site, forgottenVersion: version }));
  }
  dispatch(listVersionChanged({ list: 'boardusersLists', version: {} }));
  if (!(await extra.save())) return;

  await backups.deleteBackupsOfAllBut(sites.filter((site) => !areDevicesKnownToCloud(site)).flatMap(deviceIdsOf));
  if (!offlineLists.length) return void (await lists.deleteAllExportedBuLists());
  for (const id of await lists.getExportedbuListFileName()) {
    if (!offlineLists.some((list) => String(list.id) === id)) await lists.deleteExportedBuListFile(id);
  }
};
