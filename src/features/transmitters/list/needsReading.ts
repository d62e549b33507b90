import { MAX_NUMBER_OF_TRANSMITTERS_TO_GET_WITHOUT_CHECK } from '../../../domain/enumerations/boardUsers';
import type { TransmitterInfo } from '../../../domain/records/boardUsers';

/** Whether the held board users may be out of date. Reading a full board on site takes two minutes. */
export const needsReading = (held: { version?: number; count: number }, { version, used = 0 }: TransmitterInfo) => {
  if (used !== held.count) return true;
  if (held.version && version) return held.version !== version;
  return used < MAX_NUMBER_OF_TRANSMITTERS_TO_GET_WITHOUT_CHECK;
};
