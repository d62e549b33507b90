/** How much of `whole` is done, from 0 to 1. Some callers pass a total that is 0 until it is fetched. */
export const shareOf = (part = 0, whole = 100) => {
  const share = part / whole;
  return Number.isFinite(share) ? Math.min(1, Math.max(0, share)) : 0;
};
