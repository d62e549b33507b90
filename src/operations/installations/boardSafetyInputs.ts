import { transformerGetAutomationSafetyInputs } from '../../api/devices/automations.transformers';
import type { RootState } from '../../app/store';
import { getAutomationState } from '../../devicelibs';
import { INCOMPLETE } from '../../devicelibs/libraryAnswers';
import { revertToOriginalSafetiesArray, transformedSafetiesInFlatArray } from '../../domain/automations/safetyInputs';
import { installationsSelectors } from '../../domain/installations';
import { BVQDefines } from '../../platform/boardServices';
import { accepted, acceptedByBoard } from '../operation';

type NamedInput = { category: string; position: number; name: string };

/**
 * The safety inputs of the board behind the QIRO KEY. A board can't store names, so the names in the store replace the
 * board's own. An input that is renamed to an empty text gets the board's name again.
 */
export const namedSafetyInputsOfBoard = async (
  automationId: number,
  getState: () => RootState,
  renamed?: NamedInput,
) => {
  const { SafetyInputsCategories, ...answer } = acceptedByBoard(
    await getAutomationState(BVQDefines.StateCategoryId.SAFETY_INPUTS),
  );
  if (!SafetyInputsCategories) return accepted(INCOMPLETE);
  const { data } = transformerGetAutomationSafetyInputs({ ...answer, Data: { SafetyInputsCategories } });
  const held = transformedSafetiesInFlatArray(
    installationsSelectors.getAutomationSafetyInputs(getState(), automationId) ?? [],
  );

  const inputs = transformedSafetiesInFlatArray(data).map((input) => {
    const isSame = ({ category, position }: NamedInput) => category === input.category && position === input.position;
    if (renamed && isSame(renamed)) return { ...input, name: renamed.name || input.name };
    return { ...input, name: held.find(isSame)?.name ?? input.name };
  });
  return revertToOriginalSafetiesArray(inputs);
};
