/*
 * Lists the special days of one automation. The days and their limit are selected from the store,
 * `useEntryList` turns them into permissions and actions, and `EntryList` draws the frame around
 * the rows. Opening the screen starts no read here: it shows what the store holds, and pulling
 * down reads again.
 */
import type { TimersStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { SimpleHeader } from '../../../ui';
import type { TimersStackProps } from '../routes';
import { DeleteDrawerSpecialDays } from '../shared/DeleteAllDrawers';
import { EntryList } from '../shared/EntryList';
import { SPECIAL_DAYS } from '../shared/entryKinds';
import { useEntryList } from '../shared/useEntryList';
import { useHeldTimers } from '../shared/useHeldTimers';
import { getSpecialDayList, getSpecialDaysInfo } from '../timers.selectors';
import { SpacialDayItem } from './SpacialDayItem';

export const TimerSpecialDaysList = ({
  navigation,
  route,
}: TimersStackProps<TimersStackScreen.TIMER_SPECIAL_DAYS_LIST>) => {
  const { automationId } = route.params;
  const { t } = useTranslation();
  const days = useHeldTimers(automationId, getSpecialDayList);
  const title = t('TIMER.SPECIAL_DAYS');
  // `Max` is undefined until the board's information is in the store. With 3 days and a `Max` of
  // 20, adding is possible; with 20 days it is not.
  const list = useEntryList(SPECIAL_DAYS, {
    automationId,
    used: days.length,
    max: useHeldTimers(automationId, getSpecialDaysInfo)?.Max,
    title,
    deleteAllText: t('GLOBAL.DELETE_ALL'),
    Confirmation: DeleteDrawerSpecialDays,
  });

  // `list.edit` is passed on as it is because the row calls it with the position. `list.show`
  // needs the wrapper, as a press would hand it an event instead.
  return (
    <EntryList
      list={list}
      header={<SimpleHeader title={title} onBackPress={navigation.goBack} rightItems={list.headerItems} />}
      caption={t('TIMER.AVAILABLE_SPECIAL_DAYS', list.places)}
      emptyText={t('TIMER.EMPTY_SPECIAL_LIST')}
      addText={t('TIMER.ADD_SPECIAL_DAY')}
    >
      {days.map((day) => (
        <SpacialDayItem
          key={day.Position}
          specialDay={day}
          onPress={() => list.show(day.Position)}
          onEditPress={list.canChange ? list.edit : undefined}
        />
      ))}
    </EntryList>
  );
};
