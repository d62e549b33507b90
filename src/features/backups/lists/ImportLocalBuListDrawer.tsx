import { useEffect, useEffectEvent, useState } from 'react';
import { useAppStore } from '../../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { ExportedBuList, Transmitter } from '../../../domain/records/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { isConnectedOnSite } from '../../../operations/roadTo';
import { GenericUploadDrawerTemplate } from '../upload/GenericUploadDrawerTemplate';

const TEXTS = 'IMPORT_EXPORT_BU_LIST.IMPORT_LOCAL_BU_DRAWER';

export type ImportOutcome = { success: boolean; error?: ThunkError };

interface ImportLocalBuListDrawerProps {
  /** Must contain its board users. */
  buList: ExportedBuList;
  deviceId: number;
  /** Called also if the drawer was closed before the end */
  onImportCompleted: (outcome: ImportOutcome) => void;
  onAbortPressed: () => void;
}

/** Imports a list into the board through the QIRO KEY. The import starts when the drawer opens. */
export const ImportLocalBuListDrawer = ({
  buList,
  deviceId: automationId,
  onImportCompleted,
  onAbortPressed,
}: ImportLocalBuListDrawerProps) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const [progress, setProgress] = useState(0);
  const [isWritten, setWritten] = useState(false);

  const listed = buList.boardusers ?? [];
  const held = () => installationsSelectors.getTransmitters(getState(), automationId);

  const readCapacity = () => dispatch(installationsAsync.fetchTransmitterInfo(automationId));

  /** A board stores no names: each board user gets the name of the entry with the same code in `first` or `second`. */
  const readBoardUsers = (first: Transmitter[], second: Transmitter[]) => {
    const codes = new Set(first.map(({ code }) => code?.toLowerCase()));
    const data = [...first, ...second.filter(({ code }) => !codes.has(code?.toLowerCase()))];
    return dispatch(installationsAsync.getBoardusers({ automationId, data }));
  };

  /**
   * Adds the board users that were written before an abort or a failure to the store, and marks them for the upload:
   * they can already open the gate.
   */
  const takeOverPart = async () => {
    const before = held();
    await readCapacity();
    // Without the board, `getBoardusers` would store `data` as it is, so the whole list would count as imported.
    if (!isConnectedOnSite(getState(), automationId)) return;
    await readBoardUsers(before, listed);
    if (held().length !== before.length) {
      dispatch(installationsActions.setEditedOfflineInLocalInstallation({ deviceId: automationId }));
    }
  };

  const importList = useEffectEvent(async () => {
    const { importBoardusersList } = installationsAsync;
    const outcome = await dispatch(
      importBoardusersList({ automationId, buList, isLocalInstallation: true, progressCallback: setProgress }),
    );
    if (importBoardusersList.rejected.match(outcome)) {
      onImportCompleted({ success: false, error: outcome.payload });
      return takeOverPart();
    }
    setWritten(true);
    await readCapacity();
    await readBoardUsers(listed, held());
    onImportCompleted({ success: true });
  });
  useEffect(() => void importList(), []);

  return (
    <GenericUploadDrawerTemplate
      progress={progress}
      titleInProgress={t(`${TEXTS}.TITLE`)}
      infoTextInProgress={t(isWritten ? `${TEXTS}.DESCRIPTION_2` : `${TEXTS}.DESCRIPTION`)}
      buttonTextInProgress={t(`${TEXTS}.BUTTON_ABORT`)}
      buttonTextAbortRequested={t(`${TEXTS}.BUTTON_ABORT_REQUESTED`)}
      abortLinkTextInProgress={t(`${TEXTS}.BUTTON_ABORT`)}
      onAbortPressed={onAbortPressed}
    />
  );
};
