import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MARGIN } from '../theme';

interface GridProps<Element> {
  dataSource?: Element[];
  renderItem?: (element: Element) => ReactNode;
  numColumns?: number;
  verticalSpacing?: number;
  horizontalSpacing?: number;
  style?: StyleProp<ViewStyle>;
}

/** A short list in columns; every cell is as high as the highest one. */
export const Grid = <Element,>({
  dataSource = [],
  renderItem,
  numColumns = 2,
  verticalSpacing = MARGIN.SMALL,
  horizontalSpacing = MARGIN.SMALL,
  style,
}: GridProps<Element>) => {
  const [cellHeight, setCellHeight] = useState(0);
  const rowStarts = dataSource.map((_element, position) => position).filter((position) => position % numColumns === 0);

  const cellAt = (position: number) => (
    <View
      key={position}
      // Not a fixed height: a text that grows later must still be able to raise all cells.
      style={[styles.cell, { minHeight: cellHeight }]}
      onLayout={({ nativeEvent }) => setCellHeight((highest) => Math.max(highest, nativeEvent.layout.height))}
    >
      {position < dataSource.length && renderItem?.(dataSource[position])}
    </View>
  );

  return (
    <View style={[styles.grid, { gap: verticalSpacing }, style]}>
      {rowStarts.map((start) => (
        <View key={start} style={[styles.row, { gap: horizontalSpacing }]}>
          {Array.from({ length: numColumns }, (_cell, column) => cellAt(start + column))}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  grid: { width: '100%' },
  row: { flexDirection: 'row' },
  // `row` stretches the content to the cell's whole height.
  cell: { flex: 1, flexDirection: 'row' },
});
