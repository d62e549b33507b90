/*
 * Draws one timer as a card with its function, its weekdays and its hours. It changes nothing
 * itself: what a press does comes from the parent through the touchable props.
 */
import { View } from 'react-native';
import { useAppSelector } from '../../../app/storeHooks';
import { printTimeDescription } from '../../../domain/dates';
import type { Timer } from '../../../domain/records/timers';
import { useTranslation } from '../../../i18n/i18n';
import { Icon, Text, Touchable, type TouchableProps } from '../../../ui';
import { entryRowStyles } from '../shared/EntryList';
import { windowOf } from '../shared/timeWindow';
import { getTimerFunctionName } from '../timers.selectors';
import { getWeekLabel } from './weekMask';

export const TimerItem = ({ timer, style, ...others }: { timer: Timer } & TouchableProps) => {
  const { t } = useTranslation();
  // The timer stores only the number of its function, so the name is looked up in the state.
  const functionName = useAppSelector((state) => getTimerFunctionName(state, timer.Mode));
  const { start, end } = windowOf(timer);

  // The caller's style comes last and can override the card. A mask without any bit gives an empty
  // label, which is replaced by the text for no repetition.
  return (
    <Touchable {...others} style={[entryRowStyles.card, style]}>
      <Icon name="timer" size="big" color="black" />
      <View style={entryRowStyles.texts}>
        <Text type="TEXT_B2">{functionName}</Text>
        <Text customStyle={entryRowStyles.secondary}>{getWeekLabel(timer.WeekMask) || t('TIMER.NOT_REPEAT')}</Text>
        <Text customStyle={entryRowStyles.secondary}>{printTimeDescription(start, end)}</Text>
      </View>
    </Touchable>
  );
};
