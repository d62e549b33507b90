/*
 * Draws the word for "or" between two thin lines, with a card below that calls `onPress` when
 * tapped.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import { COLORS, ItemCard, MARGIN, Text } from '../../../ui';

interface OrAddNewProps {
  text: string;
  onPress: () => void;
  isOrInLowerCase?: boolean;
}

/** Offers to add a new record, below the list and the button that choose an existing one. */
export const OrAddNew = ({ text, onPress, isOrInLowerCase }: OrAddNewProps) => {
  const { t } = useTranslation();

  // The fragment adds no view of its own, so the divider and the card are laid out directly by the
  // parent.
  return (
    <>
      <View style={styles.or}>
        <View style={styles.rule} />
        <Text>{isOrInLowerCase ? t('GLOBAL.OR').toLowerCase() : t('GLOBAL.OR')}</Text>
        <View style={styles.rule} />
      </View>
      <ItemCard onPress={() => onPress()}>
        <Text type="TEXT_L4" customStyle={styles.label}>
          {text}
        </Text>
      </ItemCard>
    </>
  );
};

/**
 * Both lines have `flex: 1` and share the remaining width equally, which keeps the word centred in
 * any language.
 */
const styles = StyleSheet.create({
  or: { flexDirection: 'row', alignItems: 'center', gap: MARGIN.DEFAULT, marginVertical: MARGIN.SMALL },
  rule: { flex: 1, height: 1, backgroundColor: COLORS.SEPARATOR },
  label: { textAlign: 'center' },
});
