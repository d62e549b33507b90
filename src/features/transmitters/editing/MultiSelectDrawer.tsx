import { useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getBitAtBitValue, resetBitAtBitValue, setBitAtBitValue } from '../../../domain/bits';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, type ButtonTextProps, ListItem, MARGIN } from '../../../ui';

interface MultiSelectDrawerProps {
  /** `value` is the bit, or the bits, that an entry sets. */
  dataSource: { id: number; value: number; description: string }[];
  /** The bitmask; a negative value counts as no bits set. */
  initialValue: number;
  /** Without it there is no confirm button. */
  button?: Partial<ButtonTextProps>;
  onButtonPress?: (value: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** A list in the bottom sheet that sets the bits of a bitmask. Bits without an entry stay as they are. */
export const MultiSelectDrawer = ({
  dataSource,
  initialValue,
  button,
  onButtonPress,
  style,
}: MultiSelectDrawerProps) => {
  const { t } = useTranslation();
  const [value, setValue] = useState(Math.max(initialValue, 0));
  const [selectedIds, setSelectedIds] = useState(() =>
    dataSource.filter((entry) => getBitAtBitValue(value, entry.value)).map(({ id }) => id),
  );

  const toggle = (id: number) => {
    const ids = selectedIds.includes(id) ? selectedIds.filter((other) => other !== id) : [...selectedIds, id];
    setSelectedIds(ids);
    setValue(
      dataSource.reduce(
        (bits, entry) => (ids.includes(entry.id) ? setBitAtBitValue : resetBitAtBitValue)(bits, entry.value),
        value,
      ),
    );
  };

  return (
    <View style={[styles.flexible, style]}>
      <ScrollView style={styles.flexible} contentContainerStyle={styles.rows}>
        {dataSource.map(({ id, description }) => (
          <ListItem
            key={id}
            type="checkbox"
            text={description}
            selected={selectedIds.includes(id)}
            onPress={() => toggle(id)}
          />
        ))}
      </ScrollView>
      {button && (
        <ButtonText
          disabled={value === initialValue}
          onPress={() => onButtonPress?.(value)}
          style={styles.button}
          {...button}
        >
          {t('GLOBAL.CHOOSE')}
        </ButtonText>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  flexible: { flexGrow: 1, flexShrink: 1 },
  rows: { gap: MARGIN.SMALL, paddingHorizontal: MARGIN.DEFAULT },
  button: { marginTop: 10, marginHorizontal: MARGIN.DEFAULT },
});
