import { useState } from 'react';
import { useClearDrawer } from './useClearDrawer';
import { useModule } from './useModule';
import { emptyPage, rowsOfPage, withPage } from './welcomePages';

const NO_MESSAGE: string[] = [];

/** The rows of one page while they are edited. Fetching the module again discards the edits. */
export const useWelcomePage = (deviceId: number, moduleId: number, page: number) => {
  const askToClear = useClearDrawer();
  const { module, onEditMessage } = useModule({ deviceId, moduleId });
  const message = module?.config.WelcomeMsg ?? NO_MESSAGE;
  const [draft, setDraft] = useState<{ message: string[]; page: number; rows: string[] }>();
  const rows = draft?.message === message && draft.page === page ? draft.rows : rowsOfPage(message, page);

  return {
    rows,
    setRow: (index: number, text: string) =>
      setDraft({ message, page, rows: rows.map((row, at) => (at === index ? text : row)) }),
    save: (done: () => void) => onEditMessage(moduleId, withPage(message, page, rows), done),
    clear: () =>
      askToClear('VYKA_MODULE_WELCOME_MSG.TITLE', 'VYKA_MODULE_WELCOME_MSG.CLEAR_PAGE_DESCRIPTION', () =>
        onEditMessage(moduleId, withPage(message, page, emptyPage())),
      ),
  };
};
