import { SafetyInputsCategoriesList } from '../enumerations/automations';
import { revertToOriginalSafetiesArray, transformedSafetiesInFlatArray } from './safetyInputs';

test('inputs are grouped by category in the order in which the categories appear', () => {
  const { WIRED, BUS } = SafetyInputsCategoriesList;
  const input = (position: number) => ({ enabled: 1, name: `Input ${position}`, position, state: 0 });
  const groups = [
    { category: WIRED, safetyInputs: [input(0), input(1)] },
    { category: BUS, safetyInputs: [input(0)] },
  ];
  const [wired0, wired1, bus0] = transformedSafetiesInFlatArray(groups);
  expect(wired1).toEqual({ ...input(1), category: WIRED });
  expect(revertToOriginalSafetiesArray([wired0, bus0, wired1])).toEqual(groups);
});
