import { createBoardUser } from '../boardMemory';
import { boardOfModel } from '../cloud/models';

/** The board of the one automation of the local installation "Schmitz Farm". The QIRO KEY is plugged into it. */
export const barnGateBoard = () =>
  boardOfModel(210, {
    boardUsers: [{ ...createBoardUser({ Code: '000000000052D6A10C', Type: 64, Mode: 9 }), Position: 0 }],
  });
