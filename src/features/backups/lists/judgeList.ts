import { authActions } from '../../../account';
import { checkExportedLocalBuList } from '../../../devicelibs';
import { ExportedBuListCompatibility } from '../../../domain/enumerations/boardUsers';
import type { ExportedBuList } from '../../../domain/records/boardUsers';

/** The action that stores a list's compatibility with the automation that is selected in the board library. */
export const judgeList = (list: ExportedBuList) =>
  authActions.updateBoardusersListCompatibilty({
    buListId: list.id,
    compatibility: checkExportedLocalBuList(list) ?? ExportedBuListCompatibility.UNKNOWN,
  });
