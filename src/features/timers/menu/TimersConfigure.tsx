/*
 * Shows the menu of one automation's timers: two rows open a list and the third asks to set the
 * clock. The automation comes from the route params, and `useTimersConfigure` does the work behind
 * each press. Both list rows share `openList` and differ only in the entry kind they pass.
 */
import { StyleSheet } from 'react-native';
import type { TimersStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import {
  Card,
  COLORS,
  Icon,
  PADDING,
  RowSeparator,
  ScreenContainer,
  SimpleHeader,
  Text,
  Touchable,
  type TouchableProps,
} from '../../../ui';
import { useReadOnlyModeAutomation } from '../../automations/status/useReadOnlyModeAutomation';
import type { TimersStackProps } from '../routes';
import { SPECIAL_DAYS, TIMERS } from '../shared/entryKinds';
import { useTimersConfigure } from './useTimersConfigure';

/**
 * `disabled` does two things: it goes to `Touchable` and it dims the whole row to an opacity of
 * 0.3. A row that leaves it out keeps full opacity.
 */
const Row = ({ icon, label, disabled, onPress }: { icon: string; label: string } & TouchableProps) => (
  <Touchable disabled={disabled} onPress={onPress} style={[styles.row, disabled && styles.dimmed]}>
    <Icon name={icon} size="big" color={COLORS.PRIMARY_DARK_BLUE_4} />
    <Text type="TEXT_L7" customStyle={styles.label}>
      {label}
    </Text>
    <Icon name="forward" color="black" />
  </Touchable>
);

export const TimersConfigure = ({ navigation, route }: TimersStackProps<TimersStackScreen.TIMERS_CONFIGURE>) => {
  const { t } = useTranslation();
  // Read-only mode disables only the clock row, the one that changes something on the automation.
  // The lists stay within reach because opening them only reads.
  const { isReadOnlyModeAutomation } = useReadOnlyModeAutomation();
  const { openList, askToSynchroniseClock } = useTimersConfigure(route.params.automationId);

  return (
    <ScreenContainer header={<SimpleHeader title={t('TIMER.CONFIGURE_TIMINGS')} onBackPress={navigation.goBack} />}>
      <Card style={styles.card}>
        <Row icon="timer" label={t('TIMER.TIMINGS')} onPress={() => openList(TIMERS)} />
        <RowSeparator />
        <Row icon="special-day" label={t('TIMER.SPECIAL_DAYS_CONFIGURATION')} onPress={() => openList(SPECIAL_DAYS)} />
        <RowSeparator />
        <Row
          icon="jetlag"
          label={t('TIMER.TIME_AND_DATE_SYNCHRONIZATION')}
          disabled={isReadOnlyModeAutomation}
          onPress={askToSynchroniseClock}
        />
      </Card>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  card: { margin: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 20 },
  label: { flex: 1 },
  dimmed: { opacity: 0.3 },
});
