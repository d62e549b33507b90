import { vykaApi } from '../../../api';
import { INCOMPLETE_ANSWER } from '../../../api/answers';
import type { AppDispatch, RootState } from '../../../app/store';
import { keepUnedited } from '../../../domain/keepUnedited';
import type { VykaRule, VykaRuleTitles, VykaRuleWithMembers } from '../../../domain/records/accessControl';
import { accepted } from '../../../operations/operation';
import type { ThunkError } from '../../../operations/returnError';
import { vykaAsync, vykaSelectors } from '../data';
import { fetchRecord } from '../data/fetchList';
import type { RecordId } from '../data/recordIds';
import { operation } from '../data/vykaOperation';
import { withTouched } from '../selection/selection';
import { getHasKeyboard, getHasTagReader, governedBy } from './planning.selectors';

// A request replaces all members of a rule, and a member that is taken out of a rule has access at all times. So the
// request may leave out only members that the user has unticked.

type GetState = () => RootState;
type Member = { ObjId: string };

const NOT_READ: ThunkError = { message: INCOMPLETE_ANSWER };
export const NOTHING_SELECTED: ThunkError = { message: 'VYKA_NOTHING_SELECTED' };
const MEMBERS_NOT_ASSIGNED: ThunkError = { message: 'VYKA_RULE_MEMBERS_NOT_ASSIGNED' };

/** Fetches everything that can be a member of a rule. A list that cannot be fetched stays as it was. */
export const refetchMembers = (gatewayId: number) => async (dispatch: AppDispatch, getState: GetState) => {
  await dispatch(vykaAsync.fetchContacts({ gatewayId }));
  if (getHasKeyboard(getState())) await dispatch(vykaAsync.fetchKeypads({ gatewayId }));
  if (getHasTagReader(getState())) await dispatch(vykaAsync.fetchTags({ gatewayId }));
};

const fetchTitles = operation(
  'vyka/fetch-rule-titles',
  'fetchTitles',
  async ({ gatewayId, ruleId }: { gatewayId: number; ruleId: number }) =>
    accepted(await vykaApi.getAcRuleTitles(gatewayId, ruleId)).data,
);

/** The members that the rule has in the cloud. */
const readTitles =
  (gatewayId: number, ruleId: number) =>
  async (dispatch: AppDispatch, getState: GetState): Promise<VykaRuleTitles> => {
    const { contacts, keypads, tags } = await dispatch(fetchTitles({ gatewayId, ruleId })).unwrap();
    const lacksMembers = () => {
      const { contact, keypad, tag } = getState().vyka;
      const unsent = [...(contacts ? [] : contact.data), ...(keypads ? [] : keypad.data), ...(tags ? [] : tag.data)];
      return governedBy(unsent, ruleId).length > 0;
    };

    // The cloud may leave out an empty list. Members that the store has for it may have left the rule since.
    if (lacksMembers()) await dispatch(refetchMembers(gatewayId));
    if (lacksMembers()) throw NOT_READ;
    return { Contacts: contacts ?? [], Keypads: keypads ?? [], Tags: tags ?? [] };
  };

const asTitles = (members: Member[] = []) => members.map(({ ObjId }) => ({ ObjId }));

const titlesOf = ({ Contacts, Keypads, Tags }: VykaRuleWithMembers): VykaRuleTitles => ({
  Contacts: asTitles(Contacts),
  Keypads: asTitles(Keypads),
  Tags: asTitles(Tags),
});

const mergeTitles = (held: VykaRuleTitles, rule: VykaRuleWithMembers, touchedIds: Set<RecordId>): VykaRuleTitles => ({
  Contacts: asTitles(withTouched(held.Contacts, rule.Contacts, touchedIds)),
  Keypads: asTitles(withTouched(held.Keypads, rule.Keypads, touchedIds)),
  Tags: asTitles(withTouched(held.Tags, rule.Tags, touchedIds)),
});

const bodyOf = ({ Flags, Name, Timeslices = [] }: VykaRule) => ({ Flags, Name, Timeslices });

/**
 * Changes only what the user has edited since the rule was `opened`, and the members and time slices that he has ticked
 * or unticked. Throws a `ThunkError`.
 */
export const saveEditedRule =
  (gatewayId: number, ruleId: number, rule: VykaRuleWithMembers, touchedIds: Set<RecordId>, opened?: VykaRule) =>
  async (dispatch: AppDispatch) => {
    const held = await dispatch(fetchRecord('rule', ruleId));
    const titles = await dispatch(readTitles(gatewayId, ruleId));
    const Timeslices = withTouched(held.Timeslices ?? [], rule.Timeslices ?? [], touchedIds);
    if (!Timeslices.length) throw NOTHING_SELECTED;
    const body = { ...keepUnedited(bodyOf(rule), bodyOf(opened ?? held), bodyOf(held)), Timeslices };
    await dispatch(vykaAsync.editRule({ gatewayId, ruleId, body })).unwrap();
    await dispatch(
      vykaAsync.editRuleTitles({ gatewayId, ruleId, body: mergeTitles(titles, rule, touchedIds) }),
    ).unwrap();
    // The save has succeeded, and the store has the change, even when these fetches fail.
    await dispatch(vykaAsync.fetchRules({ gatewayId }));
    await dispatch(refetchMembers(gatewayId));
  };

/**
 * Adds a rule and then its members. Once the cloud has stored the rule, `onStored` gets a function that finds its
 * identifier: if a later step fails, the next try can edit this rule and does not add a second one. Throws a
 * `ThunkError`.
 */
export const saveNewRule =
  (gatewayId: number, rule: VykaRuleWithMembers, onStored?: (findId: () => Promise<number>) => void) =>
  async (dispatch: AppDispatch, getState: GetState) => {
    const heldIds = vykaSelectors.rule.getRuleList(getState()).map(({ Id }) => Id);
    const titles = titlesOf(rule);
    const hasMembers = Object.values(titles).some((members) => members.length > 0);
    const fetchRules = () => dispatch(vykaAsync.fetchRules({ gatewayId }));

    // The cloud does not return the identifier: the new rule is the one with its name that was not in the list before.
    let storedId: number | undefined;
    const findId = async () => {
      if (storedId) return storedId;
      const fetched = await fetchRules()
        .unwrap()
        .catch(() => undefined);
      const found = fetched?.rules?.filter(({ Id, Name }) => Id && Name === rule.Name && !heldIds.includes(Id)) ?? [];
      if (found.length !== 1) throw MEMBERS_NOT_ASSIGNED;
      storedId = found[0].Id;
      return storedId;
    };

    await dispatch(vykaAsync.addRule({ gatewayId, body: bodyOf(rule) })).unwrap();
    onStored?.(findId);
    if (!hasMembers) return fetchRules();

    const ruleId = await findId();
    const outcome = await dispatch(vykaAsync.editRuleTitles({ gatewayId, ruleId, body: titles }));
    if (vykaAsync.editRuleTitles.rejected.match(outcome)) throw MEMBERS_NOT_ASSIGNED;
    await dispatch(refetchMembers(gatewayId));
  };
