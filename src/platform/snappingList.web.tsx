/*
 * The browser's list leaves the snapping to CSS: each child is wrapped in an element that snaps to
 * the centre, so the children's own widths set the rest positions and `interval` is not read.
 * Touch, a pressed pointer and the wheel mark a scroll as the user's, and the end of the scroll
 * reports only a marked one.
 */
import { Children, useImperativeHandle, useRef } from 'react';
import type { SnappingListProps } from './snappingList.types';

/** In a browser, React Native's ScrollView neither snaps nor reports when it has come to rest. */
export const SnappingList = ({ ref, inset = 0, onSwipeEnd, children }: SnappingListProps) => {
  const list = useRef<HTMLDivElement>(null);
  const isSwiped = useRef(false);
  useImperativeHandle(ref, () => ({ scrollTo: (left) => list.current?.scrollTo({ left, behavior: 'smooth' }) }), []);

  // Several kinds of input lead here because a browser has no single event for the start of a
  // user's scroll.
  const markSwiped = () => {
    isSwiped.current = true;
  };

  return (
    <div
      ref={list}
      onTouchMove={markSwiped}
      onPointerMove={({ buttons }) => buttons && markSwiped()}
      onWheel={markSwiped}
      onScrollEnd={({ currentTarget: { scrollLeft, clientWidth, scrollWidth } }) => {
        // A smooth `scrollTo` ends with the same event but sets no mark, so it stops here.
        if (!isSwiped.current) return;
        isSwiped.current = false;
        // `scrollLeft` may be a fraction while the two widths are whole numbers, so the last page
        // can rest slightly short of the sum; hence the one pixel of tolerance.
        onSwipeEnd({ offset: scrollLeft, isAtEnd: scrollLeft + clientWidth >= scrollWidth - 1 });
      }}
      style={{
        display: 'flex',
        flex: 1,
        minHeight: 0,
        paddingInline: inset,
        overflowX: 'auto',
        scrollSnapType: 'x mandatory',
        scrollbarWidth: 'none',
      }}
    >
      {Children.map(children, (child) => (
        <div style={{ display: 'flex', flexShrink: 0, scrollSnapAlign: 'center' }}>{child}</div>
      ))}
    </div>
  );
};
