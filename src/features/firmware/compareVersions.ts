const partsOf = (version: string) => {
  if (!/^\d+(\.\d+)*$/.test(version)) throw new Error(`"${version}" is no version`);
  return version.split('.').map(Number);
};

/** -1, 0 or 1 for an older, an equal or a newer first version; throws for a text that is none. */
export const compareVersions = (one: string, other: string) => {
  const [parts, otherParts] = [partsOf(one), partsOf(other)];
  for (let place = 0; place < Math.max(parts.length, otherParts.length); place += 1) {
    const difference = (parts[place] ?? 0) - (otherParts[place] ?? 0);
    if (difference) return Math.sign(difference);
  }
  return 0;
};
