import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { info } from '../../platform/logger';
import { BOTTOM_SHEET_ID } from './bottomSheetIds';

export interface BottomSheetOptions {
  id?: BOTTOM_SHEET_ID;
  /**
   * Content that can be higher than the screen must scroll by itself: a list, a `ScreenContainer` or a `DrawerScroll`.
   */
  content: ReactNode;
  /** Runs when the user dismisses the sheet. `useBottomSheet` explains when `close` runs it. */
  closeAction?: () => void;
  /** Only code can close the sheet. */
  locked?: boolean;
  /** Until the sheet is closed, `open` does nothing: its content does work that must not end early. */
  exclusive?: boolean;
  title?: string;
  stickyFooter?: ReactNode;
  /** Makes the sheet as high as the screen allows, whatever its content. */
  keepMaxHeight?: boolean;
}

export interface BottomSheet {
  /**
   * Opens the sheet, or replaces the content of the open sheet, whose `closeAction` is dropped. An `exclusive` sheet is
   * not replaced.
   */
  open: (options: BottomSheetOptions) => void;
  close: () => void;
  isBottomSheetDrawerOpened: boolean;
  isLocked: boolean;
  id?: BOTTOM_SHEET_ID;
}

export const CLOSED_SHEET: BottomSheet = {
  open: () => {},
  close: () => {},
  isBottomSheetDrawerOpened: false,
  isLocked: false,
  id: BOTTOM_SHEET_ID.DEFAULT,
};

const file = 'BottomSheetProvider';
const log = (functionName: 'open' | 'close', id = '') =>
  info({ file, functionName, message: `[BOTTOM SHEET ID]: ${id}` });

/** `opening` distinguishes two openings of the same drawer. */
type OpenSheet = BottomSheetOptions & { opening: number };

/** The state of the bottom sheet, and the listeners to its changes. */
export const createBottomSheet = (slideOut: () => void) => {
  const listeners = new Set<() => void>();
  // All sheets since the last time that none was open. A component may keep an old `close`, which must not run the
  // `closeAction` of a sheet that is gone.
  const shown = new Set<OpenSheet>();
  let sheet: OpenSheet | undefined;
  let openings = 0;

  const show = (next?: OpenSheet) => {
    if (next) shown.add(next);
    else shown.clear();
    sheet = next;
    view = viewOf(next);
    for (const listener of listeners) listener();
  };

  const closeActionOf = (own?: OpenSheet) => (own && shown.has(own) ? own.closeAction : undefined);

  const open = (options: BottomSheetOptions) => {
    if (sheet?.exclusive) return;
    const slidesIn = !sheet;
    openings += 1;
    show({ ...options, opening: openings });
    log('open', options.id);
    if (!slidesIn) return;
    Keyboard.dismiss();
    info({ file, functionName: 'slideIn' });
  };

  const viewOf = (own?: OpenSheet): BottomSheet => ({
    open,
    close: () => {
      const closeAction = closeActionOf(own);
      log('close', own?.id);
      slideOut();
      show(undefined);
      closeAction?.();
    },
    isBottomSheetDrawerOpened: !!own,
    isLocked: !!own?.locked,
    id: own?.id,
  });

  let view = viewOf();

  return {
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    getSheet: () => sheet,
    getView: () => view,
    /** Called when the user has dismissed the sheet `own`. Another one may have been opened while it slid out. */
    dismissed: (own?: OpenSheet) => {
      log('close', own?.id);
      closeActionOf(own)?.();
      if (sheet === own) show(undefined);
    },
  };
};

export type BottomSheetService = ReturnType<typeof createBottomSheet>;
