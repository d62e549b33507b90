import { getAt, isTree, type Path, recordsAt, type Tree, withValueAt } from './tree';

/** The parts of a slice that are stored on the phone. Paths are separated by dots. */
export type PersistConfig = {
  key: string;
  kept: string[] | { allBut: string[] };
  /** Stored paths whose value is a list, although it is undefined in the initial state */
  lists?: string[];
  /** Members of the stored records that are kept in the secure store instead */
  secrets?: { records: string; members: string[] };
  /** Stored paths that are not restored at the first login after a logout */
  freshAfterLogout?: string[];
  /** Stored paths that belong to the phone, not to the user */
  ofPhone?: string[];
};

/** The secrets of one record. They are stored together, under the record's path. */
export type SecretEntry = { path: Path; secrets: Tree };

const toPath = (dotted: string): Path => dotted.split('.');

const keptPaths = ({ kept }: PersistConfig, slice: unknown): Path[] =>
  Array.isArray(kept)
    ? kept.map(toPath)
    : Object.keys(slice as Tree)
        .filter((name) => !kept.allBut.includes(name))
        .map((name) => [name]);

export const isKeptPartEqual = (config: PersistConfig, before: unknown, after: unknown) =>
  before === after || keptPaths(config, after).every((path) => getAt(before, path) === getAt(after, path));

const pickKept = (config: PersistConfig, slice: unknown) =>
  keptPaths(config, slice).reduce<Tree>((copy, path) => withValueAt(copy, path, getAt(slice, path)), {});

/** Splits the stored part of a slice: `open` may be written unencrypted, `entries` go to the secure store. */
export const copyOf = (config: PersistConfig, slice: unknown): { open: Tree; entries: SecretEntry[] } => {
  const kept = pickKept(config, slice);
  if (!config.secrets) return { open: kept, entries: [] };

  const members = config.secrets.members.map(toPath);
  const entries = recordsAt(kept, toPath(config.secrets.records)).map((path) => ({
    path,
    secrets: members.reduce<Tree>((held, member) => withValueAt(held, member, getAt(kept, [...path, ...member])), {}),
  }));
  const open = entries
    .flatMap(({ path }) => members.map((member) => [...path, ...member]))
    .filter((path) => getAt(kept, path) !== undefined)
    .reduce((copy, path) => withValueAt(copy, path, undefined), kept);
  return { open, entries };
};

export const secretRecords = ({ secrets }: PersistConfig, open: Tree) =>
  secrets ? recordsAt(open, toPath(secrets.records)) : [];

const mergeInto = (record: Tree, secrets: Tree): Tree => {
  const merged = Object.entries(secrets).map(([name, value]) => {
    const held = record[name];
    return [name, isTree(value) && isTree(held) ? mergeInto(held, value) : value];
  });
  return { ...record, ...Object.fromEntries(merged) };
};

export const withSecrets = (open: Tree, entries: SecretEntry[]) =>
  entries.reduce(
    (copy, { path, secrets }) => withValueAt(copy, path, mergeInto(getAt(copy, path) as Tree, secrets)),
    open,
  );

// A copy from an older version of the app may have a value of another type at a path, such as a list for a map.
const isOfTheSameKind = (initial: unknown, stored: unknown) =>
  initial === undefined ||
  initial === null ||
  (typeof initial === typeof stored && Array.isArray(initial) === Array.isArray(stored));

/** The slice with the stored values. Members that are not in the copy stay as they are. */
export const restoreCopy = (config: PersistConfig, slice: unknown, copy: Tree, isAfterLogout: boolean) =>
  keptPaths(config, { ...(slice as Tree), ...copy })
    .filter((path) => !isAfterLogout || !config.freshAfterLogout?.includes(path.join('.')))
    .reduce((restored, path) => {
      const stored = getAt(copy, path);
      const model = config.lists?.includes(path.join('.')) ? [] : getAt(slice, path);
      return stored !== undefined && isOfTheSameKind(model, stored) ? withValueAt(restored, path, stored) : restored;
    }, slice as Tree);
