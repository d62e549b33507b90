import { settingsSelectors } from '../settings';
import { useAppSelector } from '../storeHooks';

/** Runs what the opener of the drawer asked for, if anything, and then closes the drawer. */
export const useCustomAction = (close: () => void) => {
  const customAction = useAppSelector(settingsSelectors.getDrawerCustomAction);

  return (choice?: string) => {
    customAction?.(choice);
    close();
  };
};
