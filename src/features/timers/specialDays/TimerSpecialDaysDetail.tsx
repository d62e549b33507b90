/*
 * Shows one stored special day, with a button to edit it and a menu to delete it. The day is
 * looked up in the store by the automation and position of the route, so the screen follows when
 * the list is read again, for example after an edit.
 */
import { TimersStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import type { TimersStackProps } from '../routes';
import { EntryDetail } from '../shared/EntryDetail';
import { SPECIAL_DAYS } from '../shared/entryKinds';
import { TimerDataItem } from '../shared/TimerDataItem';
import { useDeleteOption } from '../shared/useDeleteOption';
import { useEntryChanges } from '../shared/useEntryChanges';
import { useHeldTimers } from '../shared/useHeldTimers';
import { getSpecialDayByPosition } from '../timers.selectors';
import { describeDateAndTime, describeMode } from './specialDayTexts';

export const TimerSpecialDaysDetail = ({
  navigation,
  route,
}: TimersStackProps<TimersStackScreen.TIMER_SPECIAL_DAYS_DETAIL>) => {
  const { automationId, position } = route.params;
  const { t } = useTranslation();
  // Undefined while the store holds another automation, or once no day has this position. The
  // frame is then drawn without rows, hence the check on `day` below.
  const day = useHeldTimers(automationId, (state) => getSpecialDayByPosition(state, position));
  const { removeOne } = useEntryChanges(SPECIAL_DAYS, automationId);
  // A successful deletion leaves this screen, so the toast gets a link that leads to the list.
  const options = useDeleteOption({ onDeletePress: () => removeOne(position, { withLink: true }) });

  return (
    <EntryDetail
      caption={t('TIMER.SPECIAL_DAY_DATA')}
      options={options}
      editText={t('TIMER.EDIT_SPECIAL_DAY')}
      onEdit={() => navigation.navigate(TimersStackScreen.NEW_TIMER_SPECIAL_DAYS, { automationId, position })}
    >
      {day && (
        <>
          <TimerDataItem iconName="special-day" title={t('TIMER.MODE')} description={describeMode(t, day)} />
          <TimerDataItem
            iconName="schedule"
            title={t('TIMER.DATE_AND_TIME')}
            description={describeDateAndTime(t, day, 'DATE_FORMAT.DATE_LONG_LOCALIZED')}
          />
        </>
      )}
    </EntryDetail>
  );
};
