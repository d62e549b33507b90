import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useAppStore } from '../../../app/storeHooks';
import type {
  VykaRule,
  VykaRuleWithMembers,
  VykaTimeslice,
  VykaTimesliceRequest,
} from '../../../domain/records/accessControl';
import type { Dispatched } from '../../../operations/operation';
import type { ThunkError } from '../../../operations/returnError';
import { useBottomSheet } from '../../../ui';
import { vykaAsync, vykaSelectors } from '../data';
import type { RecordId } from '../data/recordIds';
import { useChange } from '../shared/useChange';
import { useDeleteMenu } from '../shared/useDeleteDrawers';
import { useRecordChanges } from '../shared/useRecordChanges';
import { mergeTimeslice } from '../timeslices/mergeTimeslice';
import { NOTHING_SELECTED, refetchMembers, saveEditedRule, saveNewRule } from './saveRule';

type Callbacks = [onSuccess?: () => void, onError?: (failure: ThunkError) => void, onFinally?: () => void];

const SUCCESS = 'GLOBAL.GENERIC_SUCCESS_TOAST';

const settle = async (fetching: Dispatched, ...[onSuccess, onError, onFinally]: Callbacks) => {
  await fetching.unwrap().then(
    () => onSuccess?.(),
    (failure) => onError?.(failure),
  );
  onFinally?.();
};

/** Fetches, saves and deletes rules and time slices. */
export const usePlanningChanges = (gatewayId: number, onRuleDeleted: () => void) => {
  const { dispatch, getState } = useAppStore();
  const { goBack } = useNavigation();
  const { close } = useBottomSheet();
  const change = useChange();
  const openMenu = useDeleteMenu();
  const [isRefreshing, setRefreshing] = useState(false);
  /** Finds a rule that was stored without its members, so that the next save does not add a second one. */
  const findStoredRule = useRef<() => Promise<number>>(undefined);

  const rules = useRecordChanges('rule', null);
  const timeslices = useRecordChanges('timeslice', SUCCESS);
  const fetchTimeslices = () => dispatch(vykaAsync.fetchTimeslices({ gatewayId }));

  const deleteRule = (ruleId: number) => {
    const isHeld = vykaSelectors.rule.getRuleList(getState()).some(({ Id }) => Id === ruleId);
    const deletion = () => dispatch(vykaAsync.deleteRule({ gatewayId, ruleId }));
    return isHeld ? rules.apply(deletion, onRuleDeleted) : true;
  };

  const deleteTimeslice = (timesliceId: number) =>
    timeslices.apply(() => dispatch(vykaAsync.deleteTimeslice({ gatewayId, timesliceId })));

  return {
    isRefreshing,

    fetchTimeslicesAndSpecialPeriods: (...callbacks: Callbacks) => settle(fetchTimeslices(), ...callbacks),

    /** Fetches the rules and all that they refer to. `onError` runs only when the rules cannot be fetched. */
    refreshRules: async (...[onSuccess, onError, onFinally]: Callbacks) => {
      setRefreshing(true);
      await dispatch(refetchMembers(gatewayId));
      await fetchTimeslices();
      await settle(dispatch(vykaAsync.fetchRules({ gatewayId })), onSuccess, onError);
      setRefreshing(false);
      onFinally?.();
    },

    /** `timeslice` is the time slice as it was when the form was opened, or undefined for a new one. */
    onAddEditTimeslicePress: (form: VykaTimesliceRequest, timeslice?: VykaTimeslice) => {
      if (!timeslice)
        return timeslices.apply(() => dispatch(vykaAsync.createTimeslice({ gatewayId, body: form })), goBack);
      const edit = (held: VykaTimeslice) => {
        const body = mergeTimeslice(form, timeslice, held);
        if (!body.Weekdays && form.Weekdays) throw NOTHING_SELECTED;
        return dispatch(vykaAsync.editTimeslice({ gatewayId, timesliceId: timeslice.Id, body }));
      };
      return timeslices.applyEdit(timeslice.Id, edit, goBack);
    },

    /**
     * A stored rule keeps all members and time slices but those in `touchedIds`, which the user has ticked or unticked.
     * `opened` is the rule as it was when the form was opened, or undefined for a new one.
     */
    onAddEditRulePress: async (rule: VykaRuleWithMembers, touchedIds: Set<RecordId>, opened?: VykaRule) => {
      const save = async () => {
        const storedId = opened?.Id || (await findStoredRule.current?.());
        if (storedId) return dispatch(saveEditedRule(gatewayId, storedId, rule, touchedIds, opened));
        return dispatch(
          saveNewRule(gatewayId, rule, (findId) => {
            findStoredRule.current = findId;
          }),
        );
      };
      if (await change(save, SUCCESS)) return goBack();
      // The cloud refuses a rule with something that others have deleted, which then has to leave the form.
      await dispatch(refetchMembers(gatewayId));
      await fetchTimeslices();
    },

    /** The sheet closes whatever the outcome, `onDeleted` runs after a success. */
    openDeleteDrawer: (isRule: boolean, id: number, onDeleted?: () => void) =>
      openMenu(async () => {
        const isDeleted = await (isRule ? deleteRule : deleteTimeslice)(id);
        close();
        if (isDeleted) onDeleted?.();
      }),
  };
};
