/*
 * Shows the start and end of a time window as two select fields side by side, and opens an hours
 * picker in the bottom sheet when one is pressed. The window belongs to the caller: a pick is
 * reported through `onChange`, and the fields show it once the caller passes the new window back.
 */
import { StyleSheet, View } from 'react-native';
import { printSimpleTime } from '../../../domain/dates';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, Inputs, InputTypes, PADDING, Text, useBottomSheet } from '../../../ui';
import { HoursPickerUiDrawer } from '../../../ui/pickers';
import { isValidWindow, type TimeWindow } from './timeWindow';

interface TimeWindowFieldsProps {
  window: TimeWindow;
  isAllDay: boolean;
  onChange: (window: TimeWindow) => void;
}

/**
 * `name` doubles as the key into `TimeWindow`, so the same code serves both ends. `as const` keeps
 * the names as literal types, which the lookup `window[name]` needs.
 */
const ENDS = [
  { name: 'start', label: 'TIMER.FROM', title: 'TIMER.START_TIME' },
  { name: 'end', label: 'TIMER.AT', title: 'TIMER.END_TIME' },
] as const;

export const TimeWindowFields = ({ window, isAllDay, onChange }: TimeWindowFieldsProps) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  // All day switches the check off. Otherwise equal times are an error too: 08:00 to 08:00 fails,
  // 08:00 to 08:01 passes.
  const isError = !isAllDay && !isValidWindow(window);

  const pick = ({ name, title }: (typeof ENDS)[number]) =>
    open({
      title: t(title),
      content: (
        <HoursPickerUiDrawer
          hour={window[name].h}
          minute={window[name].m}
          useAMPM={false}
          onPress={(h, m) => {
            // Replaces one end and keeps the other as it was when the drawer opened. A window that
            // ends too early is reported as well, and the error text then appears under the
            // fields.
            onChange({ ...window, [name]: { h, m } });
            close();
          }}
        />
      ),
    });

  return (
    <>
      <View style={styles.fields}>
        {ENDS.map((end) => (
          <Inputs
            key={end.name}
            type={InputTypes.SELECT}
            placeholder={t(end.label)}
            value={printSimpleTime(window[end.name])}
            disabled={isAllDay}
            isError={isError}
            onPress={isAllDay ? undefined : () => pick(end)}
            styleContainer={styles.field}
          />
        ))}
      </View>
      {isError && (
        <Text type="TEXT_L11" customStyle={styles.error}>
          {t('TIMER.ERROR_STARTTIME_AFTER_ENDTIME')}
        </Text>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', gap: PADDING.DEFAULT },
  field: { flex: 1 },
  error: { color: COLORS.RED_DARK },
});
