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
  /** Boards with the same features and commands share an entry. */
  Kinds: { Boards: [boardClass: number, boardId: number][]; Features: BoardFeature[]; Commands: BoardCommands }[];
};

/**
 * The board definitions: what the library knows about boards without a connection to one. The maker's library contains
 * them. The stand-in fetches them from the simulated world, so that they always match the simulated boards.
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
      // The next call that needs the definitions fetches them again.
      () => {
        if (asked === language) loading = undefined;
      },
    );
    return loading;
  };

  return {
    /** Never rejects. Without the definitions, the calls that need them fail. */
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
