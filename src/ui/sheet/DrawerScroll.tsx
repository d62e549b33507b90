import { createContext, useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, type ScrollViewProps, StyleSheet, TextInput, View } from 'react-native';
import { IS_IOS } from '../../platform/phone';
import { PADDING } from '../theme';

/** True inside the bottom sheet, which keeps its content clear of the keyboard and of the phone's bars. */
export const InsideSheetContext = createContext(false);

/** Scrolls a drawer's content that is higher than the sheet can be. */
export const DrawerScroll = ({ style, contentContainerStyle, children, ...others }: ScrollViewProps) => {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);

  // The keyboard shrinks the sheet and can hide the focused field. Android scrolls to this field by itself.
  const showFocusedField = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!content.current) return;
    TextInput.State.currentlyFocusedInput()?.measureLayout(content.current, (_left, top, _width, height) => {
      const hidden = top + height + PADDING.DEFAULT - nativeEvent.layout.height;
      if (hidden > 0) scroll.current?.scrollTo({ y: hidden, animated: false });
    });
  };

  return (
    <ScrollView
      bounces={false}
      overScrollMode="never"
      keyboardShouldPersistTaps="handled"
      onLayout={IS_IOS ? showFocusedField : undefined}
      {...others}
      ref={scroll}
      style={[styles.scroll, style]}
    >
      {/* The children's own parent has `contentContainerStyle`, so that its `gap` and `alignItems` work. */}
      <View ref={content} style={[styles.content, contentContainerStyle]}>
        {children}
      </View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { flexGrow: 1 },
});
