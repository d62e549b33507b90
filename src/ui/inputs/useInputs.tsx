/*
 * Opens the bottom sheet with a list of time zones and passes the confirmed name to the caller,
 * then closes the sheet.
 */
import { ListItemSelectDrawer } from '../lists/ListItemSelectDrawer';
import { useBottomSheet } from '../sheet/BottomSheetProvider';
import TIMEZONES from './timezones.json';

export { TIMEZONES };

interface TimezoneChoice {
  title?: string;
  value?: string;
  onValueChange?: (timezone: string) => void;
}

/**
 * Built once when the module loads, with the name as both id and text. The current value is
 * matched by id; if it isn't found, the list starts without a selection.
 */
const ITEMS = TIMEZONES.map((name) => ({ id: name, description: name }));

export const useInputs = () => {
  const { open, close } = useBottomSheet();

  /** Lets the user choose a time zone in the bottom sheet. */
  const onTimezonePress = ({ title, value, onValueChange }: TimezoneChoice) =>
    open({
      title,
      keepMaxHeight: true,
      content: (
        <ListItemSelectDrawer
          dataSource={ITEMS}
          initialValue={ITEMS.find(({ id }) => id === value)}
          button={{ variant: 'primary' }}
          onButtonPress={({ description }) => {
            // The value is reported before the sheet closes.
            onValueChange?.(description);
            close();
          }}
        />
      ),
    });

  return { onTimezonePress };
};
