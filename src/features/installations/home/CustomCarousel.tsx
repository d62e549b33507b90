import { Fragment, type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { SnappingList } from '../../../platform/snappingList';
import type { SnappingListHandle } from '../../../platform/snappingList.types';
import { PADDING, Text, type TextTypes } from '../../../ui';
import { DotsIndicator } from './DotsIndicator';

export enum DotsIndicatorPosition {
  TOP = 0,
  BOTTOM = 1,
}

interface CustomCarouselProps<Item> extends ViewProps {
  data: Item[];
  currentIndex?: number;
  onCurrentIndexChanged?: (index: number) => void;
  renderItem?: (item: Item, index: number) => ReactNode;
  hasDotsIndicator?: boolean;
  dotsIndicatorPosition?: DotsIndicatorPosition;
  /** The distance between two snap positions; defaults to the window's width. */
  itemWidth?: number;
  /** For the description of the default page, which shows without `renderItem` */
  descriptionTextType?: TextTypes;
}

/** Pages side by side, controlled by `currentIndex`: changing it scrolls, and a swipe only reports the new index. */
export const CustomCarousel = <Item extends { image?: ReactNode; description?: string }>({
  data,
  currentIndex = -1,
  onCurrentIndexChanged,
  renderItem,
  hasDotsIndicator = true,
  dotsIndicatorPosition = DotsIndicatorPosition.TOP,
  itemWidth,
  descriptionTextType = 'TEXT_H3',
  style,
  ...others
}: CustomCarouselProps<Item>) => {
  const window = useWindowDimensions();
  const list = useRef<SnappingListHandle>(null);
  const shownIndex = useRef(-1);
  const interval = itemWidth ?? window.width;

  useEffect(() => {
    if (currentIndex < 0 || currentIndex >= data.length || currentIndex === shownIndex.current) return;
    shownIndex.current = currentIndex;
    list.current?.scrollTo(currentIndex * interval);
  }, [currentIndex, data.length, interval]);

  const followSwipe = ({ offset, isAtEnd }: { offset: number; isAtEnd: boolean }) => {
    // On a wide phone the list ends before the last page reaches its snap position.
    const index = isAtEnd ? data.length - 1 : Math.round(offset / interval);
    if (index === currentIndex) return;
    shownIndex.current = index;
    onCurrentIndexChanged?.(index);
  };

  const drawPage = ({ image, description }: Item) => (
    <View style={[styles.page, { width: window.width }]}>
      {image}
      <Text type={descriptionTextType} numberOfLines={8} customStyle={styles.description}>
        {description}
      </Text>
    </View>
  );

  const dots = hasDotsIndicator && (
    <DotsIndicator
      howManyDots={data.length}
      currentDotIndex={currentIndex}
      onPressed={onCurrentIndexChanged}
      style={styles.dots}
    />
  );

  return (
    <View {...others} style={[styles.carousel, style]}>
      {dotsIndicatorPosition === DotsIndicatorPosition.TOP && dots}
      <SnappingList ref={list} interval={interval} inset={itemWidth && PADDING.DEFAULT} onSwipeEnd={followSwipe}>
        {data.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is identified by its position
          <Fragment key={index}>{(renderItem ?? drawPage)(item, index)}</Fragment>
        ))}
      </SnappingList>
      {dotsIndicatorPosition === DotsIndicatorPosition.BOTTOM && dots}
    </View>
  );
};

const styles = StyleSheet.create({
  carousel: { gap: PADDING.SMALL },
  dots: { marginLeft: PADDING.DEFAULT },
  page: { alignItems: 'center', justifyContent: 'center' },
  description: { textAlign: 'center' },
});
