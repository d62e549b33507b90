import { useEffect, useEffectEvent, useState } from 'react';
import type { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { ExportedBuListCompatibility } from '../../../domain/enumerations/boardUsers';
import type { ExportedBuList } from '../../../domain/records/boardUsers';
import { listFilesOf } from '../../../operations/files/listFiles';
import { useLoader } from '../../../ui';
import { judgeList } from './judgeList';
import { listsOf } from './lists.selectors';
import type { ExportImportBUListStackParams } from './routes';

const { ALMOST, COMPATIBLE } = ExportedBuListCompatibility;

/** The lists that can be imported, and the chosen one. On site, its board users are read from its file. */
export const useChosenList = ({
  buList,
  impersonificationUser: customer,
  isLocalInstallation,
}: ExportImportBUListStackParams[ExportImportBUListStackScreen.IMPORT_BU_LIST]) => {
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const { openErrorToast } = useHelperToast();
  const lists = useAppSelector((state) => listsOf(state, customer));
  const [file, setFile] = useState<ExportedBuList>();
  const chosen = lists.find(({ id }) => id === buList?.id);

  const readFile = useEffectEvent(async (listId: number) => {
    const files = listFilesOf(getState());
    setLoader(true);
    const read = await files.getSingleExportedbuList(listId);
    // Deletes a damaged file, so that the next synchronisation fetches the cloud's copy.
    if (!read) await files.deleteExportedBuListFile(listId);
    setLoader(false);
    setFile(read);
    if (read) dispatch(judgeList(read));
    else openErrorToast(undefined, undefined, undefined, 'IMPORT_EXPORT_BU_LIST.LIST_FILE_MISSING');
  });
  // The file is needed only on site: the cloud imports its own copy of the list.
  const listToRead = isLocalInstallation && !customer ? chosen?.id : undefined;
  useEffect(() => {
    if (listToRead) readFile(listToRead);
  }, [listToRead]);

  const boardusers = file?.id === buList?.id ? file?.boardusers : undefined;
  const isAtHand = isLocalInstallation ? !!boardusers : !chosen?.createdOffline;
  const doesFit = chosen?.compatibility === COMPATIBLE || chosen?.compatibility === ALMOST;

  return { lists, selected: chosen && { ...chosen, boardusers }, isImportable: isAtHand && doesFit };
};
