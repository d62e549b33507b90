import { type ReactNode, useState } from 'react';
import { type PressableProps, type ScrollViewProps, type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable, { type SortableGridDragEndParams } from 'react-native-sortables';

// Not in the kit's index: the library behind it is large, and few screens sort.

const LONG_PRESS = 300;

/** For the touchable of a row that can be dragged. With a long press of its own, it takes the drop for no press. */
export type DragProps = { isDraggable?: boolean } & Pick<PressableProps, 'delayLongPress' | 'onLongPress'>;

const DRAGGABLE: DragProps = { isDraggable: true, delayLongPress: LONG_PRESS, onLongPress: () => {} };

interface SortableListProps<Item> extends Pick<ScrollViewProps, 'refreshControl'> {
  items: Item[];
  keyOf: (item: Item) => string;
  renderRow: (item: Item, drag: DragProps) => ReactNode;
  /** Scrolls with the rows, and stays above them all. */
  header?: ReactNode;
  rowGap?: number;
  rowsStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** The key of the row that is held, and nothing once it is dropped */
  onHold?: (key?: string) => void;
  /** The new order shows until this has settled; then that of `items` again, whatever it is by then. */
  onMove: (ordered: Item[], toIndex: number) => unknown;
}

/** A short list whose rows are dragged into order after a long press. It scrolls, also with a row held at its edge. */
export const SortableList = <Item,>({
  items,
  keyOf,
  renderRow,
  header,
  rowGap = 0,
  rowsStyle,
  disabled = false,
  onHold,
  onMove,
  refreshControl,
}: SortableListProps<Item>) => {
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const [dropped, setDropped] = useState<Item[]>();

  const drop = async ({ data, fromIndex, toIndex }: SortableGridDragEndParams<Item>) => {
    onHold?.(undefined);
    if (fromIndex === toIndex) return;
    setDropped(data);
    await onMove(data, toIndex);
    setDropped(undefined);
  };

  return (
    <Animated.ScrollView ref={scroll} refreshControl={refreshControl}>
      {header}
      <View style={[{ rowGap }, rowsStyle]}>
        {disabled ? (
          items.map((item) => <View key={keyOf(item)}>{renderRow(item, {})}</View>)
        ) : (
          <Sortable.Grid
            data={dropped ?? items}
            keyExtractor={keyOf}
            renderItem={({ item }) => renderRow(item, DRAGGABLE)}
            rowGap={rowGap}
            onDragStart={({ key }) => onHold?.(key)}
            onDragEnd={drop}
            scrollableRef={scroll}
            dragActivationDelay={LONG_PRESS}
            enableActiveItemSnap={false}
            activeItemScale={1.02}
            inactiveItemOpacity={1}
            overDrag="none"
          />
        )}
      </View>
    </Animated.ScrollView>
  );
};
