import { Icon } from '../icons';

interface ChoiceMarkProps {
  type: 'checkbox' | 'radio';
  selected: boolean;
  disabled?: boolean | null;
}

const MARKS = {
  checkbox: { selected: 'selected-checkbox-big', empty: 'empty-checkbox-big' },
  radio: { selected: 'selected-radio', empty: 'empty-radio' },
};

export const markColor = (selected: boolean, disabled: boolean) => {
  if (disabled) return 'disabled';
  return selected ? 'bluette' : 'black';
};

/** The tick or the dot at the end of a row to choose. The row itself takes the press and tells its state. */
export const ChoiceMark = ({ type, selected, disabled }: ChoiceMarkProps) => (
  <Icon name={MARKS[type][selected ? 'selected' : 'empty']} size="big" color={markColor(selected, !!disabled)} />
);
