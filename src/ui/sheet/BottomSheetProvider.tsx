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
 * The app's one sheet. A component is drawn again when the sheet opens or closes only if it reads which one is open.
 *
 * `close` belongs to the sheet that was open when the component was drawn, and runs that one's `closeAction`. So a
 * button built into a content closes it without its `closeAction`; a content whose buttons need it reads the service
 * itself.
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

  // The start does without it.
  const [isNeeded, setNeeded] = useState(false);
  if (sheet && !isNeeded) setNeeded(true);

  useEffect(() => {
    if (sheet) drawer.current?.open();
  }, [sheet]);

  return (
    <BottomSheetContext.Provider value={service}>
      {/* A phone drops a view that only lays out, and would take all screens off their parent when it gets hidden. */}
      <View
        collapsable={false}
        style={styles.app}
        aria-hidden={!!sheet}
        // The phone draws the sheet a moment later. A second press in that moment must not open it afresh.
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
