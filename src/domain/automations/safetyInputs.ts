import type { SafetyInput, SafetyInputCategory } from '../records/devices';

type FlatSafetyInput = SafetyInput & Pick<SafetyInputCategory, 'category'>;

export const transformedSafetiesInFlatArray = (categories: SafetyInputCategory[]): FlatSafetyInput[] =>
  categories.flatMap(({ category, safetyInputs }) => safetyInputs.map((input) => ({ ...input, category })));

export const revertToOriginalSafetiesArray = (inputs: FlatSafetyInput[]): SafetyInputCategory[] => {
  const categories = new Map<SafetyInputCategory['category'], SafetyInput[]>();
  for (const { category, ...input } of inputs) categories.set(category, [...(categories.get(category) ?? []), input]);
  return [...categories].map(([category, safetyInputs]) => ({ category, safetyInputs }));
};
