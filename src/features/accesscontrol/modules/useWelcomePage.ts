import { useState } from 'react';
import { useClearDrawer } from './useClearDrawer';
import { useModule } from './useModule';
import { emptyPage, rowsOfPage, withPage } from './welcomePages';

/** The rows of one page while they are edited. Other rows follow the store. */
export const useWelcomePage = (deviceId: number, moduleId: number, page: number) => {
  const askToClear = useClearDrawer();
  const { module, onEditMessage } = useModule({ deviceId, moduleId });
  const [edits, setEdits] = useState<Record<number, string | undefined>>({});
  const stored = rowsOfPage(module?.config.WelcomeMsg ?? [], page);
  const withEdits = (rows: string[]) => rows.map((row, index) => edits[index] ?? row);

  return {
    rows: withEdits(stored),
    setRow: (index: number, text: string) =>
      setEdits((held) => ({ ...held, [index]: text === stored[index] ? undefined : text })),
    save: (done: () => void) =>
      onEditMessage(moduleId, (message) => withPage(message, page, withEdits(rowsOfPage(message, page))), done),
    clear: () =>
      askToClear('VYKA_MODULE_WELCOME_MSG.TITLE', 'VYKA_MODULE_WELCOME_MSG.CLEAR_PAGE_DESCRIPTION', () =>
        onEditMessage(
          moduleId,
          (message) => withPage(message, page, emptyPage()),
          () => setEdits({}),
        ),
      ),
  };
};
