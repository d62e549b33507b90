import type { ReactNode, Ref } from 'react';

export interface SnappingListHandle {
  scrollTo: (offset: number) => void;
}

export interface SnappingListProps {
  ref?: Ref<SnappingListHandle>;
  /** The distance between two snap positions. */
  interval: number;
  /** Free space on both sides of a page at rest. Moving pages pass through it. */
  inset?: number;
  /** Called only after the user's own swipes, not after `scrollTo`. */
  onSwipeEnd: (rest: { offset: number; isAtEnd: boolean }) => void;
  children?: ReactNode;
}
