/** Random choices that are the same for the same seed. */
export const createChance = (seed: number) => {
  let state = seed;
  // Mulberry32
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const below = (limit: number) => Math.floor(next() * limit);
  return {
    next,
    below,
    happens: (probability: number) => next() < probability,
    oneOf: <Item>(items: Item[]): Item | undefined => items[below(items.length)],
    /** The number before each item is its weight. */
    weighted: <Item>(items: [number, Item][]) => {
      let rest = next() * items.reduce((sum, [weight]) => sum + weight, 0);
      for (const [weight, item] of items) {
        rest -= weight;
        if (rest < 0) return item;
      }
      return items[0][1];
    },
  };
};

export type Chance = ReturnType<typeof createChance>;
