import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useAppStore } from '../../../app/storeHooks';
import type { VykaRuleWithMembers, VykaTimesliceRequest } from '../../../domain/records/accessControl';
import type { Dispatched } from '../../../operations/operation';
import type { ThunkError } from '../../../operations/returnError';
import { useBottomSheet } from '../../../ui';
import { vykaAsync, vykaSelectors } from '../data';
import type { ItemId } from '../selection/selection';
import { quietly, useChange } from '../shared/useChange';
import { useDeleteMenu } from '../shared/useDeleteDrawers';
import { refetchMembers, saveEditedRule, saveNewRule } from './saveRule';

type Callbacks = [onSuccess?: () => void, onError?: (failure: ThunkError) => void, onFinally?: () => void];

const SUCCESS = 'GLOBAL.GENERIC_SUCCESS_TOAST';

const settle = async (fetching: Dispatched, ...[onSuccess, onError, onFinally]: Callbacks) => {
  await fetching.unwrap().then(
    () => onSuccess?.(),
    (failure) => onError?.(failure),
  );
  onFinally?.();
};

/** Fetches, saves and deletes rules and time slices. Unlike other forms, their forms stay open after a failed save. */
export const usePlanningChanges = (gatewayId: number, onRuleDeleted: () => void) => {
  const { dispatch, getState } = useAppStore();
  const { goBack } = useNavigation();
  const { close } = useBottomSheet();
  const change = useChange();
  const openMenu = useDeleteMenu();
  const [isRefreshing, setRefreshing] = useState(false);
  /** Finds a rule that was stored without its members, so that the next save does not add a second one. */
  const findStoredRule = useRef<() => Promise<number>>(undefined);

  const fetchTimeslices = () => dispatch(vykaAsync.fetchTimeslices({ gatewayId }));

  const changeTimeslices = (operation: Dispatched) =>
    change(async () => {
      await operation.unwrap();
      await quietly(fetchTimeslices)();
    }, SUCCESS);

  const deleteRule = async (ruleId: number, onDeleted?: () => void) => {
    const isDeleted = await change(async () => {
      const isHeld = vykaSelectors.rule.getRuleList(getState()).some(({ Id }) => Id === ruleId);
      if (isHeld) await dispatch(vykaAsync.deleteRule({ gatewayId, ruleId })).unwrap();
    }, null);
    close();
    if (!isDeleted) return;
    onRuleDeleted();
    onDeleted?.();
  };

  const deleteTimeslice = async (timesliceId: number, onDeleted?: () => void) => {
    await changeTimeslices(dispatch(vykaAsync.deleteTimeslice({ gatewayId, timesliceId })));
    close();
    onDeleted?.();
  };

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

    onAddEditTimeslicePress: async (body: VykaTimesliceRequest, timesliceId?: number) => {
      const saving =
        timesliceId === undefined
          ? dispatch(vykaAsync.createTimeslice({ gatewayId, body }))
          : dispatch(vykaAsync.editTimeslice({ gatewayId, timesliceId, body }));
      if (await changeTimeslices(saving)) goBack();
    },

    /**
     * A stored rule keeps all members and time slices but those in `touchedIds`, which the user has ticked or unticked.
     */
    onAddEditRulePress: async (rule: VykaRuleWithMembers, touchedIds: Set<ItemId>, ruleId?: number) => {
      const save = async () => {
        const storedId = ruleId || (await findStoredRule.current?.());
        if (storedId) return dispatch(saveEditedRule(gatewayId, storedId, rule, touchedIds));
        return dispatch(
          saveNewRule(gatewayId, rule, (findId) => {
            findStoredRule.current = findId;
          }),
        );
      };
      if (await change(save, SUCCESS)) goBack();
    },

    /** For a rule `onDeleted` runs only after a success, for a time slice after a failure too. */
    openDeleteDrawer: (isRule: boolean, id: number, onDeleted?: () => void) =>
      openMenu(() => (isRule ? deleteRule : deleteTimeslice)(id, onDeleted)),
  };
};
