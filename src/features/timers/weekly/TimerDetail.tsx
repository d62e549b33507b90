/*
 * Shows one stored timer with its function, hours, weekdays and use on special days, and offers to
 * edit or delete it. The route brings only the automation and the position; the timer itself is
 * looked up in the store, so an accepted edit shows up here without new parameters. The editor
 * gets the same two values and finds the timer in the same way.
 */
import { TimersStackScreen } from '../../../app/navigation/featureRoutes';
import { printSimpleTime } from '../../../domain/dates';
import type { Timer } from '../../../domain/records/timers';
import { type Translate, useTranslation } from '../../../i18n/i18n';
import type { TimersStackProps } from '../routes';
import { EntryDetail } from '../shared/EntryDetail';
import { TIMERS } from '../shared/entryKinds';
import { TimerDataItem } from '../shared/TimerDataItem';
import { isAllDayWindow, windowOf } from '../shared/timeWindow';
import { useDeleteOption } from '../shared/useDeleteOption';
import { useEntryChanges } from '../shared/useEntryChanges';
import { useHeldTimers } from '../shared/useHeldTimers';
import { getTimerByPosition, getTimerFunctionName } from '../timers.selectors';
import { getWeekLabel, hasDay, SPECIAL_DAYS_BIT } from './weekMask';

/**
 * A window that covers the whole day is named as such instead of by its limits. Others show both,
 * so a timer from 8:15 to 12:30 fills `start` and `end` with these times.
 */
const hoursOf = (t: Translate, timer: Timer) => {
  const window = windowOf(timer);
  if (isAllDayWindow(window)) return t('TIMER.ALL_DAY');
  return t('TIMER.FROM_TO', { start: printSimpleTime(window.start), end: printSimpleTime(window.end) });
};

export const TimerDetail = ({ navigation, route }: TimersStackProps<TimersStackScreen.TIMER_DETAIL>) => {
  const { automationId, position } = route.params;
  const { t } = useTranslation();
  // Undefined when no timer is held at this position, for example once it has been deleted. The
  // lookup of the function name and the rows below must allow for that.
  const timer = useHeldTimers(automationId, (state) => getTimerByPosition(state, position));
  const functionName = useHeldTimers(automationId, (state) => getTimerFunctionName(state, timer?.Mode));
  const { removeOne } = useEntryChanges(TIMERS, automationId);
  const options = useDeleteOption({
    title: t('TIMER.TIMING'),
    buttonLabel: t('TIMER.DELETE_TIMING'),
    // Passes the position, since without one the underlying removal would delete all timers.
    onDeletePress: () => removeOne(position, { withLink: false }),
  });

  // The rows appear only while the timer is held. Special days have a row of their own, read from
  // bit 7 of the mask: 159 contains 128 and reads as active, 65 does not.
  return (
    <EntryDetail
      title={functionName}
      caption={t('TIMER.TIMING_DATA')}
      options={options}
      editText={t('TIMER.EDIT_TIMING')}
      onEdit={() => navigation.navigate(TimersStackScreen.NEW_TIMER, { automationId, position })}
    >
      {timer && (
        <>
          <TimerDataItem
            iconName="timer"
            title={t('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.BUTTON_FUNCTION')}
            description={functionName}
          />
          <TimerDataItem iconName="schedule" title={t('TIMER.HOURS')} description={hoursOf(t, timer)} />
          <TimerDataItem
            iconName="transfer"
            title={t('TIMER.REPEATING_DAYS')}
            description={getWeekLabel(timer.WeekMask, 'EEEE', true) || t('TIMER.NOT_REPEAT')}
          />
          <TimerDataItem
            iconName="special-day"
            title={t('TIMER.SPECIAL_DAYS')}
            description={t(hasDay(timer.WeekMask, SPECIAL_DAYS_BIT) ? 'TIMER.ACTIVE' : 'TIMER.DEACTIVATE')}
          />
        </>
      )}
    </EntryDetail>
  );
};
