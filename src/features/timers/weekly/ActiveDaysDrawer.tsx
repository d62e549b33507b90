/*
 * Lets the user pick the weekdays of a timer, and whether it also applies on special days, as bits
 * of one number. The choice is kept inside the drawer while it is open. The caller gets the
 * finished mask only when the selection is confirmed, so closing the drawer otherwise changes
 * nothing.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { getDaysOfWeek } from '../../../domain/dates';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, RowSeparator, Text, ToggleSwitch, Touchable, touchSlop } from '../../../ui';
import { PickerDrawer } from '../../../ui/pickers/PickerDrawer';
import { hasDay, SPECIAL_DAYS_BIT, toggleDay } from './weekMask';

interface ActiveDaysDrawerProps extends ViewProps {
  weekMask?: number;
  onButtonPress: (weekMask: number) => void;
}

/**
 * Width and height of a day button. Half of it as radius makes the button a circle, and
 * `touchSlop` derives the extra touch area from it.
 */
const DAY_SIZE = 40;

export const ActiveDaysDrawer = ({ weekMask = 0, onButtonPress, ...others }: ActiveDaysDrawerProps) => {
  const { t, language } = useTranslation();
  // `weekMask` is only the starting value: a later change of the prop does not reach an open
  // drawer.
  const [mask, setMask] = useState(weekMask);
  // One-letter names can repeat, such as T for Tuesday and Thursday in English. The full names
  // therefore serve as keys and as labels for screen readers.
  const letters = getDaysOfWeek(language, 'EEEEE');
  // Bits 0 to 6 are Monday to Sunday. Toggling bit 2 turns mask 1 into 5, Monday and Wednesday,
  // and toggling it again gives 1.
  const toggle = (bit: number) => setMask((held) => toggleDay(held, bit));

  return (
    <PickerDrawer {...others} onSelect={() => onButtonPress(mask)}>
      <Text>{t('TIMER.SELECT_DAYS_OF_THE_WEEK')}</Text>
      <View style={styles.row}>
        {getDaysOfWeek(language, 'EEEE').map((name, day) => (
          <Touchable
            key={name}
            role="checkbox"
            aria-label={name}
            aria-checked={hasDay(mask, day)}
            hitSlop={touchSlop(DAY_SIZE)}
            onPress={() => toggle(day)}
            style={[styles.day, hasDay(mask, day) && styles.chosen]}
          >
            <Text type="TEXT_L8" isDarkTheme={hasDay(mask, day)}>
              {letters[day]}
            </Text>
          </Touchable>
        ))}
      </View>
      <RowSeparator />
      <View style={styles.row}>
        <Text type="TEXT_L7">{t('TIMER.SPECIAL_DAYS')}</Text>
        <ToggleSwitch
          aria-label={t('TIMER.SPECIAL_DAYS')}
          value={hasDay(mask, SPECIAL_DAYS_BIT)}
          onValueChange={() => toggle(SPECIAL_DAYS_BIT)}
        />
      </View>
    </PickerDrawer>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  day: {
    width: DAY_SIZE,
    height: DAY_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: DAY_SIZE / 2,
    borderColor: COLORS.BLUETTE,
  },
  chosen: { backgroundColor: COLORS.BLUETTE },
});
