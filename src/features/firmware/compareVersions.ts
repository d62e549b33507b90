export const isValidVersion = (version?: string): version is string => /^\d+(\.\d+)*$/.test(version ?? '');

const partsOf = (version: string) => {
  if (!isValidVersion(version)) throw new Error(`"${version}" is no version`);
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

/** A release's version without the number of its test build: 2.1.0 for 2.1.0b3. */
export const releaseNumberOf = (fwRelease: string) => fwRelease.replace(/b\d+$/, '');

/** Whether a release of the catalogue is newer than what a device runs; it is not when either cannot be read. */
export const isNewerRelease = (fwRelease?: string, installed?: string) => {
  const release = fwRelease && releaseNumberOf(fwRelease);
  return isValidVersion(release) && isValidVersion(installed) && compareVersions(release, installed) > 0;
};
