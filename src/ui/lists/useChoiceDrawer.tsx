import { useBottomSheet } from '../sheet/BottomSheetProvider';
import type { BottomSheetOptions } from '../sheet/bottomSheet';
import { ListItemSelectDrawer, type SelectOption } from './ListItemSelectDrawer';

interface Choice extends Pick<BottomSheetOptions, 'id' | 'title' | 'keepMaxHeight'> {
  options: SelectOption[];
  selected?: SelectOption;
  /** Unless told, a long list is. */
  isSearchable?: boolean;
  onChoice: (option: SelectOption) => void;
}

/** Opens a list to choose one entry from; the choice closes it. */
export const useChoiceDrawer = () => {
  const { open, close } = useBottomSheet();

  return ({ options, selected, isSearchable, onChoice, keepMaxHeight = true, ...sheet }: Choice) =>
    open({
      ...sheet,
      keepMaxHeight,
      content: (
        <ListItemSelectDrawer
          dataSource={options}
          initialValue={selected}
          isSearchable={isSearchable}
          button={{ variant: 'primary' }}
          onButtonPress={(option) => {
            close();
            onChoice(option);
          }}
        />
      ),
    });
};
