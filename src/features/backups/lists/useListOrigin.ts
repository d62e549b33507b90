/*
 * Builds the description of an exported list from the product name of its board, looked up among
 * the device models in the store, and its creation time.
 */
import { useAppSelector } from '../../../app/storeHooks';
import { getFormattedLocaleDateAndTimeStr } from '../../../domain/dates';
import { getDeviceModelByBoardClassAndBoardId } from '../../../domain/devices/modelCatalogue';
import { installationsSelectors } from '../../../domain/installations';
import type { ExportedBuList } from '../../../domain/records/boardUsers';
import { useTranslation } from '../../../i18n/i18n';

/** The returned function describes from which kind of board a list was exported, and when. */
export const useListOrigin = () => {
  const { t } = useTranslation();
  // While the store has no models the array is empty, so the lookup has nothing to match.
  const models = Object.values(useAppSelector(installationsSelectors.getDeviceModels) ?? {});

  return ({ boardClass, boardId, createdAt }: ExportedBuList) => {
    // Compares with undefined, because a class or id of 0 must still count as known.
    const isBoardKnown = boardClass !== undefined && boardId !== undefined;
    const model = isBoardKnown ? getDeviceModelByBoardClassAndBoardId(models, boardClass, boardId) : undefined;
    return t('IMPORT_EXPORT_BU_LIST.BU_LIST_DESCRIPTION_TEMPLATE', {
      boardName: model?.boardProductName ?? '',
      date: createdAt ? getFormattedLocaleDateAndTimeStr(createdAt) : '',
    });
  };
};
