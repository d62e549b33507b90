/*
 * Tests the carousel inside a small parent that stores the index, as a real caller would.
 * Scrolling is played by firing the events of the `ScrollView`, and the scrolls that the carousel
 * asks for are read from its mocked `scrollTo`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { CustomCarousel } from './CustomCarousel';

const PAGES = ['A', 'B', 'C', 'D'].map((description) => ({ description }));
const LIST_WIDTH = 328;
/**
 * The list can scroll no further than 864 - 328 = 536, short of the last page's snap position at 3
 * * 200 = 600.
 */
const CONTENT_WIDTH = 864;

const onChanged = jest.fn();

const Carousel = ({ initialIndex }: { initialIndex?: number }) => {
  const [index, setIndex] = useState(initialIndex);
  const change = (next: number) => {
    onChanged(next);
    setIndex(next);
  };
  return <CustomCarousel data={PAGES} itemWidth={200} currentIndex={index} onCurrentIndexChanged={change} />;
};

const open = (initialIndex?: number) => {
  onChanged.mockClear();
  render(<Carousel initialIndex={initialIndex} />);
  const list = screen.UNSAFE_getByType(ScrollView);
  const { scrollTo } = list.instance;

  // Without a preceding drag, this is the end of a scroll that the carousel itself started;
  // `swipeTo` adds the drag.
  const comeToRest = (x: number) =>
    fireEvent(list, 'momentumScrollEnd', {
      nativeEvent: {
        contentOffset: { x },
        contentSize: { width: CONTENT_WIDTH },
        layoutMeasurement: { width: LIST_WIDTH },
      },
    });

  return {
    comeToRest,
    swipeTo: (offset: number) => {
      fireEvent(list, 'scrollBeginDrag');
      comeToRest(offset);
    },
    /** The offsets scrolled to since the last call */
    scrolledTo: () => {
      // Reading also clears the calls, so the first reading after `open` holds the initial scroll.
      const offsets = scrollTo.mock.calls.map(([{ x }]: [{ x: number }]) => x);
      scrollTo.mockClear();
      return offsets;
    },
  };
};

const currentDot = () => screen.getByRole('button', { selected: true }).props.accessibilityLabel;

test('a swipe reports the page on which it ends and does not scroll the list again', () => {
  const { swipeTo, scrolledTo } = open(0);
  expect(scrolledTo()).toEqual([0]);

  // With pages of 200, 99 still rounds to page 0 and reports nothing, 120 gives 1, 290 stays on 1,
  // 320 gives 2, and 536 is the end of the list, so 3.
  for (const offset of [99, 120, 290, 320, CONTENT_WIDTH - LIST_WIDTH]) swipeTo(offset);
  expect(onChanged.mock.calls.flat()).toEqual([1, 2, 3]);
  expect(scrolledTo()).toEqual([]);
});

test('a press on a dot scrolls to its page and selects it, even if the list stops short of it', () => {
  const { swipeTo, comeToRest, scrolledTo } = open(2);
  expect(scrolledTo()).toEqual([400]);

  fireEvent.press(screen.getByLabelText('4 / 4'));
  expect(scrolledTo()).toEqual([600]);
  // 450 / 200 would round to page 2, but no drag came before, so the pressed dot must stay
  // selected.
  comeToRest(450);
  expect(currentDot()).toBe('4 / 4');

  swipeTo(0);
  fireEvent.press(screen.getByLabelText('4 / 4'));
  // A single 600 shows that the swipe to 0 was recorded as already shown; otherwise a scroll to 0
  // would come first.
  expect(scrolledTo()).toEqual([600]);
});

// -1 lies before the first page, 4 equals the number of pages, and undefined falls back to -1.
test.each([-1, 4, undefined])('the list does not scroll to the page %s, which does not exist', (index) => {
  expect(open(index).scrolledTo()).toEqual([]);
});
