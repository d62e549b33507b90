import { type ReactNode, useState } from 'react';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable, { type SortableGridDragEndParams } from 'react-native-sortables';
import { useTranslation } from '../../i18n/i18n';
import { Icon } from '../icons';
import { COLORS } from '../theme';

// Not in the kit's index: the library behind it is large, and few screens sort.

interface SortableListProps<Item> extends Pick<ScrollViewProps, 'refreshControl' | 'contentContainerStyle'> {
  items: Item[];
  keyOf: (item: Item) => string;
  /** A handle is laid over each row, left of where a chevron would stand. */
  renderRow: (item: Item) => ReactNode;
  /** Scrolls with the rows, and stays above them all. */
  header?: ReactNode;
  disabled?: boolean;
  /** The order of the drag shows until this has settled; then that of `items` again, whatever it is by then. */
  onMove: (item: Item, toIndex: number) => Promise<unknown>;
}

/** A short list whose rows are put in order by dragging. It scrolls by itself, also while a row is held at its edge. */
export const SortableList = <Item,>({
  items,
  keyOf,
  renderRow,
  header,
  disabled = false,
  onMove,
  ...scrollProps
}: SortableListProps<Item>) => {
  const { t } = useTranslation();
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const [dragged, setDragged] = useState<Item[]>();

  const drop = async ({ data, fromIndex, toIndex }: SortableGridDragEndParams<Item>) => {
    if (fromIndex === toIndex) return;
    setDragged(data);
    await onMove(data[toIndex], toIndex);
    setDragged(undefined);
  };

  const rowWithHandle = ({ item }: { item: Item }) => (
    <View style={styles.row}>
      {renderRow(item)}
      <Sortable.Handle style={styles.handle}>
        <View testID="drag-handle" accessible accessibilityLabel={t('GLOBAL.DRAG_TO_REORDER')} style={styles.grip}>
          <Icon name="drag-handle" size="big" color="gray" />
        </View>
      </Sortable.Handle>
    </View>
  );

  return (
    <Animated.ScrollView ref={scroll} {...scrollProps}>
      {header}
      {disabled ? (
        items.map((item) => <View key={keyOf(item)}>{renderRow(item)}</View>)
      ) : (
        <Sortable.Grid
          data={dragged ?? items}
          keyExtractor={keyOf}
          renderItem={rowWithHandle}
          onDragEnd={drop}
          scrollableRef={scroll}
          customHandle
          dragActivationDelay={0}
          // The drag begins a frame after the touch, and a quick finger has moved by then.
          dragActivationFailOffset={40}
          enableActiveItemSnap={false}
          activeItemScale={1.02}
          overDrag="none"
        />
      )}
    </Animated.ScrollView>
  );
};

const styles = StyleSheet.create({
  row: { backgroundColor: COLORS.WHITE },
  handle: { position: 'absolute', top: 0, bottom: 0, right: 48, width: 48 },
  grip: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
