import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { info } from '../../platform/logger';
import { BOTTOM_SHEET_ID } from './bottomSheetIds';

export interface BottomSheetOptions {
  id?: BOTTOM_SHEET_ID;
  /** Where it may be taller than the screen it scrolls by itself: a list, a `ScreenContainer` or a `DrawerScroll`. */
  content: ReactNode;
  /** Runs when the user dismisses the sheet; `useBottomSheet` tells when `close` runs it. */
  closeAction?: () => void;
  /** Only code can close the sheet. */
  locked?: boolean;
  title?: string;
  stickyFooter?: ReactNode;
  /** As high as the screen allows, however little it shows. */
  keepMaxHeight?: boolean;
}

export interface BottomSheet {
  /** Opens the sheet, or changes at once what the open one shows; the `closeAction` of what it showed is dropped. */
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

/** `opening` tells apart two openings of the same drawer. */
type OpenSheet = BottomSheetOptions & { opening: number };

/** What the sheet shows, and who is told when that changes. */
export const createBottomSheet = (slideOut: () => void) => {
  const listeners = new Set<() => void>();
  // Everything shown since the sheet was last empty. A `close` may be kept for long: what it belongs to is over then.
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
    /** The user has dismissed this one. Another may have been opened while it slid out. */
    dismissed: (own?: OpenSheet) => {
      log('close', own?.id);
      closeActionOf(own)?.();
      if (sheet === own) show(undefined);
    },
  };
};

export type BottomSheetService = ReturnType<typeof createBottomSheet>;
