import { isEqual } from './installations/installations.equality';

/**
 * The fields that the user has edited since the form was opened, and all other fields from `held`, the record as it is
 * now, where others may have changed it.
 */
export const keepUnedited = <Record extends object>(edited: Record, opened: Record, held: Record): Record => {
  const merged = { ...edited };
  for (const name of Object.keys(edited) as (keyof Record)[]) {
    if (isEqual(edited[name], opened[name])) merged[name] = held[name];
  }
  return merged;
};
