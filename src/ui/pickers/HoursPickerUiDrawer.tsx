import { useState } from 'react';
import type { ViewProps } from 'react-native';
import { PickerDrawer } from './PickerDrawer';
import { TimeWheels } from './TimeWheels';

interface HoursPickerUiDrawerProps extends ViewProps {
  /** 0 to 23 */
  hour: number;
  minute: number;
  /** Defaults to the phone's time format. */
  useAMPM?: boolean;
  /** Called with the hour from 0 to 23. The caller closes the sheet. */
  onPress: (hour: number, minute: number) => void;
}

export const HoursPickerUiDrawer = ({ hour, minute, useAMPM, onPress, ...others }: HoursPickerUiDrawerProps) => {
  const [time, setTime] = useState({ hour, minute });

  return (
    <PickerDrawer {...others} onSelect={() => onPress(time.hour, time.minute)}>
      <TimeWheels {...time} useAMPM={useAMPM} onChange={setTime} />
    </PickerDrawer>
  );
};
