import { addYears } from 'date-fns/addYears';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { printSimpleTime } from '../../../domain/dates';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonFooter,
  ButtonText,
  DrawerScroll,
  Inputs,
  InputTypes,
  PADDING,
  TabBar,
  useBottomSheet,
} from '../../../ui';
import { Calendar } from '../../../ui/pickers/Calendar';
import { TimeWheels } from '../../../ui/pickers/TimeWheels';

export enum DatePickerTypes {
  DATETIME = 'datetime',
  DATE = 'date',
  TIME = 'time',
}

const TITLES = {
  [DatePickerTypes.DATETIME]: 'GLOBAL.SELECT_DATE_TIME',
  [DatePickerTypes.DATE]: 'GLOBAL.SELECT_DATE',
  [DatePickerTypes.TIME]: 'GLOBAL.SELECT_TIME',
} as const;

interface PickerProps {
  type: DatePickerTypes;
  date: Date;
  minimumDate: Date;
  maximumDate: Date;
  onConfirm: (date: Date) => void;
}

/** A small phone has no room for both the calendar and the time wheels, so each has a tab, which shows the choice. */
const Picker = ({ type, date, minimumDate, maximumDate, onConfirm }: PickerProps) => {
  const { t } = useTranslation();
  const { close } = useBottomSheet();
  const [turned, setTurned] = useState(date);
  const [showsTime, setShowsTime] = useState(type === DatePickerTypes.TIME);
  // The time wheels do not respect the minimum and maximum date.
  const chosen = new Date(Math.min(Math.max(turned.getTime(), minimumDate.getTime()), maximumDate.getTime()));

  const setTime = ({ hour, minute }: { hour: number; minute: number }) =>
    setTurned(new Date(chosen.getFullYear(), chosen.getMonth(), chosen.getDate(), hour, minute));

  const confirm = () => {
    close();
    onConfirm(chosen);
  };

  return (
    <>
      <DrawerScroll>
        <View style={styles.picker}>
          {type === DatePickerTypes.DATETIME && (
            <TabBar
              tabs={[
                t('DATE_FORMAT.DATE_INPUT', { date: chosen }),
                printSimpleTime({ h: chosen.getHours(), m: chosen.getMinutes() }),
              ]}
              selected={Number(showsTime)}
              onTabPress={(tab) => setShowsTime(tab === 1)}
            />
          )}
          <View style={styles.control}>
            {showsTime ? (
              <TimeWheels hour={chosen.getHours()} minute={chosen.getMinutes()} useAMPM={false} onChange={setTime} />
            ) : (
              <Calendar date={chosen} minimumDate={minimumDate} maximumDate={maximumDate} onChange={setTurned} />
            )}
          </View>
        </View>
      </DrawerScroll>
      <ButtonFooter link={{ text: t('GLOBAL.CANCEL'), onPress: close }}>
        <ButtonText onPress={confirm}>{t('GLOBAL.CONFIRM')}</ButtonText>
      </ButtonFooter>
    </>
  );
};

interface DatepickerProps extends Partial<Omit<PickerProps, 'onConfirm'>>, Pick<PickerProps, 'onConfirm'> {
  /** The label */
  placeholder: string;
}

/** A controlled field for a date, a time or both: the caller has to pass the confirmed value back as `date`. */
export const Datepicker = ({
  placeholder,
  type = DatePickerTypes.DATE,
  date = new Date(),
  minimumDate = new Date(),
  maximumDate = addYears(new Date(), 5),
  onConfirm,
}: DatepickerProps) => {
  const { t } = useTranslation();
  const { open } = useBottomSheet();

  const openPicker = () =>
    open({
      title: t(TITLES[type]),
      content: (
        <Picker type={type} date={date} minimumDate={minimumDate} maximumDate={maximumDate} onConfirm={onConfirm} />
      ),
    });

  return (
    <Inputs
      type={InputTypes.SELECT}
      placeholder={placeholder}
      value={t('DATE_FORMAT.DATE_TIME', { date })}
      iconRight="date"
      onPress={openPicker}
    />
  );
};

const styles = StyleSheet.create({
  picker: { gap: PADDING.SMALL, paddingHorizontal: PADDING.DEFAULT },
  // As high as the calendar, so that the tabs do not move when the wheels replace it.
  control: { minHeight: 360, justifyContent: 'center' },
});
