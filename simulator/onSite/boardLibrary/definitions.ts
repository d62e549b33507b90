import { commandsOf, errorTexts, featuresOf, stateTexts } from '../../boards';
import { boardOfModel, MODELS } from '../../cloud/models';
import { sayIn, type Text } from '../../texts';
import { BVQDefines } from '../../wire/boardLibrary';

const { AutomationClass } = BVQDefines;

const BOARD_MODELS = MODELS.filter(({ BoardClass, BoardId }) => BoardClass && BoardId);

/** A board of this kind with its factory settings. Undefined for an unknown kind. */
export const factoryBoard = (boardClass: number, boardId: number) => {
  const model = BOARD_MODELS.find(({ BoardClass, BoardId }) => BoardClass === boardClass && BoardId === boardId);
  return model && boardOfModel(model.Id);
};

/** What the board library knows without a connected board. Boards with the same abilities share an entry. */
export const definitions = (language: string) => {
  const say = sayIn(language);
  const kinds = new Map<string, { Boards: number[][] }>();
  for (const board of BOARD_MODELS.map(({ Id }) => boardOfModel(Id))) {
    const abilities = { Features: featuresOf(board), Commands: { Language: language, ...commandsOf(board, say) } };
    const key = JSON.stringify(abilities);
    const kind = kinds.get(key) ?? { ...abilities, Boards: [] as number[][] };
    kind.Boards.push([board.class, board.boardId]);
    kinds.set(key, kind);
  }
  const classes = [...new Set(BOARD_MODELS.flatMap(({ BoardClass }) => BoardClass ?? []))].sort();
  return {
    Classes: classes.map((Id) => ({ Id, Description: say(AutomationClass[Id] as Text) })),
    States: stateTexts(say),
    Errors: errorTexts(say),
    Kinds: [...kinds.values()],
  };
};
