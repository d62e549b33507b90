import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '../theme';
import { ROW_HEIGHT, Wheel } from './Wheel';

type Time = { hour: number; minute: number };

/** `hour`, from 0 to 23, and `minute` only set where the wheels start: later changes don't turn the wheels. */
interface TimeWheelsProps extends Time {
  /** Defaults to the phone's time format. */
  useAMPM?: boolean;
  onChange: (time: Time) => void;
}

const numbers = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => ({
    value: first + index,
    label: String(first + index).padStart(2, '0'),
  }));

const HOURS_24 = numbers(0, 23);
const HOURS_12 = numbers(1, 12);
const MINUTES = numbers(0, 59);
/** `value` is the number of hours to add. */
const MERIDIEMS = [
  { value: 0, label: 'AM' },
  { value: 12, label: 'PM' },
];

const phoneUsesAMPM = () => /AM|PM/.test(new Date(Date.UTC(2025, 11, 12, 3)).toLocaleString());
const meridiemOf = (hour: number) => (hour >= 12 ? 12 : 0);

export const TimeWheels = ({ hour, minute, useAMPM, onChange }: TimeWheelsProps) => {
  const [isTwelveHours] = useState(() => useAMPM ?? phoneUsesAMPM());
  // Two wheels can turn at once and report faster than this re-renders, so the current time is kept in a ref.
  const time = useRef({ hour, minute });
  const turn = (change: Partial<Time>) => {
    time.current = { ...time.current, ...change };
    onChange(time.current);
  };

  return (
    <View style={styles.wheels}>
      <View style={styles.band} />
      {isTwelveHours ? (
        <Wheel
          testID="hours"
          items={HOURS_12}
          initialValue={hour % 12 || 12}
          onChange={(turned) => turn({ hour: (turned % 12) + meridiemOf(time.current.hour) })}
        />
      ) : (
        <Wheel testID="hours" items={HOURS_24} initialValue={hour} onChange={(turned) => turn({ hour: turned })} />
      )}
      <Wheel testID="minutes" items={MINUTES} initialValue={minute} onChange={(turned) => turn({ minute: turned })} />
      {isTwelveHours && (
        <Wheel
          testID="meridiem"
          items={MERIDIEMS}
          initialValue={meridiemOf(hour)}
          onChange={(turned) => turn({ hour: (time.current.hour % 12) + turned })}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', alignSelf: 'center' },
  band: {
    position: 'absolute',
    top: 2 * ROW_HEIGHT,
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    borderRadius: 12,
    backgroundColor: COLORS.BG_LIGHT_BLUE,
  },
});
