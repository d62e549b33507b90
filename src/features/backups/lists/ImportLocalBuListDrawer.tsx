import { useEffect, useEffectEvent, useState } from 'react';
import { useAppStore } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import type { ExportedBuList } from '../../../domain/records/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { GenericUploadDrawerTemplate } from '../upload/GenericUploadDrawerTemplate';

const TEXTS = 'IMPORT_EXPORT_BU_LIST.IMPORT_LOCAL_BU_DRAWER';

export type ImportOutcome = { success: boolean; error?: ThunkError };

interface ImportLocalBuListDrawerProps {
  /** With its board users */
  buList: ExportedBuList;
  deviceId: number;
  /** Also when the drawer was closed before the end */
  onImportCompleted: (outcome: ImportOutcome) => void;
  onAbortPressed: () => void;
}

/** Writes a list to the board behind the QIRO KEY, from the moment that it is shown. */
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

  // A board keeps no names. Those of the list go to its board users; whoever was on the board before keeps theirs.
  const readBack = async () => {
    const imported = buList.boardusers ?? [];
    const importedCodes = new Set(imported.map(({ code }) => code?.toUpperCase()));
    const others = installationsSelectors
      .getTransmitters(getState(), automationId)
      .filter(({ code }) => !importedCodes.has(code?.toUpperCase()));
    await dispatch(installationsAsync.fetchTransmitterInfo(automationId));
    await dispatch(installationsAsync.getBoardusers({ automationId, data: [...imported, ...others] }));
  };

  const importList = useEffectEvent(async () => {
    const { importBoardusersList } = installationsAsync;
    const outcome = await dispatch(
      importBoardusersList({ automationId, buList, isLocalInstallation: true, progressCallback: setProgress }),
    );
    if (importBoardusersList.rejected.match(outcome))
      return onImportCompleted({ success: false, error: outcome.payload });
    setWritten(true);
    await readBack();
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
