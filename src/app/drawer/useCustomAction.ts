import { settingsSelectors } from '../settings';
import { useAppSelector } from '../storeHooks';

/** Runs the custom action that the drawer was opened with, if any, and closes the drawer. */
export const useCustomAction = (close: () => void) => {
  const customAction = useAppSelector(settingsSelectors.getDrawerCustomAction);

  return (choice?: string) => {
    customAction?.(choice);
    close();
  };
};
