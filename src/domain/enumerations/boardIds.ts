import { BVQDefines } from '../../platform/boardServices';

/** The number of each board within its class, by the board's name. Contains the boards of all classes. */
export const CombinedBoardIdEnum: Readonly<Record<string, number | undefined>> = {
  ...BVQDefines.SlidingGatesBoardId,
  ...BVQDefines.SwingGatesBoardId,
  ...BVQDefines.TiltingDoorsBoardId,
  ...BVQDefines.BarriersBoardId,
  ...BVQDefines.TurnstilesBoardId,
  ...BVQDefines.ShuttersBoardId,
  ...BVQDefines.IOBoardId,
};
