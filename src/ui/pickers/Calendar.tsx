/*
 * Shows a month and turns a tapped day into a `Date` that keeps the time of day of the current
 * value. The component holds no state: `date` goes into the library's picker, `pick` builds the
 * new value, and the selection moves only when the caller passes that value back. The app's
 * language sets both the locale and the first day of the week.
 */
import { StyleSheet } from 'react-native';
import DateTimePicker, { type DateType } from 'react-native-ui-datepicker';
import { dateLocaleOf } from '../../i18n/dateLocales';
import { useTranslation } from '../../i18n/i18n';
import { Icon } from '../icons';
import { textStyles } from '../texts/textStyles';
import { COLORS } from '../theme';

/** Days are those of the phone's time zone, not of UTC. */
interface CalendarProps {
  date: Date;
  /** Called with the picked day, at the time of day of `date`. */
  onChange: (date: Date) => void;
  /**
   * Both limits go to the library as they are; `pick` does not check them again.
   */
  minimumDate?: Date;
  maximumDate?: Date;
}

/** A month to pick one day from. */
export const Calendar = ({ date, onChange, minimumDate, maximumDate }: CalendarProps) => {
  const { t, language } = useTranslation();

  const pick = ({ date: day }: { date: DateType }) => {
    // The library's date type also allows other forms and no value at all; these are ignored.
    if (!(day instanceof Date)) return;
    // Works on a copy, so the caller's `date` stays unchanged.
    const picked = new Date(date);
    // Year, month and day are set in one call. Set one by one, 31 January moved to 10 February
    // would pass through "31 February" and end up in March.
    picked.setFullYear(day.getFullYear(), day.getMonth(), day.getDate());
    // Where the clocks go forward from 23:00 to midnight, 23:30 would fall on the next day.
    if (picked.getDate() !== day.getDate()) picked.setTime(picked.getTime() - 3_600_000);
    onChange(picked);
  };

  return (
    <DateTimePicker
      mode="single"
      date={date}
      minDate={minimumDate}
      maxDate={maximumDate}
      onChange={pick}
      locale={language}
      firstDayOfWeek={dateLocaleOf(language).options?.weekStartsOn}
      navigationPosition="right"
      styles={styles}
      components={{
        IconPrev: <Icon name="forward" size="big" accessibilityLabel={t('VYKA_MODULE_SETTINGS.{Back}')} style={back} />,
        IconNext: <Icon name="forward" size="big" accessibilityLabel={t('GLOBAL.GO_ON')} />,
      }}
    />
  );
};

/**
 * The set's forward arrow, turned by half a circle, serves as the back arrow.
 */
const back = { transform: [{ rotate: '180deg' }] };
/**
 * The fragments from here on are shared by the day, month and year views, so that the three look
 * alike.
 */
const label = { ...textStyles.text_l7, color: COLORS.PRIMARY_DARK_BLUE_6 };
const caption = { ...textStyles.text_l5, color: COLORS.PRIMARY_DARK_BLUE_6, textTransform: 'capitalize' } as const;
const cell = { borderRadius: 8 };
const chosen = { backgroundColor: COLORS.BLUETTE };
const chosenLabel = { ...textStyles.text_l5, color: COLORS.WHITE };
const arrow = { padding: 10 };

const styles = StyleSheet.create({
  month_selector_label: caption,
  year_selector_label: caption,
  button_prev: arrow,
  button_next: arrow,
  weekday_label: { ...textStyles.text_l11, color: COLORS.PRIMARY_DARK_BLUE_4, textTransform: 'capitalize' },
  day: cell,
  day_label: label,
  month: cell,
  month_label: { ...label, textTransform: 'capitalize' },
  year: cell,
  year_label: label,
  today: { backgroundColor: COLORS.BG_LIGHT_BLUE },
  selected: chosen,
  selected_label: chosenLabel,
  selected_month: chosen,
  selected_month_label: chosenLabel,
  selected_year: chosen,
  selected_year_label: chosenLabel,
  disabled_label: { color: COLORS.PRIMARY_DARK_BLUE_1 },
});
