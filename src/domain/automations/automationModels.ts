import { BVQDefines } from '../../platform/boardServices';
import { type DeviceModels, getDeviceModelByModelId } from '../devices/modelCatalogue';
import { CategoryDevice } from '../enumerations/devices';
import type { AdditionalAutomationInfo, DeviceModelEntry } from '../records/devices';

/** The name of a board class; none for a class that the board library does not know. */
export const getAutomationType = (boardClass: number): string | undefined => BVQDefines.AutomationClass[boardClass];

/** The second part of a class name that has parts, divided by dots. */
export const extrapolateKeyFromBoardClass = (boardClass: number) => getAutomationType(boardClass)?.split('.')[1];

/** Includes models that cannot be set up by hand, unlike the filters in `modelCatalogue`. */
export const filterByBoardClass = (models: DeviceModelEntry[] | undefined, boardClass: number) =>
  models?.filter((model) => model.boardClass === boardClass && model.categoryId === CategoryDevice.Automation) ?? [];

export const findItemByBoardProductName = (
  models: DeviceModelEntry[] | undefined,
  productName: string,
  boardProductName: string,
) => models?.find((model) => model.productName === productName && model.boardProductName === boardProductName);

export const getAutomationDetails = (
  { boardName, boardProductName, productName, description }: DeviceModelEntry,
  { bvqAddress, fwVersion }: AdditionalAutomationInfo,
  totalManeuvers: number | undefined,
) => ({ bvqAddress, fwVersion, boardName, boardProductName, type: description, productName, totalManeuvers });

/** The quick setup of a model's board. The keys of `quickSetups` are the boards' names in capitals. */
export const getQuickSetupFile = <QuickSetup>(
  modelId: number | undefined,
  models: DeviceModels | undefined,
  quickSetups: Record<string, QuickSetup | undefined>,
) => {
  const boardName = getDeviceModelByModelId(models, modelId)?.boardName;
  return boardName ? quickSetups[boardName.toUpperCase()] : undefined;
};
