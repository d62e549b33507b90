import { useState } from 'react';
import type { ViewProps } from 'react-native';
import { DrawerScroll } from '../sheet/DrawerScroll';
import { Calendar } from './Calendar';
import { PickerDrawer } from './PickerDrawer';

interface DateUiPickerProps extends ViewProps {
  /** Now unless given. Its day on the phone is the one that shows. */
  date?: Date;
  /** With `date` moved to the picked day of the phone's time zone; it does not close the sheet. */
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
