import { authActions } from '../../../account';
import { checkExportedLocalBuList } from '../../../devicelibs';
import { ExportedBuListCompatibility } from '../../../domain/enumerations/boardUsers';
import type { ExportedBuList } from '../../../domain/records/boardUsers';

/** The action that stores how well a list fits the automation that the board library was last set to. */
export const judgeList = (list: ExportedBuList) =>
  authActions.updateBoardusersListCompatibilty({
    buListId: list.id,
    compatibility: checkExportedLocalBuList(list) ?? ExportedBuListCompatibility.UNKNOWN,
  });
