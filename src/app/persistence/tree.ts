export type Tree = Record<string, unknown>;
export type Path = readonly string[];

export const isTree = (value: unknown): value is Tree =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const getAt = (tree: unknown, path: Path): unknown =>
  path.reduce((node, name) => (isTree(node) ? node[name] : undefined), tree);

/** A copy with another value at the path. `undefined` removes the member. */
export const withValueAt = (tree: Tree, [name, ...rest]: Path, value: unknown): Tree => {
  const inner = tree[name];
  const changed = rest.length ? withValueAt(isTree(inner) ? inner : {}, rest, value) : value;
  const { [name]: _, ...others } = tree;
  return changed === undefined ? others : { ...tree, [name]: changed };
};

/** The paths of all records that match the pattern. "*" matches every key of a map. */
export const recordsAt = (tree: unknown, [name, ...rest]: Path): Path[] => {
  if (!isTree(tree)) return [];
  if (name === undefined) return [[]];
  const names = name === '*' ? Object.keys(tree) : [name];
  return names.flatMap((key) => recordsAt(tree[key], rest).map((path) => [key, ...path]));
};
