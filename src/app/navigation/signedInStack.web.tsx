import { lazy, Suspense } from 'react';

const Loaded = lazy(async () => ({ default: (await import('./MainStack')).MainStack }));

/** In a browser the code for logged-in users loads only after the login. */
export const MainStack = () => (
  <Suspense>
    <Loaded />
  </Suspense>
);
