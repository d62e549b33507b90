/*
 * Lists the timers of an automation, with the places used and available, and leads to the details,
 * the editor and the removal of all timers. `useEntryList` gets the counts and texts and returns
 * what header, caption and rows need. The timers themselves come from the store.
 */
import type { TimersStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { SimpleHeaderWithAutomationStatus } from '../../automations/status/SimpleHeaderWithAutomationStatus';
import type { TimersStackProps } from '../routes';
import { DeleteDrawerTimers } from '../shared/DeleteAllDrawers';
import { EntryList } from '../shared/EntryList';
import { TIMERS } from '../shared/entryKinds';
import { useEntryList } from '../shared/useEntryList';
import { useHeldTimers } from '../shared/useHeldTimers';
import { getTimerList, getTimersInfo } from '../timers.selectors';
import { TimerItem } from './TimerItem';

export const TimersList = ({ navigation, route }: TimersStackProps<TimersStackScreen.TIMERS_LIST>) => {
  const { automationId } = route.params;
  const { t } = useTranslation();
  const timers = useHeldTimers(automationId, getTimerList);
  const title = t('TIMER.TIMINGS');
  // `max` stays undefined until the information about the timers is held, while `used` is simply
  // the length of the held list.
  const list = useEntryList(TIMERS, {
    automationId,
    used: timers.length,
    max: useHeldTimers(automationId, getTimersInfo)?.Max,
    title,
    deleteAllText: t('TIMER.DELETE_ALL'),
    Confirmation: DeleteDrawerTimers,
  });

  // `Position` identifies a timer on the board, so it serves as key and as the argument for
  // showing it. The index in the list may differ after a removal.
  return (
    <EntryList
      list={list}
      header={
        <SimpleHeaderWithAutomationStatus
          automationId={automationId}
          title={title}
          onBackPress={navigation.goBack}
          rightItems={list.headerItems}
        />
      }
      caption={t('TIMER.AVAILABLE_TIMERS', list.places)}
      emptyText={t('TIMER.EMPTY_LIST')}
      addText={t('TIMER.ADD_TIMING')}
    >
      {timers.map((timer) => (
        <TimerItem key={timer.Position} timer={timer} onPress={() => list.show(timer.Position)} />
      ))}
    </EntryList>
  );
};
