/** Empty for absent, null, 0, false and empty values alike: the cloud may return any of these in place of another. */
const textOf = (value: unknown): string => {
  if (Array.isArray(value)) return value.length ? `[${value.map(textOf)}]` : '';
  if (typeof value !== 'object' || value === null) return value ? JSON.stringify(String(value)) : '';
  const members = Object.entries(value)
    .map(([name, member]) => [name, textOf(member)])
    .filter(([, text]) => text);
  return members.length ? `{${members.map((member) => member.join(':')).sort()}}` : '';
};

/**
 * A short text that differs when the content of two records differs. 53 bits make a collision practically impossible.
 */
export const fingerprintOf = (value: unknown) => {
  const text = textOf(value);
  let [one, other] = [0xdeadbeef, 0x41c6ce57];
  for (let index = 0; index < text.length; index += 1) {
    const code = text.charCodeAt(index);
    one = Math.imul(one ^ code, 2654435761);
    other = Math.imul(other ^ code, 1597334677);
  }
  const high = Math.imul(one ^ (one >>> 16), 2246822507) ^ Math.imul(other ^ (other >>> 13), 3266489909);
  const low = Math.imul(other ^ (other >>> 16), 2246822507) ^ Math.imul(one ^ (one >>> 13), 3266489909);
  return ((high & 0x1fffff) * 2 ** 32 + (low >>> 0)).toString(36);
};
