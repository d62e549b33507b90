/*
 * Passes the choice of a board, the user's role and the search for connected automations on to
 * `boardServices`, which keeps the selection itself. Of these functions only
 * `autodetectAutomation` turns a thrown failure into a result; errors from the others reach the
 * caller.
 */
import { type BoardIdentity, type BoardSelection, boardServices } from '../platform/boardServices';
import { asAnswer, type Failure } from './libraryAnswers';

export const setUserRole = (role: Parameters<typeof boardServices.setUserRole>[0]) => boardServices.setUserRole(role);

/** Identifies the board that the QIRO KEY is plugged into. */
export const autodetectAutomation = async (
  bvqAddress = 1,
): Promise<{ success: true; data?: BoardIdentity; errorMessage?: undefined } | Failure> => {
  try {
    // The `await` has to stay inside the `try`: if the promise were returned directly in its
    // place, a rejection would escape the `catch`.
    return { success: true, data: await boardServices.autodetectAutomation(bvqAddress) };
  } catch (thrown) {
    return { success: false, errorMessage: asAnswer(thrown).ErrorMessage };
  }
};

/** Selects the board for all further calls. False when the library does not know the board. */
export const setAutomationData = ({
  automationClass,
  automationBoardId,
  bvqAddress = 1,
}: Omit<BoardSelection, 'bvqAddress'> & Partial<BoardSelection>) =>
  boardServices.setAutomationData(automationClass, automationBoardId, bvqAddress);

/**
 * Picks the three fields by name, so that nothing else the library may return reaches the callers.
 */
export const getAutomationData = (): BoardSelection => {
  const { automationClass, automationBoardId, bvqAddress } = boardServices.getAutomationData();
  return { automationClass, automationBoardId, bvqAddress };
};

export const getAvailableAutomationClassesfn = () => boardServices.getAvailableAutomationClasses();

export const scanConnectedAutomations = () => boardServices.scanConnectedAutomations();

export const abortAllRequests = () => boardServices.abortAllRequests();
