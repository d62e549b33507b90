/*
 * Turns the flat list of board users into remote controls, and decides which of them a filter
 * passes. One pass over the list collects the buttons in a Map, whose insertion order puts each
 * group where its first button stood.
 */
import { resetLessSignificantBits } from '../../../domain/boardUsers/codes';
import {
  FIXED_CODES,
  NEW_FIXED_CODE,
  ROLLING_CODE,
  SLICE,
  typesToGroup,
} from '../../../domain/enumerations/boardUsers';
import type { Transmitter, TransmitterGroup } from '../../../domain/records/boardUsers';

/** Groups the buttons of each remote control by type and code, never by name. */
export const groupTransmitters = (transmitters: Transmitter[], unnamed: string) => {
  const groups = new Map<string, TransmitterGroup>();
  const ungrouped: Transmitter[] = [];

  for (const transmitter of transmitters) {
    const { code = '', type, groupName, typeDescription = '' } = transmitter;
    if (type === undefined || !typesToGroup.includes(type)) {
      ungrouped.push(transmitter);
      continue;
    }
    const shared = type === ROLLING_CODE ? code.toUpperCase() : resetLessSignificantBits(code);
    // Only the end of the code counts: both 0000000000A1B2C3D4 and 0100000000A1B2C3D4 give
    // 00000000A1B2C3D4.
    const codeBase = `00000000${shared.slice(SLICE.EIGHT)}`;
    const key = `${type} ${codeBase}`;
    // The first button names the group, and later names are ignored. `||` also replaces an empty
    // name with `unnamed`.
    const group = groups.get(key) ?? { name: groupName || unnamed, type, items: [], codeBase, typeDescription };
    group.items.push(transmitter);
    groups.set(key, group);
  }
  return { groups: [...groups.values()], ungrouped };
};

/** The filter for new fixed codes also matches the two older kinds. */
export const isGroupOfType = ({ type }: TransmitterGroup, wanted: number) =>
  wanted === NEW_FIXED_CODE ? FIXED_CODES.includes(type) : type === wanted;
