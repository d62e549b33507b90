import { type PropsWithChildren, useRef, useState } from 'react';
import { ActivityIndicator, PanResponder, type RefreshControlProps, StyleSheet, View } from 'react-native';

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

  const refresh = useRef(onRefresh);
  refresh.current = onRefresh;

  // Created once: a new responder would know nothing of a pull that is under way while the list renders again.
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_event, { dy }) => dy > FIRST_MOVE && isAtTop(),
      onPanResponderRelease: (_event, { dy }) => {
        if (dy > SHORTEST_PULL) refresh.current?.();
      },
    }),
  );

  return (
    <View {...panHandlers} ref={frame} style={[style, styles.frame]}>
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
