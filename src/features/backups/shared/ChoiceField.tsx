/*
 * A select field whose value lives in the caller: a press opens a drawer with the choices, and the
 * confirmed one comes back as an id through `onChoose`.
 */
import { Inputs, InputTypes, useBottomSheet } from '../../../ui';
import { type Choice, ListBackupConfigurationCard } from './ListBackupConfigurationCard';

interface ChoiceFieldProps {
  placeholder: string;
  drawerTitle: string;
  choices: Choice[];
  chosenId?: number;
  onChoose: (id?: number) => void;
}

/** Shows the chosen backup, template or list, and opens the drawer with all of them. */
export const ChoiceField = ({ placeholder, drawerTitle, choices, chosenId, onChoose }: ChoiceFieldProps) => {
  const { open, close } = useBottomSheet();
  // Is -1 when nothing matches `chosenId`. The field then has no value, since `choices[-1]` is
  // undefined, and the drawer opens with nothing selected.
  const selectedIndex = choices.findIndex(({ id }) => id === chosenId);

  const openDrawer = () => {
    if (!choices.length) return;
    // `chosen` is undefined if the user confirms without a selection, and `onChoose` then receives
    // undefined.
    const choose = (chosen?: Choice) => {
      onChoose(chosen?.id);
      close();
    };
    open({
      title: drawerTitle,
      keepMaxHeight: true,
      content: <ListBackupConfigurationCard data={choices} selectedIndex={selectedIndex} onPress={choose} />,
    });
  };

  return (
    <Inputs
      id="device"
      type={InputTypes.SELECT}
      placeholder={placeholder}
      value={choices[selectedIndex]?.name}
      onPress={openDrawer}
    />
  );
};
