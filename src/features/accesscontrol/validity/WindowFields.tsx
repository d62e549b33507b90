/*
 * Provides the inputs for the start and end of a validity window, either with a day and a time for
 * each end or with times alone. The window is held by the caller: a field reads its part out of
 * the date text, opens a picker in the bottom sheet and passes the choice to a callback. Nothing
 * is stored here, so a field shows a new value only when the caller passes changed props. An
 * invalid order of the ends marks every field of the window and adds one message below them.
 */
import { StyleSheet, View } from 'react-native';
import { printSimpleTime } from '../../../domain/dates';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes, MARGIN, useBottomSheet } from '../../../ui';
import { DateUiPicker, HoursPickerUiDrawer } from '../../../ui/pickers';
import { getDayFromDateVYKAC, getHourFromDateVYKAC, isStartBeforeEnd } from '../data/accessDates';
import { FormError } from '../shared/AccessForm';

/** The start and end of a validity window in the gateway's date format, and the callbacks for the user's changes. */
export interface WindowProps {
  /**
   * Carries both the day and the time of the start; the fields split it.
   */
  dtFrom: string;
  dtTo: string;
  /**
   * Brings the picked day. Combining it with the time already in the window is left to the caller.
   */
  onChangeStartDate: (date: Date) => void;
  onChangeEndDate: (date: Date) => void;
  /**
   * Brings the hour and the minute only, without a day.
   */
  onSetStartTime: (hour: number, minute: number) => void;
  onSetEndTime: (hour: number, minute: number) => void;
}

/**
 * Input identifiers and translation keys for each end, so that one field component can serve both.
 * `as const` keeps the keys as literal types instead of plain strings.
 */
const ENDS = {
  start: { dateId: 'startDate', date: 'TIMER.START', timeId: 'from', time: 'TIMER.FROM', title: 'TIMER.START_TIME' },
  end: {
    dateId: 'endDate',
    date: 'VYKA_TIMESLICE_AND_SPECIAL_PERIODS.END',
    timeId: 'at',
    time: 'TIMER.AT',
    title: 'TIMER.END_TIME',
  },
} as const;

/**
 * `moment` is the full date text of one end, from which a field takes the day or the time.
 */
type FieldProps = { end: keyof typeof ENDS; moment: string; isError: boolean };

/**
 * Shows the day of one end and opens a calendar to change it.
 */
const DateField = ({ end, moment, isError, onPick }: FieldProps & { onPick: (date: Date) => void }) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  // There may be no day yet. The input then stays without a formatted value, and the picker opens
  // without a preset day.
  const date = getDayFromDateVYKAC(moment);

  // The choice is handed over at once and the sheet closes, with no separate step to confirm.
  const take = (picked: Date) => {
    onPick(picked);
    close();
  };

  return (
    <Inputs
      id={ENDS[end].dateId}
      type={InputTypes.SELECT}
      placeholder={t(ENDS[end].date)}
      value={date && t('DATE_FORMAT.DATE_LONG_LOCALIZED_SHORT', { date })}
      iconRight="date"
      showErrorWhitNoLenght={isError}
      onPress={() => open({ title: t('TIMER.DATE_SELECTION'), content: <DateUiPicker date={date} onPress={take} /> })}
      styleContainer={styles.date}
    />
  );
};

type TimeFieldProps = FieldProps & { disabled?: boolean; onPick: (hour: number, minute: number) => void };

/**
 * Shows the time of one end. When `disabled` is set, the field also loses its press handler and
 * its pointer events, so the wheels cannot be opened.
 */
const TimeField = ({ end, moment, isError, disabled, onPick }: TimeFieldProps) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const time = getHourFromDateVYKAC(moment);

  const take = (hour: number, minute: number) => {
    onPick(hour, minute);
    close();
  };
  // The wheels start at the current time, such as 8 and 30 for 08:30, or at 0 and 0 when there is
  // none. That start value is not stored until the user confirms it.
  const openWheels = () =>
    open({
      title: t(ENDS[end].title),
      content: <HoursPickerUiDrawer hour={time?.h ?? 0} minute={time?.m ?? 0} useAMPM={false} onPress={take} />,
    });

  return (
    <Inputs
      id={ENDS[end].timeId}
      type={InputTypes.SELECT}
      placeholder={t(ENDS[end].time)}
      value={time && printSimpleTime(time)}
      disabled={disabled}
      pointerEvents={disabled ? 'none' : 'auto'}
      showErrorWhitNoLenght={isError}
      onPress={disabled ? undefined : openWheels}
      styleContainer={styles.time}
    />
  );
};

/** The fields for a start and an end that each have a day and a time. */
export const PeriodFields = ({ dtFrom, dtTo, ...handlers }: WindowProps) => {
  const { t } = useTranslation();
  // Both ends are compared as whole moments, so a start at 18:00 and an end at 08:00 are valid if
  // the end is on a later day.
  const isError = !isStartBeforeEnd(dtFrom, dtTo);

  return (
    <>
      <View style={styles.row}>
        <DateField end="start" moment={dtFrom} isError={isError} onPick={handlers.onChangeStartDate} />
        <TimeField end="start" moment={dtFrom} isError={isError} onPick={handlers.onSetStartTime} />
      </View>
      <View style={styles.row}>
        <DateField end="end" moment={dtTo} isError={isError} onPick={handlers.onChangeEndDate} />
        <TimeField end="end" moment={dtTo} isError={isError} onPick={handlers.onSetEndTime} />
      </View>
      {isError && <FormError>{t('VYKA_TIMESLICE_AND_SPECIAL_PERIODS.ERROR_STARTDATE_AFTER_ENDDATE')}</FormError>}
    </>
  );
};

/** The fields for a start and an end on the same day. */
export const HoursFields = ({ dtFrom, dtTo, disabled, ...handlers }: WindowProps & { disabled: boolean }) => {
  // The date callbacks are part of `WindowProps` but are not used here. The days stay as the
  // caller set them, and `disabled` locks both times together.
  const { t } = useTranslation();
  const isError = !isStartBeforeEnd(dtFrom, dtTo);

  return (
    <>
      <View style={styles.row}>
        <TimeField end="start" moment={dtFrom} isError={isError} disabled={disabled} onPick={handlers.onSetStartTime} />
        <TimeField end="end" moment={dtTo} isError={isError} disabled={disabled} onPick={handlers.onSetEndTime} />
      </View>
      {isError && <FormError>{t('TIMER.ERROR_STARTTIME_AFTER_ENDTIME')}</FormError>}
    </>
  );
};

/**
 * In a row with a date and a time, the date takes three fifths of the width left beside the gap.
 * Two times share it equally.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: MARGIN.SMALL },
  date: { flex: 3 },
  time: { flex: 2 },
});
