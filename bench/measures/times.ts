export const median = (values: number[]) =>
  [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)];

/** The median of several runs, in milliseconds. */
export const timeOf = (work: () => void, runs = 15) =>
  median(
    Array.from({ length: runs }, () => {
      const start = performance.now();
      work();
      return performance.now() - start;
    }),
  );

/** Runs `work` and resolves with the longest time for which the event loop was blocked, in milliseconds. */
export const longestBlockDuring = async (work: () => Promise<unknown>) => {
  const { port1, port2 } = new MessageChannel();
  let longest = 0;
  let last = performance.now();
  port2.onmessage = () => {
    const now = performance.now();
    longest = Math.max(longest, now - last);
    last = now;
    port1.postMessage(null);
  };
  port1.postMessage(null);
  await work();
  port1.close();
  return longest;
};
