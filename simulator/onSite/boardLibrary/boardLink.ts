/** Returns the new value of a field. `undefined` removes the field. */
type Damage = (name: string, value: unknown) => unknown;

type Interference = { call: string; answer?: unknown; isThrown?: boolean; until?: () => Promise<void> };

/** The connection between the board library and a board, with its faults. Calls have the library's names. */
export const createBoardLink = () => {
  const awaited: Interference[] = [];
  let damage: Damage | undefined;

  return {
    /** All calls that have reached a board */
    received: [] as { call: string; order: Record<string, unknown> }[],
    /** The board refuses the next call with this name. */
    refuseNext: (call: string, ErrorCode = 126, ErrorMessage = 'not executed') => {
      const refusal = { Success: false, ErrorCode, ErrorMessage };
      // The calls that write settings are answered with a list.
      awaited.push({ call, answer: call.endsWith('Settings') ? [refusal] : refusal });
    },
    /** The library throws this failure at the next call with this name. */
    throwNext: (call: string, ErrorCode = 120, ErrorMessage = 'no reply from the board', more = {}) =>
      void awaited.push({ call, isThrown: true, answer: { Success: false, ErrorCode, ErrorMessage, ...more } }),
    /** Answers the next call with this name without carrying it out. */
    answerNextWith: (call: string, answer: unknown) => void awaited.push({ call, answer }),
    /** Lets the next call with this name pass, so that a fault added after this one meets a later call. */
    passNext: (call: string) => void awaited.push({ call }),
    /** The next call with this name resolves `arrived`, then waits for `release`. */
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
    /** Damages every answer of a board from now on. */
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
