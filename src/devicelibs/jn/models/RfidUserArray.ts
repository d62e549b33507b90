import { Wib2RelayId } from '../defines';
import { fromHexString } from '../utils';

type RfidUser = {
  /** Hexadecimal */
  Code: string;
  /** The relays that the tag operates */
  Actions: number[];
};

export const isWib2RelayId = (relayId: number) => relayId >= Wib2RelayId.FIRST && relayId <= Wib2RelayId.LAST;

export class RfidUserArray extends Array<RfidUser> {
  /** All relays that the tags operate, without duplicates, in the order of their first use. */
  getRfidTagUsedActions(includeWib2Relays: boolean) {
    const actions = new Set([...this].flatMap((user) => user.Actions));
    return [...actions].filter((action) => includeWib2Relays || !isWib2RelayId(action));
  }

  getActionRfidTags(action: number) {
    return [...this].filter((user) => user.Actions.includes(action)).map((user) => fromHexString(user.Code));
  }
}
