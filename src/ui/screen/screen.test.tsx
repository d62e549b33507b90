/*
 * Renders SimpleHeader and ScreenContainer with fixed safe-area metrics and checks their actions,
 * paddings and scrolling. Nothing is laid out in a test, so sizes are reported by hand through the
 * layout and content-size handlers, and the components react as they would on a phone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ScreenContainer } from './ScreenContainer';
import { SimpleHeader } from './SimpleHeader';

/**
 * The bottom inset is 0, so any padding below the body comes from the floating button alone.
 */
const phone = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 50, right: 0, bottom: 0, left: 0 } };
const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={phone}>{children}</SafeAreaProvider>
);

const onPress = jest.fn();
beforeEach(() => onPress.mockClear());

test.each([
  { label: 'its own action', rightItems: { text: 'Skip', onRightButtonPress: onPress } },
  { label: "the header's action", rightItems: { text: 'Skip' }, onRightButtonPress: onPress },
])('a right item of a header runs $label', ({ label: _label, ...props }) => {
  // The label serves only the test's name and was taken out of the props.
  render(<SimpleHeader {...props} />, { wrapper });
  fireEvent.press(screen.getByText('Skip'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

// Alone, the header pads by 50 + 34 = 84. Framed, the container's box around it holds the 50,
// which leaves 34.
test('the space for the notch is added once: by the screen, or by a header outside a screen container', () => {
  render(<SimpleHeader testID="alone" />, { wrapper });
  expect(screen.getByTestId('alone')).toHaveStyle({ paddingTop: 84 });
  render(<ScreenContainer header={<SimpleHeader testID="framed" />} />, { wrapper });
  expect(screen.getByTestId('framed')).toHaveStyle({ paddingTop: 34 });
});

test('growing content scrolls to its end only if that is enabled and the keyboard is hidden', () => {
  const scrollToEnd = jest.spyOn(ScrollView.prototype, 'scrollToEnd').mockImplementation(() => {});
  // Each height is reported in its own act, as a separate change of size.
  const grow = (...heights: number[]) => {
    const list = screen.UNSAFE_getByType(ScrollView);
    for (const height of heights) act(() => list.props.onContentSizeChange?.(360, height));
  };

  render(<ScreenContainer />, { wrapper });
  grow(100, 200);
  expect(scrollToEnd).not.toHaveBeenCalled();

  // A new container has no recorded height, so the 100 below is its first report and can't count
  // as growth.
  render(<ScreenContainer disableScrollToEndOnSizeChange={false} />, { wrapper });
  grow(100, 90);
  expect(scrollToEnd).not.toHaveBeenCalled();
  // Growth is measured from the last height, 90, not from the highest one.
  grow(200);
  expect(scrollToEnd).toHaveBeenCalledTimes(1);
  // Applies to a single call, so it must come right before the growth it is meant for.
  jest.mocked(KeyboardController.isVisible).mockReturnValueOnce(true);
  grow(300);
  expect(scrollToEnd).toHaveBeenCalledTimes(1);
});

test('content behind a floating button can be scrolled clear of it', () => {
  render(<ScreenContainer stickyFooter={<View testID="button" />} />, { wrapper });
  const paddingBelow = () => screen.UNSAFE_getByType(ScrollView).props.contentContainerStyle;
  // Before any layout the footer's height is unknown, and the body gets no extra space.
  expect(paddingBelow()).toContainEqual({ paddingBottom: 0 });
  // The button has no layout handler, so the event goes up to the container's measuring view.
  // Height 0 marks the footer as floating, and the padding becomes 0 + 84.
  fireEvent(screen.getByTestId('button'), 'layout', { nativeEvent: { layout: { height: 0 } } });
  expect(paddingBelow()).toContainEqual({ paddingBottom: 84 });
});
