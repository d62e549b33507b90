/** Compares two values parsed from JSON by their content. */
export const isEqual = (one: unknown, other: unknown): boolean => {
  if (one === other) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return Object.is(one, other);
  if (Array.isArray(one)) {
    return (
      Array.isArray(other) && one.length === other.length && one.every((member, index) => isEqual(member, other[index]))
    );
  }

  const names = Object.keys(one) as (keyof typeof one)[];
  return (
    !Array.isArray(other) &&
    names.length === Object.keys(other).length &&
    names.every((name) => name in other && isEqual(one[name], other[name]))
  );
};

/**
 * The arrived list, with the held object in place of each entry of equal content; the held list itself when nothing
 * changed. Selectors and components that compare by identity then see only real changes.
 */
export const keepUnchanged = <Entry extends { id: number }>(held: Entry[], arrived: Entry[]) => {
  const heldById = new Map(held.map((entry) => [entry.id, entry]));
  const entries = arrived.map((entry) => {
    const known = heldById.get(entry.id);
    return known && isEqual(known, entry) ? known : entry;
  });
  return isEqual(held, entries) ? held : entries;
};
