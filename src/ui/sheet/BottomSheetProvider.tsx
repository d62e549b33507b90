import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomDrawer, type BottomDrawerHandle } from './BottomDrawer';
import { type BottomSheet, type BottomSheetService, CLOSED_SHEET, createBottomSheet } from './bottomSheet';

const BottomSheetContext = createContext<Pick<BottomSheetService, 'subscribe' | 'getView'>>({
  subscribe: () => () => {},
  getView: () => CLOSED_SHEET,
});

/**
 * The app's bottom sheet. A component re-renders when the sheet opens or closes only if it reads `id`, `isLocked` or
 * `isBottomSheetDrawerOpened`.
 *
 * `close` belongs to the sheet that was open when the component rendered, and runs that sheet's `closeAction`. So a
 * button that a screen builds into `content` closes the sheet without its `closeAction`. If a button needs the
 * `closeAction`, the content must be a component that calls `useBottomSheet` itself.
 */
export const useBottomSheet = (): BottomSheet => {
  const { subscribe, getView } = useContext(BottomSheetContext);
  const view = getView();
  const firstView = useRef(view);
  const readsState = useRef(false);
  useSyncExternalStore(subscribe, () => (readsState.current ? getView() : firstView.current));

  return useMemo(() => {
    const read = <Name extends keyof BottomSheet>(name: Name) => {
      readsState.current = true;
      return getView()[name];
    };
    return {
      open: view.open,
      close: view.close,
      get isBottomSheetDrawerOpened() {
        return read('isBottomSheetDrawerOpened');
      },
      get isLocked() {
        return read('isLocked');
      },
      get id() {
        return read('id');
      },
    };
  }, [view, getView]);
};

export const BottomSheetProvider = ({ children }: { children?: ReactNode }) => {
  const drawer = useRef<BottomDrawerHandle>(null);
  const [service] = useState(() => createBottomSheet(() => drawer.current?.close()));
  const sheet = useSyncExternalStore(service.subscribe, service.getSheet);

  // The drawer is mounted with the first sheet, so that it doesn't slow down the app's start.
  const [isNeeded, setNeeded] = useState(false);
  if (sheet && !isNeeded) setNeeded(true);

  useEffect(() => {
    if (sheet) drawer.current?.open();
  }, [sheet]);

  return (
    <BottomSheetContext.Provider value={service}>
      {/* Without `collapsable={false}` all screens would be re-parented when `aria-hidden` changes. */}
      <View
        collapsable={false}
        style={styles.app}
        aria-hidden={!!sheet}
        // Blocks touches as soon as a sheet opens: it appears a moment later, and a second press would open it again.
        onStartShouldSetResponderCapture={() => !!drawer.current?.isUp()}
      >
        {children}
      </View>
      {isNeeded && (
        <BottomDrawer
          ref={drawer}
          opening={sheet?.opening}
          title={sheet?.title}
          stickyFooter={sheet?.stickyFooter}
          locked={sheet?.locked}
          keepMaxHeight={sheet?.keepMaxHeight}
          onClose={() => service.dismissed(sheet)}
        >
          {sheet?.content}
        </BottomDrawer>
      )}
    </BottomSheetContext.Provider>
  );
};

const styles = StyleSheet.create({ app: { flex: 1 } });
