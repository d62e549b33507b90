import { vykaApi } from '../../../api';
import type { AppDispatch, RootState } from '../../../app/store';
import type { VykaRuleTitles, VykaRuleWithMembers } from '../../../domain/records/accessControl';
import { accepted } from '../../../operations/operation';
import type { ThunkError } from '../../../operations/returnError';
import { vykaAsync, vykaSelectors } from '../data';
import { operation } from '../data/vykaOperation';
import { getHasKeyboard, getHasTagReader, governedBy, isListRead } from './planning.selectors';

// The cloud takes the members of a rule as a whole, and whoever drops out of a rule is always let in. So nobody may be
// left out whom the user has not taken out.

type GetState = () => RootState;
type Kind = 'contact' | 'keypad' | 'tag';
type Member = { ObjId: string };

const NOT_READ: ThunkError = { message: 'NO DATA' };
const MEMBERS_NOT_ASSIGNED: ThunkError = { message: 'VYKA_RULE_MEMBERS_NOT_ASSIGNED' };

const fetchKind = (dispatch: AppDispatch, kind: Kind, gatewayId: number) => {
  if (kind === 'contact') return dispatch(vykaAsync.fetchContacts({ gatewayId }));
  if (kind === 'keypad') return dispatch(vykaAsync.fetchKeypads({ gatewayId }));
  return dispatch(vykaAsync.fetchTags({ gatewayId }));
};

/** The kinds of members that the panel has a module for. */
const kindsInUse = (state: RootState): Kind[] => [
  'contact',
  ...(getHasKeyboard(state) ? (['keypad'] as const) : []),
  ...(getHasTagReader(state) ? (['tag'] as const) : []),
];

/** A list whose fetch fails stays as it was. */
export const refetchMembers = (gatewayId: number) => async (dispatch: AppDispatch, getState: GetState) => {
  for (const kind of kindsInUse(getState())) await fetchKind(dispatch, kind, gatewayId);
};

const fetchRuleTitles = operation(
  'vyka/fetch-rule-titles',
  'fetchRuleTitles',
  async ({ gatewayId, ruleId }: { gatewayId: number; ruleId: number }) =>
    accepted(await vykaApi.getAcRuleTitles(gatewayId, ruleId)).data,
);

/** Whom the rule governs now. */
const readMembers = (gatewayId: number, ruleId: number) => async (dispatch: AppDispatch, getState: GetState) => {
  const kinds = kindsInUse(getState());
  for (const kind of kinds) {
    // A list whose last fetch failed may lack somebody who was put under the rule just before.
    const isCurrent = isListRead(getState(), kind) && !getState().vyka[kind].error;
    if (!isCurrent) await fetchKind(dispatch, kind, gatewayId).unwrap();
    if (!isListRead(getState(), kind)) throw NOT_READ;
  }

  // Codes and tags outlive the module that they were for, and the phone then holds no list of them.
  const hasAll = kinds.includes('keypad') && kinds.includes('tag');
  const inCloud = hasAll ? undefined : await dispatch(fetchRuleTitles({ gatewayId, ruleId })).unwrap();
  const { contact, keypad, tag } = getState().vyka;
  return {
    Contacts: governedBy(contact.data, ruleId),
    Keypads: inCloud && !kinds.includes('keypad') ? inCloud.keypads : governedBy(keypad.data, ruleId),
    Tags: inCloud && !kinds.includes('tag') ? inCloud.tags : governedBy(tag.data, ruleId),
  };
};

/** The chosen members, and those of the held ones whom the form never showed. */
const titlesOf = (chosen: VykaRuleTitles, held?: VykaRuleTitles, shown?: VykaRuleTitles): VykaRuleTitles => {
  const idsOf = (members: Member[] = []) => members.map(({ ObjId }) => ObjId);
  const merged = (kind: keyof VykaRuleTitles) => {
    const seen = new Set(idsOf(shown?.[kind]));
    const unseen = idsOf(held?.[kind]).filter((id) => !seen.has(id));
    return [...new Set([...idsOf(chosen[kind]), ...unseen])].map((ObjId) => ({ ObjId }));
  };
  return { Contacts: merged('Contacts'), Keypads: merged('Keypads'), Tags: merged('Tags') };
};

const bodyOf = ({ Flags, Name, Timeslices = [] }: VykaRuleWithMembers) => ({ Flags, Name, Timeslices });

/** `shown` are the members with which the form opened. Raises a `ThunkError`. */
export const saveEditedRule =
  (gatewayId: number, ruleId: number, rule: VykaRuleWithMembers, shown?: VykaRuleTitles) =>
  async (dispatch: AppDispatch) => {
    const held = await dispatch(readMembers(gatewayId, ruleId));
    await dispatch(vykaAsync.editRule({ gatewayId, ruleId, body: bodyOf(rule) })).unwrap();
    await dispatch(vykaAsync.editRuleTitles({ gatewayId, ruleId, body: titlesOf(rule, held, shown) })).unwrap();
    await dispatch(vykaAsync.fetchRule({ gatewayId, ruleId })).unwrap();
    await dispatch(refetchMembers(gatewayId));
  };

/** `onCreated` learns the rule's identifier as soon as it is known. Raises a `ThunkError`. */
export const saveNewRule =
  (gatewayId: number, rule: VykaRuleWithMembers, onCreated?: (ruleId: number) => void) =>
  async (dispatch: AppDispatch, getState: GetState) => {
    const heldIds = vykaSelectors.rule.getRuleList(getState()).map(({ Id }) => Id);
    const titles = titlesOf(rule);
    const hasMembers = Object.values(titles).some((members) => members.length > 0);

    await dispatch(vykaAsync.addRule({ gatewayId, body: bodyOf(rule) })).unwrap();
    const fetched = await dispatch(vykaAsync.fetchRules({ gatewayId }))
      .unwrap()
      .catch((failure) => Promise.reject(hasMembers ? MEMBERS_NOT_ASSIGNED : failure));
    if (!hasMembers) return;

    // The cloud tells no identifier: the new rule is the one of its name that was not there before.
    const found = fetched?.rules?.filter(({ Id, Name }) => Id && Name === rule.Name && !heldIds.includes(Id)) ?? [];
    if (found.length !== 1) throw MEMBERS_NOT_ASSIGNED;
    const ruleId = found[0].Id;
    onCreated?.(ruleId);

    const outcome = await dispatch(vykaAsync.editRuleTitles({ gatewayId, ruleId, body: titles }));
    if (vykaAsync.editRuleTitles.rejected.match(outcome)) throw MEMBERS_NOT_ASSIGNED;
    await dispatch(refetchMembers(gatewayId));
  };
