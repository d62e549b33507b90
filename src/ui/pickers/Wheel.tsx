import WheelPicker, { type RenderItemContainerProps, useScrollContentOffset } from '@quidone/react-native-wheel-picker';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { Text } from '../texts/Text';

export const ROW_HEIGHT = 52;

type Item = { value: number; label: string };

interface RowProps extends Pick<RenderItemContainerProps<Item>, 'listRef' | 'item' | 'index'> {
  isChosen: boolean;
  onChoose: () => void;
}

const Row = ({ listRef, item, index, isChosen, onChoose }: RowProps) => {
  const offset = useScrollContentOffset();
  const opacity = useMemo(
    () =>
      offset.interpolate({
        inputRange: [-2, -1, 0, 1, 2].map((distance) => (index + distance) * ROW_HEIGHT),
        outputRange: [0.25, 0.5, 1, 0.5, 0.25],
        extrapolate: 'clamp',
      }),
    [offset, index],
  );

  // In a browser the list neither starts at its value nor snaps to a row.
  useEffect(() => {
    if (isChosen) listRef.current?.scrollToIndex({ index, animated: false });
  }, [isChosen, index, listRef]);

  const choose = () => {
    listRef.current?.scrollToIndex({ index, animated: false });
    // The wheel learns of this scrolling only later. If an earlier movement ended first, it would undo the choice.
    offset.setValue(index * ROW_HEIGHT);
    onChoose();
  };

  return (
    <Pressable role="radio" aria-checked={isChosen} onPress={choose}>
      <Animated.View style={[styles.row, { opacity }]}>
        <Text type="TEXT_H4">{item.label}</Text>
      </Animated.View>
    </Pressable>
  );
};

interface WheelProps {
  items: Item[];
  initialValue: number;
  /** Called for every row that passes the middle, so that the value is right even while the wheel is turning. */
  onChange: (value: number) => void;
  testID: string;
}

export const Wheel = ({ items, initialValue, onChange, testID }: WheelProps) => {
  const [restingAt, setRestingAt] = useState(initialValue);

  const renderRow = useCallback(
    ({ key, listRef, item, index }: RenderItemContainerProps<Item>) => (
      <Row
        key={key}
        listRef={listRef}
        item={item}
        index={index}
        isChosen={item.value === restingAt}
        onChoose={() => setRestingAt(item.value)}
      />
    ),
    [restingAt],
  );

  return (
    <WheelPicker
      testID={testID}
      data={items}
      value={restingAt}
      width={96}
      itemHeight={ROW_HEIGHT}
      visibleItemCount={5}
      renderOverlay={null}
      renderItemContainer={renderRow}
      onValueChanging={({ item }) => onChange(item.value)}
      onValueChanged={({ item }) => setRestingAt(item.value)}
      style={styles.wheel}
    />
  );
};

const styles = StyleSheet.create({
  wheel: { overflow: 'hidden' },
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
