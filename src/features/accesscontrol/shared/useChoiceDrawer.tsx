/*
 * Shows a selectable list in the bottom sheet and hands the chosen entry's id to the caller.
 */
import { ListItemSelectDrawer, type SelectItem, useBottomSheet } from '../../../ui';

/** Opens a list to choose one entry from; the choice closes it. */
export const useChoiceDrawer = () => {
  const { open, close } = useBottomSheet();

  return (title: string, items: SelectItem[], current: SelectItem | undefined, onChoose: (id: string) => void) =>
    open({
      title,
      keepMaxHeight: true,
      content: (
        <ListItemSelectDrawer
          dataSource={items}
          initialValue={current}
          button={{ variant: 'primary' }}
          onButtonPress={({ id }) => {
            // Runs before the sheet closes and is not awaited: asynchronous work started here goes
            // on after the close.
            onChoose(id);
            close();
          }}
        />
      ),
    });
};
