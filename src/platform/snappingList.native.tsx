/*
 * A horizontal list that rests at multiples of `interval` and reports where a swipe ended. A drag
 * sets a mark, and the end of the momentum reports only if the mark is set, then removes it.
 */
import { useImperativeHandle, useRef } from 'react';
import { ScrollView } from 'react-native';
import type { SnappingListProps } from './snappingList.types';

export const SnappingList = ({ ref, interval, inset = 0, onSwipeEnd, children }: SnappingListProps) => {
  const list = useRef<ScrollView>(null);
  // A ref, not state, since a change must not render the list again.
  const isSwiped = useRef(false);
  useImperativeHandle(ref, () => ({ scrollTo: (x) => list.current?.scrollTo({ x, animated: true }) }), []);

  return (
    <ScrollView
      ref={list}
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={interval}
      snapToAlignment="center"
      decelerationRate="fast"
      onScrollBeginDrag={() => {
        isSwiped.current = true;
      }}
      onMomentumScrollEnd={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        // This event also follows an animated `scrollTo`.
        if (!isSwiped.current) return;
        // Left set, it would make the next `scrollTo` count as a swipe.
        isSwiped.current = false;
        // One unit of tolerance for fractions: with a width of 400 and a content of 1600, an
        // offset of 1199.5 already counts as the end.
        const isAtEnd = contentOffset.x + layoutMeasurement.width >= contentSize.width - 1;
        onSwipeEnd({ offset: contentOffset.x, isAtEnd });
      }}
      style={{ marginHorizontal: inset, overflow: 'visible' }}
    >
      {children}
    </ScrollView>
  );
};
