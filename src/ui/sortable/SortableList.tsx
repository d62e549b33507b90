import { type ReactNode, useState } from 'react';
import { type PressableProps, type ScrollViewProps, type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable, { type SortableGridDragEndParams } from 'react-native-sortables';

// Not exported from `ui/index.ts`: the library behind it is large, and few screens sort.

const LONG_PRESS = 300;

/**
 * Longer than the row's own long press, which a browser notices 50 ms late: without a long press, dropping the row would
 * count as a press on it.
 */
const DRAG_DELAY = 400;

/** Props for the Touchable of a draggable row */
export type DragProps = { isDraggable?: boolean } & Pick<PressableProps, 'delayLongPress' | 'onLongPress'>;

const DRAGGABLE: DragProps = { isDraggable: true, delayLongPress: LONG_PRESS, onLongPress: () => {} };

interface SortableListProps<Item> extends Pick<ScrollViewProps, 'refreshControl'> {
  items: Item[];
  keyOf: (item: Item) => string;
  renderRow: (item: Item, drag: DragProps) => ReactNode;
  /** Shown above the rows; scrolls with them. */
  header?: ReactNode;
  rowGap?: number;
  rowsStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Called with the row's key when a drag starts, and with `undefined` when the row is dropped. */
  onHold?: (key?: string) => void;
  /** The list shows the new order until the returned promise settles, and then the order of `items` again. */
  onMove: (ordered: Item[], toIndex: number) => unknown;
}

/** A short list whose rows can be dragged into order after a long press. A row dragged to the edge scrolls the list. */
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
            dragActivationDelay={DRAG_DELAY}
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
