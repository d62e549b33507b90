/** Gives what stands in the place of a value; nothing leaves it out. */
type Damage = (name: string, value: unknown) => unknown;

type Interference = { call: string; answer?: unknown; isThrown?: boolean; until?: () => Promise<void> };

/** What passes between the board library and a board, and what can go wrong there. Calls have the library's names. */
export const createBoardLink = () => {
  const awaited: Interference[] = [];
  let damage: Damage | undefined;

  return {
    /** Every call that has reached a board */
    received: [] as { call: string; order: Record<string, unknown> }[],
    /** The board answers the next such call with a refusal. */
    refuseNext: (call: string, ErrorCode = 126, ErrorMessage = 'not executed') => {
      const refusal = { Success: false, ErrorCode, ErrorMessage };
      // The calls on settings answer with a list.
      awaited.push({ call, answer: call.endsWith('Settings') ? [refusal] : refusal });
    },
    /** The library throws its failure at the next such call. */
    throwNext: (call: string, ErrorCode = 120, ErrorMessage = 'no reply from the board', more = {}) =>
      void awaited.push({ call, isThrown: true, answer: { Success: false, ErrorCode, ErrorMessage, ...more } }),
    /** Instead of carrying it out */
    answerNextWith: (call: string, answer: unknown) => void awaited.push({ call, answer }),
    /** The next such call goes through unharmed, so that what is asked for after this meets a later one. */
    passNext: (call: string) => void awaited.push({ call }),
    /** The next such call waits, once it has `arrived`, for `release`. */
    holdNext: (call: string) => {
      let release = () => {};
      const released = new Promise<void>((resolve) => {
        release = resolve;
      });
      const arrived = new Promise<void>((resolve) => {
        const until = () => {
          resolve();
          return released;
        };
        awaited.push({ call, until });
      });
      return { arrived, release };
    },
    /** From now on every answer of a board is damaged. */
    damageAnswers: (from: Damage) => {
      damage = from;
    },
    damaged: (answer: unknown) => (damage ? JSON.parse(JSON.stringify(answer), damage) : answer),
    takeInterference: (call: string): Interference | undefined => {
      const index = awaited.findIndex((interference) => interference.call === call);
      return index < 0 ? undefined : awaited.splice(index, 1)[0];
    },
  };
};
