/*
 * Puts a title and an optional subtitle above a carousel and holds the index of its current page.
 * The carousel reports a swipe or a pressed dot, and the stored index comes back to it as a prop.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { MARGIN, Text } from '../../../ui';
import { CustomCarousel, DotsIndicatorPosition } from './CustomCarousel';
import { SectionTitle } from './SectionTitle';

interface CarouselSectionProps<Item> extends ViewProps {
  title: string;
  subtitle?: string;
  data: Item[];
  renderItem: (item: Item) => ReactNode;
  /**
   * Without it, the carousel snaps by the width of the window.
   */
  itemWidth?: number;
  carouselStyle?: StyleProp<ViewStyle>;
}

/**
 * The constraint on `Item` also keeps the parser from reading the type parameter as a JSX tag.
 * `others` goes to the outer `View`, while `carouselStyle` reaches only the carousel.
 */
export const CarouselSection = <Item extends object>({
  title,
  subtitle,
  data,
  renderItem,
  itemWidth,
  carouselStyle,
  ...others
}: CarouselSectionProps<Item>) => {
  const [currentIndex, setCurrentIndex] = useState(0);

  return (
    <View {...others}>
      <SectionTitle>{title}</SectionTitle>
      {!!subtitle && <Text customStyle={styles.subtitle}>{subtitle}</Text>}
      <CustomCarousel
        data={data}
        renderItem={renderItem}
        currentIndex={currentIndex}
        onCurrentIndexChanged={setCurrentIndex}
        dotsIndicatorPosition={DotsIndicatorPosition.BOTTOM}
        itemWidth={itemWidth}
        style={carouselStyle}
      />
    </View>
  );
};

const styles = StyleSheet.create({ subtitle: { marginHorizontal: MARGIN.DEFAULT } });
