import { ListItemSelectDrawer, type SelectOption } from '../../../ui';

const PRIMARY = { variant: 'primary' } as const;

interface SingleChoiceProps {
  items: SelectOption[];
  initialId?: string;
  onChoose: (id: string) => void;
}

/** A short list in the bottom sheet to choose one item from. */
export const SingleChoice = ({ items, initialId, onChoose }: SingleChoiceProps) => (
  <ListItemSelectDrawer
    dataSource={items}
    initialValue={items.find(({ id }) => id === initialId)}
    isSearchable={false}
    button={PRIMARY}
    onButtonPress={({ id }) => onChoose(id)}
  />
);
