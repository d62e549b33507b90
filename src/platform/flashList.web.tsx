import { type FlashListProps, type FlashListRef, FlashList as PlainList } from '@shopify/flash-list';
import { type Ref, useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

export type { FlashListProps, FlashListRef };

/**
 * A browser reports a row's size late, to the `onLayout` that the row had when it was measured. If a search has
 * shortened the list meanwhile, FlashList throws for the row's old index. So this cell always calls the latest
 * `onLayout`.
 */
const Cell = ({ onLayout, ...others }: ViewProps) => {
  const handler = useRef(onLayout);
  useLayoutEffect(() => {
    handler.current = onLayout;
  });
  return <View {...others} onLayout={(event) => handler.current?.(event)} />;
};

export const FlashList = <Item,>(props: FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> }) => (
  <PlainList CellRendererComponent={Cell} {...props} />
);
