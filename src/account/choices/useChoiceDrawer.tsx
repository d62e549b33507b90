/*
 * Wraps the bottom sheet in a function that shows a list of options with a confirming button and
 * passes the confirmed option to the caller.
 */
import { type BOTTOM_SHEET_ID, ListItemSelectDrawer, type SelectItem, useBottomSheet } from '../../ui';

interface Choice {
  id: BOTTOM_SHEET_ID;
  title: string;
  options: SelectItem[];
  selected?: SelectItem;
  /**
   * Runs when the button is pressed, with the option that the list hands over.
   */
  onChoice: (option: SelectItem) => void;
}

/** Opens a list of nations or languages; the choice closes it. */
export const useChoiceDrawer = () => {
  const { open, close } = useBottomSheet();

  return ({ id, title, options, selected, onChoice }: Choice) =>
    open({
      id,
      title,
      keepMaxHeight: true,
      content: (
        <ListItemSelectDrawer
          dataSource={options}
          initialValue={selected}
          button={{ variant: 'primary' }}
          onButtonPress={(option) => {
            // Closing comes first, so a sheet that `onChoice` opens is not closed again by this
            // call.
            close();
            onChoice(option);
          }}
        />
      ),
    });
};
