/*
 * Looks up models in the catalogue and narrows its list while an automation is chosen by hand.
 * Each narrowing function chains filters by class and by name, then keeps one entry for each
 * distinct name in the field to be offered next. They return whole entries, not names, and leave
 * the list they receive unchanged. Names are matched without regard to capitals in the filters,
 * but exactly where a single model is picked by product or board name.
 */
import { BVQDefines } from '../../platform/boardServices';
import { CombinedBoardIdEnum } from '../enumerations/boardIds';
import { CategoryDevice } from '../enumerations/devices';
import type { DeviceModelEntry, NewAutomationData } from '../records/devices';

/** The cloud's catalogue, by model identifier. */
export type DeviceModels = Record<number, DeviceModelEntry>;

/**
 * A missing model number is looked up as 0, so the result is undefined unless the catalogue has an
 * entry 0.
 */
export const getDeviceModelByModelId = (models?: DeviceModels, modelId = 0): DeviceModelEntry | undefined =>
  models?.[modelId];

/**
 * 0 stands both for a model without inputs and for one that is not known.
 */
export const getAvailableInputs = (models?: DeviceModels, modelId?: number) =>
  getDeviceModelByModelId(models, modelId)?.boardInputs ?? 0;

export const getAvailableOutputs = (models?: DeviceModels, modelId?: number) =>
  getDeviceModelByModelId(models, modelId)?.boardOutputs ?? 0;

export const getBoardClass = (models?: DeviceModels, modelId?: number): number =>
  getDeviceModelByModelId(models, modelId)?.boardClass ?? BVQDefines.AutomationClass.UNKNOWN;

export const getBoardId = (models?: DeviceModels, modelId?: number) =>
  getDeviceModelByModelId(models, modelId)?.boardId ?? 0;

// An automation is set up by hand in three choices: its series, then the product, then the board. Each choice narrows
// the catalogue's list for the next one.

type NameField = 'boardName' | 'productName' | 'seriesName';

/**
 * The lower bound is included and the upper one is not: 200 and 799 pass, 800 does not. The
 * default covers a catalogue that has not been loaded, which gives an empty list.
 */
export const filterDeviceModelsForAutomations = (models: DeviceModelEntry[] = []) =>
  models.filter(({ id, categoryId }) => id >= 200 && id < 800 && categoryId === CategoryDevice.Automation);

/**
 * Applies the general filter itself, so it can be given the full list. Repeating that filter in a
 * chain changes nothing, since it only removes entries.
 */
export const filterByBoardClass = (models: DeviceModelEntry[] | undefined, boardClass: number) =>
  filterDeviceModelsForAutomations(models).filter((model) => model.boardClass === boardClass);

/**
 * An entry without the field never matches, because undefined differs from any string, even an
 * empty one.
 */
const filterByName = (field: NameField) => (models: DeviceModelEntry[] | undefined, name: string) =>
  filterDeviceModelsForAutomations(models).filter((model) => model[field]?.toLowerCase() === name.toLowerCase());

export const filterByBoardName = filterByName('boardName');
export const filterByProductName = filterByName('productName');
export const filterBySeriesName = filterByName('seriesName');

/**
 * Keeps the order of the list and the first entry for each name. Names differing only in capitals
 * are both kept: "Slide" and "SLIDE" give two entries, though `filterBySeriesName` finds the same
 * models for either.
 */
const firstOfEach = (field: NameField, models: DeviceModelEntry[]) => {
  const found = new Map<string, DeviceModelEntry>();
  for (const model of models) {
    const name = model[field];
    // Entries with an empty or missing name are skipped, as they would offer a blank choice.
    if (name && !found.has(name)) found.set(name, model);
  }
  return [...found.values()];
};

export const getAutomationSeriesNameByBoardClass = (models: DeviceModelEntry[] | undefined, boardClass: number) =>
  firstOfEach('seriesName', filterByBoardClass(models, boardClass));

export const getAutomationSeriesNameByBoardClassAndBoardName = (
  models: DeviceModelEntry[] | undefined,
  boardClass: number,
  boardName: string,
) => firstOfEach('seriesName', filterByBoardName(filterByBoardClass(models, boardClass), boardName));

export const getAutomationProductNamesByBoardClassAndSeriesName = (
  models: DeviceModelEntry[] | undefined,
  boardClass: number,
  seriesName: string,
) => firstOfEach('productName', filterBySeriesName(filterByBoardClass(models, boardClass), seriesName));

/**
 * The series comes before the board in the parameters, the reverse of the function's name. Both
 * are strings, so the compiler does not notice a swap.
 */
export const getAutomationProductNamesByBoardClassBoardNameAndSeriesName = (
  models: DeviceModelEntry[] | undefined,
  boardClass: number,
  seriesName: string,
  boardName: string,
) => getAutomationProductNamesByBoardClassAndSeriesName(filterByBoardName(models, boardName), boardClass, seriesName);

export const getAutomationBoardNamesByBoardClassSeriesNameAndProductName = (
  models: DeviceModelEntry[] | undefined,
  boardClass: number,
  seriesName: string,
  productName: string,
) =>
  firstOfEach(
    'boardName',
    filterByProductName(filterBySeriesName(filterByBoardClass(models, boardClass), seriesName), productName),
  );

/**
 * Here the board comes before the series. The first match wins, and null, not undefined, says that
 * there is none.
 */
export const getDeviceModelByBoardClassBoardNameSeriesNameAndProductName = (
  models: DeviceModelEntry[] | undefined,
  boardClass: number,
  boardName: string,
  seriesName: string,
  productName: string,
) =>
  filterBySeriesName(filterByBoardName(filterByBoardClass(models, boardClass), boardName), seriesName).find(
    (model) => model.productName === productName,
  ) ?? null;

/**
 * Searches the list as given, without the limits on number and category, so models that can't be
 * set up by hand are found too.
 */
export const getDeviceModelByBoardClassAndBoardId = (
  models: DeviceModelEntry[] | undefined,
  boardClass: number,
  boardId: number,
) => models?.find((model) => model.boardClass === boardClass && model.boardId === boardId);

/** The last model with that board. */
export const findDeviceModelByBoardName = (
  models: DeviceModels | DeviceModelEntry[] | undefined,
  boardName: string | undefined,
) =>
  Object.values(models ?? {})
    .filter((model) => model.boardName && model.boardName === boardName)
    .pop() ?? null;

/**
 * The name serves as the key just as it is written, so capitals matter here.
 */
export const getAutomationBoardIdByBoardName = (boardName: string) => CombinedBoardIdEnum[boardName];

/** The name by which screens show a board. */
export const getAutomationBoardProductName = (
  item: DeviceModelEntry | Partial<NewAutomationData> | undefined,
  fallback = '',
) => {
  // The item is either a catalogue entry or the data of a half-finished set-up. Widening it to a
  // partial of both types lets the four names be read without telling the two apart.
  const {
    boardProductName,
    boardName,
    automationBoardProductName,
    automationBoardName,
  }: Partial<DeviceModelEntry & NewAutomationData> = item ?? {};
  // `||` passes over empty names, but `??` does not: with an empty `boardName` the result is the
  // fallback, even if `automationBoardName` is set.
  return (
    boardProductName || automationBoardProductName || (boardName ?? automationBoardName)?.toUpperCase() || fallback
  );
};
