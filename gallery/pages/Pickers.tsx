/*
 * Shows sliders, date and time pickers, chips and the delete drawer. One number feeds the active
 * sliders and one date feeds both pickers, and each is printed as text so that a change can be
 * seen. Pickers open in the bottom sheet; a choice goes through one shared function that stores it
 * and closes the sheet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ButtonText,
  Chip,
  COLORS,
  DeleteDrawer,
  IconWithSideIcon,
  PADDING,
  Slider,
  SliderAccordion,
  Text,
  useBottomSheet,
} from '../../src/ui';
import { DateUiPicker, HoursPickerUiDrawer } from '../../src/ui/pickers';
import { Section } from './Section';
import { nothing, SENTENCE } from './samples';

export const Pickers = () => {
  const { open, close } = useBottomSheet();
  // The first slider and the first accordion both write this number, so moving one moves the
  // other. The second slider has no handler and only follows.
  const [value, setValue] = useState(50);
  // Months count from zero in the Date constructor, so 2 is March: the start is 5 March 2025,
  // 18:30 local time.
  const [moment, setMoment] = useState(new Date(2025, 2, 5, 18, 30));

  // Ends both pickers. It expects a complete Date, because it replaces the stored one as a whole.
  const take = (picked: Date) => {
    setMoment(picked);
    close();
  };
  // The sheet gets the moment current at the press, so reopening it starts from the last choice.
  const pickDay = () => open({ title: 'Datum', content: <DateUiPicker date={moment} onPress={take} /> });
  // setHours changes its Date in place and returns a timestamp. The inner new Date is therefore a
  // copy that spares the state object, and the outer one turns the number back into a Date.
  // Picking 7 and 5 at the start gives 5 March 2025, 07:05; the day stays as it was.
  const pickTime = (useAMPM: boolean) =>
    open({
      title: 'Uhrzeit',
      content: (
        <HoursPickerUiDrawer
          hour={moment.getHours()}
          minute={moment.getMinutes()}
          useAMPM={useAMPM}
          onPress={(hour, minute) => take(new Date(new Date(moment).setHours(hour, minute)))}
        />
      ),
    });
  // All three handlers just close the sheet, so confirming deletes nothing here.
  const askToDelete = () =>
    open({
      content: (
        <DeleteDrawer
          title="Alle löschen"
          description={SENTENCE}
          buttonVariant="tertiary"
          onDeletePress={close}
          onCloseAction={close}
          onBackPress={close}
        />
      ),
    });

  return (
    <>
      <Section name="Slider">
        <Text testID="stored">{value}</Text>
        <Slider
          value={value}
          scale={0.5}
          step={5}
          maximumValue={100}
          disabled={false}
          customLabels={['0', '100']}
          trackMarks={[20, 40, 60, 80]}
          onValueChange={setValue}
        />
        <Slider value={value} maximumValue={200} isOnlySlider />
        <SliderAccordion
          title={SENTENCE}
          value={value}
          min={2}
          max={200}
          step={2}
          trackClickable={false}
          onValueChange={setValue}
        />
        <SliderAccordion title="Nicht verfügbar" value={3} min={1} max={5} step={1} disabled onValueChange={nothing} />
      </Section>
      <Section name="DateUiPicker, HoursPickerUiDrawer">
        <Text testID="moment">{moment.toLocaleString('de')}</Text>
        <ButtonText onPress={pickDay}>Tag</ButtonText>
        <ButtonText onPress={() => pickTime(false)}>24 Stunden</ButtonText>
        <ButtonText onPress={() => pickTime(true)}>12 Stunden</ButtonText>
      </Section>
      <Section name="Chip, IconWithSideIcon, DeleteDrawer">
        <View style={styles.row}>
          <Chip leftIcon={{ name: 'card' }}>12</Chip>
          <Chip variant="empty">0 Aktionen</Chip>
          <Chip updating>12</Chip>
          <IconWithSideIcon
            centerIcon={{ name: 'gateway-general', size: 'statusBig', color: 'black' }}
            bottomRightIcon={{ name: 'success-icon', color: 'white', backgroundColor: COLORS.GREEN_NORMAL }}
          />
        </View>
        <ButtonText onPress={askToDelete}>Löschen</ButtonText>
      </Section>
    </>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL } });
