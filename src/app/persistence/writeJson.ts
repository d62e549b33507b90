import { isTree } from './tree';

// Half a frame: the rest of it is left to whatever the user does meanwhile.
const PORTION_MS = 8;

// Below this depth stand single devices and board users.
const LIST_DEPTH = 4;

/**
 * The value as JSON, written in portions: thousands of devices in one go would hold up the next press. `rest` is awaited
 * between two portions.
 */
export const writeJson = async (value: unknown, rest: () => Promise<void>): Promise<string> => {
  let portionEnd = performance.now() + PORTION_MS;

  const write = async (node: unknown, depth: number): Promise<string | undefined> => {
    if (performance.now() > portionEnd) {
      await rest();
      portionEnd = performance.now() + PORTION_MS;
    }
    if (depth === 0 || typeof node !== 'object' || node === null || !(Array.isArray(node) || isTree(node))) {
      return JSON.stringify(node);
    }

    const texts: string[] = [];
    if (Array.isArray(node)) {
      for (const member of node) texts.push((await write(member, depth - 1)) ?? 'null');
      return `[${texts.join()}]`;
    }
    for (const [name, member] of Object.entries(node)) {
      const text = await write(member, depth - 1);
      if (text !== undefined) texts.push(`${JSON.stringify(name)}:${text}`);
    }
    return `{${texts.join()}}`;
  };

  return (await write(value, LIST_DEPTH)) ?? 'null';
};
