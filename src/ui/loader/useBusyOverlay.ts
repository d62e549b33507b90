import { useEffect } from 'react';
import { useLoader } from './LoaderProvider';

/** Shows the busy overlay while the screen is busy. A screen that is not `isInFront` leaves the overlay to others. */
export const useBusyOverlay = (isBusy: boolean, isInFront = true) => {
  const { setLoader } = useLoader();

  useEffect(() => {
    if (!isInFront) return;
    setLoader(isBusy);
    // `isBusy` and `isInFront` often turn false in the same render: only this cleanup hides the overlay then.
    if (isBusy) return () => setLoader(false);
  }, [setLoader, isBusy, isInFront]);
};
