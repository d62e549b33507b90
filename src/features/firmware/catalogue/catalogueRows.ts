/*
 * Turns a firmware category into rows for the catalogue by matching its names with the device
 * models. `kindsOf` makes the first level, groups of boards, and `devicesOf` the second, single
 * devices, which can be limited to the `boardNames` of a group. Both give an empty list for a
 * missing category.
 */
import { getAutomationType } from '../../../domain/automations/automationModels';
import { type DeviceModels, findDeviceModelByBoardName } from '../../../domain/devices/modelCatalogue';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import type { DeviceModelEntry } from '../../../domain/records/devices';
import type { FwCategory } from '../../../domain/records/firmware';
import { staticBoardClassIcon } from '../../installations/deviceIcons';
import { gwLocalStrToModelId } from '../firmwares.utils';

type Kind = { kind: string; icon: string; boardNames: string[] };

/** Groups the boards of a category by their kind of automation. A board without a device model is left out. */
export const kindsOf = (category: FwCategory | undefined, deviceModels: DeviceModels = {}) => {
  const models = Object.values(deviceModels);
  const kinds = new Map<string, Kind>();
  for (const { name } of category?.devices ?? []) {
    // A board name can occur in several models. The first one with a class other than 0 decides,
    // and that is the one with the lowest id.
    const model = models.find(({ boardName, boardClass }) => boardName === name && boardClass);
    if (!model?.boardClass) continue;
    // A class without a known type is grouped under its number as text.
    const kind = getAutomationType(model.boardClass) ?? String(model.boardClass);
    // The first board of a kind sets the icon; later ones just add their names. C and A, both
    // barriers, give one group with `boardNames` C, A.
    const group = kinds.get(kind) ?? {
      kind,
      icon: staticBoardClassIcon(model.id, model.boardClass, model.iconName),
      boardNames: [],
    };
    group.boardNames.push(name);
    kinds.set(kind, group);
  }
  return [...kinds.values()];
};

const modelOf = (deviceName: string, deviceModels?: DeviceModels): Partial<DeviceModelEntry> => {
  // Gateways are found by model id, other devices by their board name.
  const gatewayId = gwLocalStrToModelId(deviceName);
  const model =
    gatewayId === GatewayModelID.UNKNOWN
      ? findDeviceModelByBoardName(deviceModels, deviceName)
      : deviceModels?.[gatewayId];
  return model ?? { productName: deviceName.toUpperCase() };
};

/** The devices of a category with their product names and icons, or only those in `boardNames`. */
export const devicesOf = (category: FwCategory | undefined, deviceModels?: DeviceModels, boardNames?: string[]) =>
  (category?.devices ?? [])
    .filter(({ name }) => boardNames?.includes(name) ?? true)
    .map(({ name }) => {
      const { id, boardClass, iconName, boardProductName, productName } = modelOf(name, deviceModels);
      // `||` passes over empty names too, where `??` would keep them.
      const title = boardProductName || productName || '';
      return { deviceName: name, title, icon: staticBoardClassIcon(id, boardClass, iconName, category?.name, title) };
    });
