/*
 * Divides the space of a screen between header, body, footer, phone bars and keyboard. The frame
 * applies the top and bottom insets itself and hides them from its content through WithoutInsets,
 * so that nothing inside adds them again. The footer is laid out first; its measured height then
 * goes into state, and the next render uses it to tell a normal footer from a floating one and to
 * keep a focused input above it. The body is fixed, a drawer's scroll view or a keyboard-aware
 * scroll view, and only the last one supports refreshing and scrolling to the end.
 */
import { type ReactElement, type ReactNode, useContext, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type RefreshControlProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { type Edge, useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  KeyboardController,
  KeyboardStickyView,
} from '../../platform/keyboard';
import { DrawerScroll, InsideSheetContext } from '../sheet/DrawerScroll';
import { COLORS, DEFAULT_BOTTOM_MARGIN_NO_SAFEAREA, FLOATING_BUTTON_SPACE, PADDING } from '../theme';
import { WithoutInsets } from './WithoutInsets';

interface ScreenContainerProps extends ViewProps {
  header?: ReactNode;
  /**
   * Any truthy node counts as a footer, even a fragment with nothing in it.
   */
  stickyFooter?: ReactNode;
  stickyFooterStyle?: StyleProp<ViewStyle>;
  /** Places the footer below the body, even if it holds a floating button. */
  stickyFooterNotInScrollable?: boolean;
  disableScroll?: boolean;
  needKeyboardAvoiding?: boolean;
  /** Gives the header and the status bar the brand's blue background. */
  darkTheme?: boolean;
  /**
   * Used, like onScroll, only by the screen's own scroll view, not in a drawer or with
   * disableScroll. Its presence also turns on bouncing.
   */
  refreshControl?: ReactElement<RefreshControlProps>;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  disableScrollToEndOnSizeChange?: boolean;
}

/**
 * Declared outside the component because WithoutInsets memoises on this array: a new one on each
 * render would re-render everything that reads the insets.
 */
const OWN_EDGES: Edge[] = ['top', 'bottom'];
const FOOTER_GAP = PADDING.SMALL;

/**
 * The frame of a screen: a header, a body that scrolls, and a footer that stays. The body has no margins of its own.
 * Inside a drawer the frame is as high as its content.
 */
export const ScreenContainer = ({
  header,
  stickyFooter,
  stickyFooterStyle,
  stickyFooterNotInScrollable = false,
  disableScroll = false,
  needKeyboardAvoiding = true,
  darkTheme = false,
  refreshControl,
  onScroll,
  disableScrollToEndOnSizeChange = true,
  style,
  children,
  ...others
}: ScreenContainerProps) => {
  // Read outside WithoutInsets, so these are still the real insets, while the header and children
  // see 0 at the top and bottom.
  const insets = useSafeAreaInsets();
  const isInDrawer = useContext(InsideSheetContext);
  // BottomDrawer already pads itself above the keyboard. Avoiding it here too would move the
  // content twice.
  const avoidsKeyboard = needKeyboardAvoiding && !isInDrawer;
  // Undefined until the first layout, which differs from 0: an unmeasured footer is treated as a
  // normal one.
  const [footerHeight, setFooterHeight] = useState<number>();
  // Stays null with a fixed body or in a drawer, hence the optional call when scrolling.
  const scroll = useRef<KeyboardAwareScrollViewRef>(null);
  const contentHeight = useRef<number>(undefined);

  const hasFooter = !!stickyFooter;
  // Distance from the footer's content to the bottom edge. The footer's own padding supplies
  // FOOTER_GAP of it, so the margin is only the rest.
  const spaceBelowFooter = insets.bottom || DEFAULT_BOTTOM_MARGIN_NO_SAFEAREA;
  // A footer without height contains an absolutely positioned button, which floats over the body.
  const isFloating = hasFooter && footerHeight === 0 && !stickyFooterNotInScrollable;
  // A normal footer already keeps clear of the bottom bar, so the body needs no padding. With no
  // footer, or a floating one, the body pads itself by the inset.
  const paddingBottom = hasFooter && !isFloating ? 0 : insets.bottom;

  // The first height is only recorded, since there is nothing to compare it with. Heights of 100,
  // 90 and 200 scroll once, at 200. The height is stored even when scrolling is off or the
  // keyboard is visible, so the next comparison uses the latest value.
  const scrollToEndOnGrowth = (_width: number, height: number) => {
    const hasGrown = contentHeight.current !== undefined && height > contentHeight.current;
    contentHeight.current = height;
    if (hasGrown && !disableScrollToEndOnSizeChange && !KeyboardController.isVisible())
      scroll.current?.scrollToEnd({ animated: true });
  };

  // The measured view lies inside the padded one. Measuring the outer view would include the
  // padding, and the height of a floating button's footer would never be 0.
  const footer = hasFooter && (
    <View style={[styles.footer, { marginBottom: spaceBelowFooter - FOOTER_GAP }, isFloating && styles.floating]}>
      <View style={styles.untouchable} onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}>
        <View style={[styles.untouchable, stickyFooterStyle]}>{stickyFooter}</View>
      </View>
    </View>
  );

  // A fixed body shares its keyboard-avoiding view with the footer, whereas beside a scrolling
  // body the footer needs a sticky view of its own.
  return (
    <View {...others} style={[styles.screen, style]}>
      <WithoutInsets edges={OWN_EDGES}>
        <View style={[darkTheme && styles.brand, { paddingTop: insets.top }]}>{header}</View>
        {disableScroll ? (
          <KeyboardAvoidingView behavior="padding" enabled={avoidsKeyboard} style={styles.fixed}>
            <View style={[styles.fixed, { paddingBottom }]}>{children}</View>
            {footer}
          </KeyboardAvoidingView>
        ) : (
          <>
            {isInDrawer ? (
              <DrawerScroll>{children}</DrawerScroll>
            ) : (
              <KeyboardAwareScrollView
                ref={scroll}
                enabled={avoidsKeyboard}
                bottomOffset={PADDING.DEFAULT + (footerHeight ?? 0)}
                keyboardShouldPersistTaps="handled"
                refreshControl={refreshControl}
                bounces={!!refreshControl}
                overScrollMode={refreshControl ? 'auto' : 'never'}
                onScroll={onScroll}
                onContentSizeChange={scrollToEndOnGrowth}
                contentContainerStyle={[
                  styles.content,
                  { paddingBottom: isFloating ? paddingBottom + FLOATING_BUTTON_SPACE : paddingBottom },
                ]}
              >
                {children}
              </KeyboardAwareScrollView>
            )}
            {hasFooter && (
              <KeyboardStickyView enabled={avoidsKeyboard} offset={{ opened: spaceBelowFooter - FOOTER_GAP }}>
                {footer}
              </KeyboardStickyView>
            )}
          </>
        )}
      </WithoutInsets>
    </View>
  );
};

/**
 * The screen grows and shrinks from its content's height, which is what gives a drawer its height;
 * flex: 1 would start from 0. The box-none views let touches beside a button reach the body.
 */
const styles = StyleSheet.create({
  screen: { flexGrow: 1, flexShrink: 1, backgroundColor: COLORS.WHITE },
  brand: { backgroundColor: COLORS.BG_QIRO },
  content: { flexGrow: 1 },
  fixed: { flex: 1 },
  footer: { pointerEvents: 'box-none', paddingVertical: FOOTER_GAP, backgroundColor: COLORS.WHITE },
  floating: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: COLORS.defaultTransparent },
  untouchable: { pointerEvents: 'box-none' },
});
