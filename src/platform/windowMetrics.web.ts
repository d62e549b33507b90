import type { Metrics } from 'react-native-safe-area-context';

// Without them, the first page would wait until the browser has measured an empty one.
export const initialWindowMetrics: Metrics = {
  frame: { x: 0, y: 0, width: globalThis.innerWidth, height: globalThis.innerHeight },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
