import { useMemo, useState } from 'react';
import type { SelectOption } from '../../ui';

/**
 * A list to choose one option from. The option with the ID `inForce` comes first and is selected. `setSelected` selects
 * another option; the order only changes with `inForce`.
 */
export const useChoice = (options: SelectOption[], inForce?: string) => {
  const [mark, setMark] = useState({ id: inForce, inForce });
  if (mark.inForce !== inForce) setMark({ id: inForce, inForce });

  const list = useMemo(
    () => [...options].sort((one, other) => Number(other.id === inForce) - Number(one.id === inForce)),
    [options, inForce],
  );

  return {
    list,
    selected: options.find(({ id }) => id === mark.id),
    setSelected: (option?: SelectOption) => setMark({ id: option?.id, inForce }),
  };
};
