/*
 * Draws one special day as a card with its mode and date, and with its times if the mode is
 * custom. Pressing the card and pressing the edit button are separate actions: the first comes in
 * with the other touchable props, the second through `onEditPress`.
 */
import { StyleSheet, View } from 'react-native';
import type { SpecialDay } from '../../../domain/records/timers';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, COLORS, Icon, PADDING, Text, Touchable, type TouchableProps } from '../../../ui';
import { entryRowStyles } from '../shared/EntryList';
import { describeDateAndTime, describeMode } from './specialDayTexts';

interface SpacialDayItemProps extends TouchableProps {
  specialDay: SpecialDay;
  /**
   * Leaving it out removes the edit button together with the padding reserved for it.
   */
  onEditPress?: (position: number) => void;
}

/**
 * `style` is taken out of `others` so that it can be merged with the card's styles. It comes last
 * in the array and therefore wins over them.
 */
export const SpacialDayItem = ({ specialDay, onEditPress, style, ...others }: SpacialDayItemProps) => {
  const { t } = useTranslation();

  return (
    <View style={styles.row}>
      <Touchable {...others} style={[entryRowStyles.card, onEditPress && styles.besideButton, style]}>
        <Icon name="date" size="big" color="black" />
        <View style={entryRowStyles.texts}>
          <Text type="TEXT_B2">{describeMode(t, specialDay)}</Text>
          <Text customStyle={entryRowStyles.secondary}>
            {describeDateAndTime(t, specialDay, 'DATE_FORMAT.DATE_LONG_LOCALIZED_SHORT')}
          </Text>
        </View>
      </Touchable>
      {/* On top of the card, not inside it, where a screen reader would not reach the button */}
      {onEditPress && (
        <ButtonIcon
          iconName="edit"
          variant="secondary"
          backgroundColor={COLORS.WHITE}
          onPress={() => onEditPress(specialDay.Position ?? 0)}
          style={styles.edit}
        />
      )}
    </View>
  );
};

/**
 * The button is positioned absolutely and takes no room in the layout. `besideButton` keeps 64
 * free at the right, without which long texts would run beneath the button.
 */
const styles = StyleSheet.create({
  row: { justifyContent: 'center' },
  besideButton: { paddingRight: 64 },
  edit: { position: 'absolute', right: PADDING.DEFAULT },
});
