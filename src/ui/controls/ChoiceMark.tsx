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

/** The checkbox or radio icon of a selectable row. The row itself handles the press and has the role. */
export const ChoiceMark = ({ type, selected, disabled }: ChoiceMarkProps) => (
  <Icon name={MARKS[type][selected ? 'selected' : 'empty']} size="big" color={markColor(selected, !!disabled)} />
);
