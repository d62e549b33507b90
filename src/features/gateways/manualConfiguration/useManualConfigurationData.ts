/*
 * Narrows the catalogue to what fits the choices made so far, and makes the choices that leave no
 * alternative. The two hooks form a loop through the store: the lists are computed from the form,
 * a list with one entry writes its value into the form, and the next render computes the following
 * list from it. With one series, one model and one board, choosing the class is enough to fill in
 * everything down to the name. The loop ends because a value equal to the stored one is not
 * written again.
 */
import { useEffect, useMemo } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import {
  filterByBoardName,
  getAutomationBoardNamesByBoardClassSeriesNameAndProductName,
  getAutomationProductNamesByBoardClassAndSeriesName,
  getAutomationSeriesNameByBoardClass,
} from '../../../domain/devices/modelCatalogue';
import { installationsSelectors } from '../../../domain/installations';
import type { DeviceModelEntry } from '../../../domain/records/devices';
import { useDeviceInfo } from './useDeviceInfo';

type CatalogueLists = Record<'series' | 'models' | 'boards', DeviceModelEntry[]>;

/** The catalogue's entries that fit the choices so far and, if a board was detected, have that board. */
export const useManualConfigurationData = (autodetected?: boolean): CatalogueLists => {
  const deviceModels = useAppSelector(installationsSelectors.getDeviceModels);
  const { deviceInfo } = useDeviceInfo();
  const { automationClass: boardClass, automationSeriesName: seriesName, automationModelName: modelName } = deviceInfo;
  // Undefined means that no board was detected and switches the filter off. It also keeps the memo
  // below from being recomputed when the user picks a board by hand.
  const detectedBoard = autodetected ? (deviceInfo.automationBoardName ?? '') : undefined;

  // Each list stays empty until the choice before it is made. `boards` is taken from `all`, while
  // the other two lists use the filtered entries.
  return useMemo(() => {
    if (!boardClass) return { series: [], models: [], boards: [] };
    const all = Object.values(deviceModels ?? {});
    const fitting = detectedBoard === undefined ? all : filterByBoardName(all, detectedBoard);
    return {
      series: getAutomationSeriesNameByBoardClass(fitting, boardClass),
      models: seriesName ? getAutomationProductNamesByBoardClassAndSeriesName(fitting, boardClass, seriesName) : [],
      boards:
        seriesName && modelName
          ? getAutomationBoardNamesByBoardClassSeriesNameAndProductName(all, boardClass, seriesName, modelName)
          : [],
    };
  }, [deviceModels, boardClass, detectedBoard, seriesName, modelName]);
};

/**
 * None or several entries give undefined, which leaves the choice to the user.
 */
const onlyOf = (entries: DeviceModelEntry[]) => (entries.length === 1 ? entries[0] : undefined);

/** Selects series, model and board where there is only one, and names the automation after its product. */
export const useAutomaticChoices = ({ series, models, boards }: CatalogueLists) => {
  // Each effect below writes one level and relies on the next render for the level after it.
  const { deviceInfo, setDeviceInfo } = useDeviceInfo();
  const { automationSeriesName, automationModelName, automationBoardName, automationBoardProductName } = deviceInfo;

  const seriesName = onlyOf(series)?.seriesName;
  useEffect(() => {
    // The comparison also restores the only possible series if the form holds a different one.
    if (seriesName && seriesName !== automationSeriesName) setDeviceInfo({ automationSeriesName: seriesName });
  }, [seriesName, automationSeriesName, setDeviceInfo]);

  const productName = onlyOf(models)?.productName;
  useEffect(() => {
    if (productName && productName !== automationModelName) setDeviceInfo({ automationModelName: productName });
  }, [productName, automationModelName, setDeviceInfo]);

  // Without a single board both names are undefined, and the effect stops at `!boardName`. Both
  // names are compared, because entries can share a board name and differ in the product name.
  const { boardName, boardProductName } = onlyOf(boards) ?? {};
  useEffect(() => {
    if (!boardName || (boardName === automationBoardName && boardProductName === automationBoardProductName)) return;
    setDeviceInfo({ automationBoardName: boardName, automationBoardProductName: boardProductName });
  }, [boardName, boardProductName, automationBoardName, automationBoardProductName, setDeviceInfo]);

  // Without a product name in the form, the filter drops all boards. Two boards with the same
  // product name are no unique match either, so no name is suggested.
  const product = onlyOf(
    boards.filter((board) => automationBoardProductName && board.boardProductName === automationBoardProductName),
  );
  // The effect depends on the texts, not on `product`: fetching the catalogue again must not replace a name that the
  // user has typed.
  const name = product && (product.description ?? '');
  // `name` is undefined without a unique product, and then the typed texts stay. A product without
  // a description gives an empty name, which does replace the old one.
  const description = product?.productName ?? '';
  useEffect(() => {
    if (name !== undefined) setDeviceInfo({ automationName: name, automationDescription: description });
  }, [name, description, setDeviceInfo]);
};
