import { installationsSelectors } from '../../domain/installations';
import { deviceIdsOf, isMarked } from '../../domain/installations/offlineMarks';
import { backupFilesOf } from '../../operations/files/backupFiles';
import { listFilesOf } from '../../operations/files/listFiles';
import { forgetLocalSite } from '../../operations/installations/deleteLocalDevice';
import type { OperationContext } from '../../operations/operation';
import { inTurn } from '../../operations/session';
import { getBoardusersList } from '../auth.selectors';
import { listVersionChanged } from './versionedLists';

/**
 * At a logout, deletes the files that the cloud has too; offline work stays for the next login. What loses its files is
 * forgotten first, so that it is fetched again: uploaded without its backups, it would delete them in the cloud.
 */
export const deleteSynchronisedFiles = async (context: OperationContext) => {
  const { dispatch, getState, extra } = context;
  const [backups, lists] = [backupFilesOf(getState()), listFilesOf(getState())];
  // No download may bring anything back from here on.
  getState().fetch.session.abort();
  await inTurn(context, async () => {});

  const sites = installationsSelectors.getInstallations(getState()).filter(({ isLocal }) => isLocal);
  const offlineLists = getBoardusersList(getState())?.filter(({ createdOffline }) => createdOffline) ?? [];
  for (const site of sites) if (!isMarked(site)) forgetLocalSite(site, context);
  dispatch(listVersionChanged({ list: 'boardusersLists', version: {} }));
  if (!(await extra.save())) return;

  await backups.deleteBackupsOfAllBut(sites.filter(isMarked).flatMap(deviceIdsOf));
  if (!offlineLists.length) return void (await lists.deleteAllExportedBuLists());
  for (const id of await lists.getExportedbuListFileName()) {
    if (!offlineLists.some((list) => String(list.id) === id)) await lists.deleteExportedBuListFile(id);
  }
};
