import { AutomationCommandsEnum } from '../../../domain/enumerations/automations';
import type { AutomationCommand } from '../../../domain/records/devices';

const isReset = ({ id }: AutomationCommand) =>
  id >= AutomationCommandsEnum.SW_RESET && id <= AutomationCommandsEnum.PARTIAL_COUNTERS_RESET;

/** The commands of the board itself or, with `bvqItemId`, of a connected automation. The resets come last. */
export const commandListOf = (stored: AutomationCommand[], bvqItemId?: number, scanEntry?: AutomationCommand) => {
  const own = stored.filter((command) => (command.bvqItemId ?? undefined) === bvqItemId);
  return [...own.filter((command) => !isReset(command)), ...(scanEntry ? [scanEntry] : []), ...own.filter(isReset)];
};
