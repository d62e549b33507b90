import type { ReactNode, Ref } from 'react';

export interface SnappingListHandle {
  scrollTo: (offset: number) => void;
}

export interface SnappingListProps {
  ref?: Ref<SnappingListHandle>;
  /** The distance between the places where a swipe comes to rest */
  interval: number;
  /** Free space on both sides of the pages at rest; while they move they run through it. */
  inset?: number;
  /** Only for the user's own swipes, not for `scrollTo` */
  onSwipeEnd: (rest: { offset: number; isAtEnd: boolean }) => void;
  children?: ReactNode;
}
