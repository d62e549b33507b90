import { keepUnedited } from '../../../domain/keepUnedited';
import type { VykaContactRequest, VykaKeypadRequest } from '../../../domain/records/accessControl';
import { VykAction } from '../data/vyka.constants';

export type Validity = Pick<VykaKeypadRequest, 'RuleId' | 'DtFrom' | 'DtTo'>;

/** The cloud may write "none" as 0, null or an empty text. What is sent back leaves it out. */
export const validityOf = (record?: Validity): Validity => ({
  RuleId: record?.RuleId || undefined,
  DtFrom: record?.DtFrom || undefined,
  DtTo: record?.DtTo || undefined,
});

const withValidity = <Body extends Validity>(record: Body): Body => ({ ...record, ...validityOf(record) });

/**
 * `keepUnedited` for a contact, a keypad code or a tag. An edited window keeps the rule that it was edited under:
 * without a rule, the record has access at all times.
 */
export const mergeEdit = <Body extends VykaContactRequest | VykaKeypadRequest>(
  form: Body,
  opened: Body,
  held: Body,
): Body => {
  const [edited, before, now] = [form, opened, held].map(withValidity);
  const merged = keepUnedited(edited, before, now);

  const Actions = edited.Actions.map((action, slot) => (action === before.Actions[slot] ? now.Actions[slot] : action));
  const isTwice = Actions[0] === Actions[1] && Actions[0] !== VykAction.NO_ACTION;

  // The two ends of a window belong together, and there is none without a rule.
  const isWindowEdited = edited.DtFrom !== before.DtFrom || edited.DtTo !== before.DtTo;
  const { DtFrom, DtTo } = isWindowEdited ? edited : now;
  const RuleId = merged.RuleId ?? (isWindowEdited && DtFrom ? edited.RuleId : undefined);
  return {
    ...merged,
    Actions: isTwice ? edited.Actions : Actions,
    ...validityOf(RuleId ? { RuleId, DtFrom, DtTo } : undefined),
  };
};
