import { MAX_NUMBER_OF_TRANSMITTERS_TO_GET_WITHOUT_CHECK } from '../../../domain/enumerations/boardUsers';
import type { TransmitterInfo } from '../../../domain/records/boardUsers';

/** Whether the board users in the store may be out of date. Fetching them on site can take two minutes. */
export const needsReading = (held: { version?: number; count: number }, { version, used = 0 }: TransmitterInfo) => {
  if (used !== held.count) return true;
  if (held.version && version) return held.version !== version;
  return used < MAX_NUMBER_OF_TRANSMITTERS_TO_GET_WITHOUT_CHECK;
};
