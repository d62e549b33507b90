/*
 * Offers the time zone names as options in the choice drawer and hands the chosen name to the
 * caller.
 */
import { useChoiceDrawer } from '../lists/useChoiceDrawer';
import TIMEZONES from './timezones.json';

export { TIMEZONES };

interface TimezoneChoice {
  title?: string;
  value?: string;
  onValueChange?: (timezone: string) => void;
}

/**
 * The name doubles as id, so a stored value finds its own option; an unknown one preselects
 * nothing.
 */
const ITEMS = TIMEZONES.map((name) => ({ id: name, description: name }));

export const useInputs = () => {
  const choose = useChoiceDrawer();

  /** Lets the user choose a time zone in the bottom sheet. */
  const onTimezonePress = ({ title, value, onValueChange }: TimezoneChoice) =>
    choose({
      title,
      options: ITEMS,
      selected: ITEMS.find(({ id }) => id === value),
      onChoice: ({ description }) => onValueChange?.(description),
    });

  return { onTimezonePress };
};
