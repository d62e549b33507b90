import type {
  BoardClassEntry,
  BoardCommands,
  BoardFeature,
  BoardSelection,
  GateError,
  GateState,
} from '../boardRecords';
import type { Link } from './link';

type Definitions = {
  Classes: BoardClassEntry[];
  States: GateState[];
  Errors: GateError[];
  /** Boards that can do the same stand together. */
  Kinds: { Boards: [boardClass: number, boardId: number][]; Features: BoardFeature[]; Commands: BoardCommands }[];
};

/**
 * What the library knows of boards without asking one. The maker's library carries it; the stand-in takes it from the
 * simulated world, so that it is always what the simulated boards can do.
 */
export const createDefinitions = (link: Link) => {
  let language = 'en-us';
  let held: Definitions | undefined;
  let loading: Promise<void> | undefined;

  const load = () => {
    const asked = language;
    loading ??= link.askLibrary<Definitions>('definitions', { language }).then(
      (definitions) => {
        if (asked === language) held = definitions;
      },
      // The next call that needs them tries again.
      () => {
        if (asked === language) loading = undefined;
      },
    );
    return loading;
  };

  return {
    /** Never fails: without them, the calls that need them do. */
    load,
    language: () => language,
    setLanguage: (tag: string) => {
      if (tag === language) return;
      const isInUse = Boolean(loading ?? held);
      language = tag;
      loading = undefined;
      if (isInUse) load();
    },
    all: () => held,
    ofBoard: ({ automationClass, automationBoardId }: BoardSelection) =>
      held?.Kinds.find(({ Boards }) =>
        Boards.some(([boardClass, boardId]) => boardClass === automationClass && boardId === automationBoardId),
      ),
  };
};
