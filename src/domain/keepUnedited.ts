import { isEqual } from './installations/installations.equality';

/**
 * The fields that the user has edited since the form was opened, and all other fields from `held`, the record as it is
 * now, where others may have changed it. Each list in `together` names fields that only make sense together, such as
 * the two ends of a window: whoever edits one of them has chosen them all.
 */
export const keepUnedited = <Record extends object>(
  edited: Record,
  opened: Partial<Record>,
  held: Record,
  together: (keyof Record)[][] = [],
): Record => {
  const merged = { ...edited };
  for (const name of Object.keys(edited) as (keyof Record)[]) {
    const names = together.find((group) => group.includes(name)) ?? [name];
    if (names.every((one) => isEqual(edited[one], opened[one]))) merged[name] = held[name];
  }
  return merged;
};
