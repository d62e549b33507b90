/*
 * Draws a checkbox for each weekday name and reports presses by position. It keeps no state: the
 * ticked days come in as a bit mask, and a press hands the button's index to the caller, which
 * changes the mask and renders the row again.
 */
import { StyleSheet, View } from 'react-native';
import { getDaysOfWeek } from '../../../domain/dates';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, Text, Touchable, touchSlop } from '../../../ui';
import { isSelectedDay } from '../data/accessDates';

interface DayButtonsProps {
  /** The letters of the weekdays, from Monday on */
  letters: string[];
  /**
   * The ticked days as bits of one number. A button's index is not used as a bit position here:
   * the form's toggleDay converts it before flipping a bit.
   */
  weekdays: number;
  onToggle: (index: number) => void;
}

const DIAMETER = 40;

export const DayButtons = ({ letters, weekdays, onToggle }: DayButtonsProps) => {
  const { language } = useTranslation();

  return (
    <View style={styles.row}>
      {getDaysOfWeek(language, 'EEEE').map((name, index) => {
        // The full names serve as key and spoken label because letters can repeat, as T does for
        // Tuesday and Thursday. The letters must follow the same order as these names.
        const isSelected = isSelectedDay(index, weekdays);
        return (
          <Touchable
            key={name}
            role="checkbox"
            aria-label={name}
            aria-checked={isSelected}
            hitSlop={touchSlop(DIAMETER)}
            onPress={() => onToggle(index)}
            style={[styles.day, isSelected && styles.selected]}
          >
            <Text type="TEXT_L8" isDarkTheme={isSelected}>
              {letters[index]}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  day: {
    width: DIAMETER,
    height: DIAMETER,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DIAMETER / 2,
    borderWidth: 1,
    borderColor: COLORS.BLUETTE,
  },
  selected: { backgroundColor: COLORS.BLUETTE },
});
