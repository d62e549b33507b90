/*
 * Registers the screens for timers and special days on one stack, from the menu through the lists
 * to the details and editors. Each route name is paired with a function that returns its
 * component.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { TimersStackScreen } from '../../app/navigation/featureRoutes';
import { StackNavigator } from '../../app/navigation/StackNavigator';
import { TimersConfigure } from './menu/TimersConfigure';
import type { TimersStackParams } from './routes';
import { NewTimerSpecialDays } from './specialDays/NewTimerSpecialDays';
import { TimerSpecialDaysDetail } from './specialDays/TimerSpecialDaysDetail';
import { TimerSpecialDaysList } from './specialDays/TimerSpecialDaysList';
import { NewTimer } from './weekly/NewTimer';
import { TimerDetail } from './weekly/TimerDetail';
import { TimersList } from './weekly/TimersList';

/**
 * Only `Screen` is taken from this call, because the navigator around the screens is the shared
 * `StackNavigator`. The type argument has each route name checked against `TimersStackParams`.
 */
const { Screen } = createNativeStackNavigator<TimersStackParams>();

/**
 * The order counts: React Navigation starts on the first screen unless the navigator names
 * another.
 */
export const TimersStack = () => (
  <StackNavigator>
    <Screen name={TimersStackScreen.TIMERS_CONFIGURE} getComponent={() => TimersConfigure} />
    <Screen name={TimersStackScreen.TIMERS_LIST} getComponent={() => TimersList} />
    <Screen name={TimersStackScreen.NEW_TIMER} getComponent={() => NewTimer} />
    <Screen name={TimersStackScreen.TIMER_DETAIL} getComponent={() => TimerDetail} />
    <Screen name={TimersStackScreen.TIMER_SPECIAL_DAYS_LIST} getComponent={() => TimerSpecialDaysList} />
    <Screen name={TimersStackScreen.NEW_TIMER_SPECIAL_DAYS} getComponent={() => NewTimerSpecialDays} />
    <Screen name={TimersStackScreen.TIMER_SPECIAL_DAYS_DETAIL} getComponent={() => TimerSpecialDaysDetail} />
  </StackNavigator>
);
