/*
 * Splits a list row into a memoised `Row` that draws it and a thin wrapper that gives it a press
 * handler of constant identity. A parent can therefore pass a new inline `onPress` on each render
 * without redrawing the row, and a tap still reaches the newest one.
 */
import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Chip,
  type ChipVariant,
  COLORS,
  Icon,
  MARGIN,
  Text,
  Touchable,
  type TouchableProps,
  useLatest,
} from '../../../ui';

interface ItemWithChipProps extends Omit<TouchableProps, 'children'> {
  onPress?: () => void;
  title?: string;
  titleLines?: number;
  description?: string;
  chip?: string;
  variantChip?: ChipVariant;
}

/**
 * `memo` compares the props shallowly, so a `style` object created anew on each render would still
 * redraw the row.
 */
const Row = memo(({ title, titleLines, description, chip, variantChip, style, ...others }: ItemWithChipProps) => (
  <Touchable {...others} style={[styles.row, style]}>
    <View style={styles.texts}>
      {!!title && (
        <Text type="TEXT_B2" numberOfLines={titleLines}>
          {title}
        </Text>
      )}
      {!!description && (
        <Text type="TEXT_L11" customStyle={styles.description}>
          {description}
        </Text>
      )}
    </View>
    {!!chip && (
      <Chip variant={variantChip} textType="TEXT_L10">
        {chip}
      </Chip>
    )}
    <Icon name="forward" size="big" color="black" />
  </Touchable>
));
Row.displayName = 'ItemWithChip';

/** A row of a list that opens its record. It does not re-render when only `onPress` has changed. */
export const ItemWithChip = ({ onPress, ...row }: ItemWithChipProps) => {
  const latest = useLatest(onPress);
  // The handler is looked up at the tap, so the empty dependency list does not leave an outdated
  // one behind. Listing `onPress` there would change the prop and defeat the memo.
  return <Row {...row} onPress={useCallback(() => latest.current?.(), [])} />;
};

const styles = StyleSheet.create({
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL, paddingVertical: 12 },
  texts: { flex: 1 },
  description: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});
