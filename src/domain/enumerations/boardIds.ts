import { BVQDefines } from '../../platform/boardServices';

/** From a board's name to its number within its class, whatever the class. */
export const CombinedBoardIdEnum: Readonly<Record<string, number | undefined>> = {
  ...BVQDefines.SlidingGatesBoardId,
  ...BVQDefines.SwingGatesBoardId,
  ...BVQDefines.TiltingDoorsBoardId,
  ...BVQDefines.BarriersBoardId,
  ...BVQDefines.TurnstilesBoardId,
  ...BVQDefines.ShuttersBoardId,
  ...BVQDefines.IOBoardId,
};
