import { useEffect, useRef } from 'react';

/** A ref that tells whether the component is still mounted, for work that may end after its screen has closed. */
export const useIsOpen = () => {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return isOpen;
};
