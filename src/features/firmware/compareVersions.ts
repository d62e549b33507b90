// A version is numbers separated by dots. A test build adds "b" and a number: 2.1.0b3 comes before 2.1.0.
const VERSION = /^(\d+(?:\.\d+)*)(?:b(\d+))?$/;

export const isValidVersion = (version?: string): version is string => VERSION.test(version ?? '');

const read = (version: string) => {
  const [, numbers, testBuild] = VERSION.exec(version) ?? [];
  if (!numbers) throw new Error(`"${version}" is no version`);
  return { parts: numbers.split('.').map(Number), build: testBuild ? Number(testBuild) : Number.MAX_SAFE_INTEGER };
};

/** -1, 0 or 1 when the first version is older, equal or newer. Throws when a text is not a version. */
export const compareVersions = (one: string, other: string) => {
  const [first, second] = [read(one), read(other)];
  for (let place = 0; place < Math.max(first.parts.length, second.parts.length); place += 1) {
    const difference = (first.parts[place] ?? 0) - (second.parts[place] ?? 0);
    if (difference) return Math.sign(difference);
  }
  return Math.sign(first.build - second.build);
};

/** A release's version without the number of its test build: 2.1.0 for 2.1.0b3. */
export const releaseNumberOf = (fwRelease: string) => fwRelease.replace(/b\d+$/, '');

/** Whether a release of the catalogue is newer than the version on a device. False when either is not a version. */
export const isNewerRelease = (fwRelease?: string, installed?: string) => {
  const release = fwRelease && releaseNumberOf(fwRelease);
  return isValidVersion(release) && isValidVersion(installed) && compareVersions(release, installed) > 0;
};

/** Whether a device runs a release. The device may report a test build without the build's number. */
export const isSameRelease = (fwRelease: string | undefined, installed: string) =>
  !!fwRelease && [fwRelease, releaseNumberOf(fwRelease)].includes(installed);
