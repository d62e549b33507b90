import { isEqual } from '../../../domain/installations/installations.equality';
import { keepUnedited } from '../../../domain/keepUnedited';
import type { VykaContactOfUnit, VykaUnitRequest } from '../../../domain/records/accessControl';

type CallList = VykaContactOfUnit[];

/** The entries by what identifies them: the contact, which may be in the list more than once. */
const entriesOf = (list: CallList) =>
  new Map(
    list.map((entry, place) => {
      const earlier = list.slice(0, place).filter(({ ContactId }) => ContactId === entry.ContactId);
      return [`${entry.ContactId}/${earlier.length}`, entry];
    }),
  );

/** The order is the user's if he has done more than remove entries and add others at the end. */
const mergeCallList = (edited: CallList, opened: CallList, held: CallList): CallList => {
  const [mine, before, now] = [edited, opened, held].map(entriesOf);
  const unmoved = [...new Set([...before.keys(), ...mine.keys()])].filter((key) => mine.has(key));
  const hasReordered = !isEqual([...mine.keys()], unmoved);
  const keys = hasReordered ? [...mine.keys(), ...now.keys()] : [...now.keys(), ...mine.keys()];
  return [...new Set(keys)].flatMap((key) => {
    const isUnedited = isEqual(mine.get(key), before.get(key));
    return (isUnedited ? now : mine).get(key) ?? [];
  });
};

/** `keepUnedited` for a unit. Its call list is merged entry by entry. */
export const mergeUnit = (form: VykaUnitRequest, opened: VykaUnitRequest, held: VykaUnitRequest): VykaUnitRequest => ({
  ...keepUnedited(form, opened, held),
  Contacts: mergeCallList(form.Contacts, opened.Contacts, held.Contacts),
});
