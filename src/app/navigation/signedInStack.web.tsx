import { lazy, Suspense } from 'react';

const Loaded = lazy(async () => ({ default: (await import('./MainStack')).MainStack }));

/** A browser fetches what only a signed-in user sees when somebody has signed in. */
export const MainStack = () => (
  <Suspense>
    <Loaded />
  </Suspense>
);
