import { useBottomSheet } from '../sheet/BottomSheetProvider';
import type { BottomSheetOptions } from '../sheet/bottomSheet';
import { ListItemSelectDrawer, type SelectOption } from './ListItemSelectDrawer';

interface Choice extends Pick<BottomSheetOptions, 'id' | 'title' | 'keepMaxHeight'> {
  options: SelectOption[];
  selected?: SelectOption;
  /** By default only a long list has a search field. */
  isSearchable?: boolean;
  onChoice: (option: SelectOption) => void;
}

/** Opens a list in the bottom sheet to choose one option from. The choice closes the sheet. */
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
