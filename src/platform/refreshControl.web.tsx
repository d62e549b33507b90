import { type PropsWithChildren, useRef } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type RefreshControlProps,
  StyleSheet,
  View,
} from 'react-native';

const SHORTEST_PULL = 80;
const FIRST_MOVE = 10;

/** A browser has no refresh control, so this watches the list, which is its child, for a pull at the list's top. */
export const RefreshControl = ({
  refreshing,
  onRefresh,
  style,
  children,
}: PropsWithChildren<Pick<RefreshControlProps, 'refreshing' | 'onRefresh' | 'style'>>) => {
  const frame = useRef<View>(null);
  const isAtTop = () => (frame.current as unknown as HTMLElement).firstElementChild?.scrollTop === 0;

  const startedAt = useRef(0);
  const pulled = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageY - startedAt.current;

  return (
    <View
      ref={frame}
      style={[style, styles.frame]}
      onStartShouldSetResponderCapture={({ nativeEvent }) => {
        startedAt.current = nativeEvent.pageY;
        return false;
      }}
      onMoveShouldSetResponderCapture={(event) => pulled(event) > FIRST_MOVE && isAtTop()}
      onResponderRelease={(event) => {
        if (pulled(event) > SHORTEST_PULL) onRefresh?.();
      }}
    >
      {children}
      {refreshing && <ActivityIndicator style={styles.spinner} />}
    </View>
  );
};

const styles = StyleSheet.create({
  // A mouse dragged over texts would select them, and a selection ends the pull.
  frame: { userSelect: 'none' },
  spinner: {
    pointerEvents: 'none',
    position: 'absolute',
    top: 16,
    alignSelf: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
});
