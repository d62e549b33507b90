import { useEffect } from 'react';
import { useLoader } from './LoaderProvider';

/** Shows the busy overlay while the screen is busy. A screen that is not `isInFront` leaves the overlay to others. */
export const useBusyOverlay = (isBusy: boolean, isInFront = true) => {
  const { setLoader } = useLoader();

  useEffect(() => {
    if (!isInFront) return;
    setLoader(isBusy);
    // The end of the work and the change of screen often come in one render.
    if (isBusy) return () => setLoader(false);
  }, [setLoader, isBusy, isInFront]);
};
