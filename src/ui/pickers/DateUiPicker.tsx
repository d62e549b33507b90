import { useState } from 'react';
import type { ViewProps } from 'react-native';
import { DrawerScroll } from '../sheet/DrawerScroll';
import { Calendar } from './Calendar';
import { PickerDrawer } from './PickerDrawer';

interface DateUiPickerProps extends ViewProps {
  /** Defaults to now. The calendar shows its day in the phone's time zone. */
  date?: Date;
  /** Called with `date` moved to the picked day. The caller closes the sheet. */
  onPress: (date: Date) => void;
}

export const DateUiPicker = ({ date, onPress, ...others }: DateUiPickerProps) => {
  const [current, setCurrent] = useState(() => date ?? new Date());

  return (
    <PickerDrawer {...others} onSelect={() => onPress(current)}>
      <DrawerScroll>
        <Calendar date={current} onChange={setCurrent} />
      </DrawerScroll>
    </PickerDrawer>
  );
};
