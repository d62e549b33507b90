import { type FlashListProps, type FlashListRef, FlashList as PlainList } from '@shopify/flash-list';
import { type Ref, useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';

export type { FlashListProps, FlashListRef };

/**
 * A browser reports a row's size late. If a search has shortened the list meanwhile, FlashList's `onLayout` throws,
 * because the list has no item at the row's index any more. This row drops the late report.
 */
const Cell = ({ onLayout, ...others }: ViewProps) => {
  const handler = useRef(onLayout);
  useLayoutEffect(() => {
    handler.current = onLayout;
  });

  const reportLayout = (event: LayoutChangeEvent) => {
    try {
      handler.current?.(event);
    } catch (failure) {
      if (!String(failure).includes('index out of bounds')) throw failure;
    }
  };
  return <View {...others} onLayout={reportLayout} />;
};

export const FlashList = <Item,>(props: FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> }) => (
  <PlainList CellRendererComponent={Cell} {...props} />
);
